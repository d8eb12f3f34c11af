/*
 * Feeds touches, mouse and wheel into Input and compares the gestures that come out as one line of
 * text. The constructor subscribes to the events of Gestures, and each handler adds a word to
 * _told. Frame feeds the touches, lets Input take them over, runs the frame loop once, and returns
 * and empties what was told, so each answer covers the time since the last call of Frame.
 */
using System.Globalization;
using System.Numerics;
using Engine;
using Engine.UI;
using Engine.Window;

namespace Tests;

public sealed class GestureTests : IDisposable
{
    private readonly List<string> _told = [];

    public GestureTests()
    {
        FrameLoop.Reset();
        Gestures.TouchDown += g => _told.Add($"down{g.Finger}");
        Gestures.SwipeStart += g => _told.Add($"start{g.Finger}");
        Gestures.Swipe += g => _told.Add($"swipe{g.Finger}:{g.Move.X}");
        Gestures.SwipeEnd += g => _told.Add($"end{g.Finger}");
        Gestures.PinchIn += g => _told.Add($"in:{g.PinchDelta}");
        Gestures.PinchOut += g => _told.Add($"out:{g.PinchDelta}");
        Gestures.PinchEnd += _ => _told.Add("pinched");
    }

    public void Dispose()
    {
        // Takes back the fixed screen size that AddStick sets, which the tests after this one
        // would otherwise share.
        Canvases.FollowScreen();
        FrameLoop.Reset();
    }

    private string Frame(params (int Finger, TouchPhase Phase, float X)[] touches)
    {
        foreach (var (finger, phase, x) in touches)
            Input.FeedTouch(finger, phase, new Vector2(x, 50));
        // Input must take over what was fed before the loop runs, or the gestures would see the
        // touches a frame late.
        Input.NextFrame();
        FrameLoop.RunFrame(0.2);
        string told = string.Join(' ', _told);
        _told.Clear();
        return told;
    }

    [Fact]
    public void ASwipeBeginsAfterSomePixelsAndEndsAlsoWhenGesturesAreSwitchedOff()
    {
        Assert.Equal("down0", Frame((0, TouchPhase.Began, 100)));
        Assert.Equal("", Frame((0, TouchPhase.Moved, 102)));
        // The swipe reports the move of this frame, 112 - 102 = 10, and not the 12 pixels since
        // the finger went down.
        Assert.Equal("start0 swipe0:10", Frame((0, TouchPhase.Moved, 112)));
        Assert.Equal("", Frame());
        Gestures.IsOn = false;
        // The swipe is still open after a frame without movement, so switching off has one to end.
        // The finger's own end then tells nothing more.
        Assert.Equal("end0", Frame((0, TouchPhase.Moved, 130)));
        Assert.Equal("", Frame((0, TouchPhase.Ended, 130)));
    }

    [Fact]
    public void TwoFingersPinchAndDoNotSwipeMeanwhile()
    {
        Frame((0, TouchPhase.Began, 100));
        Frame((0, TouchPhase.Moved, 120));
        Assert.Equal("down1", Frame((1, TouchPhase.Began, 300)).Split(' ')[0]);
        // The fingers were 300 - 120 = 180 apart and are now 340 - 100 = 240, hence 60. In the
        // next frame they are 200 apart, hence 40 inwards.
        Assert.EndsWith("out:60", Frame((0, TouchPhase.Moved, 100), (1, TouchPhase.Moved, 340)));
        Assert.Equal("in:40", Frame((1, TouchPhase.Moved, 300)));
        Assert.Equal("pinched end0", Frame((1, TouchPhase.Ended, 300)));
    }

    [Fact]
    public void TheWheelPinchesInAGlideButNotOverTheInterface()
    {
        AddStick();
        Input.FeedMouseMove(new Vector2(500, 50));
        Input.FeedWheel(new Vector2(0, -2));
        // Each frame tells a single number behind a colon. Both together make 52, so with 30 to 50
        // in the first, 2 to 22 are left for the second.
        float[] ways = [.. new[] { Frame(), Frame() }.Select(told => float.Parse(told.Split(':')[1], CultureInfo.InvariantCulture))];
        Assert.InRange(ways[0], 30, 50);
        Assert.Equal(52, ways.Sum(), 0.01f);
        Assert.Equal("pinched end-1", Frame());

        // This point lies on the stick, which covers 100 by 100 pixels in the corner. The point
        // before, at 500, does not.
        Input.FeedMouseMove(new Vector2(50, 50));
        Input.FeedWheel(Vector2.UnitY);
        Assert.Equal("", Frame());
    }

    [Fact]
    public void AThumbOnAStickAndAFingerThatTurnsAreNoPinch()
    {
        AddStick();
        Frame((0, TouchPhase.Began, 50), (1, TouchPhase.Began, 500));
        Assert.Equal("start1 swipe1:100", Frame((1, TouchPhase.Moved, 600)));
    }

    private void AddStick()
    {
        Canvases.ScreenSize = new Vector2(1000, 500);
        var canvas = RectTransform.New("canvas");
        canvas.Owner.AddComponent<Canvas>();
        canvas.Owner.AddComponent<GraphicRaycaster>();
        var stick = RectTransform.New("stick", canvas);
        stick.Place(Vector2.Zero, Vector2.Zero, Vector2.Zero, new Vector2(100));
        stick.Owner.AddComponent<Image>();
        stick.Owner.AddComponent<Joystick>();
        // Gives the new components a frame of their own before a test feeds anything.
        Frame();
    }
}
