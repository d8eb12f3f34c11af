namespace Engine.UI;

/// <summary>Which face has a character, and how wide it is in font sizes.</summary>
internal struct GlyphSource
{
    public const byte Missing = 255;

    public float Advance;
    public ushort Glyph;
    public byte Face;
    public bool IsKnown;
}
