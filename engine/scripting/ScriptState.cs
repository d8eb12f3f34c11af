using static Engine.Scripting.LuaApi;

namespace Engine.Scripting;

/// <summary>
/// Runs the game's scripts. There is only one script state in the process. It is used only on the main thread and is closed last.
/// <para>To let scripts use a class, mark it with <see cref="ScriptClassAttribute"/>.</para>
/// <para>To call a script function by its global name: <c>state.Call("Game.OnInitOK").Run()</c> or
/// <c>int answer = state.Call("Game.Add").With(1).With(2f).Run&lt;int&gt;()</c>. A missing function is logged and returns the default value.</para>
/// <para>To receive a function from a script and call it later, use a parameter of type <see cref="ScriptFunction"/>.</para>
/// <para>A script error reaches the host as a <see cref="ScriptException"/>. An exception in a host method reaches the script as an error.</para>
/// </summary>
public sealed unsafe partial class ScriptState : IDisposable
{
    private static ScriptState? s_open;

    private readonly nint _main;
    private readonly ScriptFileLoader _loader;
    private readonly int _update, _lateUpdate, _fixedUpdate, _runText, _runFile, _require, _makeClass, _guardModule, _guardPreload;

    internal readonly int LongType, UnsignedLongType, VectorType, Reserve, KeyX, KeyY, KeyZ;

    public ScriptState(ScriptFileLoader loader)
    {
        if (s_open != null)
            throw new InvalidOperationException("a script state is open already");
        _loader = loader;
        ShareLibrary();
        _main = luaL_newstate();
        s_open = this;
        ScriptThread.Running = _main;
        luaL_openlibs(_main);

        _failed = MakeFailureMark();
        RunPrelude();
        _explain = TakeField("explain");
        _objects = TakeField("objects");
        LongType = TakeField("long");
        UnsignedLongType = TakeField("ulong");
        VectorType = TakeField("vector");
        Reserve = TakeField("reserve");
        _update = TakeField("update");
        _lateUpdate = TakeField("late_update");
        _fixedUpdate = TakeField("fixed_update");
        _runText = TakeField("run_text");
        _runFile = TakeField("run_file");
        _require = TakeField("require");
        _makeClass = TakeField("class");
        _guardModule = TakeField("guard_module");
        _guardPreload = TakeField("guard_preload");
        _debug = TakeField("debug");
        TakeField("ffi");
        Pop(_main);
        KeyX = Keep("x");
        KeyY = Keep("y");
        KeyZ = Keep("z");
        _plainClass = Bind(new ScriptClass("", typeof(object), _ => { }), null);
        BindClasses();
    }

    /// <summary>The open state. Throws when there is none.</summary>
    internal static ScriptState Open => s_open ?? throw new ScriptException("the script state is closed");

    /// <summary>Runs a script file, even if it has run before.</summary>
    public void RunFile(string name) => BindNewClasses().Kept(_runFile).With(name).Run();

    /// <summary>Runs a module's file if it hasn't run yet.</summary>
    public void Require(string name) => BindNewClasses().Kept(_require).With(name).Run();

    /// <summary>Runs a script text. Its errors show the given name.</summary>
    public void RunText(string text, string chunkName) => BindNewClasses().Kept(_runText).With(text).With(chunkName).With("t").Run();

    /// <summary>
    /// Runs a script text or a compiled script. Compiled scripts must come from the game's own files, because they can access any memory.
    /// </summary>
    public void RunChunk(ReadOnlySpan<byte> chunk, string chunkName) => BindNewClasses().Kept(_runText).With(chunk).With(chunkName).With("bt").Run();

    /// <summary>Sets a global variable for scripts.</summary>
    public void SetGlobal<T>(string name, T value)
    {
        nint state = ScriptThread.Running;
        ScriptValues.PushText(state, name);
        ScriptValues.Push(state, value);
        lua_rawset(state, GlobalsIndex);
    }

    /// <summary>Runs a full garbage collection of the scripts' memory.</summary>
    public void Collect()
    {
        const int collect = 2;
        if (!IsClosed)
            lua_gc(_main, collect, 0);
    }

    /// <summary>Raises the scripts' update event and continues their routines. Errors are logged for each handler separately.</summary>
    public void Update(double gameTime)
    {
        ReleaseForgottenFunctions();
        Kept(_update).With(gameTime).Run();
    }

    public void LateUpdate() => Kept(_lateUpdate).Run();

    public void FixedUpdate() => Kept(_fixedUpdate).Run();

    public bool IsClosed { get; private set; }

    /// <summary>True while a script is calling the host and waits for it to return.</summary>
    public static bool IsRunning => ScriptThread.Depth > 0;

    /// <summary>Closes the state. When a script itself calls this, the state closes after the outermost call has returned.</summary>
    public void Dispose()
    {
        if (IsClosed)
            return;
        IsClosed = true;
        CloseIfAsked();
    }

    internal static void CloseIfAsked()
    {
        if (ScriptThread.Depth != 0 || s_open is not { IsClosed: true } closing)
            return;
        // lua_close still runs finalizers of script values, and they need the open state.
        lua_close(closing._main);
        s_open = null;
        ScriptThread.Running = 0;
    }

    private void RunPrelude()
    {
        using var stream = typeof(ScriptState).Assembly.GetManifestResourceStream("prelude.lua")!;
        var text = new byte[stream.Length];
        stream.ReadExactly(text);
        fixed (byte* start = text, name = "=host\0"u8)
        {
            if (luaL_loadbuffer(_main, start, text.Length, name) != Ok)
                throw new ScriptException(ScriptValues.ReadText(_main, -1)!);
        }
        PushHostServices();
        lua_rawgeti(_main, RegistryIndex, _failed);
        if (lua_pcall(_main, 2, 1, 0) != Ok)
            throw new ScriptException(ScriptValues.ReadText(_main, -1)!);
    }

    /// <summary>Keeps a field of the table on top of the stack and returns the reference to it.</summary>
    private int TakeField(string name)
    {
        ScriptValues.PushText(_main, name);
        lua_rawget(_main, -2);
        return luaL_ref(_main, RegistryIndex);
    }

    private int Keep(string text)
    {
        ScriptValues.PushText(ScriptThread.Running, text);
        return luaL_ref(ScriptThread.Running, RegistryIndex);
    }
}

/// <summary>
/// Which script thread is running: the main one, or the routine that called the host last. A separate class without static initializers, because
/// reading fields of such a class is faster.
/// </summary>
internal static class ScriptThread
{
    public static nint Running;
    public static int Depth;
}
