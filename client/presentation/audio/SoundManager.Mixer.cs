using Engine.Audio;

namespace Client.Presentation;

// The mixer with its groups and snapshots, and the pause of the listener.
public sealed partial class SoundManager
{
    public const string VIDEO_AUDIOMIXER_SNAPSHOT_NAME = "Video";
    public const string VIDEO_AUDIOMIXER_GROUP_NAME = "Video";

    private const string MusicParameter = "MusicVolume";
    private const string SoundParameter = "SoundVolume";
    private const float SilentDecibels = -80;

    /// <summary>True when sounds are sent through the mixer. It then applies the volumes that the player has set.</summary>
    public static bool s_EnableAudioMixer;

    /// <summary>Decibels at the lowest volume above 0.</summary>
    public static float s_MinMixerVolume = -80;

    /// <summary>Decibels at volume 1.</summary>
    public static float s_MaxMixerVolume;

    /// <summary>How many seconds the change to another snapshot takes, unless the caller gives a time.</summary>
    public static float s_DefChangeSnapshotTime;

    /// <summary>The number of the group for the sounds of players and of what belongs to them, such as pets.</summary>
    public static int s_OtherPlayerAudioIndex;

    private readonly HashSet<string> m_AudioPauseKeys = [];
    private AudioMixerData? m_AudioMixerData;

    /// <summary>The snapshot that is used instead of <see cref="audioMixerSnapshot"/> while something needs it, such as a video.</summary>
    private readonly HeldValue<string> m_HeldSnapshot;

    private IDisposable? m_VideoAudioMode;

    /// <summary>The snapshot that was requested last.</summary>
    public string audioMixerSnapshot { get; private set; } = "";

    /// <summary>Called when the mixer has been loaded. Returns false if there is none.</summary>
    public bool OnAudioMixerLoaded(SceneObject? obj)
    {
        if (!obj.IsAlive())
            return false;
        m_AudioMixerData = Keep(obj, "audio_mixer").GetComponent<AudioMixerData>();
        VideoMgr.instance?.SetOutputAudioMixerGroup(GetOutputAudioMixerGroupByName(VIDEO_AUDIOMIXER_GROUP_NAME));
        ApplyMixerVolumes();
        RecoverSnapshot();
        return true;
    }

    public MixerGroup? GetOutputAudioMixerGroup(int audioMixerType) => m_AudioMixerData.OrNull()?.GetAudioMixerGroup(audioMixerType);

    public MixerGroup? GetOutputAudioMixerGroupByName(string? groupName) => m_AudioMixerData.OrNull()?.GetAudioMixerGroupByName(groupName);

    /// <summary>Changes to another snapshot. While <see cref="HoldSnapshot"/> keeps a different one, the change is delayed until that ends.</summary>
    public void ChangeToAudioMixerSnapshot(string? name, float timeToReach)
    {
        audioMixerSnapshot = name ?? "";
        if (!m_HeldSnapshot.IsHeld)
            m_AudioMixerData.OrNull()?.ChangeToAudioMixerSnapshot(audioMixerSnapshot, timeToReach);
    }

    /// <summary>Keeps the mixer on a snapshot until the returned object is disposed.</summary>
    public IDisposable HoldSnapshot(string name) => m_HeldSnapshot.Hold(name);

    public void SetVideoAudioMixerSnapshotMode(bool active)
    {
        if (active)
        {
            m_VideoAudioMode ??= HoldSnapshot(VIDEO_AUDIOMIXER_SNAPSHOT_NAME);
            return;
        }
        m_VideoAudioMode?.Dispose();
        m_VideoAudioMode = null;
    }

    /// <summary>The listener is paused while at least one key has switched it off. That doesn't affect the sounds of this manager.</summary>
    public void ChangeAudioListener(string key, bool isOn)
    {
        if (isOn)
            m_AudioPauseKeys.Remove(key);
        else
            m_AudioPauseKeys.Add(key);
        AudioListener.Paused = m_AudioPauseKeys.Count > 0;
    }

    private void RecoverSnapshot()
        => m_AudioMixerData.OrNull()?.RecoverSnapshot(m_HeldSnapshot.IsHeld ? m_HeldSnapshot.Current : audioMixerSnapshot, s_DefChangeSnapshotTime);

    /// <summary>Sets the volumes of a mixer that has just been loaded. The properties for the volumes only set them when they change.</summary>
    private void ApplyMixerVolumes()
    {
        if (!s_EnableAudioMixer)
            return;
        SetMixerVolume(MusicParameter, HeardMusicVolume);
        SetMixerVolume(SoundParameter, HeardSoundVolume);
    }

    private void SetMixerVolume(string parameter, float volume)
        => m_AudioMixerData.OrNull()?.SetAudioMixerFloat(parameter, volume > 0 ? float.Lerp(s_MinMixerVolume, s_MaxMixerVolume, volume) : SilentDecibels);
}
