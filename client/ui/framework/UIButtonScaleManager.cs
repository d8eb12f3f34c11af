/*
 * Finds the scale settings for a type of button in a document that is kept after its first
 * successful load; a failed load is tried again at the next access.
 */
namespace Client.UI;

/// <summary>Stores how buttons grow or shrink when they are pressed.</summary>
public sealed class UIButtonScaleManager : Singleton<UIButtonScaleManager>
{
    private CfgUIButtonScaleConfig? m_cfgUIButtonScaleConfig;

    public CfgUIButtonScaleConfig? cfgUIButtonScaleConfig =>
        m_cfgUIButtonScaleConfig ??= XmlCfgManager.GetInstance().GetXmlConfigByName<CfgUIButtonScaleConfig>("ui_buttonscale_config");

    /// <summary>
    /// None returns null without loading the document.
    /// </summary>
    public CfgUIButtonScaleInfo? GetCfgUIButtonScaleInfoByType(UIScaleType scaleType) =>
        scaleType == UIScaleType.None ? null : cfgUIButtonScaleConfig?.button_group.Find(info => info.scale_type == (int)scaleType);
}
