namespace Client.Core;

/// <summary>The review mode for application stores: on the gateways of review servers some panels, and parts of others, are missing.</summary>
public sealed class SongshenManager : Singleton<SongshenManager>
{
    private bool m_IsSongshen;
    private CfgSongshenConfig? m_SongshenConf;

    public CfgSongshenConfig? SongshenConf => m_SongshenConf ??= XmlCfgManager.GetInstance().GetXmlConfigByName<CfgSongshenConfig>("songshen_config");

    public override void ClearConfig() => m_SongshenConf = null;

    public void SetIsSongshen(int gateway_id) => m_IsSongshen = SongshenConf?.gateway_id.Contains(gateway_id) == true;

    /// <summary>Whether the review mode is on. Before the player is in the world the scripts answer, by the server that is chosen.</summary>
    public bool IsSongshen()
        => ApplicationSetting.s_IsLuaReady && EntityManager.GetInstance().userEntity == null ? CallLuaMethodManager.IsSelfSongshenServer() : m_IsSongshen;

    public bool IsSongshenHidePanel(string panelName)
        => !string.IsNullOrEmpty(panelName) && IsSongshen() && SongshenConf?.hide_panel.Contains(panelName) == true;

    /// <summary>Takes the listed parts out of a panel.</summary>
    public void DestroySongshenUI(string panelName, SceneObject? obj)
    {
        if (!obj.IsAlive() || SongshenConf?.destroy_ui.Find(entry => entry.panel_name == panelName) is not { } parts)
            return;
        foreach (string path in parts.ui_path)
            if (path.Length > 0)
                ObjectCommonUtils.GetChild(obj, path, includeSelf: false)?.Destroy();
    }
}
