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

    /// <summary>The server has named no other height, and the present one may change on the way.</summary>
    private bool m_KeepsHeight;

    public override void ExecuteMove()
    {
        base.ExecuteMove();
        m_TargetPos = Module.curRealPos;
        if (Zk_Utils.GetDistanceEx(Position, m_TargetPos) is > C_FORCE_RESET_DIS or < m_ErrorRange)
        {
            EndAt(m_TargetPos);
            return;
        }

        m_KeepsHeight = m_TargetPos.Y == Position.Y;
        m_TargetDir = Module.curClientMoveDir;
        m_MoveSpeed = Zk_Utils.GetDistance(Position, m_TargetPos) / GlideSeconds;
    }

    public override void Update(float time, float deltaTime)
    {
        if (isMoveEnd)
            return;

        Vector3 next = Position + m_TargetDir * (m_MoveSpeed * deltaTime);
        if (Zk_Utils.IsXZEqual(next, m_TargetPos) || Vector3.Dot(m_TargetPos - next, m_TargetDir) <= 0)
            EndAt(m_KeepsHeight ? m_TargetPos.WithY(Position.Y) : m_TargetPos);
        else
            m_OwnerEntity.SetPosition(next);
    }
}
