namespace Engine.Assets;

/// <summary>
/// The queue of assets that are being created on the main thread. Each frame spends a little time on it. When an asset is needed at once, the work is
/// completed immediately.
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

    /// <summary>Identifies the work that is in the queue now. <see cref="IsPast"/> tells when all of it is done.</summary>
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

    /// <summary>Completes everything in the queue, except an asset whose creation has led to this call.</summary>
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
