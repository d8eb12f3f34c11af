/*
 * Turns a global function name and typed arguments into one script call. Begin starts the call on
 * the current script state, each With appends the next argument, and one of the two Run methods
 * executes it, so arguments reach the script in parameter order. The overloads with separate
 * arguments share this path and its error handling, while those taking ScriptArguments hand
 * everything to PassTo and bypass it. The shared field lua is null once Close has run, and then
 * Begin supplies an empty call.
 */
using Engine.Scripting;

namespace Client.Script;

/// <summary>Calls of global script functions by name, such as "Game.OnInitOK", with up to nine arguments.</summary>
public sealed partial class LuaManager
{
    /// <summary>
    /// A script error leaves this method unless IsForgiven accepts the name. A failing
    /// "Game.OnInitOK" is logged and the caller continues, but a failing "Bag.Open" throws.
    /// </summary>
    [ScriptMember]
    public void Call(string funcName) => Run(funcName, Begin(funcName));

    public void Call<T1>(string funcName, T1 a1) => Run(funcName, Begin(funcName).With(a1));

    public void Call<T1, T2>(string funcName, T1 a1, T2 a2) => Run(funcName, Begin(funcName).With(a1).With(a2));

    public void Call<T1, T2, T3>(string funcName, T1 a1, T2 a2, T3 a3) => Run(funcName, Begin(funcName).With(a1).With(a2).With(a3));

    public void Call<T1, T2, T3, T4>(string funcName, T1 a1, T2 a2, T3 a3, T4 a4) => Run(funcName, Begin(funcName).With(a1).With(a2).With(a3).With(a4));

    public void Call<T1, T2, T3, T4, T5>(string funcName, T1 a1, T2 a2, T3 a3, T4 a4, T5 a5) => Run(funcName, Begin(funcName).With(a1).With(a2).With(a3).With(a4).With(a5));

    public void Call<T1, T2, T3, T4, T5, T6>(string funcName, T1 a1, T2 a2, T3 a3, T4 a4, T5 a5, T6 a6) => Run(funcName, Begin(funcName).With(a1).With(a2).With(a3).With(a4).With(a5).With(a6));

    public void Call<T1, T2, T3, T4, T5, T6, T7>(string funcName, T1 a1, T2 a2, T3 a3, T4 a4, T5 a5, T6 a6, T7 a7)
        => Run(funcName, Begin(funcName).With(a1).With(a2).With(a3).With(a4).With(a5).With(a6).With(a7));

    public void Call<T1, T2, T3, T4, T5, T6, T7, T8>(string funcName, T1 a1, T2 a2, T3 a3, T4 a4, T5 a5, T6 a6, T7 a7, T8 a8)
        => Run(funcName, Begin(funcName).With(a1).With(a2).With(a3).With(a4).With(a5).With(a6).With(a7).With(a8));

    public void Call<T1, T2, T3, T4, T5, T6, T7, T8, T9>(string funcName, T1 a1, T2 a2, T3 a3, T4 a4, T5 a5, T6 a6, T7 a7, T8 a8, T9 a9)
        => Run(funcName, Begin(funcName).With(a1).With(a2).With(a3).With(a4).With(a5).With(a6).With(a7).With(a8).With(a9));

    /// <summary>
    /// R comes last and can't be inferred from the arguments, so callers must write out the type
    /// arguments, and their number picks the overload: Invoke&lt;int, bool&gt;("Bag.Has", 7) passes
    /// one int and reads a bool.
    /// </summary>
    public R? Invoke<R>(string funcName) => Run<R>(funcName, Begin(funcName));

    public R? Invoke<T1, R>(string funcName, T1 a1) => Run<R>(funcName, Begin(funcName).With(a1));

    public R? Invoke<T1, T2, R>(string funcName, T1 a1, T2 a2) => Run<R>(funcName, Begin(funcName).With(a1).With(a2));

    public R? Invoke<T1, T2, T3, R>(string funcName, T1 a1, T2 a2, T3 a3) => Run<R>(funcName, Begin(funcName).With(a1).With(a2).With(a3));

    public R? Invoke<T1, T2, T3, T4, R>(string funcName, T1 a1, T2 a2, T3 a3, T4 a4) => Run<R>(funcName, Begin(funcName).With(a1).With(a2).With(a3).With(a4));

    public R? Invoke<T1, T2, T3, T4, T5, R>(string funcName, T1 a1, T2 a2, T3 a3, T4 a4, T5 a5) => Run<R>(funcName, Begin(funcName).With(a1).With(a2).With(a3).With(a4).With(a5));

    public R? Invoke<T1, T2, T3, T4, T5, T6, R>(string funcName, T1 a1, T2 a2, T3 a3, T4 a4, T5 a5, T6 a6) => Run<R>(funcName, Begin(funcName).With(a1).With(a2).With(a3).With(a4).With(a5).With(a6));

    public R? Invoke<T1, T2, T3, T4, T5, T6, T7, R>(string funcName, T1 a1, T2 a2, T3 a3, T4 a4, T5 a5, T6 a6, T7 a7)
        => Run<R>(funcName, Begin(funcName).With(a1).With(a2).With(a3).With(a4).With(a5).With(a6).With(a7));

    public R? Invoke<T1, T2, T3, T4, T5, T6, T7, T8, R>(string funcName, T1 a1, T2 a2, T3 a3, T4 a4, T5 a5, T6 a6, T7 a7, T8 a8)
        => Run<R>(funcName, Begin(funcName).With(a1).With(a2).With(a3).With(a4).With(a5).With(a6).With(a7).With(a8));

    public R? Invoke<T1, T2, T3, T4, T5, T6, T7, T8, T9, R>(string funcName, T1 a1, T2 a2, T3 a3, T4 a4, T5 a5, T6 a6, T7 a7, T8 a8, T9 a9)
        => Run<R>(funcName, Begin(funcName).With(a1).With(a2).With(a3).With(a4).With(a5).With(a6).With(a7).With(a8).With(a9));

    /// <summary>Returns the function that currently has this name, to be called often or later; null when there is none.</summary>
    public ScriptFunction? GetFunction(string funcName) => lua?.Function(funcName);

    /// <summary>For scripts. The values are passed on unchanged.</summary>
    [ScriptMember]
    public void Call(string funcName, ScriptArguments values) => values.PassTo(funcName, wantsResult: false);

    /// <summary>
    /// IsForgiven isn't consulted here, so an exception from PassTo reaches the caller even for a
    /// name that starts with "Game.".
    /// </summary>
    [ScriptMember]
    public ScriptResults Invoke(string funcName, ScriptArguments values) => values.PassTo(funcName, wantsResult: true);

    /// <summary>After the script host has been closed, calls do nothing.</summary>
    private ScriptCall Begin(string funcName) => lua?.Call(funcName) ?? default;

    /// <summary>
    /// The call already holds its function and arguments. The name is passed again only for the
    /// filter and the log entry.
    /// </summary>
    private void Run(string funcName, ScriptCall call)
    {
        // The catch takes only a ScriptException that the filter accepts. Others continue to the
        // caller with their stack trace intact, because a filter is evaluated before the stack
        // unwinds.
        try
        {
            call.Run();
        }
        catch (ScriptException error) when (IsForgiven(funcName, error))
        {
            Log.Exception(error, funcName);
        }
    }

    /// <summary>
    /// Works like the Run without a result, but also converts the function's answer to R.
    /// </summary>
    private R? Run<R>(string funcName, ScriptCall call)
    {
        try
        {
            return call.Run<R>();
        }
        catch (ScriptException error) when (IsForgiven(funcName, error))
        {
            Log.Exception(error, funcName);
            // A forgiven failure gives 0, false or null, depending on R. The caller can't tell
            // this from a script that really returned that value; only the log shows the
            // difference.
            return default;
        }
    }

    /// <summary>
    /// True when an exception in this function is only logged. The client calls these functions in the middle of its own work, such as loading a
    /// scene, which must continue. Only endless recursion is passed on, to the script that caused it.
    /// </summary>
    private static bool IsForgiven(string funcName, ScriptException error)
        => !error.EndsCallers
            && (funcName.StartsWith("CallMethodFromCS.", StringComparison.Ordinal) || funcName.StartsWith("Game.", StringComparison.Ordinal));
}
