using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>A clock that nobody can set and that goes on while the machine sleeps. On Linux, <see cref="Stopwatch"/> stands still then.</summary>
internal static partial class SteadyClock
{
    private const int BootTime = 7;

    private struct TimeSpec
    {
        public nint Seconds;
        public nint Nanoseconds;
    }

    /// <summary>In seconds, from some moment in the past.</summary>
    public static double Now => OperatingSystem.IsLinux() && ReadClock(BootTime, out var time) == 0
        ? time.Seconds + time.Nanoseconds / 1e9
        : Stopwatch.GetElapsedTime(0).TotalSeconds;

    [LibraryImport("libc", EntryPoint = "clock_gettime"), SuppressGCTransition]
    private static partial int ReadClock(int clock, out TimeSpec time);
}
