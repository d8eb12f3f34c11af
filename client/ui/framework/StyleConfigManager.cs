namespace Client.UI;

/// <summary>The named styles of texts above characters.</summary>
public sealed class StyleConfigManager : Singleton<StyleConfigManager>
{
    private const string DocumentName = "style_cfg";

    private readonly Dictionary<string, StyleInfo> m_StyleInfos = [];
    private CfgStyleConfig? m_CfgStyleConfig;

    public CfgStyleConfig? cfgStyleConfig => m_CfgStyleConfig ??= XmlCfgManager.GetInstance().GetXmlConfigByName<CfgStyleConfig>(DocumentName);

    public StyleInfo? GetStyleInfo(string? name)
    {
        if (string.IsNullOrEmpty(name))
            return null;
        if (m_StyleInfos.TryGetValue(name, out var known))
            return known;
        return cfgStyleConfig?.styleInfo.Find(style => style.name == name) is { } found ? m_StyleInfos[name] = new StyleInfo(found) : null;
    }

    /// <summary>
    /// Reads a colour: any first character, then two hexadecimal digits each for red, green, blue and alpha. A missing channel has its full value,
    /// and a wrong digit counts as F.
    /// </summary>
    public static Color GetColorByFFFormat(string? colorFormat, Color defColor)
    {
        if (string.IsNullOrEmpty(colorFormat))
            return defColor;
        return new Color(Channel(colorFormat, 0), Channel(colorFormat, 1), Channel(colorFormat, 2), Channel(colorFormat, 3));
    }

    private static float Channel(string colorFormat, int index)
    {
        int first = 1 + index * 2;
        return first + 1 < colorFormat.Length ? (YuloMath.HexToDecimal(colorFormat[first]) * 16 + YuloMath.HexToDecimal(colorFormat[first + 1])) / 255f : 1;
    }

    public override void ClearConfig()
    {
        m_CfgStyleConfig = null;
        m_StyleInfos.Clear();
    }
}
