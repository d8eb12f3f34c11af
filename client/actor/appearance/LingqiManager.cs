/*
 * Reads mount and wing settings from two XML configs, each fetched at first use and then kept in a
 * field. The properties go through these and fall back to an empty name or 0 where a config is
 * null, so their callers need no null check. Rows of treasures are looked up by id on each call.
 */
namespace Client.Actor;

/// <summary>The names of the clips that all mounts and all wings have, and the rows of treasures. Cross-fade times are milliseconds.</summary>
public sealed class LingqiManager : Singleton<LingqiManager>
{
    private CfgMountConfig? m_MoubtConfig;
    private CfgWingConfig? m_WingConfig;

    /// <summary>
    /// A null result is not kept, so the next read asks for the config again.
    /// </summary>
    public CfgMountConfig? MoubtConfig => m_MoubtConfig ??= XmlCfgManager.GetInstance().GetXmlConfigByName<CfgMountConfig>("mount_cfg");

    public CfgWingConfig? WingConfig => m_WingConfig ??= XmlCfgManager.GetInstance().GetXmlConfigByName<CfgWingConfig>("wing_config");

    public int MountBornId => MoubtConfig?.default_mount_id ?? 0;

    public string MountBornAnim => MoubtConfig?.born_anim ?? "";

    public string MountStandAnim => MoubtConfig?.stand_anim ?? "";

    public float MountStandCrossFadeTime => MoubtConfig?.stand_cross_fade_time ?? 0;

    public string MountIdleAnim => MoubtConfig?.idle_anim ?? "";

    public float MountIdleCrossFadeTime => MoubtConfig?.idle_cross_fade_time ?? 0;

    public string MountFlyAnim => MoubtConfig?.fly_anim ?? "";

    public float MountFlyCrossFadeTime => MoubtConfig?.fly_cross_fade_time ?? 0;

    public string WingStandAnim => WingConfig?.stand_anim ?? "";

    public string WingBornAnim => WingConfig?.born_anim ?? "";

    public CfgQiBaoSkinSheet? GetCfgQiBaoSkinClient(int id) => SheetCfgManager.GetInstance().GetSheetConfigByID<CfgQiBaoSkinSheet>(id);

    /// <summary>
    /// The next read of a mount property fetches the config again.
    /// </summary>
    public override void ClearConfig() => m_MoubtConfig = null;
}
