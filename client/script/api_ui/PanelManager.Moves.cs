using System.Numerics;
using Engine.Scripting;
using Engine.UI;

namespace Client.Script;

/// <summary>Movement paths that are part of a panel's template, and movements that scripts start directly.</summary>
public partial class PanelManager
{
    /// <summary>
    /// Registers the first path on a child object, or on the panel itself when the name is empty. Returns its id, or -1 when there is none.
    /// </summary>
    public static int GetDOTweenPath(PanelAddress panel, string? subnode) =>
        ObjectCommonUtils.GetChildComponent<Engine.Animation.TweenPath>(panel.Behaviour?.Owner, subnode) is { } path ? panel.Behaviour!.AddDOTweenPath(path) : -1;

    /// <summary>Plays the path from the object's current position.</summary>
    public static void DOTweenPathPlay(WidgetAddress path, float delay)
    {
        if (path.TweenPath is not { } found)
            return;
        found.Delay = delay;
        found.RestartFromHere();
    }

    public static void SetTweenPathOnStart(WidgetAddress path, ScriptFunction? func) => Tell(path.TweenPath?.WhenStarted, func, path.PanelIndex);

    public static void SetTweenPathOnComplete(WidgetAddress path, ScriptFunction? func) => Tell(path.TweenPath?.WhenCompleted, func, path.PanelIndex);

    /// <summary>Adds a screen position to the end of the path. The element keeps its depth.</summary>
    public static void SetTweenPathDesPosition(WidgetAddress path, float x, float y, float z)
    {
        if (path.TweenPath is not { } found)
            return;
        var point = new Vector2(x, y);
        if (found.IsLocal ? UIPointer.TryGetLocalPosition(point, found.Transform, out var end) : UIPointer.TryGetWorldPoint(point, found.Transform, out end))
            found.Waypoints.Add(end);
    }

    public static void SetCanvasGroupAlpha(WidgetAddress rect, float value)
    {
        if (rect.Rect?.GetComponent<CanvasGroup>() is not { } group)
            return;
        Tweens.CompleteAll(group, tells: false);
        group.Alpha = value;
    }

    /// <summary>Fades to the given alpha, starting at 1 minus that value.</summary>
    public static void DOPlayAlphaGroup(WidgetAddress rect, float endValue, float showTime, float showDelay)
    {
        if (rect.Rect?.GetComponent<CanvasGroup>() is not { } group)
            return;
        Tweens.CompleteAll(group, tells: false);
        group.Alpha = 1 - endValue;
        Tweens.Float(group.Alpha, endValue, showTime, alpha => SetIfAlive(group, alpha)).Delay(showDelay).For(group);
    }

    /// <summary>Moves the element at constant speed to a local position.</summary>
    public static void DOPlayLocalMove(WidgetAddress rect, float duration, float x, float y, float z)
    {
        if (rect.Rect is not { } found)
            return;
        Tweens.CompleteAll(found, tells: false);
        Tweens.Vector(found.LocalPosition, new Vector3(x, y, z), duration, place => SetIfAlive(found, place)).Ease(Ease.Linear).For(found);
    }

    public static void DOPlayEnd(WidgetAddress rect)
    {
        if (rect.Rect is { } found)
            Tweens.CompleteAll(found, tells: false);
    }

    /// <summary>
    /// Calls the function with values from 0 to 1 over the given time. It isn't connected to a panel, so closing a panel doesn't stop it.
    /// </summary>
    public static void DoTween(float duration, ScriptFunction? onTween, int EaseType = Ease.Linear, ScriptFunction? onComplete = null) =>
        Tweens.Float(0, 1, duration, value => onTween?.Call().With(value).Run()).Ease(EaseType).OnComplete(() => onComplete?.Call().Run());

    // The panel may be destroyed before the movement ends.
    private static void SetIfAlive(CanvasGroup group, float alpha)
    {
        if (group.IsAlive())
            group.Alpha = alpha;
    }

    private static void SetIfAlive(RectTransform rect, Vector3 place)
    {
        if (rect.IsAlive())
            rect.LocalPosition = place;
    }
}
