namespace Engine.UI;

/// <summary>Recalculates layouts that were marked, once per frame. It can also recalculate a single one immediately.</summary>
public static class LayoutRebuild
{
    private static List<RectTransform> s_marked = [];
    private static List<RectTransform> s_running = [];
    private static RectTransform? s_current;

    /// <summary>Marks all layouts that depend on a rectangle. They are recalculated before the next drawing.</summary>
    public static void Mark(RectTransform? rect)
    {
        if (!rect.IsAlive() || rect.Owner.IsTemplate)
            return;

        // Changes that the running layout makes itself need no further layout.
        if (s_current != null && rect.IsBelow(s_current))
            return;

        // A layout group depends on the sizes of its children, so the topmost one in a chain of groups is marked.
        var top = rect;
        while (top.ParentRect is { } parent && HasController<ILayoutGroup>(parent))
            top = parent;
        if ((top != rect || HasController<ILayoutController>(rect)) && !s_marked.Contains(top))
            s_marked.Add(top);
    }

    private static bool HasController<T>(RectTransform rect) where T : class
    {
        for (int i = 1; i < rect.Owner.ComponentCount; i++)
            if (rect.Owner.GetComponentAt(i) is T and Component { IsActiveAndEnabled: true })
                return true;
        return false;
    }

    internal static void Run()
    {
        if (s_marked.Count == 0)
            return;
        (s_marked, s_running) = (s_running, s_marked);
        foreach (var rect in s_running)
            if (rect.IsAlive())
                TryNow(rect);
        s_running.Clear();
    }

    /// <summary>
    /// Immediately recalculates the marked layouts above and below a rectangle. For code that needs a final size within this frame.
    /// </summary>
    public static void Settle(RectTransform rect)
    {
        for (int i = s_marked.Count - 1; i >= 0; i--)
        {
            var marked = s_marked[i];
            if (!marked.IsAlive() || !marked.IsBelow(rect) && !rect.IsBelow(marked))
                continue;
            s_marked.RemoveAt(i);
            TryNow(marked);
            i = Math.Min(i, s_marked.Count);
        }
    }

    private static void TryNow(RectTransform rect)
    {
        try
        {
            Now(rect);
        }
        catch (Exception exception)
        {
            Log.Exception(exception, $"{rect.Owner.Path}: the layout failed");
        }
    }

    /// <summary>Immediately recalculates the layout of a rectangle and everything below it.</summary>
    public static void Now(RectTransform rect)
    {
        var outer = s_current;
        s_current = rect;
        try
        {
            for (int axis = 0; axis < 2; axis++)
            {
                CalculateInput(rect, axis);
                SetLayout(rect, axis);
            }
        }
        finally
        {
            s_current = outer;
        }
    }

    // Children come first, because groups add up the sizes of their children.
    private static void CalculateInput(RectTransform rect, int axis)
    {
        if (!rect.Owner.IsActive)
            return;
        for (int i = 0; i < rect.ChildCount; i++)
            if (rect.GetChild(i) is RectTransform child)
                CalculateInput(child, axis);
        for (int i = 1; i < rect.Owner.ComponentCount; i++)
            if (rect.Owner.GetComponentAt(i) is ILayoutElement element and Component { IsActiveAndEnabled: true })
                element.CalculateInput(axis);
    }

    // Parents come first. Each object sets its own size before it arranges its children.
    private static void SetLayout(RectTransform rect, int axis)
    {
        if (!rect.Owner.IsActive)
            return;
        for (int i = 1; i < rect.Owner.ComponentCount; i++)
            if (rect.Owner.GetComponentAt(i) is ILayoutSelfController controller and Component { IsActiveAndEnabled: true })
                controller.SetLayout(axis);
        for (int i = 1; i < rect.Owner.ComponentCount; i++)
            if (rect.Owner.GetComponentAt(i) is ILayoutController controller and not ILayoutSelfController and Component { IsActiveAndEnabled: true })
                controller.SetLayout(axis);
        for (int i = 0; i < rect.ChildCount; i++)
            if (rect.GetChild(i) is RectTransform child)
                SetLayout(child, axis);
    }
}
