namespace Engine.Assets;

/// <summary>The place of one asset in an open bundle. It is read when it is first needed, and stays the same object from then on.</summary>
internal sealed class AssetSlot(Bundle bundle, BundleFile file, BundleEntry entry)
{
    private const int DeepestReferences = 100;
    private static int s_depth;

    private readonly Lock _gate = new();
    private object? _prepared;
    private string? _failure;
    private IEnumerator<EngineObject>? _steps;
    private EngineObject? _asset;
    private WeakReference<EngineObject>? _resting;

    public AssetInfo Info => entry.Info;

    public AssetKind? Kind { get; } = AssetKinds.Find(entry.Info.Kind);

    /// <summary>The complete asset; null while it isn't and when it has failed.</summary>
    public EngineObject? Asset
    {
        get
        {
            WakeUp();
            return IsDone ? _asset : null;
        }
    }

    public int Length => entry.Length;

    /// <summary>One of its steps is under way, further up in the calls.</summary>
    public bool IsRunning { get; private set; }

    /// <summary>The asset is complete, or has failed.</summary>
    public bool IsDone { get; private set; }

    /// <summary>The data could not be read or decoded.</summary>
    public bool IsBroken => _failure != null;

    /// <summary>Reads and decodes the data as far as any thread can.</summary>
    public void Prepare()
    {
        lock (_gate)
        {
            if (_prepared != null || _failure != null)
                return;
            try
            {
                _prepared = (Kind ?? throw new BrokenDataException($"there is no kind \"{entry.Info.Kind}\"")).Prepare(file.Read(entry));
            }
            catch (Exception e)
            {
                _failure = e is BrokenDataException ? e.Message : e.ToString();
            }
        }
    }

    /// <summary>What the kind made of the data ahead of building; null when the data is broken or the asset built.</summary>
    public object? ReadPrepared()
    {
        Prepare();
        return _prepared;
    }

    /// <summary>The asset as soon as it exists; what is still missing from it follows before the next frame is drawn or the load ends.</summary>
    public EngineObject? Reach()
    {
        WakeUp();
        if (_asset != null || IsDone)
            return _asset;
        if (IsRunning || s_depth >= DeepestReferences)
        {
            Log.Error($"{Describe()} is needed to make itself: references must not go in a circle here");
            return null;
        }

        s_depth++;
        bool more = Step();
        s_depth--;
        if (more)
            AssetWork.Add(this);
        return _asset;
    }

    /// <summary>One short step of the work on the main thread. False when there is nothing more to do.</summary>
    public bool Step()
    {
        WakeUp();
        if (IsDone || IsRunning)
            return false;

        IsRunning = true;
        try
        {
            if (_steps == null)
                Begin();
            IsDone = !_steps!.MoveNext();
            if (!IsDone && _asset == null)
                Take(_steps.Current);
        }
        catch (Exception e)
        {
            Fail(e is BrokenDataException ? e.Message : e.ToString());
        }
        IsRunning = false;
        if (IsDone)
            _steps = null;
        return !IsDone;
    }

    private void Begin()
    {
        Prepare();
        if (_failure != null)
            throw new BrokenDataException(_failure);
        _steps = Kind!.Build(_prepared!, new AssetLinks(bundle, entry.Info.Name));
        _prepared = null;
    }

    private void Take(EngineObject asset)
    {
        _asset = asset;
        if (asset is not Component)
            asset.Name = entry.Info.Name;
        AssetAddresses.Set(asset, new AssetAddress(bundle.Name, entry.Info.Name, entry.Info.Kind));
    }

    private void Fail(string why)
    {
        Log.Error($"{Describe()} can't be loaded: {why}");
        var half = _asset;
        _asset = null;
        IsDone = true;
        DestroyAsset(half);
    }

    private string Describe() => $"{entry.Info.Kind} \"{entry.Info.Name}\" of {bundle}";

    /// <summary>Lets go of the asset unless somebody else holds it. False when there is none.</summary>
    public bool Rest()
    {
        if (!IsDone || _asset == null)
            return false;
        _resting = new WeakReference<EngineObject>(_asset);
        _asset = null;
        return true;
    }

    /// <summary>Takes the asset back after a rest. If it is gone, it will be read anew.</summary>
    public void WakeUp()
    {
        if (_resting == null)
            return;
        IsDone = _resting.TryGetTarget(out _asset);
        _resting = null;
    }

    /// <summary>The bundle closes: what has begun comes to its end, and nothing new begins.</summary>
    public void Close()
    {
        // Or a sweep that is under way would give it back as one to be read anew.
        WakeUp();
        while (_steps != null && Step())
        {
        }
        IsDone = true;
    }

    public void DestroyAsset()
    {
        WakeUp();
        DestroyAsset(_asset);
        _asset = null;
        _steps = null;
        IsDone = true;
    }

    private static void DestroyAsset(EngineObject? asset)
    {
        if (asset is SceneObject template)
            template.DestroyNow();
        else
            (asset as Asset)?.Destroy();
    }
}
