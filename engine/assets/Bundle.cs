namespace Engine.Assets;

/// <summary>
/// An open bundle: one file of ordered assets, of which the first is the main one. Assets are read when they are needed and
/// are the same objects for everyone. Opening a file that is open gives the same bundle, to be closed as often as it was opened.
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

    /// <summary>Relative to the package; other bundles refer to it by this name.</summary>
    public string Name => _file.Name;

    /// <summary>The file it was opened from, empty for a bundle in memory.</summary>
    public string Path { get; }

    public bool IsOpen => _openings > 0;

    public int AssetCount => _slots.Length;

    public IEnumerable<string> AssetNames => _slots.Select(s => s.Info.Name);

    /// <summary>One of the assets that were read so far is broken.</summary>
    public bool HasBrokenAssets => Array.Exists(_slots, static slot => slot.IsBroken);

    internal IReadOnlyList<AssetSlot> Slots => _slots;

    /// <summary>Opens a file at once. Null, with a line in the log, when it is missing or broken. The case of its name doesn't matter.</summary>
    public static Bundle? Open(string path)
    {
        path = FilePaths.FindIgnoringCase(path);
        if (OpenBundles.FindByPath(path) is { } open)
            return open.Again();
        return TryRead(() => BundleFile.Open(path), path, path) is { } bundle ? bundle.Join() : null;
    }

    /// <summary>Opens a bundle from memory, such as a downloaded one.</summary>
    public static Bundle? Open(byte[] content) => TryRead(() => BundleFile.Open(content), "", "a bundle in memory") is { } bundle ? bundle.Join() : null;

    /// <summary>
    /// Reads the first asset of a kind that refers to no other, such as a navigation mesh, without opening the bundle for anybody else.
    /// Any thread may call it, and the asset is the caller's own. Null when there is none.
    /// </summary>
    public static T? ReadAlone<T>(string path) where T : Asset
    {
        using var file = BundleFile.Open(path);
        return new Bundle(file, path).FindSlot(new AssetAddress("", ""), typeof(T))?.ReadPrepared() as T;
    }

    /// <summary>The open bundle of a name.</summary>
    public static Bundle? FindOpen(string name) => OpenBundles.Find(name);

    /// <summary>Opens a file in the background and decodes what it holds, so that loading the assets then takes little time.</summary>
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

    /// <summary>All assets in order; null stands where one couldn't be loaded.</summary>
    public EngineObject?[] LoadAll()
    {
        foreach (var slot in _slots)
            while (slot.Step())
            {
            }
        AssetWork.Finish();
        return Array.ConvertAll(_slots, s => s.Asset);
    }

    /// <summary>Loads all assets a little in each frame.</summary>
    public AssetsRequest LoadAllAsync() => new(this);

    /// <summary>The first asset that has the name, in any case, and is a T. An empty name fits all.</summary>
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

    /// <summary>The data of a template instead of the template itself, for tools that make content.</summary>
    public TreeData? ReadTemplateData(string name) => FindSlot(new AssetAddress("", name), typeof(SceneObject))?.ReadPrepared() as TreeData;

    internal AssetSlot? FindSlot(AssetAddress address, Type wanted)
    {
        foreach (var slot in address.Name.Length == 0 ? _slots : _byName.Value[address.Name])
            if (address.Kind.Length > 0 ? slot.Info.Kind == address.Kind : slot.Info.CanBe(wanted))
                return slot;
        return null;
    }

    /// <summary>Closes the bundle. References into it stop resolving.</summary>
    /// <param name="withAssets">Destroys what was loaded from it too. Copies of its templates stay, without what they showed.</param>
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

    /// <summary>Closes every bundle, however often it was opened, and ends the openings that are under way.</summary>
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
