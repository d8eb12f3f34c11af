namespace Engine.Animation;

/// <summary>Finds the events of a clip that a step of its time goes past.</summary>
internal static class ClipEvents
{
    private const int MostRounds = 16;

    /// <summary>Found and not yet called, by all that play. Main thread only.</summary>
    public static readonly List<ClipEvent> Due = [];

    /// <param name="into">Gets what is found.</param>
    /// <param name="from">Where the step begins, in lengths of the clip. An event exactly there counts.</param>
    /// <param name="to">Where it ends, also before the beginning. An event exactly there waits for the next step.</param>
    public static void Collect(AnimationClip clip, double from, double to, List<ClipEvent> into)
    {
        if (clip.Events.Count == 0 || from == to || clip.Length <= 0)
            return;
        if (!clip.Loops)
        {
            CollectOnce(clip, from, to, 0, into);
            return;
        }

        // A step over several rounds calls the events of each, but an absurd speed must not stop the game.
        int step = to > from ? 1 : -1;
        double first = Math.Floor(from), rounds = Math.Min(Math.Abs(Math.Floor(to) - first), MostRounds);
        for (int i = 0; i <= rounds; i++)
            CollectOnce(clip, from, to, first + i * step, into);
    }

    private static void CollectOnce(AnimationClip clip, double from, double to, double round, List<ClipEvent> into)
    {
        int count = clip.Events.Count;
        for (int i = 0; i < count; i++)
        {
            var e = clip.Events[to > from ? i : count - 1 - i];
            double at = round + Math.Clamp(e.Time / clip.Length, 0, 1);
            if (to > from ? at >= from && at < to : at <= from && at > to)
                into.Add(e);
        }
    }
}
