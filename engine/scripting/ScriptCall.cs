using static Engine.Scripting.LuaApi;

namespace Engine.Scripting;

/// <summary>
/// One call of a script function: add the arguments in order with <see cref="With{T}(T)"/>, then run it. A call that was begun must also be run. If
/// the function is missing or released, the call does nothing and returns the default value.
/// </summary>
public readonly unsafe struct ScriptCall
{
    // Nested calls between host and scripts use up the native stack. Above this depth they fail with a script error, because the process would crash.
    private const int DeepestCall = 180;

    private readonly nint _state;
    private readonly int _first;

    /// <summary>The function must be on top of the stack, directly above the handler that adds the stack trace to errors.</summary>
    internal ScriptCall(nint state)
    {
        _state = state;
        _first = lua_gettop(state) - 1;
    }

    public bool IsEmpty => _state == 0;

    public ScriptCall With<T>(T value)
    {
        if (_state != 0)
            ScriptValues.Push(_state, value);
        return this;
    }

    /// <summary>Adds bytes as a script string.</summary>
    public ScriptCall With(ReadOnlySpan<byte> bytes)
    {
        if (_state != 0)
            ScriptValues.PushBytes(_state, bytes);
        return this;
    }

    public void Run()
    {
        if (_state == 0)
            return;
        Execute(0);
        lua_settop(_state, _first - 1);
        ScriptState.CloseIfAsked();
    }

    /// <summary>Runs the call and returns its first result, or the default value if there is none.</summary>
    public T? Run<T>()
    {
        if (_state == 0)
            return default;
        Execute(1);
        try
        {
            return ScriptValues.ReadResult<T>(_state, -1);
        }
        catch (ScriptArgumentException wrong)
        {
            throw new ScriptException($"wrong answer of a script function: {wrong.Message}");
        }
        finally
        {
            lua_settop(_state, _first - 1);
            ScriptState.CloseIfAsked();
        }
    }

    /// <summary>Runs the call and keeps its result until the state is closed.</summary>
    public KeptValue RunAndKeep()
    {
        Execute(1);
        int reference = luaL_ref(_state, RegistryIndex);
        lua_settop(_state, _first - 1);
        return new KeptValue(reference);
    }

    /// <summary>Passes on values of the calling script without converting them, and leaves the results on the stack.</summary>
    internal int PassOn(int first, int results)
    {
        if (_state == 0)
            return 0;
        for (int i = first; i < _first; i++)
            lua_pushvalue(_state, i);
        Execute(results);
        return lua_gettop(_state) - _first;
    }

    private void Execute(int results)
    {
        int arguments = lua_gettop(_state) - _first - 1;
        if (ScriptThread.Depth >= DeepestCall)
            Refuse("stack overflow: host and scripts call each other without end");
        ScriptThread.Depth++;
        int outcome = lua_pcall(_state, arguments, results, _first);
        ScriptThread.Depth--;
        if (outcome != Ok)
            Refuse(null);
    }

    private void Refuse(string? reason)
    {
        reason ??= lua_type(_state, -1) == ScriptKind.Text ? ScriptValues.ReadText(_state, -1) : "script error without a text";
        lua_settop(_state, _first - 1);
        ScriptState.CloseIfAsked();
        throw new ScriptException(reason!);
    }
}
