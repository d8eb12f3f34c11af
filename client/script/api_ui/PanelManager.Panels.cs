using Engine.UI;

namespace Client.Script;

/// <summary>Panels, given by name: opens and closes them, returns their state and controls the stages behind them.</summary>
public partial class PanelManager
{
    private const string PanelSuffix = "Panel";

    private static PanelCoreManager Panels => PanelCoreManager.GetInstance();

    /// <summary>Opens the panel when show is 1, otherwise closes it. "Bag" is short for "BagPanel".</summary>
    public static void ShowPanel(string? panelName, int show)
    {
        if (!string.IsNullOrEmpty(panelName))
            Panels.ShowUIPanel(FullName(panelName), show == 1);
    }

    /// <summary>Opens a panel with another stage behind it. The panel keeps this stage.</summary>
    public static void ShowPanelAndUIScene(string? panelName, string? uiSceneName)
    {
        if (!string.IsNullOrEmpty(panelName))
            Panels.ShowUIPanel(FullName(panelName), active: true, "", uiSceneName ?? "");
    }

    public static void LoadUISceneBg(string? panelName, string? bgName) => Panels.LoadUISceneBg(panelName ?? "", bgName ?? "");

    /// <param name="panelName">The full name, such as "BagPanel".</param>
    /// <param name="realShow">When 1, the panel must also be loaded.</param>
    public static bool IsPanelVisible(string? panelName, int realShow = 0) => Panels.IsPanelActive(panelName ?? "", realShow == 1);

    public static bool IsShowMainRoot() => Panels.isShowMainRoot;

    public static bool IsShowPopRoot() => Panels.isShowPopRoot;

    public static bool IsInitOver(string? panelName) => Panels.IsInited(panelName ?? "");

    public static bool IsActiveAndEnabled(string? panelName) => Panels.IsActiveAndEnabled(panelName ?? "");

    public static bool IsChildActiveAndEnabled(string? panelName, string? target) => Panels.IsChildActiveAndEnabled(panelName ?? "", target);

    /// <summary>Returns 1 when there is an object at this path. The path begins with the name of the panel.</summary>
    public static int GetUIObjForPath(string? panelName) => Panels.GetGuideUIObjByPath(panelName) != null ? 1 : 0;

    /// <summary>Closes the panels that are also closed on a change of scene.</summary>
    public static int CloseAllUI()
    {
        Panels.ChangeSceneCloseAllUI(false);
        return 1;
    }

    public static int CloseAllUIByGuide(string? panelName)
    {
        Panels.CloseAllUIByGuide(panelName ?? "", force: false);
        return 1;
    }

    public static bool GetLoadingState() => UILoadingPanel.s_IsLoading;

    public static bool IsPanelLayerVisible(int layer) => Panels.IsPanelLayerVisible(layer);

    /// <summary>Sets the stage that the panel shows when it is next opened.</summary>
    public static void ReplacePanelBg(string? panelName, string? bgName) => Panels.ReplacePanelBg(panelName ?? "", bgName ?? "");

    public static void RemovePanelBg(string? panelName) => Panels.RemovePanelBg(panelName ?? "");

    public static void RemoveAllPanelBg() => Panels.RemoveAllPanelBg();

    public static void PreviewWardrobeScene(string? bgName) => Stages.PreviewWardrobeScene(bgName);

    /// <summary>Null when no stage has been shown yet.</summary>
    public static string? GetCurBgName() => Stages.GetCurBgName() is { Length: > 0 } name ? name : null;

    public static void ShowShareCanvas(bool show) => Panels.ShowShareCanvas(show);

    public static void DebugSetUIAlpha(float alpha) =>
        SceneObject.Find("Canvas")?.GetOrAddComponent<CanvasGroup>().Alpha = Math.Clamp(alpha, 0, 1);

    public static void OpenUrlBySDK(string? url) => SDKInterface.Instance.OpenUrl(url ?? "");

    public static bool IsRobotRecord() => RobotClient.instance.OrNull() is { } robot && robot.IsRecordMode();

    /// <summary>Reports the end of a cutscene that the scripts display themselves, and resets the game speed.</summary>
    public static void SendCinemaPlayFinishRequest(int cinemaID)
    {
        CinemaManager.ReportSeen(cinemaID);
        CallHostFromLua.SetTimeScale(1);
        EntityManager.GetInstance().ResetSceneTimeScale();
    }

    public static void Print64Numb(long num64) => Log.Info($"number{num64}");

    private static string FullName(string panelName) => panelName.Contains(PanelSuffix) ? panelName : panelName + PanelSuffix;
}
