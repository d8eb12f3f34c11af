using System.Numerics;

namespace Engine;

/// <summary>
/// Rotations in the game's left-handed coordinate system. Yaw 0 looks along +Z and increases clockwise as seen from above; a positive pitch looks
/// down. Euler angles are in degrees and applied in the order z, x, y.
/// </summary>
public static class Rotations
{
    public static Quaternion FromEuler(float x, float y, float z)
        => Quaternion.CreateFromYawPitchRoll(Angles.ToRadians(y), Angles.ToRadians(x), Angles.ToRadians(z));

    public static Quaternion FromEuler(Vector3 degrees) => FromEuler(degrees.X, degrees.Y, degrees.Z);

    /// <summary>Each angle is between 0 and 360 degrees, excluding 360.</summary>
    public static Vector3 ToEuler(Quaternion q)
    {
        float square = q.LengthSquared();
        if (square < 1e-12f)
            return Vector3.Zero;
        q = Quaternion.Multiply(q, 1 / MathF.Sqrt(square));

        var forward = Vector3.Transform(Vector3.UnitZ, q);
        var right = Vector3.Transform(Vector3.UnitX, q);
        if (MathF.Abs(forward.Y) > 0.999999f)
        {
            // When looking straight up or down, yaw and roll rotate around the same axis. Everything is then counted as yaw.
            float turn = MathF.Atan2(-right.Z, right.X);
            return new Vector3(forward.Y > 0 ? 270 : 90, Angles.Positive(Angles.ToDegrees(turn)), 0);
        }

        var up = Vector3.Transform(Vector3.UnitY, q);
        float pitch = MathF.Atan2(-forward.Y, MathF.Sqrt(forward.X * forward.X + forward.Z * forward.Z));
        float yaw = MathF.Atan2(forward.X, forward.Z);
        float roll = MathF.Atan2(right.Y, up.Y);
        return new Vector3(
            Angles.Positive(Angles.ToDegrees(pitch)),
            Angles.Positive(Angles.ToDegrees(yaw)),
            Angles.Positive(Angles.ToDegrees(roll)));
    }

    /// <summary>
    /// The rotation that turns +Z to the forward direction and +Y as close to the up direction as possible. No rotation for a zero vector.
    /// </summary>
    public static Quaternion Look(Vector3 forward, Vector3 up)
    {
        var z = forward.Normalized();
        if (z == Vector3.Zero)
            return Quaternion.Identity;

        var x = Vector3.Cross(up, z).Normalized();
        if (x == Vector3.Zero)
            x = Vector3.Cross(MathF.Abs(z.Y) > 0.9f ? -Vector3.UnitZ * MathF.Sign(z.Y) : Vector3.UnitY, z).Normalized();
        var y = Vector3.Cross(z, x);
        return Quaternion.CreateFromRotationMatrix(new Matrix4x4(
            x.X, x.Y, x.Z, 0,
            y.X, y.Y, y.Z, 0,
            z.X, z.Y, z.Z, 0,
            0, 0, 0, 1));
    }

    public static Quaternion Look(Vector3 forward) => Look(forward, Vector3.UnitY);

    public static Quaternion About(Vector3 axis, float degrees)
    {
        var unit = axis.Normalized();
        return unit == Vector3.Zero ? Quaternion.Identity : Quaternion.CreateFromAxisAngle(unit, Angles.ToRadians(degrees));
    }

    /// <summary>The shortest rotation from one direction to another. Opposite horizontal directions are rotated around the vertical axis.</summary>
    public static Quaternion FromTo(Vector3 from, Vector3 to)
    {
        Vector3 a = from.Normalized(), b = to.Normalized();
        var axis = Vector3.Cross(a, b);
        float cosine = Vector3.Dot(a, b);
        if (axis.Normalized() != Vector3.Zero)
            return About(axis, Angles.ToDegrees(MathF.Atan2(axis.Length(), cosine)));
        return cosine >= 0 ? Quaternion.Identity : About(Vectors.ProjectOnPlane(MathF.Abs(a.Y) > 0.9f ? Vector3.UnitX : Vector3.UnitY, a), 180);
    }

    /// <summary>The opposite rotation. For a quaternion of zeros the result is also zeros, not NaN.</summary>
    public static Quaternion Inverse(Quaternion q) => q.LengthSquared() < 1e-12f ? default : Quaternion.Inverse(q);

    /// <summary>Normalises a quaternion. For a quaternion of zeros the result is no rotation.</summary>
    public static Quaternion Unit(Quaternion q) => q.LengthSquared() < 1e-12f ? Quaternion.Identity : Quaternion.Normalize(q);

    public static bool IsCloseTo(this Quaternion a, Quaternion b) => Quaternion.Dot(a, b) > 0.999999f;

    /// <summary>The angle between two rotations in degrees.</summary>
    public static float Angle(Quaternion a, Quaternion b)
    {
        float dot = MathF.Min(MathF.Abs(Quaternion.Dot(a, b)), 1);
        return dot > 0.999999f ? 0 : Angles.ToDegrees(MathF.Acos(dot) * 2);
    }

    public static Quaternion Slerp(Quaternion a, Quaternion b, float t) => Quaternion.Slerp(a, b, Math.Clamp(t, 0, 1));

    public static Quaternion Lerp(Quaternion a, Quaternion b, float t) => Quaternion.Lerp(a, b, Math.Clamp(t, 0, 1));
}
