/*
 * Links combat code to the scripts in both directions. Skill, damage, healing and pet events go
 * out through Util.Call, while slots, speeds, rates and permissions are fetched through
 * Util.Invoke at the moment they are needed. No answer is cached here, so code that asks in every
 * frame pays for a script call each time. The bool getters expect a real bool from the script, as
 * their type arguments show, not 1 or 0.
 */
namespace Client.Script;

/// <summary>Calls about combat, skills and fighting pets.</summary>
public static partial class CallLuaMethodManager
{
    /// <summary>
    /// Reaches the same script function as CreateBubbleAlone, so a change to that function's
    /// parameters affects both methods.
    /// </summary>
    public static void ShowTalkAlone(int entity_id, int bubble_id) => Util.Call(Table + "ShowTalkAlone", entity_id, bubble_id);

    /// <summary>
    /// The whole array travels as a single argument, so the script receives one collection of
    /// effects, not one argument for each effect.
    /// </summary>
    public static void UserBuffEffectChange(int[] effects) => Util.Call(Table + "UserBuffEffectChange", effects);

    public static void PlaySkillUISpecial(int entityID, int skillLogicID, int show_type, float show_time) =>
        Util.Call(Table + "PlaySkillUISpecial", entityID, skillLogicID, show_type, show_time);

    public static void RemoveSkillUISpecial(int entityID, int skillLogicId) => Util.Call(Table + "RemoveSkillUISpecial", entityID, skillLogicId);

    public static void PlayCutIn(int cutInId, float delay, int skillId, int petSheetId, bool flag) =>
        Util.Call(Table + "PlayCutIn", cutInId, delay, skillId, petSheetId, flag);

    public static void ClientSkillReport(int skillId) => Util.Call(Table + "ClientSkillReport", skillId);

    public static void ClientSkillReportEnd(int skillId) => Util.Call(Table + "ClientSkillReportEnd", skillId);

    public static void OnCompanionShowSkillEnd() => Util.Call(Table + "OnCompanionShowSkillEnd");

    /// <summary>
    /// The amount is cast from long to int, so the script sees a 32-bit number. Amounts up to
    /// 2,147,483,647 arrive unchanged.
    /// </summary>
    public static void EntityHeal(int src, int target, long value) => Util.Call(Table + "EntityHeal", src, target, (int)value);

    public static void UserEntityBeHit() => Util.Call(Table + "UserEntityBeHit");

    /// <summary>
    /// The amount is cast to int as in EntityHeal, but here it comes first and the target second,
    /// whereas EntityHeal puts the amount last.
    /// </summary>
    public static void OnUserDoDamage(long damage, int targetId) => Util.Call(Table + "OnUserDoDamage", (int)damage, targetId);

    public static void OnUserDoHeal(long heal, int targetId) => Util.Call(Table + "OnUserDoHeal", (int)heal, targetId);

    public static void OnEntityPlayEmoji(int entity_id, string emoji_name, float delay, float duration) =>
        Util.Call(Table + "OnEntityPlayEmoji", entity_id, emoji_name, delay, duration);

    public static int GetQiBaoSlotSkill() => Util.Invoke<int>(Table + "GetQiBaoSlotSkill");

    public static int GetDragonSlotSkill(int slot) => Util.Invoke<int, int>(Table + "GetDragonSlotSkill", slot);

    public static bool IsLockFightCamera() => Util.Invoke<bool>(Table + "IsLockFightCamera");

    public static float GetAttackSpeed(int skillId) => Util.Invoke<int, float>(Table + "GetAttackSpeed", skillId);

    /// <summary>
    /// The script function has a longer name than this method, so a search for the C# name alone
    /// will not find it in the scripts.
    /// </summary>
    public static int GetCostMana(int skillId) => Util.Invoke<int, int>(Table + "GetCostManaBySkillId", skillId);

    public static bool IsSlotSkillAutoUse(int slotId) => Util.Invoke<int, bool>(Table + "IsSlotSkillAutoUse", slotId);

    /// <summary>
    /// The second argument tells whether to hide the pet, while in UserPetSkillStar it tells
    /// whether the skill is a mount's; both are bools, so a mix-up would compile.
    /// </summary>
    public static void UserPetSkillEnd(int skillId, bool hidePet) => Util.Call(Table + "UserPetSkillEnd", skillId, hidePet);

    public static void UserPetSkillStar(int skillId, bool isMount) => Util.Call(Table + "UserPetSkillStar", skillId, isMount);

    public static int GetFightPetID() => Util.Invoke<int>(Table + "GetFightPetID");

    public static void PetPrepare2Fight(int petID, bool handle) => Util.Call(Table + "PetPrepare2Fight", petID, handle);

    /// <summary>
    /// Only asks the scripts for a yes or no; PetPrepare2Fight is the call that tells them to act,
    /// and it doesn't check this answer itself.
    /// </summary>
    public static bool CanPetPrepare2Fight(int petID) => Util.Invoke<int, bool>(Table + "CanPetPrepare2Fight", petID);

    public static bool IsPetAutoUseSkill(int petId) => Util.Invoke<int, bool>(Table + "IsPetAutoUseSkill", petId);

    public static int GetTeamFollowHangupRange() => Util.Invoke<int>(Table + "GetTeamFollowHangupRange");

    public static bool IsAutoFightRecoverOther() => Util.Invoke<bool>(Table + "IsAutoFightRecoverOther");

    public static float GetAutoFightRecoverOtherRate() => Util.Invoke<float>(Table + "GetAutoFightRecoverOtherRate");

    public static float GetAutoFightRecoverSelfRate() => Util.Invoke<float>(Table + "GetAutoFightRecoverSelfRate");

    public static float GetUserAttackSpeed() => Util.Invoke<float>(Table + "GetUserAttackSpeed");

    public static float GetUserSkillSpeed() => Util.Invoke<float>(Table + "GetUserSkillSpeed");

    public static bool IsInUnrealPetSlotCD(bool isMount) => Util.Invoke<bool, bool>(Table + "IsInUnrealPetSlotCD", isMount);
}
