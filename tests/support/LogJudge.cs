using System.Collections.Concurrent;
using System.Reflection;
using Engine;
using Xunit.v3;

[assembly: Tests.LogJudge]

namespace Tests;

/// <summary>
/// Fails a test for each error in the log that it has not declared. Engine and client catch and log what callbacks throw, so without
/// this a failed assertion inside a callback would pass.
/// </summary>
[AttributeUsage(AttributeTargets.Assembly)]
public sealed class LogJudge : BeforeAfterTestAttribute
{
    private static readonly ConcurrentQueue<string> s_errors = [];
    private static readonly ConcurrentQueue<string> s_expected = [];
    private static bool s_isOver;

    static LogJudge() => Log.Written += static line =>
    {
        if (line.Level == LogLevel.Error)
            s_errors.Enqueue(line.Text);
    };

    /// <summary>Errors that contain one of these texts may be logged in this test, before or after this call.</summary>
    public static void ExpectError(params string[] parts)
    {
        BeginTest();
        Array.ForEach(parts, s_expected.Enqueue);
    }

    /// <summary>For tests that feed random damage. A failed assertion in a callback still fails them.</summary>
    public static void ExpectAnyError() => ExpectError("");

    /// <summary>All errors of this test so far, from any thread.</summary>
    public static IReadOnlyCollection<string> LoggedErrors => s_errors;

    public override void Before(MethodInfo methodUnderTest, IXunitTest test)
    {
        BeginTest();
        s_errors.Clear();
    }

    public override void After(MethodInfo methodUnderTest, IXunitTest test)
    {
        s_isOver = true;
        Judge();
    }

    /// <summary>What the fixtures of a test log while they end is judged when its client has ended.</summary>
    public static void Judge()
    {
        string[] unexpected = [.. s_errors.Where(error => error.Contains("Xunit.Sdk.") || !s_expected.Any(error.Contains)).Distinct()];
        s_errors.Clear();
        Assert.True(unexpected.Length == 0, $"unexpected errors in the log:\n{string.Join('\n', unexpected.Take(5))}");
    }

    // A test may expect errors already in its constructor.
    private static void BeginTest()
    {
        if (!s_isOver)
            return;
        s_isOver = false;
        s_expected.Clear();
    }
}
