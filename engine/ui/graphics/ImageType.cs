namespace Engine.UI;

public enum ImageType
{
    /// <summary>The whole sprite, stretched.</summary>
    Simple,

    /// <summary>Corners keep their size, edges and middle are stretched.</summary>
    Sliced,

    /// <summary>Corners keep their size, edges and middle are repeated.</summary>
    Tiled,

    /// <summary>A part of the sprite, as for bars and clocks.</summary>
    Filled,
}
