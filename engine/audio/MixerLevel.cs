namespace Engine.Audio;

/// <summary>The level in decibels that a snapshot gives to a group.</summary>
[Authored]
public sealed class MixerLevel
{
    public MixerGroup? Group;
    public float Volume;
}
