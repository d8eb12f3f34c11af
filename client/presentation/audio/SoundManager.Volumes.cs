using Engine.Animation;

namespace Client.Presentation;

// The player's switches and volumes for the two channels: music, and all other sounds.
public sealed partial class SoundManager
{
    private bool m_EnableMusic = true;
    private bool m_EnableSound = true;
    private float m_MusicVolume = 0.3f;
    private float m_SoundVolume = 1;
    private bool mTmpDisableMusic;
    private bool mTmpDisableSound;

    public bool can_play_music => m_EnableMusic && !mTmpDisableMusic;

    public bool can_play_sound => m_EnableSound && !mTmpDisableSound;

    public bool enableMusic
    {
        get => m_EnableMusic;
        set
        {
            if (Change(ref m_EnableMusic, value))
                ApplyMusicSwitch();
        }
    }

    public bool enableSound
    {
        get => m_EnableSound;
        set
        {
            if (!Change(ref m_EnableSound, value))
                return;
            Cutscene.IsAudioEnabled = ObjAudioSetting.s_enableSound = value;
            ApplySoundSwitch();
        }
    }

    /// <summary>From 0 to 1.</summary>
    public float musicVolume
    {
        get => m_MusicVolume;
        set
        {
            if (Change(ref m_MusicVolume, value))
                ApplyMusicVolume(switchedMusicVolume);
        }
    }

    /// <summary>From 0 to 1.</summary>
    public float soundVolume
    {
        get => m_SoundVolume;
        set
        {
            if (Change(ref m_SoundVolume, value))
                ApplySoundVolume(switchedSoundVolume);
        }
    }

    private float switchedMusicVolume => m_EnableMusic ? m_MusicVolume : 0;

    private float switchedSoundVolume => m_EnableSound ? m_SoundVolume : 0;

    /// <summary>Silences the channels for a video and holds their sounds back, without touching the player's switches.</summary>
    public void SetTmpDisable(bool music, bool sound)
    {
        if (Change(ref mTmpDisableMusic, music) && !s_EnableAudioMixer)
            ApplyMusicSwitch();
        if (Change(ref mTmpDisableSound, sound) && !s_EnableAudioMixer)
            ApplySoundSwitch();
    }

    /// <summary>Gives a sound its full volume: its own when the mixer applies the player's, else the player's.</summary>
    public void ResetSoundVolume(SoundInfo soundInfo)
    {
        float channel = soundInfo.soundType == ESoundType.ESound_Music ? switchedMusicVolume : switchedSoundVolume;
        soundInfo.m_CurVolume = s_EnableAudioMixer ? soundInfo.audioVolume : channel;
    }

    private void ApplyMusicSwitch() => ApplyMusicVolume(can_play_music ? m_MusicVolume : 0);

    private void ApplySoundSwitch() => ApplySoundVolume(can_play_sound ? m_SoundVolume : 0);

    private void ApplyMusicVolume(float volume)
    {
        if (s_EnableAudioMixer)
            SetMixerVolume(MusicParameter, volume);
        else
            SetPlayersVolume(music: true, volume);
    }

    private void ApplySoundVolume(float volume)
    {
        AnimationEventHandler.s_AudioVolume = volume;
        if (s_EnableAudioMixer)
        {
            SetMixerVolume(SoundParameter, volume);
            return;
        }
        SetPlayersVolume(music: false, volume);
        SceneResManager.GetInstance().OnMusicVolumeChange(volume);
    }

    private void SetPlayersVolume(bool music, float volume)
    {
        foreach (var player in m_CurSoundPlayerList)
            if (!player.IsFree && player.isMusic == music)
                player.ChangVolume(volume, force: true);
    }

    private static bool Change<T>(ref T stored, T value) where T : IEquatable<T>
    {
        bool differs = !stored.Equals(value);
        stored = value;
        return differs;
    }
}
