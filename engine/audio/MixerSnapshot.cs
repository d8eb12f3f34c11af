namespace Engine.Audio;

/// <summary>A named set of group levels. Groups that it does not name have their own volume.</summary>
[Authored]
public sealed class MixerSnapshot
{
    public string Name = "";
    public List<MixerLevel> Levels = [];
}
