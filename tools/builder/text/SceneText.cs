/*
 * Turns one scene item into a SceneAsset. Objects go into the tree at once, while settings are
 * held back until it is finished, because their references are read with its data. The navigation
 * mesh comes last and adds its address to that same data.
 */
using Engine.Assets;
using Engine.Rendering;

namespace Tools.Builder.Text;

/// <summary>Reads scenes: `scene name { settings { light and fog } object … }`. See <see cref="TreeText"/>.</summary>
internal sealed class SceneText : AssetText
{
    private const string Folder = "scenes/";

    public override string Word => "scene";

    public override void Read(SourceItem item, TextBundle into)
    {
        // Case doesn't matter here: in scenes/start.bundle, `scene Start` passes too. Bundles
        // outside the folder may use any name.
        if (into.Writer.Name.StartsWith(Folder, StringComparison.Ordinal) && !$"{Folder}{item.TakeName()}.bundle".Equals(into.Writer.Name, StringComparison.OrdinalIgnoreCase))
            throw item.Mistake($"the client looks for a scene called as its file, not for \"{item.TakeName()}\"");
        var tree = new TreeText(into, isScene: true);
        var settings = new List<SourceItem>();
        foreach (var part in item.Value.TakeBlock())
        {
            if (part.Key == "settings")
                settings.AddRange(part.Value.TakeBlock());
            else if (!tree.TryAddChild(part, -1))
                throw part.Mistake($"\"{part.Key}\" has no place in a scene itself");
        }

        var data = tree.Finish();
        if (into.Writer.Name == StartScene.Bundle && StartScene.FindMissing(data) is { } missing)
            throw item.Mistake($"the start scene lacks {missing}");
        var record = new DataRecord();
        new FieldText(new TreeReferences(data, 0, into, isScene: true)).AddFields(record, typeof(RenderSettings), settings);
        into.Writer.Add(new SceneAsset(item.TakeName(), data, record));
        // The mesh follows the scene, because the first asset is the bundle's main asset.
        SceneGround.Add(item.TakeName(), data, into);
    }
}
