/*
 * Stores a scene as its settings followed by its object tree. Prepare parses both and warms up the
 * tree; Build then only wraps the result in a single SceneAsset and creates none of the tree's
 * objects.
 */
namespace Engine.Assets;

internal sealed class SceneKind : AssetKind
{
    public override string Name => "scene";

    public override Type Type => typeof(SceneAsset);

    internal override void WriteAsset(EngineObject asset, AssetWriter to)
    {
        var scene = (SceneAsset)asset;
        to.Write(scene.Settings);
        scene.Tree.Write(to);
    }

    internal override object Prepare(ReadOnlyMemory<byte> data)
    {
        var from = new AssetReader(data);
        var settings = from.ReadRecord();
        var tree = TreeData.Read(from);
        TreeBuilder.WarmUp(tree);
        // Build casts to exactly this tuple type, so both must change together.
        return (settings, tree);
    }

    internal override IEnumerator<EngineObject> Build(object prepared, AssetLinks links)
    {
        var (settings, tree) = ((DataRecord, TreeData))prepared;
        yield return new SceneAsset("", tree, settings) { Links = links };
    }
}
