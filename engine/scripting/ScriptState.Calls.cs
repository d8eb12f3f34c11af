using System.Runtime.InteropServices;
using static Engine.Scripting.LuaApi;

namespace Engine.Scripting;

public sealed unsafe partial class ScriptState
{
    private readonly Dictionary<string, int[]> _names = [];
    private readonly HashSet<string> _missing = [];
    private readonly int _explain;

    /// <summary>
    /// Begins a call of a global script function, such as "Game.OnInitOK". The parts before the last dot are nested tables. They are read without
    /// metamethods. If the function is missing, the call does nothing, and the first time this is logged.
    /// </summary>
    public ScriptCall Call(string name)
    {
        nint state = Begin();
        if (PushByName(state, name))
            return new ScriptCall(state);
        Pop(state, 2);
        if (_missing.Add(name))
            Log.Warning($"Lua function {name} not exists");
        return default;
    }

    /// <summary>Returns the global function as it is now, or null. If scripts replace it later, this still refers to the old one.</summary>
    public ScriptFunction? Function(string name)
    {
        nint state = Begin();
        bool found = PushByName(state, name);
        var function = found ? TakeFunction(state) : null;
        Pop(state, found ? 1 : 2);
        return function;
    }

    /// <summary>Keeps a text as a script string until the state is closed.</summary>
    public KeptValue KeepText(string text) => new(Keep(text));

    /// <summary>
    /// Returns where in the scripts the host is being called from, the innermost line first, such as "Logic/Panels:12 &lt; UI/BagPanel:7". Empty when
    /// no script is running.
    /// </summary>
    public string CallingLines(int most)
    {
        if (IsClosed)
            return "";
        nint state = ScriptThread.Running;
        List<string> lines = [];

        // Level 1 is the wrapper around the host method, not a line of the script.
        for (int level = 2; level < 2 + most; level++)
        {
            luaL_where(state, level);
            if (ScriptValues.ReadText(state, -1) is { Length: > 0 } line)
                lines.Add(line.TrimEnd(':', ' '));
            Pop(state, 1);
        }
        return string.Join(" < ", lines);
    }

    internal ScriptCall Kept(int function)
    {
        nint state = Begin();
        lua_rawgeti(state, RegistryIndex, function);
        return new ScriptCall(state);
    }

    /// <summary>Pushes the handler that adds the stack trace to errors. It must lie below the called function.</summary>
    private nint Begin()
    {
        if (IsClosed)
            throw new ScriptException("the script state is closed");
        nint state = ScriptThread.Running;
        lua_rawgeti(state, RegistryIndex, _explain);
        return state;
    }

    /// <summary>Pushes one value: the function, or something else if there is no such function.</summary>
    private bool PushByName(nint state, string name)
    {
        // The names are kept as script strings. The function itself is looked up for each call, because scripts may replace functions at any time.
        ref var steps = ref CollectionsMarshal.GetValueRefOrAddDefault(_names, name, out bool known);
        if (!known)
            steps = Array.ConvertAll(name.Split('.'), Keep);

        lua_rawgeti(state, RegistryIndex, steps![0]);
        lua_rawget(state, GlobalsIndex);
        for (int i = 1; i < steps.Length; i++)
        {
            if (lua_type(state, -1) != ScriptKind.Table)
                return false;
            lua_rawgeti(state, RegistryIndex, steps[i]);
            lua_rawget(state, -2);
            lua_replace(state, -2);
        }
        return lua_type(state, -1) == ScriptKind.Function;
    }
}
