namespace Client.UI;

/// <summary>
/// The record of a panel. It also loads, shows, hides and unloads the panel's object. There is one record for each name that has been used.
/// </summary>
public sealed partial class UIPanelInfo(string panelName, PanelCoreManager manager)
{
    /// <summary>Scripts start when their panel is loaded, not when it is first shown.</summary>
    public static bool s_CreateInit = true;

    public readonly string m_PanelName = panelName;

    /// <summary>The panel that has opened this one. If it is set, the panels that were open before are opened again when this one is closed.</summary>
    public string m_Opener = "";

    /// <summary>The pop panels that were open when this one was requested.</summary>
    internal List<string>? m_OpenBefore;

    /// <summary>
    /// The panels that were closed by this one and are opened again when the player goes back. For panels with
    /// scripts, the scripts store this themselves.
    /// </summary>
    internal List<string>? m_BackspacePanels;

    /// <summary>The data that the panel has returned when it was closed by another one.</summary>
    internal object[]? m_BackspaceParams;

    /// <summary>The game time until which the closed panel stays loaded.</summary>
    public double destroy_time;

    private CfgUIPanelInfo? m_CfgUIPanelInfo;
    private string m_OwnSceneBg = "";

    /// <summary>The row of this panel, or the default row if it has none. Null without a configuration.</summary>
    public CfgUIPanelInfo? cfgUIPanelInfo
    {
        get
        {
            if (m_CfgUIPanelInfo != null)
                return m_CfgUIPanelInfo;
            var configuration = UIPanelConfigManager.GetInstance();
            m_CfgUIPanelInfo = configuration.GetCfgUIPanelInfo(m_PanelName);
            UsingDefaultConfig = m_CfgUIPanelInfo == null && configuration.GetDefault() != null;
            return m_CfgUIPanelInfo ??= configuration.GetDefault();
        }
    }

    public bool UsingDefaultConfig { get; private set; }

    public bool staticUI => cfgUIPanelInfo is { staticUI: true };

    public bool isfullscreen => cfgUIPanelInfo is { is_fullScreen: true };

    public EPanelState state { get; private set; }

    /// <summary>True when the panel is open or is waiting for its stage.</summary>
    public bool active
    {
        get => state != EPanelState.Closed;
        set
        {
            if (active == value)
                return;
            bool hasWaited = loadingUIScene;
            state = value ? EPanelState.Open : EPanelState.Closed;
            if (!value)
                m_PanelLoadedCallback = null;
            if (hasWaited)
                ClientEventManager.GetInstance().PushEventToLua(ClientEventID.CE_UISceneLoad_Cancel, isImmediately: true, 0, m_PanelName);
        }
    }

    /// <summary>The stage for this panel: the one given when it was opened, or that of its row.</summary>
    public string UiSceneBg
    {
        get => m_OwnSceneBg.Length > 0 ? m_OwnSceneBg : cfgUIPanelInfo?.ui_scene_bg ?? "";
        internal set => m_OwnSceneBg = value;
    }

    /// <summary>The stage that is really behind the panel, which may have been replaced; empty for none.</summary>
    public string realBgName { get; set; } = "";

    /// <summary>True while the panel waits for its stage.</summary>
    public bool loadingUIScene
    {
        get => state == EPanelState.WaitsForStage;
        set
        {
            if (active)
                state = value ? EPanelState.WaitsForStage : EPanelState.Open;
        }
    }

    internal void ClearConfig()
    {
        m_CfgUIPanelInfo = null;
        m_OwnSceneBg = "";
    }
}
