namespace Engine.UI;

internal enum PieceKind : byte
{
    Glyph,
    Space,
    LineFeed,

    /// <summary>Space for a picture, which has its own size.</summary>
    Picture,
}

/// <summary>A character or picture of a text after its markup was removed, with its look.</summary>
internal struct TextPiece
{
    public PieceKind Kind;
    public FontStyle Style;
    public Color32 Color;
    public int SourceIndex;
    public int CodePoint;

    /// <summary>
    /// The character that is drawn. For a letter with marks it is what <see cref="Font.FindLetter"/> returns, and the marks themselves draw nothing.
    /// </summary>
    public int Drawn;

    /// <summary>0 uses the size of the whole text.</summary>
    public float OwnSize;

    /// <summary>The width in font sizes.</summary>
    public float Advance;
}
