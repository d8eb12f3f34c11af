using Engine.Device;

namespace Client.Resource;

/// <summary>Switches and folders for the development of scripts.</summary>
public static class LuaConst
{
    /// <summary>Loose script configuration files, where a development tree has them.</summary>
    public static readonly string luaConfDir = Folders.Package + "/client-code/../../conf/lua/";

    public static bool openLuaSocket = true;
    public static bool openLuaDebugger;
}
