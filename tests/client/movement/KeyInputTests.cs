/*
 * Drives a KeyInput with made-up key, mouse and touch events and checks what it tells its
 * callbacks. The events are fed to the static Input, and the private NextFrame then advances Input
 * before it lets KeyInput look at it, so a test decides what falls into one frame. The constructor
 * makes the movement callbacks write words into _heard; comparing that list shows the order of the
 * calls and that no further ones came.
 */
using System.Numerics;
using Client.Core;
using Client.Movement;
using Engine;
using Engine.UI;
using Engine.Window;
using Solen.Common;

namespace Tests;

public sealed class KeyInputTests : IDisposable
{
    private const KeyCode None = KeyCode.None;

    private readonly TestClient _client = new();
    private readonly KeyInput _keys = new();
    private readonly List<string> _heard = [];

    public KeyInputTests()
    {
        _keys.OnInit();
        _keys.OnMoveDirectionStartEvent = () => _heard.Add("start");
        // The third section of the format is for zero, so a slight negative that rounds to nothing
        // reads 0 and not -0.
        _keys.OnMoveDirectionEvent = direction => _heard.Add($"{direction.X:0;-0;0},{direction.Z:0;-0;0}");
        _keys.OnMoveDirectionEndEvent = () => _heard.Add("end");
        _keys.OnSpaceEvent = () => _heard.Add("jump");
    }

    public void Dispose()
    {
        // Input is static, so keys left down here would still be held in the next test.
        Input.FeedReleaseAll();
        Input.NextFrame();
        _client.Dispose();
    }

    [Fact]
    public void MoveKeysAddUpAndEndWithTheLastOfThem()
    {
        Press(Key.W);
        // D counts although Shift comes down with it: 0,1 and 1,0 add up to 1,1. The end waits
        // until no move key is left.
        Press(Key.D, Key.LeftShift);
        Assert.Equal(new KartInputData(Accelerate: true, Brake: false, Turn: 1), _keys.GenerateKartInput());
        Release(Key.W);
        Release(Key.D, Key.LeftShift);

        Assert.Equal(["start", "0,1", "1,1", "1,0", "end"], _heard);
    }

    [Fact]
    public void APressNeedsExactlyItsModifiersAndCountsHoweverShortItIs()
    {
        Press(Key.LeftControl, Key.Space);
        Release(Key.LeftControl, Key.Space);
        // One more frame, in case the jump were to come late.
        NextFrame();
        Assert.Empty(_heard);

        // Down and up are fed before a single NextFrame, so the key is up again when KeyInput
        // looks, yet the press counts.
        Input.FeedKey(Key.Space, down: true);
        Release(Key.Space);
        Assert.Equal(["jump"], _heard);
    }

    [Fact]
    public void TypingMovesNobodyAndStopsOneWhoWalks()
    {
        Press(Key.W);
        var field = new SceneObject("field", null, new RectTransform());
        // Focus takes the held W away from the walker, hence the end; Space and A then go unheard.
        field.AddComponent<InputField>().Focus();
        Press(Key.Space, Key.A);

        Assert.Equal(["start", "0,1", "end"], _heard);
    }

    [Fact]
    public void AHeldKeyLeadsNobodyOnWhileThePlayerRests()
    {
        Press(Key.W);
        // W stays down throughout. The rest gives a direction of 0,0 instead of an end, so walking
        // on needs neither a new press nor a second start.
        _keys.canMove = false;
        NextFrame();
        Assert.Equal(default, _keys.GenerateKartInput());
        _keys.canMove = true;
        NextFrame();

        Assert.Equal(["start", "0,1", "0,0", "0,1"], _heard);
    }

    [Fact]
    public void APlayerWhoRestsInATalkDoesNotJump()
    {
        _keys.canMove = false;
        Press(Key.Space);
        Release(Key.Space);
        Assert.Empty(_heard);
    }

    // In a long frame nobody knows when the button came up.
    [Theory]
    [InlineData(1, 0.1, 10, true)]
    [InlineData(4, 0.1, 0, false)]
    [InlineData(1, 0.1, 12, false)]
    [InlineData(1, 0.3, 0, true)]
    public void AClickIsShortAndStaysInPlace(int frames, double length, float pixels, bool isClick)
    {
        _keys.SetCustomEvent(ECustomEvent.Mouse0, _ => _heard.Add("click"));
        _keys.SetCustomKey(ECustomEvent.Mouse0, None, None, None, KeyCode.Mouse0);
        Input.FeedMouseButton(0, down: true, Vector2.Zero);
        NextFrame();
        // Four frames of 0.1 s are too long for a click, while 0.3 s in a single frame still
        // passes. Ten pixels of drift are allowed, twelve are not.
        for (int i = 0; i < frames; i++)
            FrameLoop.RunFrame(length);
        Input.FeedMouseButton(0, down: false, new Vector2(pixels, 0));
        NextFrame();

        Assert.Equal(isClick, _heard.Contains("click"));
    }

    [Fact]
    public void APressThatTheSystemTakesBackIsNoClick()
    {
        _keys.SetCustomEvent(ECustomEvent.Mouse0, _ => _heard.Add("click"));
        _keys.SetCustomKey(ECustomEvent.Mouse0, None, None, None, KeyCode.Mouse0);
        foreach (var end in (TouchPhase[])[TouchPhase.Cancelled, TouchPhase.Ended])
        {
            Input.FeedTouch(7, TouchPhase.Began, Vector2.Zero);
            NextFrame();
            Input.FeedTouch(7, end, Vector2.Zero);
            NextFrame();
            // Noted after its touch, so the click between the two words belongs to Ended.
            _heard.Add(end.ToString());
        }

        Input.FeedMouseButton(0, down: true, Vector2.Zero);
        NextFrame();
        Input.FeedReleaseAll();
        NextFrame();

        Assert.Equal(["Cancelled", "click", "Ended"], _heard);
    }

    [Fact]
    public void InFreeLookNeitherAFingerNorTheMouseOfAnotherWindowTurnsTheView()
    {
        _keys.OnMoveMouseEvent = () => _heard.Add($"{Input.MouseMove.X}");
        _keys.isLockMouse = true;
        Input.FeedTouch(7, TouchPhase.Began, Vector2.Zero);
        Input.FeedTouch(7, TouchPhase.Moved, new Vector2(30, 0));
        NextFrame();
        Input.FeedTouch(7, TouchPhase.Ended, new Vector2(30, 0));
        NextFrame();
        Input.FeedMouseMove(new Vector2(500, 0));
        NextFrame();
        Input.FeedLockedMouseMove(new Vector2(4, 0));
        NextFrame();

        Assert.Equal(["4"], _heard);
    }

    [Fact]
    public void AChangedChordIsThereAtTheNextStartUntilItIsReset()
    {
        _keys.SetCustomKey(ECustomEvent.Space, KeyCode.LeftControl, None, None, KeyCode.J);
        var next = new KeyInput();
        next.OnInit();
        // Asking for the same chord on W shows who holds it: Space, as read from the store by a
        // second KeyInput.
        Assert.Equal("Space", next.GetConflictCustomEvent(ECustomEvent.W, KeyCode.LeftControl, None, None, KeyCode.J));

        next.ResetDefalutCustom();
        _keys.OnInit();
        Assert.Equal("Space", _keys.GetConflictCustomEvent(ECustomEvent.W, None, None, None, KeyCode.Space));
    }

    [Theory]
    [InlineData("0,0,0,99999")]
    [InlineData("0,0,0,-5")]
    [InlineData("0,0,0,0")]
    [InlineData("77,0,0,119")]
    [InlineData("0,0,0")]
    public void AStoredChordThatNobodyCanPressGivesWayToTheDefault(string stored)
    {
        PrefsUtils.SetInts("ZK.CustomKey." + (int)ECustomEvent.W, [.. stored.Split(',').Select(int.Parse)]);
        // The constructor has already read the keys, so the stored chord needs a second OnInit.
        _keys.OnInit();
        Press(Key.W);
        Assert.Equal(["start", "0,1"], _heard);
    }

    [Fact]
    public void TheStickIsCutToTenthsTowardsZero()
    {
        // -35 becomes -0.3; rounding down would give -0.4.
        var stick = new Vector3(-35, 0, 94);
        UserController.DisposeResolution(ref stick);
        Assert.True(stick.IsCloseTo(new Vector3(-0.3f, 0, 0.9f)));
    }

    private void Press(params Key[] keys) => Feed(keys, down: true);

    private void Release(params Key[] keys) => Feed(keys, down: false);

    private void Feed(Key[] keys, bool down)
    {
        foreach (var key in keys)
            Input.FeedKey(key, down);
        NextFrame();
    }

    private void NextFrame()
    {
        Input.NextFrame();
        _keys.OnUpdate();
    }
}
