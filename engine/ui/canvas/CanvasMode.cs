namespace Engine.UI;

public enum CanvasMode
{
    /// <summary>In front of everything, one unit a pixel.</summary>
    Overlay,

    /// <summary>Filling the view of a camera, at a distance from it.</summary>
    Camera,

    /// <summary>Anywhere in the world.</summary>
    World,
}

/// <summary>Further vertex data that the shaders of a canvas ask for.</summary>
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
