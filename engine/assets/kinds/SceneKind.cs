namespace Engine.Assets;

internal sealed class SceneKind : AssetKind
{
    public override string Name => "scene";

    public override Type Type => typeof(SceneAsset);

    internal override void WriteAsset(EngineObject asset, AssetWriter to) => ((SceneAsset)asset).Tree.Write(to);

    internal override object Prepare(ReadOnlyMemory<byte> data)
    {
        var tree = TreeData.Read(new AssetReader(data));
        TreeBuilder.WarmUp(tree);
        return tree;
    }

    internal override IEnumerator<EngineObject> Build(object prepared, AssetLinks links)
    {
        yield return new SceneAsset("", (TreeData)prepared) { Links = links };
    }
}
