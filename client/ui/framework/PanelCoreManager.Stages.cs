namespace Client.UI;

/// <summary>The stages behind panels.</summary>
public sealed partial class PanelCoreManager
{
    /// <summary>For some panels, the stage that is shown instead of the requested one.</summary>
    private readonly Dictionary<string, string> mReplacePanelBgs = [];

    public void ReplacePanelBg(string panelName, string bgName)
    {
        if (!string.IsNullOrEmpty(panelName) && !string.IsNullOrEmpty(bgName))
            mReplacePanelBgs[panelName] = bgName;
    }

    public void RemovePanelBg(string panelName) => mReplacePanelBgs.Remove(panelName);

    public void RemoveAllPanelBg() => mReplacePanelBgs.Clear();

    public string GetRealBgNameByPanelName(string panelName, string defaultBgName) => mReplacePanelBgs.GetValueOrDefault(panelName, defaultBgName);

    /// <summary>
    /// Changes the stage behind a panel. A closed panel without its own stage gets it when it opens next. The
    /// ending "Panel" of the name can be omitted.
    /// </summary>
    public void LoadUISceneBg(string panelName, string bgName)
    {
        if (string.IsNullOrEmpty(panelName))
            return;
        if (!panelName.Contains("Panel"))
            panelName += "Panel";
        var info = GetPanelInfo(panelName);
        if (info.cfgUIPanelInfo == null)
        {
            Log.Error($"LoadUISceneBg : {panelName} GetPanelInfo is null! ");
            return;
        }
        info.realBgName = bgName;
        if (!info.active)
            return;
        SolenUISceneManager.GetInstance().LoadUISceneBg(info, waitLoadUIScene: false, showTransition: false);

        // The panel may still wait for its old stage, which won't be loaded any more.
        if (info.loadingUIScene)
            OpenAfterWait(info);
    }

    /// <summary>Removes the models from the stage of a panel.</summary>
    public void ClearPanelUISceneEntity(string panelName)
    {
        if (FindConfigured(panelName, "ClearPanelUISceneEntity") is { } info)
            SolenUISceneManager.GetInstance().ClearUISceneEntity(info.realBgName.Length > 0 ? info.realBgName : info.UiSceneBg);
    }

    /// <summary>Loads the stage of a panel that is being opened. Returns true if the panel must wait until the scripts allow it to open.</summary>
    private bool WaitsForStage(UIPanelInfo info)
    {
        if (info.UiSceneBg.Length == 0)
        {
            if (info.realBgName.Length > 0)
                SolenUISceneManager.GetInstance().LoadUISceneBg(info, waitLoadUIScene: false, showTransition: false);
            return false;
        }
        var row = info.cfgUIPanelInfo!;
        info.realBgName = GetRealBgNameByPanelName(info.m_PanelName, info.UiSceneBg);
        bool isLoading = SolenUISceneManager.GetInstance().LoadUISceneBg(info, row.waitLoadUIScene, row.show_transition);
        if (!row.waitLoadUIScene || !isLoading && !row.show_transition)
            return false;
        if (!isLoading)
        {
            info.loadingUIScene = true;
            ClientEventManager.GetInstance().PushEventToLua(ClientEventID.CE_UIShowTransition, isImmediately: true, 0, info.m_PanelName, true);
        }
        if (info.loadingUIScene)
            info.LoadPanelRes();
        return true;
    }

    private void OnContinueShowUIPanel(ClientEvent clientEvent)
    {
        if (clientEvent.GetParameter<string>(0) is { Length: > 0 } panelName)
            OpenAfterWait(GetPanelInfo(panelName));
    }

    private void OpenAfterWait(UIPanelInfo info)
    {
        // Opening the panel closes others. It is loaded before that, so that the screen isn't empty.
        if (info.loadingUIScene && !info.isLoaded)
        {
            info.ShowPanel(OpenAfterWait);
            return;
        }

        // Panels that were opened earlier and still wait are opened first. Later they would close this one.
        foreach (var earlier in SolenUISceneManager.GetInstance().WaitingBefore(info))
            Open(earlier);
        Open(info);

        void Open(UIPanelInfo waiting)
        {
            waiting.loadingUIScene = false;
            if (waiting.active && waiting.cfgUIPanelInfo != null)
                DealUIPanelInfo(waiting);
        }
    }

    private static void LeaveStage(UIPanelInfo info) => SolenUISceneManager.GetInstance().SetSceneActive(info, status: false);
}
