/*
 * Connects the main window, pet slots, wardrobe, cutscenes and voice rooms to their script side.
 * Getters fetch an answer through Util.Invoke when called, and those that return a string or an
 * array can give null. Cutscene and text calls take a Vector3 apart into X, Y and Z, so the script
 * gets plain numbers, while OnLongPressSkill passes the vector whole. Bubbles and emojis come in
 * pairs of calls, one to show and one to remove, joined only by the keys the caller passes, as
 * nothing is remembered here.
 */
using System.Numerics;

namespace Client.Script;

/// <summary>Calls about panels, the main window, the wardrobe, cutscenes and voice.</summary>
public static partial class CallLuaMethodManager
{
    /// <summary>
    /// The answer is text, not a number, so it can't be compared with a level without parsing; it
    /// may also be null.
    /// </summary>
    public static string? GetSkillSlotOpenLevel(int index) => Util.Invoke<int, string>(Table + "GetSkillSlotOpenLevel", index);

    /// <summary>
    /// The script reports 1 for an open slot and any other number counts as closed, unlike
    /// IsMountOpen and IsPetSkillOpen, which read a bool.
    /// </summary>
    public static bool IsSkillSlotOpen(int trigger_id) => Util.Invoke<int, int>(Table + "IsSkillSlotOpen", trigger_id) == 1;

    /// <summary>
    /// The position goes over as one Vector3 value, so the script function has two parameters.
    /// Splitting it as OnClickTextEvent does would give it four and break the match.
    /// </summary>
    public static void OnLongPressSkill(int skillId, Vector3 screenPos) => Util.Call(Table + "OnLongPressSkill", skillId, screenPos);

    public static void OnLongPressSkillEnd() => Util.Call(Table + "OnLongPressSkillEnd");

    public static void TryUseMarrySkill(int slot, int skillId) => Util.Call(Table + "TryUseMarrySkill", slot, skillId);

    public static void SwitchOccu() => Util.Call(Table + "SwitchOccu");

    public static void UserClickChangeTarget() => Util.Call(Table + "UserClickChangeTarget");

    /// <summary>
    /// Sent as 1 to show and 0 to hide. The script has to compare the number, because Lua takes 0
    /// as true.
    /// </summary>
    public static void SetHudFightState(bool show) => Util.Call(Table + "SetHudFightState", show ? 1 : 0);

    public static void SetHudFightPressState(bool press) => Util.Call(Table + "SetHudFightPressState", press ? 1 : 0);

    public static int GetUserActiveOccu() => Util.Invoke<int>(Table + "GetUserActiveOccu");

    public static int GetTalentLevel(int specId, int talentId) => Util.Invoke<int, int, int>(Table + "GetTalentLevel", specId, talentId);

    public static bool IsMountOpen() => Util.Invoke<bool>(Table + "IsMountOpen");

    public static void OnClickGuide(int touch_click) => Util.Call(Table + "OnClickGuide", touch_click);

    public static void OnHideGuide() => Util.Call(Table + "OnHideGuide");

    public static void ResetEffectPosition() => Util.Call(Table + "ResetEffectPosition");

    public static void OpenClickSelectPanel() => Util.Call(Table + "OpenClickSelectPanel");

    /// <summary>
    /// Returns several ids at once and may return null, so check the array before reading its
    /// length or looping over it.
    /// </summary>
    public static int[]? GetEquipPetIDList() => Util.Invoke<int[]>(Table + "GetEquipPetIDList");

    /// <summary>
    /// Asks a different script function from GetFightPetID, so don't merge the two without
    /// comparing what the scripts return for each.
    /// </summary>
    public static int GetFightingPetID() => Util.Invoke<int>(Table + "GetFightingPetID");

    public static int[]? GetPreparePetID() => Util.Invoke<int[]>(Table + "GetPreparePetID");

    public static bool IsPetSkillOpen() => Util.Invoke<bool>(Table + "IsPetSkillOpen");

    public static int GetPetPrepareCD(int petID) => Util.Invoke<int, int>(Table + "GetPetPrepareCD", petID);

    /// <summary>
    /// Both reports the click and returns the script's answer, so it should be called once for each
    /// click and not used as a mere test.
    /// </summary>
    public static bool OnClickHudPetSlot(int petID) => Util.Invoke<int, bool>(Table + "OnClickHudPetSlot", petID);

    public static bool GetStackPetIsDead(int petID) => Util.Invoke<int, bool>(Table + "GetStackPetIsDead", petID);

    public static float GetStackPetRespawnRemainTime(int petID) => Util.Invoke<int, float>(Table + "GetStackPetRespawnRemainTime", petID);

    /// <summary>
    /// Expects a pet id, while GetFightPetSkin expects a slot index. Both are ints, so the compiler
    /// accepts either number in either method.
    /// </summary>
    public static int GetFightPetSkinByPetID(int petID) => Util.Invoke<int, int>(Table + "GetFightPetSkinByPetID", petID);

    public static string? GetPetShowIcon(int petID) => Util.Invoke<int, string>(Table + "GetPetShowIcon", petID);

    public static void OpenPartnerFightPanel() => Util.Call(Table + "OpenPartnerFightPanel");

    public static int GetPetSkillSlotType(int index) => Util.Invoke<int, int>(Table + "GetPetSkillSlotType", index);

    public static string? GetPetSkillSlotLockStr(int index) => Util.Invoke<int, string>(Table + "GetPetSkillSlotLockStr", index);

    public static void ShowPetSkillSlotLockMsg(int index) => Util.Call(Table + "ShowPetSkillSlotLockMsg", index);

    /// <summary>
    /// Turns a slot index into a pet id, which is the kind of number that the methods with a petID
    /// parameter expect.
    /// </summary>
    public static int GetFightPetIdBySlot(int slotIndex) => Util.Invoke<int, int>(Table + "GetFightPetIdBySlot", slotIndex);

    public static int GetFightPetSkin(int slotIndex) => Util.Invoke<int, int>(Table + "GetFightPetSkin", slotIndex);

    public static void WardrobeEntityBuildEnd() => Util.Call(Table + "WardrobeEntityBuildEnd");

    public static void WardrobeMountBuildEnd() => Util.Call(Table + "WardrobeMountBuildEnd");

    /// <summary>
    /// The offset comes back as a bare float array that may be null. Its length isn't checked here,
    /// so the caller has to do that before reading elements.
    /// </summary>
    public static float[]? GetPartDressDefGenderOffset(int partType, int gender)
        => Util.Invoke<int, int, float[]>(Table + "GetPartDressDefGenderOffset", partType, gender);

    /// <summary>
    /// Works like GetPartDressDefGenderOffset, but the second key is an occupation instead of a
    /// gender, and a different script function answers.
    /// </summary>
    public static float[]? GetPartDressDefOccOffset(int partType, int occupation)
        => Util.Invoke<int, int, float[]>(Table + "GetPartDressDefOccOffset", partType, occupation);

    public static int GetWuxunEffectId(int lv, int camp) => Util.Invoke<int, int, int>(Table + "GetWuxunEffectId", lv, camp);

    public static int GetOccuEffectId(int stage) => Util.Invoke<int, int>(Table + "GetOccuEffectId", stage);

    public static string? EnrichString(string str) => Util.Invoke<string, string>(Table + "EnrichString", str);

    /// <summary>
    /// Read as an int and compared with 1, so a script that began to return true in place of 1
    /// would no longer fit the type asked for.
    /// </summary>
    public static bool IsShowDialogBtnTip() => Util.Invoke<int>(Table + "IsShowDialogBtnTip") == 1;

    public static void TriggerUICustomEvent(string ui_name, string param_str) => Util.Call(Table + "TriggerUICustomEvent", ui_name, param_str);

    /// <summary>
    /// The transition flag is sent as 1 or 0 and sits between the id and the time: id 12 with a
    /// transition and 2.5 goes over as 12, 1, 2.5.
    /// </summary>
    public static void PlayCutsceneAside(int id, bool isTransition, float time) =>
        Util.Call(Table + "PlayCutsceneAside", id, isTransition ? 1 : 0, time);

    public static void PlayCutsceneDialoge(int id) => Util.Call(Table + "PlayCutsceneDialoge", id);

    public static void PlayCutsceneCaption(int id) => Util.Call(Table + "PlayCutsceneCaption", id);

    public static void OnLoadSceneFinishedPlayCinema(int id) => Util.Call(Table + "OnLoadSceneFinishedPlayCinema", id);

    public static void OnPlayCinemaFinished(int id, int say_id) => Util.Call(Table + "OnPlayCinemaFinished", id, say_id);

    /// <summary>
    /// The offset is spread into three numbers, so four parameters here become six for the script:
    /// actor, id, X, Y, Z and the factor. An offset of (0, 2, 0) with factor 1 arrives as 0, 2, 0,
    /// 1 after the two ids.
    /// </summary>
    public static void PlayCutsceneActorBubble(int actorIndex, int id, Vector3 offset, float factorRate) =>
        Util.Call(Table + "PlayCutsceneActorBubble", actorIndex, id, offset.X, offset.Y, offset.Z, factorRate);

    /// <summary>
    /// The actor index and id are the only link to the bubble, so pass the same two values that
    /// were given to PlayCutsceneActorBubble.
    /// </summary>
    public static void RemoveCutsceneActorBubble(int actorIndex, int id) => Util.Call(Table + "RemoveCutsceneActorBubble", actorIndex, id);

    /// <summary>
    /// Has the same layout as PlayCutsceneActorBubble, with the emoji's name in place of the
    /// bubble's id; removal therefore needs that name too.
    /// </summary>
    public static void PlayCutsceneActorEmoji(int actorIndex, string emoji_name, Vector3 offset, float factorRate) =>
        Util.Call(Table + "PlayCutsceneActorEmoji", actorIndex, emoji_name, offset.X, offset.Y, offset.Z, factorRate);

    public static void RemoveCutsceneActorEmoji(int actorIndex, string emoji_name) =>
        Util.Call(Table + "RemoveCutsceneActorEmoji", actorIndex, emoji_name);

    /// <summary>
    /// Splits the screen position into three numbers after the text, so the script function takes
    /// four arguments in all.
    /// </summary>
    public static void OnClickTextEvent(string paramStr, Vector3 screenPosition) =>
        Util.Call(Table + "OnClickTextEvent", paramStr, screenPosition.X, screenPosition.Y, screenPosition.Z);

    public static int GetYuanBao() => Util.Invoke<int>(Table + "GetYuanBao");

    /// <summary>
    /// Read as long, unlike GetTeamID; storing the id in an int on the way would cut off large
    /// values.
    /// </summary>
    public static long GetUserBangPaiID() => Util.Invoke<long>(Table + "GetUserBangPaiID");

    public static int GetUserBangPaiTitle() => Util.Invoke<int>(Table + "GetUserBangPaiTitle");

    public static int GetTeamID() => Util.Invoke<int>(Table + "GetTeamID");

    public static void OnJoinRoomComplete(int state, string roomName, int memberId) =>
        Util.Call(Table + "OnJoinRoomComplete", state, roomName, memberId);

    /// <summary>
    /// Room and member together tell whose voice changed, as the member id alone doesn't name the
    /// room. OnMicState carries neither of them.
    /// </summary>
    public static void OnRoomMemberVoiceChange(string roomName, int memberId, int status) =>
        Util.Call(Table + "OnRoomMemberVoiceChange", roomName, memberId, status);

    public static void OnMicState(int status) => Util.Call(Table + "OnMicState", status);

    public static void OnCloseSDKWindows() => Util.Call(Table + "OnCloseSDKWindows");
}
