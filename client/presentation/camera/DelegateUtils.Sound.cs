namespace Client.Presentation;

// The widgets' way to the sound manager.
public static partial class DelegateUtils
{
    private static void SoundManagerDelegate_PlaySound(int soundId) => SoundManager.GetInstance().PlaySound(soundId, isUser: true, smooth: true);

    /// <summary>
    /// Scales the game's volumes until the returned object is disposed. The out values are the player's own volumes, 0 for a channel that is off.
    /// </summary>
    private static IDisposable UIVideoWidget_GetVolume(out float mSoundVolume, out float mMusicVolume, float mChangeMusic, float mChangeSound)
    {
        var sound = SoundManager.GetInstance();
        mSoundVolume = sound.enableSound ? sound.soundVolume : 0;
        mMusicVolume = sound.enableMusic ? sound.musicVolume : 0;
        return sound.LowerVolumes(mChangeMusic, mChangeSound);
    }

    /// <summary>Keeps the mixer on a snapshot until the returned object is disposed. Null without a mixer or a name.</summary>
    private static IDisposable? UIVideoWidget_GetAudioMixer(string? change)
        => SoundManager.s_EnableAudioMixer && !string.IsNullOrEmpty(change) ? SoundManager.GetInstance().HoldSnapshot(change) : null;

    private static void UIVideoWidget_Recover(IDisposable? lowering) => lowering?.Dispose();
}
