using System.Numerics;
using Engine.UI;

namespace Client.UI;

/// <summary>Sizes a background when it shows, and again whenever the window takes another size.</summary>
public abstract class BackgroundAdapter : Component
{
    /// <summary>None for its own.</summary>
    [Authored] public RectTransform? m_RectTran;

    private (Vector2 Screen, float HeightScale) m_Seen;

    /// <summary>The size that it had before this changed it.</summary>
    private Vector2? m_OwnSize;

    public void RefreshAdapter()
    {
        m_Seen = (Canvases.ScreenSize, AutoUIScale.s_HeightScale);
        if (m_Seen.Screen.Y <= 0 || (m_RectTran.OrNull() ?? Transform as RectTransform) is not { } rect)
            return;
        if (FindSize(m_Seen.Screen.X / m_Seen.Screen.Y) is { } size)
        {
            m_OwnSize ??= rect.SizeDelta;
            rect.SizeDelta = size;
        }
        else if (m_OwnSize is { } own)
        {
            (rect.SizeDelta, m_OwnSize) = (own, null);
        }
    }

    /// <summary>Null for the size that it has of its own.</summary>
    protected abstract Vector2? FindSize(float screenAspect);

    protected override void OnEnabled() => RefreshAdapter();

    protected override void OnUpdate()
    {
        if (m_Seen != (Canvases.ScreenSize, AutoUIScale.s_HeightScale))
            RefreshAdapter();
    }
}
