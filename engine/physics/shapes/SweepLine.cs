using System.Numerics;
using System.Runtime.Intrinsics;

namespace Engine.Physics;

/// <summary>The movement of a box along a line, prepared for testing against four boxes at once.</summary>
internal readonly struct SweepLine
{
    // A direction of exactly zero would cause a division by zero, and boxes that the line only touches would be missed.
    private const float SmallestDirection = 1e-15f;

    public readonly Vector128<float> InverseX, InverseY, InverseZ;
    public readonly Vector128<float> NearX, NearY, NearZ;
    public readonly Vector128<float> FarX, FarY, FarZ;

    /// <summary>
    /// The side of the boxes that the line reaches first on each axis. The sides are numbered min x, min y, min z, max x, max y, max z.
    /// </summary>
    public readonly (int X, int Y, int Z) NearSides;

    public SweepLine(Vector3 origin, Vector3 direction, Vector3 reach)
    {
        // Adds a small margin. Otherwise a line along the edge of a box could miss it because of rounding errors.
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
