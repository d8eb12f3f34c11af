using Engine.Scripting;
using static Client.Script.GameApi;

namespace Client.Script;

// Plays videos on the whole screen or behind a panel.
public sealed partial class CallHostFromLua
{
    private static VideoMgr? Videos => VideoMgr.instance;

    public static void PlayVideo(string? video, bool use_ui)
        => VideoMgr.PlayVideo(video ?? "", use_ui, VideoPathType.LocalVideo, VideoTargetMode.Default, isLooping: false, call_back: null);

    public static void PlayVideoCallBack(string? video, bool use_ui, ScriptFunction? luafunc)
        => VideoMgr.PlayVideo(video ?? "", use_ui, VideoPathType.LocalVideo, VideoTargetMode.Default, isLooping: false, Logged(luafunc));

    public static void PlayBgCGCallBack(string? video, ScriptFunction? luafunc)
        => VideoMgr.PlayVideo(video ?? "", use_ui: false, VideoPathType.LocalVideo, VideoTargetMode.External, isLooping: true, Logged(luafunc));

    public static void PauseVideoPlay() => Videos?.PauseVideoPlay();

    public static void ContinueVideoPlay() => Videos?.ContinueVideoPlay();

    public static void StopVideoPlay() => Videos?.Stop();

    /// <summary>
    /// Frees the video's texture, unless a video is playing: scripts call this after a video, whose end may already have started the next one.
    /// </summary>
    public static void VoideoPlayerDispose()
    {
        if (Videos is { Owner.ActiveSelf: false } idle)
            idle.DisposeRT();
    }

    public static void CloseAudio() => Videos?.CloseAudio();
}
