using Engine.Assets;
using Engine.Scripting;

namespace Client.Script;

/// <summary>
/// Owns the one script state: makes it with its libraries when the component is added, starts it after the update, and
/// closes it when the application quits. Every call into the scripts goes through it.
/// </summary>
[ScriptClass("LuaManager", OnlyMarked = true)]
public sealed partial class LuaManager : Manager
{
    private ScriptState? lua;
    private LuaLoader? loader;
    private ScriptFrames? loop;

    /// <summary>Scripts can be there to be called: <see cref="InitStart"/> has run.</summary>
    public bool IsStarted => loop != null;

    protected override void OnCreated()
    {
        loader = new LuaLoader();
        lua = new ScriptState(loader);
        OpenLibs();
    }

    protected override void OnDestroyed() => Close();

    /// <summary>Sets search paths and script bundles up. From here on the entry script can be required and frame events run.</summary>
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

        // Older scripts know the preferences by this name.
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

    /// <summary>The lines of the scripts that are calling the client right now, for traces; empty when none are.</summary>
    public string CallingLines => lua?.CallingLines(most: 3) ?? "";

    public void StartLooper()
    {
        // Scripts can start the host again, and a second pump would raise each event twice.
        loop = loop.OrNull() ?? Owner.AddComponent<ScriptFrames>();
        loop.State = lua;
    }

    /// <summary>Opens what a script debugger needs, as far as the development switches say so.</summary>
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

    /// <summary>Tells the scripts' remote debugger where to connect.</summary>
    [ScriptMember]
    public void OpenZbsDebugger(string ip) => lua?.SetGlobal("DebugServerIp", ip);

    [ScriptMember]
    public void DoFile(string filename) => lua?.RunFile(filename);

    [ScriptMember]
    public void RequireFile(string filename) => lua?.Require(filename);

    /// <summary>Runs the patch script of the package, which may replace what the entry script has defined.</summary>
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
