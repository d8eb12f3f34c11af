using Engine.Animation;

namespace Client.Presentation;

// The player's switches and volumes for the two channels: music, and all other sounds.
public sealed partial class SoundManager
{
    private bool m_EnableMusic = true;
    private bool m_EnableSound = true;
    private float m_MusicVolume = 0.3f;
    private float m_SoundVolume = 1;

    /// <summary>The factors by which videos reduce the volumes of the two channels. The volumes that the player has set aren't changed.</summary>
    private readonly HeldValue<(float Music, float Sound)> m_Lowering;

    /// <summary>True while a film plays and all other sounds are silent.</summary>
    private readonly HeldValue<bool> m_TmpDisable;

    public SoundManager()
    {
        m_Lowering = new((1, 1), ApplyBoth, static (one, other) => (one.Music * other.Music, one.Sound * other.Sound));
        m_HeldSnapshot = new("", RecoverSnapshot);
        m_PauseAll = new(false, ContinuPlayAllSound);
        m_TmpDisable = new(false, ApplyBoth);
    }

    public bool can_play_music => m_EnableMusic && !m_TmpDisable.IsHeld;

    public bool can_play_sound => m_EnableSound && !m_TmpDisable.IsHeld;

    public bool enableMusic
    {
        get => m_EnableMusic;
        set
        {
            if (Change(ref m_EnableMusic, value))
                ApplyMusic();
        }
    }

    public bool enableSound
    {
        get => m_EnableSound;
        set
        {
            if (Change(ref m_EnableSound, value))
                ApplySound();
        }
    }

    /// <summary>From 0 to 1.</summary>
    public float musicVolume
    {
        get => m_MusicVolume;
        set
        {
            if (Change(ref m_MusicVolume, value))
                ApplyMusic();
        }
    }

    /// <summary>From 0 to 1.</summary>
    public float soundVolume
    {
        get => m_SoundVolume;
        set
        {
            if (Change(ref m_SoundVolume, value))
                ApplySound();
        }
    }

    /// <summary>The volume at which music is played now, from 0 to 1.</summary>
    public float HeardMusicVolume => IsOn(m_EnableMusic) ? m_MusicVolume * m_Lowering.Current.Music : 0;

    /// <summary>The volume at which all other sounds are played now, from 0 to 1.</summary>
    public float HeardSoundVolume => IsOn(m_EnableSound) ? m_SoundVolume * m_Lowering.Current.Sound : 0;

    /// <summary>Multiplies the volumes of both channels by factors until the returned object is disposed.</summary>
    public IDisposable LowerVolumes(float music, float sound) => m_Lowering.Hold((music, sound));

    /// <summary>
    /// Makes both channels silent for a film until the returned object is disposed. New sounds wait or are dropped, as described at
    /// <see cref="PauseAllSound"/>.
    /// </summary>
    public IDisposable SetTmpDisable() => m_TmpDisable.Hold(true);

    /// <summary>Sets a sound to its normal volume. With the mixer, that is the volume in its record, because the mixer applies the player's volumes.</summary>
    public void ResetSoundVolume(SoundInfo soundInfo)
    {
        float channel = soundInfo.soundType == ESoundType.ESound_Music ? HeardMusicVolume : HeardSoundVolume;
        soundInfo.m_CurVolume = s_EnableAudioMixer ? soundInfo.audioVolume : channel;
    }

    // With the mixer, the volumes aren't changed for a film, because the mixer's snapshot for videos makes the game silent.
    private bool IsOn(bool enabled) => enabled && (s_EnableAudioMixer || !m_TmpDisable.IsHeld);

    private void ApplyBoth()
    {
        ApplyMusic();
        ApplySound();
    }

    private void ApplyMusic()
    {
        if (s_EnableAudioMixer)
            SetMixerVolume(MusicParameter, HeardMusicVolume);
        else
            SetPlayersVolume(music: true, HeardMusicVolume);
    }

    private void ApplySound()
    {
        // Only the player's switch counts here, not a film. The voices of a cutscene that shows a film must still be heard, and so must sounds in the
        // scene that start during the film and last longer than it.
        Cutscene.IsAudioEnabled = ObjAudioSetting.s_enableSound = m_EnableSound;
        float volume = AnimationEventHandler.s_AudioVolume = HeardSoundVolume;
        SceneResManager.GetInstance().OnMusicVolumeChange(volume);
        if (s_EnableAudioMixer)
        {
            SetMixerVolume(SoundParameter, volume);
            return;
        }
        SetPlayersVolume(music: false, volume);
    }

    private void SetPlayersVolume(bool music, float volume)
    {
        foreach (var player in m_CurSoundPlayerList)
            if (!player.IsFree && player.IsMusic == music)
                player.ChangVolume(volume);
    }

    private static bool Change<T>(ref T stored, T value) where T : IEquatable<T>
    {
        bool differs = !stored.Equals(value);
        stored = value;
        return differs;
    }
}
