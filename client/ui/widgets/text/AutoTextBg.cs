using Engine.UI;

namespace Client.UI;

/// <summary>
/// A background that fits its text. It grows in width with the text up to <see cref="MaxWidth"/>; then the text
/// wraps and the background grows in height.
/// </summary>
public sealed class AutoTextBg : Component
{
    [Authored] public int MaxWidth = 500;

    private Label? text;
    private ContentSizeFitter? sizeFitter;
    private bool? isOverMax;
    private float m_LineHeight;

    protected override void OnEnabled()
    {
        text = ObjectCommonUtils.GetChildComponent<Label>(Owner, "content");
        sizeFitter = GetComponent<ContentSizeFitter>();
    }

    protected override void OnUpdate()
    {
        if (!text.IsAlive() || text.Text.Length == 0)
            return;
        bool wraps = text.PreferredWidth > MaxWidth;
        if (wraps == isOverMax)
            return;

        var background = (RectTransform)Transform;
        if (wraps)
        {
            m_LineHeight = background.Rect.Height;
            var padding = GetComponent<LayoutGroup>()?.Padding ?? default;
            background.SetSize(0, MaxWidth + padding.X + padding.Z);
            text.RectTransform.SetSize(0, MaxWidth);
        }
        else if (isOverMax == true)
        {
            background.SetSize(1, m_LineHeight);
        }
        isOverMax = wraps;
        sizeFitter?.HorizontalFit = wraps ? FitMode.Unconstrained : FitMode.PreferredSize;
        sizeFitter?.VerticalFit = wraps ? FitMode.PreferredSize : FitMode.Unconstrained;
    }
}
