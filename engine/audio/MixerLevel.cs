namespace Engine.Audio;

/// <summary>The volume of a group in a snapshot, in decibels.</summary>
[Authored]
public sealed class MixerLevel
{
    public MixerGroup? Group;
    public float Volume;
}
