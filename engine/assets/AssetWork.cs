namespace Engine.Assets;

/// <summary>
/// The assets that are being built on the main thread. Each frame gives them a little time; whoever needs one at once
/// finishes the work on the spot.
/// </summary>
internal static class AssetWork
{
    private static readonly Queue<AssetSlot> s_waiting = new();
    private static AssetSlot? s_current;
    private static long s_added;
    private static long s_finished;

    static AssetWork() => FrameLoop.Register(FramePhase.MainThreadQueue, 10, "building assets", RunFrame);

    public static void Add(AssetSlot slot)
    {
        s_added++;
        s_waiting.Enqueue(slot);
    }

    /// <summary>A number that <see cref="IsPast"/> tells to be past once everything added until now is done.</summary>
    public static long Ticket => s_added;

    public static bool IsPast(long ticket) => s_finished >= ticket;

    private static void RunFrame()
    {
        if (s_current == null && s_waiting.Count == 0)
            return;
        var slice = new TimeSlice();
        while (!slice.IsOver && StepOnce())
        {
        }
    }

    private static bool StepOnce()
    {
        if (s_current == null && !s_waiting.TryDequeue(out s_current))
            return false;
        if (!s_current.Step())
        {
            s_current = null;
            s_finished++;
        }
        return true;
    }

    /// <summary>Finishes all that waits. What is being built by a caller further up is left to it.</summary>
    public static void Finish()
    {
        var callers = s_current is { IsRunning: true } ? s_current : null;
        if (callers != null)
            s_current = null;
        while (StepOnce())
        {
        }
        s_current = callers;
    }
}
