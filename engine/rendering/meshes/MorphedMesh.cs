/*
 * Keeps a deformed vertex copy of a shared mesh, so that renderers with different blend shape
 * weights can use the same Mesh. MarkChanged requests an update, and SendChanges then starts from
 * the plain vertices, adds each weighted shape through Move and sends the result. The weights are
 * fetched through a delegate at that moment, so whoever alters them must call MarkChanged.
 */
using System.Numerics;
using Silk.NET.OpenGL;

namespace Engine.Rendering;

/// <summary>The copy of a mesh for one renderer, deformed by that renderer's blend shape weights.</summary>
internal sealed class MorphedMesh : Geometry
{
    private readonly Mesh _mesh;
    private readonly Func<float[]> _weights;
    private Mesh.PackedVertex[] _plain = [];
    private Mesh.PackedVertex[] _morphed = [];
    private bool _changed = true;

    public MorphedMesh(Mesh mesh, Func<float[]> weights) : base(mesh.Name)
    {
        _mesh = mesh;
        _weights = weights;
        Bounds = mesh.Bounds;
    }

    public override int IndexCount => _mesh.IndexCount;

    internal override DrawElementsType IndexType => DrawElementsType.UnsignedInt;

    private protected override bool HasChanges => _changed;

    public void MarkChanged() => _changed = true;

    private protected override void SendChanges()
    {
        // Cleared before the weights are read, so a mark set during the work leads to another
        // update.
        _changed = false;
        // The arrays start empty, so this also does the first packing. Indices are sent only here,
        // because blend shapes never alter them.
        if (_plain.Length != _mesh.VertexCount)
        {
            _plain = new Mesh.PackedVertex[_mesh.VertexCount];
            _morphed = new Mesh.PackedVertex[_mesh.VertexCount];
            _mesh.Pack(_plain);
            SendIndices(_mesh.Triangles);
        }

        // Starting from the plain vertices keeps moves from adding up from one update to the next.
        _plain.CopyTo(_morphed, 0);
        var weights = _weights();
        // Weights are percentages: 50 applies half of a move. Weights without a shape are ignored,
        // and shapes without a weight stay at rest.
        for (int i = 0; i < Math.Min(weights.Length, _mesh.BlendShapes.Count); i++)
            if (weights[i] != 0)
                Move(_mesh.BlendShapes[i], weights[i] / 100);
        SendVertices<Mesh.PackedVertex>(_morphed);
    }

    private protected override void DescribeVertices(GL gl) => Mesh.DescribePacked(gl);

    private void Move(BlendShape shape, float part)
    {
        var normals = _mesh.Normals;
        for (int i = 0; i < Math.Min(_morphed.Length, shape.Moves.Length); i++)
        {
            if (shape.Moves[i] == Vector3.Zero)
                continue;
            _morphed[i].Position += shape.Moves[i] * part;
            if (shape.NormalMoves is { } turns && i < normals.Length)
                _morphed[i].Normal = Mesh.PackDirection(new Vector4((normals[i] + turns[i] * part).Normalized(), 0));
        }
    }
}
