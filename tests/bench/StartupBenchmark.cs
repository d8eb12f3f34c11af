using System.Diagnostics;
using System.Runtime.InteropServices;
using Client.Core;
using Engine;
using Engine.Device;
using Engine.Window;
using Sample;

namespace Bench;

/// <summary>The start of the whole client on the sample content. True only as the first benchmark of a process.</summary>
public sealed class StartupBenchmark : IBenchmark
{
    private readonly List<(double Milliseconds, string Step)> _frames = [];
    private double _frameBegan;
    private string _step = "";

    public void Run(Figures figures)
    {
        Folders.Persistent = Directory.CreateTempSubdirectory().FullName;
        SampleContent.Prepare();
        using var window = GameWindow.Open(new WindowOptions { OffScreen = true, WaitForScreen = false });
        GameHost.Prepare();
        Log.Line += line => _step = line.Text.Split(" --- ")[0];
        long began = Stopwatch.GetTimestamp();
        Game.Publish();
        Game.Begin();

        // Drawing depends on the machine's graphics; the steps of the start do not.
        FrameLoop.Register(FramePhase.MainThreadQueue, -1000, "step begins", () => _frameBegan = ThreadMilliseconds());
        FrameLoop.Register(FramePhase.Animation, -1000, "step ends", () => _frames.Add((ThreadMilliseconds() - _frameBegan, _step)));
        while (ClientStateMgr.GetInstance().cur_stateType != EGameStateType.Login)
            FrameLoop.RunFrame(1 / 60.0);

        figures.Add("start to login state, preloads included", Stopwatch.GetElapsedTime(began).TotalSeconds, "s", "< 4");
        foreach (var (milliseconds, step) in _frames.OrderByDescending(frame => frame.Milliseconds).Take(5))
            figures.Add($"longest steps of the start ({step})", milliseconds, "ms", "< 100");

        // The loading screen closes and everything has run once.
        var bytes = new List<long>();
        for (int frame = 0; frame < 120; frame++)
        {
            FrameLoop.RunFrame(1 / 60.0);
            bytes.Add(FrameMeter.BytesAllocated);
        }
        figures.Add("bytes allocated by a frame of the login state", bytes.Skip(80).Order().ElementAt(20), "bytes", "0");
        FrameLoop.Quit();
    }

    /// <summary>What this thread has worked, so that a busy machine does not count.</summary>
    private static double ThreadMilliseconds()
    {
        const int ThreadClock = 3;
        clock_gettime(ThreadClock, out var time);
        return time.Seconds * 1e3 + time.Nanoseconds / 1e6;
    }

    [DllImport("libc")]
    private static extern int clock_gettime(int clock, out ClockTime time);

    private struct ClockTime
    {
        public long Seconds, Nanoseconds;
    }
}
