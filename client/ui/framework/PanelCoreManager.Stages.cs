namespace Client.UI;

/// <summary>The stages that stand behind some panels.</summary>
public sealed partial class PanelCoreManager
{
    /// <summary>Stages to show in place of those that panels ask for, by panel.</summary>
    private readonly Dictionary<string, string> mReplacePanelBgs = [];

    public void ReplacePanelBg(string panelName, string bgName)
    {
        if (!string.IsNullOrEmpty(panelName) && !string.IsNullOrEmpty(bgName))
            mReplacePanelBgs[panelName] = bgName;
    }

    public void RemovePanelBg(string panelName) => mReplacePanelBgs.Remove(panelName);

    public void RemoveAllPanelBg() => mReplacePanelBgs.Clear();

    public string GetRealBgNameByPanelName(string panelName, string defaultBgName) => mReplacePanelBgs.GetValueOrDefault(panelName, defaultBgName);

    /// <summary>Changes the stage behind a panel, for a closed one without a stage of its own at its next opening. The name may lack its ending "Panel".</summary>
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

        // The panel may still wait for its former stage, which is no longer loaded.
        if (info.loadingUIScene)
            OpenAfterWait(info);
    }

    /// <summary>Removes the models from the stage of a panel.</summary>
    public void ClearPanelUISceneEntity(string panelName)
    {
        if (FindConfigured(panelName, "ClearPanelUISceneEntity") is { } info)
            SolenUISceneManager.GetInstance().ClearUISceneEntity(info.realBgName.Length > 0 ? info.realBgName : info.UiSceneBg);
    }

    /// <summary>Asks for the stage of an opening panel. True when the panel waits: the scripts say later that it may open.</summary>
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
        // The panel is loaded before it closes others, so that there is something to see in their place.
        if (info.loadingUIScene && !info.isLoaded)
        {
            info.ShowPanel(OpenAfterWait);
            return;
        }

        // Panels that were asked for earlier and still wait are opened first. If they opened later, they would close this one.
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
