using Engine.Assets;
using Engine.Scripting;

namespace Client.Script;

/// <summary>
/// Runs the game's scripts. It creates the script environment when the component is added, prepares it after the update, and closes it when the
/// application quits. All calls to scripts go through it.
/// </summary>
[ScriptClass("LuaManager", OnlyMarked = true)]
public sealed partial class LuaManager : Manager
{
    private ScriptState? lua;
    private LuaLoader? loader;
    private ScriptFrames? loop;

    /// <summary>True after <see cref="InitStart"/>. Before that, no scripts are loaded.</summary>
    public bool IsStarted => loop != null;

    protected override void OnCreated()
    {
        loader = new LuaLoader();
        lua = new ScriptState(loader);
        OpenLibs();
    }

    protected override void OnDestroyed() => Close();

    /// <summary>Sets the search paths, opens the script bundles and starts the frame events. After this, scripts can be loaded.</summary>
    [ScriptMember]
    public void InitStart()
    {
        InitLuaPath();
        InitLuaBundle();
        StartLooper();
    }

    public void OpenLibs()
    {
        ScriptRecords.Open(lua!);
        lua!.OpenModule("lpeg");
        lua.OpenModule("socket.core");
        OpenCJson();

        // Older scripts use this name for the preferences.
        lua.RunText("PlayerPrefsManager = PrefsManager", "names");
    }

    public void OpenCJson()
    {
        lua!.OpenModule("cjson");
        lua.OpenModule("cjson.safe");
    }

    public void InitLuaPath()
    {
        if (AppConst.DebugMode)
        {
            loader!.AddSearchDirectory(AppConst.FrameworkRoot + "/Lua");
            loader.AddSearchDirectory(AppConst.FrameworkRoot + "/Host");
            return;
        }
        loader!.AddSearchDirectory($"{Util.DataPath}/{ResourceConst.resourceLuaPath}/");
    }

    public void InitLuaBundle()
    {
        if (!loader!.BundleMode)
            return;
        string list = $"{Util.DataPath}/{ResourceConst.resourceLuaPath}/{ResourceConst.ResourceLuaBundleFiles}";
        if (!File.Exists(list))
            return;
        foreach (string line in File.ReadAllLines(list))
            loader.AddBundle(line);
    }

    /// <summary>The current lines of the scripts that are calling the client at this moment, for log messages; empty when there are none.</summary>
    public string CallingLines => lua?.CallingLines(most: 3) ?? "";

    public void StartLooper()
    {
        // Scripts may call this again. A second component would send every frame event twice.
        loop = loop.OrNull() ?? Owner.AddComponent<ScriptFrames>();
        loop.State = lua;
    }

    /// <summary>Loads the libraries for a script debugger, if the developer settings ask for it.</summary>
    [ScriptMember]
    public void InitDebugLib()
    {
        if (LuaConst.openLuaSocket)
            OpenLuaSocket();
        if (!LuaConst.openLuaDebugger)
            return;
        lua?.OpenDebugLibrary();
        OpenZbsDebugger("localhost");
    }

    public void OpenLuaSocket()
    {
        LuaConst.openLuaSocket = true;
        lua?.PreloadModule("socket.core");
        lua?.PreloadModule("mime.core");
    }

    /// <summary>Sets the address to which the script debugger connects.</summary>
    [ScriptMember]
    public void OpenZbsDebugger(string ip) => lua?.SetGlobal("DebugServerIp", ip);

    [ScriptMember]
    public void DoFile(string filename) => lua?.RunFile(filename);

    [ScriptMember]
    public void RequireFile(string filename) => lua?.Require(filename);

    /// <summary>Runs the script "fix_lua" of the installation, which can replace functions of the scripts loaded before.</summary>
    [ScriptMember]
    public void LoadFixLua()
    {
        if (lua != null && BuiltIn.Load<TextAsset>("fix_lua")?.Bytes is { Length: > 0 } text)
            lua.RunChunk(text, "fix_lua");
    }

    [ScriptMember]
    public void LoadLuaContent(string content, string chunkName) => lua?.RunText(content, chunkName);

    [ScriptMember]
    public void LuaGC() => lua?.Collect();

    [ScriptMember]
    public void Close()
    {
        if (loop.IsAlive())
            loop.Destroy();
        loop = null;
        lua?.Dispose();
        lua = null;
        loader?.Close();
        loader = null;
    }
}
