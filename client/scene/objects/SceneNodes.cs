namespace Client.Scene;

/// <summary>The objects of a scene that scripts can switch, animate and move. They are found by their names or numbers.</summary>
public sealed class SceneNodes : SceneSingleton<SceneNodes>
{
    [Authored] public List<SceneObject> scene_node_list = [];

    public static SceneObject? GetSceneNodeByIndex(int index)
        => instance is { } nodes && (uint)index < nodes.scene_node_list.Count ? nodes.scene_node_list[index].OrNull() : null;

    public static SceneObject? GetSceneNodeByName(string? name)
        => string.IsNullOrEmpty(name) ? null : instance?.scene_node_list.Find(node => node.IsAlive() && node.Name == name);
}
