/*
 * Feeds raw events of keys, mouse and touches into Input and checks what a game can read of them
 * frame by frame. Events only wait until Input.NextFrame takes them over, so each test feeds,
 * calls NextFrame and then looks. Input is static and keeps its state from test to test, which is
 * why the constructor lets go of everything first.
 */
using System.Numerics;
using Engine.Window;

namespace Tests;

public sealed class InputTests
{
    public InputTests()
    {
        Input.FeedReleaseAll();
        // The first frame tells of the releases, and the second clears those notices, so that a
        // test begins without touches or keys that just went up.
        Input.NextFrame();
        Input.NextFrame();
    }

    /// <summary>
    /// Press and release come before the same frame, yet each must be seen. The release waits for
    /// the second frame, and the key, fed behind it, waits too: it goes down in the second frame
    /// and up in the third.
    /// </summary>
    [Fact]
    public void ATapShorterThanAFrameIsSeenGoingDownAndThenUp()
    {
        Input.FeedMouseButton(0, true, new Vector2(10, 20));
        Input.FeedMouseButton(0, false, new Vector2(12, 20));
        Input.FeedKey(Key.Escape, true);
        Input.FeedKey(Key.Escape, false);

        Input.NextFrame();
        Assert.True(Input.MouseWentDown(0) && Input.IsMouseDown(0));
        Assert.Equal(TouchPhase.Began, Input.Touches[0].Phase);

        Input.NextFrame();
        Assert.True(Input.MouseWentUp(0) && !Input.IsMouseDown(0));
        Assert.Equal(TouchPhase.Ended, Input.Touches[0].Phase);
        // The release that had to wait keeps its own position, 12 and not 10.
        Assert.Equal(new Vector2(12, 20), Input.Touches[0].Position);
        Assert.True(Input.WentDown(Key.Escape));

        Input.NextFrame();
        Assert.True(Input.WentUp(Key.Escape));
        Assert.Equal(0, Input.Touches.Length);
    }

    [Fact]
    public void FingersKeepTheirNumbersAndFreeOnesAreUsedAgain()
    {
        Input.FeedMouseButton(0, true, default);
        Input.FeedTouch(77, TouchPhase.Began, Vector2.One);
        Input.NextFrame();
        // The numbers count from 0 whatever id was fed: the mouse has 0, and touch 77 has 1.
        Assert.Equal((0, 1), (Input.Touches[0].Finger, Input.Touches[1].Finger));

        Input.FeedMouseButton(0, false, default);
        Input.NextFrame();
        Input.FeedTouch(78, TouchPhase.Began, Vector2.One);
        Input.FeedTouch(77, TouchPhase.Moved, new Vector2(5, 1));
        Input.NextFrame();

        // Touch 77 is now first in the list and still has number 1. It went from (1, 1) to (5, 1),
        // a move of (4, 0). The new touch takes the 0 that the mouse has left.
        Assert.Equal((1, new Vector2(4, 0)), (Input.Touches[0].Finger, Input.Touches[0].Move));
        Assert.Equal(0, Input.Touches[1].Finger);
    }

    [Fact]
    public void TheFirstFingerLeadsTheMouseAndTheSecondDoesNot()
    {
        Input.FeedMouseMove(new Vector2(500, 500));
        Input.NextFrame();
        Input.FeedTouch(7, TouchPhase.Began, new Vector2(10, 10));
        Input.FeedTouch(7, TouchPhase.Moved, new Vector2(13, 10));
        Input.FeedTouch(7, TouchPhase.Moved, new Vector2(15, 10));
        Input.FeedTouch(8, TouchPhase.Began, new Vector2(300, 300));
        Input.NextFrame();
        Assert.True(Input.MouseWentDown(0) && Input.IsMouseDown(0));
        // All moves before one frame add up, 15 - 10 = 5. The jump of the mouse from (500, 500) to
        // the finger is no part of it.
        Assert.Equal((new Vector2(15, 10), new Vector2(5, 0)), (Input.MousePosition, Input.MouseMove));

        Input.FeedTouch(8, TouchPhase.Moved, new Vector2(320, 300));
        Input.FeedTouch(8, TouchPhase.Ended, new Vector2(320, 300));
        Input.NextFrame();
        // The second finger moved and went up, but the mouse belongs to the first, which still
        // rests.
        Assert.True(Input.IsMouseDown(0) && Input.MouseMove == Vector2.Zero);

        Input.FeedTouch(7, TouchPhase.Ended, new Vector2(15, 12));
        Input.NextFrame();
        Assert.True(Input.MouseWentUp(0) && !Input.IsMouseDown(0));
        Assert.Equal(new Vector2(15, 12), Input.MousePosition);
    }

    [Fact]
    public void TheMouseWithControlPinchesWithTwoFingers()
    {
        Input.FeedKey(Key.LeftControl, true);
        Input.FeedMouseButton(0, true, new Vector2(400, 100));
        Input.NextFrame();
        float before = Vector2.Distance(Input.Touches[0].Position, Input.Touches[1].Position);
        Input.FeedMouseMove(new Vector2(500, 100));
        Input.NextFrame();
        // The mouse went 100 to the right and the distance grows by 100, not by 200 as it would if
        // the other finger mirrored it.
        Assert.Equal(before + 100, Vector2.Distance(Input.Touches[0].Position, Input.Touches[1].Position));

        Input.FeedMouseButton(0, false, new Vector2(500, 100));
        // The first frame tells that both touches end, the second takes them off the list.
        Input.NextFrame();
        Input.NextFrame();
        Assert.Equal(0, Input.Touches.Length);
    }

    [Fact]
    public void AnotherShapeOfTheWindowTakesTheMouseAndLosingTheFocusAlsoTheKeys()
    {
        Input.FeedKey(Key.W, true);
        Input.FeedMouseButton(0, true, default);
        Input.NextFrame();
        Input.NextFrame();

        Input.FeedReleasePointers();
        Input.NextFrame();
        Assert.True(Input.IsDown(Key.W) && !Input.IsMouseDown(0));
        // The touch is cancelled, not ended, so a game can tell this from a finger that was
        // lifted.
        Assert.Equal(TouchPhase.Cancelled, Input.Touches[0].Phase);

        Input.FeedReleaseAll();
        Input.NextFrame();
        Assert.True(Input.WentUp(Key.W) && !Input.IsDown(Key.W));
    }

    [Theory]
    [InlineData(Key.LeftControl, 306)]
    [InlineData(Key.RightShift, 303)]
    [InlineData(Key.LeftAlt, 308)]
    [InlineData(Key.W, 'w')]
    [InlineData(Key.Digit0, '0')]
    [InlineData(Key.Backquote, '`')]
    public void AKeyAnswersToItsCodeAlone(Key key, int code)
    {
        Input.FeedKey(key, down: true);
        Input.NextFrame();
        // Asks for all codes from -5 to 594 and expects one answer. A key that also answered to a
        // neighbour's code would make the list longer. The characters count as their codes, 'w' as
        // 119.
        Assert.Equal([code], Enumerable.Range(-5, 600).Where(number => Input.IsDown((KeyCode)number)));
    }
}
