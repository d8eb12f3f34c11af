using Tools.Builder.Text;

namespace Tools.Builder.Tables;

/// <summary>
/// Packs the authored tables into the configuration databases of the package. Each database is in its own archive, for example "a.dat" in
/// "a_dat.zip".
/// </summary>
public sealed class TablesMaker : IContentMaker
{
    private const string Folder = "tables";

    public IEnumerable<string> Sources => [$"../{Folder}"];

    public void Make(PackageDraft package)
    {
        var tables = new ConfigTables();
        foreach (string folder in package.FoldersOf(Folder))
        {
            if (SourceFiles.In(folder, "*.txt", SearchOption.TopDirectoryOnly) is [var stray, ..])
                throw new SourceException(stray, 1, "a table stands in the folder \"documents\" or \"sheets\"; here nobody reads it");
            tables.AddFolder(folder);
        }
        tables.CheckDocumentNames();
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
