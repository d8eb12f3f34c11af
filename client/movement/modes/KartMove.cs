using System.Numerics;

namespace Client.Movement;

/// <summary>Drives somebody else's kart to where the server has it, in fixed steps, with a speed that eases from one report to the next.</summary>
public sealed class KartMove(CharacterEntity owner) : BaseMove(owner, EMoveModeType.EMoveMode_Kart)
{
    private const float NoSpeed = -1;
    private const float SpeedEasePerSecond = 10;

    /// <summary>Seconds.</summary>
    private const float LongestLag = 0.5f;

    /// <summary>The last speed reported.</summary>
    private float m_ShadowSpeed = NoSpeed;

    private float m_MoveSpeed;
    private Vector3 m_TargetPos;
    private Vector3 m_TargetDir;
    private Vector3 m_ClientMoveDir;

    public override bool HasFixedUpdate() => true;

    public override void ExecuteMove()
    {
        base.ExecuteMove();
        m_MoveSpeed = m_ShadowSpeed < 0 ? Module.curRealSpeed : m_ShadowSpeed;
        m_ShadowSpeed = Module.curRealSpeed;
        m_TargetPos = Module.curRealPos;
        m_TargetDir = Module.curRealDir;
        m_ClientMoveDir = Module.curClientMoveDir;
    }

    public override void FixedUpdate(double fixedTime, float fixedDeltaTime)
    {
        m_OwnerEntity.CheckTurn(m_ClientMoveDir, m_TargetDir);
        m_MoveSpeed = float.Lerp(m_MoveSpeed, m_ShadowSpeed, Math.Clamp(SpeedEasePerSecond * fixedDeltaTime, 0, 1));
        float distance = Vector3.Distance(Position, m_TargetPos);
        if (m_MoveSpeed <= 0 || distance < Zk_Utils.C_FLOAT_MIN_VALUE)
        {
            EndAt(m_TargetPos);
            return;
        }

        // A kart that pushes against a wall trembles there. At its own speed it would never be seen to reach the wall.
        float speed = MathF.Max(m_MoveSpeed, distance / LongestLag);
        m_OwnerEntity.SetPosition(Vectors.MoveTowards(Position, m_TargetPos, speed * fixedDeltaTime));
    }

    public override void Forget()
    {
        base.Forget();
        m_ShadowSpeed = NoSpeed;
    }
}
