namespace Engine.Assets;

/// <summary>
/// Frees all loaded assets that nobody uses any more, also those of open bundles. They are loaded again when they are needed. The sweep takes several
/// frames and doesn't slow them down.
/// </summary>
public sealed class AssetSweep : IOperation
{
    private static AssetSweep? s_running;

    private readonly List<AssetSlot> _resting = [];

    static AssetSweep() => FrameLoop.WorldEmptied += static () => s_running = null;

    private AssetSweep()
    {
    }

    public bool IsDone { get; private set; }

    public float Progress => IsDone ? 1 : 0.5f;

    /// <summary>Starts a sweep, or returns the one that is already running.</summary>
    public static AssetSweep Start()
    {
        if (s_running != null)
            return s_running;
        s_running = new AssetSweep();
        s_running.LetGo();
        return s_running;
    }

    // During the garbage collection, the bundles only have weak references to their assets. So only those remain that somebody else uses.
    private void LetGo()
    {
        foreach (var bundle in OpenBundles.All)
            foreach (var slot in bundle.Slots)
                if (slot.Rest())
                    _resting.Add(slot);
        Task.Run(Collect);
    }

    private void Collect()
    {
        long before = LastCollection();
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: false);

        // There is no notification when a background collection is finished, so this is checked repeatedly.
        for (int patience = 0; patience < 200 && LastCollection() == before; patience++)
            Thread.Sleep(10);
        GC.WaitForPendingFinalizers();
        MainThread.Post(Finish);
    }

    // The runtime may decide to run a blocking collection instead of a background one, so both are checked.
    private static long LastCollection() => Math.Max(GC.GetGCMemoryInfo(GCKind.Background).Index, GC.GetGCMemoryInfo(GCKind.FullBlocking).Index);

    private void Finish()
    {
        foreach (var slot in _resting)
            slot.WakeUp();
        IsDone = true;
        if (s_running == this)
            s_running = null;
    }
}
