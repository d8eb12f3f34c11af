namespace Client.Scene;

/// <summary>
/// Manages the current scene: changes it when the server says so, and controls its music, sky, light and objects. This file contains what other parts of the
/// client use; each task has its own file.
/// </summary>
public sealed partial class GameSceneManager : Singleton<GameSceneManager>
{
    /// <summary>True when the player can't fight automatically in this scene.</summary>
    public static bool s_close_auto;

    /// <summary>Skills that scripts forbid until the next scene change.</summary>
    public static bool s_forbid_use_xp;
    public static bool s_forbid_use_wing_skill;

    /// <summary>The server's time in seconds at which this instance of the scene was created.</summary>
    public int server_create_time;

    /// <summary>True when the scene to which the server has sent the player has a block world.</summary>
    public bool has_chunk;

    private CfgSceneSheet? m_PreSceneSheet;
    private CfgSceneSheet? m_CurSceneSheet;
    private CfgSceneResSheet? m_CurSceneResSheet;
    private bool mIsSwim;
    private bool m_EnableFightBack;
    private int m_ForceShowFughtHud;
    private bool m_IsDynamicLoading = true;

    /// <summary>True while a scene is being loaded.</summary>
    public bool isLoadingState { get; set; }

    /// <summary>The progress of loading the scene, from 0 to 1.</summary>
    public float progress => SceneResManager.GetInstance().cur_progress;

    /// <summary>True when the picture of the loading screen may change.</summary>
    public bool isDynamicLoading
    {
        get => !SongshenManager.GetInstance().IsSongshen() && m_IsDynamicLoading;
        set => m_IsDynamicLoading = value;
    }

    /// <summary>Whether the player fights back when other players attack. Setting it forgets who has attacked so far.</summary>
    public bool enable_fight_back
    {
        get => m_EnableFightBack;
        set
        {
            m_EnableFightBack = value;
            UserTargetMgr.GetInstance().ClearFightBackPlayer(clear_code: 0, cd_cooling: false);
        }
    }

    public bool is_swim
    {
        get => mIsSwim;
        set
        {
            if (mIsSwim == value)
                return;
            mIsSwim = value;
            User?.ChangeFsm();
            Events.PushEvent(ClientEventID.CE_Swim_Change);
        }
    }

    private static UserEntity? User => EntityManager.GetInstance().userEntity;

    private static ClientEventManager Events => ClientEventManager.GetInstance();

    private static UILoadingPanel? LoadingScreen => UILoadingPanel.s_Instance.OrNull();

    private static CfgSceneSheet? SceneRow(int id) => SheetCfgManager.GetInstance().GetSheetConfigByID<CfgSceneSheet>(id);

    public void SetForceShowHud(int forceShowHud) => m_ForceShowFughtHud = forceShowHud;

    /// <summary>Does nothing. Scenes no longer show this tip, but scripts still call this method to close it.</summary>
    public void CloseSmallTip() { }

    protected override void OnInit() => InstallSceneObjectHandlers();

    public override void OnUpdate(float deltaTime)
    {
        if (isLoadingState)
        {
            RestUserColliders();
            WatchLoading();
            return;
        }
        CountDownToAnimatorSync(deltaTime);
        ResumeWeatherAudio();
    }

    /// <summary>Forgets the current scene, but not its loaded resource. If the player returns to it, nothing must be loaded.</summary>
    public override void Clear()
    {
        if (AwaitsDownload)
            StopWaitingForDownload();
        m_PreSceneSheet = null;
        m_CurSceneSheet = null;
        ClearMiniResRegisterEvent();
        m_DynamicTriggerData.Clear();
        m_SyncServerCreateTime = 0;
    }

    public override void ClearConfig()
    {
        if (m_CurSceneSheet != null)
            m_CurSceneSheet = SceneRow(m_CurSceneSheet.id);
        m_CurSceneResSheet = null;
    }

    public override void ReturnLogin()
    {
        StopSceneBgMusic(reset: true);
        if (CameraControl.instance is not { } camera)
            return;
        camera.ClearCameraTweener();
        camera.ClearModifyCameraPriority();
    }
}
