namespace Engine.UI;

/// <summary>The drawn glyphs of a font for one size and style.</summary>
internal sealed class SizedGlyphs(Font font, float pixelSize, FontStyle style)
{
    /// <summary>Small glyphs are drawn in four versions, shifted by quarters of a pixel, so that their distances look even.</summary>
    private const int Shifts = 4;
    private const float LargestShifted = 40;
    private const int FirstFullWidth = 0x2e80;

    private readonly CharacterTable<GlyphImage>[] _images = [new(), new(), new(), new()];

    public float PixelSize => pixelSize;

    /// <summary>Returns the glyph for a pen position (in pixels), and the whole pixel to which the glyph's image is relative.</summary>
    public GlyphImage Find(int codePoint, float pen, out int penPixel)
    {
        int shift = 0;
        if (codePoint >= FirstFullWidth || pixelSize > LargestShifted)
        {
            penPixel = (int)MathF.Floor(pen + 0.5f);
        }
        else
        {
            float quarters = MathF.Floor(pen * Shifts + 0.5f);
            penPixel = (int)MathF.Floor(quarters / Shifts);
            shift = (int)quarters - penPixel * Shifts;
        }

        ref GlyphImage image = ref _images[shift][codePoint];
        if (!image.IsKnown)
        {
            // Drawing a glyph may clear the texture and this table with it, so the reference from above can't be used.
            var drawn = font.Draw(codePoint, pixelSize, style, (float)shift / Shifts);
            _images[shift][codePoint] = drawn;
            return drawn;
        }
        return image;
    }

    public void Forget()
    {
        foreach (var table in _images)
            table.Clear();
    }
}
