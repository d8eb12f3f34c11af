using System.Numerics;

namespace Engine.Physics;

/// <summary>The triangles of a mesh, solid from the front. Usable in the frame in which it is made.</summary>
public sealed class MeshCollider : Collider
{
    private static readonly TriangleTree s_nothing = new([], []);

    [Authored] private bool _convex;
    private TriangleTree _triangles = s_nothing;

    /// <summary>A mark of the content: the mesh bulges nowhere inwards. Casts treat it like any other.</summary>
    public bool Convex
    {
        get => _convex;
        set => _convex = value;
    }

    /// <summary>Many colliders may share one tree.</summary>
    public TriangleTree Triangles
    {
        get => _triangles;
        set
        {
            _triangles = value;
            MarkChanged();
        }
    }

    public void SetTriangles(ReadOnlySpan<Vector3> vertices, ReadOnlySpan<int> indices) => Triangles = new TriangleTree(vertices, indices);

    internal override PlacedShape Place() => PlacedShape.Mesh(_triangles, Transform.Position, Transform.Rotation, Transform.LossyScale);
}
