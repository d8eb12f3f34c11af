/*
 * Checks the target frame rate and power saving, with input fed by hand in place of a window. Fed
 * input counts only after Input.NextFrame, and PowerSaving.OnUpdate then decides whether it wakes
 * the game, so every helper keeps to that order. The state is static, which is why each test
 * resets the frame loop first and leaves power saving at its end.
 */
using System.Numerics;
using Client.Core;
using Engine;
using Engine.Window;

namespace Tests;

public sealed class FrameRateTests
{
    [Fact]
    public void ThePlayersFrameRateHoldsFromTheStartAndAfterASleep()
    {
        FrameLoop.Reset();
        new SceneObject("camera").AddComponent<GraphicToggleSetting>();

        // The scripts apply what the player once chose while the game is still being initialised.
        SystemSettingManager.SetFrameRate(60);
        // The regular start-up call must not overwrite the 60 that was chosen before it.
        SolenGame.SetFrameRate();
        Assert.Equal(60, GameHost.TargetFrameRate);

        PowerSaving.GetInstance().EnterPowerSaving();
        int asleep = GameHost.TargetFrameRate;
        // A rate chosen during the sleep is only remembered; it takes effect on leaving.
        SystemSettingManager.SetFrameRate(45);
        Assert.Equal(asleep, GameHost.TargetFrameRate);
        PowerSaving.GetInstance().LeavePowerSaving();
        Assert.Equal(45, GameHost.TargetFrameRate);
    }

    [Fact]
    public void TheWheelAnInputMethodAndFreeLookWakeTheGameButNotANudgedMouse()
    {
        FrameLoop.Reset();
        bool Wakes(Action feed)
        {
            // Entered anew for every input, because the one before may have woken the game.
            PowerSaving.GetInstance().EnterPowerSaving();
            feed();
            Input.NextFrame();
            PowerSaving.GetInstance().OnUpdate();
            return !PowerSaving.IsPowerSaving;
        }

        // The pointer moves by one pixel each way, too little to wake. With the cursor locked the
        // same distance does wake, since it then turns the view.
        Assert.False(Wakes(() => Input.FeedMouseMove(Input.MousePosition + Vector2.One)));
        Assert.True(Wakes(() => Input.FeedWheel(Vector2.UnitY)));
        Assert.True(Wakes(() => Input.FeedText("茶")));
        using var freeLook = Cursor.Lock();
        Assert.True(Wakes(() => Input.FeedLockedMouseMove(Vector2.One)));
        // With the cursor locked, a change of the pointer's position does not count.
        Assert.False(Wakes(() => Input.FeedMouseMove(Vector2.Zero)));
        // The last input did not wake the game, so it is woken here for the tests that follow.
        PowerSaving.GetInstance().LeavePowerSaving();
    }

    [Fact]
    public void AKeyThatWakesTheGameOpensNothingButCanBeHeld()
    {
        FrameLoop.Reset();
        bool IsSeen()
        {
            Input.FeedKey(Key.Escape, down: true);
            Input.NextFrame();
            // Read before OnUpdate wakes the game, as the press must already be hidden in the
            // frame that ends the sleep. IsDown still reports the key, so holding it works.
            bool isSeen = Input.WentDown(Key.Escape);
            Assert.True(Input.IsDown(Key.Escape));
            PowerSaving.GetInstance().OnUpdate();
            // Released again so that the next call produces a fresh press.
            Input.FeedKey(Key.Escape, down: false);
            Input.NextFrame();
            return isSeen;
        }

        PowerSaving.GetInstance().EnterPowerSaving();
        Assert.False(IsSeen());
        Assert.False(PowerSaving.IsPowerSaving);
        Assert.True(IsSeen());
    }
}
