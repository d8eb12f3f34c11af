using Engine.Rendering;

namespace Engine.Assets;

/// <summary>The content of a scene. <see cref="Scenes"/> loads it in place of the current scene.</summary>
/// <param name="settings">The values of the scene's <see cref="RenderSettings"/>, by name.</param>
public sealed class SceneAsset(string name, TreeData tree, DataRecord? settings = null) : Asset(name)
{
    public TreeData Tree { get; } = tree;

    public DataRecord Settings { get; } = settings ?? new DataRecord();

    internal AssetLinks? Links { get; init; }
}
