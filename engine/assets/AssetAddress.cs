namespace Engine.Assets;

/// <summary>Where an asset lies: the name of its bundle, its own name and its kind. Names ignore case.</summary>
/// <param name="Bundle">Empty for the bundle in which the address itself stands.</param>
/// <param name="Name">Empty for the first asset of the kind.</param>
/// <param name="Kind">Empty when any kind that fits will do.</param>
public sealed record AssetAddress(string Bundle, string Name, string Kind = "")
{
    public override string ToString() => Bundle.Length == 0 ? $"\"{Name}\"" : $"\"{Name}\" of {Bundle}";
}
