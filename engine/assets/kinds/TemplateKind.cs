/*
 * Writes an object with its tree as TreeData and builds it again in two steps. Prepare parses and
 * checks the tree, and Build hands it to a TreeBuilder in template mode.
 */
namespace Engine.Assets;

/// <summary>Templates: object trees that are copied into the scene.</summary>
internal sealed class TemplateKind : AssetKind
{
    public override string Name => "template";

    public override Type Type => typeof(SceneObject);

    internal override EngineObject Copy(EngineObject original) => ((SceneObject)original).Copy();

    internal override void WriteAsset(EngineObject asset, AssetWriter to) => TreeData.Of([(SceneObject)asset], to.AddressOf).Write(to);

    internal override object Prepare(ReadOnlyMemory<byte> data)
    {
        var tree = TreeData.Read(new AssetReader(data));
        // An object with a negative parent index is a root. Data with no root or with several is
        // rejected before anything is built.
        if (tree.Objects.Count(o => o.Parent < 0) != 1)
            throw new BrokenDataException("a template has exactly one root");
        TreeBuilder.WarmUp(tree);
        return tree;
    }

    internal override IEnumerator<EngineObject> Build(object prepared, AssetLinks links)
        => new TreeBuilder((TreeData)prepared, links).Build(asTemplate: true).GetEnumerator();
}
