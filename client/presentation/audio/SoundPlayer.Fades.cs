using static Client.Presentation.ESoundPlayerStateType;
using Timer = Engine.Timer;

namespace Client.Presentation;

// The volume of the sound. It is the product of three factors: the sound's own volume, the rate for its position, and the fade.
public sealed partial class SoundPlayer
{
    /// <summary>How many seconds each fade takes.</summary>
    public const float C_SMOOTH_TIME = 1.5f;

    private const float FadeStep = 0.1f;
    private const float WaitForOldMusic = 1.125f;

    /// <summary>The factor of the fade, from 0 (silent) to 1.</summary>
    private float m_FadeRate = 1;

    private Timer? m_Fade;
    private Timer? m_Glide;

    /// <summary>True when the previous music is still fading out. This music then stays silent for most of that time.</summary>
    public bool needWaitingMusicStop { get; set; }

    public void ChangVolume(float volume)
    {
        soundInfo?.m_CurVolume = Math.Clamp(volume, 0, 1);
        ApplyVolume();
    }

    public bool SmoothPlaySound()
    {
        if (soundInfo is not { } info)
            return false;
        SoundManager.GetInstance().ResetSoundVolume(info);
        m_CurStateType = ESoundPlayerState_SmoothPlay;
        SetFadeRate(0);
        m_Fade?.Cancel();
        m_Fade = Every(SetFadeRate, EndFadeIn, needWaitingMusicStop ? WaitForOldMusic : 0);
        return true;
    }

    private void EndFadeIn()
    {
        if (m_CurStateType == ESoundPlayerState_SmoothPlay)
            m_CurStateType = ESoundPlayerState_Playing;
        SetFadeRate(1);
        needWaitingMusicStop = false;
    }

    public bool SmoothStopMusic()
    {
        if (soundInfo == null)
            return false;
        if (IsFadingOut)
            return true;
        float from = m_FadeRate;
        m_CurStateType = ESoundPlayerState_SmoothEnd;
        m_Fade?.Cancel();
        m_Fade = Every(part => SetFadeRate((1 - part) * from), StopSound);
        return true;
    }

    public bool SmoothChangeSoundVolume(float volume)
    {
        if (soundInfo is not { } info)
            return false;
        float from = info.m_CurVolume;
        m_Glide?.Cancel();
        m_Glide = Every(part => ChangVolume(float.Lerp(from, volume, part)), () => ChangVolume(volume));
        return true;
    }

    /// <param name="step">Called with the part of the fade's time that has passed, from 0 to 1, including the delay.</param>
    private static Timer Every(Action<float> step, Action ended, float delay = 0)
        => Timers.Every(FadeStep, seconds => step(Math.Min(seconds / C_SMOOTH_TIME, 1)), delay, life: C_SMOOTH_TIME - delay, ended);

    private void SetFadeRate(float rate)
    {
        m_FadeRate = rate;
        ApplyVolume();
    }

    private void ApplyVolume() => m_AudioSource.Volume = (soundInfo?.m_CurVolume ?? 0) * m_CurVolumeRate * m_FadeRate;

    // Otherwise the fades would change or stop the next sound of this player.
    private void CancelFades()
    {
        m_Fade?.Cancel();
        m_Glide?.Cancel();
        m_Fade = m_Glide = null;
        m_FadeRate = 1;
    }
}
