using System.Numerics;
using System.Runtime.CompilerServices;

namespace Client.UI;

/// <summary>Opening and closing by name, and what each layer makes of it.</summary>
public sealed partial class PanelCoreManager
{
    /// <summary>The open panels of cutscenes.</summary>
    private readonly List<string> m_CinemaPanelList = [];

    /// <summary>The panels that are just opening or closing the others of their exclusion group, with the number of that group.</summary>
    private readonly Dictionary<string, int> m_TakingTurns = [];

    /// <summary>How far a player may go who waits for a window, in metres.</summary>
    private const float WaitingDistance = 2;

    /// <summary>Lasting parts of the interface that are to open when they have been fetched, and the one window.</summary>
    private readonly HashSet<string> m_AwaitedPanels = [];
    private string m_AwaitedWindow = "";

    /// <summary>The panel opens by itself, when it has been fetched or a burst of power is over, unless it is closed before.</summary>
    public bool IsAwaited(string panelName) => IsBeingFetched(panelName) || mXpCloseCaches.Contains(panelName);

    /// <summary>Opens or closes a panel.</summary>
    /// <param name="opener">The panel that asks; closing the opened one brings back what is open now.</param>
    /// <param name="uiSceneName">The stage to show behind the panel in place of that of its row.</param>
    /// <param name="asker">Filled in by the compiler, for the trace.</param>
    /// <param name="askerFile">Filled in by the compiler, for the trace.</param>
    public void ShowUIPanel(string panelName, bool active, string opener = "", string uiSceneName = "",
        [CallerMemberName] string asker = "", [CallerFilePath] string askerFile = "")
        => Show(panelName, active, AppFacade.Instance.LuaManager is { CallingLines: { Length: > 0 } line } ? line : $"{Path.GetFileNameWithoutExtension(askerFile)}.{asker}",
            opener, uiSceneName);

    /// <summary>The same for the script-bound panel of an id.</summary>
    public void ShowUIPanel(int pid, bool active)
    {
        if (GetLuaBehaviourByID(pid) is { } panel)
            Show(panel.Owner.Name, active, $"panel id {pid}");
    }

    /// <summary>Opens a panel after handing its script some texts.</summary>
    public void CallLuaShowUIPanel(string panelName, List<string>? paramList)
    {
        if (string.IsNullOrEmpty(panelName))
            return;
        if (paramList is { Count: > 0 })
            CallLuaMethodManager.SetUIPanelParams(panelName, paramList.ToArray());
        Show(panelName, active: true, "opened with parameters");
    }

    /// <summary>Opens the panel whose name stands before the first comma of the first text.</summary>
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

    /// <summary>A panel without a row is an error only when a script names it: those that the client opens by itself may be missing from a package.</summary>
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

        // Whoever asks now knows better than the burst that has closed the panel.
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
    /// Whether a panel and its stage can be shown now. Otherwise it opens by itself when they have been fetched. A window does so only if it is
    /// the last that was asked for and the player has waited on the spot, or it would stand in the way.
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

    /// <summary>Does what the opening or closing of a panel asks for on its layer.</summary>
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

    /// <summary>Closes the panels of an exclusion group when another one opens, and opens them when it closes.</summary>
    private void TakeTurns(UIPanelInfo info, int exclusionId)
    {
        // Those that are switched here may belong to the same group, or to one that leads back to this panel.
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
            info.destroy_time = (float)Time.Now + DELETE_TIME;
            m_ClosePanelList.Add(info.m_PanelName);
        }
        info.Close();

        // Its closing script may have opened it anew.
        if (!info.active)
            LeaveStage(info);
    }

    /// <summary>Closes a panel that stands in the way of something. Unlike a request it opens no panel that was open before.</summary>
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

    /// <summary>One line for each opening and closing: which panel and why.</summary>
    private static void Trace(UIPanelInfo info, string why) => Log.Info($"{info.m_PanelName} {(info.active ? "opens" : "closes")}: {why}");

    private void OnOpenUIEvent(ClientEvent clientEvent) => OpenPanel(clientEvent.GetParameter<List<string>>(0)?.ToArray());
}
