namespace Client.UI;

/// <summary>The document that describes all panels. It is loaded on first use. Without it, default values are returned.</summary>
public sealed partial class UIPanelConfigManager : SingletonBase<UIPanelConfigManager>
{
    private const string DocumentName = "panel_config";
    private const int EscFromLayerWithoutDocument = 5;
    private const float UpdateFrameWithoutDocument = 10;

    private readonly Dictionary<string, CfgUIPanelInfo> m_CfgPanelInfos = [];
    private CfgUIPanelConfig? m_CfgUIPanelConfig;

    public CfgUIPanelConfig? cfgUIPanelConfig => m_CfgUIPanelConfig ??= Load();

    public float unload_fixed => cfgUIPanelConfig?.unload_fixed ?? 0;

    public float update_frame => cfgUIPanelConfig?.update_frame ?? UpdateFrameWithoutDocument;

    public bool pid_only => cfgUIPanelConfig?.pid_only ?? false;

    public List<CfgPCChangeUI>? cfgPCChangeUIs => cfgUIPanelConfig?.pc_ui;

    public CfgUIPanelInfo? GetCfgUIPanelInfo(string? panelName) =>
        !string.IsNullOrEmpty(panelName) && cfgUIPanelConfig != null ? m_CfgPanelInfos.GetValueOrDefault(panelName) : null;

    /// <summary>The row that is used for panels that have none. This doesn't load the document.</summary>
    public CfgUIPanelInfo? GetDefault() => m_CfgUIPanelConfig?.def_panel_info;

    public CfgUILayerInfo? GetCfgUILayerInfo(int layer) => cfgUIPanelConfig?.layer_list?.layer_info.Find(info => info.layer == layer);

    public List<string>? GetCfgUIExclusionPanelList(int id) =>
        id == 0 ? null : cfgUIPanelConfig?.exclusion_info.Find(group => group.id == id)?.panel_name;

    /// <summary>The highest pop layer that the back key searches.</summary>
    public int GetEscFromLayer() => cfgUIPanelConfig?.esc_from_layer ?? EscFromLayerWithoutDocument;

    public string GetAudioSnapshot() => cfgUIPanelConfig?.audio_snapshot ?? "";

    public string GetBorderPanelName() => cfgUIPanelConfig?.border_panel ?? "";

    public string GetPcUIName(string panelName) => cfgPCChangeUIs?.Find(pair => pair.name == panelName)?.pc_name ?? "";

    public string GetPhoneUIName(string panelName) => cfgPCChangeUIs?.Find(pair => pair.pc_name == panelName)?.name ?? "";

    /// <summary>
    /// Returns the name of a panel's template. The keyboard layout can have a different one. Script and row are the same for both.
    /// </summary>
    public string GetTemplateName(string panelName)
        => PanelCoreManager.s_HudPc && GetPcUIName(panelName) is { Length: > 0 } own ? own : panelName;

    public void ClearConfig()
    {
        m_CfgUIPanelConfig = null;
        m_CfgPanelInfos.Clear();
    }

    private CfgUIPanelConfig? Load()
    {
        var document = XmlCfgManager.GetInstance().GetXmlConfigByName<CfgUIPanelConfig>(DocumentName);
        foreach (var row in document?.panel_list?.panel_info ?? [])
        {
            ApplyPanelInfoStyleSheet(document!.style_sheet, row.style_sheet_name, row);
            m_CfgPanelInfos[row.name] = row;
        }
        return document;
    }
}
