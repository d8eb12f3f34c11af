/*
 * OnUpdate compares the title's preferred width and this object's own width with the last pair,
 * and calls UpdateAllLayout only when one of them differs.
 */
using Engine.UI;

namespace Client.UI;

/// <summary>Sizes the decorations on both sides of a title to fill the space that the title leaves.</summary>
[NeedsTransform(typeof(RectTransform))]
public sealed class UIDynamicTextLayout : Component
{
    [Authored] public Label? m_ShowText;
    [Authored] public RectTransform? m_LeftImage;
    [Authored] public RectTransform? m_RightImage;
    [Authored] public float m_Spacing;

    private (float Text, float Room) m_LastWidth;

    public RectTransform rectTrans => (RectTransform)Transform;

    public void UpdateAllLayout(float textWidth)
    {
        // With a room of 400, a text of 200 and a spacing of 10, each side gets 90; a text of 390
        // would give -5, so it becomes 0.
        float side = MathF.Max(0, (rectTrans.Rect.Width - textWidth) / 2 - m_Spacing);
        m_LeftImage.OrNull()?.SetSize(0, side);
        m_RightImage.OrNull()?.SetSize(0, side);
    }

    protected override void OnUpdate()
    {
        if (m_ShowText.OrNull()?.PreferredWidth is not { } width || m_LastWidth == (width, rectTrans.Rect.Width))
            return;
        m_LastWidth = (width, rectTrans.Rect.Width);
        UpdateAllLayout(width);
    }
}
