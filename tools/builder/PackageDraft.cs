using Engine.Assets;

namespace Tools.Builder;

/// <summary>Collects what a content maker creates.</summary>
public sealed class PackageDraft(ContentSource source)
{
    /// <summary>The folder of the content's sources.</summary>
    public string ContentFolder { get; } = Path.Combine(source.Folder, "content");

    /// <summary>Returns the folders with this name next to the content folder and in the additional source folders.</summary>
    internal string[] FoldersOf(string name) => source.FoldersOf(name);

    internal List<BundleWriter> Bundles { get; } = [];

    internal List<(string Path, byte[] Content)> Files { get; } = [];

    /// <summary>Returns the bundle with this path below the bundle folder, such as "prefab/mat/gold.bundle". Assets can be added to it.</summary>
    public BundleWriter Bundle(string name)
    {
        name = name.ToLowerInvariant();
        if (Bundles.Find(b => b.Name == name) is { } known)
            return known;
        Bundles.Add(new BundleWriter(name));
        return Bundles[^1];
    }

    /// <summary>Adds any other file by its path below the package folder, such as "login.png".</summary>
    public void File(string path, byte[] content) => Files.Add((path, content));
}
