using System.Reflection;
using Bench;

if (args is [StartupBenchmark.OneStartArgument])
{
    StartupBenchmark.OneStart();
    return;
}

// `bench` runs everything, `bench NAME` the benchmarks whose name contains NAME.
var figures = new Figures();
figures.Add("machine's own pace (fixed loop)", Figures.Milliseconds(Pace.Loop), "ms");

foreach (var type in Assembly.GetExecutingAssembly().GetTypes().Where(t => t.IsClass && t.IsAssignableTo(typeof(IBenchmark))).OrderBy(t => t.Name))
    if (args.Length == 0 || args.Any(a => type.Name.Contains(a, StringComparison.OrdinalIgnoreCase)))
        ((IBenchmark)Activator.CreateInstance(type)!).Run(figures);
