namespace Client.Scene;

/// <summary>
/// A component of which a scene has one, and which answers for the scene. It does so while it is enabled: a scene that sleeps below a
/// template scene answers for nothing, and does again when it wakes.
/// </summary>
public abstract class SceneSingleton<T> : Component where T : SceneSingleton<T>
{
    private static readonly List<T> s_Enabled = [];

    /// <summary>The one enabled last.</summary>
    public static T? instance => s_Enabled.LastOrDefault();

    protected override void OnEnabled() => s_Enabled.Add((T)this);

    protected override void OnDisabled() => s_Enabled.Remove((T)this);
}
