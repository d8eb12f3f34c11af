/*
 * Times calls between C# and a script state in both directions and sets NLua beside them for
 * comparison. Run opens one state, loads small script functions into it and passes it first to
 * MeasureCalls, then to MeasureRecords, which reach those functions by name. Calls out of a script
 * are looped in the script itself, so a single call from C# pays for many calls to BenchHost, the
 * class that scripts see.
 */
using System.Diagnostics;
using System.Runtime.InteropServices;
using Client.Config;
using Client.Script;
using Engine.Scripting;
using Tools.Builder.Tables;

namespace Bench;

/// <summary>Calls between host and scripts, beside those of another library, and records decoded by scripts.</summary>
public sealed partial class ScriptBenchmark : IBenchmark
{
    /// <summary>
    /// The loops make this many calls in one go, and Figures.Nanoseconds gets the same number. Both
    /// must stay equal, or the figure for one call is wrong.
    /// </summary>
    private const int Calls = 100_000;

    public void Run(Figures figures)
    {
        // The clock is read again while the figure is added, before any script text is loaded, so
        // that figure holds only the making of the loader and the state.
        long start = Stopwatch.GetTimestamp();
        using var state = new ScriptState(new ScriptFileLoader());
        figures.Add("script state opened, all operations bound, first time", Stopwatch.GetElapsedTime(start).TotalMilliseconds, "ms", "< 50");

        // The host function is copied to a local before each loop, so its lookup in the BenchHost
        // table happens once and not in what is repeated.
        state.RunText("""
            function Plus(a, b) return a + b end
            function CallHost(count)
              local add, sum = BenchHost.Add, 0
              for i = 1, count do sum = sum + add(i, 2) end
              return sum
            end
            function CallWithName(count)
              local find = BenchHost.Find
              for i = 1, count do find(i, "Panel/Title") end
            end
            function Decode(name, bytes, count)
              local decode = pb.decode
              for i = 1, count do decode(name, bytes) end
            end
            """, "bench");
        MeasureCalls(figures, state);
        MeasureRecords(figures, state);
    }

    private static void MeasureCalls(Figures figures, ScriptState state)
    {
        var plus = state.Function("Plus")!;
        // Must come before the first NLua.Lua: the flags that steer symbol lookup take effect when
        // a library is first loaded into the process.
        OpenOtherLibrary();
        using var other = new NLua.Lua();
        other.RegisterFunction("add", typeof(BenchHost).GetMethod(nameof(BenchHost.Add)));
        other.DoString("function Plus(a, b) return a + b end function CallHost(count) local sum = 0 for i = 1, count do sum = sum + add(i, 2) end return sum end");
        var otherPlus = other.GetFunction("Plus");
        var otherCallHost = other.GetFunction("CallHost");

        void Into()
        {
            for (int i = 0; i < Calls; i++)
                plus.Call().With((double)i).With(2.0).Run<double>();
        }

        // Unlike Into, which keeps the function found once, this finds it by name for each call;
        // the difference between the two figures is the price of that lookup.
        void ByName()
        {
            for (int i = 0; i < Calls; i++)
                state.Call("Plus").With((double)i).With(2.0).Run<double>();
        }

        void OtherInto()
        {
            for (int i = 0; i < Calls; i++)
                otherPlus.Call((double)i, 2.0);
        }

        // One call in leads to 100,000 calls out, so the cost of entering the script hardly shows
        // in the figure.
        void OutOf() => state.Call("CallHost").With(Calls).Run<double>();

        // The run time improves its code while it runs; only the last of its versions is worth comparing.
        for (long start = Stopwatch.GetTimestamp(); Stopwatch.GetElapsedTime(start).TotalSeconds < 1;)
        {
            Into();
            ByName();
            OutOf();
            OtherInto();
            otherCallHost.Call(Calls);
        }
        figures.Add("call into a script, two numbers and a result", Figures.Nanoseconds(Calls, Into), "ns", "< 60");
        figures.Add("  the same by the function's name", Figures.Nanoseconds(Calls, ByName), "ns");
        figures.Add("  the same with NLua", Figures.Nanoseconds(Calls, OtherInto), "ns");
        figures.Add("call from a script into the host", Figures.Nanoseconds(Calls, OutOf), "ns", "< 60");
        figures.Add("  the same with NLua", Figures.Nanoseconds(Calls, () => otherCallHost.Call(Calls)), "ns");
        void WithName() => state.Call("CallWithName").With(Calls).Run();
        figures.Add("call from a script into the host with a name", Figures.Nanoseconds(Calls, WithName), "ns", "< 200");
        // The three amounts are added because the goal is zero: a single allocation in any of them
        // spoils the sum.
        figures.Add("bytes allocated by these calls", Figures.BytesAllocated(Into) + Figures.BytesAllocated(OutOf) + Figures.BytesAllocated(WithName), "bytes", "0");
    }

    /// <summary>Both libraries have functions of the same names; the other one must look in itself first.</summary>
    private static void OpenOtherLibrary()
    {
        // These are the values of RTLD_NOW and RTLD_DEEPBIND in glibc.
        const int now = 2, ownNamesFirst = 8;
        dlopen(Path.Combine(AppContext.BaseDirectory, "runtimes/linux-x64/native/liblua54.so"), now | ownNamesFirst);
    }

    /// <summary>
    /// The marshalling code is generated at build time, which is why this method and its class are
    /// partial.
    /// </summary>
    [LibraryImport("libc.so.6", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint dlopen(string name, int flags);

    private static void MeasureRecords(Figures figures, ScriptState state)
    {
        // Stands before the first Decode, which looks up pb.decode when it runs and not when its
        // text is loaded.
        ScriptRecords.Open(state);
        foreach (string name in new[] { "CfgSkillSheet", "CfgCreatureSheet" })
        {
            byte[] bytes = new SampleRecords(7).Fill(Schema.Shared.FindClass(name)!);
            // The script decodes 1000 times and Nanoseconds divides by the same 1000; the last
            // division turns nanoseconds into microseconds, so 8000 ns are shown as 8.
            double time = Figures.Nanoseconds(1000, () => state.Call("Decode").With(name).With(bytes).With(1000).Run()) / 1000;
            figures.Add($"script decodes {name} ({bytes.Length} bytes)", time, "µs", "< 10 for 500 bytes");
        }
    }
}

/// <summary>What scripts call in the measurement.</summary>
[ScriptClass("BenchHost")]
public static class BenchHost
{
    public static double Add(double a, double b) => a + b;

    /// <summary>
    /// Reads only the length, so the figure is about handing over the string: Find(1,
    /// "Panel/Title") is 1 + 11 = 12.
    /// </summary>
    public static int Find(int id, string name) => id + name.Length;
}
