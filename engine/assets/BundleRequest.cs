namespace Engine.Assets;

/// <summary>A bundle that is being opened in the background. Many can be under way at once.</summary>
public sealed class BundleRequest : IOperation
{
    // Leaves a core to the game itself.
    private static readonly TaskScheduler s_scheduler =
        new ConcurrentExclusiveSchedulerPair(TaskScheduler.Default, Math.Max(1, Environment.ProcessorCount - 1)).ConcurrentScheduler;

    private readonly string _path;
    private volatile float _progress;
    private bool _dropped;

    internal BundleRequest(string path)
    {
        _path = path;
        StartWork(Open);
    }

    public bool IsDone { get; private set; }

    public float Progress => IsDone ? 1 : _progress;

    /// <summary>The open bundle; null while it isn't done and when it couldn't be opened.</summary>
    public Bundle? Bundle { get; private set; }

    /// <summary>Nobody waits for the bundle any more: it is closed as soon as it is open.</summary>
    public void Drop()
    {
        if (_dropped)
            return;
        _dropped = true;
        Bundle?.Close(withAssets: true);
        Bundle = null;
    }

    internal static void StartWork(Action work) => Task.Factory.StartNew(work, CancellationToken.None, TaskCreationOptions.DenyChildAttach, s_scheduler);

    private void Open()
    {
        Bundle? bundle = null;
        try
        {
            string path = FilePaths.FindIgnoringCase(_path);
            bundle = Bundle.TryRead(() => BundleFile.Open(path), path, path);
            if (bundle != null)
                Prepare(bundle);
        }
        catch (Exception e)
        {
            Log.Exception(e, $"Can't open {_path} as a bundle");
        }
        MainThread.Post(() => Finish(bundle));
    }

    private void Prepare(Bundle bundle)
    {
        double done = 0, all = bundle.Slots.Sum(s => (double)s.Length + 1);
        foreach (var slot in bundle.Slots)
        {
            if (_dropped)
                return;
            slot.Prepare();
            done += slot.Length + 1;
            _progress = (float)(done / all);
        }
    }

    private void Finish(Bundle? bundle)
    {
        IsDone = true;
        if (bundle == null)
            return;
        if (_dropped)
        {
            bundle.Discard();
            return;
        }
        if (OpenBundles.FindByPath(bundle.Path) is { } open)
        {
            bundle.Discard();
            Bundle = open.Again();
            return;
        }
        Bundle = bundle.Join();
    }
}
