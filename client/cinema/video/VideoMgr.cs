namespace Client.Cinema;

/// <summary>Plays videos over the whole screen.</summary>
[Pending("cinema")]
public static partial class VideoMgr
{
    public static void PlayVideo(string video, bool use_ui, VideoPathType type, VideoTargetMode target_mode, bool isLooping,
        Action? call_back, bool use_videoplayer = true) => call_back?.Invoke();
}
