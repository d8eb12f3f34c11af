using System.Diagnostics.CodeAnalysis;
using PBProto;

namespace Client.Combat;

// What forbids a cast, and the cooldowns that the client keeps by itself.
public sealed partial class UseSkillModule
{
    /// <summary>Seconds after a request in which a second tap sends nothing.</summary>
    public const float C_COMMON_CD_VAL = 0.2f;

    private double m_CommonCDTime;
    private double m_ClientShowCDTime;

    /// <param name="buff_reminder">The player is told of a state that forbids the cast.</param>
    /// <param name="ep_reminder">The player is told of missing mana or energy.</param>
    public bool IsCanCastSkill([NotNullWhen(true)] CfgSkillSheet? skill, bool buff_reminder, bool ep_reminder)
    {
        var owner = m_OwnerEntity;
        if (skill is not { marry_skill_type: 0 } || GameSceneManager.GetInstance().forbid_all_skill)
            return false;
        if (owner.m_MoveModule.isQingGong)
            return Refuse(MsgCodeDefine.QingGong_Cannot_Skill, buff_reminder);
        if (owner.isControlledCanNotUseSkill)
            return Refuse(MsgCodeDefine.Controlled_Cannot_UseSkill, buff_reminder);
        if (owner is UserEntity { m_DelayResetPos: true })
            return false;
        if (owner.IsSpecialDongzuo() || (owner.IsKartControlActive && skill.client_move is { distance: > 0 }))
            return Refuse(MsgCodeDefine.SkillCanntUse, buff_reminder);
        if (owner.m_IsRideNpc || owner.IsDead() || IsInCDStatus(skill))
            return false;
        if (CallLuaMethodManager.GetCostMana(skill.id) is >= 1 and var mana && owner.m_PropertyModule.currentMp < mana)
            return Refuse(MsgCodeDefine.CASTSKILL_MP_LIMIT, ep_reminder && owner.IsUser());
        if (skill.cast_min_ep >= 1 && owner is UserEntity user && user.m_Energy < skill.cast_min_ep)
            return Refuse(MsgCodeDefine.CASTSKILL_EP_LIMIT, ep_reminder);
        return (skill.max_use_count < 1 || SkillSlotMgr.GetInstance().GetLeftUseCount(skill.id) > Asked.CountUses(skill))
            && owner.m_BuffModule.IsCanUseSkill(skill.mustbe_mask, skill.canntbe_mask, buff_reminder);
    }

    /// <summary>Nothing that is under way keeps the skill from starting in this frame.</summary>
    public bool IsCanCastSkillNow(CfgSkillSheet? skill)
        => skill != null && skill.id != Asked.ShownSong && !IsTooSoon(skill) && !m_OwnerEntity.m_MoveModule.IsPassiveMove()
            && CanBreakRunningSkill(skill);

    public bool IsTargetInRange(int skillId) => SkillRows.Of(skillId) is { } skill && (!skill.is_need_target || TargetInRange(skill) != 0);

    /// <summary>The skill's own cooldown runs, or will when the server has heard of the cast.</summary>
    public bool IsInCDStatus(CfgSkillSheet? skill)
        => skill != null && (Asked.IsCoolingDown(skill) || m_OwnerEntity.skillCDModule?.IsInCDStatus(skill.self_cdid) == true);

    /// <summary>The cooldown that it shares with other skills runs.</summary>
    public bool IsServerCommonCDStatus(CfgSkillSheet? skill)
        => skill?.cd_info?.need_cdinfo is { } needed && m_OwnerEntity.skillCDModule?.IsInCDStatus(needed.common_cd_id) == true;

    public bool IsInCommonCDStaus() => Time.Now < m_CommonCDTime;

    public bool IsInClientShowCDStatus() => Time.Now < m_ClientShowCDTime;

    /// <param name="cd">Milliseconds.</param>
    public void SetClientShowCDTime(float cd) => m_ClientShowCDTime = Time.Now + cd / 1000;

    public void StartCommonCD(CfgSkillSheet skill)
    {
        m_CommonCDTime = Time.Now + C_COMMON_CD_VAL;
        if (skill.cd_info?.trigger_cdinfo is { } started)
            m_OwnerEntity.skillCDModule?.SetSkillCD(started.common_cd_id, MathF.Max(Settings.min_client_common_cd, started.common_cd_ms));
    }

    /// <summary>The server has refused the skill, so the next one need not wait.</summary>
    public void ClearCommonCD(int skillId)
    {
        m_CommonCDTime = Time.Now;
        if (SkillRows.Of(skillId)?.cd_info?.trigger_cdinfo is { } started)
            m_OwnerEntity.skillCDModule?.SetSkillCD(started.common_cd_id, 0);
    }

    public void SetCDInfo(List<PBSkillCDInfo>? cooldowns)
    {
        if (cooldowns == null || m_OwnerEntity.skillCDModule is not { } module)
            return;

        foreach (var cooldown in cooldowns)
        {
            // The length comes first, because the event of the new end makes others read both.
            module.SetCDTotalTime(cooldown.cd_key, cooldown.total_ms);
            module.SetSkillCD(cooldown.cd_key, cooldown.left_ms);
        }
    }

    private bool MayRequest([NotNullWhen(true)] CfgSkillSheet? skill, bool reminder) => IsCanCastSkill(skill, reminder, reminder) && !IsTooSoon(skill);

    private static bool HasCommonCD(CfgSkillSheet skill) => skill.cd_info?.need_cdinfo is { common_cd_id: not 0 };

    private bool IsTooSoon(CfgSkillSheet skill) => HasCommonCD(skill) && IsInCommonCDStaus();

    private bool CanBreakRunningSkill(CfgSkillSheet skill)
        => Asked.Running is { } asked ? SkillModule.CanBreak(asked, skill.break_level, skill.same_level_break)
            : !m_OwnerEntity.m_SkillModule.isCastingSkill || m_OwnerEntity.m_SkillModule.IsCanBreak(skill.break_level, skill.same_level_break);

    /// <summary>The skill's target if it can be reached from here; else 0.</summary>
    private int TargetInRange(CfgSkillSheet skill)
    {
        int targetId = Targets.GetTargetBySkill(m_OwnerEntity.m_EntityID, skill, autoFight: false);
        return Targets.IsValidRange(m_OwnerEntity.m_EntityID, skill, targetId) ? targetId : 0;
    }

    private static bool Refuse(int msgCode, bool tell)
    {
        if (tell)
            CallLuaMethodManager.ParseMsgCode(msgCode);
        return false;
    }
}
