using Engine.Audio;
using static Client.Presentation.ESoundPlayerStateType;

namespace Client.Presentation;

/// <summary>Plays one sound at a time through the audio source of its object. Pooled and updated each frame by <see cref="SoundManager"/>.</summary>
public sealed partial class SoundPlayer : Component
{
    private OnSoundEventHandler? m_PlaySoundEnd;

    /// <summary>The state of the player. During a pause, the state that it will have afterwards.</summary>
    private ESoundPlayerStateType m_CurStateType;

    private bool m_IsPaused;

    /// <summary>True when the sound has been started but its clip isn't loaded yet.</summary>
    private bool m_AwaitsClip;

    public AudioSource m_AudioSource => field ??= GetComponent<AudioSource>() ?? AddSource();

    public SoundInfo? soundInfo { get; private set; }

    public ESoundPlayerStateType curStateType => m_IsPaused ? ESoundPlayerState_Pause : m_CurStateType;

    public bool IsFree => m_CurStateType == ESoundPlayerState_Free;

    public int audioConfID => soundInfo?.confAudioID ?? 0;

    /// <summary>The play id of the sound; -1 while the player is free.</summary>
    public long uSoundID => soundInfo?.m_uSoundID ?? SoundManager.NoSound;

    public ESoundType soundType => soundInfo?.soundType ?? ESoundType.ESound_Normal;

    /// <summary>True when the clip has been played to its end. False during a pause.</summary>
    public bool isPlayEnd => m_AudioSource is { Clip: not null, IsPlaying: false, IsPaused: false };

    internal bool IsMusic => soundType == ESoundType.ESound_Music;

    internal bool IsFadingOut => m_CurStateType == ESoundPlayerState_SmoothEnd;

    private AudioSource AddSource()
    {
        var source = Owner.AddComponent<AudioSource>();
        source.Rolloff = DistanceRolloff.Linear;
        source.MinDistance = SoundManager.DefaultMinDistance;
        source.MaxDistance = SoundManager.DefaultMaxDistance;
        return source;
    }

    // Otherwise the clip would start by itself when the model to which the player is attached is hidden and shown again.
    protected override void OnCreated() => m_AudioSource.PlayOnStart = false;

    public void Reset()
    {
        Enabled = true;
        m_AudioSource.Enabled = true;
        Owner.SetActive(true);
    }

    public void BindSoundData(SoundInfo soundData, OnSoundEventHandler? playSoundEnd)
    {
        soundInfo = soundData;
        m_PlaySoundEnd = playSoundEnd;
        m_CurVolumeRate = 1;
        m_CurStateType = ESoundPlayerState_Waiting;
    }

    /// <param name="group">The group of the mixer; null for output without the mixer.</param>
    public void SetOutputAudioMixerGroup(MixerGroup? group) => m_AudioSource.Group = group;

    /// <summary>Plays the clip once and counts that. Returns false if the clip isn't loaded yet; it then starts as soon as it is.</summary>
    public bool PlaySound()
    {
        if (soundInfo is not { } info)
            return false;
        m_CurStateType = ESoundPlayerState_Playing;
        m_IsPaused = false;
        if (info.m_PlayTimes > 0)
            info.m_PlayTimes--;

        m_AwaitsClip = info.audioClip == null;
        if (m_AwaitsClip)
            return false;
        m_AudioSource.Clip = info.audioClip;
        SetSoundPlayInfo();
        Begin();
        return true;
    }

    public void OnSoundLoadedNotity(AudioClip clip)
    {
        m_AudioSource.Clip = clip;
        m_AudioSource.Loop = soundInfo?.LoopsWithoutGap == true;
        m_AudioSource.IgnoresListenerPause = true;
        SetSoundPlayInfo();
        BeginIfAwaited();
    }

    private void BeginIfAwaited()
    {
        if (m_AwaitsClip && curStateType == ESoundPlayerState_Playing && soundInfo is { audioClip: not null } && !IsOrphaned)
            Begin();
    }

    private void Begin()
    {
        m_AwaitsClip = false;

        // The volume must be set before the source starts, because it counts for the first moment.
        if (IsMusic)
            SmoothPlaySound();
        else
            ApplyVolume();
        m_AudioSource.Play();
    }

    public bool PauseSound()
    {
        if (IsFree)
            return false;
        m_IsPaused = true;
        m_AudioSource.Pause();
        return m_AudioSource.Clip != null;
    }

    /// <summary>Continues a paused sound.</summary>
    public void ContinueSound()
    {
        if (!m_IsPaused)
            return;
        m_IsPaused = false;
        m_AudioSource.Resume();
        BeginIfAwaited();
    }

    /// <summary>Stops the player when its clip has been played to the end. If no clip is being played, stops at once.</summary>
    public void DelayStopSound()
    {
        if (curStateType == ESoundPlayerState_Playing && m_AudioSource.IsPlaying)
        {
            m_CurStateType = ESoundPlayerState_DelayStop;
            m_AudioSource.Loop = false;
        }
        else
            StopSound();
    }

    public void StopSound()
    {
        m_CurStateType = ESoundPlayerState_Free;
        m_IsPaused = false;
        m_AwaitsClip = false;
        CancelFades();
        Unbind();
        soundInfo?.Dispose();
        soundInfo = null;
        m_AudioSource.Stop();
        m_AudioSource.Clip = null;

        // This comes last, because the callback may start another sound, which may use this player.
        var ended = m_PlaySoundEnd;
        m_PlaySoundEnd = null;
        if (ended != null)
            Guarded.Run("telling that a sound has ended", ended.Invoke);
    }

    /// <summary>Starts, repeats or ends the sound.</summary>
    /// <param name="now">A time stamp in milliseconds.</param>
    /// <param name="isHushed">When true, no sound starts. Music and endless sounds wait; any other sound that is due now is dropped.</param>
    internal void Advance(long now, bool isHushed)
    {
        m_AudioSource.Mute = BetraysOwner;

        // Nothing is done for a paused sound. But one that hasn't started yet, and is due while everything is paused, is dropped here.
        if (soundInfo is not { } info || m_IsPaused && !(isHushed && m_CurStateType == ESoundPlayerState_Waiting))
            return;

        if (m_CurStateType == ESoundPlayerState_DelayStop)
        {
            if (isPlayEnd)
                StopSound();
        }
        else if (HasFailed(info, now) || IsOrphaned)
            StopSound();
        else if (m_CurStateType == ESoundPlayerState_Waiting)
        {
            if (now - info.m_ResetDateTime >= info.confAudio.audio_delay)
                Start(info, isHushed);
        }
        else if (isPlayEnd && !IsFadingOut)
            RepeatOrEnd(info, now, isHushed);
    }

    private static bool HasFailed(SoundInfo info, long now) => info.soundStatusType switch
    {
        ESoundStatusType.ESoundStatus_Loading => info.m_LoadedExpireStamp < now,
        ESoundStatusType.ESoundStatus_Loaded => false,
        _ => true,
    };

    private void RepeatOrEnd(SoundInfo info, long now, bool isHushed)
    {
        if (info.m_PlayTimes >= 1)
            Start(info, isHushed);
        else if (info.m_PlayTimes != SoundInfo.Endless)
            StopSound();
        else if (m_CurStateType == ESoundPlayerState_Playing)
        {
            m_CurStateType = ESoundPlayerState_Interval;
            info.m_ResetDateTime = now;
        }
        else if (m_CurStateType == ESoundPlayerState_Interval && now - info.m_ResetDateTime >= info.m_PlayInterval)
            Start(info, isHushed);
    }

    private void Start(SoundInfo info, bool isHushed)
    {
        if (!isHushed)
            PlaySound();
        else if (!IsMusic && info.m_PlayTimes != SoundInfo.Endless)
            StopSound();
    }
}
