namespace Engine.Rendering;

/// <summary>Values that one renderer lays over those of its material, without a material of its own.</summary>
public sealed class PropertyBlock : IPropertySet
{
    public PropertySheet Sheet { get; } = new();

    public void Clear() => Sheet.Clear();
}
