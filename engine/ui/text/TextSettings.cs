using System.Numerics;

namespace Engine.UI;

public enum HorizontalOverflow { Wrap, Overflow }

public enum VerticalOverflow { Truncate, Overflow }

[Flags]
public enum FontStyle { Normal = 0, Bold = 1, Italic = 2, BoldAndItalic = 3 }

/// <summary>The position of a text in its rectangle, row by row from the upper left. Layouts calculate with this order.</summary>
public enum TextAlignment
{
    UpperLeft, UpperCenter, UpperRight,
    MiddleLeft, MiddleCenter, MiddleRight,
    LowerLeft, LowerCenter, LowerRight,
}

/// <summary>All settings that affect the layout of a text. Lengths are in canvas units.</summary>
public record struct TextSettings
{
    public Font? Font;

    /// <summary>The available space.</summary>
    public Vector2 Extents;

    /// <summary>The point of the available space that has the coordinates (0, 0).</summary>
    public Vector2 Pivot;
    public int FontSize;
    public FontStyle Style;
    public Color32 Color;
    public TextAlignment Alignment;
    public HorizontalOverflow HorizontalOverflow;
    public VerticalOverflow VerticalOverflow;

    /// <summary>A factor for the line height.</summary>
    public float LineSpacing;
    public bool RichText;

    /// <summary>Uses the largest size between <see cref="SmallestSize"/> and <see cref="LargestSize"/> at which the whole text fits.</summary>
    public bool BestFit;
    public int SmallestSize;
    public int LargestSize;

    /// <summary>Screen pixels per unit. This only affects how finely the glyphs are drawn, not their positions.</summary>
    public float Scale;
}
