namespace Engine.UI;

/// <summary>Where a glyph of one size stands in the font's texture. All in pixels.</summary>
internal struct GlyphImage
{
    public short X;
    public short Y;
    public short Width;
    public short Height;

    /// <summary>From the pen to the left edge.</summary>
    public short Left;

    /// <summary>From the base line up to the upper edge.</summary>
    public short Top;
    public bool IsKnown;
}
