/*
 * Bridges client code to the script host, with one overload per number of arguments up to nine.
 * Each generic overload asks Host for the current LuaManager and forwards the name and arguments
 * to it; Call drops the result, while Invoke returns it as R. Host returns null for an empty name
 * or a missing manager, and that single check decides whether anything is run. The overload for
 * ScriptArguments takes another path and lets the values pass themselves on.
 */
using Engine.Scripting;

namespace Client.Script;

/// <summary>
/// Calls global script functions by name. When the name is empty or scripts aren't running, nothing happens and the result is zero or null. An
/// exception in a script reaches the caller, except in functions of "CallMethodFromCS" and "Game".
/// </summary>
public static partial class Util
{
    /// <summary>
    /// Tests only that there is a name, not that such a function exists in the scripts.
    /// </summary>
    public static bool CheckMethod(string? funcName) => !string.IsNullOrEmpty(funcName);

    /// <summary>
    /// The name can't be null where it is marked with "!", because Host returns null for a null
    /// name and the call is then skipped. The other overloads rely on the same rule.
    /// </summary>
    public static void Call(string? funcName) => Host(funcName)?.Call(funcName!);

    /// <summary>
    /// An array given as the one argument stays one argument of type T1 and isn't spread over the
    /// longer overloads. OnCallLuaMethod passes its args this way.
    /// </summary>
    public static void Call<T1>(string? funcName, T1 a1) => Host(funcName)?.Call(funcName!, a1);

    public static void Call<T1, T2>(string? funcName, T1 a1, T2 a2) => Host(funcName)?.Call(funcName!, a1, a2);

    public static void Call<T1, T2, T3>(string? funcName, T1 a1, T2 a2, T3 a3) => Host(funcName)?.Call(funcName!, a1, a2, a3);

    public static void Call<T1, T2, T3, T4>(string? funcName, T1 a1, T2 a2, T3 a3, T4 a4) => Host(funcName)?.Call(funcName!, a1, a2, a3, a4);

    public static void Call<T1, T2, T3, T4, T5>(string? funcName, T1 a1, T2 a2, T3 a3, T4 a4, T5 a5) => Host(funcName)?.Call(funcName!, a1, a2, a3, a4, a5);

    public static void Call<T1, T2, T3, T4, T5, T6>(string? funcName, T1 a1, T2 a2, T3 a3, T4 a4, T5 a5, T6 a6) => Host(funcName)?.Call(funcName!, a1, a2, a3, a4, a5, a6);

    public static void Call<T1, T2, T3, T4, T5, T6, T7>(string? funcName, T1 a1, T2 a2, T3 a3, T4 a4, T5 a5, T6 a6, T7 a7) => Host(funcName)?.Call(funcName!, a1, a2, a3, a4, a5, a6, a7);

    public static void Call<T1, T2, T3, T4, T5, T6, T7, T8>(string? funcName, T1 a1, T2 a2, T3 a3, T4 a4, T5 a5, T6 a6, T7 a7, T8 a8)
        => Host(funcName)?.Call(funcName!, a1, a2, a3, a4, a5, a6, a7, a8);

    public static void Call<T1, T2, T3, T4, T5, T6, T7, T8, T9>(string? funcName, T1 a1, T2 a2, T3 a3, T4 a4, T5 a5, T6 a6, T7 a7, T8 a8, T9 a9)
        => Host(funcName)?.Call(funcName!, a1, a2, a3, a4, a5, a6, a7, a8, a9);

    /// <summary>
    /// For a value type, R? is still plain R, so without a host Invoke&lt;int&gt; gives 0 and
    /// Invoke&lt;bool&gt; gives false; a string or array gives null.
    /// </summary>
    public static R? Invoke<R>(string? funcName) => Host(funcName) is { } host ? host.Invoke<R>(funcName!) : default;

    /// <summary>
    /// The result type comes last and can't be inferred, so callers write out all types:
    /// Invoke&lt;int, string&gt; sends an int and expects a string.
    /// </summary>
    public static R? Invoke<T1, R>(string? funcName, T1 a1) =>
        Host(funcName) is { } host ? host.Invoke<T1, R>(funcName!, a1) : default;

    public static R? Invoke<T1, T2, R>(string? funcName, T1 a1, T2 a2) =>
        Host(funcName) is { } host ? host.Invoke<T1, T2, R>(funcName!, a1, a2) : default;

    public static R? Invoke<T1, T2, T3, R>(string? funcName, T1 a1, T2 a2, T3 a3) =>
        Host(funcName) is { } host ? host.Invoke<T1, T2, T3, R>(funcName!, a1, a2, a3) : default;

    public static R? Invoke<T1, T2, T3, T4, R>(string? funcName, T1 a1, T2 a2, T3 a3, T4 a4) =>
        Host(funcName) is { } host ? host.Invoke<T1, T2, T3, T4, R>(funcName!, a1, a2, a3, a4) : default;

    public static R? Invoke<T1, T2, T3, T4, T5, R>(string? funcName, T1 a1, T2 a2, T3 a3, T4 a4, T5 a5) =>
        Host(funcName) is { } host ? host.Invoke<T1, T2, T3, T4, T5, R>(funcName!, a1, a2, a3, a4, a5) : default;

    public static R? Invoke<T1, T2, T3, T4, T5, T6, R>(string? funcName, T1 a1, T2 a2, T3 a3, T4 a4, T5 a5, T6 a6) =>
        Host(funcName) is { } host ? host.Invoke<T1, T2, T3, T4, T5, T6, R>(funcName!, a1, a2, a3, a4, a5, a6) : default;

    public static R? Invoke<T1, T2, T3, T4, T5, T6, T7, R>(string? funcName, T1 a1, T2 a2, T3 a3, T4 a4, T5 a5, T6 a6, T7 a7) =>
        Host(funcName) is { } host ? host.Invoke<T1, T2, T3, T4, T5, T6, T7, R>(funcName!, a1, a2, a3, a4, a5, a6, a7) : default;

    public static R? Invoke<T1, T2, T3, T4, T5, T6, T7, T8, R>(string? funcName, T1 a1, T2 a2, T3 a3, T4 a4, T5 a5, T6 a6, T7 a7, T8 a8) =>
        Host(funcName) is { } host ? host.Invoke<T1, T2, T3, T4, T5, T6, T7, T8, R>(funcName!, a1, a2, a3, a4, a5, a6, a7, a8) : default;

    public static R? Invoke<T1, T2, T3, T4, T5, T6, T7, T8, T9, R>(string? funcName, T1 a1, T2 a2, T3 a3, T4 a4, T5 a5, T6 a6, T7 a7, T8 a8, T9 a9) =>
        Host(funcName) is { } host ? host.Invoke<T1, T2, T3, T4, T5, T6, T7, T8, T9, R>(funcName!, a1, a2, a3, a4, a5, a6, a7, a8, a9) : default;

    /// <summary>For scripts. The values are passed on unchanged.</summary>
    public static void Call(string? funcName, ScriptArguments values)
    {
        // Only the name is checked here; Host isn't asked, since the values carry out the call
        // themselves.
        if (CheckMethod(funcName))
            values.PassTo(funcName!, wantsResult: false);
    }

    /// <summary>
    /// Looked up again for each call instead of being kept, so calls start to work once the manager
    /// has been added and a destroyed one isn't used. An empty name returns before the facade is
    /// touched.
    /// </summary>
    private static LuaManager? Host(string? funcName) => CheckMethod(funcName) ? AppFacade.Instance.LuaManager : null;
}
