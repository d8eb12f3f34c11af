using System.Runtime.InteropServices;
using static Engine.Scripting.LuaApi;

namespace Engine.Scripting;

public sealed unsafe partial class ScriptState
{
    private readonly Dictionary<string, int[]> _names = [];
    private readonly HashSet<string> _missing = [];
    private readonly int _explain;

    /// <summary>
    /// Begins a call of a global function. All before the last dot names a table in tables; the function is read from the last
    /// one without metamethods. A missing function is logged the first time, and the call does nothing.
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

    /// <summary>A reference to the global function as it is now, or null. Later replacements of the function do not reach it.</summary>
    public ScriptFunction? Function(string name)
    {
        nint state = Begin();
        bool found = PushByName(state, name);
        var function = found ? TakeFunction(state) : null;
        Pop(state, found ? 1 : 2);
        return function;
    }

    /// <summary>Keeps a text as a script string for the life of the state.</summary>
    public KeptValue KeepText(string text) => new(Keep(text));

    /// <summary>
    /// The lines of the scripts that are calling the host right now, the innermost first, such as "Logic/Panels:12 &lt; UI/BagPanel:7".
    /// Empty when none are.
    /// </summary>
    public string CallingLines(int most)
    {
        if (IsClosed)
            return "";
        nint state = ScriptThread.Running;
        List<string> lines = [];

        // The innermost function is the host operation's own shell.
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

    /// <summary>Pushes what explains errors; it stands below the called function.</summary>
    private nint Begin()
    {
        if (IsClosed)
            throw new ScriptException("the script state is closed");
        nint state = ScriptThread.Running;
        lua_rawgeti(state, RegistryIndex, _explain);
        return state;
    }

    /// <summary>Pushes one value: the function, or something else when there is none.</summary>
    private bool PushByName(nint state, string name)
    {
        // The names are kept as script strings. The tables are walked at each call, because scripts may replace functions at any time.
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
