namespace Engine.Animation;

/// <summary>Finds the events of a clip that a step of its time goes past.</summary>
internal static class ClipEvents
{
    /// <summary>Found and not yet called, by all that play. Main thread only.</summary>
    public static readonly List<ClipEvent> Due = [];

    /// <param name="from">Where the step begins, in lengths of the clip. An event exactly there counts.</param>
    /// <param name="to">Where it ends, also before the beginning. An event exactly there waits for the next step.</param>
    public static void Collect(AnimationClip clip, double from, double to)
    {
        if (clip.Events.Count == 0 || from == to || clip.Length <= 0)
            return;
        if (!clip.Loops)
        {
            CollectOnce(clip, from, to, 0);
            return;
        }

        // A step over several rounds calls the events of each.
        int step = to > from ? 1 : -1;
        double last = Math.Floor(to);
        for (double round = Math.Floor(from); step * round <= step * last; round += step)
            CollectOnce(clip, from, to, round);
    }

    private static void CollectOnce(AnimationClip clip, double from, double to, double round)
    {
        int count = clip.Events.Count;
        for (int i = 0; i < count; i++)
        {
            var e = clip.Events[to > from ? i : count - 1 - i];
            double at = round + Math.Clamp(e.Time / clip.Length, 0, 1);
            if (to > from ? at >= from && at < to : at <= from && at > to)
                Due.Add(e);
        }
    }
}
