namespace Engine.UI;

/// <summary>The drawn glyphs of a font for one size and style.</summary>
internal sealed class SizedGlyphs(Font font, float pixelSize, FontStyle style)
{
    /// <summary>Small glyphs are drawn in four versions, shifted by quarters of a pixel, so that their distances look even.</summary>
    private const int Shifts = 4;
    private const float LargestShifted = 40;

    private readonly CharacterTable<GlyphImage>[] _images = [new(), new(), new(), new()];
    private readonly CharacterTable<GlyphImage>[] _letters = [new(), new(), new(), new()];

    public float PixelSize => pixelSize;

    /// <summary>Returns the glyph for a pen position (in pixels), and the whole pixel to which the glyph's image is relative.</summary>
    /// <param name="character">Below 0 the number of a letter with marks.</param>
    public GlyphImage Find(int character, float pen, out int penPixel)
    {
        int shift = 0;
        if (character >= Font.FirstFullWidth || pixelSize > LargestShifted)
        {
            penPixel = (int)MathF.Floor(pen + 0.5f);
        }
        else
        {
            float quarters = MathF.Floor(pen * Shifts + 0.5f);
            penPixel = (int)MathF.Floor(quarters / Shifts);
            shift = (int)quarters - penPixel * Shifts;
        }

        ref GlyphImage image = ref ImageOf(character, shift);
        if (!image.IsKnown)
        {
            // Drawing a glyph may clear the texture and this table with it, so the reference from above can't be used.
            var drawn = font.Draw(character, pixelSize, style, (float)shift / Shifts);
            ImageOf(character, shift) = drawn;
            return drawn;
        }
        return image;
    }

    private ref GlyphImage ImageOf(int character, int shift) => ref character < 0 ? ref _letters[shift][-character] : ref _images[shift][character];

    public void Forget()
    {
        foreach (var table in _images.Concat(_letters))
            table.Clear();
    }
}
