namespace Client.UI;

/// <summary>
/// What the panel manager knows of one panel, and what carries its decisions out: loads the panel's object, gives it its logic,
/// shows, hides and unloads it. There is one for each name that was ever asked for.
/// </summary>
public sealed partial class UIPanelInfo(string panelName, PanelCoreManager manager)
{
    /// <summary>Scripts start when their panel is loaded, not when it is first shown.</summary>
    public static bool s_CreateInit = true;

    public readonly string m_PanelName = panelName;

    /// <summary>The panel that asked for this one; closing brings back what was open before.</summary>
    public string m_Opener = "";

    /// <summary>The pop panels that were open when the opener asked for this one.</summary>
    internal List<string>? m_OpenBefore;

    /// <summary>The panels that this one closed and that going back opens again. Scripts keep those of their own panels.</summary>
    internal List<string>? m_BackspacePanels;

    /// <summary>What the panel wanted remembered when another one closed it.</summary>
    internal object[]? m_BackspaceParams;

    /// <summary>Until then the closed panel stays loaded.</summary>
    public float destroy_time;

    private CfgUIPanelInfo? m_CfgUIPanelInfo;
    private string m_OwnSceneBg = "";

    /// <summary>The row of this name, or the one for panels without a row; null without configuration.</summary>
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

    /// <summary>The panel is open, or waits for its stage to open.</summary>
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

    /// <summary>The stage to show behind the panel: the one that it was opened with, or that of its row.</summary>
    public string UiSceneBg
    {
        get => m_OwnSceneBg.Length > 0 ? m_OwnSceneBg : cfgUIPanelInfo?.ui_scene_bg ?? "";
        internal set => m_OwnSceneBg = value;
    }

    /// <summary>The stage that the panel really has behind it, which a replacement or a preview may have changed; empty for none.</summary>
    public string realBgName { get; set; } = "";

    /// <summary>The panel waits for its stage. A closed one waits for nothing.</summary>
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
