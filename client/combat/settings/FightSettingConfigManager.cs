/*
 * Reads fight_setting_config and monsterarea_config when first needed and answers from the kept
 * documents. Most getters go through Statics or GetWarningConf and fall back to a default if the
 * section is missing. OnInit also pushes some of the values into static fields of StateCommand,
 * PassiveMove and SkillSlotMgr. ClearConfig drops the documents, so the next question reads them
 * again.
 */
namespace Client.Combat;

/// <summary>Answers what the documents say about fighting and hunting, with a default for all that they leave out.</summary>
public sealed class FightSettingConfigManager : Singleton<FightSettingConfigManager>
{
    /// <summary>
    /// Used when the configured radius is missing, 0 or negative.
    /// </summary>
    public const float DEFAULT_WARNING_RANGE = 20;
    public const float DEFAULT_CHANGE_TARGET_RADIUS = 6;
    public const float DEFAULT_ATTACK_RANGE = 5;
    public const float DEFAULT_FOLLOW_RANGE = 5;
    public const float DEFAULT_PERCENT = 50;

    /// <summary>A range that takes in a whole scene.</summary>
    public static float s_AttackMaxRange = 999999;

    /// <summary>
    /// A range above 0 overrides the scene's choice in GetHangupFindRange. ClearConfig does not
    /// reset it.
    /// </summary>
    private float m_HangupFindRange;

    private readonly CfgFightSortWeight m_DefaultSortWeight = new();
    private CfgFightSetting? mDefaultFightSettingConfig;
    private ConfMonsterAreaConfig? m_monsterConfig;

    /// <summary>
    /// Only a document that was found is kept; while it is missing, each access asks for it again.
    /// </summary>
    public CfgFightSetting? defaultFightSettingConfig
        => mDefaultFightSettingConfig ??= XmlCfgManager.GetInstance().GetXmlConfigByName<CfgFightSetting>("fight_setting_config");

    public CfgFightSortWeight FightSortWeight => defaultFightSettingConfig?.target_sort_weight ?? m_DefaultSortWeight;
    public float fight_speed_scale => Statics?.fight_speed_scale ?? 1;
    public float swim_speed_scale => Statics?.swim_speed_scale ?? 1;

    /// <summary>Milliseconds.</summary>
    public float min_client_common_cd => Statics?.min_client_common_cd ?? 0;
    public string cdEndEffect => Statics?.cd_end_effect ?? "";

    /// <summary>
    /// Null when the document or its section is missing, and only then do the defaults after ??
    /// apply for a plain number. A section that is present gives its values as they are, 0
    /// included.
    /// </summary>
    private CfgFightStatic? Statics => defaultFightSettingConfig?.static_setting;

    public CfgWarning? GetWarningConf() => defaultFightSettingConfig?.warningInfo;

    /// <summary>How far targets are looked for outside auto-fight.</summary>
    public float GetWarningRange() => GetWarningConf()?.radius is > 0 and var radius ? radius : DEFAULT_WARNING_RANGE;

    /// <summary>
    /// Here 0 or less counts as left out: a configured 0 gives 6, a configured 4 gives 4.
    /// </summary>
    public float GetChangeTargetRadius() => GetWarningConf()?.change_target_radius is > 0 and var radius ? radius : DEFAULT_CHANGE_TARGET_RADIUS;

    /// <summary>How far auto-fight looks for something to do.</summary>
    public float GetHangupFindRange()
    {
        if (m_HangupFindRange > 0)
            return m_HangupFindRange;
        // After SetHangupFindRange(30) the answer is 30 and this is not reached. After
        // SetHangupFindRange(0) the scene decides: the configured find_range, or 999999 if the
        // whole scene is open or the warning section is missing.
        bool isBounded = GameSceneManager.GetInstance().hangupType != (int)EHangupType.EHangup_AllScene;
        return isBounded && GetWarningConf() is { } warning ? warning.find_range : s_AttackMaxRange;
    }

    /// <summary>A range of 0 or less gives the choice back to the scene.</summary>
    public void SetHangupFindRange(float range) => m_HangupFindRange = range;

    /// <summary>
    /// Each mode has its own setting and default, 20 in PvP and 2 otherwise.
    /// </summary>
    public float GetReturnHangupMinDis(bool isPvp)
        => isPvp ? GetWarningConf()?.return_hangup_pos_dis_min ?? 20 : GetWarningConf()?.return_hangup_pos_dis_min_pve ?? 2;

    public float GetAtkHeightRange() => Statics?.atk_height_range ?? 2;

    public bool IsOnlyLookAtTargetCastSkill() => Statics?.only_look_at_target_cast_skill == true;

    public float GetShowTipsTime() => Statics?.show_tips_time ?? 1;

    public float GetAutoHealDistance() => Statics?.auto_heal_distance ?? 0;

    public float GetAutoFightSelectSkillFailTime() => Statics?.auto_fight_select_skill_fail_time ?? 0;

    public string GetCastBgSprite() => Statics?.cast_bg_sprite ?? "";

    public string GetCastTouchSprite() => Statics?.cast_touch_sprite ?? "";

    public string GetCancelBgSprite() => Statics?.cancel_bg_sprite ?? "";

    public string GetCancelTouchSprite() => Statics?.cancel_touch_bg ?? "";

    public CfgFightCombo? GetFightCombo() => defaultFightSettingConfig?.combo;

    public CfgSkillRange? getCfgSkillRange() => defaultFightSettingConfig?.skill_range;

    public List<int>? GetAutoFightSkillSlot() => defaultFightSettingConfig?.auto_fight_skill_slot;

    public CfgPlayerTargetSelectionRule? GetPlayerTargetSelectionRule() => defaultFightSettingConfig?.player_target_selection_rule;

    public string GetGetHitAnimation(int getHitType)
    {
        var animations = defaultFightSettingConfig?.get_hit?.animation;
        // Without a list the count is null, the comparison is false and the loop does not run. The
        // first entry of the type wins.
        for (int i = 0; i < animations?.Count; i++)
        {
            if (animations[i].get_hit_type == getHitType)
                return animations[i].animation_name;
        }
        return "";
    }

    /// <summary>What a player of this level should hunt in a scene; with scene 0, in any.</summary>
    public ConfMonsterInfo? GetMonsterInfo(int user_lv, int scene_id)
    {
        m_monsterConfig ??= XmlCfgManager.GetInstance().GetXmlConfigByName<ConfMonsterAreaConfig>("monsterarea_config");
        // The lower level is included and the upper is not, so areas 10 to 20 and 20 to 30 do not
        // overlap: level 20 belongs to the second. Only the first matching area counts; if its
        // list is empty the answer is null.
        if (m_monsterConfig?.monster_area.Find(area => area.min_lv <= user_lv && user_lv < area.max_lv)?.monster_info is not { Count: > 0 } monsters)
            return null;
        // Scene 0 draws any monster of the area at random. Another scene gets its first monster in
        // the list, or null if it has none.
        return scene_id == 0 ? monsters[GameRandom.Range(0, monsters.Count)] : monsters.Find(monster => monster.scene_id == scene_id);
    }

    /// <summary>
    /// Values that OnInit has already copied into other classes stay as they are.
    /// </summary>
    public override void ClearConfig() => (mDefaultFightSettingConfig, m_monsterConfig) = (null, null);

    protected override void OnInit()
    {
        // Without the section, the static fields keep the values they were declared with.
        if (Statics is not { } tunables)
            return;

        Take(tunables.jifei_time, ref StateCommand.mJifeiTime);
        Take(tunables.jifei_height, ref StateCommand.mTargetHeight);
        Take(tunables.jifei_height2, ref StateCommand.mTargetHeight2);
        Take(tunables.passive_height, ref PassiveMove.s_Height);
        Take(tunables.jiluo_height, ref StateCommand.mJiLuoHeight);
        Take(tunables.jifei_height_min, ref StateCommand.s_jifei_height_r_min);
        Take(tunables.jifei_height_max, ref StateCommand.s_jifei_height_r_max);
        Take(tunables.jifei_time_min, ref StateCommand.s_jifei_time_r);
        SkillSlotMgr.SKILL_COUNT = tunables.skill_count;
    }

    private static void Take(float configured, ref float tunable)
    {
        // 0 or less leaves the current value in place, so a setting that is left out cannot wipe
        // out a working height or time.
        if (configured > 0)
            tunable = configured;
    }
}
