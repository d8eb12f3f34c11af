/*
 * Merges the answers of an object's active layout elements into one size per axis, with Find
 * choosing among them. Min and Flexible turn "no answer" into 0, and Preferred is never below Min.
 */
namespace Engine.UI;

/// <summary>Combines what all components of an object say about its size.</summary>
public static class LayoutSizes
{
    public static float Min(RectTransform rect, int axis) => MathF.Max(0, Find(rect, axis, static (element, a) => element.MinSize(a)));

    public static float Preferred(RectTransform rect, int axis)
        => MathF.Max(Min(rect, axis), Find(rect, axis, static (element, a) => element.PreferredSize(a)));

    public static float Flexible(RectTransform rect, int axis) => MathF.Max(0, Find(rect, axis, static (element, a) => element.FlexibleSize(a)));

    /// <summary>
    /// A negative size counts as no answer and is skipped before the priority rises, so it can't
    /// hide lower priorities. Answers of 50 and 80 at priority 0 and -1 at priority 1 give 80.
    /// </summary>
    private static float Find(RectTransform rect, int axis, Func<ILayoutElement, int, float> ask)
    {
        float best = -1;
        int priority = int.MinValue;
        for (int i = 1; i < rect.Owner.ComponentCount; i++)
        {
            if (rect.Owner.GetComponentAt(i) is not ILayoutElement element || element is Component { IsActiveAndEnabled: false })
                continue;
            if (element.LayoutPriority < priority)
                continue;
            float size = ask(element, axis);
            if (size < 0)
                continue;
            best = element.LayoutPriority > priority ? size : MathF.Max(best, size);
            priority = element.LayoutPriority;
        }
        return best;
    }
}
