namespace Engine.Animation;

/// <summary>Finds the events of a clip that lie between two points in time.</summary>
internal static class ClipEvents
{
    private const int MostRounds = 16;

    /// <summary>The events that have been found but not called yet, for all objects. Only used on the main thread.</summary>
    public static readonly List<ClipEvent> Due = [];

    /// <param name="into">The list to which the events are added.</param>
    /// <param name="from">The start of the step, as a multiple of the clip's length. An event exactly at this time is included.</param>
    /// <param name="to">The end of the step, before its start when the clip runs backwards. An event exactly here belongs to the next step.</param>
    public static void Collect(AnimationClip clip, double from, double to, List<ClipEvent> into)
    {
        if (clip.Events.Count == 0 || from == to || clip.Length <= 0)
            return;
        if (!clip.Loops)
        {
            CollectOnce(clip, from, to, 0, into);
            return;
        }

        // If the step covers several rounds of a looping clip, the events of each round are called. The number is limited so that an extreme speed
        // can't freeze the game.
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
