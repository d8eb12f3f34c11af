using System.Numerics;

namespace Sample.Characters;

/// <summary>How a net of points becomes a surface.</summary>
public readonly record struct NetStyle
{
    /// <summary>Each row is a ring.</summary>
    public bool IsClosed { get; init; }

    /// <summary>A point behind the surface. Without one, the middle of the net counts.</summary>
    public Vector3? Inside { get; init; }

    public bool IsInsideOut { get; init; }

    /// <summary>The paint of the back, for cloth that is seen from both sides.</summary>
    public Paint? Lining { get; init; }

    /// <summary>Normals to use in place of the net's own, so that several nets are lit as one form.</summary>
    public Func<Vector3, Vector3>? Normal { get; init; }

    /// <summary>The place in the picture of the eyes, by row and column.</summary>
    public Func<int, int, Vector2>? Uv { get; init; }
}
