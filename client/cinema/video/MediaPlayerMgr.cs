namespace Client.Cinema;

/// <summary>Gets the videos that the engine's player failed on. The desktop has no second decoder, so they end here at once.</summary>
public sealed class MediaPlayerMgr : VideoRenderPlayer
{
    public static MediaPlayerMgr? instance { get => field.OrNull(); set; }

    protected override void OnCreated() => instance = this;

    public override void Play(string? path, Action<bool>? callback)
    {
        mVideoAction = callback;
        UIVideoGraphic.ChangeGraphic(use_video: false, texture: null);
        OnStop(succeed: false);
    }
}
