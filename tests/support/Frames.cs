using System.Diagnostics;
using System.Runtime.CompilerServices;
using Engine;

namespace Tests;

/// <summary>Waits for what other threads, files and peers do.</summary>
public static class Frames
{
    // Only a broken run needs it: on a busy machine others may take long over their work.
    private const double TimeOutSeconds = 120;

    /// <param name="whatShouldBe">Is told when it never happens. Left out, it is the condition as the test has it.</param>
    public static void RunUntil(Func<bool> reached, double frameTime = 0.01, [CallerArgumentExpression(nameof(reached))] string whatShouldBe = "")
        => Wait(reached, whatShouldBe, () => FrameLoop.RunFrame(frameTime));

    /// <summary>Waits while no frame runs.</summary>
    public static void WaitUntil(Func<bool> reached, [CallerArgumentExpression(nameof(reached))] string whatShouldBe = "")
        => Wait(reached, whatShouldBe, static () => { });

    /// <summary>Runs frames for a time on the game's clock.</summary>
    public static void RunSeconds(double seconds)
    {
        for (double end = Time.Now + seconds; Time.Now < end;)
            FrameLoop.RunFrame(0.05);
    }

    private static void Wait(Func<bool> reached, string whatShouldBe, Action meanwhile)
    {
        long start = Stopwatch.GetTimestamp();
        while (!reached())
        {
            Assert.True(Stopwatch.GetElapsedTime(start).TotalSeconds < TimeOutSeconds, $"it never happens: {whatShouldBe}");
            meanwhile();
            Thread.Sleep(1);
        }
    }
}
