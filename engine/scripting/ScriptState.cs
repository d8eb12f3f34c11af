using static Engine.Scripting.LuaApi;

namespace Engine.Scripting;

/// <summary>
/// The one script state of the process. It is used on the main thread only and closed last.
/// <para>To offer a class to scripts, mark it <see cref="ScriptClassAttribute"/>: its public members are bound by generated code.</para>
/// <para>To call a script function by its global name: <c>state.Call("Game.OnInitOK").Run()</c> or
/// <c>int answer = state.Call("Game.Add").With(1).With(2f).Run&lt;int&gt;()</c>. A missing function is logged and answers the zero value.</para>
/// <para>To keep a function that a script hands over, take a <see cref="ScriptFunction"/> parameter; see there.</para>
/// <para>A script error reaches the caller as a <see cref="ScriptException"/>; an exception of a host operation reaches the script as an error.</para>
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

    /// <summary>The open state; calls into a closed one end here and never touch it.</summary>
    internal static ScriptState Open => s_open ?? throw new ScriptException("the script state is closed");

    /// <summary>Runs a script file that the loader finds, each time anew.</summary>
    public void RunFile(string name) => BindNewClasses().Kept(_runFile).With(name).Run();

    /// <summary>Requires a module: its file runs the first time only.</summary>
    public void Require(string name) => BindNewClasses().Kept(_require).With(name).Run();

    /// <summary>Runs a text under the name that its errors show.</summary>
    public void RunText(string text, string chunkName) => BindNewClasses().Kept(_runText).With(text).With(chunkName).With("t").Run();

    /// <summary>Runs a text or a compiled chunk. A compiled one must come from the game's own content: it can reach any memory.</summary>
    public void RunChunk(ReadOnlySpan<byte> chunk, string chunkName) => BindNewClasses().Kept(_runText).With(chunk).With(chunkName).With("bt").Run();

    /// <summary>Sets a global of the scripts.</summary>
    public void SetGlobal<T>(string name, T value)
    {
        nint state = ScriptThread.Running;
        ScriptValues.PushText(state, name);
        ScriptValues.Push(state, value);
        lua_rawset(state, GlobalsIndex);
    }

    /// <summary>One full collection.</summary>
    public void Collect()
    {
        const int collect = 2;
        if (!IsClosed)
            lua_gc(_main, collect, 0);
    }

    /// <summary>Raises the scripts' frame event and resumes script routines. Errors are logged, handler by handler.</summary>
    public void Update(double gameTime)
    {
        ReleaseForgottenFunctions();
        Kept(_update).With(gameTime).Run();
    }

    public void LateUpdate() => Kept(_lateUpdate).Run();

    public void FixedUpdate() => Kept(_fixedUpdate).Run();

    public bool IsClosed { get; private set; }

    /// <summary>A script runs and waits for what the host is doing now.</summary>
    public static bool IsRunning => ScriptThread.Depth > 0;

    /// <summary>Closes the state. Asked from within a script, it closes when the outermost call has come back.</summary>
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
        // Finalizers of script values still run inside the closing and find their state open.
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

    /// <summary>Keeps a field of the table on top of the stack.</summary>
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
/// Which of the state's threads runs: the main one, or the script routine that called the host last.
/// It stands alone in a class without initializers, so that reading it costs nothing.
/// </summary>
internal static class ScriptThread
{
    public static nint Running;
    public static int Depth;
}
