/*
 * Reads a text style from its configuration record at each access and keeps no copies; a record
 * without a font gives size 24, white colours, no gradient and no outline.
 */
namespace Client.UI;

/// <summary>One style of a text. Fields that its record leaves out have default values.</summary>
public sealed class StyleInfo(CfgStyleInfo m_CfgStyleInfo)
{
    private CfgFont? Font => m_CfgStyleInfo.font;

    public string fontName => Font?.name ?? "";

    public int size => Font?.size ?? 24;

    public Color color => StyleConfigManager.GetColorByFFFormat(Font?.color, Color.White);

    /// <summary>
    /// One colour is enough: with only upColor set, this is true and downColor is white.
    /// </summary>
    public bool isOpenGradient => Font is { upColor.Length: > 0 } or { downColor.Length: > 0 };

    public Color upColor => StyleConfigManager.GetColorByFFFormat(Font?.upColor, Color.White);

    public Color downColor => StyleConfigManager.GetColorByFFFormat(Font?.downColor, Color.White);

    public bool isOutLine => Font is { outLineColor.Length: > 0 };

    public Color outLineColor => StyleConfigManager.GetColorByFFFormat(Font?.outLineColor, Color.White);

    public int outLineWidth => Font?.outLineWidth ?? 1;
}
