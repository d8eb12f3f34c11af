/*
 * Shapes a short text with HarfBuzz, using tables read from a Skia typeface, and returns glyph
 * positions relative to the font size.
 */
using HarfBuzzSharp;
using SkiaSharp;
using Buffer = HarfBuzzSharp.Buffer;

namespace Engine.Pictures;

/// <summary>Places the glyphs of a letter and its marks, as the rules in a font file say.</summary>
internal sealed class GlyphPlacer : IDisposable
{
    private readonly Face _face;
    private readonly Font _font;
    private readonly Buffer _buffer = new();
    private readonly float _unit;

    public GlyphPlacer(SKTypeface typeface)
    {
        // The callback holds on to the typeface and can read tables later, so the typeface must
        // outlive the face.
        _face = new Face((_, tag) => ReadTable(typeface, tag));
        _font = new Font(_face);
        _font.SetScale(_face.UnitsPerEm, _face.UnitsPerEm);
        _unit = 1f / _face.UnitsPerEm;
    }

    private static unsafe Blob ReadTable(SKTypeface typeface, uint tag)
    {
        if (!typeface.TryGetTableData(tag, out byte[]? table))
            return Blob.Empty;
        // The blob gets its own copy, because the array is pinned only inside this block.
        fixed (byte* bytes = table)
            return new Blob((nint)bytes, table.Length, MemoryMode.Duplicate);
    }

    /// <returns>Null if the font lacks one of the characters.</returns>
    public PlacedGlyph[]? Place(ReadOnlySpan<char> characters, out float advance)
    {
        // The buffer is reused, so earlier characters must go first, and calls must not overlap.
        _buffer.ClearContents();
        _buffer.AddUtf16(characters);
        _buffer.GuessSegmentProperties();
        // Set after the guess to override it, as the pen below moves to the right.
        _buffer.Direction = Direction.LeftToRight;
        _font.Shape(_buffer);

        var glyphs = _buffer.GetGlyphInfoSpan();
        var places = _buffer.GetGlyphPositionSpan();
        var placed = new PlacedGlyph[glyphs.Length];
        int pen = 0;
        for (int i = 0; i < glyphs.Length; i++)
        {
            // After shaping, Codepoint holds a glyph number, with 0 for a missing character. With
            // 1000 units per em, pen 600 and offset -50 give 0.55.
            placed[i] = new PlacedGlyph((ushort)glyphs[i].Codepoint, (pen + places[i].XOffset) * _unit, places[i].YOffset * _unit);
            pen += places[i].XAdvance;
        }
        advance = pen * _unit;
        return Array.Exists(placed, glyph => glyph.Glyph == 0) ? null : placed;
    }

    public void Dispose()
    {
        _buffer.Dispose();
        _font.Dispose();
        _face.Dispose();
    }
}
