using Client.Resource;
using Engine.Assets;

namespace Tools.Builder;

/// <summary>Makes the package of a micro client, which leaves out bundles that are fetched while the game is played.</summary>
public static class ThinPackage
{
    /// <summary>
    /// Copies a package without some bundles. Both packages get the list of those, for the whole one is what the server gives out.
    /// A scene that stays keeps all that it refers to: the first ones are shown before anything can be fetched.
    /// </summary>
    /// <param name="later">Beginnings of the paths that are left out, such as "scenes/field".</param>
    public static void Make(string whole, string thin, params string[] later)
    {
        string folder = Path.Combine(whole, ResourceConst.PkgBundleFolder);
        var needed = NeededByScenes(folder, scene => !IsLater(scene));
        string[] files = [.. Directory.GetFiles(folder, "*", SearchOption.AllDirectories).Where(file => IsLater(NameOf(file)) && !needed.Contains(NameOf(file)))];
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
