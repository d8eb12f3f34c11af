using System.Diagnostics;
using System.Globalization;

namespace Bench;

/// <summary>Measures and prints figures.</summary>
public sealed class Figures
{
    /// <summary>Prints one line. The goal is a text such as "< 0.3", or empty.</summary>
    public void Add(string name, double value, string unit, string goal = "")
        => Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{name,-52} {value,12:0.####} {unit,-10} {goal}"));

    /// <summary>Milliseconds of one call: the median of several rounds, after a warm-up.</summary>
    public static double Milliseconds(Action action, int rounds = 50)
    {
        WarmUp(action);
        var times = new double[rounds];
        for (int i = 0; i < rounds; i++)
        {
            long start = Stopwatch.GetTimestamp();
            action();
            times[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }
        Array.Sort(times);
        return times[rounds / 2];
    }

    // The runtime compiles hot code anew after a while; only then do the figures hold.
    private static void WarmUp(Action action)
    {
        long start = Stopwatch.GetTimestamp();
        while (Stopwatch.GetElapsedTime(start).TotalSeconds < 0.4)
            action();
    }

    /// <summary>Nanoseconds of one of many short calls made by the action.</summary>
    public static double Nanoseconds(int callsInAction, Action action, int rounds = 30)
        => Milliseconds(action, rounds) * 1e6 / callsInAction;

    /// <summary>Bytes that an action allocates on this thread, after a warm-up.</summary>
    public static long BytesAllocated(Action action)
    {
        action();
        action();
        long before = GC.GetAllocatedBytesForCurrentThread();
        action();
        return GC.GetAllocatedBytesForCurrentThread() - before;
    }
}
