/*
 * Binds the C functions of LuaJIT under their native names and loads the library they come from.
 * ShareLibrary has to run before the first call to an imported function, because that call would
 * otherwise load the library by itself, without the reserved room and the shared symbols. Host and
 * scripts then exchange values through the stack of a state: index 1 is the bottom, -1 the top,
 * and ScriptKind tells what lies at an index.
 */
using System.Runtime.InteropServices;

namespace Engine.Scripting;

/// <summary>
/// The functions of LuaJIT that the host calls. Those with SuppressGCTransition are faster, but mustn't call back into the host. They allocate no
/// memory for scripts, so no finalizer of a host object can run inside them.
/// </summary>
internal static unsafe partial class LuaApi
{
    public const int Ok = 0;
    /// <summary>
    /// These two are pseudo-indexes: they are passed like a stack index but reach a table that
    /// isn't on the stack.
    /// </summary>
    public const int RegistryIndex = -10000;
    public const int GlobalsIndex = -10002;

    private const string Library = "libluajit-5.1.so.2";
    private const int LoadNow = 2;
    private const int LoadGlobal = 0x100;

    /// <summary>
    /// The native script modules look for LuaJIT's functions in the whole process, so the library is loaded with its functions visible to all.
    /// </summary>
    public static void ShareLibrary()
    {
        // LoadWithRoom takes an action without a result, so the lambda hands the handle out
        // through this variable. dlopen reports failure as 0 instead of throwing.
        nint library = 0;
        LibraryPlace.LoadWithRoom(() => library = dlopen(Library, LoadNow | LoadGlobal));
        if (library == 0)
            throw new DllNotFoundException($"{Library} is missing; the package libluajit-5.1-2 brings it");
    }

    [LibraryImport("libc.so.6", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint dlopen(string name, int flags);

    [DllImport(Library)]
    public static extern nint luaL_newstate();

    [DllImport(Library)]
    public static extern void luaL_openlibs(nint state);

    [DllImport(Library)]
    public static extern void lua_close(nint state);

    [DllImport(Library)]
    public static extern int luaL_loadbuffer(nint state, byte* text, nint length, byte* name);

    /// <summary>Pushes "file:line: " of the function at this level of the call stack, or an empty string.</summary>
    [DllImport(Library)]
    public static extern void luaL_where(nint state, int level);

    /// <summary>
    /// Pops the top value and stores it in the table under the returned number, which keeps it from
    /// being collected until luaL_unref. For nil it stores nothing and returns -1.
    /// </summary>
    [DllImport(Library)]
    public static extern int luaL_ref(nint state, int table);

    [DllImport(Library)]
    public static extern void luaL_unref(nint state, int table, int reference);

    [DllImport(Library)]
    public static extern void lua_gc(nint state, int what, int data);

    /// <summary>
    /// Pops the function and its arguments. Returns Ok with the results pushed, or another number
    /// with a single error value pushed. Handler 0 means none.
    /// </summary>
    [DllImport(Library)]
    public static extern int lua_pcall(nint state, int arguments, int results, int handler);

    [DllImport(Library)]
    public static extern void lua_createtable(nint state, int arrayItems, int namedItems);

    [DllImport(Library)]
    public static extern nint lua_newuserdata(nint state, nint size);

    [DllImport(Library)]
    public static extern void lua_pushcclosure(nint state, nint function, int upvalues);

    [DllImport(Library)]
    public static extern void lua_pushlstring(nint state, byte* text, nint length);

    /// <summary>
    /// Turns a number on the stack into text in place. The pointer is valid only while the script
    /// still holds that text, and is null for other types.
    /// </summary>
    [DllImport(Library)]
    public static extern byte* lua_tolstring(nint state, int index, nint* length);

    [DllImport(Library), SuppressGCTransition]
    public static extern void lua_setmetatable(nint state, int index);

    /// <summary>
    /// Raw access skips metamethods, so no script code can run in here. Pops the key and the value.
    /// </summary>
    [DllImport(Library), SuppressGCTransition]
    public static extern void lua_rawset(nint state, int index);

    [DllImport(Library), SuppressGCTransition]
    public static extern void lua_rawseti(nint state, int index, int item);

    [DllImport(Library), SuppressGCTransition]
    public static extern void lua_rawget(nint state, int index);

    [DllImport(Library), SuppressGCTransition]
    public static extern void lua_rawgeti(nint state, int index, int item);

    [DllImport(Library), SuppressGCTransition]
    public static extern nint lua_objlen(nint state, int index);

    [DllImport(Library), SuppressGCTransition]
    public static extern int lua_gettop(nint state);

    [DllImport(Library), SuppressGCTransition]
    public static extern void lua_settop(nint state, int index);

    [DllImport(Library), SuppressGCTransition]
    public static extern void lua_pushvalue(nint state, int index);

    [DllImport(Library), SuppressGCTransition]
    public static extern void lua_replace(nint state, int index);

    [DllImport(Library), SuppressGCTransition]
    public static extern void lua_pushnil(nint state);

    [DllImport(Library), SuppressGCTransition]
    public static extern void lua_pushboolean(nint state, int value);

    [DllImport(Library), SuppressGCTransition]
    public static extern void lua_pushnumber(nint state, double value);

    /// <summary>
    /// An index above the top gives Missing, not Nil, so an omitted argument differs from an
    /// explicit nil.
    /// </summary>
    [DllImport(Library), SuppressGCTransition]
    public static extern ScriptKind lua_type(nint state, int index);

    [DllImport(Library), SuppressGCTransition]
    public static extern int lua_toboolean(nint state, int index);

    /// <summary>
    /// Gives 0 for a value that isn't convertible, so only lua_type can tell that from a real 0.
    /// </summary>
    [DllImport(Library), SuppressGCTransition]
    public static extern double lua_tonumber(nint state, int index);

    [DllImport(Library), SuppressGCTransition]
    public static extern nint lua_touserdata(nint state, int index);

    [DllImport(Library), SuppressGCTransition]
    public static extern void* lua_topointer(nint state, int index);

    /// <summary>
    /// A negative index names the new top: count 1 passes -2, so the second value from the top
    /// becomes the last.
    /// </summary>
    public static void Pop(nint state, int count = 1) => lua_settop(state, -count - 1);
}

/// <summary>The types of script values, with LuaJIT's numbers.</summary>
public enum ScriptKind
{
    Missing = -1,
    Nil = 0,
    Boolean = 1,
    Pointer = 2,
    Number = 3,
    Text = 4,
    Table = 5,
    Function = 6,
    HostObject = 7,
    Routine = 8,
    /// <summary>
    /// LuaJIT's number for FFI data, the form in which it holds 64-bit integers such as 1LL.
    /// Ordinary numbers are reported as Number.
    /// </summary>
    LongInteger = 10,
}
