using Client.Resource;
using Engine.Assets;

namespace Tools.Builder;

/// <summary>Creates a smaller package without some bundles. Clients download these while the game is played.</summary>
public static class ThinPackage
{
    /// <summary>
    /// Copies a package without some bundles. Both packages get the list of these bundles, because the server offers the complete one for download.
    /// All bundles that the remaining scenes need are kept, because the first scenes are shown before anything can be downloaded.
    /// </summary>
    /// <param name="later">The bundles to leave out, given by the beginnings of their paths, such as "scenes/field".</param>
    /// <exception cref="ArgumentException">The package doesn't exist, or no bundle matches one of the paths.</exception>
    public static void Make(string whole, string thin, params string[] later)
    {
        string folder = Path.Combine(whole, ResourceConst.PkgBundleFolder);
        if (!File.Exists(Path.Combine(folder, ResourceConst.PkgBundleFolder)))
            throw new ArgumentException($"{whole} holds no package: it has no file {ResourceConst.PkgBundleFolder}/{ResourceConst.PkgBundleFolder}");
        if (Path.GetFullPath(whole) == Path.GetFullPath(thin))
            throw new ArgumentException("The thin package needs a folder of its own");
        string[] all = Directory.GetFiles(folder, "*", SearchOption.AllDirectories);
        if (Array.Find(later, start => !Array.Exists(all, file => NameOf(file).StartsWith(start, StringComparison.Ordinal))) is { } unknown)
            throw new ArgumentException($"No bundle of {whole} has a path that begins with \"{unknown}\"");

        var needed = NeededByScenes(folder, scene => !IsLater(scene));
        string[] files = [.. all.Where(file => IsLater(NameOf(file)) && !needed.Contains(NameOf(file)))];
        FileListWriter.Write(Path.Combine(folder, ResourceConst.MiniFileListName), folder, files);

        FileUtils.CopyDirectory(whole, thin);
        foreach (string file in files)
            File.Delete(Path.Combine(thin, Path.GetRelativePath(whole, file)));

        string NameOf(string file) => Path.GetRelativePath(folder, file).Replace('\\', '/');
        bool IsLater(string name) => later.Any(start => name.StartsWith(start, StringComparison.Ordinal));
    }

    private static HashSet<string> NeededByScenes(string folder, Predicate<string> stays)
    {
        if (Bundle.Open(Path.Combine(folder, ResourceConst.PkgBundleFolder)) is not { } bundle)
            return [];
        HashSet<string> needed = bundle.Load<BundleManifest>() is { } manifest
            ? [.. manifest.Bundles.Where(name => name.StartsWith("scenes/", StringComparison.Ordinal) && stays(name)).SelectMany(manifest.GetAllDependencies)]
            : [];
        bundle.Close(withAssets: true);
        return needed;
    }
}
