/*
 * Runs one video at a time through the engine's player and reports its end through the callback
 * given to Play. SetRenderInfo must come before Play, since it supplies the texture and the loop
 * flag. From then on OnUpdate and the two player events watch for the end, and each leads to
 * OnStop, which stops the player before it calls back. A report of failure lets VideoMgr try its
 * other player, while success ends the video.
 */
using Engine.Rendering;
using Engine.Video;

namespace Client.Cinema;

/// <summary>Decodes the full-screen video into a texture, and watches for errors, stalls and the end. Owned by <see cref="VideoMgr"/>.</summary>
public sealed class VideoPlayerMgr : VideoRenderPlayer
{
    private const int Width = 1920, Height = 1080, DepthBits = 16;

    [Authored] public VideoPlayer? mVideoPlayer;
    [Authored] public Camera? mVideoCamera;

    /// <summary>Seconds that preparing may take.</summary>
    [Authored] public int mPreparedInterval = 3;

    /// <summary>Seconds after which a video that stands still counts as ended.</summary>
    [Authored] public float m_VideoTimeoutThreshold = 5;

    private RenderTexture? mRenderTexture;
    private bool mPlaying;
    /// <summary>
    /// The first two are moments on the unscaled clock, not durations; the last is the playback
    /// position seen most recently.
    /// </summary>
    private double mPreparedTime, m_VideoOverTime, m_VideoPlayedTime;

    public static VideoPlayerMgr? instance { get => field.OrNull(); set; }

    protected override void OnCreated()
    {
        instance = this;
        if (!mVideoPlayer.IsAlive())
            return;
        mVideoPlayer.Failed += OnErrorEventHandler;
        mVideoPlayer.EndReached += OnLoopPointReached;
        // Play sets mPlaying before it activates the owner, so a creation that comes that late
        // does not switch off the video being started.
        if (!mPlaying)
            Owner.SetActive(false);
    }

    protected override void OnDestroyed() => DisposeRT();

    public override void SetRenderInfo(VideoTargetMode target_mode, bool isLooping)
    {
        if (!mVideoPlayer.IsAlive())
            return;
        mRenderTexture ??= new RenderTexture(Width, Height, DepthBits, name: "VideoPlayerRender") { Wrap = TextureWrap.Clamp };
        // Stop releases the texture but keeps the object, so it has to be created again for each
        // video.
        mRenderTexture.Create();
        (mVideoPlayer.Loop, mVideoPlayer.Target) = (isLooping, mRenderTexture);
        UIVideoGraphic.ChangeGraphic(use_video: true, mRenderTexture);
        if (target_mode is VideoTargetMode.Default or VideoTargetMode.External)
            mVideoCamera.OrNull()?.Owner.SetActive(target_mode == VideoTargetMode.Default);
    }

    public override void Play(string? path, Action<bool>? callback)
    {
        // Stored before the path is checked, so that an empty path or a missing player still
        // reaches the caller as a failure.
        mVideoAction = callback;
        if (string.IsNullOrEmpty(path) || !mVideoPlayer.IsAlive())
        {
            OnStop(succeed: false);
            return;
        }
        (mPlaying, m_VideoPlayedTime) = (true, 0);
        RenewDeadlines();
        mVideoPlayer.Stop();
        mVideoPlayer.Address = path;
        Owner.SetActive(false);
        Owner.SetActive(true);
        mVideoPlayer.Play();
    }

    /// <summary>
    /// Does not call back by itself: OnStop does that after calling this, and VideoMgr.Stop uses it
    /// to end a video without a report.
    /// </summary>
    public override void Stop()
    {
        mPlaying = false;
        mPreparedTime = 0;
        m_VideoOverTime = 0;
        m_VideoPlayedTime = 0;
        mVideoPlayer.OrNull()?.Stop();
        mRenderTexture?.Release();
        base.Stop();
    }

    public override void PauseVideoPlay()
    {
        // OnUpdate skips its checks while this is false, so a paused video is not taken for a
        // stalled or finished one.
        mPlaying = false;
        mVideoPlayer.OrNull()?.Pause();
    }

    public override void ContinueVideoPlay()
    {
        mPlaying = true;
        // Time went on during the pause, and the old deadlines may have passed already.
        RenewDeadlines();
        if (mVideoPlayer.OrNull() is { IsPlaying: false } player)
            player.Play();
    }

    public override void VideoScrubToTime(double time)
    {
        // A time beyond the end is ignored, not clamped.
        if (mVideoPlayer.IsAlive() && time <= mVideoPlayer.Length)
            mVideoPlayer.PlayTime = time;
    }

    public void DisposeRT()
    {
        mRenderTexture?.Destroy();
        mRenderTexture = null;
    }

    protected override void OnUpdate()
    {
        if (!mPlaying || mVideoPlayer.OrNull() is not { } player)
            return;
        if (!player.IsPrepared)
        {
            // Still unprepared after the deadline counts as failure, whereas a stall further on
            // counts as a normal end and brings no second attempt.
            if (Time.UnscaledNow > mPreparedTime)
                OnStop(succeed: false);
        }
        else if (!player.IsPlaying || HasStalled(player))
        {
            OnStop(succeed: true);
        }
    }

    // A step back is a sign of life too: the video has looped, or was wound back.
    private bool HasStalled(VideoPlayer player)
    {
        // With a threshold of 5, a position last seen to change at 10 s counts as stalled once the
        // clock is past 15 s.
        if (player.PlayTime != m_VideoPlayedTime)
            (m_VideoPlayedTime, m_VideoOverTime) = (player.PlayTime, Time.UnscaledNow + m_VideoTimeoutThreshold);
        return Time.UnscaledNow > m_VideoOverTime;
    }

    private void RenewDeadlines()
    {
        mPreparedTime = Time.UnscaledNow + mPreparedInterval;
        // Covers preparing plus one stall period, because a position still at 0 equals the reset
        // value and would not renew it. With 3 and 5 at 100 s, the deadlines are 103 and 108.
        m_VideoOverTime = mPreparedTime + m_VideoTimeoutThreshold;
    }

    private void OnErrorEventHandler(string message)
    {
        Log.Error($"VideoPlayer OnErrorEventHandler :  {message} ----- {Time.Now} {Time.Frame}");
        OnStop(succeed: false);
    }

    private void OnLoopPointReached()
    {
        Log.Info($"VideoPlayer OnLoopPointReached ----- {Time.Now} {Time.Frame}");
        // A looping video passes here at each turn and must go on.
        if (mVideoPlayer is { Loop: false })
            OnStop(succeed: true);
    }
}
