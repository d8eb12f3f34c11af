/*
 * Drives tween components through their public calls and checks where the object stands and which
 * events were told. The constructor sets up a bar that goes from x = 1 to x = 5 in 0.4 seconds,
 * linearly, so a frame of 0.1 seconds moves it by 1. Run plays frames and returns the events since
 * the last run. Many checks compare the pair (Run(n), X), which relies on tuples being evaluated
 * from left to right: the frames run before the place is read.
 */
using System.Numerics;
using Engine;
using Engine.Animation;
using Engine.UI;

namespace Tests;

public class TweenComponentTests
{
    private readonly SceneObject _bar;
    private readonly TweenAnimation _tween;
    private readonly List<string> _calls = [];

    public TweenComponentTests()
    {
        FrameLoop.Reset();
        _bar = new SceneObject("bar");
        _bar.Transform.LocalPosition = new Vector3(1, 0, 0);
        _tween = _bar.AddComponent<TweenAnimation>();
        (_tween.Id, _tween.Duration, _tween.Ease, _tween.EndValue) = ("open", 0.4f, Ease.Linear, new Vector3(5, 0, 0));
        _tween.WhenStarted.Add(() => _calls.Add("start"));
        _tween.WhenCompleted.Add(() => _calls.Add("complete"));
        _tween.WhenRewound.Add(() => _calls.Add("rewind"));
    }

    /// <summary>
    /// Rounded to three places, so that sums of frame times can be compared exactly within a tuple.
    /// </summary>
    private float X => MathF.Round(_bar.Transform.LocalPosition.X, 3);

    /// <summary>
    /// Empties the list as well, so each result holds only the events since the run before,
    /// including those told between the runs.
    /// </summary>
    private string Run(int frames)
    {
        for (int i = 0; i < frames; i++)
            FrameLoop.RunFrame(0.1);
        string calls = string.Join(" ", _calls);
        _calls.Clear();
        return calls;
    }

    [Fact]
    public void TheFirstCallMayBeAnyCall()
    {
        // No Play came before: Complete has to make the tween itself and put the bar at its end
        // without a frame.
        _tween.Complete();
        Assert.Equal(5, X);

        var other = new SceneObject("other").AddComponent<TweenAnimation>();
        (other.Id, other.Duration, other.EndValue) = ("late", 0.2f, Vector3.One);
        // Finds the tween by its Id, though it has never been played.
        TweenComponent.RestartAll("late");
        Run(4);
        Assert.Equal(Vector3.One, other.Transform.LocalPosition);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AnElementComesBackToItsAnchorsInAWindowOfAnotherShape(bool isPath)
    {
        var window = RectTransform.New("window");
        window.SizeDelta = new Vector2(1280, 720);
        var element = RectTransform.New("element", window);
        element.Place(Vector2.Zero, new Vector2(30, 20), new Vector2(10));
        TweenComponent tween = isPath ? element.Owner.AddComponent<TweenPath>() : element.Owner.AddComponent<TweenAnimation>();
        if (tween is TweenPath path)
            (path.IsLocal, path.Waypoints) = (true, [Vector3.Zero]);
        else if (tween is TweenAnimation move)
            (move.IsRelative, move.EndValue) = (true, new Vector3(100, 0, 0));
        tween.Duration = 0.2f;
        tween.Play();
        Run(4);
        // The path leads to the local zero of the window, its middle, which is (640, 360) from the
        // corner where the element is anchored. The relative move adds 100 to the 30 it started
        // from.
        Assert.Equal(isPath ? new Vector2(640, 360) : new Vector2(130, 20), element.AnchoredPosition);

        window.SizeDelta = new Vector2(1600, 600);
        tween.Rewind();
        // The start has to be kept as an anchored position. As a local one it would be (30 - 640,
        // 20 - 360) = (-610, -340), which in the new window lies at (190, -40) from the corner.
        Assert.Equal(new Vector2(30, 20), element.AnchoredPosition);
    }

    [Fact]
    public void OneThatStillWaitsCanBeBroughtToItsEndWithoutAWord()
    {
        _tween.Delay = 1;
        _tween.Play();
        Run(2);
        Tweens.CompleteAll(_bar.Transform, tells: false);
        // Here X is read first, before any frame: the tween is at its end at once. The 12 frames
        // then go beyond the delay of one second and must tell nothing.
        Assert.Equal((5, ""), (X, Run(12)));
        _tween.Rewind();
        Assert.Equal(1, X);
    }

    [Fact]
    public void WhatWasNeverShownIsLetGoWhenItIsDestroyed()
    {
        var gone = Enumerable.Range(0, 5).Select(_ => PlayHidden()).ToArray();
        Run(3);
        GC.Collect();
        Assert.All(gone, panel => Assert.False(panel.IsAlive));

        // A method of its own, so that no local variable of the test still holds the panel when
        // the garbage is collected.
        static WeakReference PlayHidden()
        {
            var panel = new SceneObject("panel");
            panel.SetActive(false);
            var tween = panel.AddComponent<TweenAnimation>();
            (tween.EndValue, tween.Rounds) = (Vector3.One, Tween.Endless);
            tween.PlayForwards();
            panel.DestroyNow();
            return new WeakReference(panel);
        }
    }

    [Fact]
    public void ARunningTweenGoesOnToItsOldEndWhenItIsMadeAnew()
    {
        _tween.Play();
        Run(1);
        _tween.EndValue = new Vector3(9, 0, 0);
        _tween.CreateTween();
        Run(5);
        // The new end is taken up by the next Play, not by the tween that is under way.
        Assert.Equal(5, X);
        _tween.Play();
        Run(5);
        Assert.Equal(9, X);
    }

    [Fact]
    public void PlaysBothWaysAndCompletesOnlyForwards()
    {
        // Nothing to go back from yet.
        _tween.PlayBackwards();
        Assert.Equal(("", 1f), (Run(2), X));

        _tween.PlayForwards();
        Assert.Equal(("start", 3f), (Run(2), X));
        Assert.Equal(("complete", 5f), (Run(3), X));
        _tween.PlayForwards();
        // Already at its end, so playing forwards again moves nothing and tells nothing, not even
        // a start.
        Assert.Equal("", Run(2));

        _tween.PlayBackwards();
        Assert.Equal(("rewind", 1f), (Run(5), X));
        TweenComponent.RestartAll("open");
        Assert.Equal(("start", 2f), (Run(1), X));
        _tween.Rewind();
        Assert.Equal(("rewind", 1f), (Run(2), X));
    }

    [Fact]
    public void ANewTweenTakesTheNewSettingsAndTheNewStart()
    {
        _tween.PlayForwards();
        Run(5);
        _tween.Kill();
        (_tween.Duration, _tween.EndValue, _tween.Delay) = (0.2f, new Vector3(9, 0, 0), 0.1f);
        _tween.CreateTween();
        // CreateTween only prepares: the bar stays at 5, where the killed tween left it.
        Assert.Equal(("", 5f), (Run(2), X));
        _tween.Play();
        // The first frame is used up by the delay; the second is half of the 0.2 seconds, halfway
        // from 5 to 9.
        Assert.Equal(("start", 7f), (Run(2), X));
        Assert.Equal(("complete", 9f), (Run(2), X));
    }

    [Fact]
    public void RoundsRunToAndFro()
    {
        (_tween.Rounds, _tween.GoesBack) = (3, true);
        _tween.PlayForwards();
        Run(3);
        Assert.Equal(4, X);
        Run(2);
        // After 0.5 seconds the second round has gone one frame back from 5. The first check saw
        // the same 4 on the way there.
        Assert.Equal(4, X);
        // Three rounds take 1.2 seconds, and the third goes forwards, so it ends at 5. Completion
        // is told once, not for each round.
        Assert.Equal(("complete", 5f), (Run(8), X));
    }

    [Fact]
    public void APathBeginsWhereTheObjectStands()
    {
        var path = new SceneObject("spark").AddComponent<TweenPath>();
        (path.Duration, path.Ease) = (0.4f, Ease.Linear);
        path.Waypoints.Add(new Vector3(2, 0, 0));
        path.Waypoints.Add(new Vector3(2, 2, 0));
        path.RestartFromHere();
        Run(3);
        // The way is 2 along x and then 2 along y. After three of four frames 3 of the 4 units are
        // done: the first piece and half of the second.
        Assert.True(path.Transform.Position.IsCloseTo(new Vector3(2, 1, 0)));
        Run(2);
        path.RestartFromHere();
        Run(2);
        // The object stood at the last point, (2, 2, 0). Starting there, the path first leads down
        // to (2, 0, 0), so halfway through it must have left y = 2.
        Assert.True(path.Transform.Position.Y < 2);
    }

    /// <summary>
    /// Ends of 0 and 360 are the same direction but not the same turn: from a half turn, 0 leads
    /// back through 90 and 360 leads on through 270. From -30 to 50 the turn passes zero and is at
    /// 10 halfway, and from 0 to 360 it is a full round instead of no turn.
    /// </summary>
    [Theory]
    [InlineData(-180, 0, 90)]
    [InlineData(180, 360, 270)]
    [InlineData(-30, 50, 10)]
    [InlineData(0, 360, 180)]
    public void TheEndValueSaysWhichWayRoundATurnGoes(float start, float end, float halfway)
    {
        _bar.Transform.EulerAngles = new Vector3(0, 0, start);
        (_tween.Kind, _tween.EndValue) = (TweenKind.LocalRotate, new Vector3(0, 0, end));
        _tween.PlayForwards();
        Run(2);
        Assert.Equal(halfway, _bar.Transform.EulerAngles.Z, 0.1f);
    }
}
