using System.Numerics;
using PBProto;
using static Client.Movement.EPathStateType;

namespace Client.Movement;

/// <summary>
/// Runs the automatic actions of one character, one at a time: hands the goal to its path engine, leads through portals and
/// server lines, and keeps the scripts informed. The entity keeps it for life.
/// </summary>
public sealed partial class AIController
{
    public AIActionBase? m_RecoverAIAction;

    private readonly NavMeshController m_Controller;
    private CharacterEntity? m_CharacterEntity;
    private AIActionBase? m_CurExecuteAction;
    private Vector3 m_RecoverPos;

    /// <summary>The callback of the path that was broken off for a ride or with the connection. It is told when the path that goes on later has ended.</summary>
    private NavMeshController.MoveArrived? m_RecoverArrived;
    private bool m_ForceCameraFollow;

    /// <summary>Grows with each action that becomes current. Tells after a callback whether that has started another, which may be the same pooled object.</summary>
    private int m_ActionCount;

    public AIController(CharacterEntity entity) => (m_CharacterEntity, m_Controller) = (entity, new NavMeshController(entity));

    public AIActionBase? CurExecuteAction
    {
        get => m_CurExecuteAction;
        private set
        {
            var before = m_CurExecuteAction;
            m_CurExecuteAction = value;
            if (value != null)
            {
                m_ActionCount++;
                SyncCurrentActionToLua(0);
            }
            else if (before != null)
            {
                CallLuaMethodManager.ClearExecuteAction();
            }
        }
    }

    /// <summary>The kind of the action whose path runs, or -1.</summary>
    public int curExecuteActionType
        => (int)(m_CurExecuteAction is { } action && m_Controller.state is not (EPathState_None or EPathState_Stop)
            ? action.actionType : EAIActionType.EAIAction_None);

    /// <summary>The last path ended for want of a way, and not because somebody stopped it.</summary>
    public bool HasPathFailed => m_Controller.HasFailed;

    /// <summary>The step that was ordered last ends on the goal.</summary>
    public bool IsReachingGoal => m_Controller.IsReachingGoal;

    private bool IsBoarding => m_RecoverAIAction != null && m_CharacterEntity is UserEntity user && user.m_ElevatorModule.IsElevator();

    private static int SceneID => GameSceneManager.GetInstance().scene_id;

    public void InitByBuildEntity(CharacterEntity entity)
    {
        m_CharacterEntity = entity;
        m_Controller.InitByBuildEntity(entity);
        ClientEventManager.GetInstance().RegisterEvent(ClientEventID.CE_SceneEnter_Ready, OnLoadSceneFinished);
        ClientEventManager.GetInstance().RegisterEvent(ClientEventID.CE_SameSceneTeleport, OnSameSceneTeleport);
    }

    public void Clear()
    {
        m_Controller.Clear();
        CurExecuteAction = null;
        m_ForceCameraFollow = false;
        ClientEventManager.GetInstance().UnRegisterEvent(ClientEventID.CE_SceneEnter_Ready, OnLoadSceneFinished);
        ClientEventManager.GetInstance().UnRegisterEvent(ClientEventID.CE_SameSceneTeleport, OnSameSceneTeleport);
    }

    public void DoUpdate(float deltaTime)
    {
        m_CurExecuteAction?.DoUpdate(m_Controller);
        bool isUnderWay = m_Controller.IsUnderWay;
        if (isUnderWay)
            m_Controller.Update(deltaTime);
        if (isUnderWay || m_ForceCameraFollow)
            m_Controller.UpdateCameraFollow(deltaTime);
    }

    public void Stop(EPathStopType code)
    {
        if (m_CharacterEntity is UserEntity user)
        {
            if (IsFindingPath() && SettingMgr.GetInstance().Shield_Stop((int)code, isAi: true))
                return;
            if (m_CurExecuteAction != null)
                RecordStop(user, code);
        }
        var (stopped, actions) = (m_CurExecuteAction, m_ActionCount);
        m_Controller.Stop(code);
        if (actions == m_ActionCount)
            CurExecuteAction = null;
        if (actions != m_ActionCount || !m_Controller.IsUnderWay)
            TellOfEnd(stopped);
    }

    /// <summary>The path engine calls this whenever a path ends. The walk to a portal leaves the action behind it current.</summary>
    public void CheckActionFinish(EAIActionType type, Vector3 position)
    {
        if (m_CurExecuteAction?.actionType == type && LeadsTo(SceneID, position))
            CurExecuteAction = null;
    }

    /// <summary>Also true between two paths of one action, as in a portal.</summary>
    public bool IsFindingPath()
        => m_Controller.IsUnderWay
        || (m_CurExecuteAction != null && (m_Controller.state != EPathState_None || !SettingMgr.GetInstance().finding_path_special));

    public bool IsFindingPath(int mapID, Vector3 position) => m_Controller.IsUnderWay && LeadsTo(mapID, position);

    public bool IsFlyUp() => m_Controller is { state: EPathState_Finding, isFlyUp: true };

    public EPathStateType GetPathStateType() => m_Controller.state;

    public float GetForceMoveDis() => m_Controller.forceMoveDis;

    /// <summary>
    /// Puts the current action aside, for after a ride or a reconnection. The walk into an elevator is only a part of the one put aside before it.
    /// </summary>
    public void CacheAiAction()
    {
        if (m_CurExecuteAction == null || IsBoarding)
            return;

        // An action that was put aside earlier makes room for this one, and nobody can take it up any more.
        if (m_RecoverAIAction != m_CurExecuteAction)
            DropAiAction();
        if (m_CurExecuteAction is { } action)
            (m_RecoverAIAction, m_RecoverPos) = (action, action.position);
    }

    public void RecoverAiAction()
    {
        if (m_RecoverAIAction is not { } action)
            return;

        // Emptied first: the path that goes on may put the action aside again.
        ClearAiAction();
        (action.position, action.HasAskedForLine) = (m_RecoverPos, false);
        ContinueExecuteAction(action, isExcute: true);
    }

    /// <summary>For an entity that was built anew: it can take up what the one before it has put aside.</summary>
    public void TakeOver(AIController? before)
    {
        if (before != null)
            (m_RecoverAIAction, m_RecoverPos, m_RecoverArrived) = (before.m_RecoverAIAction, before.m_RecoverPos, before.m_RecoverArrived);
    }

    public void ClearAiAction() => (m_RecoverAIAction, m_RecoverArrived) = (null, null);

    /// <summary>Gives up the action that was put aside, and says so.</summary>
    public void DropAiAction()
    {
        var (action, onEnd) = (m_RecoverAIAction, m_RecoverArrived);
        ClearAiAction();
        onEnd?.Invoke(success: false);
        TellOfEnd(action);
    }

    /// <summary>Keeps the end callback of a path that stops for a ride or with the connection, for the path that goes on later. False when no action was put aside.</summary>
    internal bool LeaveEndToRecovery(NavMeshController.MoveArrived? onEnd)
    {
        if (m_RecoverAIAction == null || m_RecoverAIAction != m_CurExecuteAction)
            return false;

        m_RecoverArrived = onEnd;
        return true;
    }

    public void ContinueFindingPath(PBPosition? pbPosition)
    {
        if (pbPosition != null && pbPosition.ToVector3() is var place && place.IsFinite())
            m_Controller.ContinuePath(place);
    }

    public void OnSceneStartChange(int sceneID) => m_Controller.OnSceneLoadStart(sceneID);

    public void ReCalculatePath() => m_Controller.ReCalculatePath();

    public void CheckSpeacialMove() => m_Controller.CheckSpeacialMove();

    public void Resume() => m_Controller.Resume();

    public void CameraFollowBreak() => m_Controller.CameraFollowBreak();

    /// <summary>Lets the camera follow although no path runs.</summary>
    public void ForceCameraFollow(bool active)
    {
        m_Controller.ResetCameraFollow();
        m_Controller.IsCameraFollow |= active;
        m_ForceCameraFollow = active;
    }

    public void SyncCurrentActionToLua(int syncCode)
    {
        var record = new PBToLuaAIAction();
        m_CurExecuteAction?.SerialToPB(record);
        CallLuaMethodManager.SetExecuteAction(ClientCommon.PBToLuaByteBuffer(record), syncCode);
    }

    /// <summary>Does nothing: an action goes on after a teleport. Where it should not, the message that moves the player stops it.</summary>
    public void OnSameSceneTeleport(ClientEvent eve) { }

    /// <summary>Tells whoever waits for a walk that it has ended on the way. An action that was put aside, or has become current again, has not ended.</summary>
    private void TellOfEnd(AIActionBase? action)
    {
        if (action != m_RecoverAIAction && action != m_CurExecuteAction)
            (action as SimpleMoveAction)?.Execute(success: false);
    }

    private void OnLoadSceneFinished(ClientEvent eve) => ContinueExecuteAction();

    private bool LeadsTo(int sceneID, Vector3 position)
        => m_CurExecuteAction is { } action && action.sceneID == sceneID
            && (action.position.IsCloseTo(position) || action.askedPosition.IsCloseTo(position));
}
