namespace Engine.Audio;

/// <summary>A named set of group volumes. Groups that aren't listed have their own volume.</summary>
[Authored]
public sealed class MixerSnapshot
{
    public string Name = "";
    public List<MixerLevel> Levels = [];
}
