using Engine.Audio;

namespace Client.Cinema;

// The video's own sound, and the game's while it plays.
public sealed partial class VideoMgr
{
    private bool mRecoverMusic, mRecoverSound;
    private bool m_RecoverMusicVolume;
    private float m_PreMusicVolume;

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
        {
            Sound.SetVideoAudioMixerSnapshotMode(active: true);
        }
        else
        {
            (mRecoverMusic, mRecoverSound) = (Sound.enableMusic, Sound.enableSound);
            SetAudioSourceVolume(mRecoverMusic ? 1 : 0);
            if (mRecoverMusic)
                Sound.enableMusic = false;
            if (mRecoverSound)
                Sound.enableSound = false;
        }
        Sound.SetTmpDisable(music: true, sound: true);
    }

    private void LowerMusic(float volume)
    {
        if (!Sound.enableMusic || volume >= Sound.musicVolume)
            return;
        (m_RecoverMusicVolume, m_PreMusicVolume) = (true, Sound.musicVolume);
        Sound.musicVolume = volume;
    }

    private void RecoverSound()
    {
        if (mRecoverMusic)
            Sound.enableMusic = true;
        if (m_RecoverMusicVolume)
            Sound.musicVolume = m_PreMusicVolume;
        if (mRecoverSound)
            Sound.enableSound = true;
        mRecoverMusic = false;
        mRecoverSound = false;
        m_RecoverMusicVolume = false;
        m_PreMusicVolume = 0;
    }
}
