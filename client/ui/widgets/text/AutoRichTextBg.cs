using Engine.UI;

namespace Client.UI;

/// <summary>A background that stays a margin wider than a label.</summary>
public sealed class AutoRichTextBg : Component
{
    [Authored] public Label? text;

    /// <summary>The label's width at which the margin is <see cref="addLength"/>; 0 for a margin that does not grow.</summary>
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
