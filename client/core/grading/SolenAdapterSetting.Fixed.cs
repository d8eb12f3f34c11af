/*
 * Spreads one row of settings over the static fields and single instances of the loaders, caches
 * and panels that use them. SetQuality is the way in: it calls SetLoading and SetCaches, then
 * writes the rest itself. Most values are copied as they stand, but a few are taken only when
 * positive, and otherwise the value already in place stays.
 */
namespace Client.Core;

/// <summary>What a grade fixes for the whole run: how much loads at once, what is cached, what is read ahead.</summary>
public static partial class SolenAdapterSetting
{
    public static void SetQuality(CfgAdapterFixedSetting? curQuality)
    {
        // Without a row, every setting keeps its present value.
        if (curQuality == null)
            return;
        SetLoading(curQuality);
        SetCaches(curQuality);

        MessageProcessHelper.s_FrameDisCount = curQuality.msg_frame_count;
        ActorAssembleManager.s_check_assemble_interval = curQuality.check_assemble_interval;
        FxInstance.s_enable_fx_visable = curQuality.enable_fx_visable;
        PanelCoreManager.s_unload_interval = curQuality.ui_unload_interval;
        UIWarpContent.s_create_count_frame = curQuality.list_frame_count;
        GameInitController.s_enableXml = curQuality.preload_xml;
        GameInitController.s_enableInitSheet = curQuality.preload_sheet;
        AtlasManager.s_Level = curQuality.atlas_group_level;
        // A row without this part leaves the mini client's settings untouched.
        if (curQuality.mini_setting is { } mini)
            MiniClientManager.GetInstance().InitSetting(mini);

        // The row says what to disable and this field what to enable, so the value is turned
        // round. s_DisablePreload below has the same sense as the row and is copied directly.
        SkillModule.s_EnabelSkillUIEffect = !curQuality.disable_skill_uieffect;
        UILoadingPanel.s_EnableChangeBg = !curQuality.disable_loadingbg;
        SolenUISceneManager.s_DisablePreload = curQuality.disable_uiscene_preload;
        CharacterInstance.s_enableHitEffect = !curQuality.disable_hitEffect;
        // Zero or less keeps the present limit.
        if (curQuality.max_ui_scene > 0)
            SolenUISceneManager.MAXSCENE = curQuality.max_ui_scene;
    }

    private static void SetLoading(CfgAdapterFixedSetting device)
    {
        SimpleLoaderManager.s_MaxLoadingCount = device.loader_max_count;
        SimpleLoaderManager.s_NormalLoadingCount = device.loader_nor_count;
        SimpleLoaderManager.GetInstance().maxSmallResLoadingCount = device.s_loader_count;
        LoadingTaskManager.s_TaskCompletedFrameCount = device.loading_task_comp_cnt;
        ResourceManager.s_EnableUnload = device.enable_unload;
        ResourceManager.s_EnableSameSceneUnLoad = device.s_unload_samescene;
        ResourceManager.s_DeepUnLoad = device.auto_unload_unuse;
        AudioResManager.s_GCTimeInternal = device.s_unload_audio_internal;

        // Without a time, memory would be given back in every frame.
        if (device.unload_fixed > 0)
            ResourceManager.s_FixedUnloadTime = device.unload_fixed;

        // Ends the method, so a setting added below this point would be skipped for rows without
        // an interval.
        if (device.low_mem_interval <= 0)
            return;
        // The interval is in place before the low-memory handling is registered.
        ResourceManager.s_LowMemInterval = device.low_mem_interval;
        ResourceManager.RegisterLowDel();
    }

    private static void SetCaches(CfgAdapterFixedSetting device)
    {
        FxResManager.GetInstance().cacheFxMaxCnt = device.fx_cache_count;
        var entities = EntityManager.GetInstance();
        entities.mountCacheSwtich = device.mount_cache;
        entities.fabaoCacheSwtich = device.fabao_cache;
        entities.followMountCacheSwtich = device.follow_mount_cache;
        entities.qibaoCacheSwtich = device.qibao_cache;
    }
}
