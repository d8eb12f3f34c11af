/*
 * Plays, reverses, pauses and scrubs a Cutscene and compares the order of calls its items receive.
 * Bell and Talk write their calls into one static list, which Run joins into a string and empties,
 * so an expected string covers what happened since the last Run. Walk moves an actor instead,
 * which shows the time and whether the actor's place is given back. The last test leaves the
 * cutscene aside and checks how a PathCart and a SmoothPath turn a position into a place.
 */
using System.Numerics;
using Engine;
using Engine.Animation;

namespace Tests;

public class CutsceneTests
{
    /// <summary>
    /// Static so that the nested items can reach it. xUnit runs the tests of one class one after
    /// another, and the constructor clears it for each.
    /// </summary>
    private static readonly List<string> s_calls = [];
    private readonly Cutscene _cutscene;
    private readonly SceneObject _hero;

    private sealed class Bell : GlobalEvent
    {
        protected override void Trigger() => s_calls.Add(Name + ".ring");
        protected override void Reverse() => s_calls.Add(Name + ".unring");
    }

    private sealed class Talk : GlobalAction
    {
        /// <summary>
        /// Called from within the cutscene's own step, so a test can pause it from there.
        /// </summary>
        public Action? AtEnd;
        protected override void Trigger() => s_calls.Add(Name + ".begin");
        protected override void End()
        {
            s_calls.Add(Name + ".end");
            AtEnd?.Invoke();
        }

        protected override void ReverseTrigger() => s_calls.Add(Name + ".unbegin");
        protected override void ReverseEnd() => s_calls.Add(Name + ".unend");
        /// <summary>
        /// The time counts from the item's start and may be negative or beyond its duration.
        /// </summary>
        protected override void SetTime(float time, float deltaTime) => s_calls.Add($"{Name}={time:0.0}");
        protected override void Pause() => s_calls.Add(Name + ".pause");
        protected override void Resume() => s_calls.Add(Name + ".resume");
        protected override void Stop() => s_calls.Add(Name + ".stop");
    }

    private sealed class Walk : ActorAction
    {
        /// <summary>
        /// Keeps the actor's place before it is moved, so that the cutscene can restore it.
        /// </summary>
        protected override void Record(CutsceneRecord record) => record.KeepPlace(Group!.Actors[0].Transform);
        protected override void Trigger(SceneObject actor) { }
        /// <summary>
        /// The actor's x is the time since the action began, so a test can read the time off the
        /// hero.
        /// </summary>
        protected override void UpdateTime(SceneObject actor, float time, float deltaTime) => actor.Transform.LocalPosition = new Vector3(time, 0, 0);
        protected override void End(SceneObject actor) { }
    }

    public CutsceneTests()
    {
        FrameLoop.Reset();
        s_calls.Clear();
        _cutscene = new SceneObject("cutscene").AddComponent<Cutscene>();
        _hero = new SceneObject("hero");
        var group = new SceneObject("actors", _cutscene.Transform).AddComponent<CutsceneGroup>();
        group.Actors.Add(_hero);
        var walk = new SceneObject("walk", group.Transform).AddComponent<Walk>();
        // Longer than the other items, so the cutscene runs on after they are over.
        walk.Duration = 2;
    }

    private T Add<T>(string name, float start) where T : CutsceneItem, new()
    {
        var item = new SceneObject(name, _cutscene.Transform).AddComponent<T>();
        item.StartTime = start;
        return item;
    }

    /// <summary>
    /// With 0 frames it only hands over and clears the calls made so far.
    /// </summary>
    private static string Run(int frames)
    {
        for (int i = 0; i < frames; i++)
            FrameLoop.RunFrame(0.1);
        string calls = string.Join(" ", s_calls);
        s_calls.Clear();
        return calls;
    }

    [Fact]
    public void ItemsHappenForwardsAndAreTakenBackInReverse()
    {
        // Talk lasts from 0.25 to 0.75, with its edges between frames, so rounding of the 0.1 s
        // steps cannot change the order.
        Add<Talk>("talk", 0.25f).Duration = 0.5f;
        Add<Bell>("bell", 0.45f);
        int finished = 0;
        _cutscene.Finished += _ => finished++;
        _cutscene.Play();
        Assert.Equal("talk.begin bell.ring talk.end", Run(10));
        // Ten frames give 1: unlike the clips, a cutscene moves on in its first frame.
        Assert.Equal(1, _hero.Transform.LocalPosition.X, 2);

        _cutscene.Speed = -1;
        // Nine frames back leave about 0.1 s, so everything is undone but the cutscene has not
        // finished.
        Assert.Equal("talk.unend bell.unring talk.unbegin", Run(9));
        Assert.Equal(0, finished);
        // Reaching the start backwards finishes it: items are stopped, Finished is raised once and
        // the hero stands where he was.
        Assert.Equal("talk.stop", Run(3));
        Assert.Equal((1, CutsceneState.Inactive), (finished, _cutscene.State));
        Assert.Equal(Vector3.Zero, _hero.Transform.LocalPosition);
    }

    [Fact]
    public void AScrubEntersWhatItLandsInAndLeavesOutWhatItPasses()
    {
        Add<Talk>("a", 0.2f).Duration = 0.2f;
        Add<Bell>("bell", 0.5f);
        Add<Talk>("b", 1).Duration = 0.5f;
        _cutscene.Play();
        Run(1);
        _cutscene.ScrubToTime(1.2f);
        // From 0.1 to 1.2, a is passed whole and gets no begin or end, the bell still rings and b
        // is entered. Then both are told their own time: 1.2 - 0.2 and 1.2 - 1.
        Assert.Equal("bell.ring b.begin a=1.0 b=0.2", Run(0));
        _cutscene.Pause();
        // Only b is under way, so only b is told.
        Assert.Equal("b.pause", Run(2));
        _cutscene.ScrubToTime(0);
        // Before an item's start its time is negative: 0 - 0.2 and 0 - 1.
        Assert.Equal("b.unbegin bell.unring a=-0.2 b=-1.0", Run(2));
        Assert.Equal(0, _cutscene.RunningTime);
    }

    [Fact]
    public void AnItemMayPauseAndMoveTheCutsceneAtItsEnd()
    {
        var talk = Add<Talk>("talk", 0);
        talk.Duration = 0.15f;
        talk.AtEnd = _cutscene.Pause;
        Add<Talk>("next", 1).Duration = 0.3f;
        _cutscene.Play();
        // The pause comes from within talk's end, in the second frame; the other three must not
        // move the time.
        Assert.Equal("talk.begin talk.end", Run(5));
        Assert.True(_cutscene.IsPaused);

        talk.AtEnd = null;
        _cutscene.Play();
        _cutscene.ScrubToTime(1);
        // Landing exactly on a start enters the item. Talk was already over and is not ended
        // again.
        Assert.Equal("next.begin talk=1.0 next=0.0", Run(1));
        Assert.Equal(1.1f, _cutscene.RunningTime, 3);
    }

    [Fact]
    public void ACartFollowsASmoothPath()
    {
        var path = new SceneObject("path").AddComponent<SmoothPath>();
        path.SetWaypoints([new(0, 0, 0), new(4, 0, 0), new(4, 0, 4), new(0, 0, 4)]);
        var cart = new SceneObject("cart").AddComponent<PathCart>();
        cart.Path = path;

        // Position is measured along the path; its middle lies on the side from (4, 0, 0) to (4,
        // 0, 4).
        cart.Position = path.Length / 2;
        Assert.Equal(2, cart.Transform.Position.Z, 2);
        Assert.True(Vector3.Distance(cart.Transform.Forward, Vector3.UnitZ) < 0.05f);
        // An open path holds a position beyond its length at the last waypoint.
        cart.Position = 1000;
        Assert.True(Vector3.Distance(cart.Transform.Position, new Vector3(0, 0, 4)) < 0.001f);

        // Closing the path adds a fourth side, so a quarter of the way round is the second
        // waypoint; 1.25 wraps to 0.25.
        path.Loops = true;
        float quarter = path.Normalize(1.25f, PathUnit.Normalized);
        Assert.Equal(0.25f, quarter, 4);
        Assert.True(Vector3.Distance(path.PositionAt(0.25f, PathUnit.Normalized), new Vector3(4, 0, 0)) < 0.01f);
    }
}
