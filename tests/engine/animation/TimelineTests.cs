/*
 * Plays small timelines frame by frame and compares the order of notifications with a written
 * list. The constructor makes a director with one bound track; a test adds clips to it, calls Play
 * and runs frames. The mixer of the track and the node of each added clip are Tellers, which write
 * "name.event" into the shared list _calls, and Expect compares and empties that list. A clip's
 * During hook lets a test pause or move the director in the middle of a frame. The last two tests
 * use pose and activation tracks instead and check the objects these move or show.
 */
using System.Runtime.CompilerServices;
using Engine;
using Engine.Animation;
using Engine.Assets;

namespace Tests;

/// <summary>The exact notifications that clips and mixers get. Frames last 0.1 seconds; the first frame shows time 0.</summary>
public class TimelineTests
{
    private readonly List<string> _calls = [];
    private readonly TimelineDirector _director;
    private readonly Track _track = new();
    private int _stops;

    public TimelineTests()
    {
        FrameLoop.Reset();
        _director = new SceneObject("cutscene").AddComponent<TimelineDirector>();
        _director.Timeline = new Timeline { Tracks = { _track } };
        _director.SetBinding(_track, _director.Owner);
        // Subscribed before any listener of a test, so the stop is already counted when a later
        // listener destroys the director.
        _director.Stopped += _ => _stops++;
        // Handed over here because a field initializer cannot refer to another instance field. It
        // has to be set before Play, which creates the mixer that writes to the list.
        _track.Calls = _calls;
    }

    private sealed class Track : TimelineTrack
    {
        public List<string> Calls = null!;

        public override TimelineNode CreateTrackMixer(TimelineGraph graph, SceneObject owner, int inputCount)
            => graph.Add(new Teller("mixer", Calls), inputCount);
    }

    private sealed class ToldAsset(string name, List<string> calls) : TimelineClipAsset(name)
    {
        /// <summary>
        /// Read when the node is created, which happens in Play. A test can therefore set it after
        /// adding the clip, but has to do so before playing.
        /// </summary>
        public Action<string, TimelineDirector>? During;

        public override TimelineNode CreateNode(TimelineGraph graph, SceneObject owner) => graph.AddCopy(new Teller(Name, calls) { During = During });
    }

    private sealed class Teller(string name, List<string> calls) : TimelineBehaviour
    {
        public Action<string, TimelineDirector>? During;

        /// <summary>
        /// Writes the call down before it runs the hook, so whatever the hook causes at once comes
        /// later in the list.
        /// </summary>
        private void Tell(string what)
        {
            calls.Add($"{name}.{what}");
            During?.Invoke(what, Node.Graph.Director);
        }

        protected override void OnCreated() => Tell("created");
        protected override void OnDestroyed() => Tell("destroyed");
        protected override void OnStarted(in TimelineFrame frame) => Tell("start");
        /// <summary>
        /// The state tells two kinds of stop apart. "stop-paused" comes when time leaves the clip
        /// or the director stops, "stop-playing" when the director itself is paused.
        /// </summary>
        protected override void OnStopped(in TimelineFrame frame) => Tell("stop-" + frame.EffectiveState.ToString().ToLowerInvariant());
        /// <summary>
        /// The track is bound in the constructor, so a "process-unbound" in the list means that the
        /// binding did not reach the node.
        /// </summary>
        protected override void ProcessFrame(in TimelineFrame frame, object? playerData) => Tell(playerData == null ? "process-unbound" : "process");
    }

    private ToldAsset Add(string name, double start, double duration)
    {
        var asset = new ToldAsset(name, _calls);
        _track.AddClip(asset, start, duration);
        return asset;
    }

    /// <summary>
    /// Runs the frames first, then compares all calls since the last time the list was emptied,
    /// including those made before this method was called. The compiler fills in the line of the
    /// caller, so a failure names the expectation and not this helper.
    /// </summary>
    private void Expect(string calls, int frames = 0, [CallerLineNumber] int line = 0)
    {
        for (int i = 0; i < frames; i++)
            FrameLoop.RunFrame(0.1);
        Assert.True(calls == string.Join(" ", _calls), $"line {line}: {string.Join(" ", _calls)}");
        // Emptied so that the next expectation lists only what is new.
        _calls.Clear();
    }

    [Fact]
    public void EachRoundPlaysClipsThatAreShorterThanAFrame()
    {
        Add("first", 0, 0.03);
        Add("second", 0.03, 0.03);
        Add("long", 0.06, 0.39);
        _director.Loops = true;
        _director.Play();
        // The first frame shows 0, so 89 frames reach 8.8 seconds. A round lasts 0.06 + 0.39 =
        // 0.45 seconds; the twentieth begins at 19 × 0.45 = 8.55 and its long clip at 8.61, which
        // makes 20 starts for each clip, though most frames step right over the two short ones.
        for (int i = 0; i < 89; i++)
            FrameLoop.RunFrame(0.1);
        foreach (string name in new[] { "first", "second", "long" })
            Assert.Equal(20, _calls.Count(call => call == name + ".start"));
    }

    [Fact]
    public void ClipsAreEnteredProcessedAndLeft()
    {
        Add("a", 0, 0.15);
        Add("b", 0.15, 0.2);
        Expect("", frames: 1);

        _director.Play();
        // Play creates the nodes at once, the mixer before its clips, but nothing starts until a
        // frame runs.
        Expect("mixer.created a.created b.created");
        Expect("mixer.start a.start a.process mixer.process", frames: 1);
        Expect("a.process mixer.process", frames: 1);
        // This frame shows 0.2, past the border at 0.15: the old clip is left before the new one
        // starts, and the mixer is processed after the clips.
        Expect("a.stop-paused b.start b.process mixer.process", frames: 1);
        // The frames show 0.3 and then 0.4, which is past the end at 0.35. The mixer is processed
        // once more after the last clip has stopped, and then all nodes are destroyed.
        Expect("b.process mixer.process b.stop-paused mixer.process mixer.stop-paused mixer.destroyed a.destroyed b.destroyed", frames: 2);
        Assert.Equal(1, _stops);
        Assert.False(_director.IsStarted);
    }

    [Fact]
    public void APauseHoldsEverythingUntilItGoesOn()
    {
        Add("a", 0, 1);
        _director.Play();
        Expect("mixer.created a.created mixer.start a.start a.process mixer.process", frames: 1);

        _director.Pause();
        // No frame is needed: the pause is told at once.
        Expect("mixer.stop-playing a.stop-playing");
        Expect("", frames: 3);
        _director.Play();
        Expect("mixer.start a.start a.process mixer.process", frames: 1);
        // The three paused frames do not count, and the first frame after the pause moves on from
        // 0 by one step.
        Assert.Equal(0.1, _director.Time, 3);

        _director.Pause();
        // Drops the calls of the second pause, which were checked above, so that only those of
        // Stop remain.
        _calls.Clear();
        _director.Stop();
        // Stopping a paused director still tells each node that it stopped, now as "paused",
        // before it is destroyed.
        Expect("a.stop-paused mixer.stop-paused mixer.destroyed a.destroyed");
        Assert.Equal(1, _stops);
    }

    [Fact]
    public void APauseFromWithinAClipLetsTheFrameEnd()
    {
        Add("a", 0, 1).During = (what, director) =>
        {
            if (what == "process")
                director.Pause();
        };
        Add("b", 0, 1);
        _director.Play();
        // The hook pauses while "a" is processed, yet "b" and the mixer are still processed. Only
        // then are the stops told, so no node sees half a frame.
        Expect("mixer.created a.created b.created mixer.start a.start b.start a.process b.process mixer.process mixer.stop-playing a.stop-playing b.stop-playing", frames: 1);
        Expect("", frames: 2);
    }

    [Fact]
    public void ANewTimeShowsWithTheNextFrameAndSkipsWhatLiesBetween()
    {
        Add("a", 0, 0.5);
        Add("b", 0.5, 0.5);
        // Jumps from within the frame that starts the clip. That frame is finished at 2, and the
        // next shows exactly 2.5 without adding its own 0.1.
        Add("c", 2, 1).During = (what, director) =>
        {
            if (what == "start")
                director.Time = 2.5;
        };
        _director.Play();
        FrameLoop.RunFrame(0.1);
        _calls.Clear();

        _director.Time = 2;
        Expect("");
        Assert.Equal(2, _director.Time);
        // Time went from 0 to 2, and "b", which lies from 0.5 to 1, is not told anything.
        Expect("a.stop-paused c.start c.process mixer.process", frames: 1);
        Expect("c.process mixer.process", frames: 1);
        Assert.Equal(2.5, _director.Time, 3);

        // Set while paused it waits for the director to go on; the clip that is left is told that it ended.
        _director.Pause();
        _director.Time = 0.6;
        // The two frames change nothing: the calls come from the pause alone, and the time set
        // waits.
        Expect("mixer.stop-playing c.stop-playing", frames: 2);
        _director.Play();
        Expect("c.stop-paused mixer.start b.start b.process mixer.process", frames: 1);
    }

    [Fact]
    public void AClipShorterThanALongFrameIsPlayed()
    {
        Add("a", 0, 0.05);
        Add("event", 0.12, 0.03);
        Add("b", 0.15, 1);
        _director.Play();
        FrameLoop.RunFrame(0.1);
        _calls.Clear();
        FrameLoop.RunFrame(0.3);
        // The long frame goes from 0 to 0.3 in several steps, since three borders lie between:
        // 0.05, 0.12 and 0.15. The mixer is processed after each step, so even the event of 0.03
        // seconds is seen by it.
        Expect("a.stop-paused mixer.process event.start event.process mixer.process event.stop-paused b.start b.process mixer.process");
    }

    [Fact]
    public void AClipThatPausesAtItsEndIsNotFollowedByTheNextInTheSameLongFrame()
    {
        Add("line", 0, 0.15).During = (what, director) =>
        {
            if (what == "stop-paused")
                director.Pause();
        };
        Add("next", 0.2, 1);
        _director.Play();
        FrameLoop.RunFrame(0.1);
        _calls.Clear();
        FrameLoop.RunFrame(0.3);
        Expect("line.stop-paused mixer.process mixer.stop-playing");
        // The clock stays at the border where the pause came, not at the 0.3 that the frame would
        // have reached. The clip at 0.2 is thus still ahead when the director goes on.
        Assert.Equal(0.15, _director.Time, 3);
    }

    [Fact]
    public void AtTheEndAClipCanStillPauseOrJumpAndAListenerMayDestroyTheDirector()
    {
        // Lets only the first stop pause; otherwise the director would be paused again whenever it
        // got to its end.
        bool pauses = true;
        Add("a", 0, 0.1).During = (what, director) =>
        {
            if (what != "stop-paused" || !pauses)
                return;
            pauses = false;
            director.Pause();
        };
        _director.Stopped += director => director.Owner.DestroyNow();
        _director.Play();
        FrameLoop.RunFrame(0.1);
        FrameLoop.RunFrame(0.1);
        FrameLoop.RunFrame(0.1);
        // The second frame reached the end at 0.1, but the pause made there keeps the director
        // from stopping, and the third frame passes without effect.
        Assert.Equal(0, _stops);
        Assert.Equal(0.1, _director.Time, 3);

        _director.Play();
        FrameLoop.RunFrame(0.1);
        Assert.Equal(1, _stops);
        Assert.True(_director.IsDestroyed);
        // One more frame after the director was destroyed from within its own event: it must pass
        // without an exception.
        FrameLoop.RunFrame(0.1);
    }

    [Fact]
    public void OverlappingPoseClipsFadeIntoEachOther()
    {
        // Both keys have the same value, so the clip holds x at one place for a second and any
        // other number must come from blending.
        static PoseClip At(float x)
        {
            var clip = new AnimationClip("at");
            clip.SetCurve("", "localPosition.x", Curve.Linear(0, x, 1, x));
            return new PoseClip { Animation = clip };
        }

        var actor = new SceneObject("actor");
        actor.Transform.LocalPosition = new(0, 7, 0);
        var track = new PoseTrack();
        track.AddClip(At(10), 0);
        track.AddClip(At(20), 0.6).EaseOut = 0.5;
        _director.Timeline = new Timeline { Tracks = { track } };
        _director.SetBinding(track, actor);
        _director.Play();

        // The clips overlap from 0.6 to 1.0, and the second gains a quarter per frame: at 0.7 it
        // is 10 + 0.25 × (20 - 10) = 12.5. The ease out lies at the end of the second clip, after
        // the last frame shown here.
        float[] expected = [10, 10, 10, 10, 10, 10, 10, 12.5f, 15, 17.5f, 20];
        foreach (float x in expected)
        {
            FrameLoop.RunFrame(0.1);
            Assert.Equal(x, actor.Transform.LocalPosition.X, 2);
        }
        // The clips have a curve for x only, so the y set before has to survive.
        Assert.Equal(7, actor.Transform.LocalPosition.Y);

        // During a pause the animator of the actor does not get through.
        var controller = new AnimationController();
        controller.AddLayer("Body").AddState("Stand", At(1).Animation);
        actor.AddComponent<Animator>().Controller = controller;
        _director.Pause();
        FrameLoop.RunFrame(0.1);
        FrameLoop.RunFrame(0.1);
        Assert.Equal(20, actor.Transform.LocalPosition.X, 2);
        _director.Stop();
        FrameLoop.RunFrame(0.1);
        // Once the timeline has stopped, the pose of the animator, 1, shows with the next frame.
        Assert.Equal(1, actor.Transform.LocalPosition.X, 2);
    }

    [Fact]
    public void ATimelineFromABundlePlaysOnTheObjectsOfItsTemplate()
    {
        var clip = new ActivationClip("show");
        var track = new ActivationTrack("lamp") { AfterTimeline = AfterTimeline.Inactive };
        track.AddClip(clip, 0.2, 1);
        var timeline = new Timeline("scene") { Tracks = { track } };
        var template = SceneObject.NewTemplate("scene");
        var lamp = new SceneObject("lamp", template.Transform);
        // Starts hidden, so that only the clip can be the reason when it is seen later.
        lamp.SetActive(false);
        var director = template.AddComponent<TimelineDirector>();
        director.Timeline = timeline;
        director.SetBinding(track, lamp);

        var bundle = Bundle.Open(ContentSamples.Write("scene.bundle", template, timeline, track, clip))!;
        var copy = ((SceneObject)bundle.LoadAll()[0]!).Copy();
        FrameLoop.RunFrame(0.1);
        var copied = copy.GetComponent<TimelineDirector>()!;
        // Loading, copying and a frame do not start the director; it waits for Play.
        Assert.False(copied.IsStarted);

        copied.Play();
        // The binding was made to the lamp of the template. What must change is the child of this
        // copy, so the reference has to be carried over twice, by the bundle and by the copy.
        var ownLamp = copy.Transform.GetChild(0).Owner;
        FrameLoop.RunFrame(0.1);
        Assert.False(ownLamp.ActiveSelf);
        FrameLoop.RunFrame(0.1);
        // The frames show 0, 0.1 and now 0.25, which lies inside the clip that begins at 0.2.
        FrameLoop.RunFrame(0.15);
        Assert.True(ownLamp.ActiveSelf);
        copied.Stop();
        // Stopped in the middle of the clip, the lamp goes out at once, as the track's
        // AfterTimeline asks.
        Assert.False(ownLamp.ActiveSelf);
        Bundle.CloseAll(withAssets: true);
    }
}
