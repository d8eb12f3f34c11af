using Silk.NET.OpenGL;

namespace Engine.Rendering;

/// <summary>
/// Triangles that code writes often. Clear, add, and the next draw sees them; nothing is allocated once it has grown to its size.
/// </summary>
public sealed unsafe class DynamicMesh : Geometry
{
    private DrawVertex[] _vertices;
    private int[] _indices;
    private int _vertexCount;
    private int _indexCount;
    private bool _changed = true;

    public DynamicMesh(int vertices = 256, string name = "") : base(name)
    {
        _vertices = new DrawVertex[vertices];
        _indices = new int[vertices * 3 / 2];
    }

    public override int IndexCount => _indexCount;

    public Span<DrawVertex> Vertices => _vertices.AsSpan(0, _vertexCount);

    public Span<int> Indices => _indices.AsSpan(0, _indexCount);

    internal override DrawElementsType IndexType => DrawElementsType.UnsignedInt;

    private protected override bool HasChanges => _changed;

    public void Clear()
    {
        _vertexCount = _indexCount = 0;
        _changed = true;
    }

    /// <summary>Room for more vertices. Indices that use them count from the first one's number.</summary>
    public Span<DrawVertex> AddVertices(int count, out int first)
    {
        first = _vertexCount;
        _vertexCount += count;
        if (_vertexCount > _vertices.Length)
            Array.Resize(ref _vertices, Math.Max(_vertexCount, _vertices.Length * 2));
        _changed = true;
        return _vertices.AsSpan(first, count);
    }

    /// <summary>Room for more indices, three for each triangle, clockwise as seen from the front.</summary>
    public Span<int> AddIndices(int count)
    {
        int first = _indexCount;
        _indexCount += count;
        if (_indexCount > _indices.Length)
            Array.Resize(ref _indices, Math.Max(_indexCount, _indices.Length * 2));
        _changed = true;
        return _indices.AsSpan(first, count);
    }

    /// <summary>Two triangles over four vertices in a row that go around: lower left, upper left, upper right, lower right.</summary>
    public void AddQuad(int first) => AddQuad(first, first + 1, first + 2, first + 3);

    /// <summary>Two triangles over four corners that go around.</summary>
    public void AddQuad(int a, int b, int c, int d)
    {
        var indices = AddIndices(6);
        (indices[0], indices[1], indices[2]) = (a, b, c);
        (indices[3], indices[4], indices[5]) = (c, d, a);
    }

    /// <summary>To call after writing into <see cref="Vertices"/> or <see cref="Indices"/> that were added earlier.</summary>
    public void Apply() => _changed = true;

    private protected override void SendChanges()
    {
        _changed = false;
        SendVertices<DrawVertex>(Vertices);
        SendIndices<int>(Indices);
    }

    private protected override void DescribeVertices(GL gl)
    {
        int stride = sizeof(DrawVertex);
        Describe(gl, VertexSlot.Position, 3, VertexAttribPointerType.Float, false, stride, 0);
        Describe(gl, VertexSlot.Color, 4, VertexAttribPointerType.UnsignedByte, true, stride, 12);
        Describe(gl, VertexSlot.Uv, 4, VertexAttribPointerType.Float, false, stride, 16);
        Describe(gl, VertexSlot.Uv2, 4, VertexAttribPointerType.Float, false, stride, 32);
    }
}
