namespace Engine.Assets;

/// <summary>A bundle that is being opened in the background. Several can be opened at the same time.</summary>
public sealed class BundleRequest : IOperation
{
    // Uses all processor cores but one, which is left to the game.
    private static readonly TaskScheduler s_scheduler =
        new ConcurrentExclusiveSchedulerPair(TaskScheduler.Default, Math.Max(1, Environment.ProcessorCount - 1)).ConcurrentScheduler;

    private static readonly List<BundleRequest> s_underWay = [];

    private readonly string _path;
    private readonly Task _work;
    private volatile float _progress;
    private volatile bool _dropped;
    private Bundle? _read;

    internal BundleRequest(string path)
    {
        _path = path;
        s_underWay.Add(this);
        _work = StartWork(Open);
    }

    public bool IsDone { get; private set; }

    public float Progress => IsDone ? 1 : _progress;

    /// <summary>The open bundle; null until the request is done, and when the bundle couldn't be opened.</summary>
    public Bundle? Bundle { get; private set; }

    /// <summary>Cancels the request. If the bundle is already open, it is closed.</summary>
    public void Drop()
    {
        if (_dropped)
            return;
        _dropped = true;
        Bundle?.Close(withAssets: true);
        Bundle = null;
    }

    /// <summary>Cancels all requests and waits for those that are just reading.</summary>
    internal static void DropAll()
    {
        foreach (var request in s_underWay)
            request.Drop();
        while (s_underWay.Count > 0)
        {
            s_underWay[^1]._work.Wait();
            s_underWay[^1].Finish();
        }
    }

    internal static Task StartWork(Action work) => Task.Factory.StartNew(work, CancellationToken.None, TaskCreationOptions.DenyChildAttach, s_scheduler);

    private void Open()
    {
        try
        {
            if (_dropped)
                return;
            string path = FilePaths.FindIgnoringCase(_path);
            _read = Bundle.TryRead(() => BundleFile.Open(path), path, path);
            if (_read != null)
                Prepare(_read);
        }
        catch (Exception e)
        {
            Log.Exception(e, $"Can't open {_path} as a bundle");
        }
        finally
        {
            MainThread.Post(Finish);
        }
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

    private void Finish()
    {
        if (IsDone)
            return;
        IsDone = true;
        s_underWay.Remove(this);
        if (_read is not { } bundle)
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
