/*
 * Derives the size of a target rectangle from its own, separately for each axis. Enabling, a
 * change of its own rectangle and the setters all lead to ReFresh, which runs SetLayout for both
 * axes and then marks the target for a layout rebuild. Writing a public field doesn't trigger
 * this, so call ReFresh afterwards.
 */
using Engine.UI;

namespace Client.UI;

/// <summary>Keeps another rectangle larger than its own by a margin, for example the background of a text.</summary>
[NeedsTransform(typeof(RectTransform))]
public sealed class YuloRectFitter : Component, ILayoutSelfController
{
    /// <summary>
    /// Unconstrained leaves the target's size on that axis alone. PreferredSize takes this
    /// rectangle's current size, despite the name.
    /// </summary>
    public enum FitMode { Unconstrained, PreferredSize }

    [Authored] public RectTransform? m_TargetRect;
    [Authored] public float m_OffSetX;
    [Authored] public float m_OffSetY;

    /// <summary>The minimum size; 0 for none.</summary>
    [Authored] public float m_MinWidth;
    [Authored] public float m_MinHeight;

    [Authored] private FitMode m_HorizontalFit;
    [Authored] private FitMode m_VerticalFit;

    public RectTransform rectTransform => (RectTransform)Transform;

    public FitMode horizontalFit
    {
        get => m_HorizontalFit;
        set
        {
            m_HorizontalFit = value;
            ReFresh();
        }
    }

    public FitMode verticalFit
    {
        get => m_VerticalFit;
        set
        {
            m_VerticalFit = value;
            ReFresh();
        }
    }

    public void ReFresh()
    {
        SetLayout(0);
        SetLayout(1);
        // The sizes above are set even while the component is inactive; only the rebuild request
        // depends on this.
        if (IsActiveAndEnabled)
            LayoutRebuild.Mark(m_TargetRect.OrNull());
    }

    public (float Offset, float Width) GetMinWidthAndOffset() => (m_OffSetX, m_MinWidth);

    public (float Offset, float Height) GetMinHeightAndOffset() => (m_OffSetY, m_MinHeight);

    /// <summary>Sets margin and minimum size. A negative number leaves that value unchanged.</summary>
    public void SetMinWidthAndOffset(float offsetX, float width)
    {
        (m_OffSetX, m_MinWidth) = (offsetX < 0 ? m_OffSetX : offsetX, width < 0 ? m_MinWidth : width);
        ReFresh();
    }

    public void SetMinHeightAndOffset(float offsetY, float height)
    {
        (m_OffSetY, m_MinHeight) = (offsetY < 0 ? m_OffSetY : offsetY, height < 0 ? m_MinHeight : height);
        ReFresh();
    }

    public void SetLayout(int axis)
    {
        var (mode, offset, least) = axis == 0 ? (m_HorizontalFit, m_OffSetX, m_MinWidth) : (m_VerticalFit, m_OffSetY, m_MinHeight);
        if (mode == FitMode.Unconstrained || !m_TargetRect.IsAlive())
            return;
        // The offset is added once, so 20 makes the target 20 wider in total, not on each side.
        // The minimum applies to that sum: with a minimum of 120, width 80 gives 120 and width 150
        // gives 170.
        float size = rectTransform.Rect.Size[axis] + offset;
        m_TargetRect.SetSize(axis, least > 0 ? MathF.Max(size, least) : size);
    }

    protected override void OnEnabled() => ReFresh();

    protected override void OnRectChanged() => ReFresh();

    protected override void OnDisabled() => LayoutRebuild.Mark(m_TargetRect.OrNull());
}
