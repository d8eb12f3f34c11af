using Engine.Device;
using Engine.Scripting;

namespace Client.Script;

/// <summary>Mode switches and folder names of the script framework, readable by scripts.</summary>
[ScriptClass("AppConst")]
public static class AppConst
{
    public const int TimerInterval = 1;
    public const int GameFrameRate = 30;
    public const string AppName = "LuaFramework";
    public const string NewLuaTempDir = "NewTempLua";
    public const string NewLua64TempDir = "NewTempLua64";
    public const string AppPrefix = "LuaFramework_";
    public const string AssetDir = "StreamingAssets";
    public const string OutPutDir = "./OutPut";
    public const string WebUrl = "http://localhost/";
    public const string ProjectLuaRootPath = "client-lua/";

    /// <summary>Load script files from the project folder instead of from script bundles.</summary>
    public static bool DebugMode;

    public static bool UpdateMode;
    public static bool LuaByteMode = true;

    /// <summary>Load scripts from script bundles. This is read once, when the script host is created.</summary>
    public static bool LuaBundleMode = true;

    public static string UserId = "";
    public static int SocketPort;
    public static string SocketAddress = "";

    /// <summary>Write a log line for each action of a fight report.</summary>
    public static bool LogSkill;

    public static string FrameworkRoot => Folders.Package + "/client-code/LuaFramework";
}
