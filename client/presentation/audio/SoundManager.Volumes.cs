using Engine.Animation;

namespace Client.Presentation;

// The player's switches and volumes for the two channels: music, and all other sounds.
public sealed partial class SoundManager
{
    private bool m_EnableMusic = true;
    private bool m_EnableSound = true;
    private float m_MusicVolume = 0.3f;
    private float m_SoundVolume = 1;

    /// <summary>How much videos lower the two channels. The player's own volumes stay as they are.</summary>
    private readonly HeldValue<(float Music, float Sound)> m_Lowering;

    /// <summary>Held while a film silences everything else.</summary>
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

    /// <summary>How loud the music is now.</summary>
    public float HeardMusicVolume => IsOn(m_EnableMusic) ? m_MusicVolume * m_Lowering.Current.Music : 0;

    /// <summary>How loud everything else is now.</summary>
    public float HeardSoundVolume => IsOn(m_EnableSound) ? m_SoundVolume * m_Lowering.Current.Sound : 0;

    /// <summary>Scales both channels by factors until the answer is disposed.</summary>
    public IDisposable LowerVolumes(float music, float sound) => m_Lowering.Hold((music, sound));

    /// <summary>
    /// Silences both channels for a film until the returned object is disposed. Sounds that should start meanwhile are treated as by <see
    /// cref="PauseAllSound"/>.
    /// </summary>
    public IDisposable SetTmpDisable() => m_TmpDisable.Hold(true);

    /// <summary>Gives a sound its full volume: its own when the mixer applies the player's, else the player's.</summary>
    public void ResetSoundVolume(SoundInfo soundInfo)
    {
        float channel = soundInfo.soundType == ESoundType.ESound_Music ? HeardMusicVolume : HeardSoundVolume;
        soundInfo.m_CurVolume = s_EnableAudioMixer ? soundInfo.audioVolume : channel;
    }

    // With the mixer, its snapshot for videos silences the game, so the volumes stay as they are.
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
        // Only the player's own switch counts here, not a film that silences the rest: a cutscene that shows the film keeps its voices, and what
        // starts in the scene meanwhile must be heard afterwards.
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
