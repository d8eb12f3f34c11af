using System.Numerics;
using System.Runtime.CompilerServices;

namespace Client.UI;

/// <summary>Opens and closes panels by name, according to their layer.</summary>
public sealed partial class PanelCoreManager
{
    /// <summary>The open panels of cutscenes.</summary>
    private readonly List<string> m_CinemaPanelList = [];

    /// <summary>The panels that are just opening or closing the others of their exclusion group, with the number of the group.</summary>
    private readonly Dictionary<string, int> m_TakingTurns = [];

    /// <summary>
    /// The largest distance in metres that the player can move while a window is being downloaded. If the player moves further, the window doesn't open.
    /// </summary>
    private const float WaitingDistance = 2;

    /// <summary>The panels that open when they have been downloaded: those that stay on the screen, and the window that was requested last.</summary>
    private readonly HashSet<string> m_AwaitedPanels = [];
    private string m_AwaitedWindow = "";

    /// <summary>True when the panel will open by itself, because it is being downloaded or was closed by a full-screen skill.</summary>
    public bool IsAwaited(string panelName) => IsBeingFetched(panelName) || mXpCloseCaches.Contains(panelName);

    /// <summary>Opens or closes a panel.</summary>
    /// <param name="opener">The panel that opens this one. When this one is closed, the panels that are open now are opened again.</param>
    /// <param name="uiSceneName">The stage that is shown behind the panel instead of the one in its row.</param>
    /// <param name="asker">The name of the calling method, for the log. The compiler fills it in.</param>
    /// <param name="askerFile">The file of the calling method, for the log. The compiler fills it in.</param>
    public void ShowUIPanel(string panelName, bool active, string opener = "", string uiSceneName = "",
        [CallerMemberName] string asker = "", [CallerFilePath] string askerFile = "")
        => Show(panelName, active, AppFacade.Instance.LuaManager is { CallingLines: { Length: > 0 } line } ? line : $"{Path.GetFileNameWithoutExtension(askerFile)}.{asker}",
            opener, uiSceneName);

    /// <summary>Opens or closes the panel with this id.</summary>
    public void ShowUIPanel(int pid, bool active)
    {
        if (GetLuaBehaviourByID(pid) is { } panel)
            Show(panel.Owner.Name, active, $"panel id {pid}");
    }

    /// <summary>Passes some texts to a panel's script, and then opens the panel.</summary>
    public void CallLuaShowUIPanel(string panelName, List<string>? paramList)
    {
        if (string.IsNullOrEmpty(panelName))
            return;
        if (paramList is { Count: > 0 })
            CallLuaMethodManager.SetUIPanelParams(panelName, paramList.ToArray());
        Show(panelName, active: true, "opened with parameters");
    }

    /// <summary>Opens a panel. Its name is the part of the first text up to the first comma.</summary>
    public void OpenPanel(string[]? paramArray)
    {
        if (paramArray is [{ } first, ..] && first.Split(',')[0] is { Length: > 0 } panelName)
            Show(panelName, active: true, "opened by an event");
    }

    /// <summary>Loads a panel without showing it.</summary>
    public void PreloadPanel(string panelName)
    {
        if (FindConfigured(panelName, "PreLoadPanel") is { active: false } info && MiniClientResManager.GetInstance().CheckUIPanelResAhead(panelName))
            info.LoadPanelRes();
    }

    /// <summary>
    /// Finds a panel that has a row. If the row is missing, that is an error when a script requests the panel. It is only a warning when the client
    /// does, because some packages don't have these panels.
    /// </summary>
    private UIPanelInfo? FindConfigured(string panelName, string operation)
    {
        var info = GetPanelInfo(panelName);
        if (info.cfgUIPanelInfo != null)
            return info;
        bool isMeant = AppFacade.Instance.LuaManager is { CallingLines: { Length: > 0 } };
        string reason = $"{operation} : {panelName} conf is null! check conf/xml_config/panel_config.xml";
        if (isMeant)
            Log.Error(reason);
        else
            Log.Warning(reason);
        return null;
    }

    private void Show(string panelName, bool active, string why, string opener = "", string uiSceneName = "")
    {
        if (SongshenManager.GetInstance().IsSongshenHidePanel(panelName) || FindConfigured(panelName, "ShowPanel") is not { } info)
            return;

        // After an explicit request, the panel no longer opens by itself after a full-screen skill or a download.
        mXpCloseCaches.Remove(panelName);
        m_AwaitedPanels.Remove(panelName);
        if (m_AwaitedWindow == panelName)
            m_AwaitedWindow = "";
        if (info.active == active)
        {
            if (active && info.IsLost)
                OpenPanelInternal(info);
            return;
        }
        if (active)
        {
            if (!IsThere(info, uiSceneName, () => Show(panelName, active: true, "it has been fetched", opener, uiSceneName)))
                return;
            info.m_Opener = opener;
            m_ClosePanelList.Remove(panelName);
        }

        bool wasWaiting = info.loadingUIScene;
        info.active = active;
        Trace(info, why);
        if (!string.IsNullOrEmpty(uiSceneName))
            info.UiSceneBg = uiSceneName;
        if (wasWaiting)
            CloseInternal(info);
        else if (!active || !WaitsForStage(info))
            DealUIPanelInfo(info);
    }

    /// <summary>
    /// Whether a panel and its stage can be shown now. Otherwise the panel opens by itself when they have been downloaded. A window could disturb the
    /// player then, so it only opens if it was requested last and the player hasn't moved away.
    /// </summary>
    private bool IsThere(UIPanelInfo info, string uiSceneName, Action openLate)
    {
        string panelName = info.m_PanelName, stage = uiSceneName.Length > 0 ? uiSceneName : info.UiSceneBg;
        if (stage.Length > 0)
            stage = GetRealBgNameByPanelName(panelName, stage);
        bool isWindow = info.cfgUIPanelInfo!.layer is not (LAYER_MAIN or LAYER_SPECIAL or LAYER_CINEMA or LAYER_TOP or LAYER_TRANSFORM);
        var place = UserPlace;
        bool isThere = MiniClientResManager.GetInstance().CheckUIPanelRes(panelName, stage, OpenIfStillWanted);
        if (isWindow)
            m_AwaitedWindow = isThere ? "" : panelName;
        else if (!isThere)
            m_AwaitedPanels.Add(panelName);
        return isThere;

        void OpenIfStillWanted()
        {
            if (IsBeingFetched(panelName) && (!isWindow || Vector3.Distance(place, UserPlace) < WaitingDistance))
                openLate();
        }
    }

    private bool IsBeingFetched(string panelName) => m_AwaitedWindow == panelName || m_AwaitedPanels.Contains(panelName);

    private static Vector3 UserPlace => EntityManager.GetInstance().userEntity?.position ?? default;

    /// <summary>Opens or closes a panel. The effect on other panels depends on its layer.</summary>
    private void DealUIPanelInfo(UIPanelInfo info)
    {
        var row = info.cfgUIPanelInfo!;
        switch (row.layer)
        {
            case LAYER_MAIN: DealMain(info, row); break;
            case LAYER_CINEMA: DealCinema(info); break;
            case LAYER_SPECIAL or LAYER_TOP or LAYER_TRANSFORM: Carry(info); break;
            default: DealPop(info, row); break;
        }
        TakeTurns(info, row.exclusion_id);
        MarkBorder(info);
    }

    /// <summary>When a panel opens, closes the others of its exclusion group, and when it closes, opens them.</summary>
    private void TakeTurns(UIPanelInfo info, int exclusionId)
    {
        // The others may belong to the same group, or to one that contains this panel again. This check keeps
        // them from switching each other for ever.
        if (Configuration.GetCfgUIExclusionPanelList(exclusionId) is not { } group || m_TakingTurns.ContainsValue(exclusionId))
            return;
        m_TakingTurns[info.m_PanelName] = exclusionId;
        try
        {
            foreach (string name in group.ToArray())
                if (name.Length > 0 && !m_TakingTurns.ContainsKey(name))
                    Show(name, !info.active, $"takes turns with {info.m_PanelName}");
        }
        finally
        {
            m_TakingTurns.Remove(info.m_PanelName);
        }
    }

    private void DealMain(UIPanelInfo info, CfgUIPanelInfo row)
    {
        if (!info.active)
        {
            if (row.allow_disblae)
                CloseInternal(info);
            return;
        }
        if (m_CinemaPanelList.Count == 0 && !row.sub_Main && !IsPanelLayerVisible(LayerFullPop))
            ShowMain(show: true, checkAudio: true);
        OpenPanelInternal(info);
    }

    private void DealCinema(UIPanelInfo info)
    {
        m_CinemaPanelList.Remove(info.m_PanelName);
        if (info.active)
            m_CinemaPanelList.Add(info.m_PanelName);
        Carry(info);
        SetCinemaUIState(info.active);
    }

    private void Carry(UIPanelInfo info)
    {
        if (info.active)
            OpenPanelInternal(info);
        else
            CloseInternal(info);
    }

    private void OpenPanelInternal(UIPanelInfo info)
    {
        if (m_ClosePanelList.Count > CACHE_PANEL_COUNT)
            DestroyUIPanel(m_ClosePanelList[0], auto_delete: false, returnLogin: false, pcHudChange: false);
        info.ShowPanel(OnPanelShow);
    }

    private void CloseInternal(UIPanelInfo info)
    {
        if (!m_ClosePanelList.Contains(info.m_PanelName))
        {
            info.destroy_time = Time.Now + DELETE_TIME;
            m_ClosePanelList.Add(info.m_PanelName);
        }
        info.Close();

        // The panel's script may have opened it again while it was being closed.
        if (!info.active)
            LeaveStage(info);
    }

    /// <summary>Closes a panel to make room. Unlike a request to close it, this doesn't open the panels that were open before it.</summary>
    private void CloseWithoutReturn(string panelName, string why)
    {
        var info = GetPanelInfo(panelName);
        if (info.active)
        {
            info.active = false;
            Trace(info, why);
        }
        m_ActivePopPanelList.Remove(panelName);
        if (m_CinemaPanelList.Remove(panelName))
            SetCinemaUIState(false);
        else if (info.cfgUIPanelInfo is { layer: LayerFullPop, showMain: false } && m_CinemaPanelList.Count == 0)
            ShowMain(IsShowMain(), checkAudio: true);
        CloseInternal(info);
        m_BorderPanelRefreshDirty = true;
    }

    internal void CloseFailed(UIPanelInfo info)
    {
        Show(info.m_PanelName, false, "it could not be loaded");
        CinemaManager.GetInstance().GoOnWithout(info.m_PanelName);
    }

    /// <summary>Writes a line to the log for each panel that opens or closes, with the reason.</summary>
    private static void Trace(UIPanelInfo info, string why) => Log.Info($"{info.m_PanelName} {(info.active ? "opens" : "closes")}: {why}");

    private void OnOpenUIEvent(ClientEvent clientEvent) => OpenPanel(clientEvent.GetParameter<List<string>>(0)?.ToArray());
}
