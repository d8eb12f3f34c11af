namespace Engine.UI;

/// <summary>Extra vertex data that the shaders of a canvas need.</summary>
[Flags]
public enum CanvasChannels
{
    None = 0,
    TexCoord1 = 1,
    TexCoord2 = 2,
    TexCoord3 = 4,
    Normal = 8,
    Tangent = 16,
}
