/*
 * Measures a server and many simulated players that run together in this process. Run starts the
 * server on free ports, and Measure lets a RobotClient log the players in. RunFrames drives the
 * clients on the calling thread, first until everybody is in the world or the time is up, then for
 * a fixed measuring period. The server works on other threads meanwhile, so the processor figure
 * covers both.
 */
using System.Diagnostics;
using Client.Net;
using Engine;

namespace Sample.Server;

/// <summary>A load test: many players log in to a server and walk around. It prints how well the server and the clients performed.</summary>
public static class LoadRun
{
    private const double WalkSeconds = 20;
    private const double LongestLogin = 120;
    private const double MeasuredSeconds = 10;
    private const double FrameTime = 1 / 60.0;

    /// <summary>Returns 0 if all players got into the world and none lost the connection.</summary>
    public static int Run(int players, TextWriter output)
    {
        // Port 0 lets the system choose a free port, so the test can run beside another server.
        // The real login port is read from the server later.
        var settings = ServerSettings.Read() with { LoginPort = 0, ScenePort = 0 };
        settings.ApplyToClient();
        using var server = GameServer.Start(settings);
        return Measure(server, players, output);
    }

    private static int Measure(GameServer server, int players, TextWriter output)
    {
        FrameLoop.Reset();
        Log.ConsoleLevel = LogLevel.Warning;
        // The count is static and would otherwise include failures of an earlier run.
        RobotClient.m_LoginErrorCount = 0;
        var driver = new SceneObject("Load test").AddComponent<RobotClient>();
        driver.m_WorkMode = RobotClient.EWorkMode.WORK_MODE_PLAY;
        driver.m_LoginAddress = server.Address;
        driver.m_LoginPort = server.LoginPort;
        driver.m_LoginCount = players;
        driver.m_LoginInterval = 0;
        // Lasts 140 seconds, which covers the longest login of 120 and the 10 that are measured.
        driver.m_Record = WalkRecording.Make(LongestLogin + WalkSeconds);

        var clock = Stopwatch.StartNew();
        RunFrames(() => server.World.PlayerCount < players && clock.Elapsed.TotalSeconds < LongestLogin);
        output.WriteLine($"{server.World.PlayerCount} of {players} players in the world after {clock.Elapsed.TotalSeconds:0.0} s");

        clock.Restart();
        // Read after the login phase, so that its messages and processor time don't count.
        long messagesBefore = server.ReceivedMessages;
        var processorBefore = Environment.CpuUsage.TotalTime;
        var frames = RunFrames(() => clock.Elapsed.TotalSeconds < MeasuredSeconds);
        double seconds = clock.Elapsed.TotalSeconds;
        frames.Sort();
        output.WriteLine($"{(server.ReceivedMessages - messagesBefore) / seconds:0} messages a second received by the server");
        // In the sorted list, 600 frames give index 300 for the median and 594 for the slow one.
        // The list isn't empty, because the clock has just restarted and at least one frame runs.
        output.WriteLine($"{frames[frames.Count / 2]:0.0} ms for a frame of all players, {frames[frames.Count * 99 / 100]:0.0} ms for the slowest of a hundred");
        // Processor time divided by real time: 15 seconds of work within 10 give 1.5.
        output.WriteLine($"{(Environment.CpuUsage.TotalTime - processorBefore).TotalSeconds / seconds:0.0} processors used by players and server together");
        output.WriteLine($"{server.World.PlayerCount} players still there, {RobotClient.m_LoginErrorCount} failed");
        return server.World.PlayerCount == players && RobotClient.m_LoginErrorCount == 0 ? 0 : 1;
    }

    /// <summary>Runs frames in real time and returns how many milliseconds each one took.</summary>
    private static List<double> RunFrames(Func<bool> goOn)
    {
        List<double> milliseconds = [];
        // The first frame has no predecessor to measure, so it is given the ideal length.
        double elapsed = FrameTime;
        while (goOn())
        {
            long start = Stopwatch.GetTimestamp();
            FrameLoop.RunFrame(elapsed);
            var took = Stopwatch.GetElapsedTime(start);
            milliseconds.Add(took.TotalMilliseconds);
            // A frame that took 6 ms sleeps for about 10.7 more, a frame over 16.7 ms not at all.
            // The recorded time excludes the sleep.
            if (took.TotalSeconds < FrameTime)
                Thread.Sleep(TimeSpan.FromSeconds(FrameTime) - took);
            // Includes the sleep, so that the next frame advances the game by the time that really
            // passed.
            elapsed = Stopwatch.GetElapsedTime(start).TotalSeconds;
        }
        return milliseconds;
    }
}
