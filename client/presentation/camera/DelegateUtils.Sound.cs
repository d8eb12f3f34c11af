namespace Client.Presentation;

// Gives the widgets access to the sound manager.
public static partial class DelegateUtils
{
    private static void SoundManagerDelegate_PlaySound(int soundId) => SoundManager.GetInstance().PlaySound(soundId, isUser: true, smooth: true);

    /// <summary>
    /// Multiplies the game's volumes by factors until the returned object is disposed. The out parameters get the volumes that the player has set, or 0 for
    /// a channel that is switched off.
    /// </summary>
    private static IDisposable UIVideoWidget_GetVolume(out float mSoundVolume, out float mMusicVolume, float mChangeMusic, float mChangeSound)
    {
        var sound = SoundManager.GetInstance();
        mSoundVolume = sound.enableSound ? sound.soundVolume : 0;
        mMusicVolume = sound.enableMusic ? sound.musicVolume : 0;
        return sound.LowerVolumes(mChangeMusic, mChangeSound);
    }

    /// <summary>Keeps the mixer on a snapshot until the returned object is disposed. Returns null if there is no mixer or no name.</summary>
    private static IDisposable? UIVideoWidget_GetAudioMixer(string? change)
        => SoundManager.s_EnableAudioMixer && !string.IsNullOrEmpty(change) ? SoundManager.GetInstance().HoldSnapshot(change) : null;

    private static void UIVideoWidget_Recover(IDisposable? lowering) => lowering?.Dispose();
}
