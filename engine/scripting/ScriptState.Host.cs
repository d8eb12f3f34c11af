/*
 * Binds host classes into the script state and offers scripts native callbacks for logging,
 * reading files and describing objects. BindClasses walks the registered classes, ClassOf settles
 * the base of a type before the type itself, and Bind lets the script function behind _makeClass
 * build the tables. Script values are held as registry references, which keep them from being
 * collected. Lua enters the callbacks directly, so those that can throw turn exceptions into a
 * failure through HostCall.
 */
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using static Engine.Scripting.LuaApi;

namespace Engine.Scripting;

public sealed unsafe partial class ScriptState
{
    private readonly Dictionary<Type, BoundClass> _classes = [];
    /// <summary>
    /// Caches the answer of ClassOf for each type asked about, including types without a binding of
    /// their own. Unlike _classes it is cleared when classes are added, since a new class may be a
    /// nearer base.
    /// </summary>
    private readonly Dictionary<Type, BoundClass> _nearestClass = [];
    private readonly BoundClass _plainClass;
    private readonly int _failed;
    private int _boundCount;
    private readonly int _debug;

    /// <summary>Returns the host type that scripts know by this full name, or null.</summary>
    public static Type? FindType(string name) => ScriptClasses.All.Values.FirstOrDefault(known => known.Name == name)?.Type;

    /// <summary>Opens a native script module. Scripts then get it by "require".</summary>
    public void OpenModule(string name)
    {
        NativeModules.Open(ScriptThread.Running, name);
        // This runs after Open, so the guard function finds the module already in package.loaded.
        Kept(_guardModule).With(name).Run();
    }

    /// <summary>Registers a native script module that is opened when a script first requires it.</summary>
    public void PreloadModule(string name)
    {
        NativeModules.Preload(ScriptThread.Running, name);
        Kept(_guardPreload).With(name).Run();
    }

    /// <summary>Gives scripts the complete debug library, for a debugger. With it, scripts can get around all restrictions.</summary>
    public void OpenDebugLibrary()
    {
        nint state = ScriptThread.Running;
        ScriptValues.PushText(state, "debug");
        lua_rawgeti(state, RegistryIndex, _debug);
        lua_rawset(state, GlobalsIndex);
    }

    internal void PushFailureMark(nint state) => lua_rawgeti(state, RegistryIndex, _failed);

    /// <summary>
    /// A new table is raw-equal only to itself, so no other value can be mistaken for the mark.
    /// </summary>
    private int MakeFailureMark()
    {
        lua_createtable(_main, 0, 0);
        return luaL_ref(_main, RegistryIndex);
    }

    /// <summary>
    /// Leaves the table of services on top of the stack. Offer relies on that: with the name and
    /// closure pushed, the table is at -3.
    /// </summary>
    private void PushHostServices()
    {
        lua_createtable(_main, 0, 5);
        Offer("room", &HasRoom);
        Offer("log", &WriteLog);
        Offer("read", &ReadFile);
        Offer("release", &ReleaseHostObject);
        Offer("text", &TextOfHostObject);
    }

    private void Offer(string name, delegate* unmanaged[Cdecl]<nint, int> function)
    {
        ScriptValues.PushText(_main, name);
        lua_pushcclosure(_main, (nint)function, 0);
        lua_rawset(_main, -3);
    }

    /// <summary>Called before scripts are loaded, because an assembly that was loaded later may have added classes.</summary>
    private void BindClasses()
    {
        // Read before the walk, so a class that another thread adds meanwhile makes the counts
        // differ and BindNewClasses binds again.
        _boundCount = ScriptClasses.Count;
        _nearestClass.Clear();
        foreach (var known in ScriptClasses.All.Values.OrderBy(known => known.Name, StringComparer.Ordinal))
            ClassOf(known.Type);
    }

    private ScriptState BindNewClasses()
    {
        if (ScriptClasses.Count != _boundCount)
            BindClasses();
        return this;
    }

    private int ObjectClassOf(Type type) => ClassOf(type).Objects;

    /// <summary>A class without its own binding uses that of its nearest base class that has one.</summary>
    private BoundClass ClassOf(Type type)
    {
        if (_nearestClass.TryGetValue(type, out var nearest))
            return nearest;
        if (!_classes.TryGetValue(type, out nearest))
        {
            // The base comes first because Bind needs its tables. If only A is bound and C derives
            // from B, which derives from A, then C and B both get A's binding. Types without a
            // base, such as interfaces, start from the plain class.
            nearest = type.BaseType == null ? _plainClass : ClassOf(type.BaseType);
            if (ScriptClasses.All.TryGetValue(type, out var known))
                _classes[type] = nearest = Bind(known, nearest);
        }
        return _nearestClass[type] = nearest;
    }

    private BoundClass Bind(ScriptClass known, BoundClass? above)
    {
        nint state = Begin();
        int first = lua_gettop(state);
        lua_rawgeti(state, RegistryIndex, _makeClass);
        ScriptValues.PushText(state, known.Name);
        for (int i = 0; i < 4; i++)
            lua_createtable(state, 0, 0);
        // The error handler is at first, the function at first + 1 and the name at first + 2, so
        // the four tables begin at first + 3.
        known.Bind(new ScriptClassBinder(state, first + 3));
        if (above != null)
            lua_rawgeti(state, RegistryIndex, above.Tables);
        else
            lua_pushnil(state);
        // Six arguments: the name, the four tables, and the base's tables or nil.
        if (lua_pcall(state, 6, 1, first) != Ok)
            throw new ScriptException(ScriptValues.ReadText(state, -1)!);

        ScriptValues.PushText(state, "object");
        lua_rawget(state, -2);
        // Each luaL_ref pops what it stores: first the "object" field, then the class table. Only
        // the handler is left to pop.
        int objects = luaL_ref(state, RegistryIndex);
        int tables = luaL_ref(state, RegistryIndex);
        Pop(state);
        return new BoundClass(tables, objects);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static int WriteLog(nint state)
    {
        var call = new HostCall(state);
        try
        {
            string text = call.Read<string>(2) ?? "";
            // Level 0 is information and 1 a warning; any other number is logged as an error.
            switch (call.Read<int>(1))
            {
                case 0: Log.Info(text); break;
                case 1: Log.Warning(text); break;
                default: Log.Error(text); break;
            }
            return call.End(0);
        }
        catch (Exception e)
        {
            return call.Fail(e, "log", false);
        }
    }

    /// <summary>Returns the text of a script file and its chunk name, or nothing when there is no such file.</summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static int ReadFile(nint state)
    {
        var call = new HostCall(state);
        try
        {
            string name = call.Read<string>(1) ?? "";
            // Only null means a missing file. An empty file still returns two results, an empty
            // text and the chunk name.
            if (Open._loader.ReadFile(name) is not { } text)
                return call.End(0);
            call.Push(text);
            // The "@" tells Lua that the chunk name is a file name, so error messages show it as
            // it is.
            call.Push("@" + name);
            return call.End(2);
        }
        catch (Exception e)
        {
            return call.Fail(e, "read", false);
        }
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static int TextOfHostObject(nint state)
    {
        var call = new HostCall(state);
        try
        {
            call.Push(call.Self<object>().ToString());
            return call.End(1);
        }
        catch (Exception e)
        {
            return call.Fail(e, "tostring", false);
        }
    }

    /// <summary>
    /// Reports whether enough native stack is left, as a boolean instead of an exception, so this
    /// callback needs no catch.
    /// </summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static int HasRoom(nint state)
    {
        lua_pushboolean(state, RuntimeHelpers.TryEnsureSufficientExecutionStack() ? 1 : 0);
        return 1;
    }

    /// <summary>
    /// Tables refers to the class table that Bind hands on to derived classes, Objects to the
    /// metatable that PushHostObject sets on script values.
    /// </summary>
    private sealed record BoundClass(int Tables, int Objects);
}
