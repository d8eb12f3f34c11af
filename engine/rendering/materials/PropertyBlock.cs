namespace Engine.Rendering;

/// <summary>Shader property values for one renderer. They replace those of its material, so the renderer needs no copy of the material.</summary>
public sealed class PropertyBlock : IPropertySet
{
    public PropertySheet Sheet { get; } = new();

    public void Clear() => Sheet.Clear();
}
