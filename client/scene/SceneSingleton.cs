namespace Client.Scene;

/// <summary>
/// Base of components that exist once in a scene and are found by <see cref="instance"/>. Only an enabled one is found, so a scene that is inactive
/// below a template scene gives up its place until it is active again.
/// </summary>
public abstract class SceneSingleton<T> : Component where T : SceneSingleton<T>
{
    private static readonly List<T> s_Enabled = [];

    /// <summary>The component that was enabled last.</summary>
    public static T? instance => s_Enabled.LastOrDefault();

    protected override void OnEnabled() => s_Enabled.Add((T)this);

    protected override void OnDisabled() => s_Enabled.Remove((T)this);
}
