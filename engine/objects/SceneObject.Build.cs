namespace Engine;

// Building a scene from data: its trees are put together out of sight and then wake at once.
public sealed partial class SceneObject
{
    /// <summary>The root of a tree that belongs to no scene and sleeps until it is released.</summary>
    internal static SceneObject NewHeldBack(string name, Transform transform) => new(transform, name);

    private SceneObject(Transform transform, string name) : base(name)
    {
        _heldBack = true;
        Transform = transform;
        transform.Owner = this;
        _components.Add(transform);
    }

    /// <summary>Joins the scene and wakes with everything below.</summary>
    internal void Release()
    {
        Transform.AttachFirst(null);
        _heldBack = false;
        RefreshActive();
    }
}
