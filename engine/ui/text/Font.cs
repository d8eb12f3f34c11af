using Engine.Pictures;
using Engine.Rendering;

namespace Engine.UI;

/// <summary>
/// A font. It consists of one or more font faces, which are searched in order for each character, and a texture with all glyphs that were drawn so
/// far. The texture grows, and when it is full it is cleared. Labels then rebuild their meshes.
/// </summary>
public sealed partial class Font : Asset
{
    /// <summary>The greatest line height, in font sizes. Some faces ask for much more.</summary>
    private const float HighestLine = 1.2f;
    private const float LargestPixelSize = 200;

    /// <summary>The first of the characters that are as wide as high, such as Chinese ones.</summary>
    internal const int FirstFullWidth = 0x2e80;

    private readonly List<FontFace> _faces = [];
    private readonly List<FontFace> _boldFaces = [];
    private readonly List<FontSource> _sources = [];
    private readonly CharacterTable<GlyphSource> _regular = new();
    private readonly CharacterTable<GlyphSource> _bold = new();
    private readonly Dictionary<(int QuarterPixels, FontStyle Style), SizedGlyphs> _sizes = [];

    /// <summary>Called when the glyphs of a font have moved in its texture, so that meshes with the old texture coordinates are wrong.</summary>
    public static event Action<Font>? TextureRebuilt;

    /// <summary>The font for labels that have none set.</summary>
    public static Font? Default { get; set; }

    public Font(string name) : base(name)
    {
        Atlas = new GlyphAtlas(name);
        Atlas.Rebuilt += OnAtlasRebuilt;
    }

    internal GlyphAtlas Atlas { get; }

    /// <summary>Where the faces were read from. Needed to store the font.</summary>
    internal IReadOnlyList<FontSource> Sources => _sources;

    /// <summary>The texture with all glyphs that were drawn so far.</summary>
    public Texture2D Texture => Atlas.Texture;

    /// <summary>The distance from the base line to the top of a line, in font sizes.</summary>
    public float Ascent { get; private set; } = 0.9f;

    /// <summary>The distance from the base line to the bottom of a line, in font sizes.</summary>
    public float Descent { get; private set; } = 0.25f;

    /// <summary>Adds a face from a font file. Some files contain several faces; the index selects one.</summary>
    /// <returns>False if the file can't be read as a font.</returns>
    public bool AddFace(string path, int index = 0, bool bold = false) => AddFace(FontFace.Read(path, index), new FontSource(path, [], index, bold));

    public bool AddFace(ReadOnlySpan<byte> file, int index = 0, bool bold = false) => AddFace(FontFace.Read(file, index), new FontSource("", file.ToArray(), index, bold));

    /// <summary>Frees the memory of all drawn glyphs. Labels that still use the font draw the ones they need again.</summary>
    public void Unload() => Atlas.Reset();

    private bool AddFace(FontFace? face, FontSource source)
    {
        if (face == null)
            return false;

        _sources.Add(source);
        (source.IsBold ? _boldFaces : _faces).Add(face);
        if (!source.IsBold && _faces.Count == 1)
            TakeMetrics(face);
        _regular.Clear();
        _bold.Clear();
        ForgetLetters();
        ForgetGlyphs();
        return true;
    }

    private void TakeMetrics(FontFace face)
    {
        float part = Math.Min(1, HighestLine / (face.Ascent + face.Descent));
        Ascent = face.Ascent * part;
        Descent = face.Descent * part;
    }

    private bool HasBold(FontStyle style) => (style & FontStyle.Bold) != 0 && _boldFaces.Count > 0;

    /// <summary>The width of a character, or of a letter that <see cref="FindLetter"/> has returned, in font sizes.</summary>
    internal float Advance(int character, FontStyle style) => character < 0 ? _placedLetters[-character - 1].Advance : FindGlyph(character, style).Advance;

    /// <summary>Returns which face has the character. If none has it, the result contains the width of the box that is drawn instead.</summary>
    internal GlyphSource FindGlyph(int codePoint, FontStyle style)
    {
        bool bold = HasBold(style);
        ref GlyphSource known = ref (bold ? _bold : _regular)[codePoint];
        if (!known.IsKnown && HasNoWidth(codePoint))
            known = new GlyphSource { Face = GlyphSource.Missing, IsKnown = true };
        else if (!known.IsKnown)
            known = bold ? Search(_boldFaces, codePoint, _faces.Count) ?? SearchRegular(codePoint) : SearchRegular(codePoint);
        return known;
    }

    private GlyphSource SearchRegular(int codePoint)
        => Search(_faces, codePoint, 0) ?? new GlyphSource { Face = GlyphSource.Missing, Advance = codePoint >= FirstFullWidth ? 1 : 0.6f, IsKnown = true };

    private static GlyphSource? Search(List<FontFace> faces, int codePoint, int firstNumber)
    {
        for (int i = 0; i < faces.Count; i++)
            if (faces[i].FindGlyph(codePoint) is > 0 and var glyph)
                return new GlyphSource { Face = (byte)(firstNumber + i), Glyph = glyph, Advance = faces[i].Advance(glyph), IsKnown = true };
        return null;
    }

    /// <summary>Returns the glyphs for a size in pixels. Sizes are rounded to quarters of a pixel.</summary>
    internal SizedGlyphs OfSize(float pixelSize, FontStyle style)
    {
        int quarters = (int)MathF.Round(Math.Clamp(pixelSize, 1, LargestPixelSize) * 4);
        if (!_sizes.TryGetValue((quarters, style), out var found))
            _sizes[(quarters, style)] = found = new SizedGlyphs(this, quarters / 4f, style);
        return found;
    }

    internal GlyphImage Draw(int character, float pixelSize, FontStyle style, float shift)
    {
        if (character < 0)
            return Draw(_placedLetters[-character - 1].Face, _placedLetters[-character - 1].Glyphs, pixelSize, style, shift);
        var source = FindGlyph(character, style);
        if (source.Face == GlyphSource.Missing)
            return source.Advance == 0 ? new GlyphImage { IsKnown = true } : DrawBox(source.Advance * pixelSize, pixelSize);
        return Draw(source.Face < _faces.Count ? _faces[source.Face] : _boldFaces[source.Face - _faces.Count], [new PlacedGlyph(source.Glyph)], pixelSize, style, shift);
    }

    private GlyphImage Draw(FontFace face, ReadOnlySpan<PlacedGlyph> glyphs, float pixelSize, FontStyle style, float shift)
    {
        int shrink = Atlas.Shrink;
        byte[] coverage = face.Draw(glyphs, pixelSize / shrink, (style & FontStyle.Bold) != 0, (style & FontStyle.Italic) != 0, shift / shrink,
            out int width, out int height, out int left, out int top);
        return Store(coverage, width, height, left, top) with { Shrink = (byte)shrink };
    }

    /// <summary>
    /// Control characters, joiners, direction marks and variation selectors only affect other characters. They aren't drawn, even if a face has a
    /// glyph for them.
    /// </summary>
    internal static bool HasNoWidth(int codePoint) => codePoint
        is < 0x20 or (>= 0x7f and <= 0x9f) or 0xad or 0x34f or 0x61c or (>= 0x180b and <= 0x180e) or (>= 0x200b and <= 0x200f)
        or (>= 0x2028 and <= 0x202e) or (>= 0x2060 and <= 0x206f) or (>= 0xfe00 and <= 0xfe0f) or 0xfeff or (>= 0xfff9 and <= 0xfffb)
        or (>= 0xe0000 and <= 0xe0fff);

    // Draws an empty box for a character that no face has.
    private GlyphImage DrawBox(float advance, float pixelSize)
    {
        int line = Math.Max(1, (int)(pixelSize / 16));
        int width = Math.Max(4, (int)(advance * 0.8f));
        int height = Math.Max(5, (int)(pixelSize * 0.75f));
        byte[] coverage = new byte[width * height];
        for (int y = 0; y < height; y++)
            for (int x = 0; x < width; x++)
                if (x < line || y < line || x >= width - line || y >= height - line)
                    coverage[y * width + x] = 255;
        return Store(coverage, width, height, (int)(advance * 0.1f), height);
    }

    private GlyphImage Store(byte[] coverage, int width, int height, int left, int top)
    {
        if (coverage.Length == 0)
            return new GlyphImage { IsKnown = true };
        var (x, y) = Atlas.Add(coverage, width, height);
        return new GlyphImage
        {
            X = (short)x,
            Y = (short)y,
            Width = (short)width,
            Height = (short)height,
            Left = (short)left,
            Top = (short)top,
            Shrink = 1,
            IsKnown = true,
        };
    }

    private void OnAtlasRebuilt(bool emptied)
    {
        if (emptied)
            ForgetGlyphs();
        TextureRebuilt?.Invoke(this);
    }

    private void ForgetGlyphs()
    {
        foreach (var size in _sizes.Values)
            size.Forget();
    }

    protected override void OnDestroyed()
    {
        foreach (var face in _faces)
            face.Dispose();
        foreach (var face in _boldFaces)
            face.Dispose();
        Atlas.Dispose();
    }
}
