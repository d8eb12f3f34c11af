using Client.Resource;

namespace Tools.Builder.Scripts;

/// <summary>Packs the game's scripts into the package.</summary>
public sealed class ScriptsMaker : IContentMaker
{
    private const string Folder = "../scripts";

    public IEnumerable<string> Sources => [Folder];

    public void Make(PackageDraft package)
    {
        string written = Directory.CreateTempSubdirectory().FullName;
        try
        {
            ScriptBundles.Build(Path.Combine(package.ContentFolder, Folder), written);
            foreach (string file in Directory.GetFiles(written))
                package.File($"{ContentBuilder.BundleFolder}/{ResourceConst.resourceLuaPath}/{Path.GetFileName(file)}", File.ReadAllBytes(file));
        }
        finally
        {
            Directory.Delete(written, recursive: true);
        }
    }
}
