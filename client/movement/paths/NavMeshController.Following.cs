using System.Numerics;
using Engine.Navigation;
using PBProto;
using static Client.Movement.EPathStateType;
using static Client.Movement.EPathStopType;

namespace Client.Movement;

// Going from point to point, and the faster ways of doing so: flying, riding and leaping.
public sealed partial class NavMeshController
{
    /// <summary>Metres by which the owner may be moved off its way before the way is looked at again.</summary>
    private const float LeastStray = 0.5f;

    /// <summary>Metres. One who gets no further in the time that the settings allow is stuck.</summary>
    private const float LeastProgress = 0.5f;

    /// <summary>Where the present step leads. The next one finds the owner there, unless something else has moved it.</summary>
    private Vector3 mNextPos;
    private Vector3 mNextDir;
    private float m_Strayed;

    /// <summary>The point that is being walked to.</summary>
    private int mPathIndex = 1;

    /// <summary>False while the check for faster ways waits for the owner to be able to move.</summary>
    private bool m_CanMove = true;

    /// <summary>The check for faster ways is repeated in every frame, until the player is out of doors.</summary>
    private bool m_CheckSpeacialMove;
    private float m_NotMoveTimer;
    private Vector3 m_LastEntityPos;

    public static bool CheckCanFly() => CallLuaMethodManager.CheckCanFly();

    public bool IsNextPoint(Vector3 curDir, Vector3 nextDir) => Vector3.Dot(curDir, nextDir) < 0;

    public void Update(float deltaTime)
    {
        if (mState == EPathState_Pause)
            return;
        if (IsArrivedRange())
        {
            SetArrived();
            return;
        }
        if (mEntity is not { } owner || !owner.CanManualMove())
            return;
        if (!m_CanMove || m_CheckSpeacialMove)
        {
            m_CanMove = true;
            CheckSpeacialMove();
        }
        if (mPath == null || mPathIndex >= mPath.Length)
            Stop(EPathStop_Error1);
        else if (!UpdateFlyUp(deltaTime) && !TakeShortCut(owner))
            Step(owner, mPath, deltaTime);
    }

    public void CheckSpeacialMove()
    {
        if (mEntity is not { entityType: EEntityType.User, isFlying: false, m_IsSwim: false } user)
            return;
        if (CanFly() && CheckCanFly())
            user.SetFlyStatus(EFlyStateType.EFlyState_Fly, markServer: true);
        else if (CanRide())
            user.OnRideMount();
        else if (!user.isRiding && Vector3.Distance(user.m_Pos, mPosition) >= Settings.qinggong_move_dis)
            user.OnQingGongFindingPath();
    }

    public bool CanFly() => CallLuaMethodManager.CanAutoFly([mPosition.X, mPosition.Y, mPosition.Z]) && FlyManager.GetInstance().GetCanFlyByFlyRight(SceneID);

    public bool CanRide()
    {
        if (EntityManager.GetInstance().userEntity is not { m_InTraffic: false } user || user.IsTransformNpc())
            return false;
        m_CheckSpeacialMove = user.is_indoors;
        return !user.is_indoors && CallLuaMethodManager.CanAutoRide([mPosition.X, mPosition.Y, mPosition.Z]);
    }

    private void Step(CharacterEntity owner, Vector3[] points, float deltaTime)
    {
        if (!Zk_Utils.IsXZEqual(owner.m_Pos, mNextPos) && !AimAnew(owner, points))
            return;

        float speed = owner.m_MoveModule.movingSpeed;
        mNextPos = owner.m_Pos + mNextDir * (speed * deltaTime);
        if (!owner.isFlying)
            mNextDir.Y = 0;
        bool reachesPoint = IsNextPoint(points[mPathIndex] - mNextPos, mNextDir);
        bool isLastPoint = mPathIndex == points.Length - 1;
        IsReachingGoal = reachesPoint && isLastPoint;
        if (reachesPoint)
            mNextPos = points[mPathIndex];
        if (reachesPoint && !isLastPoint && owner is UserEntity { isFlying: false } user && Board(user, points[mPathIndex + 1]))
            return;

        // A refused step may have led to another path, or to none.
        bool isTaken = owner.MoveToPosition(mNextPos, mNextDir, speed, adjustTargetPos: false);
        if (reachesPoint && isTaken && mPath == points)
        {
            if (!isLastPoint)
                TurnToNextPoint(owner);
            else if (IsArrivedRange())
                SetArrived();
        }
        if (mState != EPathState_Finding)
            return;
        if (m_CanUseFlySkill)
        {
            m_CanUseFlySkill = false;
            StartFlySkill();
        }
        UpdatgeFlySkill(deltaTime);
        UpdateForceExit(owner, deltaTime);
    }

    /// <summary>From where it was moved to, the owner heads for the same point. False when that is out of reach, and another way is looked for.</summary>
    private bool AimAnew(CharacterEntity owner, Vector3[] points)
    {
        m_Strayed += Zk_Utils.GetDistance(owner.m_Pos, mNextPos);
        mNextPos = owner.m_Pos;
        if (m_Strayed > LeastStray)
        {
            m_Strayed = 0;
            if (!owner.isFlying && (ChunkManager.instance.has_chunk || Navigation.Ray(owner.m_Pos, points[mPathIndex], owner.pathLayer, out _)))
            {
                ReCalculatePath();
                return false;
            }
        }

        return CalcMoveDir(owner, owner.m_Pos);
    }

    private void TurnToNextPoint(CharacterEntity owner)
    {
        // The direction is taken from the corner, where the owner stands at the end of this frame, and not from its present place.
        mPathIndex++;
        if (CalcMoveDir(owner, mNextPos) && owner.isFlying)
            m_ReCalcStraightPathFlag = true;
    }

    /// <summary>Aims at the present point. A walker passes over points straight above or below it.</summary>
    private bool CalcMoveDir(CharacterEntity owner, Vector3 from)
    {
        for (; mPathIndex < mPath?.Length; mPathIndex++)
        {
            mNextDir = (mPath[mPathIndex] - from).Normalized();
            bool isVertical = Zk_Utils.IsXZEqual(mNextDir, Vector3.Zero) || Zk_Utils.floatEqual(MathF.Abs(mNextDir.Y), 1);
            if (owner.isFlying ? mNextDir != Vector3.Zero : !isVertical)
                return true;
        }
        return false;
    }

    /// <summary>Hands over to the elevator or the traffic route that covers the next stretch, if there is one.</summary>
    private bool Board(UserEntity user, Vector3 farEnd)
    {
        if (SceneElevator.GetElevatorId(mNextPos, farEnd) is > 0 and var elevator)
        {
            WaitForElevator(user, elevator);
            return true;
        }
        if (SceneTrafficInfo.GetSceneTrafficByPoint(mNextPos, farEnd) is not (> 0 and var route))
            return false;
        user.m_AIController?.CacheAiAction();
        CallLuaMethodManager.StartTraffic(route);
        Stop(EPathStop_StartTraffic);
        return true;
    }

    private void WaitForElevator(UserEntity user, int id)
    {
        user.m_ElevatorModule.SetCacheAIAction(id);
        Stop(EPathStop_StopElevator);
    }

    private void UpdateForceExit(CharacterEntity owner, float deltaTime)
    {
        // An owner that only trembles against a whirlwind gets nowhere either.
        m_NotMoveTimer += deltaTime;
        if (Vector3.Distance(owner.m_Pos, m_LastEntityPos) > LeastProgress)
            (m_NotMoveTimer, m_LastEntityPos) = (0, owner.m_Pos);
        if (m_NotMoveTimer < Settings.force_exit_time)
            return;
        (m_NotMoveTimer, m_LastEntityPos) = (0, Vector3.Zero);
        Log.Info("UpdateForceExit !!!!!!!!!!!!!!!!!!!!!!");
        Stop(EPathStop_ForceExit);
    }
}
