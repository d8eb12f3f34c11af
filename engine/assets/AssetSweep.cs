namespace Engine.Assets;

/// <summary>
/// Frees all assets that nobody refers to any more, those of open bundles too; these are read anew when they are needed again.
/// Takes some frames and doesn't hold them up.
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

    /// <summary>Begins a sweep, or answers the one that is under way.</summary>
    public static AssetSweep Start()
    {
        if (s_running != null)
            return s_running;
        s_running = new AssetSweep();
        s_running.LetGo();
        return s_running;
    }

    // The bundles hold their assets only weakly while memory is collected, so those that somebody uses stay.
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

        // A collection beside the running game tells nobody when it is over.
        for (int patience = 0; patience < 200 && LastCollection() == before; patience++)
            Thread.Sleep(10);
        GC.WaitForPendingFinalizers();
        MainThread.Post(Finish);
    }

    // While there is little to collect it is done at once instead of beside the game.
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
