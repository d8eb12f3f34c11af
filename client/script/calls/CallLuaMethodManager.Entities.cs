/*
 * Carries entity, movement and task traffic between the client and the scripts. The methods are
 * thin, but they don't agree on how a yes or no travels: some pass or read a bool directly, others
 * turn it into 1 or 0 or compare a number with 1. That choice is part of the agreement with each
 * script function, so changing it on one side only alters the meaning without a compile error.
 * Some methods also call a script function with a different name from their own.
 */
namespace Client.Script;

/// <summary>Calls about entities, movement and tasks.</summary>
public static partial class CallLuaMethodManager
{
    public static void CreateBubbleTalk(int id) => Util.Call(Table + "CreateBubbleTalk", id);

    /// <summary>
    /// Calls ShowTalkAlone, not a function of its own name. The first id takes the place of the
    /// entity and the second that of the bubble, as in the ShowTalkAlone method.
    /// </summary>
    public static void CreateBubbleAlone(int id, int id2) => Util.Call(Table + "ShowTalkAlone", id, id2);

    /// <summary>
    /// The script function is ShowAside; look for that name when tracing the call into the scripts.
    /// </summary>
    public static void PlayAside(int id) => Util.Call(Table + "ShowAside", id);

    public static void StopUserFollow() => Util.Call(Table + "StopUserFollow");

    /// <summary>
    /// The position is passed as three separate floats in the order x, y, z. The first three type
    /// arguments describe them, and the fourth is the bool that comes back.
    /// </summary>
    public static bool IsInBossRange(float x, float y, float z) => Util.Invoke<float, float, float, bool>(Table + "IsInBossRange", x, y, z);

    public static void ShowHudSkill() => Util.Call(Table + "ShowHudSkill");

    /// <summary>
    /// The old area comes first and the new one second; both are ints, so swapping them would
    /// compile and reverse the change for the script.
    /// </summary>
    public static void UserClientAreaChange(int oldAreaID, int newAreaID) => Util.Call(Table + "UserClientAreaChange", oldAreaID, newAreaID);

    public static void OnTrafficTriggerGuide(int id, int step) => Util.Call(Table + "OnTrafficTriggerGuide", id, step);

    /// <summary>
    /// The end flag is sent as a number: when isEnd is true at node 4, the script gets 4 and then
    /// 1; otherwise 4 and then 0.
    /// </summary>
    public static void EntityTrafficStateChange(int entity_id, int traffic_id, int node_index, bool isEnd) =>
        Util.Call(Table + "EntityTrafficStateChange", entity_id, traffic_id, node_index, isEnd ? 1 : 0);

    public static void SetMaxAlpha(int entityId, float maxAlpha) => Util.Call(Table + "SetMaxAlpha", entityId, maxAlpha);

    public static bool IsQingGongMove1Triggered() => Util.Invoke<bool>(Table + "IsQingGongMove1Triggered");

    public static bool IsQingGongMove2Triggered() => Util.Invoke<bool>(Table + "IsQingGongMove2Triggered");

    public static float GetPetSpeed() => Util.Invoke<float>(Table + "GetPetSpeed");

    public static bool IsGatherEntityShow(int entity_id, int sheet_id) =>
        Util.Invoke<int, int, bool>(Table + "IsGatherEntityShow", entity_id, sheet_id);

    /// <summary>
    /// The list itself is handed over as one argument and no copy is made here, so a caller that
    /// reuses the list should not assume the script has its own.
    /// </summary>
    public static void OnClickTarget(List<int> entityIdList) => Util.Call(Table + "OnClickTarget", entityIdList);

    /// <summary>
    /// The script answers with a number and only 1 means yes; 0, 2 or -1 gives false. Reading it as
    /// a bool would need a matching change in the script.
    /// </summary>
    public static bool IsCurSceneHidePlayerPet() => Util.Invoke<int>(Table + "IsCurSceneHidePlayerPet") == 1;

    public static bool IsAutoPickValid(int item_id) => Util.Invoke<int, bool>(Table + "IsAutoPickValid", item_id);

    public static bool IsItemBanPick(int item_id) => Util.Invoke<int, bool>(Table + "IsItemBanPick", item_id);

    public static void TransformHideHead(int entityId, bool hide) => Util.Call(Table + "TransformHideHead", entityId, hide);

    public static void HideHead(int entityId, bool hide) => Util.Call(Table + "HideHead", entityId, hide);

    /// <summary>
    /// Answers in numbers like IsCurSceneHidePlayerPet. The two type arguments are both int: the
    /// first is the id passed in, the second the answer compared with 1.
    /// </summary>
    public static bool IsMechaShowHead(int heartId) => Util.Invoke<int, int>(Table + "IsMechaShowHead", heartId) == 1;

    public static void CreateScenePlayerInstanceComplete(int roleId) => Util.Call(Table + "CreateScenePlayerInstanceComplete", roleId);

    public static int GetMechaBaisnehenAniStateType() => Util.Invoke<int>(Table + "GetMechaBaisnehenAniStateType");

    public static void OpenNPCFunc(int npcSheetID, int funcID) => Util.Call(Table + "OpenNPCFunc", npcSheetID, funcID);

    /// <summary>
    /// Needs both the entity and its sheet id. OpenNPC leaves out the sheet id and OpenNPCFunc
    /// leaves out the entity, so the three calls are not interchangeable.
    /// </summary>
    public static void OpenClientNPC(int entityID, int npcSheetID, int funcID) => Util.Call(Table + "OpenClientNPC", entityID, npcSheetID, funcID);

    public static void OpenNPC(int entityID, int funcID) => Util.Call(Table + "OpenNPC", entityID, funcID);

    public static bool HasNpcFunction(int sheetID) => Util.Invoke<int, int>(Table + "HasNpcFunction", sheetID) == 1;

    public static void StopDialogAction(int npcSheetID, int taskID) => Util.Call(Table + "StopDialogAction", npcSheetID, taskID);

    /// <summary>
    /// The bool becomes 1 or 0 before it is sent, so the script must compare it: in Lua a plain
    /// test would accept 0 as well.
    /// </summary>
    public static void EntityJumpStateChange(int entity_id, bool isJumping) =>
        Util.Call(Table + "EntityJumpStateChange", entity_id, isJumping ? 1 : 0);

    public static bool UserFollowUseCaptainSpeed() => Util.Invoke<bool>(Table + "UserFollowUseCaptainSpeed");

    public static int GetTeamCaptainId() => Util.Invoke<int>(Table + "GetTeamCaptainId");

    public static bool IsPlayerLimitSpeed() => Util.Invoke<bool>(Table + "IsPlayerLimitSpeed");

    public static void StartTraffic(int id) => Util.Call(Table + "StartTraffic", id);

    public static bool IsTriggered(string trigger) => Util.Invoke<string, bool>(Table + "IsTriggered", trigger);

    public static bool CanUseQingGong() => Util.Invoke<bool>(Table + "CanUseQingGong");

    public static int GetCrossServerIndex() => Util.Invoke<int>(Table + "GetCrossServerIndex");

    public static bool IsUserGather() => Util.Invoke<bool>(Table + "IsUserGather");

    public static void PauseTaskAutoTrack() => Util.Call(Table + "PauseTaskAutoTrack");

    public static void StopTaskAutoTrack() => Util.Call(Table + "StopTaskAutoTrack");

    public static void CloseUICheckTaskAutoTrack() => Util.Call(Table + "CloseUICheckTaskAutoTrack");

    public static void RecoverTaskAutoTrack(bool force) => Util.Call(Table + "RecoverTaskAutoTrack", force);

    /// <summary>
    /// A separate script function from AddEntityHeadInfo, although both take only an entity id;
    /// pair it with RemoveHeadInfo, not with RemoveEntityHeadInfo.
    /// </summary>
    public static void AddHeadInfo(int entityId) => Util.Call(Table + "AddHeadInfo", entityId);

    public static void RemoveHeadInfo(int entityId) => Util.Call(Table + "RemoveHeadInfo", entityId);

    public static void PlayLevelUpEffect() => Util.Call(Table + "PlayLevelUpEffect");
}
