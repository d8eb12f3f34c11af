using Engine.UI;

namespace Client.UI;

/// <summary>A background that stays wider than a label by a margin.</summary>
public sealed class AutoRichTextBg : Component
{
    [Authored] public Label? text;

    /// <summary>
    /// The label width for which the margin is <see cref="addLength"/>; for other widths the margin changes in proportion. With 0 the margin is
    /// always the same.
    /// </summary>
    [Authored] public int initLength;
    [Authored] public int addLength;
    [Authored] public int minLength;

    protected override void OnUpdate()
    {
        if (!text.IsAlive() || Transform is not RectTransform rect)
            return;
        float width = text.RectTransform.Rect.Width;
        width += initLength != 0 ? width / initLength * addLength : addLength;
        rect.SetSize(0, minLength != 0 ? MathF.Max(width, minLength) : width);
    }
}
