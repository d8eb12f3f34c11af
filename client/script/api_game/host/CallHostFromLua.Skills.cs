/*
 * Lets scripts cast skills for the local player and his pet, read his skill slots, choose targets
 * and play skills for display. Casting goes through the useSkillModule of the player or pet,
 * display through ClientZhanbaoManager, and target state is kept in Targets and UserTargetMgr.
 * Without a player or pet, the casts do nothing and the queries on him return false or 0.
 */
using PBProto;
using static Client.Script.GameApi;

namespace Client.Script;

// Skills and targets of the local player, and skills that are only displayed, without the server.
public sealed partial class CallHostFromLua
{
    public static void UseSkillByID(int skillID) => User?.useSkillModule?.UseSkillByID(skillID, autoFight: false);

    /// <summary>Casts the pet's ultimate skill. The given id is ignored.</summary>
    public static void PetUseSkillByID(int skillID)
    {
        // The pet, its casting module and the skill's configuration must all exist. The skill is
        // looked up from the pet's own m_ActiveUltimateSkill.
        if (UserPet is { useSkillModule: { } casting } pet
            && SkillSlotMgr.GetInstance().GetSkillDataBySkillID(pet.entityID, pet.m_ActiveUltimateSkill).GetConfSkill() is { } skill)
            casting.NormalCastSkill(skill, EAttackKeyType.EAttackKey_Null, buffReminder: true, autoFight: false, isBurstsShot: false);
    }

    /// <summary>
    /// Also false when there is no player or he has no useSkillModule, even though the casting
    /// state itself is read from skillModule.
    /// </summary>
    public static bool IsUserUseSkill() => User is { useSkillModule: not null, skillModule.isCastingSkill: true };

    /// <summary>
    /// Returns 0 both for a missing player and for a slot without skill data.
    /// </summary>
    public static int GetUserSkill(int slotId)
        => User is { } user ? SkillSlotMgr.GetInstance().GetSkillDataBySlot(user.entityID, slotId)?.GetSkillID() ?? 0 : 0;

    public static void SuggestSkill(int skillId, bool suggest) => PushNow(ClientEventID.CE_SuggestSkill, skillId, suggest);

    public static void FakePlayClientSkill(int src, int skillId) => ClientZhanbaoManager.GetInstance().PlayAction(src, skillId);

    public static void ClientSkillStopAction() => ClientZhanbaoManager.GetInstance().StopAction();

    public static void CreateDeadMan(int skillId) => ClientZhanbaoManager.GetInstance().CreateDeadMan(skillId);

    public static void ClearDeadMan() => ClientZhanbaoManager.GetInstance().ClearDeadMan();

    public static int GetAttackCount() => ScreenPromptManager.GetInstance().GetAttackCount();

    public static void LuaSetTarget(int entity_id)
    {
        Targets.SetTargetForUserEntity(entity_id);
        // Cleared after the new target is set, so that NPCs gathered there for an earlier task
        // don't outlast a target chosen by a script. LuaSetFriendTarget leaves this list alone.
        Targets.TaskNpcUnion.Clear();
    }

    public static void LuaSetFriendTarget(int entity_id) => Targets.SetFriendTarget(entity_id);

    public static int[] GetTarget() => ShortcutOptionManager.GetInstance().GetTargetEntityIDs();

    public static void LuaClearFightBack(int clear_code, bool cd_cooling) => Targets.ClearFightBackPlayer(clear_code, cd_cooling);

    public static void SetFightBackLock(float cd_time) => UserTargetMgr.s_FightBackLock = cd_time;

    public static bool IsAttackMeMonster(int entityId) => Targets.IsAttackMeMonster(entityId);
}
