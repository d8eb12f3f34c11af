using Engine.Physics;

namespace Engine.Rendering;

// The part that physics uses.
public sealed partial class Mesh
{
    private Task<TriangleTree>? _solid;

    /// <summary>The triangles in a form that physics can search. Created once and shared by all colliders that use the mesh.</summary>
    internal TriangleTree Solid => (_solid ??= Task.FromResult(MakeSolid())).Result;

    /// <summary>Begins to make it on another thread, for large meshes take longer than a frame.</summary>
    internal void PrepareSolid() => _solid ??= Task.Run(MakeSolid);

    private TriangleTree MakeSolid() => new(Vertices, Triangles);
}
