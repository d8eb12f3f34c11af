namespace Client.Cinema;

/// <summary>Plays videos over the whole screen.</summary>
[Pending("cinema")]
public sealed partial class VideoMgr : Component
{
    public static VideoMgr? instance => null;

    public void SetOutputAudioMixerGroup(Engine.Audio.MixerGroup? group) { }

    public static void PlayVideo(string video, bool use_ui, VideoPathType type, VideoTargetMode target_mode, bool isLooping,
        Action? call_back, bool use_videoplayer = true) => call_back?.Invoke();
}
