using System.Numerics;
using Engine.Audio;

namespace Client.Presentation;

/// <summary>One request for a sound: its record, its clip and how often it must still be played. Exists from the request until the player stops.</summary>
public sealed class SoundInfo
{
    public const int Endless = -1;

    private const int LoadMilliseconds = 10_000;

    /// <summary>The last play id given out.</summary>
    private static long count;

    public readonly long m_uSoundID = ++count;

    /// <summary>The pause in milliseconds between two plays of an endless sound.</summary>
    public readonly int m_PlayInterval;

    /// <summary>The time stamp after which the client no longer waits for the clip.</summary>
    public long m_LoadedExpireStamp;

    /// <summary>The time stamp of the request. For an endless sound, later that of the end of the last play.</summary>
    public long m_ResetDateTime = SoundManager.TimeStamp;

    /// <summary>How often the sound must still be played, or <see cref="Endless"/>.</summary>
    public int m_PlayTimes;

    public float m_CurVolume = 1;

    /// <summary>The last known position of the owner, or the position given in the request; zero for a sound without a position.</summary>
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

    /// <summary>True when the owner has been removed from the game. Entity objects are reused, so the object may already belong to another entity.</summary>
    public bool HasLostOwner => m_OwnerEntity is { } owner && owner.life != m_OwnerLife;

    public ESoundStatusType soundStatusType { get; private set; } = ESoundStatusType.ESoundStatus_Invalid;

    public AudioClip? audioClip { get; private set; }

    public int confAudioID => confAudio.id;

    public int audioStickMode => confAudio.audioStickMode;

    public float audioVolume => confAudio.volume;

    /// <summary>
    /// True for an endless sound that is repeated without a gap. Music fades in each time, and a sound that stays where its owner was moves to its owner.
    /// </summary>
    public bool LoopsWithoutGap => m_PlayTimes == Endless && m_PlayInterval <= 0 && soundType != ESoundType.ESound_Music
        && (m_OwnerEntity == null || audioStickMode == 0);

    public ESoundType soundType => (ESoundType)confAudio.audio_type;

    /// <summary>How far away the sound can be heard. The mode in the sound's record counts, or else the mode of the creature that makes the sound.</summary>
    public CfgAudioSetInfo? cfgAudioSetInfo
    {
        get
        {
            int mode = confAudio.audioSetMode >= 1 ? confAudio.audioSetMode : (m_OwnerEntity as CharacterEntity)?.audioSetMode ?? 0;
            return m_CfgAudioSetInfo ??= mode >= 1 ? SoundManager.GetInstance().GetCfgAudioSetInfo(mode) : null;
        }
    }

    /// <summary>Starts to load the clip. It may already be loaded when the call returns.</summary>
    /// <param name="audioName">The name of the clip; empty for that of the record.</param>
    public void Init(string? audioName)
    {
        m_AudioName = string.IsNullOrEmpty(audioName) ? confAudio.audio_name : audioName;
        if (m_AudioName.Length == 0)
            return;
        soundStatusType = ESoundStatusType.ESoundStatus_Loading;

        // An endless sound is still needed if its clip must first be downloaded.
        bool isEndless = m_PlayTimes == Endless;
        m_LoadedExpireStamp = isEndless ? long.MaxValue : SoundManager.TimeStamp + LoadMilliseconds;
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
