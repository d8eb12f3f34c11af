using System.Text;
using static Engine.Scripting.LuaApi;

namespace Engine.Scripting;

/// <summary>Finds syntax errors in scripts without running them. For tools; it needs no open script state.</summary>
public static unsafe class ScriptSyntax
{
    /// <summary>Returns the line and description of the first syntax error, or null if there is none.</summary>
    public static (int Line, string What)? FindMistake(ReadOnlySpan<byte> script)
    {
        ShareLibrary();
        nint state = luaL_newstate();
        try
        {
            int outcome;
            fixed (byte* text = script, name = "=script"u8)
                outcome = luaL_loadbuffer(state, text, script.Length, name);
            if (outcome == Ok)
                return null;

            // The message looks like this: "script:11: '<eof>' expected near 'function'".
            nint length;
            byte* reason = lua_tolstring(state, -1, &length);
            string[] parts = Encoding.UTF8.GetString(reason, (int)length).Split(':', 3);
            return parts.Length == 3 && int.TryParse(parts[1], out int line) ? (line, parts[2].Trim()) : (1, parts[^1]);
        }
        finally
        {
            lua_close(state);
        }
    }
}
