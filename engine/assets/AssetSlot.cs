namespace Engine.Assets;

/// <summary>One asset of an open bundle. The asset is loaded when it is first needed and is the same object from then on.</summary>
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

    /// <summary>The asset; null until it is completely loaded, and when loading has failed.</summary>
    public EngineObject? Asset
    {
        get
        {
            WakeUp();
            return IsDone ? _asset : null;
        }
    }

    public int Length => entry.Length;

    /// <summary>True while one of its loading steps is running further up in the call stack.</summary>
    public bool IsRunning { get; private set; }

    /// <summary>True when the asset is completely loaded or has failed to load.</summary>
    public bool IsDone { get; private set; }

    /// <summary>True when the data could not be read or decoded.</summary>
    public bool IsBroken => _failure != null;

    /// <summary>Reads and decodes the data, as far as this is possible on any thread. Does nothing when the asset exists.</summary>
    public void Prepare()
    {
        if (_asset == null)
            Decode();
    }

    private void Decode()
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

    /// <summary>Returns the decoded data, also when the asset exists; null when the data is damaged.</summary>
    public object? ReadPrepared()
    {
        Decode();
        return _prepared;
    }

    /// <summary>
    /// Returns the asset even if it isn't completely loaded yet. It is completed before the next frame is drawn or the current load ends.
    /// </summary>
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

    /// <summary>Runs one short loading step on the main thread. Returns false when nothing is left to do.</summary>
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

    /// <summary>
    /// Keeps only a weak reference to the asset, so that it is freed if nobody else uses it. Returns false when there is no loaded asset.
    /// </summary>
    public bool Rest()
    {
        if (!IsDone || _asset == null)
            return false;
        _resting = new WeakReference<EngineObject>(_asset);
        _asset = null;
        return true;
    }

    /// <summary>Restores the reference after <see cref="Rest"/>. If the asset has been freed, it will be loaded again.</summary>
    public void WakeUp()
    {
        if (_resting == null)
            return;
        IsDone = _resting.TryGetTarget(out _asset);
        _resting = null;
    }

    /// <summary>Called when the bundle is closed. Loading that has already begun is finished, but none begins any more.</summary>
    public void Close()
    {
        // Otherwise a sweep that is still running would later mark the asset as not loaded.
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
