namespace Client.Combat;

// What is shown of a cast before the server has answered: the skill itself, or the circle of its range when there is nobody to hit.
public sealed partial class UseSkillModule
{
    /// <summary>Seconds for which a cast plays without the server's word.</summary>
    private const float PreShowSeconds = 1;
    private const float LookSeconds = 1;
    private const float RefusalRestSeconds = 1;

    /// <summary>The skill whose range circle is shown; 0 for none.</summary>
    private int playRangeFxSkillId;
    private List<int>? rangeFxs;
    private double m_RefusalRestEnd;

    public void PlaySkillRangeFx(CfgSkillSheet skill)
    {
        if (Settings.getCfgSkillRange() is not { afx_size: > 0 } circle || User is not { } user || (playRangeFxSkillId == skill.id && RenewRangeFx()))
            return;

        ClearSkillRangeFx();
        playRangeFxSkillId = skill.id;
        rangeFxs = AttachedFxManager.GetInstance().UserAttachScaleFx(circle.afx_id,
            (skill.max_range + user.m_BuffModule.GetBuffModifyRange(skill)) / circle.afx_size);
    }

    public void ClearSkillRangeFx()
    {
        for (int i = 0; i < rangeFxs?.Count; i++)
            AttachedFxManager.GetInstance().DestoryAttachedFx(rangeFxs[i]);
        (playRangeFxSkillId, rangeFxs) = (0, null);
    }

    /// <summary>The server has just refused a cast. Automatic ones wait, for they would ask again at once.</summary>
    public bool RestsAfterRefusal => Time.Now < m_RefusalRestEnd;

    /// <summary>Ends the singing that was shown ahead of the server's refusal. No report will, and until then the caster can do nothing else.</summary>
    public void OnRefused(int skillId)
    {
        m_RefusalRestEnd = Time.Now + RefusalRestSeconds;
        Asked.Take(skillId);
        if (skillId == 0 || skillId != Asked.ShownSong)
            return;

        StopSkillSing();
        if (m_OwnerEntity.m_SkillModule.m_SkillLogicID == skillId)
            SkillMgr.GetInstance().PlayAbortSkill(m_OwnerEntity.m_EntityID, skillId);
    }

    /// <summary>False when a part of the circle has ended already.</summary>
    private bool RenewRangeFx()
    {
        for (int i = 0; i < rangeFxs?.Count; i++)
        {
            if (AttachedFxManager.GetInstance().GetAttachedFx(rangeFxs[i]) is not { } effect)
                return false;
            effect.ResetTime();
        }
        return true;
    }

    private void ShowCast(CfgSkillSheet skill, int targetId)
    {
        if (targetId == 0 && skill.keep_range)
        {
            if (m_OwnerEntity.IsUser() || (m_OwnerEntity.IsUserPet() && skill.use_master_position))
                PlaySkillRangeFx(skill);
            return;
        }
        if (!m_OwnerEntity.IsUser())
            return;

        ClearSkillRangeFx();
        if (!skill.immediate_show || m_OwnerEntity.m_SkillModule.isCastingSkill)
            return;
        if (skill.sing_ms < 1)
            ShowSkillExpression(skill, targetId);
        else
            ShowSingSkillExpression(skill);
    }

    private void ShowSkillExpression(CfgSkillSheet skill, int targetId)
    {
        int ownerId = m_OwnerEntity.m_EntityID;
        Asked.ShowLast();
        m_OwnerEntity.SetEntitySkillCast(skill.id);
        SkillMgr.GetInstance().EndSkill(ownerId);
        m_OwnerEntity.m_SkillModule.m_SkillEndTime = Time.UnscaledNow + PreShowSeconds;
        Targets.SetLookTargetId(targetId == 0 && skill.force_look_target ? Targets.mTargetId : targetId, LookSeconds);
        SkillMgr.GetInstance().PlayCastSkill(ownerId, skill.id, targetId, CallLuaMethodManager.GetAttackSpeed(skill.id));
    }

    private void ShowSingSkillExpression(CfgSkillSheet skill)
    {
        Asked.ShowLast();
        SkillMgr.GetInstance().EndSkill(m_OwnerEntity.m_EntityID);
        SkillMgr.GetInstance().PlaySkillSing(m_OwnerEntity.m_EntityID, skill.id);
    }
}
