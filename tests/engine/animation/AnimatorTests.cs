/*
 * Drives an Animator on a small skeleton frame by frame and reads the blend back from the bones.
 * The constructor builds a controller with a Body layer and a masked Arms layer, whose clips hold
 * the bones at one fixed x, so a mixed x tells the weights directly. Tests alter that controller
 * or wrap it in ControllerOverrides, start a state, let Run step the static FrameLoop and then
 * look at bones, state times or the words the Listener heard. The first frame after a start shows
 * the start time itself; time moves from the next frame on.
 */
using System.Numerics;
using Engine;
using Engine.Animation;
using Engine.Assets;

namespace Tests;

public class AnimatorTests
{
    private readonly SceneObject _root;
    private readonly Transform _spine, _arm;
    private readonly Animator _animator;
    private readonly AnimationController _controller = new("body");
    private readonly Listener _listener;

    private sealed class Listener : Component
    {
        public readonly List<string> Heard = [];
        /// <summary>
        /// Found by name from a ClipEvent, although private; the event's text arrives as the
        /// argument.
        /// </summary>
        [Callable] private void Hear(string what) => Heard.Add(what);
    }

    public AnimatorTests()
    {
        // The loop is static and outlives a test, so it is reset before new objects are made.
        FrameLoop.Reset();
        _root = new SceneObject("root");
        _spine = new SceneObject("spine", _root.Transform).Transform;
        _arm = new SceneObject("arm", _spine).Transform;
        // The clips have no curve for y, so this 1 has to survive every blend.
        _spine.LocalPosition = new Vector3(0, 1, 0);
        _listener = _root.AddComponent<Listener>();

        var body = _controller.AddLayer("Body");
        body.AddState("Stand", MakeClip("stand", 0, 1));
        body.AddState("Walk", MakeClip("walk", 10, 1));
        body.AddState("Nothing");
        // Begins with weight 0, so Arms changes nothing until a test raises it.
        var arms = _controller.AddLayer("Arms", 0);
        // The mask keeps this layer off the spine, although the Wave clip has a curve for it.
        arms.Mask.Add("spine/arm");
        arms.AddState("Empty");
        arms.AddState("Wave", MakeClip("wave", 4, 1));
        _animator = _root.AddComponent<Animator>();
        _animator.Controller = _controller;
    }

    /// <summary>Both bones stand at x for the whole clip, and so would a third one that the skeleton lacks.</summary>
    private static AnimationClip MakeClip(string name, float x, float length)
    {
        var clip = new AnimationClip(name) { Loops = true };
        foreach (string bone in new[] { "spine", "spine/arm", "spine/tail" })
            clip.SetCurve(bone, "localPosition.x", Curve.Linear(0, x, length, x));
        return clip;
    }

    private static void Run(int frames)
    {
        for (int i = 0; i < frames; i++)
            FrameLoop.RunFrame(0.1);
    }

    [Fact]
    public void StatesFadeIntoEachOtherAndLayersCoverWhatTheyMay()
    {
        Run(1);
        Assert.Equal(new Vector3(0, 1, 0), _spine.LocalPosition);

        // The three frames below stand at 0, 0.1 and 0.2 s of the 0.4 s fade: half of 10 is 5. Two
        // more complete it.
        Assert.True(_animator.CrossFadeSeconds("Walk", 0.4f));
        Run(3);
        Assert.True(_animator.IsInTransition(0));
        Assert.Equal(5, _spine.LocalPosition.X, 3);
        Assert.Equal(1, _spine.LocalPosition.Y, 3);
        Run(2);
        Assert.False(_animator.IsInTransition(0));
        Assert.Equal(10, _spine.LocalPosition.X, 3);

        _animator.Play("Wave", 1);
        _animator.SetLayerWeight(1, 0.5f);
        Run(1);
        // The arm is halfway between Body's 10 and Wave's 4, which is 7; the masked spine keeps
        // 10.
        Assert.Equal((10f, 7f), (_spine.LocalPosition.X, MathF.Round(_arm.LocalPosition.X, 3)));

        // Puts the bones back where they stood before the animator moved them, without waiting for
        // a frame.
        _animator.Rebind();
        Assert.Equal(new Vector3(0, 1, 0), _spine.LocalPosition);
    }

    [Fact]
    public void TimeGrowsPastOneAndAStateWithoutClipIsOver()
    {
        _animator.Play("Walk", 0, 0.5);
        Run(1);
        Assert.Equal(0.5, _animator.GetState(0).Time, 3);
        // 0.5 + 12 * 0.1 = 1.7: the time of a looping state is not wrapped back into one round.
        Run(12);
        var state = _animator.GetState(0);
        Assert.Equal(1.7, state.Time, 3);
        Assert.True(state.IsName("Walk") && state.Loops && state.Length == 1);

        // An unknown name is refused and the present state plays on.
        Assert.False(_animator.Play("Swim"));
        Assert.True(_animator.GetState(0).IsName("Walk"));

        _animator.Play("Nothing");
        // Without a clip there is no length to wait for, so the second frame already takes the
        // time past one.
        Run(2);
        Assert.True(_animator.GetState(0).Time > 1);
    }

    [Fact]
    public void AStateThatBeginsAnewWithAnotherClipFadesInOverItsFormerOne()
    {
        var overrides = new ControllerOverrides(_controller);
        _animator.Controller = overrides;
        Run(1);
        // Stand is playing with x = 0 at this moment. The fade must keep that former clip as its
        // source, although the state's name now leads to the new one.
        overrides["stand"] = MakeClip("sit", 10, 1);
        _animator.CrossFadeSeconds("Stand", 0.4f);
        // The fade is at 0.2 of 0.4 s, so x is halfway between 0 and 10.
        Run(3);
        Assert.Equal(5, _spine.LocalPosition.X, 3);
        Run(2);
        Assert.Equal(10, _spine.LocalPosition.X, 3);
    }

    [Fact]
    public void AnOverrideReplacesAClipByItsNameWhileItPlays()
    {
        var overrides = new ControllerOverrides(_controller);
        _animator.Controller = overrides;
        Run(1);
        overrides["stand"] = MakeClip("sit", 3, 2);
        // Applies the pose without a frame, so the new clip shows at once, with no fade.
        _animator.Evaluate();
        Assert.Equal(3, _spine.LocalPosition.X, 3);
        Assert.Equal(2, _animator.GetState(0).Length);

        // Taken away and given back it goes on where it was.
        Run(5);
        double time = _animator.GetState(0).Time;
        _animator.Controller = null;
        // A frame without a controller must not count; the times are compared exactly below.
        Run(1);
        _animator.Controller = overrides;
        Assert.Equal(time, _animator.GetState(0).Time);
        // Null removes the override, and the indexer then answers with the controller's own clip.
        overrides["stand"] = null;
        Assert.Equal("stand", overrides["stand"]!.Name);
    }

    [Fact]
    public void ControllersInOneBundleKeepTheNamesOfTheirPlaceholders()
    {
        var made = new AnimationController[2];
        for (int i = 0; i < made.Length; i++)
        {
            made[i] = new AnimationController($"controller {i}");
            // Both controllers hold a clip of the same name, so in the bundle the name alone does
            // not tell them apart.
            made[i].AddLayer("Body").AddState("Stand", new AnimationClip("State1"));
        }
        var bundle = Bundle.Open(ContentSamples.Write("controllers.bundle", made))!;
        for (int i = 0; i < made.Length; i++)
        {
            _animator.Controller = new ControllerOverrides(bundle.Load<AnimationController>($"controller {i}")!) { ["State1"] = MakeClip("sit", 3 + i, 2) };
            _animator.Evaluate();
            // 3 for the first controller and 4 for the second, so a mix-up between them would
            // show.
            Assert.Equal(3 + i, _spine.LocalPosition.X, 3);
        }
        bundle.Close(withAssets: true);
    }

    [Fact]
    public void EventsOfTheSharedClipAreCalledOncePerRound()
    {
        var clip = _controller.Layers[0].States[1].Clip!;
        // Added out of order, as 0.55 before 0, yet they must be called in order of time.
        clip.AddEvent(new ClipEvent(0.55f, "Hear", "late"));
        clip.AddEvent(new ClipEvent(0, "Hear", "begin"));
        // No component has such a method; the event must not keep the others from being called.
        clip.AddEvent(new ClipEvent(0.3f, "Missing"));
        _animator.Play("Walk");
        Run(1);
        // The clip stands at 0 after one frame; the event at 0 is called by the step that leaves
        // it.
        Assert.Empty(_listener.Heard);
        Run(22);
        // The time is now 2.2: begin at 0, 1 and 2, late at 0.55 and 1.55.
        Assert.Equal(["begin", "late", "begin", "late", "begin"], _listener.Heard);

        // One long frame calls what lies in it, round by round.
        _listener.Heard.Clear();
        _animator.Speed = 10;
        FrameLoop.RunFrame(0.15);
        // The step is 10 * 0.15 = 1.5, from 2.2 to 3.7, and meets 2.55, 3 and 3.55.
        Assert.Equal(["late", "begin", "late"], _listener.Heard);

        _animator.Speed = float.MaxValue;
        FrameLoop.RunFrame(0.15);
        // The list already holds 3 from above. The upper bound demands that a step of countless
        // rounds does not call the events of each one.
        Assert.InRange(_listener.Heard.Count, 3, 100);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(0.2f)]
    public void AStateThatIsLeftStillCallsTheEventsOfItsLastStep(float fade)
    {
        var states = _controller.Layers[0].States;
        states[1].Clip!.Loops = false;
        states[1].Clip!.AddEvent(new ClipEvent(0.97f, "Hear", "nearly"));
        states[1].Clip!.AddEvent(new ClipEvent(1, "Hear", "end"));
        // Leaves Walk once it has played through, in the very step in which the last events fall
        // due; a fade of 0 is a hard cut.
        states[1].Transitions.Add(new ControllerTransition { To = "Stand", Seconds = fade, AfterPart = 1 });
        for (int i = 0; i < 5; i++)
        {
            _listener.Heard.Clear();
            _animator.Play("Walk");
            for (int frame = 0; frame < 30; frame++)
                FrameLoop.RunFrame(0.1 + i * 0.013);
            Assert.True(_animator.GetState(0).IsName("Stand"));
            Assert.Equal(["nearly", "end"], _listener.Heard);
        }
    }

    [Fact]
    public void RootMotionCarriesTheObjectOverTheEndOfTheClip()
    {
        var clip = MakeClip("leap", 0, 1);
        clip.MovesRoot = true;
        // Begins at 5, not 0: only the change along the curve may move the object, not its value.
        clip.SetCurve("", "localPosition.z", Curve.Linear(0, 5, 1, 7));
        _controller.Layers[0].AddState("Leap", clip);
        _root.Transform.LocalEulerAngles = new Vector3(0, 90, 0);

        _animator.Play("Leap");
        Run(5);
        // Root motion is still off, so the object has not moved, though the clip has reached 0.4.
        Assert.Equal(Vector3.Zero, _animator.RootPosition);
        _animator.ApplyRootMotion = true;
        // One second from 0.4 to 1.4 crosses the end. The way is still 2, as the jump from 7 back
        // to 5 is not counted, and the turn by 90 degrees makes z into x.
        Run(10);
        Assert.True(_animator.RootPosition.IsCloseTo(new Vector3(2, 0, 0)), _animator.RootPosition.ToString());
    }

    [Fact]
    public void TransitionsFollowTheParametersAndTheTime()
    {
        _controller.AddParameter("speed", 0);
        _controller.Layers[0].States[0].Transitions.Add(new ControllerTransition
        {
            To = "Walk", Seconds = 0,
            Conditions = { new ControllerCondition { Parameter = "speed", Kind = ConditionKind.Above, Limit = 1 } }
        });
        _controller.Layers[0].States[1].Transitions.Add(new ControllerTransition { To = "Stand", Seconds = 0, AfterPart = 1 });
        _animator.Controller = new ControllerOverrides(_controller);
        Run(2);
        Assert.True(_animator.GetState(0).IsName("Stand"));
        _animator.SetFloat("speed", 2);
        Run(1);
        // Walk is not left when the speed falls again, only at the end of its round; the 0 also
        // keeps Stand from leaving at once.
        _animator.SetFloat("speed", 0);
        // Still below one round of Walk; the four frames after the next check take it past the
        // end.
        Run(8);
        Assert.True(_animator.GetState(0).IsName("Walk"));
        Run(4);
        Assert.True(_animator.GetState(0).IsName("Stand"));
    }

    [Fact]
    public void AnExchangedPartIsMovedInPlaceOfTheOldOneAndTheStateGoesOn()
    {
        var walk = _controller.Layers[0].States[1].Clip!;
        walk.SetCurve("spine/arm", nameof(Animator), nameof(Animator.Speed), Curve.Constant(7));
        // This animator only serves as a component with a float that the clip can set.
        var oldPart = _arm.Owner.AddComponent<Animator>();
        _animator.Play("Walk");
        Run(4);
        double time = _animator.GetState(0).NormalizedTime;

        _arm.SetParent(null, keepWorldPlace: false);
        _arm.LocalPosition = Vector3.Zero;
        // Same name and parent, so the curve path spine/arm now leads to this object.
        var newPart = new SceneObject("arm", _spine).AddComponent<Animator>();
        // Paths are looked up again here. The spine must keep its 10, so the pose may not drop
        // back meanwhile.
        _animator.FindTargetsAgain();
        Assert.Equal(10, _spine.LocalPosition.X);
        Run(1);

        // The old part stays where the test put it, and its Speed is 1, not the clip's 7.
        Assert.Equal((0f, 1f), (_arm.LocalPosition.X, oldPart.Speed));
        Assert.Equal((10f, 7f), (newPart.Transform.LocalPosition.X, newPart.Speed));
        Assert.Equal(time + 0.1, _animator.GetState(0).NormalizedTime, 0.001);
    }
}
