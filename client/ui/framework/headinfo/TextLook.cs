using Engine.UI;
using R5.UI;

namespace Client.UI;

/// <summary>A text together with its gradient and outline, which are set by a style.</summary>
internal sealed class TextLook(Label label)
{
    private readonly YuloGradient? m_Gradient = label.GetComponent<YuloGradient>();
    private readonly Outline? m_Outline = label.GetComponent<Outline>();

    public Label Label => label;

    /// <summary>Sets the font, the colour and the style. Without a style, the size, gradient and outline stay as they are.</summary>
    public void Apply(Font? font, Color color, StyleInfo? style)
    {
        if (font != null)
            label.Font = font;
        label.Color = color;
        if (style == null)
            return;
        if (style.size >= 1)
            label.FontSize = style.size;
        SetGradient(style.isOpenGradient, style.upColor, style.downColor);
        SetOutline(style.isOutLine, style.outLineColor, style.outLineWidth);
    }

    public void SetGradient(bool isActive, Color top, Color bottom)
    {
        m_Gradient?.Enabled = isActive;
        if (m_Gradient != null && isActive)
            (m_Gradient.TopColor, m_Gradient.BottomColor) = (top, bottom);
    }

    public void SetOutline(bool isActive, Color color, int outLineWidth)
    {
        m_Outline?.Enabled = isActive;
        if (m_Outline == null || !isActive)
            return;
        (m_Outline.OutlineColor, m_Outline.OutlineWidth) = (color, outLineWidth);
        m_Outline.FreshMaterial();
    }
}
