using Engine.Physics;

namespace Engine.Rendering;

// A mesh as something solid.
public sealed partial class Mesh
{
    private TriangleTree? _solid;

    /// <summary>The triangles for casts, made once for all colliders that share the mesh.</summary>
    internal TriangleTree Solid => _solid ??= new TriangleTree(Vertices, Triangles);
}
