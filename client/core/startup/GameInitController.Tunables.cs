/*
 * Pushes settings into static fields of the modules, so that those needn't look them up
 * themselves. InitCfgSetting copies the designers' sections from SettingMgr and then initialises
 * the pools and other parts; SetGameModuleOptimize and SetGameModuleOptimize1 copy switches that
 * the scripts return as lists. A missing section or list leaves the fields as they are. The lists
 * are read by position through Switch and Number, so their order is a contract with the scripts.
 */
using System.Globalization;

namespace Client.Core;

/// <summary>Copies the designers' settings and the scripts' switches into the modules that read them each frame.</summary>
public sealed partial class GameInitController
{
    /// <summary>
    /// The plain copies stand before the initialising calls, so that pools and preloading find the
    /// new values. A change to SettingMgr afterwards doesn't reach the copied fields until this
    /// runs again.
    /// </summary>
    public static void InitCfgSetting()
    {
        var settings = SettingMgr.GetInstance();
        CopyCommonSettings(settings);
        CopyModelSettings(settings);
        if (settings.jump_setting is { } jump)
            CopyJumpSettings(jump);
        CopySoundSettings(settings);

        FxManager.s_UserFxMode = settings.user_fx_mode;
        FxManager.s_UserFxPlayerCnt = settings.user_fx_player_cnt;
        UserEntity.s_forceFlySyncPos = settings.fly_sync_force;
        LogicUserAutoFightState.sEnableSkillBreakSkill = settings.enable_skill_break_skill;

        ManagerOrder.Guard(EntityPoolManager.GetInstance().OnInit);
        ManagerOrder.Guard(settings.ResPreLoad);
        FxManager.GetInstance().m_CacheUserSkillFx = settings.cache_user_skill_fx;
        PowerSaving.GetInstance().Init();
        ManagerOrder.Guard(EntityManager.GetInstance().InitPlayerPartConfig);
        // Reports the hardware at the first start after an installation only, not at each start.
        if (ApplicationSetting.s_IsInstallApp)
            ReportDevice();
    }

    private static void CopyCommonSettings(SettingMgr settings)
    {
        // The modules keep the values they have when the section is missing; the other sections
        // are still copied.
        if (settings.common is not { } common)
            return;
        LoadingTask.s_CutsceneAsync = common.cutscene_async;
        BuffModule.s_stateBuffType = common.state_buff_type;
        BuffModule.s_CheckState = common.check_buff_type;
        UIPanelInfo.s_CreateInit = common.panel_create_init;
        // An empty colour would leave links without one, so the present colour stays.
        if (!string.IsNullOrEmpty(common.href_color))
            YuloRichText.s_HrefColor = common.href_color;
        MessageProcessHelper.s_ParseMessageNew = common.new_parse_message;
        HeadInfoUpdater.nameHeight = common.headname_height;
        PlayerEntity.enableUpdateFashionCoupleAfx = common.enable_update_fashion_coupleAfx;
    }

    private static void CopyModelSettings(SettingMgr settings)
    {
        // Stands apart from the section below: a missing headInfoSetting doesn't keep
        // fixed_setting from being copied.
        if (settings.headInfoSetting is { } headInfo)
            CharacterBoneInfo.s_AutoCreateBone1 = headInfo.auto_create_bone1;
        if (settings.fixed_setting is not { } fixedSetting)
            return;
        BrevanControl.s_PlayExpressionEase = fixedSetting.play_expression_ease;
        BrevanControl.s_PlayExpressionDuration = fixedSetting.play_expression_duration;
        // Zero or less counts as not set, and the present speed stays; the stay time below follows
        // the same rule. The two expression values above are copied as they come, zero included.
        if (fixedSetting.paomadeng_speed > 0)
            PaoMaDengText.s_MoveSpeed = fixedSetting.paomadeng_speed;
        if (fixedSetting.paomadeng_stay_time > 0)
            PaoMaDengText.s_StayTime = fixedSetting.paomadeng_stay_time;
    }

    /// <summary>
    /// The caller has checked that the section exists. Its values go over unchecked, so a field
    /// left at 0 in the configuration replaces the module's value with 0. Ordinary, tank and fight
    /// jumps each have their own effect ids; a new field needs its line here or it has no effect.
    /// </summary>
    private static void CopyJumpSettings(CfgJumpSetting jump)
    {
        MoveJumpModule.s_JumpAccelerated = jump.g_accelerated;
        MoveJumpModule.s_FallAccelerated = jump.g_accelerated_down;
        MoveJumpModule.s_Jump_Threshold = jump.fall_threshold;
        MoveJumpModule.s_Jump_AfxId = jump.fall_last_afx;
        MoveJumpModule.s_JumpDown_AfxId = jump.fall_end_afx;
        MoveJumpModule.s_Jump_UpAfxId = jump.jump_start_afx;
        MoveJumpModule.s_Jump_UpEndAfxId = jump.jump_end_afx;
        MoveJumpModule.s_Tank_Jump_AfxId = jump.tank_fall_last_afx;
        MoveJumpModule.s_Tank_JumpDown_AfxId = jump.tank_fall_end_afx;
        MoveJumpModule.s_Tank_Jump_UpAfxId = jump.tank_jump_start_afx;
        MoveJumpModule.s_Tank_Jump_UpEndAfxId = jump.tank_jump_end_afx;
        MoveJumpModule.s_FightJump_AfxId = jump.fall_last_fight_afx;
        MoveJumpModule.s_FightJumpDown_AfxId = jump.fall_end_fight_afx;
        MoveJumpModule.s_FightJump_UpAfxId = jump.jump_start_fight_afx;
        MoveJumpModule.s_FightJump_UpEndAfxId = jump.jump_end_fight_afx;
        MoveJumpModule.s_Jump_Height = jump.jump_height;
        MoveJumpModule.s_Jump_Height2 = jump.jump_height2;
        MoveJumpModule.s_JumpDamageHeight = jump.fall_damage_height;
        MoveJumpModule.s_JumpDamageAfxId = jump.jump_damage_afx;
        MoveJumpModule.s_JumpLast_AfxId = jump.jump_last_afx;
        MoveJumpModule.s_JumpLast_FightAfxId = jump.jump_last_fight_afx;
        MoveJumpModule.jump2_start_afx = jump.jump2_start_afx;
        MoveJumpModule.jump2_end_afx = jump.jump2_end_afx;
        MoveJumpModule.jump2_start_fight_afx = jump.jump2_start_fight_afx;
        MoveJumpModule.jump2_end_fight_afx = jump.jump2_end_fight_afx;
        MoveJumpModule.fall2_last_fight_afx = jump.fall2_last_fight_afx;
        MoveJumpModule.fall2_last_afx = jump.fall2_last_afx;
        MoveJumpModule.s_JumpSpeedRate = jump.jump_speed_rate;
    }

    private static void CopySoundSettings(SettingMgr settings)
    {
        // Without the section the sound module keeps its present mixer settings.
        if (settings.audio_setting is not { } sound)
            return;
        SoundManager.s_EnableAudioMixer = sound.enable_audio_mixer;
        SoundManager.s_MinMixerVolume = sound.min_mixer_volume;
        SoundManager.s_MaxMixerVolume = sound.max_mixer_volume;
        SoundManager.s_DefChangeSnapshotTime = sound.snapshot_timeToReach;
        SoundManager.s_OtherPlayerAudioIndex = sound.spc_group_index;
    }

    private static void ReportDevice()
    {
        var plugin = PluginTool.instance;
        string model = plugin.GetMobilePhoneMode();
        // One text with each fact in square brackets, joined by hyphens, in a fixed order: model,
        // CPU, storage, graphics, level and special id. The same text goes to the tracker and to
        // the log.
        string device = $"[{model}]-[{plugin.GetMobileCPUInfo()}]-[{plugin.GetRomSpace()}]-[{Engine.Device.DeviceFacts.Graphics.Name}]-[{DevicesLevel.level}]-[{DevicesLevel.s_speial_id}]";
        TAManager.TATrackEvent("android_device_info", new Dictionary<string, object?>
        {
            ["basic_device_info"] = $"[{model}]-[{DevicesLevel.level}]",
            ["device_info"] = device,
            ["track_info"] = AndroidHardware.CalculateResult,
        });
        Log.Info($"设备详细信息 : {device}");
        Log.Info($"计算方法 : {AndroidHardware.CalculateResult}");
    }

    /// <summary>
    /// The numbers are places in the scripts' list. A null list changes nothing, while a list that
    /// is too short sets the default given here: with three values, places 3 to 5 give 0, 90 and
    /// false.
    /// </summary>
    public static void SetGameModuleOptimize()
    {
        if (CallLuaMethodManager.GetGameModuleOptimize() is not { } switches)
            return;
        BrevanControl.s_EnableControlOptimize = Switch(switches, 0, missing: false);
        EntityPoolManager.s_UsePool = Switch(switches, 1, missing: false);
        ActorAssemble.s_CloseCastShadows = Switch(switches, 2, missing: true);
        // Follows the switch at place 2 and has no place of its own, so both shadow settings
        // change together.
        Scene.VarpZkUserShadow.Enable = ActorAssemble.s_CloseCastShadows;
        Solen.Common.Avatar.s_RT_depth = Number(switches, 3, 0);
        Solen.Common.Avatar.s_RT_depthStencilFormat = Number(switches, 4, 90);
        ActorManager.useInstancePool = Switch(switches, 5, missing: false);
    }

    /// <summary>
    /// A second list with its own count from 0; its places have nothing to do with those of
    /// SetGameModuleOptimize.
    /// </summary>
    public static void SetGameModuleOptimize1()
    {
        if (CallLuaMethodManager.GetGameModuleOptimize1() is not { } switches)
            return;
        ActorAssemble.s_CloseChangeMatResCache = Switch(switches, 0, missing: false);
        MessageProtocal._SocketJudge = Switch(switches, 1, missing: true);
        MiniUpdateController.s_UseGraceBreakThread = Switch(switches, 2, missing: true);
        HttpDownloadFile.s_UseWebRequestAsync = Switch(switches, 3, missing: true);
        // The default of 20000 holds only when the list ends before place 4. A value there that is
        // no whole number gives 0.
        HttpDownloadFile.s_AsyncTimeout = Number(switches, 4, 20000);
        AssetResource.s_IOSCheckLoaded = Switch(switches, 5, missing: true);
    }

    /// <summary>False for a value that is no switch; what the list leaves out has its own default.</summary>
    private static bool Switch(object?[] values, int index, bool missing)
        => index < values.Length ? bool.TryParse(TextOf(values[index]), out bool value) && value : missing;

    /// <summary>
    /// Tells a place beyond the end from a bad value: the first gives the default, the second 0.
    /// For place 4 with default 90, a list of four values gives 90, one with "abc" there gives 0,
    /// and one with 24 gives 24.
    /// </summary>
    private static int Number(object?[] values, int index, int missing)
        => index >= values.Length ? missing : int.TryParse(TextOf(values[index]), out int value) ? value : 0;

    /// <summary>
    /// Script values come as objects of differing types and are compared by their text. Null
    /// becomes empty text, so it counts as false or 0 and not as missing. The number 1 becomes "1",
    /// which Switch reads as false; a double 90 becomes "90", which Number accepts, while 0.5 gives
    /// 0.
    /// </summary>
    private static string? TextOf(object? value) => Convert.ToString(value, CultureInfo.InvariantCulture);
}
