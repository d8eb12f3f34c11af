/*
 * Takes an animator through a frame in three steps. Advance moves times and fades, drops covered
 * states and takes transitions; Pose samples the layers into _pose and writes the bones; Finish
 * applies the other values, root motion and events. Pose needs the bindings and masks that Advance
 * has refreshed, and does nothing while _isSeen is false.
 */
using System.Numerics;

namespace Engine.Animation;

// What happens in each frame.
public sealed partial class Animator
{
    /// <summary>
    /// One pair per thread, because several animators can be posed on workers at the same time.
    /// </summary>
    [ThreadStatic] private static Pose? t_layer, t_state;

    private readonly Pose _pose = new();

    internal override bool Advance(float delta)
    {
        var layers = Layers;
        if (layers.Length == 0)
            return false;
        _isSeen = CullingMode == CullingMode.AlwaysAnimate || !_wasPosed || IsInView();
        if (!_isSeen && CullingMode == CullingMode.CullCompletely)
            return false;

        LastEvents.Clear();
        delta *= Math.Max(Speed, 0);
        foreach (var layer in layers)
            Advance(layer, delta);
        foreach (var layer in layers)
            layer.RefreshMask(Tree);
        return true;
    }

    private void Advance(LayerPlayback layer, float delta)
    {
        if (layer.Count == 0)
            return;
        float speed = layer.Layer.SpeedParameter.Length == 0 ? 1 : Math.Max(GetFloat(layer.Layer.SpeedParameter), 0);
        foreach (ref var state in layer.States)
        {
            Refresh(ref state);
            state.TimeBefore = state.Time;
            if (state.IsFresh)
            {
                state.IsFresh = false;
                continue;
            }
            // The fade runs in seconds scaled by the animator's Speed alone; the speeds of layer
            // and state affect only Time. Time counts clip lengths: 0.1 seconds of a 2-second clip
            // at speed 1 add 0.05.
            state.Faded += delta;
            if (state.Clip is { Length: > 0 } clip)
                state.Time += delta * speed * state.State.Speed / clip.Length;
            else
                state.Time = Math.Max(state.Time, 1) + delta; // Nothing to play is over at once.
        }
        int covered = layer.CoveredCount;
        foreach (ref readonly var state in layer.States[..covered])
            CollectLast(layer, state);
        layer.DropFirst(covered);
        if (!layer.IsFading)
            TakeTransition(layer);
    }

    /// <summary>The state is removed now, so an event exactly at its current time must be included.</summary>
    private void CollectLast(LayerPlayback layer, in StatePlayback state)
    {
        // Collect leaves out an event exactly at the end of a step. Without looping, the end is
        // therefore raised to the next larger number, so an event at 1 is found when Time is
        // exactly 1.
        if (layer.Weight > 0 && state.Clip is { } clip)
            ClipEvents.Collect(clip, state.TimeBefore, clip.Loops ? state.Time : Math.BitIncrement(state.Time), LastEvents);
    }

    // While a state plays, its clip can be replaced, and the clip's curves can change.
    private void Refresh(ref StatePlayback state)
    {
        var clip = (state.IsSucceeded ? state.Clip : _controller!.ClipOf(state.State)).OrNull();
        if (clip == state.Clip && state.Binding?.Tracks == clip?.Tracks)
            return;
        state.Clip = clip;
        state.Binding = clip == null ? null : Tree.Bind(clip);
    }

    private void TakeTransition(LayerPlayback layer)
    {
        ref var current = ref layer.Current;
        foreach (var transition in current.State.Transitions)
        {
            // With AfterPart at 0 or more, conditions are optional. Below 0, a transition without
            // conditions is skipped, as it would otherwise fire at once.
            if (transition.AfterPart >= 0 ? current.Time < transition.AfterPart : transition.Conditions.Count == 0)
                continue;
            if (!AllHold(transition.Conditions) || FindState(layer.Layer, HashOf(transition.To)) is not { } next)
                continue;
            if (transition.Seconds <= 0)
                CollectLast(layer, current);
            layer.Play(next, 0, transition.Seconds);
            // The loop in Advance has already passed, so the new state gets its clip and binding
            // here, in time for this frame's Pose. If IsFresh stayed set, the next Advance would
            // hold the state at its start for another frame.
            Refresh(ref layer.Current);
            layer.Current.IsFresh = false;
            return;
        }
    }

    private bool AllHold(List<ControllerCondition> conditions)
    {
        foreach (var condition in conditions)
            if (!condition.Holds(GetFloat(condition.Parameter)))
                return false;
        return true;
    }

    internal override void Pose()
    {
        if (!_isSeen)
            return;

        _wasPosed = true;
        // Starting from the rest pose brings back whatever no clip moves, instead of keeping last
        // frame's place.
        _pose.CopyFrom(Tree.RestBones, Tree.RestValues);
        for (int i = 0; i < _layers.Length; i++)
            if (i == 0 || _layers[i].Weight > 0)
                AddLayer(_layers[i], i == 0 ? 1 : _layers[i].Weight);
        Tree.ApplyBones(_pose);
    }

    private void AddLayer(LayerPlayback layer, float weight)
    {
        if (weight >= 1 && !layer.IsFading)
        {
            foreach (ref var only in layer.States)
                only.Binding?.Sample(only.ClipTime(only.Time), _pose, layer.Allowed);
            return;
        }

        // Begins with the pose of the layers below, which stays visible in everything that the state doesn't move.
        var mixed = t_layer ??= new Pose();
        var single = t_state ??= new Pose();
        mixed.CopyFrom(_pose);
        // The first state is sampled into the mix itself. Each later one starts from a new copy of
        // the layers below, and the mix then moves towards it by its smoothed fade: a FadePart of
        // 0.25 counts as about 0.16, 0.5 as 0.5.
        for (int i = 0; i < layer.States.Length; i++)
        {
            ref var state = ref layer.States[i];
            var into = i == 0 ? mixed : single;
            if (i > 0)
                single.CopyFrom(_pose);
            state.Binding?.Sample(state.ClipTime(state.Time), into, layer.Allowed);
            if (i > 0)
                mixed.MoveTo(single, Smooth(state.FadePart));
        }
        _pose.MoveTo(mixed, weight);
    }

    private static float Smooth(float t) => t * t * (3 - 2 * t);

    internal override void Finish()
    {
        Tree.ApplyValues(_pose.Values);
        if (ApplyRootMotion)
            Walk();

        // Due is shared by all animators; from marks where this one's events begin.
        int from = BeginEvents();
        foreach (var layer in _layers)
            if (layer.Weight > 0)
                foreach (ref var state in layer.States)
                    if (state.Clip != null)
                        ClipEvents.Collect(state.Clip, state.TimeBefore, state.Time, ClipEvents.Due);
        if (ClipEvents.Due.Count > from)
            CallEvents(ClipEvents.Due, from);
    }

    private void Walk()
    {
        if (_layers.Length == 0)
            return;
        var step = RootStep.None;
        foreach (ref var state in _layers[0].States)
            step = RootStep.Mix(step, RootStep.Of(state), state.FadePart);
        if (step == RootStep.None)
            return;

        // The step is relative to the object before this frame's turn, so the old rotation is used
        // for the move. With scale 2 and a quarter turn about y, a move of (0, 0, 1) becomes (2,
        // 0, 0).
        var (rotation, scale) = (Transform.LocalRotation, Transform.LocalScale);
        Transform.LocalPosition += Vector3.Transform(step.Move * scale, rotation);
        Transform.LocalRotation = Quaternion.Normalize(rotation * step.Turn);
    }
}
