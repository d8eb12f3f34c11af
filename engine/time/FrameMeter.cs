/*
 * Takes readings in BeginFrame and turns them into the public results in EndFrame, so during a
 * frame these still describe the previous one. Both calls must come from the same thread, because
 * the allocation counter is per thread.
 */
using System.Diagnostics;

namespace Engine;

/// <summary>How long the last frame took, and what it allocated and drew.</summary>
public static class FrameMeter
{
    private static long s_start;
    private static long s_allocatedBefore;
    private static int s_drawCalls;

    public static double Milliseconds { get; private set; }

    /// <summary>Bytes allocated on the main thread.</summary>
    public static long BytesAllocated { get; private set; }

    public static int DrawCalls { get; private set; }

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
        // The counter only grows, so a garbage collection during the frame doesn't lower the
        // result.
        BytesAllocated = GC.GetAllocatedBytesForCurrentThread() - s_allocatedBefore;
        DrawCalls = s_drawCalls;
    }
}
