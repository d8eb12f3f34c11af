/*
 * Builds the script bundles in a temporary directory, then adds the resulting files to the package
 * draft.
 */
using Client.Resource;

namespace Sample.Builder.Scripts;

/// <summary>Packs the sample game's scripts into the package.</summary>
public sealed class ScriptsMaker : IContentMaker
{
    /// <summary>
    /// Relative to the package's content folder, so it names a sibling of it.
    /// </summary>
    private const string Folder = "../scripts";

    public IEnumerable<string> Sources => [Folder];

    public void Make(PackageDraft package)
    {
        string packed = Directory.CreateTempSubdirectory().FullName;
        try
        {
            ScriptBundles.Build(Path.Combine(package.ContentFolder, Folder), packed);
            foreach (string file in Directory.GetFiles(packed))
                package.File($"{ContentBuilder.BundleFolder}/{ResourceConst.resourceLuaPath}/{Path.GetFileName(file)}", File.ReadAllBytes(file));
        }
        finally
        {
            // Runs after a failed build too, so the temporary directory doesn't stay behind.
            Directory.Delete(packed, recursive: true);
        }
    }
}
