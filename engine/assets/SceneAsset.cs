namespace Engine.Assets;

/// <summary>The content of a scene. <see cref="Scenes"/> puts it in place of the present one.</summary>
public sealed class SceneAsset(string name, TreeData tree) : Asset(name)
{
    public TreeData Tree { get; } = tree;

    internal AssetLinks? Links { get; init; }
}
