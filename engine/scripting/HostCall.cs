using System.ComponentModel;
using static Engine.Scripting.LuaApi;

namespace Engine.Scripting;

/// <summary>
/// A call from a script to a host method. The generated bindings use it to read arguments, which are numbered from 1, and to return results.
/// </summary>
[EditorBrowsable(EditorBrowsableState.Never)]
public readonly ref struct HostCall
{
    private const int LongestReason = 8000;

    private readonly nint _state;
    private readonly nint _caller;

    public HostCall(nint state)
    {
        _state = state;
        _caller = ScriptThread.Running;
        // A script routine has its own stack. If the host calls back into scripts now, it must use the stack of the caller.
        ScriptThread.Running = state;
    }

    public int Count => lua_gettop(_state);

    public T? Read<T>(int index) => ScriptValues.Read<T>(_state, index);

    public T?[]? ReadArray<T>(int index) => ScriptValues.ReadArray<T>(_state, index);

    public List<T?>? ReadList<T>(int index) => ScriptValues.ReadArray<T>(_state, index)?.ToList();

    public ReadOnlySpan<byte> ReadSpan(int index) => ScriptValues.ReadSpan(_state, index);

    public ScriptStack Stack => new(_state);

    public ScriptTable ReadTable(int index) => new(_state, index);

    public ScriptArguments ReadRest(int index) => new(_state, index);

    public T Self<T>() where T : class => ScriptValues.ReadHostObject<T>(_state, 1) ?? throw ScriptValues.Wrong(_state, 1, typeof(T).Name);

    public bool IsNumber(int index) => lua_type(_state, index) is ScriptKind.Number;

    public bool IsLong(int index) => lua_type(_state, index) is ScriptKind.Number or ScriptKind.LongInteger;

    public bool IsBoolean(int index) => lua_type(_state, index) is ScriptKind.Boolean;

    public bool IsText(int index) => lua_type(_state, index) is ScriptKind.Text or ScriptKind.Nil;

    public bool IsFunction(int index) => lua_type(_state, index) is ScriptKind.Function or ScriptKind.Nil;

    public bool IsTable(int index) => lua_type(_state, index) is ScriptKind.Table or ScriptKind.Nil;

    public bool IsObject<T>(int index) => lua_type(_state, index) is ScriptKind.Nil || ScriptState.Open.FindHostObject(_state, index) is T;

    public void Push<T>(T value) => ScriptValues.Push(_state, value);

    /// <summary>Ends the call. The last values that were pushed are its results.</summary>
    public int End(int results)
    {
        ScriptThread.Running = _caller;
        return results;
    }

    public int WrongCount() => Fail($"no overload for method takes '{Count}' arguments");

    public int NoConstructor(string type) => Fail($"invalid arguments to ctor method: {type}.New");

    public int NoForm(string operation) => Fail($"invalid arguments to method: {operation}");

    /// <summary>Returns an exception to the script, where the wrapper in prelude.lua raises it as a script error.</summary>
    public int Fail(Exception exception, string operation, bool hasForms) => exception switch
    {
        ScriptArgumentException when hasForms => NoForm(operation),
        ScriptArgumentException wrong => Fail($"bad argument #{wrong.Index} to '{operation}' ({wrong.Message})"),
        ScriptException => Fail(exception.Message),
        _ => Fail($"{exception.Message}\nhost traceback:\n{exception.GetType()} in {operation}\n{exception.StackTrace}"),
    };

    private int Fail(string reason)
    {
        lua_settop(_state, 0);
        ScriptState.Open.PushFailureMark(_state);
        ScriptValues.PushText(_state, reason.Length > LongestReason ? reason[..LongestReason] : reason);
        return End(2);
    }
}

/// <summary>
/// The last parameter of a host method that accepts any number of further values. They can be passed on to a script function without being converted.
/// </summary>
public readonly ref struct ScriptArguments
{
    private readonly nint _state;
    private readonly int _first;

    internal ScriptArguments(nint state, int first)
    {
        _state = state;
        _first = first;
    }

    public int Count => Math.Max(0, lua_gettop(_state) - _first + 1);

    /// <summary>Calls a global script function with these values. Its first result becomes the result of the host method.</summary>
    public ScriptResults PassTo(string function, bool wantsResult) =>
        new(ScriptState.Open.Call(function).PassOn(_first, wantsResult ? 1 : 0));
}

/// <summary>The result of a host method that has itself pushed this many values onto the script's stack.</summary>
public readonly record struct ScriptResults(int Count);
