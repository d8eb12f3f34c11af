/*
 * Lets scripts reach the client's singletons and look up classes by name. The getters return
 * whatever GetInstance gives and keep nothing here, while the last two methods hand data to a
 * script callback and log its length.
 */
using Engine.Scripting;

namespace Client.Script;

/// <summary>Gives scripts access to the script interface classes.</summary>
[ScriptClass("LuaHelper")]
public static class LuaHelper
{
    /// <summary>Returns the client's class that scripts know by this full name, or null.</summary>
    public static Type? GetType(string classname) => ScriptState.FindType(classname);

    public static PanelManager GetPanelManager() => PanelManager.GetInstance();

    public static NetManagerToLua GetNetManager() => NetManagerToLua.GetInstance();

    public static GameConfigManager GetGameConfigManager() => GameConfigManager.GetInstance();

    public static EntityManagerToLua GetEntityManager() => EntityManagerToLua.GetInstance();

    public static CallHostFromLua GetCallHostManager() => CallHostFromLua.GetInstance();

    public static PrefsManager GetPlayerPrefsManager() => PrefsManager.GetInstance();

    public static SystemSettingManager GetSysSettingManager() => SystemSettingManager.GetInstance();

    public static TAManagerToLua GetTAManager() => TAManagerToLua.GetInstance();

    public static void OnCallLuaFunc(byte[] data, ScriptFunction? func)
    {
        // Without a callback the whole chain is skipped, but the length is still logged. The log
        // line follows the callback, so an exception that escapes from Run prevents it.
        func?.Call().With(data).Run();
        Log.Warning("OnCallLuaFunc length:>>" + data.Length);
    }

    public static void OnJsonCallFunc(string data, ScriptFunction? func)
    {
        // Logged before the callback runs, unlike in OnCallLuaFunc, so the line appears even if
        // the callback fails.
        Log.Warning($"OnJsonCallback lenght:>>{data.Length}");
        func?.Call().With(data).Run();
    }
}
