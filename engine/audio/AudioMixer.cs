namespace Engine.Audio;

/// <summary>The groups through which a game's sounds run, with named snapshots of their levels and named parameters.</summary>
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

    /// <summary>The snapshot whose levels the groups have or move to; null for their own.</summary>
    public MixerSnapshot? Current { get; private set; }

    public MixerGroup? FindGroup(string name) => Groups.Find(group => group.Name == name);

    /// <summary>Sets the level of a group in decibels; from then on snapshots leave it alone. False when no parameter has the name.</summary>
    public bool SetParameter(string name, float decibels)
    {
        if (FindParameter(name) is not { } group)
            return false;
        group.Hold(decibels);
        return true;
    }

    /// <summary>Moves all groups to the levels of a snapshot within some seconds. False, and no change, for an unknown name.</summary>
    public bool ChangeTo(string snapshot, float seconds)
    {
        if (Snapshots.Find(known => known.Name == snapshot) is not { } found)
            return false;
        Current = found;
        foreach (MixerGroup group in Groups)
            group.GlideTo(found.Levels.Find(level => level.Group == group)?.Volume ?? group.Volume, seconds);
        return true;
    }

    /// <summary>Moves all groups back to their own levels.</summary>
    public void LeaveSnapshot(float seconds)
    {
        Current = null;
        foreach (MixerGroup group in Groups)
            group.GlideTo(group.Volume, seconds);
    }

    private MixerGroup? FindParameter(string name) => Parameters.Find(parameter => parameter.Name == name)?.Group;
}
