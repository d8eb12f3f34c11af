using System.Numerics;
using Engine.Rendering;

namespace Engine.Physics;

/// <summary>The triangles of a mesh. They are only solid on their front side. The collider can be used in the frame in which it is created.</summary>
public sealed class MeshCollider : Collider, IFilledFromData
{
    private static readonly TriangleTree s_nothing = new([], []);

    [Authored] private Mesh? _mesh;
    [Authored] private bool _convex;
    private TriangleTree? _triangles;

    /// <summary>The mesh whose triangles are solid. After changing the mesh itself, set this property again.</summary>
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

    /// <summary>True when the content declares the mesh to be convex. Physics queries don't use it.</summary>
    public bool Convex
    {
        get => _convex;
        set => _convex = value;
    }

    /// <summary>The triangles of the collider. They can be set directly, without a visible mesh. Several colliders can share them.</summary>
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

    void IFilledFromData.OnFilled() => Mesh?.PrepareSolid();

    internal override PlacedShape Place() => PlacedShape.Mesh(Triangles, Transform.Position, Transform.Rotation, Transform.LossyScale);
}
