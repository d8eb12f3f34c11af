using System.Numerics;
using Portal;
using static Client.Movement.EAIActionType;

namespace Client.Movement;

// How an action begins, once its goal is filled in: drops on the way are fetched first, and another line or scene is reached before the path begins.
public sealed partial class AIController
{
    private readonly AIActionBase?[] m_BaseAIActions = new AIActionBase?[(int)EAIAction_Count];

    /// <summary>The action that waits while the one before it is being stopped.</summary>
    private AIActionBase? m_StartingAction;

    /// <summary>An empty action of this kind; null for a number that is no kind.</summary>
    public AIActionBase? GetAction(EAIActionType actionType)
    {
        if ((uint)actionType >= m_BaseAIActions.Length)
            return null;
        ref var pooled = ref m_BaseAIActions[(int)actionType];

        // An action that is still in use, or was put aside, must keep its goal and its callback, so a new object takes its place.
        if (pooled == null || pooled == m_CurExecuteAction || pooled == m_RecoverAIAction || pooled == m_StartingAction
            || pooled == (m_CurExecuteAction as InsertGoPickAction)?.NextAction)
            pooled = NewAction(actionType);
        pooled.Clear();
        return pooled;
    }

    /// <param name="stopCode">With which the action before it is stopped.</param>
    /// <param name="ignoreCheckPick">No drop is fetched first.</param>
    public void ExecuteAction(AIActionBase? action, EPathStopType stopCode, bool ignoreCheckPick)
        => Begin(action, stopCode, ignoreCheckPick, skippedDropID: 0);

    public void ResumeFromInsertGoPickAction(InsertGoPickAction goPickAction)
        => Begin(goPickAction.NextAction, goPickAction.ExecuteNextStopCode, ignoreCheckPick: false, goPickAction.TargetPickId);

    public void ContinueExecuteAction() => ExecuteAction(calcPos: true);

    public void ContinueExecuteAction(AIActionBase? action, bool isExcute)
    {
        CurExecuteAction = action;
        if (isExcute)
            ExecuteAction(calcPos: true);
    }

    /// <summary>Takes the next step of the current action. After a portal or a change of line it is called again.</summary>
    /// <param name="calcPos">The goal is put on the ground.</param>
    public void ExecuteAction(bool calcPos)
    {
        if (m_CurExecuteAction is not { } action)
            return;
        if (action.sceneID != SceneID)
            WalkToPortal(action, calcPos);
        else if (action.lineID > 0 && action.lineID != SwitchLineManager.GetInstance().curLine)
            AskForLine(action);
        else
            Walk(action, calcPos, action.Execute);
    }

    /// <summary>Asks the server for the action's line, once. If the player is ready on another line afterwards, the server has refused, and the action ends.</summary>
    private void AskForLine(AIActionBase action)
    {
        if (action.HasAskedForLine)
        {
            GiveUp(action);
            return;
        }
        action.HasAskedForLine = true;
        SwitchLineManager.GetInstance().SendSwitchLineRequest(action.lineID);
    }

    /// <summary>Ends an action to whose goal there is no way.</summary>
    private void GiveUp(AIActionBase action)
    {
        CurExecuteAction = null;
        TellOfEnd(action);
    }

    private void Begin(AIActionBase? action, EPathStopType stopCode, bool ignoreCheckPick, int skippedDropID)
    {
        if (action == null)
            return;
        if (action is not InsertGoPickAction && m_CurExecuteAction is InsertGoPickAction running)
        {
            running.DropNextAction();
            running.SetNextActionSession(action, stopCode);
            return;
        }
        var outer = m_StartingAction;
        m_StartingAction = action;
        if (!ignoreCheckPick && TryInsertGoPickAction(skippedDropID) is { } pick)
        {
            pick.SetNextActionSession(action, stopCode);
            (action, stopCode) = (pick, EPathStopType.EPathStop_InsertPick);
        }
        Stop(stopCode);

        // A callback of the stop may have started another action, which has to give way too.
        if (m_CurExecuteAction != null)
            Stop(stopCode);
        m_StartingAction = outer;
        action.askedPosition = action.position;
        CurExecuteAction = action;
        ExecuteAction(calcPos: false);
    }

    /// <param name="skippedDropID">The drop that was walked to just now; it may lie there until the server has answered.</param>
    private InsertGoPickAction? TryInsertGoPickAction(int skippedDropID)
    {
        if (m_CharacterEntity is not UserEntity user || UserTargetMgr.GetInstance().mPausePick)
            return null;
        if (user.GetValidPickItemEntity() is not { } drop || drop.m_EntityID == skippedDropID)
            return null;
        if (user.CheckNavToDropEntity(drop))
            return NewPickAction(drop.m_EntityID, drop.m_DropPos);
        drop.OnUserFindPathFailed();
        return null;
    }

    private void WalkToPortal(AIActionBase action, bool calcPos)
    {
        action.HasAskedForLine = false;
        if (PortalManager.GetInstance().GetProtalPath(action.sceneID)?.cfgPortalList is not [var portal, ..])
        {
            GiveUp(action);
            return;
        }
        var hop = new YiDongAction { sceneID = SceneID, position = new Vector3(portal.posX, portal.posY, portal.posZ) };
        Walk(hop, calcPos, success =>
        {
            // Nothing would take up an action whose portal cannot be reached, and the owner would count as walking for ever.
            bool isOver = !success && HasPathFailed && m_CurExecuteAction == action;
            if (isOver)
                CurExecuteAction = null;
            hop.Execute(success);
            if (isOver)
                TellOfEnd(action);
        });
    }

    private void Walk(AIActionBase goal, bool calcPos, NavMeshController.MoveArrived onEnd)
    {
        if (calcPos || goal.position.Y == 0)
        {
            Vector3 ground = OnGround(goal.position);
            if (GameSceneManager.GetInstance().is_homeland || !NavMeshManager.GetInstance().IsBlock(ground))
                goal.position = ground;
        }
        m_Controller.position = goal.position;
        m_Controller.offset = goal.offset;
        m_Controller.arrivedType = goal.arrivedType;
        m_Controller.actionType = goal.actionType;
        m_Controller.isTouchMove = goal.isTouchMove;
        m_Controller.forceMoveDis = goal.forceMoveDis;
        m_Controller.IsCameraFollow = goal.isCameraFollow && m_Controller.CheckCanCameraFollow(goal.position);
        m_Controller.OnMoveArrived = onEnd;
        m_Controller.Start();
    }

    private static Vector3 OnGround(Vector3 place) => place.WithY(Zk_Utils.ComputePosHeight(place, ref CharacterEntity.s_Ray));

    private static InsertGoPickAction NewPickAction(int dropID, Vector3 place)
    {
        var pick = new InsertGoPickAction { sceneID = SceneID, position = place };
        pick.SetTargetPickId(dropID);
        return pick;
    }

    private static AIActionBase NewAction(EAIActionType actionType) => actionType switch
    {
        EAIAction_YiDong => new YiDongAction(),
        EAIAction_Attack => new AttackAction(),
        EAIAction_GenSui => new GenSuiAction(),
        EAIAction_FightAuto => new FightAutoAction(),
        EAIAction_NpcTalk => new NpcTalkAction(),
        EAIAction_Dialog => new PlayDialogAction(),
        EAIAction_Item => new ItemAction(),
        EAIAction_CommitItem => new SubmitItemAction(),
        EAIAction_Collect => new CollectAction(),
        EAIAction_Dungeon => new EnterDungeonAction(),
        EAIAction_FB => new FBAction(),
        EAIAction_SwitchLine => new SwitchLineAction(),
        EAIAction_Cutscene => new CutsceneAction(),
        EAIAction_SimpleMove => new SimpleMoveAction(),
        _ => new InsertGoPickAction(),
    };
}
