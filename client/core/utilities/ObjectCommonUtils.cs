/*
 * Searches the tree below a scene object and works on what it finds. GetChild does the search
 * through FindBelow, and the component helpers build on it, so they share its rules: a start that
 * is missing or no longer alive gives null, and an empty name means the start itself. The layer
 * and layout helpers do nothing for an object that is not alive.
 */
using Engine.UI;

namespace Client.Core;

/// <summary>Finds descendants of scene objects by name or path, and gets or adds components.</summary>
public static class ObjectCommonUtils
{
    /// <summary>The object at a path, or by a plain name the nearest one: direct children first, then depth first.</summary>
    public static SceneObject? GetChild(SceneObject? go, string? name, bool includeSelf)
    {
        if (!go.IsAlive())
            return null;
        if (string.IsNullOrEmpty(name) || includeSelf && go.Name == name)
            return go;
        // A name with a slash is a path and is tried from the start only, not again from deeper
        // objects.
        return FindBelow(go.Transform, name, isPath: name.Contains('/'))?.Owner;
    }

    /// <summary>
    /// Does not go down level by level as GetChild does, but leaves the search to one Find. A
    /// transform that is not alive is handed back as it came, so the result needs its own check.
    /// </summary>
    public static Transform? GetTransChild(Transform? trans, string? name)
        => !trans.IsAlive() || string.IsNullOrEmpty(name) ? trans : trans.Find(name);

    public static void SetObjLayer(SceneObject? go, int layer, bool recursively)
    {
        if (!go.IsAlive())
            return;
        if (recursively)
            go.SetLayerOfTree(layer);
        else
            go.Layer = layer;
    }

    public static void SetObjLayer(Transform? trans, int layer, bool recursively)
    {
        if (trans.IsAlive())
            SetObjLayer(trans.Owner, layer, recursively);
    }

    /// <summary>Lays out the rectangles below first, so that each finds its children settled.</summary>
    public static void ForceRebuildLayoutImmediate(RectTransform? parent)
    {
        if (!parent.IsAlive())
            return;
        // A child that is no RectTransform turns into null here and is skipped together with what
        // lies below it.
        for (int i = 0; i < parent.ChildCount; i++)
            ForceRebuildLayoutImmediate(parent.GetChild(i) as RectTransform);
        LayoutRebuild.Now(parent);
    }

    public static T? GetChildComponent<T>(SceneObject? go, string? name) where T : class => GetChild(go, name, includeSelf: false)?.GetComponent<T>();

    /// <summary>
    /// Null means that the object was not found, an empty array that it has no such component.
    /// </summary>
    public static T[]? GetChildComponents<T>(SceneObject? go, string? name) where T : class
    {
        if (GetChild(go, name, includeSelf: false) is not { } child)
            return null;
        List<T> found = [];
        child.GetComponents(found);
        return [.. found];
    }

    public static T? GetComponentOrAdd<T>(SceneObject? go) where T : Component, new() => go.IsAlive() ? go.GetOrAddComponent<T>() : null;

    public static T? GetChildComponentOrAdd<T>(SceneObject? go, string? name) where T : Component, new() => GetComponentOrAdd<T>(GetChild(go, name, includeSelf: false));

    /// <summary>
    /// Refuses an empty name, which GetChildComponentOrAdd would take for the start itself and so
    /// add the component there.
    /// </summary>
    public static T? AddChildComponent<T>(SceneObject? go, string? name) where T : Component, new()
        => string.IsNullOrEmpty(name) ? null : GetChildComponentOrAdd<T>(go, name);

    /// <summary>
    /// Tries the direct children before going deeper. Take a parent with the children A and C, both
    /// holding a B: Find on the parent fails, the search enters A and returns A's B, and C is not
    /// visited. A B directly below the parent would win over both.
    /// </summary>
    private static Transform? FindBelow(Transform parent, string name, bool isPath)
    {
        var found = parent.Find(name);
        if (found != null || isPath)
            return found;
        for (int i = 0; i < parent.ChildCount; i++)
            if (FindBelow(parent.GetChild(i), name, isPath: false) is { } deeper)
                return deeper;
        return null;
    }
}
