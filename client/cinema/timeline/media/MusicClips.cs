/*
 * Tells a static handler when a music clip is entered and when it is left; the playing and
 * silencing are up to the handler. One pair of classes asks for other music by its id, the other
 * pair for silence.
 */
namespace Client.Cinema;

/// <summary>Plays other music while it lasts.</summary>
public sealed class ZkPlaySceneMusicPlayableAsset(string name = "") : ZkGlobalPlayableAsset(name)
{
    [Authored] public int m_MusicID;

    protected override ZkGlobalPlayable CreatePlayable() => new ZkPlaySceneMusicPlayable(m_MusicID);
}

public sealed class ZkPlaySceneMusicPlayable(int musicID) : ZkGlobalPlayable
{
    public static Action<int, bool>? onPlaySceneMusicEventHandler;

    protected override void Enter(object? playerData) => Play(active: true);

    protected override void Leave() => Play(active: false);

    private void Play(bool active)
    {
        // An id below 1 sends neither the start nor the end.
        if (musicID >= 1)
            onPlaySceneMusicEventHandler?.Invoke(musicID, active);
    }
}

/// <summary>Silences the music while it lasts.</summary>
public sealed class ZkStopSceneMusicPlayableAsset(string name = "") : ZkGlobalPlayableAsset(name)
{
    protected override ZkGlobalPlayable CreatePlayable() => new ZkStopSceneMusicPlayable();
}

public sealed class ZkStopSceneMusicPlayable : ZkGlobalPlayable
{
    /// <summary>
    /// True asks for silence and false ends it, so true does not mean here that music plays.
    /// </summary>
    public static Action<bool>? onStopSceneMusicEventHandler;

    protected override void Enter(object? playerData) => onStopSceneMusicEventHandler?.Invoke(true);

    protected override void Leave() => onStopSceneMusicEventHandler?.Invoke(false);
}
