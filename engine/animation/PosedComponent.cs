using System.Numerics;

namespace Engine.Animation;

/// <summary>The base of the components that play clips. <see cref="AnimationSystem"/> updates all of them together.</summary>
public abstract class PosedComponent : Component
{
    private PosedTree? _tree;

    /// <summary>The last events of the states or clips that were removed in this frame. They are called together with the other events.</summary>
    private protected readonly List<ClipEvent> LastEvents = [];

    internal PosedTree Tree => _tree ??= new PosedTree(Owner);

    protected internal override void OnEnabled() => AnimationSystem.Add(this);

    protected internal override void OnDisabled() => AnimationSystem.Remove(this);

    /// <summary>Advances the time. Runs on the main thread. Returns false when there is nothing to show in this frame.</summary>
    internal abstract bool Advance(float delta);

    /// <summary>Calculates the pose and applies it to the bones. Can run on any thread if <see cref="PosedTree.FitsAnyThread"/> is true.</summary>
    internal abstract void Pose();

    /// <summary>Sets the values of components, applies root motion and calls events. Runs on the main thread.</summary>
    internal abstract void Finish();

    /// <summary>The place of a bone relative to this object, without any animation.</summary>
    public (Vector3 Position, Quaternion Rotation) AtRest(Transform bone) => Tree.AtRest(bone);

    /// <summary>
    /// Call this before moving a bone by code. Otherwise the new place would be taken for the bone's original place when a clip first moves the bone.
    /// </summary>
    public void RememberRest(Transform bone) => Tree.Remember(bone);

    /// <summary>
    /// Advances the animation by some seconds and shows the result immediately. With 0 it shows the changes made since the last frame.
    /// </summary>
    public virtual void Evaluate(float seconds = 0)
    {
        if (!Advance(seconds))
            return;
        Pose();
        Finish();
    }

    /// <summary>Returns the index at which this object's events begin.</summary>
    private protected int BeginEvents()
    {
        int from = ClipEvents.Due.Count;
        ClipEvents.Due.AddRange(LastEvents);
        LastEvents.Clear();
        return from;
    }

    private protected void CallEvents(List<ClipEvent> events, int from)
    {
        // The called method may evaluate this or another object, which uses the end of the same list.
        int to = events.Count;
        for (int i = from; i < to && this.IsAlive(); i++)
            Owner.CallMethod(events[i].Method, events[i].Argument);
        events.RemoveRange(from, to - from);
    }
}
