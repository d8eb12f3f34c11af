namespace Engine.Audio;

/// <summary>
/// The volume groups of a game's sounds. Snapshots are named sets of volumes; parameters are names by which the game sets single volumes.
/// </summary>
public sealed class AudioMixer : Asset
{
    [Authored]
    public List<MixerGroup> Groups = [];

    [Authored]
    public List<MixerSnapshot> Snapshots = [];

    [Authored]
    public List<MixerParameter> Parameters = [];

    public AudioMixer() : this("")
    {
    }

    public AudioMixer(string name) : base(name)
    {
    }

    /// <summary>The snapshot to which the groups were set last; null when they have their own volumes.</summary>
    public MixerSnapshot? Current { get; private set; }

    public MixerGroup? FindGroup(string name) => Groups.Find(group => group.Name == name);

    /// <summary>
    /// Sets the volume of a group in decibels. From then on, snapshots no longer change it. Returns false when there is no such parameter.
    /// </summary>
    public bool SetParameter(string name, float decibels)
    {
        if (FindParameter(name) is not { } group)
            return false;
        group.Hold(decibels);
        return true;
    }

    /// <summary>
    /// Changes the volumes of all groups gradually to those of a snapshot. Returns false and changes nothing when there is no such snapshot.
    /// </summary>
    public bool ChangeTo(string snapshot, float seconds)
    {
        if (Snapshots.Find(known => known.Name == snapshot) is not { } found)
            return false;
        Current = found;
        foreach (MixerGroup group in Groups)
            group.GlideTo(found.Levels.Find(level => level.Group == group)?.Volume ?? group.Volume, seconds);
        return true;
    }

    /// <summary>Changes all groups gradually back to their own volumes.</summary>
    public void LeaveSnapshot(float seconds)
    {
        Current = null;
        foreach (MixerGroup group in Groups)
            group.GlideTo(group.Volume, seconds);
    }

    private MixerGroup? FindParameter(string name) => Parameters.Find(parameter => parameter.Name == name)?.Group;
}
