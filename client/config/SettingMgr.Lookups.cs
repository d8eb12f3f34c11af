namespace Client.Config;

/// <summary>The settings that are looked up by occupation, kind or code.</summary>
public partial class SettingMgr
{
    public CfgOccuInfo? GetOccuInfo(int occu) => cfg_setting?.occu_info.Find(info => info.occ == occu);

    /// <summary>The light-foot settings of a gender, or those of the whole occupation where the gender has none.</summary>
    public CfgQingGongSetting? GetCfgQingGongSetting(int occ, int gender)
    {
        if (GetOccuInfo(occ) is not { } info)
            return null;
        return info.qinggong_gender_setting.Find(setting => setting.gender == gender) is { } own ? own.qinggong_setting : info.qinggong_setting;
    }

    public CfgQingGongStage? GetQingGongStageSetting(int occ, int gender, int stage)
        => GetCfgQingGongSetting(occ, gender)?.stage.Find(setting => setting.stage == stage);

    public CfgQingGongFall? GetQingGongFallSetting(int occ, int gender) => GetCfgQingGongSetting(occ, gender)?.fall;

    public CfgQingGongGliding? GeQingGongGlidingSetting(int occ, int gender) => GetCfgQingGongSetting(occ, gender)?.gliding;

    public float GetHeadInfoOffsetRangeH(int showType, bool isUser)
        => HeadInfoOffset(showType) is { } offset ? isUser ? offset.user_headinfo_offset_range_h : offset.headinfo_offset_range_h : 0;

    public float GetHeadInfoOffsetRangeV(int showType, bool isUser)
        => HeadInfoOffset(showType) is { } offset ? isUser ? offset.user_headinfo_offset_range_v : offset.headinfo_offset_range_v : 0;

    public float GetHeadInfoOffsetRange(int showType, bool isUser, bool is_h) => (HeadInfoOffset(showType), isUser, is_h) switch
    {
        (null, _, _) => 0,
        ({ } offset, true, true) => offset.user_scene_offset_h,
        ({ } offset, true, false) => offset.user_scene_offset_v,
        ({ } offset, false, true) => offset.scene_offset_h,
        ({ } offset, false, false) => offset.scene_offset_v,
    };

    public bool Shield_Stop(int stop_code, bool isAi)
        => cfg_setting?.find_path is { enable_shield_stop: true } setting && (isAi ? setting.shield_ai_code : setting.shield_nav_code).Contains(stop_code);

    /// <summary>The list names the codes that are not passed on.</summary>
    public bool CanPushAIStop(int stop_code, List<int>? no_push_codes) => no_push_codes?.Contains(stop_code) != true;

    /// <summary>The list names the codes that are passed on.</summary>
    public bool CanPushNavStop(int stop_code, List<int>? push_codes) => push_codes?.Contains(stop_code) == true;

    /// <summary>The priority of a kind of camera change, 0 when none is set. Of two entries of a kind the later counts.</summary>
    public int GetModifyCameraPriority(int priorityType)
    {
        if (m_ModifyCameraPriorityInfos is null)
        {
            m_ModifyCameraPriorityInfos = [];
            foreach (CfgModifyCameraPriority entry in cfg_setting?.modify_camera_priority ?? [])
                m_ModifyCameraPriorityInfos[entry.priority_type] = entry.priority_val;
        }

        return m_ModifyCameraPriorityInfos.GetValueOrDefault(priorityType);
    }

    private CfgHeadInfoOffset? HeadInfoOffset(int showType) => fixed_setting?.head_info_offset.Find(offset => offset.show_type == showType);
}
