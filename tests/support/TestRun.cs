using Xunit.Sdk;
using Xunit.v3;

// The engine has one world for the whole process.
[assembly: Parallelization(Mode = ParallelMode.None)]
[assembly: TestCollectionOrderer(typeof(Tests.TestRun))]
[assembly: AssemblyFixture(typeof(Tests.TestRunStart))]

namespace Tests;

/// <summary>Runs the tests in the order of their names, so that every run is like the last.</summary>
public sealed class TestRun : ITestCollectionOrderer
{
    public IReadOnlyCollection<T> OrderTestCollections<T>(IReadOnlyCollection<T> testCollections) where T : ITestCollection
        => [.. testCollections.OrderBy(tests => tests.TestCollectionDisplayName, StringComparer.Ordinal)];
}

/// <summary>Made once, before the first test.</summary>
public sealed class TestRunStart
{
    public TestRunStart() => ClientStatics.Remember();
}
