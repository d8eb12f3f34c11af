namespace Client.Scene;

public sealed partial class GameSceneManager
{
    /// <summary>A cutscene has taken over the screen.</summary>
    public static bool s_CinemaPlaying;

    /// <summary>A scene is being loaded.</summary>
    public bool isLoadingState;

    /// <summary>How the sounds of the scene are mixed.</summary>
    public string cur_audio_snapshot => "";

    public void ChangeSceneBgMusic(int audio_id, bool reset = true) { }

    public bool is_homeland => false;

    /// <summary>Also while there is no scene.</summary>
    public bool IsMainCity() => true;
}
