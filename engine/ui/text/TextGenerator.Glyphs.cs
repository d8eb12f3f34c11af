/*
 * Turns the broken lines of a text into positioned lines and textured quads, and converts between
 * text indexes and points for a caret. Populate calls PlaceLines once after line breaking, then
 * BuildVertices, which it repeats if drawing glyphs changed the font's texture. Positions are
 * canvas units relative to the pivot, with y pointing up. Entry i of _shownLines and _starts
 * belongs to _lines[i], which covers a range of _pieces. Measuring refills _lines and _pieces but
 * not the other two, so the caret methods need Populate to be the generator's latest layout call.
 */
using System.Numerics;

namespace Engine.UI;

// The part that positions the lines and creates the vertices.
public sealed partial class TextGenerator
{
    /// <summary>
    /// The left edge of each shown line. Populate without a font leaves old entries here, so check
    /// the count of _shownLines instead.
    /// </summary>
    private readonly List<float> _starts = [];

    private void PlaceLines()
    {
        _shownLines.Clear();
        _starts.Clear();
        int shown = CountLinesThatFit();
        VisibleCharacterCount = shown < _lines.Count ? _lines[shown].SourceStart : _text!.Length;

        float height = 0;
        for (int i = 0; i < shown; i++)
            height += i + 1 < shown ? Step(_lines[i]) : _lines[i].Height;

        var room = _settings.Extents;
        var alignment = (int)_settings.Alignment;
        // alignment / 3 is the row (0 top, 1 middle, 2 bottom), alignment % 3 the column. With a
        // room 100 high, pivot 0.5, text 40 high and row 1, top is 50 - 60 * 0.5 = 20, so the text
        // spans 20 to -20.
        float top = room.Y * (1 - _settings.Pivot.Y) - (room.Y - height) * (alignment / 3) * 0.5f;
        for (int i = 0; i < shown; i++)
        {
            var line = _lines[i];
            _starts.Add(-room.X * _settings.Pivot.X + (room.X - line.Width) * (alignment % 3) * 0.5f);
            _shownLines.Add(new TextLine(line.SourceStart, top, line.Height, line.Width));
            top -= Step(line);
        }
    }

    private int CountLinesThatFit()
    {
        if (_settings.VerticalOverflow == VerticalOverflow.Overflow)
            return _lines.Count;
        float top = 0;
        for (int i = 0; i < _lines.Count; i++)
        {
            if (top + _lines[i].Height > _settings.Extents.Y + Tolerance)
                return i;
            top += Step(_lines[i]);
        }
        return _lines.Count;
    }

    private void BuildVertices(Font font)
    {
        // Starts over, because quads of an earlier attempt may point to outdated places in the
        // texture.
        _vertexCount = 0;
        float scale = _settings.Scale > 0 ? _settings.Scale : 1;
        var glyphs = new GlyphRun(font, scale);
        for (int i = 0; i < _shownLines.Count; i++)
        {
            float pen = _starts[i];
            float baseLine = _shownLines[i].Top - _lines[i].Ascent;
            for (int p = _lines[i].First; p < _lines[i].End; p++)
            {
                var piece = _pieces[p];
                if (piece.Kind == PieceKind.Picture)
                    AddPicture(piece, pen, baseLine);
                else if (piece.Kind == PieceKind.Glyph)
                    AddGlyph(piece, ref glyphs, pen, baseLine);
                // The pen stays unrounded and only the drawn glyph is rounded, so rounding errors
                // don't add up along the line.
                pen += Width(piece, BestFitSize);
            }
        }
    }

    /// <summary>Remembers the glyph table for the last size and style, because neighbouring glyphs mostly share it.</summary>
    private struct GlyphRun(Font font, float scale)
    {
        private SizedGlyphs? _glyphs;
        private float _size;
        private FontStyle _style;

        public readonly float Scale => scale;
        public readonly float TextureSize => font.Atlas.Size;

        public SizedGlyphs OfSize(float size, FontStyle style)
        {
            if (_glyphs != null && _size == size && _style == style)
                return _glyphs;
            _size = size;
            _style = style;
            return _glyphs = font.OfSize(size * scale, style);
        }
    }

    private void AddGlyph(in TextPiece piece, ref GlyphRun run, float pen, float baseLine)
    {
        float size = piece.OwnSize > 0 ? piece.OwnSize : BestFitSize;
        var glyphs = run.OfSize(size, piece.Style);

        // Positions are rounded to whole screen pixels, so that each texel of a glyph covers exactly one pixel. Only very large glyphs are stretched.
        float unit = size * run.Scale > glyphs.PixelSize + 1 ? size / glyphs.PixelSize : 1 / run.Scale;
        // Dividing by unit gives screen pixels. With scale 2, size 12 and pen 10.3, unit is 0.5
        // and the pen 20.6; for a narrow character, Find rounds that to 20.5 and returns pixel 20
        // with the image shifted by half a pixel.
        var image = glyphs.Find(piece.Drawn, pen / unit, out int penPixel);
        float left = (penPixel + image.Left * image.Shrink) * unit;
        float top = (MathF.Round(baseLine / unit) + image.Top * image.Shrink) * unit;
        float texel = 1 / run.TextureSize, wide = image.Shrink * unit;
        AddQuad(
            new Vector2(left, top), new Vector2(left + image.Width * wide, top - image.Height * wide), piece.Color,
            new Vector2(image.X, image.Y) * texel, new Vector2(image.X + image.Width, image.Y + image.Height) * texel);
    }

    // Only keeps space for a picture. This corner of the font's texture is empty, so the rectangle is invisible.
    private void AddPicture(in TextPiece piece, float pen, float baseLine)
        => AddQuad(new Vector2(pen, baseLine + piece.OwnSize), new Vector2(pen + piece.OwnSize * piece.Advance, baseLine), piece.Color, Vector2.Zero, Vector2.Zero);

    private void AddQuad(Vector2 upperLeft, Vector2 lowerRight, Color32 color, Vector2 uvUpperLeft, Vector2 uvLowerRight)
    {
        // The capacity goes from 0 to 64 and then doubles, so one step is enough for four more
        // vertices.
        if (_vertexCount + 4 > _vertices.Length)
            Array.Resize(ref _vertices, Math.Max(64, _vertices.Length * 2));
        _vertices[_vertexCount++] = new UIVertex(new Vector3(upperLeft, 0), color, uvUpperLeft);
        _vertices[_vertexCount++] = new UIVertex(new Vector3(lowerRight.X, upperLeft.Y, 0), color, new Vector2(uvLowerRight.X, uvUpperLeft.Y));
        _vertices[_vertexCount++] = new UIVertex(new Vector3(lowerRight, 0), color, uvLowerRight);
        _vertices[_vertexCount++] = new UIVertex(new Vector3(upperLeft.X, lowerRight.Y, 0), color, new Vector2(uvUpperLeft.X, uvLowerRight.Y));
    }

    /// <summary>Returns the x position of the caret before a character of the source text, and the character's line.</summary>
    public float GetCaretPosition(int sourceIndex, out int line)
    {
        line = 0;
        // Picks the last line that starts at or before the index. An index in hidden text
        // therefore gives the last shown line.
        for (int i = 1; i < _shownLines.Count; i++)
            if (_shownLines[i].StartIndex <= sourceIndex)
                line = i;
        if (_shownLines.Count == 0)
            return 0;

        float pen = _starts[line];
        for (int p = _lines[line].First; p < _lines[line].End && _pieces[p].SourceIndex < sourceIndex; p++)
            pen += Width(_pieces[p], BestFitSize);
        return pen;
    }

    /// <summary>Returns the index in the source text that is nearest to a point.</summary>
    public int GetCharacterIndex(Vector2 point)
    {
        if (_shownLines.Count == 0)
            return 0;
        int line = 0;
        while (line + 1 < _shownLines.Count && point.Y < _shownLines[line + 1].Top)
            line++;

        float pen = _starts[line];
        for (int p = _lines[line].First; p < _lines[line].End; p++)
        {
            float width = Width(_pieces[p], BestFitSize);
            // The left half of a piece gives its own index, the right half leads on to the next:
            // with two widths of 10 from 0, x = 4 gives the first and x = 6 the second.
            if (width > 0 && point.X < pen + width * 0.5f)
                return _pieces[p].SourceIndex;
            pen += width;
        }
        // Beyond the last piece's middle, the result is the line feed or the piece that starts the
        // next line, or the text's length at the very end.
        return _lines[line].End < _pieces.Count ? _pieces[_lines[line].End].SourceIndex : _text?.Length ?? 0;
    }
}
