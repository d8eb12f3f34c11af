using System.Numerics;

namespace Client.Entity;

/// <summary>The hop of something that is dropped.</summary>
public sealed class DropItemTrack : MoveTrack
{
    /// <summary>A hop over level ground is this much higher.</summary>
    public const float C_POP_HEIGHT_BASE = 1;

    private const float LevelWithin = 0.2f;

    private Vector3 m_Speed;
    private float m_Duration;

    public override EMoveTrackType moveTrackType => EMoveTrackType.EMoveTrack_DropItem;

    public override void OnUpdate(double time)
    {
        float passed = (float)(time - m_StartTime);
        if (!m_IsDone && passed < m_Duration && source is { } entity)
            entity.SetPosition(m_StartPos + (m_Speed + Vector3.UnitY * (0.5f * m_Gravity * passed)) * passed);
        else
            m_IsDone = true;
    }

    protected override void OnInit()
    {
        float fall = m_StartPos.Y - m_TargetPos.Y;
        float height = GameRandom.Range(m_PopHeightMin, m_PopHeightMax) + (fall < LevelWithin ? C_POP_HEIGHT_BASE : 0);
        float rising = MathF.Sqrt(-2 * height / m_Gravity);
        m_Duration = rising + MathF.Sqrt(2 * (fall + height) / -m_Gravity);

        // No arc leads to an end above its top, or comes down without gravity.
        m_IsDone = !(m_Duration > 0 && float.IsFinite(m_Duration));
        m_Speed = ((m_TargetPos - m_StartPos) / m_Duration).WithY(-m_Gravity * rising);
    }
}
