namespace Engine;

// Adding and finding components. The transform always stands first.
public sealed partial class SceneObject
{
    private readonly List<Component> _components = [];

    public int ComponentCount => _components.Count;

    public Component GetComponentAt(int index) => _components[index];

    public T AddComponent<T>() where T : Component, new() => (T)Add(new T());

    /// <summary>Adds a component of a class that is known only at run time.</summary>
    public Component AddComponent(Type type)
    {
        if (!typeof(Component).IsAssignableFrom(type) || type.IsAbstract)
            throw new ArgumentException($"{type} is not a component class");
        return Add((Component)Activator.CreateInstance(type)!);
    }

    public T GetOrAddComponent<T>() where T : Component, new() => GetComponent<T>() ?? AddComponent<T>();

    /// <summary>Gives the object a transform of this kind unless it has one.</summary>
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

    // Place, parent and children stay. Whoever kept the old transform sees it as destroyed.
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

    /// <summary>The first component of a class, base class or interface.</summary>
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

    /// <summary>Adds all components of a kind to the list, in order.</summary>
    public void GetComponents<T>(List<T> into) where T : class
    {
        foreach (var component in _components)
            if (component is T found)
                into.Add(found);
    }

    /// <summary>The first of a kind on this object or below, depth first.</summary>
    public T? GetComponentInChildren<T>(bool includeInactive = false) where T : class
    {
        if (GetComponent<T>() is { } own)
            return own;
        for (int i = 0; i < Transform.ChildCount; i++)
            if (Searched(i, includeInactive)?.GetComponentInChildren<T>(includeInactive) is { } found)
                return found;
        return null;
    }

    /// <summary>Adds all of a kind on this object and below to the list, depth first.</summary>
    public void GetComponentsInChildren<T>(List<T> into, bool includeInactive = false) where T : class
    {
        GetComponents(into);
        for (int i = 0; i < Transform.ChildCount; i++)
            Searched(i, includeInactive)?.GetComponentsInChildren(into, includeInactive);
    }

    // Only a child's own switch counts, so that a search finds the same while the object that it starts from is hidden.
    private SceneObject? Searched(int index, bool includeInactive)
        => Transform.GetChild(index).Owner is var child && (includeInactive || child.ActiveSelf || child.IsTemplate) ? child : null;

    public List<T> GetComponentsInChildren<T>(bool includeInactive = false) where T : class
    {
        var found = new List<T>();
        GetComponentsInChildren(found, includeInactive);
        return found;
    }

    /// <summary>The nearest of a kind on this object or above.</summary>
    public T? GetComponentInParent<T>() where T : class
    {
        for (var at = Transform; at != null; at = at.Parent)
            if (at.Owner.GetComponent<T>() is { } found)
                return found;
        return null;
    }

    /// <summary>Calls a method that is marked as callable on every component that has it. Nothing happens when none has.</summary>
    /// <returns>Whether any component had the method.</returns>
    public bool CallMethod(string method, CallArgument argument = default)
    {
        bool any = false;
        for (int i = 0; i < _components.Count; i++)
            any |= CallableMethods.Call(_components[i], method, argument);
        return any;
    }
}
