using System.Text;
using Client.Resource;
using Engine.Assets;

namespace Tools.Builder.Scripts;

/// <summary>
/// Packs script files into bundles, one for each folder. A bundle is named after its folder's path: "ui_bag" for "UI/Bag", and "root" for files
/// outside of folders. Also writes the list of the bundles for the client.
/// </summary>
public static class ScriptBundles
{
    /// <param name="from">The folders with the script files.</param>
    /// <param name="to">The folder for the bundles.</param>
    public static void Build(IEnumerable<string> from, string to, params (string Path, string Text)[] generated)
    {
        Directory.CreateDirectory(to);
        var names = new List<string>();
        var files = SourceFiles.Together(from, "*.lua").ToDictionary(file => file.Name, file => File.ReadAllBytes(file.File));
        foreach (var (path, text) in generated)
            files[path] = Encoding.UTF8.GetBytes(text);

        foreach (var folder in files.Keys.Order(StringComparer.Ordinal).GroupBy(NameOf))
        {
            var writer = new BundleWriter(folder.Key + ResourceConst.BundleExtensions);
            foreach (string file in folder)
                writer.Add(new TextAsset(Path.GetFileName(file) + ".bytes", files[file]));
            using var bundle = File.Create(Path.Combine(to, writer.Name));
            writer.Save(bundle);
            names.Add(folder.Key);
        }
        File.WriteAllLines(Path.Combine(to, ResourceConst.ResourceLuaBundleFiles), names);
    }

    private static string NameOf(string file)
    {
        string folder = Path.GetDirectoryName(file)!;
        return folder.Length == 0 ? "root" : folder.Replace('/', '_').ToLowerInvariant();
    }
}
