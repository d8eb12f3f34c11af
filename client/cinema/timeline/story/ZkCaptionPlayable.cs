/*
 * Reports a caption's ID straight to a static handler, with true on entering the clip and false on
 * leaving it; the mixer takes no part.
 */
namespace Client.Cinema;

/// <summary>Shows a caption while it lasts.</summary>
public sealed class ZkCaptionPlayableAsset(string name = "") : ZkGlobalPlayableAsset(name)
{
    [Authored] public int m_CaptionID;

    protected override ZkGlobalPlayable CreatePlayable() => new ZkCaptionPlayable(m_CaptionID);
}

public sealed class ZkCaptionPlayable(int captionID) : ZkGlobalPlayable
{
    public static Action<int, bool>? s_OnPlayCaptionActionHandler;

    protected override void Enter(object? playerData) => Show(active: true);

    protected override void Leave() => Show(active: false);

    private void Show(bool active)
    {
        // An ID below 1, such as the default 0, is reported neither on entering nor on leaving.
        if (captionID >= 1)
            s_OnPlayCaptionActionHandler?.Invoke(captionID, active);
    }
}
