using System.Numerics;

namespace Client.Movement;

/// <summary>Dead reckoning for a remote entity: it goes on as the server last said, and closes the gap to where the server has it by now.</summary>
public sealed class OtherEntityMove(CharacterEntity owner) : BaseMove(owner, EMoveModeType.EMoveMode_OtherEntity)
{
    private bool m_MoveWithTarget;
    private float m_MoveSpeed;
    private Vector3 m_MoveDir;
    private Vector3 m_CurTargetPos;
    private Vector3 m_CurTargetDir;

    public override void ExecuteMove()
    {
        base.ExecuteMove();
        m_CurTargetDir = Module.curRealDir;
        m_CurTargetPos = Module.curRealPos;
        m_MoveSpeed = Module.curRealSpeed;
        m_MoveDir = Module.curClientMoveDir;

        float distance = m_OwnerEntity.isFlying ? Vector3.Distance(Position, m_CurTargetPos) : Zk_Utils.GetDistanceEx(Position, m_CurTargetPos);
        m_MoveWithTarget = distance <= C_FORCE_RESET_DIS;
        if (!m_MoveWithTarget)
            m_OwnerEntity.SetPosition(m_CurTargetPos);
    }

    public override void Update(float time, float deltaTime)
    {
        if (m_OwnerEntity.IsNpc())
            m_OwnerEntity.forward = m_CurTargetDir;
        m_OwnerEntity.CheckTurn(m_MoveDir, m_CurTargetDir);

        float step = m_MoveSpeed * deltaTime;
        if (m_OwnerEntity.isFlying && m_OwnerEntity.IsRealPlayer())
            m_OwnerEntity.SetPosition(Vectors.MoveTowards(Position, m_CurTargetPos, step * m_MoveDir.Length()));
        else
            m_OwnerEntity.SetPosition(m_MoveWithTarget ? CloseIn(step) : Position + m_MoveDir * step);
    }

    /// <summary>Its own step, and one more towards the server's place while that is further off.</summary>
    private Vector3 CloseIn(float step)
    {
        Vector3 next = Position + m_MoveDir * step;
        m_CurTargetPos += m_MoveDir * step;
        Vector3 gap = m_CurTargetPos - next;
        float length = gap.Length();
        if (length < Zk_Utils.C_FLOAT_MIN_VALUE || length <= step)
        {
            m_MoveWithTarget = false;
            return next;
        }

        m_MoveWithTarget = Vector3.Dot(gap, m_MoveDir) > 0;
        return next + gap * (step / length);
    }
}
