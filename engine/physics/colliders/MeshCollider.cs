using System.Numerics;
using Engine.Rendering;

namespace Engine.Physics;

/// <summary>The triangles of a mesh, solid from the front. Usable in the frame in which it is made.</summary>
public sealed class MeshCollider : Collider
{
    private static readonly TriangleTree s_nothing = new([], []);

    [Authored] private Mesh? _mesh;
    [Authored] private bool _convex;
    private TriangleTree? _triangles;

    /// <summary>The mesh whose triangles are solid. Set it again after changing the mesh.</summary>
    public Mesh? Mesh
    {
        get => _mesh.OrNull();
        set
        {
            _mesh = value;
            _triangles = null;
            MarkChanged();
        }
    }

    /// <summary>A mark of the content: the mesh bulges nowhere inwards. Casts treat it like any other.</summary>
    public bool Convex
    {
        get => _convex;
        set => _convex = value;
    }

    /// <summary>Triangles without a mesh to be seen. Many colliders may share one tree.</summary>
    public TriangleTree Triangles
    {
        get => _triangles ??= _mesh.IsAlive() ? _mesh.Solid : s_nothing;
        set
        {
            _triangles = value;
            MarkChanged();
        }
    }

    public void SetTriangles(ReadOnlySpan<Vector3> vertices, ReadOnlySpan<int> indices) => Triangles = new TriangleTree(vertices, indices);

    internal override PlacedShape Place() => PlacedShape.Mesh(Triangles, Transform.Position, Transform.Rotation, Transform.LossyScale);
}
