/*
 * Plays a video into a render texture on a raw image, and calls back when it has ended or could
 * not be prepared. PlayWithUrl stops the old video, stores the callback and calls Play. From then
 * on OnUpdate retries slow preparing, reveals the image, and after the end waits for the
 * count-down before it stops and calls back. mPlaying stays true from Play to Stop, through pauses
 * and the count-down. Disabling the widget stops the video and gives the game's sound back, but
 * does not call back.
 */
using System.Numerics;
using Engine.Rendering;
using Engine.UI;
using Engine.Video;

namespace Client.Cinema;

/// <summary>Plays a video inside a panel. A tap pauses it, or plays it again while the count-down after its end runs.</summary>
public sealed partial class UIVideoWidget : Component
{
    private const int LargestSide = 4096;
    private const int FramesBeforeShowing = 2;

    [Authored] public RawImage? mRawImage;
    [Authored] public VideoPlayer? mVideoPlayer;
    [Authored] public RectTransform? mRectTransform;
    [Authored] public int mWidth = 1920, mHeight = 1080;

    /// <summary>The size of the texture as a multiple of the resolution that scripts ask for.</summary>
    [Authored] public float mScale = 1;
    [Authored] public bool mAutoStop = true;
    [Authored] public bool m_IsLooping;
    [Authored] public bool m_ShowAfterPrepareComplete = true;

    /// <summary>How often preparing is tried again, and the seconds that each try may take.</summary>
    [Authored] public int mReplayCount = 1, mPreparedInterval = 3;
    [Authored] public bool mEnableClickPause = true;
    [Authored] public SceneObject? mPlayObj;
    [Authored] public UIDragComponent? mDragComponent;

    private RenderTexture? mRenderTexture;
    private bool mPause, mPlaying;
    private Action? mVideoAction;
    private double mPreparedTime;
    private int mPlayTimes;
    private int m_WaitPrepareCompleteFrame;

    protected override void OnCreated()
    {
        if (mEnableClickPause)
            EventTriggerListener.Get(Owner).onClick.Add(OnClick);
    }

    protected override void OnEnabled()
    {
        EnableDrag(true);
        LowerGameSound();
    }

    protected override void OnDisabled()
    {
        Stop();
        RecoverGameSound();
    }

    public void PlayWithUrl(string? url, bool isAbsPath, Action? call_back)
    {
        Stop();
        // Replaces a callback that is still waiting, which is then dropped without being run.
        mVideoAction = call_back;
        if (string.IsNullOrEmpty(url) || !mVideoPlayer.IsAlive())
            return;
        mVideoPlayer.Address = isAbsPath ? url : ResourcePath.GetVideoPath(url);
        mVideoPlayer.Loop = m_IsLooping;
        Play();
    }

    public void Play()
    {
        if (!mVideoPlayer.IsAlive() || !mRawImage.IsAlive())
            return;
        if (m_ShowAfterPrepareComplete)
            (m_WaitPrepareCompleteFrame, mVideoPlayer.PlayTime) = (0, 0);
        else
            mRawImage.Enabled = true;

        GiveTexture(mVideoPlayer);
        (mPlaying, mPreparedTime) = (true, Time.UnscaledNow + mPreparedInterval);
        // Takes back an earlier pause. If mPause stayed true, OnUpdate would not notice the
        // video's end.
        Pause(false);
        mVideoPlayer.Play();
        SetVolume();
    }

    public void Pause(bool pause)
    {
        if (mPause == pause)
            return;
        mPause = pause;
        // The count-down shows the same object, so ending a pause must not hide it while that
        // runs.
        mPlayObj.OrNull()?.SetActive(pause || IsCountingDown);

        // Only a paused video goes on. One that has ended would begin anew.
        if (pause)
            mVideoPlayer.OrNull()?.Pause();
        else if (mVideoPlayer.OrNull() is { IsPaused: true } player)
            player.Play();
    }

    public void Stop()
    {
        CancelCountDown();
        DropTexture();
        mRawImage.OrNull()?.Enabled = false;
        mRawImage.OrNull()?.Texture = null;
        mVideoPlayer.OrNull()?.Stop();
        (mPlayTimes, mPlaying, mPause) = (0, false, false);
    }

    public void SetVideoResolution(int width, int height)
    {
        (mWidth, mHeight) = (Scaled(width), Scaled(height));
        (mRectTransform.OrNull() ?? Transform as RectTransform)?.SizeDelta = new Vector2(width, height);
        // With no texture and nothing playing, only the sizes are kept, and the next Play makes
        // the texture from them.
        if (mVideoPlayer.OrNull() is not { } player || mRenderTexture == null && !player.IsPlaying)
            return;
        if (player.IsPrepared && !player.IsPlaying)
        {
            // A video that stands still draws no new frame by itself, and the last one would be stretched to the new size.
            DropTexture();
            GiveTexture(player);
            player.Redraw();
            return;
        }

        // Any other video begins anew in the new size, and is paused again if it was.
        bool pause = mPause;
        DropTexture();
        Play();
        // Play has cleared mPause, hence the copy taken before it.
        Pause(pause);
    }

    public void SetAspectRatio(int value)
    {
        mVideoPlayer.OrNull()?.Fit = (VideoFit)value;
        mVideoPlayer.OrNull()?.Redraw();
    }

    /// <summary>
    /// Reaches only the player: the next PlayWithUrl sets its loop from m_IsLooping again.
    /// </summary>
    public void SetLoop(bool loop) => mVideoPlayer.OrNull()?.Loop = loop;

    public void EnableDrag(bool value) => mDragComponent.OrNull()?.Enabled = value;

    protected override void OnUpdate()
    {
        if (!mPlaying || mVideoPlayer.OrNull() is not { } player)
            return;
        if (!player.IsPrepared)
        {
            if (Time.UnscaledNow > mPreparedTime)
                RetryOrGiveUp(player);
        }
        else if (player.IsPlaying)
        {
            // The image stays hidden until the second frame in which the play time is above 0: the
            // counter goes to 1, which is too few, and then to 2.
            if (m_ShowAfterPrepareComplete && player.PlayTime > 0 && mRawImage.OrNull() is { Enabled: false } image)
                image.Enabled = ++m_WaitPrepareCompleteFrame >= FramesBeforeShowing;
        }
        else if (!mPause && CheckCountDown())
        {
            // Stopping comes before the callback, since the callback may start another video here,
            // which a later Stop would end.
            if (mAutoStop)
                Stop();
            ActionCallBack();
        }
    }

    private void RetryOrGiveUp(VideoPlayer player)
    {
        // With one replay and an interval of 3, the first try is given up after 3 seconds and the
        // second after about 6. Then the callback runs as if the video had ended, so that whoever
        // waits for it can go on.
        if (mPlayTimes >= mReplayCount)
        {
            Stop();
            ActionCallBack();
            return;
        }
        mPlayTimes++;
        mPreparedTime = Time.UnscaledNow + mPreparedInterval;
        player.Stop();
        player.Play();
        // The restart would otherwise play on although the player had paused.
        if (mPause)
            player.Pause();
    }

    private void OnClick()
    {
        Log.Info("OnClick ");
        if (mPlaying && mVideoPlayer.OrNull() is { IsPlaying: true })
        {
            Pause(!mPause);
        }
        else if (mPause)
        {
            Pause(false);
        }
        else if (IsCountingDown)
        {
            // mPlaying and the texture outlast the video's end, so playing again is enough for
            // OnUpdate to follow it. Resetting the state gives the next end a full count-down.
            CancelCountDown();
            mVideoPlayer.OrNull()?.Play();
        }
    }

    private void ActionCallBack()
    {
        if (mVideoAction is not { } callback)
            return;
        // Cleared before the call, so that a callback which calls PlayWithUrl keeps the new one it
        // stores. It also keeps later frames from calling again when mAutoStop is off.
        mVideoAction = null;
        Guarded.Run("ending a panel's video", callback);
    }

    /// <summary>
    /// With a scale of 0.5, a side of 1920 becomes 960. With 3 it would be 5760 and is cut to 4096,
    /// and a side of 0 becomes 1.
    /// </summary>
    private int Scaled(int side) => (int)Math.Clamp(mScale * side, 1, LargestSide);

    private void GiveTexture(VideoPlayer player)
    {
        // An existing texture is used again whatever its size, so a new size takes effect only
        // after DropTexture.
        mRenderTexture ??= new RenderTexture(Math.Clamp(mWidth, 1, LargestSide), Math.Clamp(mHeight, 1, LargestSide));
        mRenderTexture.Create();
        mRawImage.OrNull()?.Texture = player.Target = mRenderTexture;
    }

    private void DropTexture()
    {
        mRenderTexture?.Destroy();
        // GiveTexture makes a new texture only when this is null, so a destroyed one must not stay
        // here.
        mRenderTexture = null;
    }
}
