namespace Engine.Assets;

/// <summary>Identifies an asset by the name of its bundle, its own name and its kind. Upper and lower case are equal.</summary>
/// <param name="Bundle">Empty for the bundle that contains the reference.</param>
/// <param name="Name">Empty for the first asset of the kind.</param>
/// <param name="Kind">Empty for any kind with a suitable type.</param>
public sealed record AssetAddress(string Bundle, string Name, string Kind = "")
{
    public override string ToString() => Bundle.Length == 0 ? $"\"{Name}\"" : $"\"{Name}\" of {Bundle}";
}
