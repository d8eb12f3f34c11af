using Engine.Window;

namespace Client.UI;

/// <summary>
/// Opens and closes panels by their names. The configuration says on which layer each panel is and which others it hides. Whether a panel is open is
/// stored in its record; the lists in this class only contain the order.
/// </summary>
public sealed partial class PanelCoreManager : BaseSingle<PanelCoreManager>
{
    public const int LAYER_MAIN = 0;
    public const int LAYER_SPECIAL = 10;
    public const int LAYER_CINEMA = 99;
    public const int LAYER_TOP = 100;
    public const int LAYER_TRANSFORM = 101;
    public const int LAYER_Share = 899;

    /// <summary>The pop layer whose panels replace the main interface.</summary>
    private const int LayerFullPop = 1;

    private readonly Dictionary<string, UIPanelInfo> m_PanelInfos = [];

    private static UIPanelConfigManager Configuration => UIPanelConfigManager.GetInstance();

    public override void OnInit()
    {
        if (!FindRoots())
            return;
        var events = ClientEventManager.GetInstance();
        events.RegisterEvent(ClientEventID.CE_CommonOpen_UI, OnOpenUIEvent);
        events.RegisterEvent(ClientEventID.CE_ScreenOrientation_Change, OnScreenOrientationChange);
        events.RegisterEvent(ClientEventID.CE_Refresh_MainRoot, OnRefreshMainRoot);
        events.RegisterEvent(ClientEventID.CE_ContinueShowUIPanel, OnContinueShowUIPanel);
        isInited = true;
    }

    public override void DoUpdate(float deltaTime)
    {
        TellTouches();
        UnloadScheduledResources();
        RefreshBorder();
        if (Time.Frame % UPDATE_TIME != 0)
            return;
        UnloadOldestPanel();
        CheckUIRootShow();
    }

    /// <summary>Called when the game is reset, for example for a new connection.</summary>
    public override void Clear()
    {
        CloseHudPanel();
        ClearAllUselessRes(false);
        foreach (var info in m_PanelInfos.Values)
            (info.m_BackspacePanels, info.m_BackspaceParams) = (null, null);
        m_EnableActiveUIRoot = true;
    }

    public override void ClearConfig()
    {
        foreach (var info in m_PanelInfos.Values)
            info.ClearConfig();
    }

    /// <summary>Returns the record of a panel. It is created when it is first needed.</summary>
    public UIPanelInfo GetPanelInfo(string panelName)
    {
        if (!m_PanelInfos.TryGetValue(panelName, out var info))
            m_PanelInfos[panelName] = info = new UIPanelInfo(panelName, this);
        return info;
    }

    /// <summary>Shows an effect at each touch.</summary>
    private static void TellTouches()
    {
        foreach (var touch in Input.Touches)
            if (touch.Phase == TouchPhase.Began)
                ClientEventManager.GetInstance().PushEvent(ClientEventID.CE_ShowClickEffect, isImmediately: true, 0, touch.Position.X, touch.Position.Y);
    }
}
