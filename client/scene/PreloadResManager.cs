using System.Globalization;

namespace Client.Scene;

/// <summary>
/// Loads panels, effects, models and cutscenes before the player needs them, so that they appear without a delay. This file holds the moments at
/// which that happens.
/// </summary>
public sealed partial class PreloadResManager : Singleton<PreloadResManager>
{
    private bool m_StaGameHasPreloadRes;
    private CfgPreloadConfig? m_CfgPreloadConfig;

    private CfgPreloadConfig? Config => m_CfgPreloadConfig ??= XmlCfgManager.GetInstance().GetXmlConfigByName<CfgPreloadConfig>("preload_cfg");

    private static UserEntity? User => EntityManager.GetInstance().userEntity;

    private static T? Row<T>(int id) where T : WireRecord => SheetCfgManager.GetInstance().GetSheetConfigByID<T>(id);

    protected override void OnInit()
    {
        var events = ClientEventManager.GetInstance();
        events.RegisterEvent(ClientEventID.CE_Task_InitNotify, TaskToPreloadRes);
        events.RegisterEvent(ClientEventID.CE_Task_Remove, TaskToPreloadRes);
        events.RegisterEvent(ClientEventID.CE_Task_DataChange, TaskToPreloadRes);
    }

    public override void OnReConnect() => Clear();

    public override void Clear()
    {
        mPreLoadSkillList.Clear();
        ReleaseAll(m_PreloadActorList);
        FxManager.GetInstance().RemovePreloadRes();
    }

    public override void ClearConfig() => m_CfgPreloadConfig = null;

    /// <summary>Called when the login screen is shown for the first time. Loads resources that are kept until the program ends.</summary>
    public void LoginPreloadRes()
    {
        if (m_StaGameHasPreloadRes || Config is not { } config)
            return;
        m_StaGameHasPreloadRes = true;
        foreach (string panel in config.sta_ui_res)
            PanelCoreManager.GetInstance().PreloadPanel(panel);
        PreloadFxResList(config.sta_fx_res, EFxResPreloadType.EFxResPreload_Always);
        foreach (int creature in config.sta_creature_id)
            PreloadCreature(creature, autoRemove: false);
        ActorBoneResManager.GetInstance().isCacheAllRes = config.cache_bone_res;
    }

    public void PreLoadCreatePlayerRes()
    {
        CallLuaMethodManager.PreLoadCreatePlayerRes();
        PreloadFxResList(PlayerConfigManager.GetInstance().GetCreatePreloadFxs(), EFxResPreloadType.EFxResPreload_External);
    }

    /// <summary>
    /// Called when the player enters the world. Loads resources that depend on the player's level and on the device. Those of the last time have already been
    /// released.
    /// </summary>
    public void EnterGameScenePreloadRes()
    {
        ClearPreLoadCreateInfo();
        if (Config is not { } config || User is not { } user)
            return;

        // For panels, min_lv is a grade of the device and not a level of the player. Better devices have lower grades.
        foreach (var panel in config.ui_res)
            if ((int)DevicesLevel.level <= panel.min_lv)
                PanelCoreManager.GetInstance().PreloadPanel(panel.key);

        int level = user.roleLevel;
        PreloadFxResList(KeysFor(level, config.fx_res), EFxResPreloadType.EFxResPreload_External);
        foreach (string key in KeysFor(level, config.creature_res))
            if (int.TryParse(key, CultureInfo.InvariantCulture, out int creature))
                PreloadCreature(creature, autoRemove: true);

        var templates = ActorPrefabResManager.GetInstance();
        templates.ClearCacheResInfos();
        foreach (string key in KeysFor(level, config.cache_npc_res))
            templates.AddCacheResInfo(key);
    }

    /// <summary>Called when a scene change begins: loads what the new scene's row lists.</summary>
    public void LoadSceneToPreloadRes()
    {
        var scene = GameSceneManager.GetInstance();
        if (scene.cinema_id > 0 && CallLuaMethodManager.IsCinemaPlayed(scene.cinema_id) == 0)
            CinemaManager.GetInstance().PreloadCutscene(scene.cinema_id);
        PreloadFxResList(scene.preloadFxResList);
        PreloadCinemaResList(scene.preloadCinemaIDList);
        if (User is { } user)
            ScenePreloadOccuFxList(scene.preloadFxList, user.Occupation, user.weapon_occu);
    }

    /// <summary>Called when the server announces a cutscene and effects. The names of the effects are separated by semicolons.</summary>
    public void OnAIPreloadRes(int cutsceneID, string? fxStr)
    {
        PreloadFxResList(fxStr?.Split(';', StringSplitOptions.RemoveEmptyEntries));
        if (cutsceneID > 0)
            CinemaManager.GetInstance().PreloadCutscene(cutsceneID);
    }

    /// <summary>Called when a task has reached a state: loads what comes next, and releases creatures that the task no longer needs.</summary>
    public void OnTaskPreloadRes(int taskID, int taskStatusType)
    {
        if (taskID <= 0 || taskStatusType == 0)
            return;
        var task = Config?.task_preload.Find(entry => entry.task_id == taskID && entry.status.Count > 0);
        if (task?.status.Find(entry => entry.task_status == taskStatusType) is not { } next)
            return;
        PreloadFxResList(next.fx_res);
        PreloadCinemaResList(next.cinema_id);
        if (User is { } user)
            PreloadOccuFxList(next.occu_fx, user.Occupation, user.weapon_occu);
        PreloadCreatureList(next.creature_id);
        UnloadCreatureList(next.unload_npc_id);
    }

    private void TaskToPreloadRes(ClientEvent e) => OnTaskPreloadRes(e.GetParameter<int>(0), e.GetParameter<int>(1));

    private static IEnumerable<string> KeysFor(int level, List<CfgPreloadRes> entries)
        => entries.Where(entry => entry.min_lv <= level && level <= entry.max_lv).Select(entry => entry.key);

    private static void PreloadCinemaResList(List<int>? cutscenes)
    {
        foreach (int cutscene in cutscenes ?? [])
            CinemaManager.GetInstance().PreloadCutscene(cutscene);
    }
}
