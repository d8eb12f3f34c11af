namespace Tools.Builder.Tables;

/// <summary>Packs the authored tables into the package's configuration databases, each in an archive of its own: "a.dat" in "a_dat.zip".</summary>
public sealed class TablesMaker : IContentMaker
{
    private const string Folder = "../tables";

    public IEnumerable<string> Sources => [Folder];

    public void Make(PackageDraft package)
    {
        var tables = new ConfigTables();
        tables.AddFolder(Path.GetFullPath(Path.Combine(package.ContentFolder, Folder)));
        string written = Directory.CreateTempSubdirectory().FullName;
        try
        {
            tables.Write(written);
            foreach (string file in Directory.GetFiles(written))
                package.File($"{ContentBuilder.BundleFolder}/conf_data/config_dat/{Path.GetFileName(file).Replace('.', '_')}.zip", Archive.Pack([(Path.GetFileName(file), File.ReadAllBytes(file))]));
        }
        finally
        {
            Directory.Delete(written, recursive: true);
        }
    }
}
