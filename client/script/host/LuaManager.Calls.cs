using Engine.Scripting;

namespace Client.Script;

/// <summary>Calls of global script functions by name, such as "Game.OnInitOK", with up to nine arguments.</summary>
public sealed partial class LuaManager
{
    [ScriptMember]
    public void Call(string funcName) => Begin(funcName).Run();

    public void Call<T1>(string funcName, T1 a1) => Begin(funcName).With(a1).Run();

    public void Call<T1, T2>(string funcName, T1 a1, T2 a2) => Begin(funcName).With(a1).With(a2).Run();

    public void Call<T1, T2, T3>(string funcName, T1 a1, T2 a2, T3 a3) => Begin(funcName).With(a1).With(a2).With(a3).Run();

    public void Call<T1, T2, T3, T4>(string funcName, T1 a1, T2 a2, T3 a3, T4 a4) => Begin(funcName).With(a1).With(a2).With(a3).With(a4).Run();

    public void Call<T1, T2, T3, T4, T5>(string funcName, T1 a1, T2 a2, T3 a3, T4 a4, T5 a5) => Begin(funcName).With(a1).With(a2).With(a3).With(a4).With(a5).Run();

    public void Call<T1, T2, T3, T4, T5, T6>(string funcName, T1 a1, T2 a2, T3 a3, T4 a4, T5 a5, T6 a6) => Begin(funcName).With(a1).With(a2).With(a3).With(a4).With(a5).With(a6).Run();

    public void Call<T1, T2, T3, T4, T5, T6, T7>(string funcName, T1 a1, T2 a2, T3 a3, T4 a4, T5 a5, T6 a6, T7 a7)
        => Begin(funcName).With(a1).With(a2).With(a3).With(a4).With(a5).With(a6).With(a7).Run();

    public void Call<T1, T2, T3, T4, T5, T6, T7, T8>(string funcName, T1 a1, T2 a2, T3 a3, T4 a4, T5 a5, T6 a6, T7 a7, T8 a8)
        => Begin(funcName).With(a1).With(a2).With(a3).With(a4).With(a5).With(a6).With(a7).With(a8).Run();

    public void Call<T1, T2, T3, T4, T5, T6, T7, T8, T9>(string funcName, T1 a1, T2 a2, T3 a3, T4 a4, T5 a5, T6 a6, T7 a7, T8 a8, T9 a9)
        => Begin(funcName).With(a1).With(a2).With(a3).With(a4).With(a5).With(a6).With(a7).With(a8).With(a9).Run();

    public R? Invoke<R>(string funcName) => Begin(funcName).Run<R>();

    public R? Invoke<T1, R>(string funcName, T1 a1) => Begin(funcName).With(a1).Run<R>();

    public R? Invoke<T1, T2, R>(string funcName, T1 a1, T2 a2) => Begin(funcName).With(a1).With(a2).Run<R>();

    public R? Invoke<T1, T2, T3, R>(string funcName, T1 a1, T2 a2, T3 a3) => Begin(funcName).With(a1).With(a2).With(a3).Run<R>();

    public R? Invoke<T1, T2, T3, T4, R>(string funcName, T1 a1, T2 a2, T3 a3, T4 a4) => Begin(funcName).With(a1).With(a2).With(a3).With(a4).Run<R>();

    public R? Invoke<T1, T2, T3, T4, T5, R>(string funcName, T1 a1, T2 a2, T3 a3, T4 a4, T5 a5) => Begin(funcName).With(a1).With(a2).With(a3).With(a4).With(a5).Run<R>();

    public R? Invoke<T1, T2, T3, T4, T5, T6, R>(string funcName, T1 a1, T2 a2, T3 a3, T4 a4, T5 a5, T6 a6) => Begin(funcName).With(a1).With(a2).With(a3).With(a4).With(a5).With(a6).Run<R>();

    public R? Invoke<T1, T2, T3, T4, T5, T6, T7, R>(string funcName, T1 a1, T2 a2, T3 a3, T4 a4, T5 a5, T6 a6, T7 a7)
        => Begin(funcName).With(a1).With(a2).With(a3).With(a4).With(a5).With(a6).With(a7).Run<R>();

    public R? Invoke<T1, T2, T3, T4, T5, T6, T7, T8, R>(string funcName, T1 a1, T2 a2, T3 a3, T4 a4, T5 a5, T6 a6, T7 a7, T8 a8)
        => Begin(funcName).With(a1).With(a2).With(a3).With(a4).With(a5).With(a6).With(a7).With(a8).Run<R>();

    public R? Invoke<T1, T2, T3, T4, T5, T6, T7, T8, T9, R>(string funcName, T1 a1, T2 a2, T3 a3, T4 a4, T5 a5, T6 a6, T7 a7, T8 a8, T9 a9)
        => Begin(funcName).With(a1).With(a2).With(a3).With(a4).With(a5).With(a6).With(a7).With(a8).With(a9).Run<R>();

    /// <summary>A reference to the global function as it is now, for whoever calls it often or later; null when there is none.</summary>
    public ScriptFunction? GetFunction(string funcName) => lua?.Function(funcName);

    /// <summary>For scripts: passes the values on as they are.</summary>
    [ScriptMember]
    public void Call(string funcName, ScriptArguments values) => values.PassTo(funcName, wantsResult: false);

    [ScriptMember]
    public ScriptResults Invoke(string funcName, ScriptArguments values) => values.PassTo(funcName, wantsResult: true);

    /// <summary>After the closing, calls do nothing.</summary>
    private ScriptCall Begin(string funcName) => lua?.Call(funcName) ?? default;
}
