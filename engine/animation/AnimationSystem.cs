/*
 * Advances the timelines and then the components in two callbacks of the animation phase. Run
 * takes the components through Advance, Pose and Finish, and each step ends for all of them before
 * the next begins. Poses whose tree fits any thread go to the workers; the other steps run one
 * after another. The working lists are reused from frame to frame.
 */
namespace Engine.Animation;

/// <summary>
/// Runs all animations of a frame: first the timelines, then all components that play clips, and finally the poses that timelines add on top.
/// </summary>
public static class AnimationSystem
{
    private static readonly List<PosedComponent?> s_components = [];
    private static readonly List<PosedComponent> s_posed = [];
    private static readonly List<PosedComponent> s_together = [];
    private static readonly List<Action> s_afterwards = [];
    private static readonly Action<int> s_pose = static i => s_together[i].Pose();

    private static readonly List<TimelineDirector> s_directors = [];
    private static readonly List<TimelineDirector> s_running = [];

    static AnimationSystem()
    {
        FrameLoop.Register(FramePhase.Animation, -10, "timelines", RunTimelines);
        FrameLoop.Register(FramePhase.Animation, 0, "animation", Run);
    }

    internal static void Add(TimelineDirector director) => s_directors.Add(director);

    internal static void Remove(TimelineDirector director) => s_directors.Remove(director);

    private static void RunTimelines()
    {
        // Advancing a director may add or remove others, so the loop runs over a copy; changing a
        // list while it is enumerated throws.
        s_running.AddRange(s_directors);
        foreach (var director in s_running)
            if (director.IsActiveAndEnabled)
                director.Guard(static c => ((TimelineDirector)c).Advance(Time.Delta), "timeline");
        s_running.Clear();
    }

    internal static void Add(PosedComponent component) => s_components.Add(component);

    internal static void Remove(PosedComponent component)
    {
        // Leaves a null in the component's place, because Run may be going through the list by
        // index: removing entry 2 while it is at 4 would move entry 5 to 4 and skip it. The next
        // Run drops the nulls.
        int index = s_components.IndexOf(component);
        if (index >= 0)
            s_components[index] = null;
    }

    /// <summary>Runs an action once, after all animators have set their poses.</summary>
    internal static void Afterwards(Action action) => s_afterwards.Add(action);

    private static void Run()
    {
        s_components.RemoveAll(static c => c == null);
        s_posed.Clear();
        s_together.Clear();
        // Count is read again on each pass, so a component added by an Advance still runs in this
        // frame.
        for (int i = 0; i < s_components.Count; i++)
            if (s_components[i] is { } component && Advance(component))
                (component.Tree.FitsAnyThread ? s_together : s_posed).Add(component);

        foreach (var component in s_posed)
            component.Guard(static c => ((PosedComponent)c).Pose(), "animation");
        Workers.Run(s_together.Count, s_pose, worthWaking: 40);
        s_posed.AddRange(s_together);
        // Checked again because an earlier Finish can call events that switch this component off.
        foreach (var component in s_posed)
            if (component.IsActiveAndEnabled)
                component.Guard(static c => ((PosedComponent)c).Finish(), "animation");
        RunAfterwards();
    }

    private static bool Advance(PosedComponent component)
    {
        try
        {
            return component.Advance(Time.Delta);
        }
        catch (Exception exception)
        {
            // A component that throws counts as not advanced, so it is left out of Pose and Finish
            // in this frame.
            component.LogFailure(exception, "animation");
            return false;
        }
    }

    private static void RunAfterwards()
    {
        // Actions that are added by these actions run in the next frame.
        int count = s_afterwards.Count;
        for (int i = 0; i < count; i++)
        {
            try
            {
                s_afterwards[i]();
            }
            catch (Exception exception)
            {
                Log.Exception(exception, "a timeline failed to pose an object");
            }
        }
        s_afterwards.RemoveRange(0, count);
    }
}
