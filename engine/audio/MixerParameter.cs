namespace Engine.Audio;

/// <summary>A name under which the game may set the level of a group.</summary>
[Authored]
public sealed class MixerParameter
{
    public string Name = "";
    public MixerGroup? Group;
}
