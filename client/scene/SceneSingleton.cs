namespace Client.Scene;

/// <summary>
/// The base class of components that exist once in a scene. <see cref="instance"/> returns only an enabled one. So while a template scene is shown, its
/// component is used, and not that of the inactive scene.
/// </summary>
public abstract class SceneSingleton<T> : Component where T : SceneSingleton<T>
{
    private static readonly List<T> s_Enabled = [];

    /// <summary>The component that was enabled last.</summary>
    public static T? instance => s_Enabled.LastOrDefault();

    protected override void OnEnabled() => s_Enabled.Add((T)this);

    protected override void OnDisabled() => s_Enabled.Remove((T)this);
}
