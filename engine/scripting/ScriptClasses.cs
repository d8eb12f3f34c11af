using System.Collections.Concurrent;
using System.ComponentModel;
using static Engine.Scripting.LuaApi;

namespace Engine.Scripting;

/// <summary>All classes that scripts can use. When an assembly is loaded, generated code adds its classes here.</summary>
[EditorBrowsable(EditorBrowsableState.Never)]
public static class ScriptClasses
{
    // Assemblies can be loaded on any thread.
    internal static readonly ConcurrentDictionary<Type, ScriptClass> All = [];

    internal static volatile int Count;

    public static void Add(string name, Type type, Action<ScriptClassBinder> bind)
    {
        All[type] = new ScriptClass(name, type, bind);
        Count = All.Count;
    }
}

internal sealed record ScriptClass(string Name, Type Type, Action<ScriptClassBinder> Bind);

/// <summary>Receives the members of one class from its generated binding.</summary>
[EditorBrowsable(EditorBrowsableState.Never)]
public readonly ref struct ScriptClassBinder
{
    private readonly nint _state;
    private readonly int _calls;

    /// <summary>The stack holds four tables from this place on: host methods, their numbers of results, getters and setters.</summary>
    internal ScriptClassBinder(nint state, int calls)
    {
        _state = state;
        _calls = calls;
    }

    /// <summary>The number of results is 0, 1, or 2 for two and more.</summary>
    public void Operation(string name, nint function, int results)
    {
        Set(_calls, name, function);
        ScriptValues.PushText(_state, name);
        lua_pushnumber(_state, results);
        lua_rawset(_state, _calls + 1);
    }

    public void Reader(string name, nint function) => Set(_calls + 2, name, function);

    public void Writer(string name, nint function) => Set(_calls + 3, name, function);

    private void Set(int table, string name, nint function)
    {
        ScriptValues.PushText(_state, name);
        lua_pushcclosure(_state, function, 0);
        lua_rawset(_state, table);
    }
}
