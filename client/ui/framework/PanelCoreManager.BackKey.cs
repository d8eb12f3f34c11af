namespace Client.UI;

/// <summary>Handles the back key.</summary>
public sealed partial class PanelCoreManager
{
    private const int LayerAboveFullPop = 2;

    /// <summary>
    /// Closes the top panel that can be closed by the back key, as if the player had clicked its close button. Returns false if there is none.
    /// </summary>
    public bool EscPopUI()
    {
        // During a cutscene the pop panels are hidden, so none of them is closed.
        if (!m_IsShowPopRoot)
            return false;
        for (int layer = Configuration.GetEscFromLayer(); layer > LayerAboveFullPop; layer--)
            if (PressCloseButton(TopOfLayer(layer)))
                return true;

        switch (TopOfLayer(LayerFullPop))
        {
            case PanelConst.Panel_SelectRole:
                ClientStateMgr.GetInstance().EnterState(EGameStateType.Login);
                return true;
            case PanelConst.Panel_CreateRole:
                LoginManager.GetInstance().OnCancelCreateRole();
                return true;
            case PanelConst.Panel_CreateFace:
                Show(PanelConst.Panel_CreateFace, active: false, "the back key");
                Show(PanelConst.Panel_CreateRole, active: true, "the back key");
                return true;
            case "":
                return PressCloseButton(TopOfLayer(LayerAboveFullPop));
            case var panelName:
                return PressCloseButton(panelName);
        }
    }

    private string TopOfLayer(int layer)
    {
        // A panel that is still loading was opened last, so it is the first one to close.
        var top = FirstActive((info, row) => row.layer == layer && row.esc && (info.loadingUIScene || info.isLoading))
            ?? FirstActive((_, row) => row.layer == layer && row.esc);
        return top?.m_PanelName ?? "";
    }

    private bool PressCloseButton(string panelName)
    {
        var info = Find(panelName);
        if (info is { loadingUIScene: true })
        {
            Show(panelName, active: false, "the back key");
            return true;
        }
        if (info is { isLoading: true, staticUI: false })
        {
            // Opening this panel has closed others, and only its script can open them again. So it is shown first and then closed.
            info.ShowPanel(shown =>
            {
                OnPanelShow(shown);
                PressCloseButton(panelName);
            });
            return true;
        }
        if (GetLuaBehaviourByName(panelName) is not { } panel)
            return false;
        Log.Info($"The back key presses the close button of {panelName}");
        UIAudioManager.GetInstance().OnPlayUISound((int)UIAudioType.close_btn);
        panel.OnClickCloseBtn();
        return true;
    }
}
