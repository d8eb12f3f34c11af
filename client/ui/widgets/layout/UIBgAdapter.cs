using System.Numerics;

namespace Client.UI;

/// <summary>Enlarges a background on screens that are wider or higher than designed. Its proportions stay.</summary>
public sealed class UIBgAdapter : BackgroundAdapter
{
    public enum EBgAdapterType { Width, Height, All }

    [Authored] public int m_SrcWidth = 1920;
    [Authored] public int m_SrcHeight = 1080;
    [Authored] public EBgAdapterType m_Type;

    protected override Vector2? FindSize(float screenAspect) => new Vector2(m_SrcWidth, m_SrcHeight) * m_Type switch
    {
        EBgAdapterType.Width when m_SrcWidth > 0 => MathF.Max(screenAspect * m_SrcHeight / m_SrcWidth, 1),
        EBgAdapterType.Height => AutoUIScale.s_HeightScale,
        _ => 1,
    };
}
