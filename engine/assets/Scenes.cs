namespace Engine.Assets;

/// <summary>Changes from one scene to another. A scene is found by its name in the open bundles. The scene "empty" always exists.</summary>
public static class Scenes
{
    public const string Empty = "empty";

    private static Routine? s_last;

    /// <summary>The name of the current scene.</summary>
    public static string Current { get; internal set; } = Empty;

    /// <summary>Called when the old scene has been destroyed and the new one is active.</summary>
    public static event Action<string>? Changed;

    public static bool IsLoaded(string name) => Current.Equals(name, StringComparison.OrdinalIgnoreCase);

    /// <summary>
    /// Creates a scene invisibly over several frames. Then the current scene is destroyed and the new one shown within a single frame. Objects that
    /// survive scene changes remain. If there is no such scene, the current one stays and the request has failed.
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
            // The scene change is complete, even if a listener has failed.
            Log.Exception(exception, $"a listener to the change to scene {name} failed");
        }
    }
}
