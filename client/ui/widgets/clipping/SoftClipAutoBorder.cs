using Engine.UI;

namespace Client.UI;

/// <summary>Placed on the content of a scroll view. It makes the mask's left and top edges soft only while some content is cut off there.</summary>
public sealed class SoftClipAutoBorder : Component
{
    [Authored] public SoftRectMask2D? mSoftRectMask2D;

    // The softness of the left and top edge where content is cut off. Authored, because in a copy of a scrolled list the mask's own edges may be hard
    // at that moment.
    [Authored] private float m_Left;
    [Authored] private float m_Top;

    protected override void OnStarted()
    {
        mSoftRectMask2D = mSoftRectMask2D.OrNull() ?? Owner.GetComponentInParent<SoftRectMask2D>();
        if (mSoftRectMask2D is { } mask)
            (m_Left, m_Top) = (MathF.Max(m_Left, mask.m_SoftClipL), MathF.Max(m_Top, mask.m_SoftClipT));
    }

    protected override void OnUpdate()
    {
        if (mSoftRectMask2D.OrNull() is not { } mask || Transform is not RectTransform content)
            return;
        bool hasChanged = Follow(ref mask.m_SoftClipL, m_Left, -content.AnchoredPosition.X);
        hasChanged |= Follow(ref mask.m_SoftClipT, m_Top, content.AnchoredPosition.Y);
        if (!hasChanged)
            return;
        mask.Refresh();
        mask.RefreshClippable();
    }

    /// <param name="scrolled">How far the content extends beyond the edge; negative while there is a gap between them.</param>
    private static bool Follow(ref float edge, float soft, float scrolled)
    {
        float wanted = scrolled > SoftEdges.Tolerance || scrolled < -soft ? soft : SoftEdges.Hard;
        if (soft <= SoftEdges.Hard + SoftEdges.Tolerance || edge == wanted)
            return false;
        edge = wanted;
        return true;
    }
}
