using System.Collections;

namespace Engine;

/// <summary>Runs all routines, in the order in which they were started. <see cref="Start"/> itself runs a routine until its first wait.</summary>
public static class Routines
{
    private static readonly List<Routine> s_routines = [];

    /// <summary>Starts a routine. It ends with its component if one is given; otherwise it runs until it ends by itself or is stopped.</summary>
    public static Routine Start(IEnumerator steps, Component? owner = null)
    {
        var routine = new Routine(steps, owner);
        if (owner is { IsDestroyed: true } or { Owner.IsActive: false })
        {
            Log.Error($"{owner.Owner?.Path}: can't start a routine on an inactive object");
            routine.Stop();
            return routine;
        }
        // The routine is added before its first step, because that may already disable or destroy the owner.
        s_routines.Add(routine);
        if (owner != null)
            owner.RoutineCount++;
        routine.Step();
        return routine;
    }

    internal static void RunFrame()
    {
        // Routines that others start in this frame have already run their first step.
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
