namespace Engine.UI;

/// <summary>How a filled image grows.</summary>
public enum FillMethod
{
    /// <summary>From the left; with origin 1 from the right.</summary>
    Horizontal,

    /// <summary>From below; with origin 1 from above.</summary>
    Vertical,

    /// <summary>A quarter turn about a corner: lower left, upper left, upper right, lower right.</summary>
    Radial90,

    /// <summary>Half a turn about the middle of an edge: bottom, left, top, right.</summary>
    Radial180,

    /// <summary>A whole turn about the middle, beginning at the bottom, right, top or left.</summary>
    Radial360,
}
