namespace Engine.UI;

/// <summary>In which way a filled image grows.</summary>
public enum FillMethod
{
    /// <summary>From the left, or from the right with <see cref="Image.FillOrigin"/> 1.</summary>
    Horizontal,

    /// <summary>From the bottom, or from the top with <see cref="Image.FillOrigin"/> 1.</summary>
    Vertical,

    /// <summary>A quarter turn around a corner. The origins 0 to 3 are lower left, upper left, upper right and lower right.</summary>
    Radial90,

    /// <summary>A half turn around the middle of an edge. The origins 0 to 3 are bottom, left, top and right.</summary>
    Radial180,

    /// <summary>A full turn around the middle. It starts at the bottom, right, top or left for the origins 0 to 3.</summary>
    Radial360,
}
