using System.Diagnostics;
using Engine;

namespace Tests;

/// <summary>Waits for what other threads, files and peers do.</summary>
public static class Frames
{
    // Only a broken run needs it: on a busy machine others may take long over their work.
    private const double TimeOutSeconds = 120;

    public static void RunUntil(Func<bool> reached, double frameTime = 0.01) => Wait(reached, () => FrameLoop.RunFrame(frameTime));

    /// <summary>Waits while no frame runs.</summary>
    public static void WaitUntil(Func<bool> reached) => Wait(reached, static () => { });

    /// <summary>Runs frames for a time on the game's clock.</summary>
    public static void RunSeconds(double seconds)
    {
        for (double end = Time.Now + seconds; Time.Now < end;)
            FrameLoop.RunFrame(0.05);
    }

    private static void Wait(Func<bool> reached, Action meanwhile)
    {
        long start = Stopwatch.GetTimestamp();
        while (!reached())
        {
            Assert.True(Stopwatch.GetElapsedTime(start).TotalSeconds < TimeOutSeconds, "it never happens");
            meanwhile();
            Thread.Sleep(1);
        }
    }
}
