namespace Engine;

// Adds and finds components. The first component is always the transform.
public sealed partial class SceneObject
{
    private readonly List<Component> _components = [];

    public int ComponentCount => _components.Count;

    public Component GetComponentAt(int index) => _components[index];

    public T AddComponent<T>() where T : Component, new() => (T)Add(new T());

    /// <summary>Adds a component of a class that is only known at run time.</summary>
    public Component AddComponent(Type type)
    {
        if (!typeof(Component).IsAssignableFrom(type) || type.IsAbstract)
            throw new ArgumentException($"{type} is not a component class");
        return Add((Component)Activator.CreateInstance(type)!);
    }

    public T GetOrAddComponent<T>() where T : Component, new() => GetComponent<T>() ?? AddComponent<T>();

    /// <summary>Replaces the object's transform if it isn't of this type.</summary>
    public void EnsureTransform<T>() where T : Transform, new()
    {
        if (Transform is not T)
            ReplaceTransform(new T());
    }

    private Component Add(Component component)
    {
        if (component is Transform)
            throw new ArgumentException("An object gets its transform when it is made");
        if (component.Class.TransformType is { } needed && !needed.IsInstanceOfType(Transform))
            ReplaceTransform((Transform)Activator.CreateInstance(needed)!);
        component.Owner = this;
        _components.Add(component);
        component.Sync();
        return component;
    }

    // Place, parent and children stay the same. The old transform counts as destroyed.
    private void ReplaceTransform(Transform transform)
    {
        var old = Transform;
        Transform = transform;
        transform.Owner = this;
        _components[0] = transform;
        transform.TakeOver(old);
        old.DestroyAsPartOfOwner();
        transform.Sync();
    }

    internal void RemoveComponent(Component component) => _components.Remove(component);

    /// <summary>The first component of this class, a class derived from it, or with this interface.</summary>
    public T? GetComponent<T>() where T : class
    {
        foreach (var component in _components)
            if (component is T found)
                return found;
        return null;
    }

    public Component? GetComponent(Type type)
    {
        foreach (var component in _components)
            if (type.IsInstanceOfType(component))
                return component;
        return null;
    }

    /// <summary>Adds all components of this type to the list, in their order.</summary>
    public void GetComponents<T>(List<T> into) where T : class
    {
        foreach (var component in _components)
            if (component is T found)
                into.Add(found);
    }

    /// <summary>Finds the first component of this type on this object and below it. Each child is searched completely before the next one.</summary>
    public T? GetComponentInChildren<T>(bool includeInactive = false) where T : class
    {
        if (GetComponent<T>() is { } own)
            return own;
        for (int i = 0; i < Transform.ChildCount; i++)
            if (Searched(i, includeInactive)?.GetComponentInChildren<T>(includeInactive) is { } found)
                return found;
        return null;
    }

    /// <summary>
    /// Adds all components of this type on this object and below it to the list. Each child is searched completely before the next one.
    /// </summary>
    public void GetComponentsInChildren<T>(List<T> into, bool includeInactive = false) where T : class
    {
        GetComponents(into);
        for (int i = 0; i < Transform.ChildCount; i++)
            Searched(i, includeInactive)?.GetComponentsInChildren(into, includeInactive);
    }

    // Only the child's own state counts, not that of its parents. So the result is the same when the object from which the search starts is inactive.
    private SceneObject? Searched(int index, bool includeInactive)
        => Transform.GetChild(index).Owner is var child && (includeInactive || child.ActiveSelf || child.IsTemplate) ? child : null;

    public List<T> GetComponentsInChildren<T>(bool includeInactive = false) where T : class
    {
        var found = new List<T>();
        GetComponentsInChildren(found, includeInactive);
        return found;
    }

    /// <summary>Finds the nearest component of this type on this object or above it.</summary>
    public T? GetComponentInParent<T>() where T : class
    {
        for (var at = Transform; at != null; at = at.Parent)
            if (at.Owner.GetComponent<T>() is { } found)
                return found;
        return null;
    }

    /// <summary>Calls a method marked with <see cref="CallableAttribute"/> on all components that have it.</summary>
    /// <returns>True when at least one component has the method.</returns>
    public bool CallMethod(string method, CallArgument argument = default)
    {
        bool any = false;
        for (int i = 0; i < _components.Count; i++)
            any |= CallableMethods.Call(_components[i], method, argument);
        return any;
    }
}
