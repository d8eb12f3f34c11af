namespace Engine.Rendering;

/// <summary>One lightmap of a scene; any part may be missing.</summary>
[Authored]
public sealed record Lightmap
{
    public Texture? Color { get; set; }
    public Texture? Direction { get; set; }
    public Texture? ShadowMask { get; set; }
}
