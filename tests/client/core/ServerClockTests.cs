/*
 * Checks that TimeManager advances the server's time by frames after it is told once, and uses the
 * device's clock before that.
 */
using Client.Core;
using Engine;

namespace Tests;

public sealed class ServerClockTests : IDisposable
{
    private readonly TestClient _client = new();

    public void Dispose() => _client.Dispose();

    [Fact]
    public void TheServersTimeGoesOnByItselfAndIsTheDevicesUntilItIsTold()
    {
        // The device time is read only once, so the tolerance covers the seconds the test itself
        // takes.
        const double Tolerance = 5;
        double device = DateTimeOffset.UtcNow.ToUnixTimeSeconds();
        Assert.Equal(device, TimeManager.cur_time_seconds, Tolerance);

        // The device's clock is wrong by a day, and a sleep of the machine is a single frame.
        const int Told = 1_800_000_000, Sleep = 3600;
        TimeManager.SyncServerTime(Told);
        FrameLoop.RunFrame(Sleep);
        FrameLoop.RunFrame(0.5);
        // The whole-second form drops the half second that cur_time_seconds still shows.
        Assert.Equal(Told + Sleep, TimeManager.GetCurServerTime());
        Assert.Equal(Told + Sleep + 0.5, TimeManager.cur_time_seconds, 0.001);
        Assert.Equal(DateTime.UnixEpoch.AddSeconds(Told + Sleep + 0.5), TimeManager.cur_time, TimeSpan.FromMilliseconds(1));

        // A time of 0 counts as not told and brings back the device's clock.
        TimeManager.SyncServerTime(0);
        Assert.Equal(device, TimeManager.cur_time_seconds, Tolerance);
    }
}
