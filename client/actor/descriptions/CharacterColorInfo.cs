namespace Client.Actor;

/// <summary>A colour for one property of a model's material.</summary>
public sealed class CharacterColorInfo
{
    public string propertyName = "";
    public Color color;
}
