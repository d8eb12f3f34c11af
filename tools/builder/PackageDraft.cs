using Engine.Assets;

namespace Tools.Builder;

/// <summary>Collects what a content maker creates.</summary>
public sealed class PackageDraft
{
    private readonly ContentSource _source;
    private readonly DraftStore _store;
    private readonly OrderedDictionary<string, BundleWriter> _bundles = [];

    internal PackageDraft(ContentSource source, DraftStore store)
    {
        (_source, _store) = (source, store);
        ContentFolder = Path.Combine(source.Folder, "content");
    }

    /// <summary>The folder of the content's sources.</summary>
    public string ContentFolder { get; }

    /// <summary>Returns the folders with this name next to the content folder and in the additional source folders.</summary>
    internal string[] FoldersOf(string name) => _source.FoldersOf(name);

    internal IEnumerable<BundleWriter> Bundles => _bundles.Values;

    /// <summary>The other files, by their path in the package and where they are now.</summary>
    internal List<(string Path, string Draft)> Files { get; } = [];

    /// <summary>
    /// Returns the bundle with this path below the bundle folder, such as "prefab/mat/gold.bundle". Assets can be added to it, and
    /// still be changed afterwards. Add large ones such as pictures themselves: what only another asset refers to stays in memory until the end.
    /// </summary>
    public BundleWriter Bundle(string name)
    {
        name = name.ToLowerInvariant();
        if (!_bundles.TryGetValue(name, out var bundle))
            _bundles[name] = bundle = _store.AddBundle(name);
        return bundle;
    }

    /// <summary>Adds any other file by its path below the package folder, such as "login.png".</summary>
    public void File(string path, byte[] content)
    {
        Files.Add((path, _store.NewPath()));
        System.IO.File.WriteAllBytes(Files[^1].Draft, content);
    }

    /// <summary>Adds a copy of an existing file.</summary>
    public void Copy(string path, string file)
    {
        Files.Add((path, _store.NewPath()));
        using var from = System.IO.File.OpenRead(file);
        using var to = System.IO.File.Create(Files[^1].Draft);
        from.CopyTo(to);
    }
}
