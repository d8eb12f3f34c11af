/*
 * Gives the script tests a host class to call and a script state to call it from. Scripts reach
 * the members of ScriptFixture under the name Fixture.Host, while ScriptWorld owns the state and
 * serves its files from a dictionary. The two meet in the static State, through which CallBack
 * goes back into scripts, so a ScriptWorld must exist before that is used.
 */
using System.Numerics;
using Engine.Scripting;

namespace Tests;

/// <summary>A host class as scripts meet it: forms by count and by kind, defaults, out values, every kind of value.</summary>
[ScriptClass("Fixture.Host")]
public class ScriptFixture
{
    /// <summary>
    /// Outlives a single test because it is static; it holds whatever function was last passed to
    /// Keep.
    /// </summary>
    public static ScriptFunction? Kept;
    public static string Title { get; set; } = "first";
    public const int Limit = 7;

    public int Number = 3;
    public string Name { get; set; } = "";
    public long Big { get; set; } = 1L << 60;

    public static int Add(int a, int b) => a + b;
    public static double Mean(float[] values) => values.Average();
    /// <summary>
    /// These three differ only in the kind of the second argument, so the choice cannot rest on the
    /// count. A nil is expected to choose this one.
    /// </summary>
    public static string Kinds(int id, string text) => "text";
    public static string Kinds(int id, ScriptFunction call) => "function";
    public static string Kinds(int id, int other) => "number";
    public static string Counted(int a) => "one";
    /// <summary>
    /// Two arguments leave c at 5, so Counted(1, 2) gives "1 2 5"; no overload accepts none.
    /// </summary>
    public static string Counted(int a, int b, int c = 5) => $"{a} {b} {c}";
    public static bool Split(string text, out string head, out int length)
    {
        // Needs at least one character, as the range throws on empty text. For 'abc' the script
        // receives true, a and 3: the result first, then the out values in order.
        head = text[..1];
        length = text.Length;
        return length > 2;
    }

    public static void Size(out int width, out int height) => (width, height) = (1280, 720);
    public static long Double(long value) => value * 2;
    public static Vector3 Mirror(Vector3 place) => -place;
    public static byte[] Reverse(byte[] bytes) => [.. bytes.Reverse()];
    public static object?[] Echo(object?[] values) => values;
    public static ScriptFixture? Same(ScriptFixture? value) => value;
    public static void Keep(ScriptFunction? function) => Kept = function;
    public static void Break(string reason) => throw new InvalidOperationException(reason);
    public static void CallBack(string function) => ScriptWorld.State.Call(function).Run();
    public static ScriptResults Pass(string function, ScriptArguments values) => values.PassTo(function, wantsResult: true);
    public static void Close() => OnClose();
    public int Grow(int by) => Number += by;

    [ScriptHidden]
    public static Action OnClose = () => { };

    [ScriptHidden]
    public static void Secret(Action action) => action();
}

/// <summary>A script state that reads its files from memory.</summary>
public sealed class ScriptWorld : ScriptFileLoader, IDisposable
{
    /// <summary>
    /// Each new ScriptWorld replaces it, so it refers to the state made last.
    /// </summary>
    public static ScriptState State = null!;
    public readonly Dictionary<string, string> Files = [];

    public ScriptWorld() => State = new ScriptState(this);

    /// <summary>
    /// Null tells the loader that there is no such file, which a script's require then reports as a
    /// module not found.
    /// </summary>
    public override byte[]? ReadFile(string name) => Files.TryGetValue(name, out string? text) ? System.Text.Encoding.UTF8.GetBytes(text) : null;

    /// <summary>The text of an expression's value, or of the error that it raises.</summary>
    public string Value(string expression)
    {
        // The expression is pasted into a global function that each call defines anew. pcall puts
        // its success flag in slot 1 and the values, or the error, from slot 2 on, so joining
        // starts at 2. At most eight values are turned into text, and a nil can cut the list
        // short; wrap it in tostring to see it.
        State.RunText($$"""
            function Probe()
              local list = { pcall(function() return {{expression}} end) }
              for i = 2, 9 do list[i] = list[i] ~= nil and tostring(list[i]) or nil end
              return table.concat(list, ' ', 2)
            end
            """, "probe");
        return State.Call("Probe").Run<string>()!;
    }

    public void Dispose() => State.Dispose();
}
