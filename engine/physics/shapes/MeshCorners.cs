using System.Numerics;
using System.Runtime.CompilerServices;

namespace Engine.Physics;

/// <summary>
/// Scales the corners of triangles for one collider. If the mesh is mirrored, two corners are swapped, so that the front side stays the same.
/// </summary>
internal readonly struct MeshCorners(Vector3 scale)
{
    private readonly bool _asIs = scale == Vector3.One;
    private readonly bool _mirrored = scale.X * scale.Y * scale.Z < 0;

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public void Get(in TriangleTree.Triangle triangle, out Vector3 a, out Vector3 b, out Vector3 c)
    {
        (a, b, c) = (triangle.A, triangle.B, triangle.C);
        if (_asIs)
            return;

        a *= scale;
        b *= scale;
        c *= scale;
        if (_mirrored)
            (b, c) = (c, b);
    }
}
