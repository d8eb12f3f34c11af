namespace Engine.UI;

/// <summary>
/// Lays out a text and creates the vertices for its glyphs. Each visible character or picture gets four vertices (upper left, upper right, lower
/// right, lower left). Spaces, tabs, line feeds and markup get none. All lengths are in canvas units.
/// </summary>
public sealed partial class TextGenerator
{
    // Allows for rounding errors, so that a text always fits into the size that was measured for it.
    private const float Tolerance = 0.02f;
    private const int MostAttempts = 4;

    private readonly TextMarkup _markup = new();
    private readonly List<TextPiece> _pieces = [];
    private readonly List<Line> _lines = [];
    private readonly List<TextLine> _shownLines = [];
    private UIVertex[] _vertices = [];
    private int _vertexCount;
    private string? _text;
    private TextSettings _settings;
    private int _atlasVersion;

    private struct Line
    {
        public int First;
        public int End;
        public int SourceStart;

        /// <summary>The width without spaces at the end.</summary>
        public float Width;
        public float Ascent;
        public float Descent;

        public readonly float Height => Ascent + Descent;
    }

    /// <summary>The corners of the glyphs. They may be changed until the next text is laid out.</summary>
    public Span<UIVertex> Vertices => _vertices.AsSpan(0, _vertexCount);

    public int VertexCount => _vertexCount;

    /// <summary>The lines that fit, at least one.</summary>
    public IReadOnlyList<TextLine> Lines => _shownLines;

    public int LineCount => _shownLines.Count;

    /// <summary>
    /// How many characters of the source text fit, including markup and spaces. If everything fits, this is the length of the text.
    /// </summary>
    public int VisibleCharacterCount { get; private set; }

    /// <summary>The font size that was used. With best fit it is the calculated size, otherwise that of the settings.</summary>
    public int BestFitSize { get; private set; }

    /// <summary>Makes the next call calculate the layout again, even if text and settings are the same.</summary>
    public void Invalidate() => _text = null;

    /// <summary>Lays out a text. If text and settings haven't changed since the last call, nothing is calculated.</summary>
    /// <returns>False without a font. Then nothing is drawn.</returns>
    public bool Populate(string text, in TextSettings settings)
    {
        if (settings.Font.OrNull() is not { } font)
        {
            Invalidate();
            _vertexCount = 0;
            _lines.Clear();
            _shownLines.Clear();
            VisibleCharacterCount = 0;
            return false;
        }
        if (_text == text && _settings == settings && _atlasVersion == font.Atlas.Version)
            return true;

        _text = text;
        _settings = settings;
        ReadPieces(text, settings);
        BestFitSize = settings.BestFit ? FindBestSize(settings) : settings.FontSize;
        BreakLines(BestFitSize, settings.HorizontalOverflow == HorizontalOverflow.Wrap ? settings.Extents.X : float.PositiveInfinity);
        PlaceLines();

        // Drawing new glyphs may move the others in the font's texture, or delete them. Then the vertices are built again.
        int attempts = 0;
        do
        {
            _atlasVersion = font.Atlas.Version;
            BuildVertices(font);
        }
        while (_atlasVersion != font.Atlas.Version && ++attempts < MostAttempts);
        return true;
    }

    /// <summary>Returns the width of the longest line without line wrapping.</summary>
    public float GetPreferredWidth(string text, in TextSettings settings)
    {
        if (!Measure(text, settings, float.PositiveInfinity))
            return 0;
        float width = 0;
        foreach (var line in _lines)
            width = Math.Max(width, line.Width);
        return width;
    }

    /// <summary>Returns the height of all lines when the text wraps at the given width.</summary>
    public float GetPreferredHeight(string text, in TextSettings settings)
        => Measure(text, settings, settings.HorizontalOverflow == HorizontalOverflow.Wrap ? settings.Extents.X : float.PositiveInfinity) ? TotalHeight() : 0;

    /// <summary>Lists the index in the text for each character and picture that would be drawn if there were enough space.</summary>
    public void FindGlyphSources(string text, in TextSettings settings, List<int> into)
    {
        Invalidate();
        _vertexCount = 0;
        ReadPieces(text, settings);
        into.Clear();
        foreach (var piece in _pieces)
            if (piece.Kind is PieceKind.Glyph or PieceKind.Picture)
                into.Add(piece.SourceIndex);
    }

    private void ReadPieces(string text, in TextSettings settings)
    {
        _markup.Read(text, settings, _pieces);
        _marksWords = text.Contains(ZeroWidthSpace);
    }

    private bool Measure(string text, in TextSettings settings, float width)
    {
        Invalidate();
        _vertexCount = 0;
        if (string.IsNullOrEmpty(text) || !settings.Font.IsAlive())
            return false;
        _settings = settings;
        ReadPieces(text, settings);
        BreakLines(settings.FontSize, width);
        return true;
    }

    private float TotalHeight()
    {
        float height = 0;
        for (int i = 0; i < _lines.Count; i++)
            height += i + 1 < _lines.Count ? Step(_lines[i]) : _lines[i].Height;
        return height;
    }

    private float Step(in Line line) => line.Height * _settings.LineSpacing;

    private int FindBestSize(in TextSettings settings)
    {
        int low = Math.Max(1, settings.SmallestSize);
        int high = Math.Max(low, settings.LargestSize);
        while (low < high)
        {
            int middle = (low + high + 1) / 2;
            if (Fits(middle, settings))
                low = middle;
            else
                high = middle - 1;
        }
        return low;
    }

    private bool Fits(int size, in TextSettings settings)
    {
        bool wraps = settings.HorizontalOverflow == HorizontalOverflow.Wrap;
        bool wordsWhole = BreakLines(size, wraps ? settings.Extents.X : float.PositiveInfinity);
        return wordsWhole && (settings.VerticalOverflow == VerticalOverflow.Overflow || TotalHeight() <= settings.Extents.Y + Tolerance);
    }
}
