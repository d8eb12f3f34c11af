using System.Text.RegularExpressions;
using Sample;

namespace Tests;

/// <summary>Holds the client's calls into scripts against their list. A misspelt name would only show as a missing function in play.</summary>
public partial class ScriptCallsTests
{
    private static readonly string s_scriptFolder = Path.Combine(ProjectFolder.Root, "client", "script");

    [Fact]
    public void EveryFunctionThatTheClientCallsIsListed()
    {
        string list = File.ReadAllText(Path.Combine(s_scriptFolder, "script_calls.txt"));
        string[] called = [.. Directory.GetFiles(Path.Combine(s_scriptFolder, "calls"))
            .SelectMany(file => CallByName().Matches(File.ReadAllText(file)))
            .Select(call => call.Groups[1].Value)];

        Assert.NotEmpty(called);
        Assert.DoesNotContain(called, name => !list.Contains($"CallMethodFromCS.{name}(", StringComparison.Ordinal));
    }

    [GeneratedRegex("""Table \+ "(\w+)""")]
    private static partial Regex CallByName();
}
