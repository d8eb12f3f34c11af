using System.Numerics;
using Engine.Audio;

namespace Client.Presentation;

/// <summary>One request for a sound: what was asked for, its clip and what is left of it. Lives from the request until its player stops.</summary>
public sealed class SoundInfo
{
    public const int Endless = -1;

    private const int LoadMilliseconds = 10_000;

    /// <summary>The last play id given out.</summary>
    private static long count;

    public readonly long m_uSoundID = ++count;

    /// <summary>Milliseconds of silence between endless plays.</summary>
    public readonly int m_PlayInterval;

    /// <summary>The time stamp at which loading is given up.</summary>
    public long m_LoadedExpireStamp;

    /// <summary>The time stamp of the request, later of the start of the present interval.</summary>
    public long m_ResetDateTime = TimeManager.time_stamp;

    /// <summary>Plays left, or <see cref="Endless"/>.</summary>
    public int m_PlayTimes;

    public float m_CurVolume = 1;

    /// <summary>Where its owner was last, or the place that was asked for; zero for a sound without one.</summary>
    public Vector3 m_PlayPos;

    public string m_AudioName = "";

    private readonly int m_OwnerLife;
    private CfgAudioSetInfo? m_CfgAudioSetInfo;
    private SoundPlayer? m_SoundPlayer;

    public SoundInfo(ConfAudio confAudio, SoundPlayer player, BaseEntity? ownerEntity, Vector3 pos)
    {
        this.confAudio = confAudio;
        m_SoundPlayer = player;
        (m_OwnerEntity, m_OwnerLife) = (ownerEntity, ownerEntity?.life ?? 0);
        m_PlayPos = ownerEntity?.m_Pos ?? pos;
        m_PlayTimes = confAudio.audio_playTimes;
        m_PlayInterval = confAudio.interval;
    }

    public ConfAudio confAudio { get; }

    public BaseEntity? m_OwnerEntity { get; private set; }

    /// <summary>True when the owner has left the game. Entity objects are reused, so its object may already be somebody else.</summary>
    public bool HasLostOwner => m_OwnerEntity is { } owner && owner.life != m_OwnerLife;

    public ESoundStatusType soundStatusType { get; private set; } = ESoundStatusType.ESoundStatus_Invalid;

    public AudioClip? audioClip { get; private set; }

    public int confAudioID => confAudio.id;

    public int audioStickMode => confAudio.audioStickMode;

    public float audioVolume => confAudio.volume;

    public ESoundType soundType => (ESoundType)confAudio.audio_type;

    /// <summary>How far it is heard: by the record's mode, else by that of the creature that makes it.</summary>
    public CfgAudioSetInfo? cfgAudioSetInfo
    {
        get
        {
            int mode = confAudio.audioSetMode >= 1 ? confAudio.audioSetMode : (m_OwnerEntity as CharacterEntity)?.audioSetMode ?? 0;
            return m_CfgAudioSetInfo ??= mode >= 1 ? SoundManager.GetInstance().GetCfgAudioSetInfo(mode) : null;
        }
    }

    /// <summary>Starts loading the clip, which may be there before the call returns.</summary>
    /// <param name="audioName">In place of the record's clip, unless it is empty.</param>
    public void Init(string? audioName)
    {
        m_AudioName = string.IsNullOrEmpty(audioName) ? confAudio.audio_name : audioName;
        if (m_AudioName.Length == 0)
            return;
        soundStatusType = ESoundStatusType.ESoundStatus_Loading;

        // An endless sound is still wanted when its clip comes late.
        bool isEndless = m_PlayTimes == Endless;
        m_LoadedExpireStamp = isEndless ? long.MaxValue : TimeManager.time_stamp + LoadMilliseconds;
        AudioResManager.GetInstance().LoadRes(m_AudioName, (key, clip) => OnAudioLoaded(key, clip), comesLate: isEndless);
    }

    public bool OnAudioLoaded(string? key, AudioClip? clip)
    {
        audioClip = string.IsNullOrEmpty(key) ? null : clip.OrNull();
        soundStatusType = audioClip != null ? ESoundStatusType.ESoundStatus_Loaded : ESoundStatusType.ESoundStatus_Invalid;
        if (audioClip == null)
            return false;
        m_SoundPlayer.OrNull()?.OnSoundLoadedNotity(audioClip);
        return true;
    }

    public void Dispose()
    {
        m_LoadedExpireStamp = 0;
        m_PlayPos = Vector3.Zero;
        m_CfgAudioSetInfo = null;
        m_SoundPlayer = null;
        m_OwnerEntity = null;
        audioClip = null;
        soundStatusType = ESoundStatusType.ESoundStatus_Invalid;
        if (m_AudioName.Length == 0)
            return;
        SoundManager.GetInstance().RemoveAudioPlayCount(m_AudioName);
        AudioResManager.GetInstance().RemoveAudioResRef(m_AudioName);
        m_AudioName = "";
    }
}
