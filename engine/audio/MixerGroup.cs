namespace Engine.Audio;

/// <summary>
/// A group of sounds with a common volume. The volume of the group above is applied as well. The volume is set by the mixer's snapshots, until the
/// game sets the group's parameter.
/// </summary>
public sealed class MixerGroup : Asset
{
    private volatile VolumeGlide? _glide;
    private volatile VolumeGlide? _set;

    public MixerGroup() : this("")
    {
    }

    public MixerGroup(string name, MixerGroup? above = null, float volume = 0) : base(name)
    {
        Above = above;
        Volume = volume;
    }

    [Authored]
    public MixerGroup? Above;

    /// <summary>The volume in decibels when no snapshot sets another.</summary>
    [Authored]
    public float Volume;

    internal float GainAt(long time)
    {
        float gain = 1;
        for (MixerGroup? group = this; group is not null && gain > 0; group = group.Above)
            gain *= VolumeGlide.ToGain(group.LevelAt(time));
        return gain;
    }

    internal void GlideTo(float level, float seconds)
    {
        long now = VoiceMix.Time;
        _glide = new VolumeGlide((_glide ?? VolumeGlide.Steady(Volume)).At(now), level, now, (long)(Math.Max(seconds, 0) * VoiceMix.Frequency));
    }

    /// <summary>Sets the volume permanently. Snapshots no longer change it.</summary>
    internal void Hold(float level) => _set = VolumeGlide.Steady(level);

    private float LevelAt(long time) => (_set ?? _glide)?.At(time) ?? Volume;
}
