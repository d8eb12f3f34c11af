using System.Runtime.InteropServices;
using SkiaSharp;

namespace Engine.Pictures;

/// <summary>A font file: it provides the available characters, their widths and their pictures.</summary>
public sealed class FontFace : IDisposable
{
    private const float MeasureSize = 1000;
    private const int Margin = 1;

    private static readonly SKPaint s_ink = new() { IsAntialias = true, Color = SKColors.White };

    private readonly SKTypeface _typeface;
    private readonly SKFont _measure;
    private readonly SKFont _draw;
    private GlyphPlacer? _placer;

    private FontFace(SKTypeface typeface)
    {
        _typeface = typeface;
        _measure = new SKFont(typeface, MeasureSize) { Hinting = SKFontHinting.None, Subpixel = true, LinearMetrics = true };
        _draw = new SKFont(typeface, 16) { Edging = SKFontEdging.Antialias, Hinting = SKFontHinting.Slight, Subpixel = true, LinearMetrics = true, BaselineSnap = true };
        var metrics = _measure.Metrics;
        Ascent = -metrics.Ascent / MeasureSize;
        Descent = metrics.Descent / MeasureSize;
    }

    /// <summary>Reads a font from a file, which can contain several fonts. Returns null when there is none.</summary>
    public static FontFace? Read(string path, int index = 0) => File.Exists(path) ? Wrap(SKTypeface.FromFile(path, index)) : null;

    public static FontFace? Read(ReadOnlySpan<byte> file, int index = 0)
    {
        using var data = SKData.CreateCopy(file);
        return Wrap(SKTypeface.FromData(data, index));
    }

    private static FontFace? Wrap(SKTypeface? typeface) => typeface == null ? null : new FontFace(typeface);

    /// <summary>The distance from the base line to the top of a line, relative to the font size.</summary>
    public float Ascent { get; }

    /// <summary>The distance from the base line to the bottom of a line, relative to the font size.</summary>
    public float Descent { get; }

    public bool IsBold => _typeface.IsBold;

    /// <summary>Returns 0 when the font doesn't have the character.</summary>
    public ushort FindGlyph(int codePoint) => _measure.GetGlyph(codePoint);

    public float Advance(ushort glyph) => _measure.GetGlyphWidths([glyph])[0] / MeasureSize;

    /// <summary>Returns the glyphs for a letter with its marks, or null if the font lacks one of them.</summary>
    /// <param name="advance">The width of them all, relative to the font size.</param>
    public PlacedGlyph[]? Place(ReadOnlySpan<char> characters, out float advance) => (_placer ??= new GlyphPlacer(_typeface)).Place(characters, out advance);

    /// <summary>Draws glyphs into one picture. The result contains the opacity of each pixel.</summary>
    /// <param name="shift">Moves the glyphs to the right by a fraction of a pixel.</param>
    /// <param name="left">The distance from the text position to the left edge of the picture, in pixels.</param>
    /// <param name="top">The distance from the base line to the upper edge of the picture, in pixels.</param>
    public unsafe byte[] Draw(ReadOnlySpan<PlacedGlyph> glyphs, float size, bool bold, bool italic, float shift, out int width, out int height, out int left, out int top)
    {
        _draw.Size = size;
        _draw.Embolden = bold && !IsBold;
        _draw.SkewX = italic ? -0.22f : 0;
        var numbers = new ushort[glyphs.Length];
        var places = new SKPoint[glyphs.Length];
        for (int i = 0; i < glyphs.Length; i++)
        {
            numbers[i] = glyphs[i].Glyph;
            places[i] = new SKPoint((glyphs[i].X - glyphs[i].Y * _draw.SkewX) * size, -glyphs[i].Y * size);
        }

        var ink = FindInk(numbers, places);
        if (ink.Width <= 0 || ink.Height <= 0)
        {
            width = height = left = top = 0;
            return [];
        }

        left = (int)MathF.Floor(ink.Left) - Margin;
        top = (int)MathF.Ceiling(-ink.Top) + Margin;
        width = (int)MathF.Ceiling(ink.Right + shift) - left + Margin;
        height = (int)MathF.Ceiling(ink.Bottom) + top + Margin;

        byte[] coverage = new byte[width * height];
        fixed (byte* pixels = coverage)
        {
            var info = new SKImageInfo(width, height, SKColorType.Alpha8, SKAlphaType.Premul);
            using var surface = SKSurface.Create(info, (nint)pixels, width);
            using var text = SKTextBlob.CreatePositioned(MemoryMarshal.AsBytes<ushort>(numbers), SKTextEncoding.GlyphId, _draw, places);
            surface.Canvas.DrawText(text, shift - left, top, s_ink);
        }
        return coverage;
    }

    private SKRect FindInk(ushort[] glyphs, SKPoint[] places)
    {
        _draw.GetGlyphWidths(glyphs, out var bounds, s_ink);
        var ink = SKRect.Empty;
        for (int i = 0; i < bounds.Length; i++)
        {
            bounds[i].Offset(places[i]);
            ink = i == 0 ? bounds[i] : SKRect.Union(ink, bounds[i]);
        }
        return ink;
    }

    public void Dispose()
    {
        _placer?.Dispose();
        _measure.Dispose();
        _draw.Dispose();
        _typeface.Dispose();
    }
}
