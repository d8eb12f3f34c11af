/*
 * Checks the life of scene objects and components: callbacks and their order, delayed and
 * immediate destruction, places in the tree, finding and copying. Small components defined between
 * the tests serve as probes. Recorder writes its callbacks into one static list, and TakeCalls
 * returns and empties it, so a comparison covers only what happened since the last one. The frame
 * loop is static as well, so the constructor resets both before each test, and frames pass only
 * where a test calls FrameLoop.RunFrame.
 */
using System.Numerics;
using Engine;

namespace Tests;

public class SceneObjectTests
{
    public SceneObjectTests()
    {
        FrameLoop.Reset();
        Recorder.Calls.Clear();
    }

    private sealed class Recorder : Component
    {
        public static readonly List<string> Calls = [];

        /// <summary>
        /// Puts the object's name in front, so the order between several objects can be read from
        /// one string, as in "child.created".
        /// </summary>
        private void Note(string what) => Calls.Add($"{Name}.{what}");

        protected override void OnCreated() => Note("created");
        protected override void OnEnabled() => Note("enabled");
        protected override void OnStarted() => Note("started");
        protected override void OnUpdate() => Note("update");
        protected override void OnLateUpdate() => Note("late");
        protected override void OnDisabled() => Note("disabled");
        protected override void OnDestroyed() => Note("destroyed");
    }

    private static string TakeCalls()
    {
        string calls = string.Join(" ", Recorder.Calls);
        Recorder.Calls.Clear();
        return calls;
    }

    [Fact]
    public void ComponentsLiveThroughTheirCallbacksInOrder()
    {
        var parent = new SceneObject("parent");
        // Switched off before the child exists, so the component is added to an inactive tree and
        // even a frame must not wake it.
        parent.SetActive(false);
        var child = new SceneObject("child", parent.Transform);
        child.AddComponent<Recorder>();
        FrameLoop.RunFrame(0.02);
        Assert.Equal("", TakeCalls());

        parent.SetActive(true);
        // Created and enabled come within SetActive itself, while started waits for the next frame
        // and comes just before the first update.
        Assert.Equal("child.created child.enabled", TakeCalls());
        FrameLoop.RunFrame(0.02);
        Assert.Equal("child.started child.update child.late", TakeCalls());

        parent.SetActive(false);
        parent.SetActive(true);
        // Going off and on again repeats neither created nor started.
        Assert.Equal("child.disabled child.enabled", TakeCalls());
        FrameLoop.RunFrame(0.02);
        Assert.Equal("child.update child.late", TakeCalls());

        // Destroy only marks the object. It lives through one more frame with update and late
        // update, and then gets disabled and destroyed.
        parent.Destroy();
        Assert.True(child.IsAlive());
        FrameLoop.RunFrame(0.02);
        Assert.Equal("child.update child.late child.disabled child.destroyed", TakeCalls());
        Assert.False(child.IsAlive());
    }

    [Fact]
    public void DestroyingWhatWasNeverActiveTellsNobody()
    {
        var parent = new SceneObject("parent");
        parent.SetActive(false);
        var child = new SceneObject("child", parent.Transform);
        child.AddComponent<Recorder>();

        // Leaving the inactive parent must not wake it on its last way.
        child.Destroy();
        // The child leaves its parent at once, although it is only gone after the frame.
        Assert.Equal(0, parent.Transform.ChildCount);
        FrameLoop.RunFrame(0.02);
        Assert.Equal("", TakeCalls());
        Assert.False(child.IsAlive());
    }

    private sealed class Thrower : Component
    {
        protected override void OnUpdate() => throw new InvalidOperationException("on purpose");
    }

    [Fact]
    public void AFailingComponentDoesNotStopTheOthers()
    {
        ExpectError("on purpose");
        var lines = new List<string>();
        void Listen(LogLine line) => lines.Add(line.Text);
        Log.Line += Listen;
        // Placed below a root so that the logged line can be checked for the full path "root/a".
        new SceneObject("a", new SceneObject("root").Transform).AddComponent<Thrower>();
        new SceneObject("b").AddComponent<Recorder>();

        // Two frames show that the other component keeps running after the failure and not just
        // once.
        FrameLoop.RunFrame(0.02);
        FrameLoop.RunFrame(0.02);
        Log.Line -= Listen;

        Assert.Equal("b.created b.enabled b.started b.update b.late b.update b.late", TakeCalls());
        Assert.Contains(lines, l => l.Contains("root/a") && l.Contains("on purpose"));
    }

    /// <summary>
    /// Created first in the test below but updated last, because the class order counts before age.
    /// </summary>
    [UpdateOrder(5)]
    private sealed class Late : Component
    {
        protected override void OnUpdate() => Recorder.Calls.Add("late class");
    }

    [Fact]
    public void UpdatesGoByClassOrderThenAgeAlsoAfterComingBack()
    {
        new SceneObject("x").AddComponent<Late>();
        var first = new SceneObject("1").AddComponent<Recorder>();
        new SceneObject("2").AddComponent<Recorder>();
        FrameLoop.RunFrame(0.02);
        first.Enabled = false;
        // A frame passes while the first one is off, so it has really missed its turn. Back again,
        // it must come before the second by age and not go to the end.
        FrameLoop.RunFrame(0.02);
        first.Enabled = true;
        TakeCalls();
        FrameLoop.RunFrame(0.02);
        Assert.Equal("1.update 2.update late class 1.late 2.late", TakeCalls());
    }

    [Fact]
    public void WorldPlacesAreCurrentWithinTheFrame()
    {
        var parent = new SceneObject("parent").Transform;
        var child = new SceneObject("child", parent).Transform;
        child.LocalPosition = new Vector3(0, 0, 2);
        // The flag stays set until someone clears it, so it is cleared before each change that is
        // to be noticed.
        child.HasChanged = false;

        // A quarter turn about Y carries +Z to +X, so the local (0, 0, 2) is at (2, 0, 0) in the
        // world, without a frame in between.
        parent.EulerAngles = new Vector3(0, 90, 0);
        Assert.True(child.HasChanged);
        Assert.True(child.Position.IsCloseTo(new Vector3(2, 0, 0)));
        child.HasChanged = false;
        parent.Position = new Vector3(0, 1, 0);
        Assert.True(child.HasChanged);

        child.SetParent(null, keepWorldPlace: true);
        Assert.True(child.Position.IsCloseTo(new Vector3(2, 1, 0)));
        Assert.True(child.Forward.IsCloseTo(new Vector3(1, 0, 0)));
        // Without keeping the world place the local values stay as they are: (2, 1, 0) is now
        // meant relative to the turned parent.
        child.SetParent(parent, keepWorldPlace: false);
        Assert.True(child.LocalPosition.IsCloseTo(new Vector3(2, 1, 0)));
    }

    [Fact]
    public void WhatMovesWithinAShrunkenTreeStandsWhereItDidWhenThatGrows()
    {
        var panel = new SceneObject("panel").Transform;
        var (left, right) = (new SceneObject("left", panel).Transform, new SceneObject("right", panel).Transform);
        var moved = new SceneObject("moved", left).Transform;
        (left.LocalPosition, right.LocalPosition, right.LocalScale) = (new Vector3(-5, 0, 0), new Vector3(5, 0, 0), new Vector3(2));
        (moved.LocalPosition, moved.LocalEulerAngles) = (new Vector3(1, 2, 3), new Vector3(0, 0, 90));
        var (place, up, size) = (moved.Position, moved.Up, moved.LossyScale);

        panel.LocalScale = Vector3.Zero;
        // With a scale of zero above, world places have collapsed and cannot be turned back into
        // local ones, so the move must be worked out relative to the shared panel. There the
        // object is at (-4, 2, 3); below the right one, at x 5 with scale 2, that becomes (-4.5,
        // 1, 1.5) with a scale of 0.5.
        moved.SetParent(right, keepWorldPlace: true);
        panel.LocalScale = Vector3.One;
        Assert.True(moved.Position.IsCloseTo(place) && moved.Up.IsCloseTo(up) && moved.LossyScale.IsCloseTo(size), $"{moved.Position} {moved.LossyScale}");

        // Without anything in common its own values are all there is.
        panel.LocalScale = Vector3.Zero;
        var (local, scale) = (moved.LocalPosition, moved.LocalScale);
        // The old parents end in a scale of zero, so no world place can be kept; the local values
        // must survive unchanged.
        moved.SetParent(null, keepWorldPlace: true);
        Assert.Equal((local, scale), (moved.LocalPosition, moved.LocalScale));
    }

    [Fact]
    public void ObjectsAreFoundByPathOnlyWhileActive()
    {
        var canvas = new SceneObject("Canvas", new SceneObject("root").Transform);
        var top = new SceneObject("Top", canvas.Transform);
        var panel = new SceneObject("Panel", top.Transform);
        panel.SetActive(false);

        Assert.Same(top, SceneObject.Find("Canvas/Top"));
        // A path may begin at an object anywhere in the tree, but a leading slash demands a root,
        // and Canvas is not one.
        Assert.Null(SceneObject.Find("/Canvas/Top"));
        Assert.Null(SceneObject.Find("Canvas/Top/Panel"));
        // The search from a transform also finds inactive children, unlike SceneObject.Find.
        Assert.Same(panel, canvas.Transform.Find("Top/Panel")!.Owner);
    }

    /// <summary>
    /// Holds one field for each case of copying: a reference into the copied tree, one out of it, a
    /// list, a private value, a signal, and fields without the mark, which stay at their defaults.
    /// </summary>
    private sealed class Holder : Component
    {
        [Authored] public Transform? Inside;
        [Authored] public Transform? Outside;
        [Authored] public List<SceneObject> Objects = [];
        [Authored] private int _secret;
        [Authored] public readonly Signal Clicked = new();
        public int NotAuthored;
        public int Pressed;

        public int Secret { get => _secret; set => _secret = value; }

        [Callable] public void Press() => Pressed++;
    }

    [Fact]
    public void CopiesTakeAuthoredFieldsAndPointIntoThemselves()
    {
        var outside = new SceneObject("outside");
        var original = new SceneObject("original");
        var inner = new SceneObject("inner", original.Transform);
        var holder = original.AddComponent<Holder>();
        (holder.Inside, holder.Outside, holder.NotAuthored, holder.Secret) = (inner.Transform, outside.Transform, 7, 3);
        holder.Objects.Add(inner);
        // A bound call is stored as target and method name and is copied with the signal. Its
        // target is the holder itself, so the copy's call must point to the copy.
        holder.Clicked.Bound.Add(new BoundCall { Target = holder, Method = "Press" });
        int heard = 0;
        // A listener added by code is not part of the authored data and must stay with the
        // original.
        holder.Clicked.Add(() => heard++);

        var copy = original.Copy().GetComponent<Holder>()!;
        copy.Clicked.Send();

        Assert.Equal("original(Clone)", copy.Name);
        Assert.Same(copy.Transform.GetChild(0), copy.Inside);
        Assert.Same(outside.Transform, copy.Outside);
        Assert.Same(copy.Transform.GetChild(0).Owner, Assert.Single(copy.Objects));
        Assert.Equal((0, 3), (copy.NotAuthored, copy.Secret));
        // Sending the copy's signal presses the copy once, and neither the original nor the
        // listener hears of it.
        Assert.Equal((1, 0, 0), (copy.Pressed, holder.Pressed, heard));
    }

    [Fact]
    public void TemplatesNeverComeAlive()
    {
        var template = SceneObject.NewTemplate("template");
        new SceneObject("child", template.Transform).AddComponent<Recorder>();
        FrameLoop.RunFrame(0.02);
        Assert.Equal("", TakeCalls());
        Assert.Null(SceneObject.Find("template"));

        // The copy of a template is an ordinary object and comes alive within the call, without a
        // frame.
        template.Copy();
        Assert.Equal("child.created child.enabled", TakeCalls());
    }

    private sealed class Unruly : Component
    {
        /// <summary>
        /// Called from both callbacks on the way out, so each way is tried while the object is
        /// being disabled and again while it is being destroyed.
        /// </summary>
        public Action<Unruly>? WhenGoing;
        public int Destroyed;

        protected override void OnDisabled() => WhenGoing?.Invoke(this);

        protected override void OnDestroyed()
        {
            Destroyed++;
            WhenGoing?.Invoke(this);
        }
    }

    [Fact]
    public void WhoDestroysItselfOnTheWayOutGoesOnce()
    {
        // Destroying the owner, destroying the component, switching the owner on again and ending
        // the game all reach into a destruction under way. None may lead to a second OnDestroyed.
        Action<Unruly>[] ways = [c => c.Owner.DestroyNow(), c => c.DestroyNow(), c => c.Owner.SetActive(true), c => FrameLoop.Quit()];
        foreach (var way in ways)
        {
            var parent = new SceneObject("parent");
            var unruly = new SceneObject("child", parent.Transform).AddComponent<Unruly>();
            unruly.WhenGoing = way;
            parent.DestroyNow();
            // No roots may be left either, or the next way would start with remains of this one.
            Assert.Equal((1, false, 0), (unruly.Destroyed, unruly.IsAlive(), SceneWorld.Roots.Count));
        }
    }

    [Fact]
    public void WhatWaitsToBeDestroyedCanStillBeSwitchedOff()
    {
        var going = new SceneObject("going");
        going.AddComponent<Recorder>();
        going.Destroy();
        // The object is marked but still alive, so switching it off reports disabled at once.
        // Switching it on again must not wake it.
        going.SetActive(false);
        Assert.Equal("going.created going.enabled going.disabled", TakeCalls());
        going.SetActive(true);
        Assert.Equal("", TakeCalls());
    }

    [Fact]
    public void ChildrenFollowAParentThatGotAnotherKindOfTransform()
    {
        var parent = new SceneObject("parent");
        var child = new SceneObject("child", parent.Transform).Transform;
        Assert.Equal(Vector3.Zero, child.Position);
        parent.AddComponent<Engine.UI.CanvasGroup>();
        // The transform is fetched only after the component was added, as that brings the parent
        // another kind of transform. The child must follow the new one.
        parent.Transform.LocalPosition = new Vector3(5, 0, 0);
        Assert.Equal(5, child.Position.X);
    }

    private sealed class Borrower : Component
    {
        public bool HasGivenBack { get; private set; }

        /// <summary>
        /// OweSomething notes that there is something to give back, and so OnDestroyed comes even
        /// if the component was never active.
        /// </summary>
        public void Borrow() => OweSomething();

        protected override void OnDestroyed() => HasGivenBack = true;
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AComponentThatWasNeverActiveEndsOnlyIfItOwesSomething(bool borrows)
    {
        var hidden = new SceneObject("hidden");
        hidden.SetActive(false);
        var component = hidden.AddComponent<Borrower>();
        if (borrows)
            component.Borrow();
        hidden.DestroyNow();
        // Without a debt a component that never woke gets no OnDestroyed, so the flag equals the
        // test's parameter.
        Assert.Equal(borrows, component.HasGivenBack);
    }
}
