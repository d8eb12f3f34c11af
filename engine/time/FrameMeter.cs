using System.Diagnostics;

namespace Engine;

/// <summary>What the last frame cost.</summary>
public static class FrameMeter
{
    private static long s_start;
    private static long s_allocatedBefore;
    private static int s_drawCalls;

    public static double Milliseconds { get; private set; }

    /// <summary>Bytes allocated on the game's thread.</summary>
    public static long BytesAllocated { get; private set; }

    public static int DrawCalls { get; private set; }

    /// <summary>Frames shown in the last whole second.</summary>
    public static int FramesPerSecond { get; private set; }

    private static double s_secondBegan;
    private static int s_framesInSecond;

    public static void CountDrawCalls(int count = 1) => s_drawCalls += count;

    internal static void BeginFrame()
    {
        s_start = Stopwatch.GetTimestamp();
        s_allocatedBefore = GC.GetAllocatedBytesForCurrentThread();
        s_drawCalls = 0;
    }

    internal static void EndFrame()
    {
        Milliseconds = Stopwatch.GetElapsedTime(s_start).TotalMilliseconds;
        BytesAllocated = GC.GetAllocatedBytesForCurrentThread() - s_allocatedBefore;
        DrawCalls = s_drawCalls;

        s_framesInSecond++;
        double now = Time.RealSinceStart;
        if (now - s_secondBegan < 1)
            return;
        FramesPerSecond = (int)Math.Round(s_framesInSecond / (now - s_secondBegan));
        s_framesInSecond = 0;
        s_secondBegan = now;
    }
}
