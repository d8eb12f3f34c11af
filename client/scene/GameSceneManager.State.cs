namespace Client.Scene;

public sealed partial class GameSceneManager
{
    /// <summary>A cutscene has taken over the screen.</summary>
    public static bool s_CinemaPlaying;

    /// <summary>A scene is being loaded.</summary>
    public bool isLoadingState;

    private bool m_IsDynamicLoading = true;

    /// <summary>How far the scene is loaded, from 0 to 1.</summary>
    public float progress => SceneResManager.GetInstance().cur_progress;

    /// <summary>The loading screen may change its picture.</summary>
    public bool isDynamicLoading
    {
        get => !SongshenManager.GetInstance().IsSongshen() && m_IsDynamicLoading;
        set => m_IsDynamicLoading = value;
    }

    /// <summary>How the sounds of the scene are mixed.</summary>
    public string cur_audio_snapshot => "";

    public void ChangeSceneBgMusic(int audio_id, bool reset = true) { }

    public bool is_homeland => false;

    /// <summary>Also while there is no scene.</summary>
    public bool IsMainCity() => true;
}
