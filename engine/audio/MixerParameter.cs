namespace Engine.Audio;

/// <summary>A name by which the game can set the volume of a group.</summary>
[Authored]
public sealed class MixerParameter
{
    public string Name = "";
    public MixerGroup? Group;
}
