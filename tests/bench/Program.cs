/*
 * Finds the benchmark classes by reflection and runs the chosen ones, each in a child process of
 * this same program. The child is started with --alone and a class name, runs that one benchmark
 * and returns 0. The parent's exit code is 1 if a child failed.
 */
using System.Diagnostics;
using System.Reflection;
using Bench;

const string Alone = "--alone";

var benchmarks = Assembly.GetExecutingAssembly().GetTypes()
    .Where(type => type is { IsClass: true, IsAbstract: false } && type.IsAssignableTo(typeof(IBenchmark)))
    .OrderBy(type => type.Name, StringComparer.Ordinal);

switch (args)
{
    case [StartupBenchmark.OneStartArgument]:
        return StartupBenchmark.OneStart();

    case [Alone, var name]:
        Engine.Log.ConsoleLevel = Engine.LogLevel.Warning;
        ((IBenchmark)Activator.CreateInstance(benchmarks.First(type => type.Name == name))!).Run(new Figures());
        return 0;

    // `bench` runs everything, `bench NAME` the benchmarks whose name contains NAME.
    default:
        new Figures().Add("machine's own pace (fixed loop)", Figures.Milliseconds(Pace.Loop), "ms");
        var chosen = benchmarks.Where(type => args.Length == 0 || args.Any(part => type.Name.Contains(part, StringComparison.OrdinalIgnoreCase)));
        // Count goes through all chosen benchmarks one after the other, so a failure does not stop
        // those that follow.
        int failed = chosen.Count(type => !RunAlone(type));
        return failed == 0 ? 0 : 1;
}

// Figures taken after other benchmarks in one process are many times worse than alone.
static bool RunAlone(Type benchmark)
{
    // An exception that escapes the benchmark ends the child with a nonzero code, which counts as
    // failed.
    using var process = Process.Start("dotnet", [benchmark.Assembly.Location, Alone, benchmark.Name]);
    process.WaitForExit();
    return process.ExitCode == 0;
}
