using System.Numerics;

namespace Engine.Navigation;

/// <summary>Geometry on the map, seen from above: x to the right, z up the page.</summary>
internal static class Flat
{
    public static Vector2 Of(Vector3 v) => new(v.X, v.Z);

    /// <summary>Above 0 when b lies to the left of a.</summary>
    public static float Cross(Vector2 a, Vector2 b) => a.X * b.Y - a.Y * b.X;

    /// <summary>Above 0 when c lies to the left of the way from a to b.</summary>
    public static float Side(Vector3 a, Vector3 b, Vector3 c) => (b.X - a.X) * (c.Z - a.Z) - (b.Z - a.Z) * (c.X - a.X);

    /// <summary>How far along a segment, 0 to 1, the nearest place to p is.</summary>
    public static float Along(Vector2 a, Vector2 b, Vector2 p)
    {
        Vector2 way = b - a;
        float length = way.LengthSquared();
        return length < 1e-12f ? 0 : Math.Clamp(Vector2.Dot(p - a, way) / length, 0, 1);
    }
}
