namespace Client.UI;

/// <summary>
/// The panels of the pop layers. They close each other and can replace the main interface. When one is closed, the panels before it can be opened again.
/// </summary>
public sealed partial class PanelCoreManager
{
    /// <summary>The open pop panels in the order of their opening.</summary>
    private readonly List<string> m_ActivePopPanelList = [];

    /// <summary>Closes a panel and opens again those that it had closed.</summary>
    public void CloseWindowToBackspace(string panelName)
    {
        if (!IsPanelActive(panelName, realActive: false))
            return;
        Show(panelName, active: false, "the way back");
        var info = GetPanelInfo(panelName);
        var closed = info.m_BackspacePanels;
        info.m_BackspacePanels = null;
        foreach (string name in closed ?? [])
            Show(name, active: true, $"the way back from {panelName}");
    }

    private void DealPop(UIPanelInfo info, CfgUIPanelInfo row)
    {
        bool isInList = m_ActivePopPanelList.Contains(info.m_PanelName);
        if (info.active && !isInList)
            OpenPop(info, row);
        else if (!info.active && isInList)
            ClosePop(info, row);
        else if (!info.active)
            CloseInternal(info);
    }

    private void OpenPop(UIPanelInfo info, CfgUIPanelInfo row)
    {
        info.m_OpenBefore = info.m_Opener.Length > 0 ? [.. m_ActivePopPanelList] : null;
        var closed = CloseOther(info, row);

        // A script of one of the closed panels may have closed this one too, or opened it already.
        if (!info.active || m_ActivePopPanelList.Contains(info.m_PanelName))
            return;
        m_ActivePopPanelList.Add(info.m_PanelName);
        if (row is { layer: LayerFullPop, showMain: false })
        {
            ShowMain(show: false, checkAudio: true);
            if (row.mainCanvasShow && m_MainRootCanvas.IsAlive())
                m_MainRootCanvas.Enabled = true;
        }
        if (!info.active)
            return;
        OpenPanelInternal(info);
        AddPanelToBackspace(info, row, closed);
    }

    private void ClosePop(UIPanelInfo info, CfgUIPanelInfo row)
    {
        m_ActivePopPanelList.Remove(info.m_PanelName);
        CloseInternal(info);

        // The panel's script may have opened it again while it was being closed.
        if (info.active)
            return;
        if (row.layer == LayerFullPop && m_CinemaPanelList.Count == 0)
        {
            if (!row.showMain)
                ShowMain(IsShowMain(), checkAudio: true);
            if (row.task_track)
                Guarded.Run("resuming the task", CallLuaMethodManager.CloseUICheckTaskAutoTrack);
        }
        OpenOther(info);
    }

    /// <summary>Closes the open pop panels on the same and higher layers. Returns those that can be opened again by going back.</summary>
    private List<string> CloseOther(UIPanelInfo opening, CfgUIPanelInfo row)
    {
        List<string> remembered = [];
        if (!row.enable_exclusion)
            return remembered;

        // Scripts of closed panels may open and close others. New ones are closed too, but none twice.
        List<string> seen = [];
        while (m_ActivePopPanelList.Find(name => !seen.Contains(name)) is { } name)
        {
            seen.Add(name);
            var other = GetPanelInfo(name);
            if (other == opening || other.cfgUIPanelInfo is not { dont_close_by_other: false } otherRow || otherRow.layer < row.layer)
                continue;
            if (otherRow.canBackspace)
            {
                remembered.Add(name);
                SaveBackspaceData(other);
            }
            CloseWithoutReturn(name, $"{opening.m_PanelName} closes layer {row.layer} and above");
        }
        return remembered;
    }

    private static void SaveBackspaceData(UIPanelInfo info)
    {
        if (info.staticUI && info.uiPanelBase.IsAlive())
            info.uiPanelBase.GetBackspaceData(out info.m_BackspaceParams);
        else if (info.luaBehaviour.IsAlive())
            Guarded.Run("noting the way back", info.luaBehaviour, static panel => panel.AddBackspaceParams());
    }

    private static void AddPanelToBackspace(UIPanelInfo info, CfgUIPanelInfo row, List<string> closed)
    {
        if (!row.canBackspace || closed.Count == 0)
            return;
        if (row.staticUI)
            info.m_BackspacePanels = closed;
        else
            Guarded.Run("telling the scripts the way back", () => CallLuaMethodManager.AddUIPanelToBackspace(info.m_PanelName, closed.ToArray()));
    }

    /// <summary>Opens again the panels that were open when the given panel was requested.</summary>
    private void OpenOther(UIPanelInfo info)
    {
        var before = info.m_OpenBefore;
        info.m_OpenBefore = null;
        info.m_Opener = "";
        foreach (string name in before ?? [])
            Show(name, active: true, $"was open before {info.m_PanelName}");
    }
}
