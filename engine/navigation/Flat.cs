using System.Numerics;

namespace Engine.Navigation;

/// <summary>Calculations in the horizontal plane. Seen from above, x points to the right and z upwards.</summary>
internal static class Flat
{
    public static Vector2 Of(Vector3 v) => new(v.X, v.Z);

    /// <summary>Positive when b is to the left of a.</summary>
    public static float Cross(Vector2 a, Vector2 b) => a.X * b.Y - a.Y * b.X;

    /// <summary>Positive when c is to the left of the line from a to b.</summary>
    public static float Side(Vector3 a, Vector3 b, Vector3 c) => (b.X - a.X) * (c.Z - a.Z) - (b.Z - a.Z) * (c.X - a.X);

    /// <summary>The position of the point on the segment that is nearest to p, from 0 at a to 1 at b.</summary>
    public static float Along(Vector2 a, Vector2 b, Vector2 p)
    {
        Vector2 way = b - a;
        float length = way.LengthSquared();
        return length < 1e-12f ? 0 : Math.Clamp(Vector2.Dot(p - a, way) / length, 0, 1);
    }
}
