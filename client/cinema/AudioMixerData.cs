using Engine.Audio;

namespace Client.Cinema;

/// <summary>Holds the game's mixer and its groups in the order in which the sound records number them. Kept by the sound manager.</summary>
public sealed class AudioMixerData : Component
{
    [Authored] public AudioMixer? m_AudioMixer;
    [Authored] public MixerGroup?[] m_AudioMixerGroup = [];

    public MixerGroup? GetAudioMixerGroup(int index) => (uint)index < m_AudioMixerGroup.Length ? m_AudioMixerGroup[index] : null;

    public MixerGroup? GetAudioMixerGroupByName(string? groupName)
        => string.IsNullOrEmpty(groupName) ? null : Array.Find(m_AudioMixerGroup, group => group.IsAlive() && group.Name == groupName);

    /// <param name="value">In decibels.</param>
    public void SetAudioMixerFloat(string name, float value) => m_AudioMixer.OrNull()?.SetParameter(name, value);

    /// <summary>A name that the mixer lacks changes nothing.</summary>
    public void ChangeToAudioMixerSnapshot(string name, float timeToReach) => m_AudioMixer.OrNull()?.ChangeTo(name, timeToReach);

    /// <summary>Goes to a snapshot, or to the mixer's own levels when it lacks that one: nothing of the last snapshot may stay.</summary>
    public void RecoverSnapshot(string name, float timeToReach)
    {
        if (m_AudioMixer.OrNull() is { } mixer && !mixer.ChangeTo(name, timeToReach))
            mixer.LeaveSnapshot(timeToReach);
    }
}
