using System.Numerics;

namespace Engine;

/// <summary>Vector functions for the game. Their tolerances are fixed because game code depends on them.</summary>
public static class Vectors
{
    /// <summary>The vector with length 1; zero when its length is 1e-5 or less.</summary>
    public static Vector3 Normalized(this Vector3 v)
    {
        float length = v.Length();
        return length > 1e-5f ? v / length : Vector3.Zero;
    }

    public static Vector2 Normalized(this Vector2 v)
    {
        float length = v.Length();
        return length > 1e-5f ? v / length : Vector2.Zero;
    }

    /// <summary>True when the squared distance is below 1e-10, which the game treats as equal.</summary>
    public static bool IsCloseTo(this Vector3 a, Vector3 b) => Vector3.DistanceSquared(a, b) < 1e-10f;

    public static bool IsCloseTo(this Vector2 a, Vector2 b) => Vector2.DistanceSquared(a, b) < 1e-10f;

    /// <summary>The angle between two vectors in degrees; 0 when the product of their lengths is below 1e-15.</summary>
    public static float Angle(Vector3 a, Vector3 b)
    {
        float lengths = MathF.Sqrt(a.LengthSquared() * b.LengthSquared());
        return lengths < 1e-15f ? 0 : Angles.ToDegrees(MathF.Acos(Math.Clamp(Vector3.Dot(a, b) / lengths, -1, 1)));
    }

    /// <summary>The angle with a sign. It is positive when the rotation from a to b is clockwise, looking against the axis.</summary>
    public static float SignedAngle(Vector3 a, Vector3 b, Vector3 axis)
    {
        float side = Vector3.Dot(axis, Vector3.Cross(a, b));
        return side < 0 ? -Angle(a, b) : Angle(a, b);
    }

    /// <summary>Moves towards a target by at most the given distance, but never beyond it.</summary>
    public static Vector3 MoveTowards(Vector3 from, Vector3 to, float maxDistance)
    {
        var way = to - from;
        float length = way.Length();
        return length <= maxDistance || length < float.Epsilon ? to : from + way / length * maxDistance;
    }

    /// <summary>The same direction with a limited length.</summary>
    public static Vector3 ClampLength(this Vector3 v, float most) => v.LengthSquared() > most * most ? v * (most / v.Length()) : v;

    public static Vector2 ClampLength(this Vector2 v, float most) => v.LengthSquared() > most * most ? v * (most / v.Length()) : v;

    /// <summary>Interpolates direction and length of two vectors. t is limited to 0 to 1.</summary>
    public static Vector3 Slerp(Vector3 from, Vector3 to, float t)
    {
        t = Math.Clamp(t, 0, 1);
        var start = from.Normalized();
        if (start == Vector3.Zero || to.Normalized() == Vector3.Zero)
            return Vector3.Lerp(from, to, t);
        var turn = Quaternion.Slerp(Quaternion.Identity, Rotations.FromTo(from, to), t);
        return Vector3.Transform(start, turn) * float.Lerp(from.Length(), to.Length(), t);
    }

    public static Vector3 ProjectOnPlane(Vector3 v, Vector3 normal)
    {
        float square = normal.LengthSquared();
        return square < float.Epsilon ? v : v - normal * (Vector3.Dot(v, normal) / square);
    }

    public static Vector3 WithX(this Vector3 v, float x) => new(x, v.Y, v.Z);
    public static Vector3 WithY(this Vector3 v, float y) => new(v.X, y, v.Z);
    public static Vector3 WithZ(this Vector3 v, float z) => new(v.X, v.Y, z);
    public static Vector2 XY(this Vector3 v) => new(v.X, v.Y);
    public static Vector2 XZ(this Vector3 v) => new(v.X, v.Z);

    public static bool IsFinite(this Vector3 v) => float.IsFinite(v.X) && float.IsFinite(v.Y) && float.IsFinite(v.Z);

    internal static Vector3 DivideOrZero(Vector3 a, Vector3 b)
        => new(b.X == 0 ? 0 : a.X / b.X, b.Y == 0 ? 0 : a.Y / b.Y, b.Z == 0 ? 0 : a.Z / b.Z);
}
