using Engine;
using Xunit.Sdk;
using Xunit.v3;

// The engine has one world for the whole process.
[assembly: Parallelization(Mode = ParallelMode.None)]
[assembly: TestCollectionOrderer(typeof(Tests.TestRun))]
[assembly: AssemblyFixture(typeof(Tests.TestRunStart))]

namespace Tests;

/// <summary>Runs the test classes in the order of their names, so that every run is like the last. With SEED=N they are shuffled: none may need another.</summary>
public sealed class TestRun : ITestCollectionOrderer
{
    public IReadOnlyCollection<T> OrderTestCollections<T>(IReadOnlyCollection<T> testCollections) where T : ITestCollection
    {
        T[] ordered = [.. testCollections.OrderBy(tests => tests.TestCollectionDisplayName, StringComparer.Ordinal)];
        if (int.TryParse(Environment.GetEnvironmentVariable("SEED"), out int seed))
            new Random(seed).Shuffle(ordered);
        return ordered;
    }
}

/// <summary>Made once, before the first test.</summary>
public sealed class TestRunStart
{
    private const double Month = 30 * 24 * 3600;

    public TestRunStart()
    {
        ClientStatics.Remember();

        // The game has been open for a month. A time that somebody keeps as a float is wrong by up to an eighth of a second then.
        foreach (string clock in (ReadOnlySpan<string>)[nameof(Time.Now), nameof(Time.UnscaledNow), nameof(Time.FixedNow)])
            typeof(Time).GetProperty(clock)!.SetValue(null, Month);
    }
}
