/*
 * Checks when a component is created, updated, marked as moved and gone. Build hangs a counting
 * component under an inactive parent; Play then activates, moves and destroys that parent in this
 * order, each step relying on the one before.
 */
using System.Collections;
using Engine;

namespace Watched;

/// <summary>Shows how objects come to life, move with their parents and go: the rules that lists and pools rely on.</summary>
public sealed class LifeOfObjectsScene : WatchedScene
{
    private readonly List<Component> _keptElsewhere = [];
    private SceneObject _parent = null!;
    private Counter _counter = null!;

    private sealed class Counter : Component
    {
        public int Created, Updates;

        protected override void OnCreated() => Created++;
        protected override void OnUpdate() => Updates++;
    }

    public override void Build()
    {
        _parent = new SceneObject("parent");
        // The parent must be inactive before the child is added, or the counter could be created
        // at once and the first check would fail.
        _parent.SetActive(false);
        _counter = new SceneObject("child", _parent.Transform).AddComponent<Counter>();
        _keptElsewhere.Add(_counter);
    }

    public override IEnumerator Play(Watch watch)
    {
        yield return watch.Frames(3);
        watch.Check(_counter is { Created: 0, Updates: 0 }, "a child of an inactive parent sleeps");

        _parent.SetActive(true);
        watch.Check(_counter.Created == 1, "activating the parent creates the child inside the call");
        yield return watch.Frames(3);
        watch.Check(_counter.Updates == 3, "it is updated once a frame");

        // The flag is cleared first so that only the parent's move can have set it.
        _counter.Transform.HasChanged = false;
        _parent.Transform.Position = new System.Numerics.Vector3(1, 0, 0);
        watch.Check(_counter.Transform.HasChanged, "a moved parent sets the child's changed flag");

        _parent.Destroy();
        yield return watch.Frames(1);
        // Destroying does not empty this list. Its reference stays, and IsAlive tells that the
        // component is dead.
        watch.Check(_keptElsewhere.TrueForAll(c => !c.IsAlive()), "a list held elsewhere sees that the component is gone");
    }
}
