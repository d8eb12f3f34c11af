using Silk.NET.OpenGL;

namespace Engine.Rendering;

/// <summary>A mesh that code rewrites often. Clear it and add triangles; the next draw uses them. It allocates memory only while it grows.</summary>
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

    /// <summary>Adds vertices and returns them to be filled. Indices refer to them by numbers that start at <paramref name="first"/>.</summary>
    public Span<DrawVertex> AddVertices(int count, out int first)
    {
        first = _vertexCount;
        _vertexCount += count;
        if (_vertexCount > _vertices.Length)
            Array.Resize(ref _vertices, Math.Max(_vertexCount, _vertices.Length * 2));
        _changed = true;
        return _vertices.AsSpan(first, count);
    }

    /// <summary>Adds indices and returns them to be filled: three for each triangle, clockwise as seen from the front.</summary>
    public Span<int> AddIndices(int count)
    {
        int first = _indexCount;
        _indexCount += count;
        if (_indexCount > _indices.Length)
            Array.Resize(ref _indices, Math.Max(_indexCount, _indices.Length * 2));
        _changed = true;
        return _indices.AsSpan(first, count);
    }

    /// <summary>Adds two triangles for four vertices in a row: lower left, upper left, upper right, lower right.</summary>
    public void AddQuad(int first) => AddQuad(first, first + 1, first + 2, first + 3);

    /// <summary>Adds two triangles for four corners, given clockwise.</summary>
    public void AddQuad(int a, int b, int c, int d)
    {
        var indices = AddIndices(6);
        (indices[0], indices[1], indices[2]) = (a, b, c);
        (indices[3], indices[4], indices[5]) = (c, d, a);
    }

    /// <summary>Call this after changing <see cref="Vertices"/> or <see cref="Indices"/> that were added earlier.</summary>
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
