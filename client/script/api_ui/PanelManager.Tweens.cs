using System.Numerics;
using Engine.Animation;
using Engine.Scripting;

namespace Client.Script;

/// <summary>
/// The animations ("tweens") that are part of a panel's template. A script first looks up a tween, which returns its id, and then uses that id in the
/// other calls.
/// </summary>
public partial class PanelManager
{
    /// <summary>
    /// Registers the first tween of a kind on a child object, or on the panel itself when the name is empty.
    /// Returns its id, or -1 when there is none.
    /// </summary>
    public static int GetDOTweenAnimation(PanelAddress panel, int type, string? subnode) => FindTween(panel, subnode, tween => tween.Kind == (TweenKind)type);

    public static int GetDOTweenAnimationByID(PanelAddress panel, string? id, string? subnode) => FindTween(panel, subnode, tween => tween.Id == (id ?? ""));

    public static void DOTweenAnimationPlay(int pid, int compid) => TweenAt(pid, compid)?.Play();

    public static void DOTweenAnimationRestart(WidgetAddress tween) => tween.Tween?.Restart();

    /// <summary>Restarts all tweens with this text id, in all panels.</summary>
    public static void DOTweenAnimationRestartByID(int pid, int compid, string? id)
    {
        if (TweenAt(pid, compid) is not { } addressed)
            return;
        // If its object has never been shown, the tween isn't registered in the scene yet, so it is created here.
        if (addressed.Tween == null && addressed.Id == id)
            addressed.CreateTween();
        TweenComponent.RestartAll(id ?? "");
    }

    public static void DOTweenAnimationPlayForward(WidgetAddress tween) => tween.Tween?.PlayForwards();

    public static void DOTweenAnimationPlayBackwards(WidgetAddress tween) => tween.Tween?.PlayBackwards();

    public static void DOTweenAnimationRewind(WidgetAddress tween) => tween.Tween?.Rewind();

    public static void DOTweenAnimationPause(WidgetAddress tween) => tween.Tween?.Pause();

    public static void DOTweenAnimationKill(WidgetAddress tween)
    {
        tween.Tween?.Rewind();
        tween.Tween?.Kill();
    }

    /// <summary>Creates the tween again from its current settings and plays it.</summary>
    public static void DOTweenAnimationCommitChangeAndRestart(WidgetAddress tween)
    {
        if (tween.Tween is not { } found)
            return;
        MakeAnew(found);
        if (found.IsValid)
            found.Play();
    }

    public static void DOComplete(WidgetAddress tween) => tween.Tween?.Complete();

    public static void DOComplete(LuaBehaviour? behaviour, int compid) => behaviour?.GetDOTweenAnimationById(compid)?.Complete();

    /// <summary>Takes effect when the tween is next created.</summary>
    public static void DOTweenAnimationDelay(int pid, int compid, float delay) => TweenAt(pid, compid)?.Delay = delay;

    public static void DOTweenAnimationDelay(int pid, int subpid, int compid, int delay) => new WidgetAddress(pid, subpid, compid).Tween?.Delay = delay;

    /// <summary>Adds functions for the tween's events. They are called with the number of the panel or part.</summary>
    public static void SetOnStart(WidgetAddress tween, ScriptFunction? func) => Tell(tween.Tween?.WhenStarted, func, tween.PanelIndex);

    public static void SetOnComplete(WidgetAddress tween, ScriptFunction? func) => Tell(tween.Tween?.WhenCompleted, func, tween.PanelIndex);

    public static void SetOnRewind(WidgetAddress tween, ScriptFunction? func) => Tell(tween.Tween?.WhenRewound, func, tween.PanelIndex);

    /// <summary>Sets a new end position for a local movement. The movement isn't started.</summary>
    public static void SetTweenMoveEndPosition(WidgetAddress tween, float x, float y, float z)
    {
        if (tween.Tween is not { Kind: TweenKind.LocalMove } move)
            return;
        move.EndValue = new Vector3(x, y, z);
        MakeAnew(move);
    }

    /// <summary>The same with a screen position. The element keeps its depth.</summary>
    public static void SetTweenMoveEndScreenPosition(WidgetAddress tween, float x, float y, float z)
    {
        if (tween.Tween is not { Kind: TweenKind.LocalMove } move || !UIPointer.TryGetLocalPosition(new Vector2(x, y), move.Transform, out var end))
            return;
        MakeAnew(move);
        move.EndValue = move.IsRelative ? end - move.Transform.LocalPosition : end;
    }

    public static void SetTweenMoveEndPositionNoKill(WidgetAddress tween)
    {
        if (tween.Tween is not { Kind: TweenKind.Move or TweenKind.LocalMove } move)
            return;
        move.Rewind();
        move.CreateTween();
    }

    public static void SetTweenMoveEndPositionDORewind(WidgetAddress tween, bool isRewind, float x, float y, float z)
    {
        if (tween.Tween is not { } found)
            return;
        found.EndValue = new Vector3(x, y, z);
        if (isRewind)
            found.Rewind();
        found.Kill();
        found.CreateTween();
    }

    /// <summary>Changes end and duration. A tween that is already running continues to its old end.</summary>
    public static void DOTweenMoveSetEndParam(WidgetAddress tween, float duration, float x, float y, float z)
    {
        if (tween.Tween is not { } found)
            return;
        found.EndValue = new Vector3(x, y, z);
        found.Duration = duration;
        found.CreateTween();
    }

    private static TweenAnimation? TweenAt(int pid, int compid) => new WidgetAddress(pid, compid).Tween;

    private static int FindTween(PanelAddress panel, string? subnode, Predicate<TweenAnimation> fits)
    {
        var tweens = ObjectCommonUtils.GetChildComponents<TweenAnimation>(panel.Behaviour?.Owner, subnode) ?? [];
        return Array.Find(tweens, fits) is { } found ? panel.Behaviour!.AddDOTweenAnimation(found) : -1;
    }

    private static void MakeAnew(TweenAnimation tween)
    {
        tween.Rewind();
        tween.Kill();
        tween.CreateTween();
    }

    private static void Tell(Signal? signal, ScriptFunction? func, int panel) => signal?.Add(() => func?.Call().With(panel).Run());
}
