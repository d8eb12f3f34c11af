namespace Engine.Rendering;

/// <summary>The textures of one lightmap of a scene. Any of them may be missing.</summary>
[Authored]
public sealed record Lightmap
{
    public Texture? Color { get; set; }
    public Texture? Direction { get; set; }
    public Texture? ShadowMask { get; set; }
}
