using System.Numerics;

namespace Engine.Navigation;

/// <summary>A convex piece of walkable ground, with its connections to other pieces.</summary>
internal sealed class NavPolygon
{
    /// <summary>In counterclockwise order as seen from above, so that the inside is always on the left.</summary>
    public readonly Vector3[] Corners;
    public readonly int Area;
    public readonly Vector2 Min, Max;

    private readonly NavHeights? _heights;
    private readonly Vector3 _slope;

    /// <summary>Sorted by edge and by the position on the edge.</summary>
    public readonly List<NavPortal> Portals = [];

    /// <summary>Temporary data of the path search. It is only valid when <see cref="Search"/> is the number of the current search.</summary>
    public int Search;
    public float Cost, Estimate;
    public Vector3 Entry;
    public NavView View;
    public NavPolygon? From;
    public int FromPortal;
    public int HeapPlace;

    /// <summary>The number of the last search over neighbouring polygons that has visited this one.</summary>
    public int Flood;

    /// <summary>The number of the island that it is known to belong to. It may be out of date.</summary>
    public int Island;

    public NavPolygon(Vector3[] corners, int area, NavHeights? heights)
    {
        (Corners, Area, _heights) = (corners, area, heights);
        Min = new Vector2(float.MaxValue);
        Max = new Vector2(float.MinValue);
        foreach (Vector3 corner in corners)
        {
            Min = Vector2.Min(Min, Flat.Of(corner));
            Max = Vector2.Max(Max, Flat.Of(corner));
        }
        _slope = heights == null ? PlaneThrough(corners) : default;
    }

    public NavHeights? Heights => _heights;

    public float HeightAt(float x, float z) => _heights?.At(x, z) ?? _slope.X * x + _slope.Y * z + _slope.Z;

    /// <summary>The area in square metres, as seen from above.</summary>
    public float SurfaceSize
    {
        get
        {
            float doubled = 0;
            for (int i = 2; i < Corners.Length; i++)
                doubled += Flat.Side(Corners[0], Corners[i - 1], Corners[i]);
            return MathF.Abs(doubled) / 2;
        }
    }

    public bool Allows(int areas) => (areas & 1 << Area) != 0;

    /// <summary>Has a small tolerance, so that there are no gaps between neighbouring polygons.</summary>
    public bool Contains(float x, float z)
    {
        const float Tolerance = 2e-5f;
        if (x < Min.X - Tolerance || x > Max.X + Tolerance || z < Min.Y - Tolerance || z > Max.Y + Tolerance)
            return false;

        var point = new Vector3(x, 0, z);
        Vector3 last = Corners[^1];
        foreach (Vector3 corner in Corners)
        {
            float side = Flat.Side(last, corner, point);
            if (side < 0 && side * side > Tolerance * Tolerance * Vector2.DistanceSquared(Flat.Of(last), Flat.Of(corner)))
                return false;
            last = corner;
        }
        return true;
    }

    /// <summary>The point on the polygon's edge that is nearest to a position outside, as seen from above.</summary>
    public Vector3 NearestOnRim(Vector3 spot)
    {
        Vector2 p = Flat.Of(spot), best = default;
        float nearest = float.MaxValue;
        for (int i = 0; i < Corners.Length; i++)
        {
            Vector2 a = Flat.Of(Corners[i]), b = Flat.Of(Corners[(i + 1) % Corners.Length]);
            Vector2 at = Vector2.Lerp(a, b, Flat.Along(a, b, p));
            float distance = Vector2.DistanceSquared(at, p);
            if (distance < nearest)
                (nearest, best) = (distance, at);
        }
        return new Vector3(best.X, HeightAt(best.X, best.Y), best.Y);
    }

    // The result describes the plane by the formula height = X * x + Y * z + Z.
    private static Vector3 PlaneThrough(Vector3[] corners)
    {
        Vector3 normal = default, middle = default;
        for (int i = 0; i < corners.Length; i++)
        {
            Vector3 a = corners[i] - corners[0], b = corners[(i + 1) % corners.Length] - corners[0];
            normal += Vector3.Cross(b, a);
            middle += corners[i] / corners.Length;
        }
        if (MathF.Abs(normal.Y) < 1e-9f)
            return new Vector3(0, 0, middle.Y);

        float x = -normal.X / normal.Y, z = -normal.Z / normal.Y;
        return new Vector3(x, z, middle.Y - x * middle.X - z * middle.Z);
    }
}

/// <summary>
/// The part of an edge through which one polygon is connected to another. Left and right are as seen when going through it. A leap doesn't belong to
/// an edge; it goes from the left point to the right one.
/// </summary>
internal readonly record struct NavPortal(NavPolygon To, int Edge, float Start, float End, Vector3 Left, Vector3 Right)
{
    public const int NoEdge = -1;

    public bool IsLeap => Edge == NoEdge;
}
