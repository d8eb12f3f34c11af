using Engine.Device;

namespace Client.Resource;

/// <summary>For a micro client: tells whether content is on the device, has missing content fetched, and names what is shown meanwhile.</summary>
public sealed partial class MiniClientResManager : BaseSingle<MiniClientResManager>
{
    private string m_MiniDownloadAllTip = "";
    private string m_MiniDownloadSceneTip = "";

    public override void OnInit() => isInited = true;

    private static MiniClientManager Downloads => MiniClientManager.GetInstance();

    /// <summary>Whether a panel can be opened. If files are missing, they are downloaded, and the player is told.</summary>
    /// <param name="stageName">The stage that is shown behind the panel. It must be on the device too.</param>
    /// <param name="whenCome">Called when all missing files have been downloaded.</param>
    public bool CheckUIPanelRes(string? panelName, string? stageName = null, Action? whenCome = null)
        => FindMissing(panelName, EBundleType.EBundle_UIPrefab, stageName, EBundleType.EBundle_UIScenePanel) is not { } missing
            || FetchForPlayer(missing, panelName, whenCome);

    /// <summary>Does the same for a cutscene that should start now, and for the panel that belongs to it.</summary>
    public bool CheckCutsceneBeforePlaying(string? cutsceneName)
        => FindMissing(cutsceneName, EBundleType.EBundle_Cinema, PanelConst.Panel_Cinema, EBundleType.EBundle_UIPrefab) is not { } missing
            || FetchForPlayer(missing, PanelConst.Panel_Cinema, whenCome: null);

    /// <summary>
    /// Has missing files fetched before all others and tells the player. Always returns false, because the content can't be shown yet.
    /// </summary>
    private static bool FetchForPlayer(List<string> missing, string? panelName, Action? whenCome)
    {
        bool isPaused = Downloads.IsPauseUpdate(), isLocalNetwork = Network.Kind == NetworkKind.Local;
        Downloads.FetchUrgently(missing);
        if (whenCome != null)
            Downloads.RegisterResUpdateDel(missing, (isSuccess, _) =>
            {
                if (isSuccess)
                    whenCome();
            }, [], isPatient: true);
        CallLuaMethodManager.ShowMiniClientUIResTips(panelName, isPaused ? 1 : 0, isLocalNetwork ? 1 : 0);
        return false;
    }

    /// <summary>Whether a panel can be loaded in advance. If files are missing, they get a higher priority in the download.</summary>
    public bool CheckUIPanelResAhead(string? panelName) => Check(panelName, EBundleType.EBundle_UIPrefab, raisePriority: true);

    public bool CheckCutsceneRes(string? cutsceneName, bool raisePriority) => Check(cutsceneName, EBundleType.EBundle_Cinema, raisePriority);

    public bool CheckFxRes(string? fxName, bool raisePriority) => Check(fxName, EBundleType.EBundle_Fx, raisePriority);

    public bool CheckPrefabRes(string? prefabName, bool raisePriority) => Check(prefabName, EBundleType.EBundle_Prefab, raisePriority);

    private static bool Check(string? name, EBundleType bundleType, bool raisePriority)
    {
        if (FindMissing(name, bundleType) is not { } missing)
            return true;
        if (raisePriority)
            Downloads.RaiseResPriority(missing);
        return false;
    }

    private static List<string>? FindMissing(string? name, EBundleType bundleType, string? companion, EBundleType companionType)
        => FindMissing(companion, companionType) is { } ofCompanion
            ? [.. (FindMissing(name, bundleType) ?? []).Union(ofCompanion)]
            : FindMissing(name, bundleType);

    /// <summary>Returns the missing bundles that a resource needs, or null if all are on the device.</summary>
    private static List<string>? FindMissing(string? name, EBundleType bundleType)
    {
        if (!Downloads.m_IsMiniClient || string.IsNullOrEmpty(name))
            return null;
        if (bundleType == EBundleType.EBundle_UIPrefab)
            name = UIPanelConfigManager.GetInstance().GetTemplateName(name);
        List<string>? missing = null;
        string path = ResourceProcessor.GetInstance().GetResPath(name, bundleType);
        return Downloads.CheckResExistByPath(path, ref missing, checkDep: true) ? null : missing ?? [];
    }

    public bool CheckVideoRes(string? videoName, bool raisePriority)
    {
        if (!Downloads.m_IsMiniClient || string.IsNullOrEmpty(videoName))
            return true;
        string path = $"{ResourceConst.ResourceVideo}/{videoName}.mp4";
        if (ResourcePath.GetBundleResPath(path).Length > 0)
            return true;
        if (raisePriority)
            Downloads.RaiseResPriority([path]);
        return false;
    }

    /// <summary>These texts come from the scripts, which are called only once for each.</summary>
    public string miniDownloadAllTip
        => m_MiniDownloadAllTip.Length > 0 ? m_MiniDownloadAllTip : m_MiniDownloadAllTip = CallLuaMethodManager.GetMiniDownloadAllTip() ?? "";

    public string miniDownloadSceneTip
        => m_MiniDownloadSceneTip.Length > 0 ? m_MiniDownloadSceneTip : m_MiniDownloadSceneTip = CallLuaMethodManager.GetMiniDownloadSceneTip() ?? "";
}
