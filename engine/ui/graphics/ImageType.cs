namespace Engine.UI;

public enum ImageType
{
    /// <summary>Stretches the whole sprite.</summary>
    Simple,

    /// <summary>The corners keep their size; the edges and the middle are stretched.</summary>
    Sliced,

    /// <summary>The corners keep their size; the edges and the middle are repeated.</summary>
    Tiled,

    /// <summary>Shows only a part of the sprite, for progress bars and similar displays.</summary>
    Filled,
}
