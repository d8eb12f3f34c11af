using System.Numerics;
using System.Runtime.Intrinsics;

namespace Engine.Physics;

/// <summary>A moving point with a reach to all sides, prepared for testing four boxes at once.</summary>
internal readonly struct SweepLine
{
    // A direction of exactly zero would divide to infinity and lose boxes that the line only touches.
    private const float SmallestDirection = 1e-15f;

    public readonly Vector128<float> InverseX, InverseY, InverseZ;
    public readonly Vector128<float> NearX, NearY, NearZ;
    public readonly Vector128<float> FarX, FarY, FarZ;

    /// <summary>Which of the six box sides the line meets first on each axis, counted min x, y, z, max x, y, z.</summary>
    public readonly (int X, int Y, int Z) NearSides;

    public SweepLine(Vector3 origin, Vector3 direction, Vector3 reach)
    {
        // The boxes have no margin. Without this one, rounding could let a line along the border of a box miss it.
        reach += new Vector3(1e-5f) + Vector3.Abs(origin) * 1e-6f;

        (InverseX, NearX, FarX, bool backX) = Axis(origin.X, direction.X, reach.X);
        (InverseY, NearY, FarY, bool backY) = Axis(origin.Y, direction.Y, reach.Y);
        (InverseZ, NearZ, FarZ, bool backZ) = Axis(origin.Z, direction.Z, reach.Z);
        NearSides = (backX ? 3 : 0, backY ? 4 : 1, backZ ? 5 : 2);
    }

    private static (Vector128<float> Inverse, Vector128<float> Near, Vector128<float> Far, bool Backwards) Axis(float origin, float direction, float reach)
    {
        bool backwards = direction < 0;
        if (MathF.Abs(direction) < SmallestDirection)
            direction = backwards ? -SmallestDirection : SmallestDirection;

        float ahead = backwards ? -reach : reach;
        return (Vector128.Create(1 / direction), Vector128.Create(origin + ahead), Vector128.Create(origin - ahead), backwards);
    }
}
