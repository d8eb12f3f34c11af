/*
 * Checks script_calls.txt from three sides: against the names in the client's source text, against
 * the values that arrive in Lua when the calls are made, and against a call graph of the client's
 * module. All three read the list through Functions, which picks out its entries with the pattern
 * in Line and turns the noted types into Lua's names for them. An entry that the pattern doesn't
 * match is therefore left out of every comparison.
 */
using System.Reflection;
using System.Text.RegularExpressions;
using Client.Script;
using Sample;

namespace Tests;

/// <summary>
/// Holds the client's calls into scripts against their list. A misspelt name, a value of another kind or a call that nobody makes would only
/// show in play, as something that silently doesn't happen.
/// </summary>
public partial class ScriptCallsTests
{
    /// <summary>
    /// Splits the list in two: functions above this heading must be reached, those below must not.
    /// It has to equal the heading in the list exactly, or there is no second half.
    /// </summary>
    private const string Uncalled = "## Offered, but never called by the client";

    private static readonly string s_client = Path.Combine(ProjectFolder.Root, "client");
    private static readonly string s_list = File.ReadAllText(Path.Combine(s_client, "script/script_calls.txt"));

    [Fact]
    public void TheClientNamesTheListedFunctionsAndNoOthers()
    {
        // Names are taken from the plain text. Table + "GetTeamID" gives
        // CallMethodFromCS.GetTeamID, while a name already written in full is used as it stands.
        var named = Directory.EnumerateFiles(s_client, "*.cs", SearchOption.AllDirectories)
            .SelectMany(file => NameInCode().Matches(File.ReadAllText(file)))
            .Select(name => (name.Groups[1].Success ? "CallMethodFromCS." : "") + name.Groups[1].Value + name.Groups[2].Value);

        Assert.Equal(Functions(s_list).Select(function => function.Name).Distinct().Order(), named.Distinct().Order());
    }

    /// <summary>Each operation of the manager runs once, against functions that note what they get and answer as a minimal script may.</summary>
    [Fact]
    public void FunctionsGetAndAnswerTheListedKinds()
    {
        using var fixture = new LuaManagerFixture();
        var functions = Functions(s_list).Where(function => function.Name.StartsWith("CallMethodFromCS.")).ToArray();
        fixture.Manager.LoadLuaContent($$"""
            local heard = {}
            function Heard() return table.concat(heard, "\n") end
            local function listen(name, answer)
              return function(...)
                local kinds = {}
                for i = 1, select("#", ...) do kinds[i] = type((select(i, ...))) end
                table.insert(heard, name .. "(" .. table.concat(kinds, " ") .. ")")
                return answer
              end
            end
            CallMethodFromCS = {}
            {{string.Join('\n', functions.Select(function => $"{function.Name} = listen('{function.Name}', {function.Answer})"))}}
            """, "answers");
        // Opens the way for every type of call, as OnCallLuaMethod passes on only those that are
        // registered.
        Array.Fill(CallLuaMethodManager.m_CurRegisterCallLuaMethod, true);

        foreach (var call in typeof(CallLuaMethodManager).GetMethods(BindingFlags.Public | BindingFlags.Static | BindingFlags.DeclaredOnly))
            call.Invoke(null, [.. call.GetParameters().Select(parameter => Sample(parameter.ParameterType))]);
        foreach (var type in Enum.GetValues<ECallLuaMethodType>())
            CallLuaMethodManager.OnCallLuaMethod(type, 1);

        // Whole signatures are compared, so a call that arrives with another kind of argument is
        // left over just like one that was never made.
        string[] heard = Util.Invoke<string>("Heard")!.Split('\n');
        // The typewriter calls by itself.
        Assert.Equal(["CallMethodFromCS.CurContextPlayEnd()"], functions.Select(function => $"{function.Name}({function.Kinds})").Except(heard));
    }

    /// <summary>Follows the callers of each call up to where the engine, the scripts or a message begin.</summary>
    [Fact]
    public void WhatTheListPromisesIsCalled()
    {
        var code = new CallGraph(typeof(CallLuaMethodManager).Module);
        string[] parts = s_list.Split(Uncalled);

        Assert.DoesNotContain(Functions(parts[0]), function => !code.IsReached(function.Name));
        Assert.DoesNotContain(Functions(parts[1]), function => code.IsReached(function.Name));
    }

    /// <summary>
    /// The string comes first because it has no constructor without arguments. A ref parameter is
    /// unwrapped to the type behind it, and an array gets one element.
    /// </summary>
    private static object? Sample(Type type) => type switch
    {
        _ when type == typeof(string) => "text",
        { IsByRef: true } => Sample(type.GetElementType()!),
        { IsArray: true } => Array.CreateInstance(type.GetElementType()!, 1),
        _ => Activator.CreateInstance(type),
    };

    private static IEnumerable<(string Name, string Kinds, string Answer)> Functions(string list)
        => Line().Matches(list).Select(line => (line.Groups[1].Value, KindsOf(line.Groups[2].Value), AnswerOf(line.Groups[3].Value)));

    /// <summary>
    /// Turns "a: int, b: long" into "number cdata", the form in which the stubs note their
    /// arguments. An empty parameter list gives empty text.
    /// </summary>
    private static string KindsOf(string parameters)
        => string.Join(' ', parameters.Split(", ", StringSplitOptions.RemoveEmptyEntries).Select(parameter => parameter.Split(": ")[1] switch
        {
            "int" or "uint" or "float" or "double" => "number",
            "bool" => "boolean",
            "long" => "cdata",
            "string" or "bytes" => "string",
            _ => "table",
        }));

    /// <summary>
    /// Anything else goes into the stub as Lua source, so an answer in the list has to be a valid
    /// Lua expression.
    /// </summary>
    private static string AnswerOf(string text) => text is "" or "text" ? "nil" : text;

    [GeneratedRegex("""Table \+ "(\w+)"|"((?:Game|CallMethodFromCS)\.\w+)""")]
    private static partial Regex NameInCode();

    /// <summary>
    /// An entry counts only if " [" or " //" follows its result type or answer; the answer after "
    /// = " is optional.
    /// </summary>
    [GeneratedRegex(@"^((?:Game|CallMethodFromCS)\.\w+)\((.*?)\) -> \S+(?: = (.*?))?(?= \[| //)", RegexOptions.Multiline)]
    private static partial Regex Line();
}
