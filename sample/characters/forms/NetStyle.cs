using System.Numerics;

namespace Sample.Characters;

/// <summary>Settings for making a surface from a grid of points.</summary>
public readonly record struct NetStyle
{
    /// <summary>True when each row is a closed ring.</summary>
    public bool IsClosed { get; init; }

    /// <summary>A point behind the surface. Without it, the centre of the grid is used.</summary>
    public Vector3? Inside { get; init; }

    public bool IsInsideOut { get; init; }

    /// <summary>The paint of the back, for cloth that is visible from both sides.</summary>
    public Paint? Lining { get; init; }

    /// <summary>Returns normals that replace the calculated ones, so that several grids are lit like one shape.</summary>
    public Func<Vector3, Vector3>? Normal { get; init; }

    /// <summary>Returns the position in the texture of the eyes for a row and column.</summary>
    public Func<int, int, Vector2>? Uv { get; init; }
}
