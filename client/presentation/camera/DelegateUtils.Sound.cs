namespace Client.Presentation;

// The widgets' way to the sound manager.
public static partial class DelegateUtils
{
    private static void SoundManagerDelegate_PlaySound(int soundId) => SoundManager.GetInstance().PlaySound(soundId, isUser: true, smooth: true);

    /// <summary>Scales the game's volumes while a video plays, and answers those to restore; 0 for a channel that is off.</summary>
    private static void UIVideoWidget_GetVolume(out float mSoundVolume, out float mMusicVolume, float mChangeMusic, float mChangeSound)
    {
        var sound = SoundManager.GetInstance();
        mSoundVolume = sound.enableSound ? sound.soundVolume : 0;
        mMusicVolume = sound.enableMusic ? sound.musicVolume : 0;
        if (sound.enableSound)
            sound.soundVolume *= mChangeSound;
        if (sound.enableMusic)
            sound.musicVolume *= mChangeMusic;
    }

    /// <summary>A channel that is off was not scaled, and keeps the volume that the player chose for it.</summary>
    private static void UIVideoWidget_RecoverSound(float soundVolume, float musicVolume)
    {
        var sound = SoundManager.GetInstance();
        if (sound.enableSound)
            sound.soundVolume = soundVolume;
        if (sound.enableMusic)
            sound.musicVolume = musicVolume;
    }

    private static void UIVideoWidget_GetAudioMixer(out string snapshot, string? change)
    {
        snapshot = SoundManager.s_EnableAudioMixer && !string.IsNullOrEmpty(change) ? SoundManager.GetInstance().audioMixerSnapshot : "";
        ChangeSnapshot(change);
    }

    private static void UIVideoWidget_RecoverAudioMixer(string? snapshot) => ChangeSnapshot(snapshot);

    private static void ChangeSnapshot(string? name)
    {
        if (SoundManager.s_EnableAudioMixer && !string.IsNullOrEmpty(name))
            SoundManager.GetInstance().ChangeToAudioMixerSnapshot(name, SoundManager.s_DefChangeSnapshotTime);
    }
}
