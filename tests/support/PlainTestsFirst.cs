using Xunit.Sdk;
using Xunit.v3;

namespace Tests;

/// <summary>
/// Runs the tests in the order of their names, and those of the collection <see cref="WholeClient"/> after all others: a client that
/// has started leaves its settings in the process.
/// </summary>
public sealed class PlainTestsFirst : ITestCollectionOrderer
{
    public const string WholeClient = "whole client";

    public IReadOnlyCollection<TTestCollection> OrderTestCollections<TTestCollection>(IReadOnlyCollection<TTestCollection> testCollections) where TTestCollection : ITestCollection =>
        [.. testCollections.OrderBy(tests => tests.TestCollectionDisplayName == WholeClient).ThenBy(tests => tests.TestCollectionDisplayName, StringComparer.Ordinal)];
}
