using Client.Resource;

namespace Tools.Builder;

/// <summary>Makes the package of a micro client, which leaves out bundles that are fetched while the game is played.</summary>
public static class ThinPackage
{
    /// <summary>Copies a package without some bundles. Both packages get the list of those, for the whole one is what the server gives out.</summary>
    /// <param name="later">Beginnings of the paths that are left out, such as "scenes/field".</param>
    public static void Make(string whole, string thin, params string[] later)
    {
        string folder = Path.Combine(whole, ResourceConst.PkgBundleFolder);
        string[] files = [.. Directory.GetFiles(folder, "*", SearchOption.AllDirectories)
            .Where(file => later.Any(start => Path.GetRelativePath(folder, file).StartsWith(start, StringComparison.Ordinal)))];
        FileListWriter.Write(Path.Combine(folder, ResourceConst.MiniFileListName), folder, files);

        FileUtils.CopyDirectory(whole, thin);
        foreach (string file in files)
            File.Delete(Path.Combine(thin, Path.GetRelativePath(whole, file)));
    }
}
