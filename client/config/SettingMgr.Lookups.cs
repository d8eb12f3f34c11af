namespace Client.Config;

/// <summary>The settings that are looked up by occupation, kind or code.</summary>
public partial class SettingMgr
{
    private const float DefaultPivot = 1.77f;

    public CfgOccuInfo? GetOccuInfo(int occu) => cfg_setting?.occu_info.Find(info => info.occ == occu);

    /// <summary>How high above the local player's feet the camera turns.</summary>
    public float GetOccuCameraPovitOffset() => UserOccuInfo()?.pivot_offset ?? DefaultPivot;

    /// <summary>The same by the camera's distance: three heights with a ramp between each two.</summary>
    public float GetOccuCameraPovitOffsetByView(float dis)
    {
        if (UserOccuInfo() is not { } info)
            return DefaultPivot;
        if (dis <= info.pivot_dis_min)
            return info.pivot_offset_min;
        if (dis >= info.pivot_dis_max)
            return info.pivot_offset_max;
        if (info.pivot_dis_mid1 <= dis && dis <= info.pivot_dis_mid2)
            return info.pivot_offset_mid;
        return dis < info.pivot_dis_mid1
            ? Ramp(info.pivot_offset_min, info.pivot_offset_mid, info.pivot_dis_min, info.pivot_dis_mid1, dis)
            : Ramp(info.pivot_offset_mid, info.pivot_offset_max, info.pivot_dis_mid2, info.pivot_dis_max, dis);
    }

    /// <summary>The local player's pictures for the plain attack.</summary>
    public CfgOccuPuGong? GetPogongBg()
        => EntityManager.GetInstance().userEntity is { } user ? cfg_setting?.occu_pugong.Find(info => info.occu == user.Occupation) : null;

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

    /// <summary>For the scripts, which decide with it whether they report why the player stopped on its way; the client itself never asks.</summary>
    public bool CanPushStopResult(int stop_code, bool isAi)
    {
        if (cfg_setting?.find_path is not { enable_push_stop: true } setting)
            return false;
        if (setting.push_scene_limit.Count > 0 && !setting.push_scene_limit.Contains(GameSceneManager.GetInstance().scene_id))
            return false;
        return isAi ? CanPushAIStop(stop_code, setting.no_push_ai_codes) : CanPushNavStop(stop_code, setting.push_nav_codes);
    }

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

    /// <summary>Loads the login screen's effects ahead, unless the package has a picture in their place.</summary>
    public void ResPreLoad()
    {
        if (cfg_setting is not { } config || FileList.FindStreamFileEx(LoginManager.m_LogoBgResName))
            return;
        foreach (string effect in config.pre_load?.particle_res_list ?? [])
            FxManager.GetInstance().PreloadRes(effect, EFxResPreloadType.EFxResPreload_Default);
    }

    private CfgOccuInfo? UserOccuInfo() => EntityManager.GetInstance().userEntity is { } user ? GetOccuInfo(user.Occupation) : null;

    private static float Ramp(float from, float to, float begin, float end, float dis)
        => end - begin == 0 ? from : from + Math.Clamp((dis - begin) / (end - begin), 0, 1) * (to - from);

    private CfgHeadInfoOffset? HeadInfoOffset(int showType) => fixed_setting?.head_info_offset.Find(offset => offset.show_type == showType);
}
