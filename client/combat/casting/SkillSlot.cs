namespace Client.Combat;

/// <summary>A skill in a slot of the skill bar, with the uses that are left of it. Its times are on the unscaled clock.</summary>
public sealed class SkillSlot
{
    private const float Milliseconds = 1000;

    public int mSkillId { get; private set; }
    public int mSlot { get; private set; } = -1;
    public CfgSkillSheet? mGroudConfSkill { get; private set; }
    public bool m_normalSkill { get; set; }
    public int left_use_count { get; set; }

    /// <summary>When the next use comes back.</summary>
    public double restore_time { get; set; }

    /// <summary>Seconds that a temporary slot lives; 0 for a permanent one.</summary>
    public float exist_time { get; set; }
    public double disappear_time { get; set; }

    private static double Now => Time.UnscaledNow;

    /// <param name="existTime">Milliseconds, as is <paramref name="disappearTime"/>.</param>
    /// <param name="restoreTime">On the server's clock, in seconds.</param>
    public void Init(int skill_id, int slot, int left_count, long existTime, long disappearTime, int restoreTime)
    {
        (mSkillId, mSlot, left_use_count) = (skill_id, slot, left_count);
        exist_time = existTime / Milliseconds;
        restore_time = Now + (restoreTime - TimeManager.GetCurServerTime());
        if (exist_time > 0)
            disappear_time = Now + disappearTime / Milliseconds - (FightSettingConfigManager.GetInstance().defaultFightSettingConfig?.next_skill_time_fix ?? 0);
        mGroudConfSkill = SkillRows.Of(skill_id);
    }

    /// <summary>The part of the wait for the next use that is still to run.</summary>
    public float GetRestorePercent()
        => mGroudConfSkill is { use_count_restore_time: > 0 } skill && Now <= restore_time
            ? (float)(restore_time - Now) * Milliseconds / skill.use_count_restore_time
            : 0;

    public float GetDisappearPercent() => exist_time > 0 && Now <= disappear_time ? (float)(disappear_time - Now) / exist_time : 0;

    public int GetSlot() => mSlot;

    public int GetSkillID() => mGroudConfSkill?.id ?? 0;

    public CfgSkillSheet? GetConfSkill() => mGroudConfSkill;

    public CfgSkillSheet? GetConfSkillLogic() => mGroudConfSkill;

    public ConfSkillUI? GetConfSkillUI() => mGroudConfSkill?.ui_info;

    public string GetSkillName() => GetConfSkillUI()?.skillName ?? "";

    public string? GetIcon() => GetConfSkillUI()?.icon;

    public string? GetGrayIcon() => GetConfSkillUI()?.gray_icon;

    public string? GetUIText() => GetConfSkillUI()?.ui_text;

    public string? GetUITextBg() => GetConfSkillUI()?.ui_text_bg;

    public int GetCDId() => mGroudConfSkill?.self_cdid ?? 0;

    /// <summary>Milliseconds.</summary>
    public float GetCDTime() => mGroudConfSkill?.show_cd_time ?? 0;

    public bool IsShowSkillIcon() => GetConfSkillUI() != null;

    public bool IsCD() => EntityManager.GetInstance().userEntity?.m_SkillCDModule?.IsInCDStatus(GetCDId()) == true;
}
