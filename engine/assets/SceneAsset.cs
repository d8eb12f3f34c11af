using Engine.Rendering;

namespace Engine.Assets;

/// <summary>The content of a scene. <see cref="Scenes"/> puts it in place of the present one.</summary>
/// <param name="settings">Values for the <see cref="RenderSettings"/> of the scene, by name.</param>
public sealed class SceneAsset(string name, TreeData tree, DataRecord? settings = null) : Asset(name)
{
    public TreeData Tree { get; } = tree;

    public DataRecord Settings { get; } = settings ?? new DataRecord();

    internal AssetLinks? Links { get; init; }
}
