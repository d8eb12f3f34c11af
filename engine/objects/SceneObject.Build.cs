namespace Engine;

// Creates objects for a scene that is being loaded. They stay invisible until all of them are complete.
public sealed partial class SceneObject
{
    /// <summary>Creates a root object that isn't part of the scene and inactive until <see cref="Release"/> is called.</summary>
    internal static SceneObject NewHeldBack(string name, Transform transform) => new(transform, name);

    private SceneObject(Transform transform, string name) : base(name)
    {
        _heldBack = true;
        Transform = transform;
        transform.Owner = this;
        _components.Add(transform);
    }

    /// <summary>Adds the object to the scene and activates it with everything below it.</summary>
    internal void Release()
    {
        Transform.AttachFirst(null);
        _heldBack = false;
        RefreshActive();
    }
}
