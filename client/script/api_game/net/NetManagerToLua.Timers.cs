using Engine.Scripting;

namespace Client.Script;

/// <summary>Timers for scripts. The handle of a timer is never used again for another one.</summary>
public partial class NetManagerToLua
{
    private const int NoTimer = -1;

    private static readonly Dictionary<int, Engine.Timer> s_Timers = [];
    private static int s_NextTimer;

    /// <summary>Calls the function once after the given seconds of game time, with the seconds that have actually passed.</summary>
    public static int ScheduleIn(float timeout, ScriptFunction? fun)
    {
        if (fun == null)
            return NoTimer;
        int handle = s_NextTimer++;
        double start = Time.Now;
        s_Timers[handle] = Timers.After(timeout, () =>
        {
            s_Timers.Remove(handle);
            fun.Call().With((float)(Time.Now - start)).Run();
        });
        return handle;
    }

    public static void ScheduleCancel(int index)
    {
        if (s_Timers.Remove(index, out var timer))
            timer.Cancel();
    }

    /// <summary>Cancels all timers of the scripts, but not those of the client.</summary>
    public static void ScheduleCancelAll()
    {
        foreach (var timer in s_Timers.Values)
            timer.Cancel();
        s_Timers.Clear();
    }
}
