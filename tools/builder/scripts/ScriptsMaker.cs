using Client.Config;
using Client.Resource;
using Engine.Scripting;
using Tools.Builder.Tables;
using Tools.Builder.Text;

namespace Tools.Builder.Scripts;

/// <summary>Packs the game's scripts into the package.</summary>
public sealed class ScriptsMaker : IContentMaker
{
    private const string Folder = "../scripts";

    public IEnumerable<string> Sources => [Folder];

    public void Make(PackageDraft package)
    {
        string scripts = Path.GetFullPath(Path.Combine(package.ContentFolder, Folder));
        foreach (string file in SourceFiles.In(scripts, "*.lua"))
            if (ScriptSyntax.FindMistake(File.ReadAllBytes(file)) is var (line, what))
                throw new SourceException(file, line, what);

        string written = Directory.CreateTempSubdirectory().FullName;
        try
        {
            ScriptBundles.Build(scripts, written, ("Tables/TypeIndexes.lua", TypeIndexes()));
            foreach (string file in Directory.GetFiles(written))
                package.File($"{ContentBuilder.BundleFolder}/{ResourceConst.resourceLuaPath}/{Path.GetFileName(file)}", File.ReadAllBytes(file));
        }
        finally
        {
            Directory.Delete(written, recursive: true);
        }
    }

    /// <summary>Scripts ask the sheet database for a row by the index of its class, which only the builder knows.</summary>
    private static string TypeIndexes()
    {
        var records = Schema.Shared.Classes.Where(one => one.Namespace == Schema.RecordNamespace);
        return $"return {{\n{string.Concat(records.Select(one => $"  {one.Name} = {ConfigTables.TypeIndexOf(one.FullName)},\n"))}}}\n";
    }
}
