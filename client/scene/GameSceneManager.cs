namespace Client.Scene;

/// <summary>The present scene.</summary>
[Pending("scene")]
public sealed partial class GameSceneManager : Singleton<GameSceneManager>
{
    public int scene_id => 0;

    public void LoadLoginScene(int id, Action callback, bool isReturnLogin = false) => callback();

    public void PlayCurSceneBgMusic(bool reset = true, bool smooth = true) { }

    public void StopSceneBgMusic(bool reset = true) { }
}
