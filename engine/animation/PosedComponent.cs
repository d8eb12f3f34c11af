using System.Numerics;

namespace Engine.Animation;

/// <summary>A component that poses its object by clips. The animation step of the frame takes all of them on together.</summary>
public abstract class PosedComponent : Component
{
    private PosedTree? _tree;

    /// <summary>Events from the last step of what the present frame has dropped. They are called with those of what still plays.</summary>
    private protected readonly List<ClipEvent> LastEvents = [];

    internal PosedTree Tree => _tree ??= new PosedTree(Owner);

    protected internal override void OnEnabled() => AnimationSystem.Add(this);

    protected internal override void OnDisabled() => AnimationSystem.Remove(this);

    /// <summary>Moves the clocks. On the main thread. False when there is nothing to pose in this frame.</summary>
    internal abstract bool Advance(float delta);

    /// <summary>Works the pose out and applies it to the bones. On any thread, if the tree fits.</summary>
    internal abstract void Pose();

    /// <summary>Sets the members of components, walks and calls events. On the main thread.</summary>
    internal abstract void Finish();

    /// <summary>Where a bone stands in relation to this object before any clip has moved it.</summary>
    public (Vector3 Position, Quaternion Rotation) AtRest(Transform bone) => Tree.AtRest(bone);

    /// <summary>For who is about to move a bone by hand: clips that are first played afterwards must not take that place for the bone's own.</summary>
    public void RememberRest(Transform bone) => Tree.Remember(bone);

    /// <summary>Takes the animation on by some seconds at once and shows it; 0 shows what was asked for since the last frame.</summary>
    public virtual void Evaluate(float seconds = 0)
    {
        if (!Advance(seconds))
            return;
        Pose();
        Finish();
    }

    /// <summary>Where the events begin that this object finds from now on.</summary>
    private protected int BeginEvents()
    {
        int from = ClipEvents.Due.Count;
        ClipEvents.Due.AddRange(LastEvents);
        LastEvents.Clear();
        return from;
    }

    private protected void CallEvents(List<ClipEvent> events, int from)
    {
        // What is called may evaluate this or another object, which uses the end of the same list.
        int to = events.Count;
        for (int i = from; i < to && this.IsAlive(); i++)
            Owner.CallMethod(events[i].Method, events[i].Argument);
        events.RemoveRange(from, to - from);
    }
}
