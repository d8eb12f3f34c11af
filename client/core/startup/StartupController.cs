using Engine.Window;

namespace Client.Core;

/// <summary>
/// Leads the start-up: settings and videos side by side, then the update, then the initialisation of the game, then the game itself.
/// </summary>
public sealed class StartupController : Manager
{
    private bool mApplicationSettingInited;
    private bool mStartupVideoPlayed;
    private GameInitController? m_InitController;

    public static StartupController? Instance { get; private set; }

    public GameInitController initController => m_InitController ??= Owner.AddComponent<GameInitController>();

    protected override void OnStarted()
    {
        Instance = this;
        Owner.SurviveSceneChange();
        Display.StaysAwake = true;
        ManagerOrder.MakeComponents();

        UILoadingPanel.Init();
        UILoadingPanel.SetProgress(0);
        var states = ClientStateMgr.GetInstance();
        states.isIniting = true;
        states.OnInit();

        ApplicationSetting.Init(() =>
        {
            mApplicationSettingInited = true;
            CheckUpdate();
        });
        StartupVideo.Play(() =>
        {
            mStartupVideoPlayed = true;
            CheckUpdate();
        });
    }

    /// <summary>The updater has finished.</summary>
    public void UpdateEnd()
    {
        StartupLogUtil.Log("更新结束", report_back: true);
        initController.Init(OnGameInited);
    }

    /// <summary>
    /// Starts the update once the settings are known and the videos have ended. If only the settings are missing the loading screen is
    /// shown, but never over a video.
    /// </summary>
    private void CheckUpdate()
    {
        if (!mStartupVideoPlayed)
            return;
        if (mApplicationSettingInited)
            UpdateController.BeginUpdate();
        else if (UILoadingPanel.s_Instance is { } loading)
            loading.Show(0, pause: true);
    }

    private void OnGameInited()
    {
        Owner.AddComponent<SolenGame>();
        StartUIFxReplace.Replace();
        AndroidPermissionManager.GetInstance().RequestAndroidNotificationPermission();
    }
}
