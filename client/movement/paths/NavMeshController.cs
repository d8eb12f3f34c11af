using System.Numerics;
using PBProto;
using static Client.Movement.EPathStateType;
using static Client.Movement.EPathStopType;

namespace Client.Movement;

/// <summary>
/// The path engine of one character (pathfinding): finds the way to a goal, on foot or in the air, and follows it. Owned by an <see cref="AIController"/>.
/// However a path ends, the engine is idle before it calls back, so that the callback may start the next one.
/// </summary>
public sealed partial class NavMeshController(CharacterEntity entity)
{
    /// <summary>Standing on the goal counts as arrived within this height.</summary>
    private const float ArrivalHeight = 0.1f;

    public MoveArrived? OnMoveArrived;

    private CharacterEntity? mEntity = entity;
    private EPathStateType mState;

    /// <summary>The goal. It becomes the last point of an accepted path, and follows a chased target.</summary>
    private Vector3 mPosition;

    /// <summary>The goal as it was handed over; the action is recognised by it.</summary>
    private Vector3 mStartGoalPos;
    private float mOffset;
    private EAIMoveArrivedType mArrivedType;
    private EAIActionType mActionType = EAIActionType.EAIAction_None;
    private bool m_IsTouchMove;
    private float m_ForceMoveDis;
    private Vector3 m_StartSelfPos;
    private int mStartSceneID;

    /// <summary>Tells whether a script that was called in between has started another path.</summary>
    private int m_StartCount;

    /// <param name="success">True on arrival, false when the path was stopped.</param>
    public delegate void MoveArrived(bool success);

    public EPathStateType state => mState;
    public Vector3 position { get => mPosition; set => mPosition = mStartGoalPos = value; }
    public float offset { get => mOffset; set => mOffset = value; }
    public EAIMoveArrivedType arrivedType { get => mArrivedType; set => mArrivedType = value; }
    public EAIActionType actionType { get => mActionType; set => mActionType = value; }
    public bool isTouchMove { get => m_IsTouchMove; set => m_IsTouchMove = value; }

    /// <summary>A goal nearer than this is walked at in a straight line when there is no path.</summary>
    public float forceMoveDis { get => m_ForceMoveDis; set => m_ForceMoveDis = value; }
    public bool IsUnderWay => mState is EPathState_Start or EPathState_Finding;

    /// <summary>The present step ends on the goal.</summary>
    public bool IsReachingGoal { get; private set; }

    /// <summary>The last path ended for want of a way, and not because somebody stopped it.</summary>
    public bool HasFailed { get; private set; }

    private static SettingMgr Settings => SettingMgr.GetInstance();
    private static ClientEventManager Events => ClientEventManager.GetInstance();
    private static int SceneID => GameSceneManager.GetInstance().scene_id;

    public void InitByBuildEntity(CharacterEntity entity) => mEntity = entity;

    public void Clear()
    {
        Reset();
        mEntity = null;
    }

    public void Start()
    {
        if (mEntity is not { } owner)
            return;
        m_StartCount++;
        mState = EPathState_Start;
        mStartSceneID = SceneID;
        m_StartSelfPos = owner.m_Pos;
        m_IsNeedServerHelp = m_IsFirstCalcPath = true;
        m_CanMove = owner.CanManualMove() && !owner.m_BuffModule.HasBuffEffect(EBuffEffectType.EBuffEffect_Fear);
        m_CheckSpeacialMove = false;
        if (owner.IsUser())
            CameraControl.instance?.m_FindingPath = m_IsCameraFollow;
        StartInternal();
    }

    /// <summary>Goes on to the reachable point that the server has named in place of the goal.</summary>
    public void ContinuePath(Vector3 pos)
    {
        // The answer may come late: the owner has set out for another goal since, has left the scene, has died or is steered by hand.
        bool isOutdated = m_HelpedStart != null
            && ((IsUnderWay && m_HelpedStart < m_StartCount) || SceneID != mStartSceneID || mEntity?.IsDead() == true || mEntity?.IsJoystaickInput() == true);
        m_HelpedStart = null;
        if (isOutdated)
            return;
        mPosition = pos;
        m_IsNeedServerHelp = false;
        StartInternal();
    }

    public void Pause()
    {
        if (mState == EPathState_Finding)
            mState = EPathState_Pause;
    }

    public void Resume()
    {
        if (mState == EPathState_Pause)
            mState = EPathState_Finding;
    }

    public void OnSceneLoadStart(int sceneID)
    {
        // While the owner waits for an elevator or rides it, no path runs, but its errand still ends with the scene.
        bool isOnItsWay = mState == EPathState_Finding || (mEntity as UserEntity)?.m_ElevatorModule.IsElevator() == true;
        if (isOnItsWay && sceneID != mStartSceneID)
            Stop(EPathStop_StartLoadScene);
    }

    public bool IsInAttackAction(int sceneID, Vector3 pos)
        => mActionType == EAIActionType.EAIAction_Attack && mStartSceneID == sceneID && mPosition.IsCloseTo(pos);

    public void Stop(EPathStopType code)
    {
        if (mEntity is not { } owner)
            return;
        bool isFailure = code is EPathStop_PathError or EPathStop_ForceExit or EPathStop_Error1;

        // Comes while the action is still current, because the elevator may put it aside.
        if (owner is UserEntity rider && code != EPathStop_StopElevator)
            SettleElevator(rider, code);
        bool goesOnLater = code is EPathStop_StopElevator or EPathStop_StartTraffic or EPathStop_DisConnectServer or EPathStop_ReConnectServer;
        if (goesOnLater && owner.m_AIController?.LeaveEndToRecovery(OnMoveArrived) == true)
            OnMoveArrived = null;
        if (!FinishAction(owner) || mState is EPathState_None or EPathState_Stop)
            return;
        if (owner.IsUser() && owner.IsFindingPath())
        {
            if (Settings.Shield_Stop((int)code, isAi: false))
                return;
            RecordStop(owner, code);
        }
        var callback = OnMoveArrived;
        HasFailed = isFailure;
        StopMove(owner, code);
        callback?.Invoke(success: false);
    }

    private void StartInternal()
    {
        if (IsArrivedRange())
        {
            SetArrived();
            return;
        }
        m_TryFlying = true;
        m_ReCalcStraightPathFlag = false;
        CalculatePath();
    }

    private bool IsArrivedRange()
    {
        if (mEntity is not { } owner)
            return false;

        // A place on the ground may lie below the lowest height of flight. A flyer has arrived when it hovers above it.
        float heightThere = owner.isFlying ? owner.m_MoveModule.CheckFlyingMoveHeight(mPosition.Y) : mPosition.Y;
        if (Zk_Utils.IsXZEqual(owner.m_Pos, mPosition) && MathF.Abs(owner.m_Pos.Y - heightThere) <= ArrivalHeight)
            return true;

        float height = MathF.Abs(owner.m_Pos.Y - mPosition.Y);
        bool countsHeight = mArrivedType == EAIMoveArrivedType.EType_Force3D || (mArrivedType == EAIMoveArrivedType.EType_Normal && owner.isFlying);
        if ((countsHeight ? Vector3.Distance(owner.m_Pos, mPosition) : Zk_Utils.GetDistance(owner.m_Pos, mPosition)) > mOffset)
            return false;
        return mActionType != EAIActionType.EAIAction_Attack || height <= FightSettingConfigManager.GetInstance().GetAtkHeightRange();
    }

    private void SetArrived()
    {
        if (mState == EPathState_Stop || mEntity is not { } owner)
            return;
        mState = EPathState_Stop;
        HasFailed = false;
        var callback = OnMoveArrived;
        if (owner.IsUser())
            owner.m_MoveModule.ForceStopFlySkill();
        if (FinishAction(owner))
            StopMove(owner, EPathStop_Arrive);
        if (owner.IsUser())
            owner.SendMoveReport(force: true);
        callback?.Invoke(success: true);
    }

    /// <summary>False when the scripts, on hearing that the action is over, have started another path.</summary>
    private bool FinishAction(CharacterEntity owner)
    {
        int starts = m_StartCount;
        owner.m_AIController?.CheckActionFinish(mActionType, mStartGoalPos);
        return starts == m_StartCount;
    }

    private static void SettleElevator(UserEntity rider, EPathStopType code)
    {
        var elevator = rider.m_ElevatorModule;
        if (code is EPathStop_Error1 or EPathStop_PathError)
        {
            if (elevator.IsInElevator(out int id))
                elevator.SetCacheAIAction(id);
            return;
        }

        bool isCalledOff = elevator.IsElevator() && code is not (EPathStop_DisConnectServer or EPathStop_ReConnectServer);
        elevator.SetElevatorStart(0, up: false);
        if (isCalledOff)
            rider.m_AIController?.DropAiAction();
    }

    private void StopMove(CharacterEntity owner, EPathStopType code)
    {
        Reset();
        if (owner.IsUser())
            owner.SetQingGongMoveTypeAndReport(EQingGongType.EQingGong_None);
        owner.m_MoveModule.OnStand();
        Events.PushEvent(ClientEventID.CE_FindingPath_End);
        if (!owner.IsUser() || code == EPathStop_None)
        {
            Events.PushEventToLua(ClientEventID.CE_FindingPath_End, isImmediately: true);
            return;
        }
        Events.PushEventToLua(ClientEventID.CE_FindingPath_End, isImmediately: true, timeLock: 0, owner.m_EntityID, (int)code);
        CallLuaMethodManager.ClearPathTrack((int)code);
    }

    private void Reset()
    {
        mState = EPathState_None;
        mActionType = EAIActionType.EAIAction_None;
        mArrivedType = EAIMoveArrivedType.EType_Normal;
        mNextPos = mNextDir = mPosition = mStartGoalPos = m_LastEntityPos = Vector3.Zero;
        mPath = null;
        mPathIndex = 1;
        mOffset = m_NotMoveTimer = 0;
        OnMoveArrived = null;
        m_CanUseFlySkill = m_IsTryUseFlySkill = IsReachingGoal = false;
        EndCameraFollow();
        ResetFlyUp();
        if (mEntity?.IsUser() == true)
            RemoveDebugLine();
    }
}
