using System.Numerics;

namespace Engine.Physics;

/// <summary>
/// Tests a moving box against another convex shape with the separating axis method. The box starts at the origin. Each tested axis narrows the time
/// during which the shapes touch. Without movement, it tests whether they touch now.
/// </summary>
internal struct AxisSweep(Vector3 half, Vector3 direction)
{
    public float Enter = float.NegativeInfinity;
    public float Leave = float.PositiveInfinity;

    /// <summary>The side of the other shape that is hit. It points against the movement.</summary>
    public Vector3 Normal;

    /// <summary>Tests another axis. Returns false when the shapes never touch.</summary>
    public bool Narrow(Vector3 axis, float otherMin, float otherMax)
    {
        float length = axis.LengthSquared();
        if (length < 1e-10f)
            return true;

        float reach = Vector3.Dot(half, Vector3.Abs(axis)), speed = Vector3.Dot(direction, axis);
        if (speed * speed < 1e-12f * length)
            return otherMin <= reach && otherMax >= -reach;

        float first = (otherMin - reach) / speed, last = (otherMax + reach) / speed;
        if (speed < 0)
            (first, last) = (last, first);
        if (first > Enter)
        {
            Enter = first;
            Normal = speed > 0 ? -axis : axis;
        }
        Leave = MathF.Min(Leave, last);
        return Enter <= Leave && Leave >= 0;
    }

    public static bool Triangle(Vector3 half, Vector3 direction, Vector3 a, Vector3 b, Vector3 c, out AxisSweep sweep)
    {
        sweep = new AxisSweep(half, direction);
        Vector3 ab = b - a, bc = c - b, ca = a - c;
        if (!sweep.NarrowTriangle(Vector3.UnitX, a, b, c) || !sweep.NarrowTriangle(Vector3.UnitY, a, b, c)
            || !sweep.NarrowTriangle(Vector3.UnitZ, a, b, c) || !sweep.NarrowTriangle(Vector3.Cross(ab, bc), a, b, c))
            return false;

        for (int axis = 0; axis < 3; axis++)
        {
            Vector3 unit = default;
            unit[axis] = 1;
            if (!sweep.NarrowTriangle(Vector3.Cross(unit, ab), a, b, c) || !sweep.NarrowTriangle(Vector3.Cross(unit, bc), a, b, c)
                || !sweep.NarrowTriangle(Vector3.Cross(unit, ca), a, b, c))
                return false;
        }
        return true;
    }

    private bool NarrowTriangle(Vector3 axis, Vector3 a, Vector3 b, Vector3 c)
    {
        float x = Vector3.Dot(axis, a), y = Vector3.Dot(axis, b), z = Vector3.Dot(axis, c);
        return Narrow(axis, MathF.Min(x, MathF.Min(y, z)), MathF.Max(x, MathF.Max(y, z)));
    }

    public static bool Box(Vector3 half, Vector3 direction, Vector3 centre, Quaternion rotation, Vector3 otherHalf, out AxisSweep sweep)
    {
        sweep = new AxisSweep(half, direction);
        Matrix4x4 turn = Matrix4x4.CreateFromQuaternion(rotation);
        Vector3 right = new(turn.M11, turn.M12, turn.M13), up = new(turn.M21, turn.M22, turn.M23), forward = new(turn.M31, turn.M32, turn.M33);
        Vector3 x = right * otherHalf.X, y = up * otherHalf.Y, z = forward * otherHalf.Z;

        ReadOnlySpan<Vector3> own = [Vector3.UnitX, Vector3.UnitY, Vector3.UnitZ];
        ReadOnlySpan<Vector3> other = [right, up, forward];
        foreach (Vector3 axis in own)
            if (!sweep.NarrowBox(axis, centre, x, y, z))
                return false;
        foreach (Vector3 axis in other)
            if (!sweep.NarrowBox(axis, centre, x, y, z))
                return false;
        foreach (Vector3 a in own)
            foreach (Vector3 b in other)
                if (!sweep.NarrowBox(Vector3.Cross(a, b), centre, x, y, z))
                    return false;
        return true;
    }

    private bool NarrowBox(Vector3 axis, Vector3 centre, Vector3 x, Vector3 y, Vector3 z)
    {
        float middle = Vector3.Dot(axis, centre);
        float reach = MathF.Abs(Vector3.Dot(axis, x)) + MathF.Abs(Vector3.Dot(axis, y)) + MathF.Abs(Vector3.Dot(axis, z));
        return Narrow(axis, middle - reach, middle + reach);
    }
}
