using System.Numerics;
using Engine.UI;

namespace Client.UI;

/// <summary>Sizes a background when it shows, and again whenever the window takes another size.</summary>
public abstract class BackgroundAdapter : Component
{
    /// <summary>None for its own.</summary>
    [Authored] public RectTransform? m_RectTran;

    private (Vector2 Screen, float HeightScale) m_Seen;

    public void RefreshAdapter()
    {
        m_Seen = (Canvases.ScreenSize, AutoUIScale.s_HeightScale);
        if (m_Seen.Screen.Y > 0 && FindSize(m_Seen.Screen.X / m_Seen.Screen.Y) is { } size)
            (m_RectTran.OrNull() ?? Transform as RectTransform)?.SizeDelta = size;
    }

    /// <summary>Null leaves the size as it is.</summary>
    protected abstract Vector2? FindSize(float screenAspect);

    protected override void OnEnabled() => RefreshAdapter();

    protected override void OnUpdate()
    {
        if (m_Seen != (Canvases.ScreenSize, AutoUIScale.s_HeightScale))
            RefreshAdapter();
    }
}
