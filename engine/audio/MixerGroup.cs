namespace Engine.Audio;

/// <summary>
/// Sounds that are turned up and down together. A group sounds through the one above it. Its level comes from the mixer's
/// snapshots, or from the game once it has set the group's own parameter.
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

    /// <summary>Level in decibels while no snapshot says otherwise.</summary>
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

    /// <summary>From now on the snapshots no longer change the level.</summary>
    internal void Hold(float level) => _set = VolumeGlide.Steady(level);

    private float LevelAt(long time) => (_set ?? _glide)?.At(time) ?? Volume;
}
