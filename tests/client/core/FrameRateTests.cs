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
        SolenGame.SetFrameRate();
        Assert.Equal(60, GameHost.TargetFrameRate);

        PowerSaving.GetInstance().EnterPowerSaving();
        int asleep = GameHost.TargetFrameRate;
        SystemSettingManager.SetFrameRate(45);
        Assert.Equal(asleep, GameHost.TargetFrameRate);
        PowerSaving.GetInstance().LeavePowerSaving();
        Assert.Equal(45, GameHost.TargetFrameRate);
    }
}
