using static Client.Presentation.ESoundPlayerStateType;
using Timer = Engine.Timer;

namespace Client.Presentation;

// The volume, and how it comes and goes.
public sealed partial class SoundPlayer
{
    /// <summary>Seconds of every fade.</summary>
    public const float C_SMOOTH_TIME = 1.5f;

    private const float FadeStep = 0.1f;
    private const float WaitForOldMusic = 1.125f;

    private float m_CurSmoothPlayVolume;
    private Timer? m_FadeIn;
    private Timer? m_FadeOut;
    private Timer? m_Glide;

    /// <summary>Another music is fading out, and this one stays silent for most of that time.</summary>
    public bool needWaitingMusicStop { get; set; }

    /// <param name="force">A fade-in that is under way ends at this volume too.</param>
    public bool ChangVolume(float volume, bool force)
    {
        var manager = SoundManager.GetInstance();
        bool isHeard = SoundManager.s_EnableAudioMixer || (isMusic ? manager.can_play_music : manager.can_play_sound);
        volume = isHeard ? Math.Clamp(volume, 0, 1) : 0;
        if (force)
            m_CurSmoothPlayVolume = volume;
        soundInfo?.m_CurVolume = volume;
        if (m_AudioSource.Clip == null)
            return false;
        m_AudioSource.Volume = volume * m_CurVolumeRate;
        return true;
    }

    public bool SmoothPlaySound()
    {
        if (soundInfo is not { } info)
            return false;
        m_FadeIn?.Cancel();
        SoundManager.GetInstance().ResetSoundVolume(info);
        m_CurStateType = ESoundPlayerState_SmoothPlay;
        m_CurSmoothPlayVolume = info.m_CurVolume;
        ChangVolume(0, force: false);
        m_FadeIn = Fade(part => ChangVolume(m_CurSmoothPlayVolume * part, force: false), EndFadeIn, needWaitingMusicStop ? WaitForOldMusic : 0);
        return true;
    }

    private void EndFadeIn()
    {
        if (m_CurStateType == ESoundPlayerState_SmoothPlay)
            m_CurStateType = ESoundPlayerState_Playing;
        ChangVolume(m_CurSmoothPlayVolume, force: false);
        needWaitingMusicStop = false;
    }

    public bool SmoothStopMusic()
    {
        if (soundInfo is not { } info)
            return false;
        float from = info.m_CurVolume;
        m_CurStateType = ESoundPlayerState_SmoothEnd;
        m_FadeOut ??= Fade(part => ChangVolume(Math.Min(info.m_CurVolume, (1 - part) * from), force: false), StopSound);
        return true;
    }

    public bool SmoothChangeSoundVolume(float volume)
    {
        if (soundInfo is not { } info)
            return false;
        float from = info.m_CurVolume;
        m_Glide?.Cancel();
        m_Glide = Fade(part => ChangVolume(float.Lerp(from, volume, part), force: false), () => ChangVolume(volume, force: false));
        return true;
    }

    /// <param name="step">Gets the part of the fade's time that has passed, the delay included.</param>
    private static Timer Fade(Action<float> step, Action ended, float delay = 0)
        => Timers.Every(FadeStep, seconds => step(Math.Min(seconds / C_SMOOTH_TIME, 1)), delay, life: C_SMOOTH_TIME - delay, ended);

    // Left running they would change or stop the next sound of this player.
    private void CancelFades()
    {
        m_FadeIn?.Cancel();
        m_FadeOut?.Cancel();
        m_Glide?.Cancel();
        m_FadeIn = m_FadeOut = m_Glide = null;
    }
}
