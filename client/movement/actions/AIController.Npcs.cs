/*
 * Resolves a creature to a place and a config row, then starts a walk there with the action that
 * fits the request. Most requests get both from FindNpc; those handed an entity or a position read
 * the row alone, or none. Where an action is built here, Prepare supplies it, its own fields are
 * filled in next and Run comes last, so that it starts complete. A creature that cannot be
 * resolved ends the request before Prepare.
 */
using System.Numerics;
using PBProto;
using static Client.Movement.EAIActionType;

namespace Client.Movement;

// Requests to walk up to a creature: to talk, to hand in, to gather.
public sealed partial class AIController
{
    /// <summary>True when a walk was started.</summary>
    public bool DoNpcTalkAction(int sceneID, int lineId, int npcID, int funcID, bool isCameraFollow)
    {
        // Only a client creature in another scene gets past this branch. With the player in scene
        // 3, a ClientNpc asked for in scene 5 goes on to the entity lookup below; the same
        // creature in scene 3, or another type in scene 5, is placed by FindNpc. An id without a
        // row enters here too, and FindNpc's null makes the result false.
        if (CreatureRow(npcID) is not { creature_type: ECreatureType.ECreature_ClientNpc } row || sceneID == SceneID)
            return FindNpc(sceneID, npcID, out Vector3 place) is { } found && Talk(sceneID, lineId, place, found, funcID, isCameraFollow);
        if (ClientEntityManager.GetInstance().GetClientEntity(npcID) is { } elsewhere)
            return Talk(sceneID, lineId, elsewhere.m_Position, row, funcID, isCameraFollow);
        CallLuaMethodManager.ParseMsgCode(MsgCodeDefine.SCENE_NPC_NOT_EXIST);
        return false;
    }

    /// <summary>
    /// The two ids do different work: entityID picks the live entity whose position is the goal,
    /// npcID the row that gives the distance to keep. If either is missing nothing starts, and the
    /// caller is not told.
    /// </summary>
    public void DoNpcTalkAction(int sceneID, int lineId, int entityID, int npcID, int funcID, bool isCameraFollow)
    {
        if (CreatureRow(npcID) is { } row && EntityManager.GetInstance().GetEntity(entityID) is { } npc)
            Talk(sceneID, lineId, npc.m_Pos, row, funcID, isCameraFollow);
    }

    /// <summary>True when the walk was started or runs already.</summary>
    public bool DoDialogAction(int sceneID, int npcID, int taskID, bool isCameraFollow)
    {
        if (FindNpc(sceneID, npcID, out Vector3 place) is not { } row)
            return false;
        // Null counts as success here, whereas Talk answers false for it; false is left for a
        // creature without a row or place.
        if (Prepare<PlayDialogAction>(EAIAction_Dialog, sceneID, place, row.interview_distance, isCameraFollow) is not { } dialog)
            return true;
        (dialog.taskID, dialog.npcID) = (taskID, npcID);
        Run(dialog);
        return true;
    }

    public void DoSubmitItemAction(int sceneID, int npcID, int taskID, bool isCameraFollow)
    {
        if (FindNpc(sceneID, npcID, out Vector3 place) is not { } row)
            return;
        var submit = Prepare<SubmitItemAction>(EAIAction_CommitItem, sceneID, place, row.interview_distance, isCameraFollow);
        // Skipped when Prepare gave null; Run is called all the same and has to accept null.
        submit?.taskID = taskID;
        Run(submit);
    }

    public void DoFBAction(int sceneID, int npcID, int taskID, bool isCameraFollow)
    {
        if (FindNpc(sceneID, npcID, out Vector3 place) is not { } row)
            return;
        var enter = Prepare<FBAction>(EAIAction_FB, sceneID, place, row.interview_distance, isCameraFollow);
        enter?.taskID = taskID;
        Run(enter);
    }

    public void DoCutsceneAction(int sceneID, int npcID, int cinemaID, bool isCameraFollow)
    {
        // The row only proves that the creature exists; its interview_distance is not passed on.
        if (FindNpc(sceneID, npcID, out Vector3 place) != null)
            DoCutsceneAction(sceneID, place, cinemaID, isCameraFollow);
    }

    public void DoCollectAction(int entityID, bool isCameraFollow)
    {
        // The goal is the entity's own position in the player's scene, with offset 0 instead of a
        // row's interview_distance.
        if (EntityManager.GetInstance().GetEntity<OperationEntity>(entityID) is { } thing)
            Collect(SceneID, thing.m_Pos, offset: 0, thing.GetSheetID(), nickName: "", isCameraFollow);
    }

    public void DoCollectAction(int sceneID, int npcID, bool isCameraFollow)
    {
        if (FindNpc(sceneID, npcID, out Vector3 place) is { } row)
            Collect(sceneID, place, row.interview_distance, npcID, nickName: "", isCameraFollow);
    }

    public void DoCollectAction(int sceneID, string npcNickName, bool isCameraFollow)
    {
        // The nickname lookup must come first, as it yields the sheetID by which the row is read.
        if (GameSceneManager.GetTrackPosition(sceneID, npcNickName, out Vector3 place, out int sheetID, auto_target: false) && CreatureRow(sheetID) is { } row)
            Collect(sceneID, place, row.interview_distance, sheetID, npcNickName, isCameraFollow);
    }

    public void DoCollectAction(int sceneID, int npcID, Vector3 pos, bool isCameraFollow)
    {
        if (CreatureRow(npcID) is { } row)
            Collect(sceneID, OnGroundIn(sceneID, pos), row.interview_distance, npcID, nickName: "", isCameraFollow);
    }

    private bool Talk(int sceneID, int lineID, Vector3 place, CfgCreatureSheet row, int funcID, bool isCameraFollow)
    {
        if (Prepare<NpcTalkAction>(EAIAction_NpcTalk, sceneID, place, row.interview_distance, isCameraFollow, lineID) is not { } talk)
            return false;
        (talk.npcID, talk.funcID) = (row.id, funcID);
        Run(talk);
        return true;
    }

    /// <summary>
    /// Reads no row, so npcID is not checked and the caller decides the offset.
    /// </summary>
    public void DoCollectInternal(int sceneID, int npcID, Vector3 position, float offset, bool isCameraFollow)
        => Collect(sceneID, position, offset, npcID, nickName: "", isCameraFollow);

    private void Collect(int sceneID, Vector3 place, float offset, int npcID, string nickName, bool isCameraFollow)
    {
        if (Prepare<CollectAction>(EAIAction_Collect, sceneID, place, offset, isCameraFollow) is not { } collect)
            return;
        (collect.npcID, collect.npcNickName) = (npcID, nickName);
        Run(collect);
    }

    /// <summary>The creature's row, if it has one and a place in that scene.</summary>
    internal static CfgCreatureSheet? FindNpc(int sceneID, int npcID, out Vector3 place, bool autoTarget = false)
    {
        place = Vector3.Zero;
        if (CreatureRow(npcID) is not { } row)
            return null;
        // Client creatures are placed by their own manager, all others by the scene's tracks. Use
        // place only when the returned row is not null.
        bool isFound = row.creature_type == ECreatureType.ECreature_ClientNpc
            ? ClientEntityManager.GetInstance().GetSimpleEntityPos(sceneID, npcID, out place, autoTarget)
            : GameSceneManager.GetTrackPosition(sceneID, npcID, out place, autoTarget);
        return isFound ? row : null;
    }

    private static CfgCreatureSheet? CreatureRow(int npcID) => SheetCfgManager.GetInstance().GetSheetConfigByID<CfgCreatureSheet>(npcID);
}
