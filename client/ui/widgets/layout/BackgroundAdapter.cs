using System.Numerics;
using Engine.UI;

namespace Client.UI;

/// <summary>Sets the size of a background when it is shown and whenever the window size changes.</summary>
public abstract class BackgroundAdapter : Component
{
    /// <summary>The rectangle to resize; the component's own when it is null.</summary>
    [Authored] public RectTransform? m_RectTran;

    private (Vector2 Screen, float HeightScale) m_Seen;

    /// <summary>The size that the rectangle had before this component changed it.</summary>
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

    /// <summary>The size for this aspect ratio; null to restore the original size.</summary>
    protected abstract Vector2? FindSize(float screenAspect);

    protected override void OnEnabled() => RefreshAdapter();

    protected override void OnUpdate()
    {
        if (m_Seen != (Canvases.ScreenSize, AutoUIScale.s_HeightScale))
            RefreshAdapter();
    }
}
