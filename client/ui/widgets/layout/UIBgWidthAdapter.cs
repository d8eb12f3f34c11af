using System.Numerics;

namespace Client.UI;

/// <summary>Enlarges a picture when the screen is wider than it. Its proportions stay.</summary>
public sealed class UIBgWidthAdapter : BackgroundAdapter
{
    [Authored] public float m_ResWidth = 1920;
    [Authored] public float m_ResHeight = 1080;
    [Authored] public float m_SrcWidth;
    [Authored] public float m_SrcHeight;

    protected override Vector2? FindSize(float screenAspect) => m_SrcWidth <= 0 || AutoUIScale.s_HeightScale > 1
        ? null
        : new Vector2(m_SrcWidth, m_SrcHeight) * MathF.Max(1, m_ResHeight * screenAspect / m_SrcWidth);
}
