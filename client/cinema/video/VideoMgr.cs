using Engine.Audio;
using Engine.UI;
using Engine.Web;
using Engine.Window;

namespace Client.Cinema;

/// <summary>Plays one video at a time over the whole screen, with the world hidden and silent behind it. Placed in the start scene.</summary>
public sealed partial class VideoMgr : Component
{
    private static VideoMgr? s_Instance;

    [Authored] public AudioSource?[] m_AudioSources = [];
    [Authored] public VideoPlayerMgr? m_VideoPlayerMgr;
    [Authored] public MediaPlayerMgr? m_MediaPlayerMgr;
    [Authored] public SceneObject? mSkipUIObj;
    [Authored] public SceneObject? m_DefaultGraphic;

    private bool m_UseVideoPlayer = true;
    private bool mUseUI;
    private Action? mVideoAction;
    private PlayData m_PlayData;
    private IDisposable? m_WorldHold;

    private readonly record struct PlayData(string video, bool use_ui, VideoPathType type, VideoTargetMode target_mode, bool isLooping);

    public static VideoMgr? instance => s_Instance.OrNull();

    /// <summary>The present video belongs to a cutscene.</summary>
    public bool playCinemaVideo { get; set; }

    private VideoRenderPlayer? Player => m_UseVideoPlayer ? m_VideoPlayerMgr.OrNull() : m_MediaPlayerMgr.OrNull();

    protected override void OnCreated()
    {
        s_Instance = this;
        Owner.SurviveSceneChange();
        Owner.SetActive(false);
        m_DefaultGraphic.OrNull()?.SetActive(false);
        PlayVideoAction.s_OnPlayVideoActionHandler = OnPlayVideoAction;
        PlayVideoAction.s_OnStopVideoActionHandler = StopCinemaVideo;
        PlayTimelineVideoControl.s_OnPlayVideoHandler = OnPlayVideoAction;
        PlayTimelineVideoControl.s_OnStopVideoHandler = StopCinemaVideo;
        VideoPlayerMgr.instance ??= m_VideoPlayerMgr;
        MediaPlayerMgr.instance ??= m_MediaPlayerMgr;
    }

    /// <summary>Calls back when the video has ended, was skipped or has failed; at once without a name or without a video object.</summary>
    /// <param name="use_ui">Two taps may skip it.</param>
    public static void PlayVideo(string? video, bool use_ui, VideoPathType type, VideoTargetMode target_mode, bool isLooping, Action? call_back)
    {
        if (string.IsNullOrEmpty(video) || instance is not { } manager)
        {
            call_back?.Invoke();
            return;
        }

        // It takes the place of a cutscene's video, and neither waits for that cutscene nor ends it.
        manager.playCinemaVideo = false;
        manager.Play(new PlayData(video, use_ui, type, target_mode, isLooping), call_back);
    }

    /// <summary>Ending a cutscene's video this way skips the cutscene.</summary>
    public void Stop()
    {
        RecordLog("video_stop");
        RecoverSound();
        Sound.SetVideoAudioMixerSnapshotMode(active: false);
        Player?.Stop();
        m_UseVideoPlayer = true;
        m_WorldHold?.Dispose();
        m_WorldHold = null;
        Owner.SetActive(false);
        UIVideoGraphic.Stop();

        // Last, for whoever hears of the end may play the next video.
        if (playCinemaVideo)
        {
            playCinemaVideo = false;
            CinemaManager.GetInstance().SkipCurCutscene();
            return;
        }
        var callback = mVideoAction;
        mVideoAction = null;
        callback?.Invoke();
    }

    /// <summary>Ends the video without skipping the cutscene to which it may belong.</summary>
    public void GiveUp()
    {
        playCinemaVideo = false;
        if (Owner.ActiveSelf)
            Stop();
    }

    public void UIClickStop()
    {
        if (mUseUI)
            CloseAudio();
    }

    public void CloseAudio() => Stop();

    public void PauseVideoPlay() => Player?.PauseVideoPlay();

    public void ContinueVideoPlay() => Player?.ContinueVideoPlay();

    public void VideoScrubToTime(double time) => Player?.VideoScrubToTime(time);

    public void DisposeRT() => m_VideoPlayerMgr.OrNull()?.DisposeRT();

    /// <summary>Loops a cutscene's video on the displays that are enabled, until <see cref="StopCinemaVideo"/>.</summary>
    public void OnPlayVideoAction(RawImage? rawImage, string name, float musicVolume)
    {
        playCinemaVideo = true;
        DisposeRT();
        Play(new PlayData(name, use_ui: false, VideoPathType.LocalVideo, VideoTargetMode.External, isLooping: true), callback: null);
        if (playCinemaVideo)
            LowerMusic(musicVolume);
    }

    public void StopCinemaVideo()
    {
        if (!playCinemaVideo)
            return;
        playCinemaVideo = false;
        DisposeRT();
        Stop();
    }

    private void Play(PlayData data, Action? callback)
    {
        m_PlayData = data;
        RecoverSound();
        mVideoAction = callback;
        RecordLog("video_play");
        Owner.SetActive(true);
        bool coversScreen = data.target_mode != VideoTargetMode.External;
        m_DefaultGraphic.OrNull()?.SetActive(coversScreen);
        mUseUI = data.use_ui && coversScreen;
        if (coversScreen)
            Input.FeedReleasePointers();

        // Anew: a tap during the video before doesn't count for this one.
        mSkipUIObj.OrNull()?.SetActive(false);
        mSkipUIObj.OrNull()?.SetActive(mUseUI);
        m_WorldHold ??= CameraControl.instance?.HideWorld(EWorldRest.Layers);
        SilenceGame();

        if (Player is not { } player)
        {
            OnVideoPlayerStop(succeed: false);
            return;
        }
        player.SetRenderInfo(data.target_mode, data.isLooping);
        player.Play(PathOf(data.video, data.type), OnVideoPlayerStop);
    }

    private static string PathOf(string video, VideoPathType type) => type switch
    {
        VideoPathType.StreamingAssets => ResourcePath.GetStreamingVideoPath(video),
        VideoPathType.LocalVideo => ResourcePath.GetVideoPath(video),
        VideoPathType.AbsolutePath => video,
        _ => "",
    };

    private void OnVideoPlayerStop(bool succeed)
    {
        if (succeed || !m_UseVideoPlayer)
        {
            // A cutscene can do without a video that fails; only a skipped one skips it too.
            playCinemaVideo &= succeed;
            Stop();
            return;
        }
        m_UseVideoPlayer = false;
        Play(m_PlayData, mVideoAction);
    }

    private void RecordLog(string info)
    {
        if (m_PlayData.video is not { Length: > 0 } video)
            return;
        Log.Info($"{info} {WebAddress.WithoutQuery(video)} ------- {Time.Frame} - {Time.Now}");
        TAManager.TATrackEvent(info, new Dictionary<string, object?> { ["video_name"] = video }, "");
    }
}
