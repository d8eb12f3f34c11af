namespace Engine.UI;

/// <summary>Which face contains a character, and the character's width in font sizes.</summary>
internal struct GlyphSource
{
    public const byte Missing = 255;

    public float Advance;
    public ushort Glyph;
    public byte Face;
    public bool IsKnown;
}
