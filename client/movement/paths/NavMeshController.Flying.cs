using System.Numerics;

namespace Client.Movement;

// Following a way through the air: the climb to its plane, short cuts, and the dash on long stretches.
public sealed partial class NavMeshController
{
    /// <summary>The owner still climbs or sinks to where its path begins.</summary>
    private bool mIsFlyUp;
    private Vector3 mUpPoint;
    private Vector3 mUpDir;

    /// <summary>The next frame looks whether the goal has come into sight.</summary>
    private bool m_ReCalcStraightPathFlag;
    private bool m_CanUseFlySkill;
    private bool m_IsTryUseFlySkill;
    private float m_TryUseFlySkillTimer;

    public bool isFlyUp => mIsFlyUp;

    public void ResetFlyUp() => (mIsFlyUp, mUpPoint, mUpDir) = (false, Vector3.Zero, Vector3.Zero);

    /// <summary>True while the climb moves the owner.</summary>
    public bool UpdateFlyUp(float deltaTime)
    {
        if (!mIsFlyUp)
            return false;
        if (mEntity is not { isFlying: true } owner)
        {
            // An owner that has landed meanwhile must not walk on at the speed of a climb.
            ResetFlyUp();
            return false;
        }
        // The ground may lie below the scene's lowest height of flight; the way over it is then flown at that height.
        if (MathF.Abs(owner.m_MoveModule.CheckFlyingMoveHeight(mUpPoint.Y) - owner.m_Pos.Y) >= Settings.flyUpHeightRange)
        {
            float speed = owner.m_MoveModule.movingSpeed;
            owner.MoveToPosition(Vectors.MoveTowards(owner.m_Pos, mUpPoint, speed * deltaTime), mUpDir, speed, adjustTargetPos: false);

            // A roof can keep a flyer from ever reaching the plane.
            UpdateForceExit(owner, deltaTime);
            return true;
        }
        ResetFlyUp();
        if (mPathIndex < mPath?.Length)
            mNextDir = (mPath[mPathIndex] - owner.m_Pos).Normalized();
        m_CanUseFlySkill = CheckCanFlySkill();
        m_ReCalcStraightPathFlag = true;
        return false;
    }

    /// <summary>Whether the stretch ahead is long enough for a dash. If so, the camera swings in behind.</summary>
    public bool CheckCanFlySkill()
    {
        if (mEntity is not { isFlying: true } owner || mPath == null || mPathIndex >= mPath.Length)
            return false;
        if (Zk_Utils.GetDistance(owner.m_Pos, mPath[mPathIndex]) <= FlyManager.GetInstance().m_AutoFlySkillDistance)
            return false;
        CameraControl.instance?.StartCameraFollow();
        return true;
    }

    public void StartFlySkill() => (m_IsTryUseFlySkill, m_TryUseFlySkillTimer) = (CheckCanFlySkill(), 0);

    public void UpdatgeFlySkill(float deltaTime)
    {
        if (!m_IsTryUseFlySkill)
            return;
        m_TryUseFlySkillTimer += deltaTime;
        if (m_TryUseFlySkillTimer <= FlyManager.GetInstance().m_FlySkillUseDelayTime)
            return;
        (m_IsTryUseFlySkill, m_TryUseFlySkillTimer) = (false, 0);
        DelayUseFlySkill();
    }

    public void DelayUseFlySkill()
    {
        if (mEntity is { isFlying: true } owner)
            owner.m_MoveModule.UseSkillFly(isMsg: false, isForce: false);
    }

    /// <summary>After a turn: true when the goal is in sight now, and the rest of the path is left out.</summary>
    private bool TakeShortCut(CharacterEntity owner)
    {
        if (!owner.isFlying || !m_ReCalcStraightPathFlag)
            return false;
        m_ReCalcStraightPathFlag = false;
        if (!CalculateStraightPath())
        {
            m_CanUseFlySkill = CheckCanFlySkill();
            return false;
        }
        FlyStraight(owner);
        return true;
    }

    private void FlyStraight(CharacterEntity owner)
    {
        ResetFlyUp();
        OnFindTheWayNotify(owner, [owner.m_Pos, mPosition]);
        m_CanUseFlySkill = CheckCanFlySkill();
    }
}
