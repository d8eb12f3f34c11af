/*
 * Starts the steps of a task on the player's AI controller: talking, cutscenes, using or handing
 * in items, dungeons, fighting and gathering. A step normally calls AnnounceTask, which pushes an
 * event and returns the controller, and then gives that controller one action. ExecuteAttack2NPC,
 * ExectuerMoveToAttack and ExecuteGatherActionByPos skip the announcement and use the controller
 * directly. Fighting steps that can lock their target call FightOnly last, after the walk has been
 * ordered.
 */
using System.Numerics;
using static Client.Script.GameApi;

namespace Client.Script;

// The steps of a task, which the local player carries out automatically. The parameter isTrackPath is passed by scripts but not used.
public sealed partial class EntityManagerToLua
{
    public static void ExecuteTaskBeginAction(int mapID, int npcID, int id, bool isTrackPath)
        => ExecuteTaskDialogAction(mapID, npcID, id, isTrackPath, out _);

    /// <summary>
    /// ret tells the script whether the controller accepted the action, not whether the dialog has
    /// taken place.
    /// </summary>
    public static void ExecuteTaskDialogAction(int mapID, int npcID, int id, bool isTrackPath, out int ret)
        => ret = Flag(AnnounceTask()?.DoDialogAction(mapID, npcID, id, isCameraFollow: true));

    public static void FeixieEndExecuteTaskBeginAction() => AnnounceTask()?.DoFeixieAction();

    public static void ExecuteTaskTalkAction(int mapID, int npcID, int funcID, bool isTrackPath)
        => ExecuteTaskNpcTalkAction(mapID, npcID, funcID, isTrackPath, out _);

    public static void ExecuteTaskTalkAction(int mapID, int lineId, int npcID, int funcID, bool isTrackPath)
        => ExecuteTaskNpcTalkAction(mapID, lineId, npcID, funcID, isTrackPath, out _);

    public static void ExecuteTaskNpcTalkAction(int mapID, int npcID, int funcID, bool isTrackPath, out int ret)
        => ExecuteTaskNpcTalkAction(mapID, lineId: 0, npcID, funcID, isTrackPath, out ret);

    public static void ExecuteTaskNpcTalkAction(int mapID, int lineId, int npcID, int funcID, bool isTrackPath, out int ret)
        => ret = Flag(AnnounceTask()?.DoNpcTalkAction(mapID, lineId, npcID, funcID, isCameraFollow: true));

    public static void ExecuteTaskStoryAction(int mapID, int npcID, int cinema_id, bool isTrackPath)
        => AnnounceTask()?.DoCutsceneAction(mapID, npcID, cinema_id, isCameraFollow: true);

    public static void ExecuteTaskStory2Action(int mapID, int x, int y, int z, int cinema_id, bool isTrackPath)
        => AnnounceTask()?.DoCutsceneAction(mapID, new Vector3(x, y, z), cinema_id, isCameraFollow: true);

    public static void ExecuteTaskMoveAction(int mapID, float x, float y, float z, bool isTrackPath)
        => Walk(AnnounceTask(), mapID, new(x, y, z));

    public static void ExecuteTaskUseItemAction(int mapID, int x, int y, int z, int itemID, bool isTrackPath)
    {
        // A zero in any coordinate counts as no place, so (120, 0, 45) is refused. AnnounceTask
        // stands first, so the event is pushed even when the step is then refused.
        if (AnnounceTask() is { } walker && x != 0 && y != 0 && z != 0)
            walker.DoUseItemAction(mapID, new(x, y, z), itemID, isCameraFollow: true);
    }

    public static void ExecuteTaskCommitItemAction(int mapID, int npcID, int canCommitItem, int taskID, bool isTrackPath)
    {
        // The event is pushed even if the item cannot be handed in yet; only the action depends on
        // canCommitItem being 1.
        if (AnnounceTask() is { } walker && canCommitItem == 1)
            walker.DoSubmitItemAction(mapID, npcID, taskID, isCameraFollow: true);
    }

    public static void ExecuteTaskSoloAction(int mapID, int npcID, int solo_mapID, int solo_npcID, int taskID, bool isTrackPath)
    {
        if (AnnounceTask() is not { } walker)
            return;
        // If the player is already in the solo scene, he goes straight to the creature there.
        // Otherwise mapID, npcID and taskID describe the way in, and solo_npcID is not used.
        if (solo_mapID == Scenes.scene_id)
            Attack(walker, solo_mapID, solo_npcID);
        else
            walker.DoFBAction(mapID, npcID, taskID, isCameraFollow: true);
    }

    public static void ExecuteTaskDungeonAction(int mapID, int x, int y, int z, int solo_mapID, int solo_npcID, bool isTrackPath)
    {
        if (AnnounceTask() is not { } walker)
            return;
        if (solo_mapID == Scenes.scene_id)
            FightInDungeon(walker, solo_npcID);
        else
            walker.DoDungeonAction(mapID, new(x, y, z), solo_mapID, isCameraFollow: true);
    }

    public static void ExecuteTaskDungeon1Action(int solo_mapID, int solo_npcID)
    {
        if (AnnounceTask() is not { } walker)
            return;
        // Outside the dungeon this asks to enter at once, without the walk to a place that
        // ExecuteTaskDungeonAction makes first. Without a controller no request is sent.
        if (solo_mapID == Scenes.scene_id)
            FightInDungeon(walker, solo_npcID);
        else
            EntityMsgHandler.SendEnterDungeonRequest(solo_mapID);
    }

    public static void ExecuteTaskAttackAction(int mapID, int npcID, bool isTrackPath, bool lock_npc, float offset)
        => ExecuteTaskAttackAction(mapID, lineID: 0, npcID, isTrackPath, lock_npc, offset);

    public static void ExecuteTaskAttackAction(int mapID, int lineID, int npcID, bool isTrackPath, bool lock_npc, float offset)
    {
        Attack(AnnounceTask(), mapID, npcID, offset, lineID);
        // Without lock_npc, null is passed, which removes a limit left by an earlier step.
        FightOnly(lock_npc ? [npcID] : null);
    }

    /// <summary>
    /// Finds its target by nickname and, having no id to lock, does not touch the list of allowed
    /// creatures itself.
    /// </summary>
    public static void ExecuteTaskAttackAction(int mapID, string? npcNickName, bool isTrackPath, float offset)
        => AnnounceTask()?.DoFightAutoAction(mapID, npcNickName ?? "", isCameraFollow: true, autoTarget: false, offset);

    /// <summary>Goes to the first creature of the list that can be found, and fights there.</summary>
    public static void ExecuteTaskMultiAttackAction(int mapId, int[]? npcId, bool isTrackPath, bool lockNpc, float offset)
    {
        // The list is checked before the announcement, so a null or empty list pushes no event.
        if (npcId is not { Length: > 0 } || AnnounceTask() is not { } walker)
            return;
        foreach (int id in npcId)
        {
            // Creatures that cannot be found are passed over. With [101, 102, 103] and 101
            // missing, the player goes to 102 and 103 is never looked up.
            if (AIController.FindNpc(mapId, id, out var place) == null)
                continue;
            walker.DoFightAutoAction(mapId, place, isCameraFollow: true, lineID: 0, offset);
            break;
        }

        // The limit covers the whole list, not just the creature that was found, so the player may
        // fight all of these kinds at that place.
        FightOnly(lockNpc ? npcId : null);
    }

    public static void ExecuteHangupAttackAction(int mapID, int lineID, int npcID, float x, float y, float z, bool isTrackPath, bool lock_npc, float offset)
    {
        AnnounceTask()?.DoFightAutoAction(mapID, npcID, x, y, z, isCameraFollow: true, lineID, offset);
        FightOnly(lock_npc ? [npcID] : null);
    }

    public static void ExecuteTaskAttack2Action(int mapID, int userLv, bool isTrackPath, float offset)
    {
        // The monster is chosen by level and map, and its own scene_id is used for the walk, so
        // the goal need not be on mapID.
        if (AnnounceTask() is { } walker && FightSettingConfigManager.GetInstance().GetMonsterInfo(userLv, mapID) is { } monster)
            Attack(walker, monster.scene_id, monster.npc_id, offset);
    }

    /// <summary>
    /// Pushes no task event, so listeners do not take this attack for a task step.
    /// </summary>
    public static void ExecuteAttack2NPC(int mapID, int npcID, bool isTrackPath, bool autoTarget)
        => Attack(UserAI, mapID, npcID, autoTarget: autoTarget);

    public static void ExectuerMoveToAttack(int mapID, int npcID, bool isTrackPath) => Attack(UserAI, mapID, npcID);

    public static void ExecuteGatherAction(int mapID, int npcID, bool isTrackPath)
        => AnnounceTask()?.DoCollectAction(mapID, npcID, isCameraFollow: true);

    public static void ExecuteGatherActionByNickName(int mapID, string? npcNickName, bool isTrackPath)
        => AnnounceTask()?.DoCollectAction(mapID, npcNickName ?? "", isCameraFollow: true);

    public static void ExecuteGatherActionByPos(int mapID, int npcID, bool isTrackPath, float x, float y, float z)
        => UserAI?.DoCollectAction(mapID, npcID, new Vector3(x, y, z), isCameraFollow: true);

    /// <summary>Reports that a step begins. Returns null when there is no local player to carry it out.</summary>
    private static AIController? AnnounceTask()
    {
        // Pushed before the controller is checked, so listeners hear of the step even when null is
        // returned. Each call pushes again, so a step should call this only once.
        PushNow(ClientEventID.CE_Execute_Task);
        return UserAI;
    }

    /// <summary>
    /// Limits the automatic fight to the given creatures. This must be called after the walk has begun: starting a walk ends the one before, which
    /// clears the list. If no walk has begun, the list stays empty.
    /// </summary>
    private static void FightOnly(int[]? creatures)
    {
        // A running automatic fight or a current action of the controller is the sign that the
        // order was taken. Without either, null is passed and no limit is set.
        if (User is { } user)
            SetUserTaskNpcUnion(user.IsAutoFight || user.AIController?.CurExecuteAction != null ? creatures : null);
    }

    /// <summary>
    /// Accepts a null walker, so callers can pass the result of AnnounceTask directly.
    /// </summary>
    private static void Attack(AIController? walker, int sceneId, int npcId, float offset = 0, int lineId = 0, bool autoTarget = false)
        => walker?.DoFightAutoAction(sceneId, npcId, isCameraFollow: true, autoTarget, lineId, offset, randOffset: 0);

    private static void FightInDungeon(AIController walker, int npcId)
    {
        // An npcId of 0 means no particular creature: the automatic fight then starts where the
        // player stands, without a walk to a target.
        if (npcId != 0)
            Attack(walker, Scenes.scene_id, npcId);
        else
            User?.StartAutoFight(fromManual: false);
    }
}
