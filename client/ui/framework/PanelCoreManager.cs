using Engine.Window;

namespace Client.UI;

/// <summary>
/// Opens and closes panels by name, as their configuration says, puts each on its layer, and hides others while they are in the way. The records of
/// the panels say which are open; the lists here only keep their order.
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

    /// <summary>Called when the game is reset, as for a new connection.</summary>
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

    /// <summary>The record of a panel, made on first use.</summary>
    public UIPanelInfo GetPanelInfo(string panelName)
    {
        if (!m_PanelInfos.TryGetValue(panelName, out var info))
            m_PanelInfos[panelName] = info = new UIPanelInfo(panelName, this);
        return info;
    }

    /// <summary>Every touch shows an effect.</summary>
    private static void TellTouches()
    {
        foreach (var touch in Input.Touches)
            if (touch.Phase == TouchPhase.Began)
                ClientEventManager.GetInstance().PushEvent(ClientEventID.CE_ShowClickEffect, isImmediately: true, 0, touch.Position.X, touch.Position.Y);
    }
}
