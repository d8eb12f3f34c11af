using System.Numerics;

namespace Engine.Physics;

/// <summary>The twelve triangles of a box, for tests that only work with triangles.</summary>
internal static class BoxFaces
{
    // The corners of the triangles, clockwise as seen from outside. In a corner's number, bit 0 stands for +x, bit 1 for +y and bit 2 for +z.
    private static readonly byte[] s_corners =
    [
        0, 2, 3, 0, 3, 1, /* −z */ 4, 5, 7, 4, 7, 6, /* +z */
        0, 1, 5, 0, 5, 4, /* −y */ 2, 6, 7, 2, 7, 3, /* +y */
        0, 4, 6, 0, 6, 2, /* −x */ 1, 3, 7, 1, 7, 5, /* +x */
    ];

    public const int Count = 12;

    public static void Get(in PlacedShape box, int face, out Vector3 a, out Vector3 b, out Vector3 c)
    {
        a = Corner(in box, s_corners[face * 3]);
        b = Corner(in box, s_corners[face * 3 + 1]);
        c = Corner(in box, s_corners[face * 3 + 2]);
    }

    private static Vector3 Corner(in PlacedShape box, int corner)
    {
        Vector3 sign = new((corner & 1) != 0 ? 1 : -1, (corner & 2) != 0 ? 1 : -1, (corner & 4) != 0 ? 1 : -1);
        return box.Position + Vector3.Transform(sign * box.Size, box.Rotation);
    }

    /// <summary>Moves a capsule against the box.</summary>
    public static bool Sweep(in PlacedShape box, Vector3 centre, Vector3 direction, Vector3 axis, float radius, ref float length, out Vector3 normal)
    {
        normal = default;
        bool hit = false;
        for (int face = 0; face < Count; face++)
        {
            Get(in box, face, out Vector3 a, out Vector3 b, out Vector3 c);
            Vector3 side = Vector3.Cross(b - a, c - a);
            if (side.LengthSquared() < 1e-16f)
                continue;
            if (CapsuleSweep.Triangle(centre, direction, axis, radius, a, b, c, Vector3.Normalize(side), ref length, out Vector3 contact))
            {
                normal = contact;
                hit = true;
            }
        }
        return hit;
    }
}
