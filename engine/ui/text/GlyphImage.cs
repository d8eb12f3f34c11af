namespace Engine.UI;

/// <summary>The place of a glyph in the font's texture, for one size. All values are in pixels of the texture.</summary>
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

    /// <summary>How many pixels of the screen a pixel of the texture is wide; above 1 when the texture has no room for more.</summary>
    public byte Shrink;
    public bool IsKnown;
}
