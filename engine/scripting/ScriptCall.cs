using static Engine.Scripting.LuaApi;

namespace Engine.Scripting;

/// <summary>
/// One call into a script function: add the arguments in order, then run it. Every begun call must be run.
/// The call of a missing or released function takes its arguments, does nothing and answers the zero value.
/// </summary>
public readonly unsafe struct ScriptCall
{
    // Each level takes native stack, which must end in an error and not in a crash.
    private const int DeepestCall = 180;

    private readonly nint _state;
    private readonly int _first;

    /// <summary>For a function that lies on top of the script state's stack, above the handler that turns an error into a text with its trace.</summary>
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

    /// <summary>Passes bytes as a script string.</summary>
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

    /// <summary>Runs the call and reads its first result; a missing one is the zero value.</summary>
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

    /// <summary>Runs the call and keeps its result for the life of the state.</summary>
    public KeptValue RunAndKeep()
    {
        Execute(1);
        int reference = luaL_ref(_state, RegistryIndex);
        lua_settop(_state, _first - 1);
        return new KeptValue(reference);
    }

    /// <summary>Passes values of the calling script on as they are and leaves the results on the stack.</summary>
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
