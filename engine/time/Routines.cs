using System.Collections;

namespace Engine;

/// <summary>
/// Runs all routines, in the order in which they were started. A routine runs at once up to its first wait, inside the call that starts it.
/// </summary>
public static class Routines
{
    private static readonly List<Routine> s_routines = [];

    /// <summary>Starts a routine of a component, or a global one that only ends by itself or when it is stopped.</summary>
    public static Routine Start(IEnumerator steps, Component? owner = null)
    {
        var routine = new Routine(steps, owner);
        if (owner is { IsDestroyed: true } or { Owner.IsActive: false })
        {
            Log.Error($"{owner.Owner?.Path}: can't start a routine on an inactive object");
            routine.Stop();
            return routine;
        }
        // Listed before its first step, which may already switch off or destroy the owner.
        s_routines.Add(routine);
        if (owner != null)
            owner.RoutineCount++;
        routine.Step();
        return routine;
    }

    internal static void RunFrame()
    {
        // Routines started by others in this frame have had their first step already.
        int count = s_routines.Count;
        for (int i = 0; i < count && i < s_routines.Count; i++)
            if (!s_routines[i].WaitsForEndOfFrame)
                s_routines[i].Resume();
        RemoveEnded();
    }

    internal static void RunEndOfFrame()
    {
        int count = s_routines.Count;
        for (int i = 0; i < count && i < s_routines.Count; i++)
            if (s_routines[i].WaitsForEndOfFrame)
                s_routines[i].Resume();
        RemoveEnded();
    }

    private static void RemoveEnded()
    {
        int kept = 0;
        for (int i = 0; i < s_routines.Count; i++)
        {
            var routine = s_routines[i];
            if (!routine.IsDone)
                s_routines[kept++] = routine;
            else if (routine.Owner != null)
                routine.Owner.RoutineCount--;
        }
        s_routines.RemoveRange(kept, s_routines.Count - kept);
    }

    internal static void StopAll(Component owner)
    {
        if (owner.RoutineCount == 0)
            return;
        for (int i = 0; i < s_routines.Count; i++)
            if (s_routines[i].Owner == owner)
                s_routines[i].Stop();
    }

    internal static void StopAll()
    {
        foreach (var routine in s_routines.ToArray())
            routine.Stop();
        s_routines.Clear();
    }
}
