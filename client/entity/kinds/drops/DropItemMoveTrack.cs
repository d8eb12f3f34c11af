namespace Client.Entity;

/// <summary>The slide of a dropped object to where it comes to rest, slower and slower.</summary>
public sealed class DropItemMoveTrack : MoveTrack
{
    private const float ArrivedWithin = 0.1f;

    private float m_StaPosY;
    private float m_MoveTime;
    private double m_LastTime;
    private float m_LastSpeed;

    public override EMoveTrackType moveTrackType => EMoveTrackType.EMoveTrack_DropItemMove;

    public override void OnUpdate(double time)
    {
        if (m_IsDone || source is not { } entity)
        {
            m_IsDone = true;
            return;
        }

        float left = entity.RoughDistanceTo(m_TargetPos);
        float seconds = (float)(time - m_LastTime);
        float speed = MathF.Max(0, m_LastSpeed - seconds * m_SpeedAcc);
        float step = seconds * (m_LastSpeed + speed) / 2;

        // The curve is longer than the straight line, so the speed can run out just short of the end.
        m_IsDone = left < ArrivedWithin || step >= left || speed == 0;
        if (m_IsDone)
            return;

        float progress = Math.Clamp((float)(time - m_StartTime) / m_MoveTime, 0, 1);
        entity.SetPosition(CurvedStep(entity.position, step, progress).WithY(float.Lerp(m_StaPosY, m_TargetPos.Y, progress)));
        (m_LastTime, m_LastSpeed) = (time, speed);
    }

    protected override void OnInit()
    {
        float distance = source?.RoughDistanceTo(m_TargetPos) ?? 0;
        m_IsDone = distance < ArrivedWithin || m_SpeedAcc <= 0;
        (m_LastTime, m_StaPosY) = (m_StartTime, source?.position.Y ?? 0);
        m_MoveTime = MathF.Sqrt(2 * distance / m_SpeedAcc);
        m_LastSpeed = m_SpeedAcc * m_MoveTime;
    }
}
