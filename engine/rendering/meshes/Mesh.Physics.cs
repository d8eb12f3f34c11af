using Engine.Physics;

namespace Engine.Rendering;

// The part that physics uses.
public sealed partial class Mesh
{
    private TriangleTree? _solid;

    /// <summary>The triangles in a form that physics can search. Created once and shared by all colliders that use the mesh.</summary>
    internal TriangleTree Solid => _solid ??= new TriangleTree(Vertices, Triangles);
}
