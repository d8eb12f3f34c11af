namespace Engine.Assets;

/// <summary>
/// An open bundle: a file with several assets, of which the first is the main one. Assets are loaded when they are needed, and everyone gets the same
/// objects. Opening an open file again returns the same bundle. It must then be closed as many times as it was opened.
/// </summary>
public sealed class Bundle
{
    private readonly BundleFile _file;
    private readonly AssetSlot[] _slots;
    private readonly Lazy<ILookup<string, AssetSlot>> _byName;
    private int _openings = 1;

    internal Bundle(BundleFile file, string path)
    {
        _file = file;
        Path = path;
        _slots = Array.ConvertAll(file.Entries, entry => new AssetSlot(this, file, entry));
        _byName = new(() => _slots.ToLookup(s => s.Info.Name, StringComparer.OrdinalIgnoreCase));
    }

    /// <summary>The path relative to the installation. Other bundles refer to it by this name.</summary>
    public string Name => _file.Name;

    /// <summary>The path of the file; empty for a bundle in memory.</summary>
    public string Path { get; }

    public bool IsOpen => _openings > 0;

    public int AssetCount => _slots.Length;

    public IEnumerable<string> AssetNames => _slots.Select(s => s.Info.Name);

    /// <summary>True when one of the assets loaded so far is damaged.</summary>
    public bool HasBrokenAssets => Array.Exists(_slots, static slot => slot.IsBroken);

    internal IReadOnlyList<AssetSlot> Slots => _slots;

    /// <summary>
    /// Opens a file at once. If it is missing or damaged, an error is logged and the result is null. Upper and lower case in the path are equal.
    /// </summary>
    public static Bundle? Open(string path)
    {
        path = FilePaths.FindIgnoringCase(path);
        if (OpenBundles.FindByPath(path) is { } open)
            return open.Again();
        return TryRead(() => BundleFile.Open(path), path, path) is { } bundle ? bundle.Join() : null;
    }

    /// <summary>Opens a bundle from its content in memory, for example after a download.</summary>
    public static Bundle? Open(byte[] content) => TryRead(() => BundleFile.Open(content), "", "a bundle in memory") is { } bundle ? bundle.Join() : null;

    /// <summary>
    /// Reads the first asset of a type without opening the bundle for others. This only works for assets without references, such as a navigation
    /// mesh. It can be called on any thread, and the asset isn't shared. Null when there is none.
    /// </summary>
    public static T? ReadAlone<T>(string path) where T : Asset
    {
        using var file = BundleFile.Open(path);
        return new Bundle(file, path).FindSlot(new AssetAddress("", ""), typeof(T))?.ReadPrepared() as T;
    }

    /// <summary>Returns the open bundle with this name.</summary>
    public static Bundle? FindOpen(string name) => OpenBundles.Find(name);

    /// <summary>Opens a file and decodes its assets in the background, so that loading them afterwards is fast.</summary>
    public static BundleRequest OpenAsync(string path) => new(path);

    internal static Bundle? TryRead(Func<BundleFile> open, string path, string what)
    {
        try
        {
            return new Bundle(open(), path);
        }
        catch (Exception e) when (e is BrokenDataException or IOException or UnauthorizedAccessException or ArgumentException or NotSupportedException)
        {
            Log.Error($"Can't open {what} as a bundle: {e.Message}");
            return null;
        }
    }

    internal Bundle Join()
    {
        OpenBundles.Add(this);
        return this;
    }

    internal Bundle Again()
    {
        _openings++;
        return this;
    }

    internal void Discard() => _file.Dispose();

    /// <summary>Loads all assets, in order. One that couldn't be loaded is null.</summary>
    public EngineObject?[] LoadAll()
    {
        foreach (var slot in _slots)
            while (slot.Step())
            {
            }
        AssetWork.Finish();
        return Array.ConvertAll(_slots, s => s.Asset);
    }

    /// <summary>Loads all assets over several frames.</summary>
    public AssetsRequest LoadAllAsync() => new(this);

    /// <summary>
    /// Loads the first asset with this name and type. With an empty name, the first asset of the type. Upper and lower case are equal.
    /// </summary>
    public T? Load<T>(string name = "") where T : EngineObject
    {
        if (FindSlot(new AssetAddress("", name), typeof(T)) is not { } slot)
            return null;
        while (slot.Step())
        {
        }
        AssetWork.Finish();
        return slot.Asset as T;
    }

    /// <summary>Returns the data of a template instead of the template, for content tools.</summary>
    public TreeData? ReadTemplateData(string name) => FindSlot(new AssetAddress("", name), typeof(SceneObject))?.ReadPrepared() as TreeData;

    internal AssetSlot? FindSlot(AssetAddress address, Type wanted)
    {
        foreach (var slot in address.Name.Length == 0 ? _slots : _byName.Value[address.Name])
            if (address.Kind.Length > 0 ? slot.Info.Kind == address.Kind : slot.Info.CanBe(wanted))
                return slot;
        return null;
    }

    /// <summary>Closes the bundle. Assets in other bundles can no longer find its assets.</summary>
    /// <param name="withAssets">Also destroys all assets loaded from the bundle. Copies of its templates remain, but lose what they showed.</param>
    public void Close(bool withAssets)
    {
        if (!IsOpen || --_openings > 0)
            return;
        OpenBundles.Remove(this);
        foreach (var slot in _slots)
        {
            if (withAssets)
                slot.DestroyAsset();
            else
                slot.Close();
        }
        _file.Dispose();
    }

    /// <summary>Closes all bundles, no matter how many times they were opened, and cancels all openings in progress.</summary>
    public static void CloseAll(bool withAssets)
    {
        BundleRequest.DropAll();
        while (OpenBundles.All.Count > 0)
        {
            var last = OpenBundles.All[^1];
            last._openings = 1;
            last.Close(withAssets);
        }
    }

    public override string ToString() => Name;
}
