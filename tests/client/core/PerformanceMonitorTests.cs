/*
 * Checks when PerformanceMonitor tells the Lua scripts to lower or restore the quality. The
 * scripts loaded here record the calls, and the tests read the record back through Util.Invoke.
 * One test feeds seconds in by hand with AddSecond, the other lets a real frame end a second, so
 * that the state of the game has its say.
 */
using Client.Core;
using Client.Script;
using Engine;

namespace Tests;

public sealed class PerformanceMonitorTests
{
    [Fact]
    public void TheMonitorOutlivesTheStartScene()
    {
        FrameLoop.Reset();
        Assert.True(new SceneObject("Monitor").AddComponent<PerformanceMonitor>().Owner.SurvivesSceneChange);
    }

    [Fact]
    public void QualityFallsAfterTwoSlowStepsAndReturnsAfterFiveSmoothOnes()
    {
        using var fixture = new LuaManagerFixture();
        // TakeSaid empties the record as it returns it, so each check sees only the calls since
        // the last one.
        fixture.Manager.LoadLuaContent("""
            Said = ''
            CallMethodFromCS = { SilentlyLower = function() Said = Said .. 'lower ' end, RecoverSetting = function() Said = Said .. 'recover ' end }
            function TakeSaid() local said = Said Said = '' return said end
            """, "quality");
        var monitor = new PerformanceMonitor();
        // A step lasts 30 seconds until InitParams says otherwise.
        void Steps(int count, int frames)
        {
            for (int second = 0; second < 30 * count; second++)
                monitor.AddSecond(frames);
        }

        Steps(1, 20);
        Steps(1, 21);
        Steps(1, 20);
        Assert.Equal("", Util.Invoke<string>("TakeSaid"));
        // Five slow steps in a row lower the quality once, not again and again.
        Steps(5, 18);
        Assert.Equal("lower ", Util.Invoke<string>("TakeSaid"));
        Steps(4, 30);
        // A step of 23 frames neither counts as smooth nor ends the row: the four steps before it
        // and the one of 26 after it make five.
        Steps(1, 23);
        Assert.Equal("", Util.Invoke<string>("TakeSaid"));
        Steps(1, 26);
        Assert.Equal("recover ", Util.Invoke<string>("TakeSaid"));

        // New limits hold at once, also those that the running step has passed already.
        for (int second = 0; second < 12; second++)
            monitor.AddSecond(5);
        monitor.InitParams(20, 25, step_length: 10, silently_count: 1, recover_count: 4, enable_lowcheck: true);
        // Twelve seconds have passed when the step shrinks to ten, so the very next second closes
        // it, and one slow step is now enough.
        monitor.AddSecond(5);
        Assert.Equal("lower ", Util.Invoke<string>("TakeSaid"));
        monitor.InitParams(20, 25, step_length: 30, silently_count: 1, recover_count: 4, enable_lowcheck: true);

        // The long average is taken only while somebody asks for it.
        monitor.AddEventInfo(20, "fight");
        Steps(1, 40);
        Steps(1, 10);
        // The seconds with 10 frames come after the asked time and no longer pull the average
        // down.
        Assert.Equal(40, monitor.TotalAverageFrame);
    }

    [Fact]
    public void AFrameRateThatSaysNothingOfTheDeviceLowersNoQuality()
    {
        using var fixture = new LuaManagerFixture();
        fixture.Manager.LoadLuaContent("""
            IsLowered = false
            CallMethodFromCS = { SilentlyLower = function() IsLowered = true end }
            function TakeLowered() return IsLowered end
            """, "quality");
        ExpectError("conf is null");
        ClientStateMgr.GetInstance().OnInit();
        ClientStateMgr.GetInstance().EnterState(EGameStateType.Game);
        PerformanceMonitor.s_CheckStatistics = true;
        PowerSaving.GetInstance().EnterPowerSaving();
        Assert.False(IsLoweredAfterASecond());
        PowerSaving.GetInstance().LeavePowerSaving();
        ApplicationSetting.is_background = true;
        Assert.False(IsLoweredAfterASecond());
        ApplicationSetting.is_background = false;
        // With both hindrances gone the same steps do lower the quality, which proves that the
        // setup works. This case has to come last, because the script never sets IsLowered back.
        Assert.True(IsLoweredAfterASecond());

        // The first frame ends the first second.
        static bool IsLoweredAfterASecond()
        {
            new SceneObject("monitor").AddComponent<PerformanceMonitor>().InitParams(20, 25, step_length: 1, silently_count: 1, 4, enable_lowcheck: true);
            FrameLoop.RunFrame(0.02);
            return Util.Invoke<bool>("TakeLowered");
        }
    }
}
