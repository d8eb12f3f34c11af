using System.Numerics;

namespace Client.Movement;

/// <summary>The short glide of a remote entity to where the server says that it stopped.</summary>
public sealed class OtherEntityMoveThenStop(CharacterEntity owner) : BaseMove(owner, EMoveModeType.EMoveMode_OtherEntityThenStop)
{
    private const float m_ErrorRange = 0.1f;
    private const float GlideSeconds = 0.2f;

    private Vector3 m_TargetPos;
    private Vector3 m_TargetDir = Vector3.UnitZ;
    private float m_MoveSpeed;

    public override void ExecuteMove()
    {
        base.ExecuteMove();
        m_TargetPos = TakeToldPlace();
        if (GapTo(m_TargetPos) is > C_FORCE_RESET_DIS or < m_ErrorRange)
        {
            EndAt(m_TargetPos);
            return;
        }

        // Straight there, also backwards: word of a stop that comes late finds the entity beyond it.
        Vector3 way = m_TargetPos - Position;
        if (!m_OwnerEntity.isFlying)
            way.Y = 0;
        m_TargetDir = way.Normalized();
        m_MoveSpeed = way.Length() / GlideSeconds;
    }

    public override void Update(double time, float deltaTime)
    {
        if (isMoveEnd)
            return;

        Vector3 next = Position + m_TargetDir * (m_MoveSpeed * deltaTime);
        if (Vector3.Dot(m_TargetPos - next, m_TargetDir) < Zk_Utils.C_FLOAT_MIN_VALUE)
            EndAt(m_KeepsHeight ? m_TargetPos.WithY(Position.Y) : m_TargetPos);
        else
            m_OwnerEntity.SetPosition(next);
    }
}
