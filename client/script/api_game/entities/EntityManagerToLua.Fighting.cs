/*
 * Connects scripts with the player's skill, cooldown and buff modules, the pet's modules, and the
 * target selection shared by automatic fighting. Skill queries first look up the skill's row,
 * because cooldowns are stored under the row's self_cdid and not under the skill ID. Missing
 * players, pets or rows give a neutral answer such as 0, false, null or NoCooldown instead of an
 * exception. The settings for targets are kept in Targets and stay in force for later calls.
 */
using System.Numerics;
using static Client.Script.GameApi;

namespace Client.Script;

// Skills, automatic fighting, targets, cooldowns and buffs. The end of a cooldown is given in seconds of the game's clock.
public sealed partial class EntityManagerToLua
{
    /// <summary>
    /// Returned when there is no pet, no cooldown module or no skill row, so a script can tell this
    /// from a cooldown value. The player's methods return 0 in such cases.
    /// </summary>
    private const float NoCooldown = -1;

    public static void UserUseSkillBySlot(int slot) => User?.useSkillModule?.UseSkillBySlot(slot);

    public static void SendChangeFightModeRequest(int fightMode) => EntityMsgHandler.SendChangeFightModeRequest(fightMode);

    public static void StartAutoFight()
    {
        // A player who is already fighting automatically is left alone, so a repeated call does
        // not start the fight anew.
        if (User is { IsAutoFight: false } user)
            user.StartAutoFight(fromManual: false);
    }

    public static void StopAutoFight() => User?.StopAutoFight();

    public static string GetAutoFightState() => LogicUserAutoFightState.GetAutoStateInfo();

    public static void AttackToTarget(int entityId, bool isTrackPath) => User?.useSkillModule?.AttackToTarget(entityId);

    public static void ResetHangupPos(bool force) => User?.ResetHangupPos(force);

    public static void ResetHangupToTarget(int entityId, bool force) => User?.ResetHangupToTarget(entityId, force);

    public static void SetHangupFindRange(float range) => FightSettingConfigManager.GetInstance().SetHangupFindRange(range);

    public static bool UserHasTeamFollowAutoFightTarget() => User != null && Targets.UserHasTeamFollowAutoFightTarget();

    public static string GetEntityDebugInfo(string? debugType)
    {
        if (debugType != "hangup")
            return "Unkonwn";
        if (User is not { } user)
            return "null";
        var settings = FightSettingConfigManager.GetInstance();
        float radius = settings.GetHangupFindRange();
        // The distance at which the player returns is the search radius plus a margin that depends
        // on the PvP status. A radius of 20 and a margin of 5 give 25.
        float leash = radius + settings.GetReturnHangupMinDis(user.propertyModule.IsPvPStatus);
        float away = Vector3.Distance(user.position, user.HangupPos);
        return $"Pos:{user.HangupScene}({user.HangupPos}) Radius:{radius} Return:{leash} User:{user.position} Dis:{away:F2}";
    }

    public static void SetEliteFirst(int value) => Targets.IsEliteFirst = value > 0;

    public static void SetIgnoreOtherOwnerShipTarget(bool ignoreOtherShipTarget) => Targets.IgnoreOtherOwnerShip = ignoreOtherShipTarget;

    public static void PauseDistancePick(bool pause) => Targets.SetPausePick(pause);

    public static bool IsPauseDistancePick() => Targets.IsPausePick();

    public static void RefreshPickDrop()
    {
        // Uses a copy of the list, because the check calls scripts, which may add or remove entities.
        foreach (var drop in Entities.allEntity.OfType<DropItemEntity>().ToArray())
            drop.CheckUserPick();
    }

    public static void OnEntityRelationChange(int entityId) => Targets.OnEntityRelationChange();

    /// <summary>
    /// Replaces the whole list, so creatures set earlier no longer count.
    /// </summary>
    public static void SetAutoFightLimitNPC(int npcID) => SetUserTaskNpcUnion([npcID]);

    public static void SetUserTaskNpcUnion(int[]? npcId)
    {
        // Cleared before the new IDs are added, so null or an empty array removes the restriction
        // to certain creatures.
        Targets.TaskNpcUnion.Clear();
        foreach (int id in npcId ?? [])
            Targets.TaskNpcUnion.AddTargetNpcId(id);
    }

    public static void GetUserEntitySkillCDTime(int skill_id, out double cd_time)
        => cd_time = SkillRows.Of(skill_id) is { } skill ? User?.skillCDModule?.GetSkillCD(skill.self_cdid) ?? 0 : 0;

    /// <summary>
    /// The module's value is divided by 1000, so 8000 becomes 8. Unlike GetUserEntitySkillCDTime,
    /// this is a length and not a point in time.
    /// </summary>
    public static void GetUserEntitySkillCDTotalTime(int skill_id, out float total_time)
        => total_time = SkillRows.Of(skill_id) is { } skill ? User?.skillCDModule?.GetCDTotalTime(skill.self_cdid) / 1000 ?? 0 : 0;

    /// <summary>
    /// isMount chooses between the two pet entities. The cooldown shown on the client and the
    /// common cooldown are tested before the skill itself, and the reminders are off because this
    /// is only a query.
    /// </summary>
    public static bool GetUserPetCanCastSkill(int skillID, bool isMount)
        => (isMount ? Entities.userPetMountEntity : Entities.userPetEntity) is CharacterEntity { useSkillModule: { } casting }
            && !casting.IsInClientShowCDStatus() && !casting.IsInCommonCDStaus()
            && casting.IsCanCastSkill(SkillRows.Of(skillID), buff_reminder: false, ep_reminder: false);

    /// <summary>
    /// A pet can be casting some other skill, so the skill being cast is compared with its active
    /// ultimate skill.
    /// </summary>
    public static bool IsPetCastingUltimateSkill()
        => UserPet is { skillModule.isCastingSkill: true } pet && pet.skillModule.GetSkillLogicID() == pet.m_ActiveUltimateSkill;

    public static double GetPetSkillCDTime(int skillId)
        => UserPet?.skillCDModule is { } cooldowns && SkillRows.Of(skillId) is { } skill ? cooldowns.GetSkillCD(skill.self_cdid) : NoCooldown;

    public static bool GetPetCanUseUltimateSkill(int petId)
    {
        if (UserPet is not
            {
                // The cooldown module is only required to exist; the tests below go through the
                // casting module. A pet row whose orientation is 0 gives false before any skill is
                // looked up.
                skillCDModule: not null,
                useSkillModule: { } casting
            } || Fight.Row<CfgPetSheet>(petId) is not { pet_client.orientation: not 0 } row)
            return false;
        // The ultimate skill depends on the skin as well as on the pet, so its ID must be
        // calculated before its row can be found.
        int skin = CallLuaMethodManager.GetFightPetSkinByPetID(petId);
        return SkillRows.Of(PetEntity.CalculatePetUltimateSkillId(row, skin)) is { } skill
            && !casting.IsInCDStatus(skill) && !casting.IsServerCommonCDStatus(skill)
            && casting.IsCanCastSkill(skill, buff_reminder: false, ep_reminder: false);
    }

    public static int GetShowBuffCount() => User?.buffModule.GetShowBuffCount() ?? 0;

    /// <summary>
    /// The index starts at 0. An index outside the list, even a negative one, gives null.
    /// </summary>
    public static PlayerBuffToLua? GetUserBuffInfo(int index)
        => User?.buffModule.GetShowBuffList()?.ElementAtOrDefault(index) is { } buff ? PlayerBuffToLua.Of(buff) : null;

    public static PlayerBuffToLua[]? GetUserBuffInfos() => ShownBuffsOf(User);

    public static PlayerBuffToLua[]? GetEntityBuffInfosById(int entity_id) => ShownBuffsOf(CharacterOf(entity_id));

    /// <summary>
    /// An empty list gives null and not an empty array, so scripts have one case to test for no
    /// buffs.
    /// </summary>
    private static PlayerBuffToLua[]? ShownBuffsOf(CharacterEntity? character)
        => character?.buffModule.GetShowBuffList() is { Count: > 0 } buffs ? [.. buffs.Select(PlayerBuffToLua.Of)] : null;
}
