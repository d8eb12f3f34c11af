namespace Engine.Assets;

/// <summary>Puts scenes in place of each other. A scene is found by its name in the open bundles; "empty" is built in.</summary>
public static class Scenes
{
    public const string Empty = "empty";

    private static Routine? s_last;

    /// <summary>The scene that stands now.</summary>
    public static string Current { get; internal set; } = Empty;

    /// <summary>The old scene is gone and the new one awake.</summary>
    public static event Action<string>? Changed;

    public static bool IsLoaded(string name) => Current.Equals(name, StringComparison.OrdinalIgnoreCase);

    /// <summary>
    /// Builds a scene out of sight over some frames, then destroys the present one and wakes it, within one frame. Objects that
    /// survive scene changes stay. When there is no such scene the present one stays too, and the request tells.
    /// </summary>
    public static SceneRequest LoadAsync(string name)
    {
        var request = new SceneRequest(name);
        s_last = request.Start(after: s_last);
        return request;
    }

    internal static void Replace(string name, IReadOnlyList<SceneObject> with)
    {
        foreach (var root in SceneWorld.Roots.ToArray())
            if (root.IsAlive() && !root.Owner.SurvivesSceneChange)
                root.Owner.DestroyNow();

        Current = name;
        foreach (var root in with)
            if (root.IsAlive())
                root.Release();
        try
        {
            Changed?.Invoke(name);
        }
        catch (Exception exception)
        {
            // The new scene stands, whatever its listeners make of it.
            Log.Exception(exception, $"a listener to the change to scene {name} failed");
        }
    }
}
