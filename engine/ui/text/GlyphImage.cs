namespace Engine.UI;

/// <summary>The place of a glyph in the font's texture, for one size. All values are in pixels.</summary>
internal struct GlyphImage
{
    public short X;
    public short Y;
    public short Width;
    public short Height;

    /// <summary>The distance from the pen position to the left edge.</summary>
    public short Left;

    /// <summary>The distance from the base line up to the top edge.</summary>
    public short Top;
    public bool IsKnown;
}
