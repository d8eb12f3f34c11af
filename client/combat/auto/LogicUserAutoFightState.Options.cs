namespace Client.Combat;

// The player's options for the automatic fight, which the scripts set, and the line that their debug view shows.
public sealed partial class LogicUserAutoFightState
{
    public static bool sEnableSkillBreakSkill = true;
    public static bool s_autoXp = true;
    public static bool s_autoRange = true;
    public static float s_autoRangeDis = 1;

    /// <summary>It may switch the specialisation.</summary>
    public static bool s_autoSwitch = true;

    /// <summary>It may use the dragon's skills.</summary>
    public static bool s_autoLongHou = true;

    /// <summary>It may use the treasure's skill.</summary>
    public static bool s_autoQiBao = true;

    /// <summary>Its casts carry the request's invalid flag.</summary>
    public static bool s_autoInvalid;

    /// <summary>The camera turns towards the target.</summary>
    public static bool s_autoView = true;

    /// <summary>It may cast the pets' ultimate skills and change pets for them.</summary>
    public static bool s_autoPet = true;

    /// <summary>Slots that it may not use.</summary>
    public static readonly HashSet<int> s_banAutoSlot = [];

    /// <summary>Kinds of skills that it may not use, by slot.</summary>
    public static readonly Dictionary<int, HashSet<int>> s_banAutoSlotSkill = [];

    public static bool isSlotCanAuto(int slotId) => !s_banAutoSlot.Contains(slotId);

    public static bool isSlotSkillCanAuto(int slotId, CfgSkillSheet? skill)
        => skill != null && isSlotCanAuto(slotId) && s_banAutoSlotSkill.GetValueOrDefault(slotId)?.Contains(skill.auto_type) != true;

    /// <summary>Why the automatic fight does not cast, or what it would cast.</summary>
    public static string GetAutoStateInfo() => s_Inst == null ? "s_Inst = nul;" : $"{s_Inst.GetAutoState()} , {TargetText()}";

    private string GetAutoState()
    {
        if (_user is not { m_UseSkillModule: { } skills } user || !IsSwitchedOn(user))
        {
            return $"AutoFight Failed1 {GameSceneManager.s_close_auto} - {_user == null} - {_user?.m_UserGameState} - "
                + $"{_user?.IsAutoFight} - {_user?.mIsAutoAttack}";
        }
        if (user.IsDead() || user.isControlled)
            return $"AutoFight Failed2 = {user.IsDead()}, isControlled = {user.isControlled}";
        if (AIControllerManager.IsCannotOperateManual())
            return $"AutoFight Failed3 loading = {UILoadingPanel.s_IsLoading}";
        if (user.isGathering)
            return $"AutoFight Failed4 isGathering = {user.isGathering}";
        if (user.m_MoveModule.IsClientMoving())
            return $"AutoFight Failed5 IsClientMoving = {user.m_MoveModule.IsClientMoving()}";
        if (user.IsFindingPath())
            return $"AutoFight Failed6 IsFindingPath = {user.AIController?.DebugStr()}";
        if (IsCastingOrCooling(skills))
        {
            return $"AutoFight Failed7 isCastingSkill={user.m_SkillModule.isCastingSkill}, IsInClientShowCDStatus={skills.IsInClientShowCDStatus()}, "
                + $"IsInCommonCDStaus={skills.IsInCommonCDStaus()}";
        }

        int skillId = ChooseSlot(user, skills, out int targetId)?.GetSkillID() ?? 0;
        return skillId > 0
            ? $"AutoFight Skill Succeed skillId = {skillId}, new_target = {targetId}"
            : $"AutoFight Skill Failed1 skillId = {skillId}, new_target = {targetId}, task_npc_id={Targets.mTaskNPCUnion}";
    }

    private static string TargetText() => EntityManager.GetInstance().GetEntity(Targets.mTargetId) is { } target
        ? $" target id:{target.m_EntityID} , logic type:{target.m_CurEntityLogicType} , "
        : $" target is null: {Targets.mTargetId}";
}
