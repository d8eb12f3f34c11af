namespace Client.Cinema;

/// <summary>What the full-screen video asks of a player. Each video reports its end once, with whether it succeeded.</summary>
public abstract class VideoRenderPlayer : Component
{
    protected Action<bool>? mVideoAction;

    public abstract void Play(string? path, Action<bool>? callback);

    public virtual void Stop() => Owner.SetActive(false);

    public virtual void SetRenderInfo(VideoTargetMode target_mode, bool isLooping) { }

    public virtual void PauseVideoPlay() { }

    public virtual void ContinueVideoPlay() { }

    public virtual void VideoScrubToTime(double time) { }

    protected void OnStop(bool succeed)
    {
        Stop();

        // Forgotten first: the callback may begin the next video.
        var callback = mVideoAction;
        mVideoAction = null;
        Guarded.Run("ending a video", () => callback?.Invoke(succeed));
    }
}
