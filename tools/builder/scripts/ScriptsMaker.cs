using System.Text;
using Client.Config;
using Client.Resource;
using Engine.Scripting;
using Solen.Common.Config;
using Tools.Builder.Tables;
using Tools.Builder.Text;

namespace Tools.Builder.Scripts;

/// <summary>Packs the game's scripts into the package.</summary>
public sealed class ScriptsMaker : IContentMaker
{
    public const string Folder = "scripts";

    private const string Tables = "tables", TypeIndexesFile = "Tables/TypeIndexes.lua";

    public IEnumerable<string> Sources => [$"../{Folder}", $"../{Tables}"];

    public void Make(PackageDraft package)
    {
        string[] scripts = package.FoldersOf(Folder);
        Check(scripts, PanelsIn(package.FoldersOf(Tables)));

        string written = Directory.CreateTempSubdirectory().FullName;
        try
        {
            ScriptBundles.Build(scripts, written, (TypeIndexesFile, TypeIndexes()));
            foreach (string file in Directory.GetFiles(written))
                package.File($"{ContentBuilder.BundleFolder}/{ResourceConst.resourceLuaPath}/{Path.GetFileName(file)}", File.ReadAllBytes(file));
        }
        finally
        {
            Directory.Delete(written, recursive: true);
        }
    }

    private static void Check(string[] scripts, HashSet<string>? panels)
    {
        var files = SourceFiles.Together(scripts, "*.lua");
        var known = files.Select(file => file.Name).Append(TypeIndexesFile).Select(KeyOf).ToHashSet();
        foreach (var (_, file) in files)
        {
            byte[] text = File.ReadAllBytes(file);
            var mistake = ScriptSyntax.FindMistake(text) ?? ScriptNames.FindMissing(Encoding.UTF8.GetString(text),
                script => known.Contains(KeyOf(script)), panel => panels == null || panels.Contains(panel) || panels.Contains(panel + "Panel"));
            if (mistake is var (line, what))
                throw new SourceException(file, line, what);
        }
    }

    /// <summary>
    /// The client searches for a script in the bundle of its folder. The bundle's name has underscores instead of slashes, and upper and lower case
    /// don't matter.
    /// </summary>
    private static string KeyOf(string script)
    {
        string name = script.EndsWith(".lua", StringComparison.Ordinal) ? script[..^4] : script;
        int slash = name.LastIndexOf('/');
        return (slash < 0 ? name : name[..slash].Replace('/', '_') + name[slash..]).ToLowerInvariant();
    }

    /// <summary>
    /// Returns the panels that can be opened. Null if any panel can, or if the tables contain errors, which are reported elsewhere.
    /// </summary>
    private static HashSet<string>? PanelsIn(string[] folders)
    {
        var tables = new ConfigTables();
        try
        {
            Array.ForEach(folders, tables.AddFolder);
        }
        catch (SourceException)
        {
            return null;
        }
        var config = tables.FindDocument<CfgUIPanelConfig>("panel_config");
        return config?.def_panel_info != null ? null : [.. config?.panel_list?.panel_info.Select(panel => panel.name) ?? []];
    }

    /// <summary>
    /// Scripts read rows from the configuration database by the number of their class. Only the builder knows these numbers, so it writes a table of
    /// them.
    /// </summary>
    private static string TypeIndexes()
    {
        var records = Schema.Shared.Classes.Where(one => one.Namespace == Schema.RecordNamespace);
        return $"return {{\n{string.Concat(records.Select(one => $"  {one.Name} = {ConfigTables.TypeIndexOf(one.FullName)},\n"))}}}\n";
    }
}
