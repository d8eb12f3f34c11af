namespace Client.Core;

/// <summary>Runs the routines of callers that are no components. Lives for the whole run.</summary>
public sealed class CoroutineManager : Component
{
    private static CoroutineManager? s_instance;

    public static CoroutineManager Instance
    {
        get
        {
            if (s_instance.IsAlive())
                return s_instance;
            var home = new SceneObject(nameof(CoroutineManager));
            home.SurviveSceneChange();
            return home.AddComponent<CoroutineManager>();
        }
    }

    /// <summary>Called when a downloaded application package is being installed. Does nothing, because the system itself ends the program then.</summary>
    public static void Quit(float delay) { }

    protected override void OnCreated() => s_instance = this;
}
