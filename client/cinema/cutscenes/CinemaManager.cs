namespace Client.Cinema;

public enum ECutsceneStateType
{
    ECutsceneState_None = 0,
    ECutsceneState_WaitLoad = 1,
    ECutsceneState_Loading = 2,
    ECutsceneState_Wait = 3,
    ECutsceneState_Playing = 4,
    ECutsceneState_Paused = 5,
}

/// <summary>Plays the story's cutscenes, one at a time: loads one, hides the world for it, and reports and restores at its end.</summary>
public sealed partial class CinemaManager : Singleton<CinemaManager>
{
    public delegate void OnCutsceneStaEventHandler(CutsceneInfo cutsceneInfo);

    public delegate void OnCutsceneEventHandler();

    private OnCutsceneStaEventHandler? onCutsceneStart;
    private OnCutsceneEventHandler? onCutsceneStaPlay, onCutsceneFinished;
    private CfgCinemaConfig? m_CfgCinemaConfig;
    private int m_LastCutsceneID;
    private CfgCutsceneInfo? m_CurCfgCutsceneInfo;
    private string m_CurCutsceneRes = "";
    private CutsceneInfo? m_CurCutsceneInfo;
    private IDisposable? m_WorldHold, m_Haste;
    private bool m_HasBlankedViceCamera;
    private bool m_IsSpecialShow;

    public int m_CurCutsceneID { get; private set; }

    public ECutsceneStateType m_CutsceneStateType { get; private set; }

    public CutsceneInfo? CurCutsceneInfo => m_CurCutsceneInfo.OrNull();

    /// <summary>How much a marker over an actor's head grows with each metre from the camera.</summary>
    public float Factor => Config?.factor ?? 1;

    private CfgCinemaConfig? Config => m_CfgCinemaConfig ??= XmlCfgManager.GetInstance().GetXmlConfigByName<CfgCinemaConfig>("cinema_config");

    private static UserEntity? User => EntityManager.GetInstance().userEntity;

    private static PanelCoreManager Panels => PanelCoreManager.GetInstance();

    private static GameSceneManager Scenes => GameSceneManager.GetInstance();

    private static ClientEventManager Events => ClientEventManager.GetInstance();

    public int GetCurCutsceneId() => m_CurCutsceneID;

    /// <param name="isReally">False counts a cutscene that is still loading too.</param>
    public bool IsPlayingCutscene(bool isReally = false) => isReally
        ? m_CutsceneStateType is ECutsceneStateType.ECutsceneState_Playing or ECutsceneStateType.ECutsceneState_Paused
        : m_CurCutsceneID != 0 || CurCutsceneInfo != null;

    /// <summary>Whether a cutscene plays and is not waiting for the player.</summary>
    internal bool IsGoingOn => IsPlayingCutscene() && CurCutsceneInfo?.IsPaused != true;

    public bool EnableSkipCurCutscene() => m_CurCfgCutsceneInfo?.enable_skip ?? true;

    public bool IsCurCutsceneShowSkip() => m_CurCfgCutsceneInfo?.show_skip ?? false;

    public float GetCurCutsceneMinShowTime() => m_CurCfgCutsceneInfo?.min_show_time ?? 0;

    public bool EnableTransitionLoading() => m_CurCfgCutsceneInfo?.transition ?? true;

    /// <summary>The summary for a player who skips; empty while a skip would only lead to the next stage.</summary>
    public string GetCurCutsceneShowContent() => CurCutsceneInfo?.IsLastSkipCutscene() == false ? "" : m_CurCfgCutsceneInfo?.show_content ?? "";

    public CfgCutsceneInfo? GetCfgCutsceneInfo(int id) => Config?.cutscene.Find(row => row.id == id);

    public string GetCutsceneResByOccu(CfgCutsceneInfo? cfg) => cfg?.occu_info.Find(info => info.occu == User?.Occupation)?.res ?? cfg?.res ?? "";

    /// <summary>For a show that is not a cutscene: switches off taps in the world, other characters' shadows and the interface, or on again.</summary>
    public void PlaySpecialCinemaShow(bool active)
    {
        // During a cutscene a show can end, but not begin.
        if (IsPlayingCutscene() && !(m_IsSpecialShow && !active))
            return;
        m_IsSpecialShow = active;
        Panels.SetCinemaUIState(active);

        // A cutscene that plays has taken these, and gives them back at its end.
        if (IsPlayingCutscene(isReally: true))
            return;
        UserController.enableRaycast = !active;
        EntityManager.GetInstance().ChangeAllShadowShowState(!active, containUser: false);
    }

    /// <summary>Ends a show that is not a cutscene when the player leaves the place during it.</summary>
    public void EndSpecialCinemaShow()
    {
        if (m_IsSpecialShow)
            PlaySpecialCinemaShow(active: false);
    }

    public override void ClearConfig() => (m_CfgCinemaConfig, m_CfgRoleAnimConfig, m_CfgCinemaVoiceConfig) = (null, null, null);

    private static void CallOnce(ref OnCutsceneEventHandler? slot)
    {
        var callback = slot;
        slot = null;
        if (callback != null)
            Guarded.Run("a cutscene's callback", callback.Invoke);
    }

    private static void ClosePanel(string name)
    {
        if (name.Length > 0 && (Panels.IsPanelActive(name, realActive: false) || Panels.IsAwaited(name)))
            Panels.ShowUIPanel(name, active: false);
    }
}
