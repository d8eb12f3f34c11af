namespace Engine.UI;

internal enum PieceKind : byte
{
    Glyph,
    Space,
    LineFeed,

    /// <summary>Room for a picture, with a size of its own.</summary>
    Picture,
}

/// <summary>What the markup of a text leaves to lay out: one character or picture with its looks.</summary>
internal struct TextPiece
{
    public PieceKind Kind;
    public FontStyle Style;
    public Color32 Color;
    public int SourceIndex;
    public int CodePoint;

    /// <summary>0 for the size of the whole text.</summary>
    public float OwnSize;

    /// <summary>Width in font sizes.</summary>
    public float Advance;
}
