/*
 * Brings the script side to life in StartScripts, a coroutine whose order matters: load the
 * scripts, tell them versions, platform and server limits, initialise their managers one by one,
 * then start downloads and open the main panels. Nearly all calls into the scripts go by name
 * through Util.Call, so a name here must match a function there. The steps run through
 * ManagerOrder.Guard, and mProgressLua carries the progress for the loading bar.
 */
using System.Collections;

namespace Client.Core;

/// <summary>Starts the scripts, tells them what they need to know and lets them initialise their managers.</summary>
public sealed partial class GameInitController
{
    /// <summary>The number under which scripts know the phone edition.</summary>
    private const int PlatformNumber = 11;

    /// <summary>
    /// Marks on a scale from 0 to 1: 0.1 once the scripts are loaded, 0.2 when their managers' turn
    /// comes. The managers share the remaining 0.8.
    /// </summary>
    private const float ScriptsLoaded = 0.1f;
    private const float ScriptsTold = 0.2f;
    private const int ManagersPerFrame = 10;

    /// <summary>A script that fails is logged and the steps after it still run, so that the player is never left with a loading bar that has stopped.</summary>
    private IEnumerator StartScripts()
    {
        StartupLogUtil.Log("启动Lua", report_back: true);
        // Has to come first, since every later step calls functions that Logic/Game brings in.
        ManagerOrder.Guard(LoadScripts);
        mProgressLua = ScriptsLoaded;
        yield return null;

        StartupLogUtil.Log("Lua传递参数", report_back: true);
        ManagerOrder.Guard(TellVersions);
        ManagerOrder.Guard(TellPlatform);
        ManagerOrder.Guard(SetServerLimit2Lua);

        StartupLogUtil.Log("Lua逻辑初始化", report_back: true);
        // The scripts have their versions, platform and limits by now, and may use them here and
        // in their managers.
        ManagerOrder.Guard(() => Util.Call("Game.OnInitOK"));
        yield return InitScriptManagers();
        ManagerOrder.Guard(() => Util.Call("Game.MgrInitOK"));
        StartupLogUtil.Log("Lua逻辑初始化完成", report_back: true);
        // Reached also when a guarded step before it has failed; it says that the sequence has
        // come this far, not that each manager works.
        ApplicationSetting.s_IsLuaReady = true;

        ManagerOrder.Guard(PreloadResManager.GetInstance().PreLoadCreatePlayerRes);
        ManagerOrder.Guard(SystemSettingManager.InitFixed);
        // These two ask the scripts for their switches, so they can't run before the scripts are
        // loaded.
        ManagerOrder.Guard(SetGameModuleOptimize);
        ManagerOrder.Guard(SetGameModuleOptimize1);
        yield return null;
        ManagerOrder.Guard(StartDownloads);
        ManagerOrder.Guard(MakeRoomForIcons);
        ManagerOrder.Guard(OpenMainPanels);
        ManagerOrder.Guard(() => CameraControl.instance?.ChangeCameraState("Normal", isSmooth: false));
        StartupLogUtil.Log("Lua初始化完毕", report_back: true);
    }

    private static void LoadScripts()
    {
        // The exception ends LoadScripts at once, as none of the calls below can work without a
        // host.
        var host = AppFacade.Instance.LuaManager ?? throw new InvalidOperationException("There is no script host");
        host.InitStart();
        // Defines the Game functions that the next calls use, so it must stay ahead of them.
        host.RequireFile("Logic/Game");
        Util.Call("Game.SetPlatForm", PlatformNumber, false, false);
        Util.Call("Game.SetBuildPlatformType", getBuildPlatformType());
        host.LoadFixLua();
    }

    private static void TellPlatform()
    {
        if (SteamManager.Initialized)
            Util.Call("Game.SetSteamSDK");
        Util.Call("Game.EnableCheckServiceRunning");
        // Without a quality record for this device the scripts keep their own setting for the
        // login video.
        if (SolenAdapterSetting.s_HardQuality is { } device)
            Util.Call("Game.SetBackGroundStopLoginVideo", device.background_stoploginvideo);
    }

    /// <summary>
    /// What is missing is sent as 0 or empty text and never left out, because the scripts take
    /// these arguments by position. Adding or moving one changes the meaning of those after it.
    /// </summary>
    private static void TellVersions()
    {
        var update = UpdateManager.GetInstance();
        var servers = ApplicationSetting.srvListSetting;
        Util.Call("Game.SetVersion",
            ApplicationSetting.resVersion?.AppVersionInt ?? 0, ClientVersion.resVersion, ClientVersion.confResVersion,
            servers?.srv_list_url?.url ?? "", servers?.standby_srv_list_url?.url ?? "",
            ApplicationSetting.platformInfo?.update_check_url ?? "", update.isShowExamineServer);
        Util.Call("Game.SetUpdateVersion", update.updateResVersion, update.updateConfResVersion);
        Util.Call("Game.SetNoticeUrl", update.noticeUrl);
        Util.Call("Game.SetHotCodeVersion", ApplicationSetting.hotCodeVersion?.HotCodeVersionInt ?? 0);
        Util.Call("Game.SetYoumiVoiceSwitch", true);
    }

    public static void SetServerLimit2Lua()
    {
        // Null means that no limits were set, and the scripts are told nothing; an empty list is
        // logged with a count of 0 and calls nothing either.
        if (ApplicationSetting.server_limit is not { } limits)
        {
            Log.Info("server_limit is null");
            return;
        }
        Log.Info($"SetServerLimit2Lua Count = {limits.Count}");
        foreach (var limit in limits)
        {
            Log.Info($"SetServerLimit {limit.update_ctl_id} {limit.min_client_version} {limit.max_client_version} {limit.min_res_version} {limit.max_res_version}");
            CallLuaMethodManager.SetServerLimit(limit.update_ctl_id, limit.min_client_version, limit.max_client_version, limit.min_res_version, limit.max_res_version);
        }
    }

    /// <summary>A frame passes after the first manager and then after every tenth.</summary>
    private IEnumerator InitScriptManagers()
    {
        int count = 0;
        // The count starts at 0 and stays so if the call fails; the loop then has nothing to do
        // and the start goes on.
        ManagerOrder.Guard(() => count = Util.Invoke<int>("Game.GetManagerCount"));
        mProgressLua = ScriptsTold;
        for (int i = 0; i < count; i++)
        {
            // The scripts number their managers from 1, the loop counts from 0.
            int number = i + 1;
            ManagerOrder.Guard(() => Util.Call("Game.InitMgrAsync", number));
            if (i % ManagersPerFrame != 0)
                continue;
            // With 40 managers the bar shows 0.2, 0.4, 0.6 and 0.8 at i = 0, 10, 20 and 30; it
            // doesn't reach 1 here. The float factor comes before the division by count, so
            // nothing is lost to whole-number division.
            mProgressLua = ScriptsTold + (1 - ScriptsTold) * i / count;
            yield return null;
        }
    }

    /// <summary>A micro client begins to fetch what it lacks, a full one looks for a newer package.</summary>
    private static void StartDownloads()
    {
        var mini = MiniClientManager.GetInstance();
        // The scripts hear this in both cases, before the full client leaves the method.
        CallLuaMethodManager.OnMiniClientInit(mini.m_IsMiniClient);
        if (!mini.m_IsMiniClient)
        {
            UpdateController.instance?.CheckNeedBackgroundUpdateApp();
            return;
        }

        // These limits are static fields of MiniClientManager and are filled before StartupUpdate,
        // so that the update starts with the configured values.
        var resources = MiniClientResManager.GetInstance();
        MiniClientManager.s_IsCheckLocalSpace = resources.isCheckLocalSpace;
        MiniClientManager.s_NeedFreeSpaceSize = resources.needFreeSpaceSize;
        MiniClientManager.s_TryReDownloadCnt = resources.reDownloadCnt;
        MiniClientManager.s_ForceReloadAllRes = resources.forceAllResReload;
        mini.StartupUpdate();
        // Only when direct updating was selected is the pause lifted right away.
        if (mini.m_IsSelUpdateDirect)
            mini.PauseUpdate(false);
    }

    // Makes the texture for icons, which takes a software renderer some time, before the main panels need it: their first frame is long enough without it.
    private static void MakeRoomForIcons() => AtlasManager.LoadRenderTextureAtlas(UIRenderTextureAtlasIcon.CommonGroup);

    /// <summary>
    /// Comes after the scripts' managers and the icon texture in StartScripts; opening the panels
    /// earlier would let them appear before both are ready.
    /// </summary>
    private static void OpenMainPanels()
    {
        var panels = PanelCoreManager.GetInstance();
        panels.ShowUIPanel("MainWindowPanel", active: true);
        panels.ShowUIPanel("MainInterfacePanel", active: true);
        panels.ShowUIPanel("HeadPanel", active: true);
    }
}
