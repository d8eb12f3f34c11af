using Client.Config;
using Engine.Assets;
using Engine.Navigation;
using Solen.Common.Config;
using Tools.Builder;
using Tools.Builder.Tables;

namespace Sample.Server;

/// <summary>Data that the server shares with the client: the tables and the navigation meshes of the scenes.</summary>
public static class GameData
{
    private static readonly Lazy<ConfigTables> s_tables = new(() =>
    {
        var tables = new ConfigTables();
        Array.ForEach(SampleContent.Source.FoldersOf("tables"), tables.AddFolder);
        return tables;
    });

    public static T? Row<T>(int id) where T : WireRecord, new() => s_tables.Value.FindRow<T>(id);

    public static T? Document<T>(string name) where T : WireRecord, new() => s_tables.Value.FindDocument<T>(name);

    /// <summary>Reads a separate copy of a scene's navigation mesh from the package. Returns null if the scene has none.</summary>
    public static NavMesh? ReadGround(CfgSceneSheet scene)
    {
        string path = Path.Combine(SampleContent.Source.Package, ContentBuilder.BundleFolder, "scenes", $"{scene.client?.scene_res}.bundle");
        return File.Exists(path) ? Bundle.ReadAlone<NavMesh>(path) : null;
    }
}
