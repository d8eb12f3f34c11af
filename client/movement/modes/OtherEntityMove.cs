using System.Numerics;

namespace Client.Movement;

/// <summary>Dead reckoning for a remote entity: it goes on as the server last said, and closes the gap to where the server has it by now.</summary>
public sealed class OtherEntityMove(CharacterEntity owner) : BaseMove(owner, EMoveModeType.EMoveMode_OtherEntity)
{
    /// <summary>
    /// The share of a gap that closes in a second. Words of the server come unevenly late: closed at once, each gap would be seen as a frame of
    /// standing or of double speed.
    /// </summary>
    private const float ClosingRate = 4;

    private bool m_MoveWithTarget;
    private float m_MoveSpeed;
    private Vector3 m_MoveDir;
    private Vector3 m_CurTargetPos;
    private Vector3 m_CurTargetDir;

    public override void ExecuteMove()
    {
        base.ExecuteMove();
        m_CurTargetDir = Module.curRealDir;
        m_CurTargetPos = TakeToldPlace();
        m_MoveSpeed = Module.curRealSpeed;
        m_MoveDir = Module.curClientMoveDir;

        m_MoveWithTarget = GapTo(m_CurTargetPos) <= C_FORCE_RESET_DIS;
        if (!m_MoveWithTarget)
            m_OwnerEntity.SetPosition(m_CurTargetPos);
    }

    public override void Update(double time, float deltaTime)
    {
        if (m_OwnerEntity.IsNpc())
            m_OwnerEntity.forward = m_CurTargetDir;
        m_OwnerEntity.CheckTurn(m_MoveDir, m_CurTargetDir);

        float step = m_MoveSpeed * deltaTime;
        if (m_OwnerEntity.isFlying && m_OwnerEntity.IsRealPlayer())
            m_OwnerEntity.SetPosition(Vectors.MoveTowards(Position, m_CurTargetPos, step * m_MoveDir.Length()));
        else
            m_OwnerEntity.SetPosition(m_MoveWithTarget ? CloseIn(step, deltaTime) : Position + m_MoveDir * step);
    }

    /// <summary>Its own step, and up to one more towards the server's place.</summary>
    private Vector3 CloseIn(float step, float deltaTime)
    {
        Vector3 next = Position + m_MoveDir * step;
        m_CurTargetPos += m_MoveDir * step;
        Vector3 gap = m_CurTargetPos - next;
        if (m_KeepsHeight)
            gap.Y = 0;
        float length = gap.Length();
        m_MoveWithTarget = length >= Zk_Utils.C_FLOAT_MIN_VALUE;
        return m_MoveWithTarget ? next + gap * MathF.Min(MathF.Min(ClosingRate * deltaTime, 1), step / length) : next;
    }
}
