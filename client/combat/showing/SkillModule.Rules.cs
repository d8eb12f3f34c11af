/*
 * Answers what the character may do while a skill is set, and stores what others decide about it.
 * The answers rest on three different states: RunningRow is null once a skill plays out, SkillRow
 * lasts until the skill ends, and isCastingSkill can be cleared earlier by SetSkillEnd. Choose
 * among them with care when adding a rule.
 */
using System.Numerics;

namespace Client.Combat;

// What the running skill allows.
public sealed partial class SkillModule
{
    private const int HeldButton = 3;

    /// <summary>The skill that is sung or cast now; null for one that plays out.</summary>
    public CfgSkillSheet? RunningRow => eSkillCastState == ESkillCastStateType.None ? null : SkillRow;

    public bool IsCanBreak(int breakLevel, bool sameLevelBreak)
        => RunningRow is not { } skill || CanBreak(skill, breakLevel, sameLevelBreak);

    /// <summary>
    /// With a running level of 2, level 3 breaks it, level 2 only if sameLevelBreak is set, and
    /// level 1 doesn't.
    /// </summary>
    public static bool CanBreak(CfgSkillSheet running, int breakLevel, bool sameLevelBreak)
        => running.break_level < breakLevel || (running.break_level == breakLevel && sameLevelBreak);

    /// <summary>
    /// Begin sets m_SkillCanMove from the skill's row, so a value from SetSkillCanMove lasts only
    /// until the next skill begins.
    /// </summary>
    public bool IsCanMove() => RunningRow == null || m_SkillCanMove;

    public bool IsForceMoveState() => SkillRow?.force_move_state ?? true;

    public bool isLockDir() => isCastingSkill && SkillRow is { lock_dir: true };

    public bool KeepJumpHeight() => isCastingSkill && SkillRow is { keep_jump_height: true };

    public int GetLongPressSkill() => (int?)SkillRow?.cast?.cast_type == HeldButton ? m_SkillLogicID : 0;

    public float getFightSpeedScale() => SkillRow?.fight_speed_scale is > 0 and var scale ? scale : FightSettingConfigManager.GetInstance().fight_speed_scale;

    public int GetSkillLogicID() => m_SkillLogicID;

    public void SetSkillCanMove(bool canMove) => m_SkillCanMove = canMove;

    /// <summary>
    /// Frees the caster only. The skill stays set and its timeline runs on.
    /// </summary>
    public void SetSkillEnd() => isCastingSkill = false;

    public void SetSkillEndTime(double skillEndTime) => m_SkillEndTime = skillEndTime;

    public Vector3 GetSkillTargetPosition() => m_SkillTargetPosition;

    public void SetSkillTargetPosition(Vector3 skillTargetPosition) => m_SkillTargetPosition = skillTargetPosition;

    public void SetNextSkillClearExpress(bool next) => m_NextSkillClearExpress = next;

    public void SetEntityActive(bool active) => EntityManagerToLua.SetEntityActive(m_OwnerEntity.m_EntityID, active ? 1 : 0);

    /// <summary>
    /// PlaySkillExpress asks this to choose the hit version of a cast, and must call Begin first,
    /// because RunningRow depends on the state set there.
    /// </summary>
    public bool CheckHasTargetNow()
    {
        if (RunningRow is not { is_need_target: true } skill)
            return false;

        var targets = UserTargetMgr.GetInstance();
        int targetID = targets.GetTargetBySkill(m_OwnerEntity.m_EntityID, skill, autoFight: false);
        return Fight.Character(targetID) != null && targets.IsValidRange(m_OwnerEntity.m_EntityID, skill, targetID, out _);
    }

    /// <summary>True when moving has broken the skill.</summary>
    public bool TryBreakSkillByMove()
    {
        if (!isCastingSkill || !mAllowBreakByMove || m_OwnerEntity is not { m_UseSkillModule: { } casting, m_SkillCDModule: not null, isControlled: false })
            return false;
        if (casting.IsInCommonCDStaus() || !IsCanMove() || !m_OwnerEntity.m_BuffModule.IsCanMove())
            return false;

        EndSkill(force: false);
        // EndSkill skips the standing state for a jumping or mounted owner and doesn't force it
        // here, so it is forced separately.
        SetZhanLiState(force: true);
        casting.SetClientShowCDTime(cd: 0);
        return true;
    }
}
