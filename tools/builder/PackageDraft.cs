using Engine.Assets;

namespace Tools.Builder;

/// <summary>Takes what a content maker makes.</summary>
public sealed class PackageDraft(ContentSource source)
{
    /// <summary>Where the sources stand.</summary>
    public string ContentFolder { get; } = Path.Combine(source.Folder, "content");

    /// <summary>The folders of that name beside the content, the game's own and those of its additions.</summary>
    internal string[] FoldersOf(string name) => source.FoldersOf(name);

    internal List<BundleWriter> Bundles { get; } = [];

    internal List<(string Path, byte[] Content)> Files { get; } = [];

    /// <summary>A bundle to add assets to, by its path below the bundle folder, such as "prefab/mat/gold.bundle".</summary>
    public BundleWriter Bundle(string name)
    {
        name = name.ToLowerInvariant();
        if (Bundles.Find(b => b.Name == name) is { } known)
            return known;
        Bundles.Add(new BundleWriter(name));
        return Bundles[^1];
    }

    /// <summary>Any other file, by its path below the package folder, such as "login.png".</summary>
    public void File(string path, byte[] content) => Files.Add((path, content));
}
