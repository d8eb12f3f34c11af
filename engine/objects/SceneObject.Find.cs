namespace Engine;

// Finding objects in the scene by name.
public sealed partial class SceneObject
{
    /// <summary>
    /// Finds the first active object with a name or path, such as "Canvas/Top". The path can begin at any object in the scene; with a leading slash
    /// it begins at a root object.
    /// </summary>
    public static SceneObject? Find(string path)
    {
        bool fromRoot = path.StartsWith('/');
        string[] steps = path.Split('/', StringSplitOptions.RemoveEmptyEntries);
        if (steps.Length == 0)
            return null;

        var roots = SceneWorld.RootList;
        for (int i = 0; i < roots.Count; i++)
            if (roots[i].Owner.FindActive(steps, fromRoot) is { } found)
                return found;
        return null;
    }

    private SceneObject? FindActive(string[] steps, bool onlyHere)
    {
        if (!IsActive || WaitsForDestroy)
            return null;
        if (Name == steps[0] && FollowActive(steps, 1) is { } found)
            return found;
        if (onlyHere)
            return null;
        for (int i = 0; i < Transform.ChildCount; i++)
            if (Transform.GetChild(i).Owner.FindActive(steps, onlyHere: false) is { } below)
                return below;
        return null;
    }

    private SceneObject? FollowActive(string[] steps, int at)
    {
        if (at == steps.Length)
            return this;
        for (int i = 0; i < Transform.ChildCount; i++)
        {
            var child = Transform.GetChild(i).Owner;
            if (child.IsActive && child.Name == steps[at] && child.FollowActive(steps, at + 1) is { } found)
                return found;
        }
        return null;
    }

    /// <summary>The first active object with this tag.</summary>
    public static SceneObject? FindWithTag(string tag) => FindComponents<Transform>().Find(found => found.Owner.Tag == tag)?.Owner;

    /// <summary>The first component of this type on an active object.</summary>
    public static T? FindComponent<T>() where T : class
    {
        var roots = SceneWorld.RootList;
        for (int i = 0; i < roots.Count; i++)
            if (roots[i].Owner.GetComponentInChildren<T>() is { } found)
                return found;
        return null;
    }

    /// <summary>All components of this type on active objects.</summary>
    public static List<T> FindComponents<T>(bool includeInactive = false) where T : class
    {
        var found = new List<T>();
        var roots = SceneWorld.RootList;
        for (int i = 0; i < roots.Count; i++)
            roots[i].Owner.GetComponentsInChildren(found, includeInactive);
        return found;
    }
}
