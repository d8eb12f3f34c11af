using System.Numerics;

namespace Engine.UI;

public enum HorizontalOverflow { Wrap, Overflow }

public enum VerticalOverflow { Truncate, Overflow }

[Flags]
public enum FontStyle { Normal = 0, Bold = 1, Italic = 2, BoldAndItalic = 3 }

/// <summary>Where text stands in its rectangle, row by row from the upper left.</summary>
public enum TextAlignment
{
    UpperLeft, UpperCenter, UpperRight,
    MiddleLeft, MiddleCenter, MiddleRight,
    LowerLeft, LowerCenter, LowerRight,
}

/// <summary>Everything that decides how a text is laid out. Lengths are canvas units.</summary>
public record struct TextSettings
{
    public Font? Font;

    /// <summary>The room for the text.</summary>
    public Vector2 Extents;

    /// <summary>The point of the room that becomes (0, 0).</summary>
    public Vector2 Pivot;
    public int FontSize;
    public FontStyle Style;
    public Color32 Color;
    public TextAlignment Alignment;
    public HorizontalOverflow HorizontalOverflow;
    public VerticalOverflow VerticalOverflow;

    /// <summary>Factor on the height of a line.</summary>
    public float LineSpacing;
    public bool RichText;

    /// <summary>Choose the largest size between the smallest and the largest one at which all of the text fits.</summary>
    public bool BestFit;
    public int SmallestSize;
    public int LargestSize;

    /// <summary>Pixels of the screen for one unit. Decides how fine the glyphs are drawn, never where they stand.</summary>
    public float Scale;
}
