/*
 * Turns collider changes into enter, stay and exit callbacks, once per fixed physics step.
 * NoteChange queues a collider; Run searches the trees around each queued one, and Compare checks
 * the result against its Touching list and records events. Callbacks run only after all comparing
 * is done, so game code can't alter the lists while they are being worked out.
 */
namespace Engine.Physics;

/// <summary>
/// Finds the colliders that enter and leave triggers. Only colliders that have changed since the last step are checked, so resting objects take no
/// time. An object that is placed inside a trigger counts as entering it.
/// </summary>
internal static class Triggers
{
    private static readonly List<Collider> s_changed = [];
    private static readonly List<Collider> s_found = [];
    private static readonly List<(Collider, Collider, Callbacks)> s_events = [];
    private static readonly List<(Collider, Collider)> s_staying = [];

    public static void NoteChange(Collider collider)
    {
        if (collider.IsWaitingForTriggers)
            return;
        collider.IsWaitingForTriggers = true;
        s_changed.Add(collider);
    }

    public static void Run()
    {
        // Reading these properties updates all moved colliders and registers their changes.
        ColliderTree solids = PhysicsWorld.Solids, zones = PhysicsWorld.TriggerZones;

        for (int i = 0; i < s_changed.Count; i++)
        {
            Collider collider = s_changed[i];
            collider.IsWaitingForTriggers = false;
            s_found.Clear();
            // A collider that has left its tree skips the search; with nothing found, Compare ends
            // all its contacts.
            if (collider.Leaf >= 0)
            {
                var search = new Search { Collider = collider };
                zones.Visit(in collider.Shape.Bounds, ref search);
                // Solids are searched only for triggers, so two solids never form a pair.
                if (collider.IsTrigger)
                    solids.Visit(in collider.Shape.Bounds, ref search);
            }
            Compare(collider);
        }
        // Cleared before any callback, so changes that callbacks cause are queued for the next
        // run.
        s_changed.Clear();

        // Compare has already removed the pairs that parted, so they get their exit without
        // another stay.
        for (int i = 0; i < s_staying.Count; i++)
            Tell(s_staying[i].Item1, s_staying[i].Item2, Callbacks.TriggerStay);

        foreach (var (one, other, callback) in s_events)
        {
            Tell(one, other, callback);

            // OnTriggerStay is called from the next step on.
            if (callback == Callbacks.TriggerEnter
                && (PhysicsCallbacks.Wants(one.Owner, Callbacks.TriggerStay) || PhysicsCallbacks.Wants(other.Owner, Callbacks.TriggerStay)))
                s_staying.Add((one, other));
        }
        s_events.Clear();
    }

    /// <summary>
    /// Touching is kept the same on both sides, so a pair is reported once even if both colliders
    /// changed. If A meets B, handling A adds each to the other's list; when B's turn comes, A is
    /// already there and is taken out of s_found. What remains in s_found after the first loop is
    /// new.
    /// </summary>
    private static void Compare(Collider collider)
    {
        // Runs backwards because RemoveAt shifts the later entries.
        for (int i = collider.Touching.Count - 1; i >= 0; i--)
        {
            Collider other = collider.Touching[i];
            if (s_found.Remove(other))
                continue;
            collider.Touching.RemoveAt(i);
            other.Touching.Remove(collider);
            // The pair was stored in the order of its enter event, which may be either one.
            s_staying.Remove((collider, other));
            s_staying.Remove((other, collider));
            s_events.Add((collider, other, Callbacks.TriggerExit));
        }

        foreach (Collider other in s_found)
        {
            collider.Touching.Add(other);
            other.Touching.Add(collider);
            s_events.Add((collider, other, Callbacks.TriggerEnter));
        }
    }

    private static void Tell(Collider one, Collider other, Callbacks callback)
    {
        PhysicsCallbacks.Tell(one.Owner, callback, other);
        PhysicsCallbacks.Tell(other.Owner, callback, one);
    }

    private struct Search : IColliderVisitor
    {
        public Collider Collider;

        public readonly void Visit(Collider other, ref float length)
        {
            // Colliders of the same object never trigger each other.
            if (other.Owner != Collider.Owner && ShapeCasts.Overlaps(in Collider.Shape, in other.Shape))
                s_found.Add(other);
        }
    }
}
