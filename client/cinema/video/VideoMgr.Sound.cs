/*
 * Quiets the game while a video plays and undoes it afterwards. Play calls RecoverSound first and
 * then SilenceGame, so a replacement or a retry on the other player starts without old holds;
 * LowerMusic follows only for cutscene videos. Both holds are disposables, and dropping them is
 * what restores the sound.
 */
using Engine.Audio;

namespace Client.Cinema;

// The video's own sound, and the game's while it plays.
public sealed partial class VideoMgr
{
    private IDisposable? m_SilencedGame;
    private IDisposable? m_LoweredMusic;

    private static SoundManager Sound => SoundManager.GetInstance();

    public void SetOutputAudioMixerGroup(MixerGroup? group)
    {
        foreach (var source in m_AudioSources)
            source.OrNull()?.Group = group;
    }

    public void SetAudioSourceVolume(float volume)
    {
        foreach (var source in m_AudioSources)
            source.OrNull()?.Volume = volume;
    }

    private void SilenceGame()
    {
        if (SoundManager.s_EnableAudioMixer)
            Sound.SetVideoAudioMixerSnapshotMode(active: true);
        else
            SetAudioSourceVolume(Sound.enableMusic ? 1 : 0);
        m_SilencedGame ??= Sound.SetTmpDisable();
    }

    private void LowerMusic(float volume)
    {
        // The factor is relative to the present music volume: 0.2 asked against 0.8 gives 0.25. A
        // volume at or above the present one changes nothing.
        if (Sound.enableMusic && volume < Sound.musicVolume)
            m_LoweredMusic = Sound.LowerVolumes(volume / Sound.musicVolume, sound: 1);
    }

    private void RecoverSound()
    {
        m_SilencedGame?.Dispose();
        m_LoweredMusic?.Dispose();
        m_SilencedGame = m_LoweredMusic = null;
    }
}
