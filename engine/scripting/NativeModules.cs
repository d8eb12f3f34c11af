/*
 * Maps module names to native libraries and their opener functions, and puts the outcome where
 * Lua's require looks for it. Open runs the opener at once and stores its result in
 * package.loaded, while Preload stores the opener itself in package.preload, so it runs at the
 * first require. A name that isn't listed throws before anything is pushed.
 */
using System.Runtime.InteropServices;
using static Engine.Scripting.LuaApi;

namespace Engine.Scripting;

/// <summary>Opens script modules that are native libraries of the system.</summary>
internal static class NativeModules
{
    private static readonly Dictionary<string, (string Library, string Opener)> s_modules = new()
    {
        ["lpeg"] = ("liblua5.1-lpeg.so.2", "luaopen_lpeg"),
        ["socket.core"] = ("liblua5.1-socket.so.2", "luaopen_socket_core"),
        ["mime.core"] = ("liblua5.1-mime.so.2", "luaopen_mime_core"),
        ["cjson"] = ("liblua5.1-cjson.so.0", "luaopen_cjson"),
        ["cjson.safe"] = ("liblua5.1-cjson.so.0", "luaopen_cjson_safe"),
    };

    public static void Open(nint state, string name)
    {
        PushOpener(state, name);
        ScriptValues.PushText(state, name);
        if (lua_pcall(state, 1, 1, 0) != Ok)
            throw new ScriptException($"the script module {name} does not open: {ScriptValues.ReadText(state, -1)}");
        Store(state, "loaded", name);
    }

    public static void Preload(nint state, string name)
    {
        PushOpener(state, name);
        Store(state, "preload", name);
    }

    private static void PushOpener(nint state, string name)
    {
        var (library, opener) = s_modules[name];
        // The library handle isn't freed here, because the closure keeps a bare pointer into the
        // library.
        lua_pushcclosure(state, NativeLibrary.GetExport(NativeLibrary.Load(library), opener), 0);
    }

    /// <summary>Moves the value on top of the stack into a table inside the global table "package".</summary>
    private static void Store(nint state, string table, string name)
    {
        ScriptValues.PushText(state, "package");
        lua_rawget(state, GlobalsIndex);
        ScriptValues.PushText(state, table);
        lua_rawget(state, -2);
        ScriptValues.PushText(state, name);
        // The stack is now value, package, table, name, so -4 is the value. After lua_rawset, the
        // three pops remove table, package and value.
        lua_pushvalue(state, -4);
        lua_rawset(state, -3);
        Pop(state, 3);
    }
}
