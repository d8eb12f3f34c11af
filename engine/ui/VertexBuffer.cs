using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine.UI;

/// <summary>
/// The mesh of an interface element while it is built. The graphic writes it first; then each mesh effect on the object may change it, in the order
/// of the components.
/// </summary>
public sealed class VertexBuffer
{
    private readonly List<UIVertex> _vertices = [];
    private readonly List<int> _indices = [];

    public int Count => _vertices.Count;

    public UIVertex this[int index]
    {
        get => _vertices[index];
        set => _vertices[index] = value;
    }

    /// <summary>All vertices, for reading and writing. Valid until the next vertex is added.</summary>
    public Span<UIVertex> Vertices => CollectionsMarshal.AsSpan(_vertices);

    public ReadOnlySpan<int> Indices => CollectionsMarshal.AsSpan(_indices);

    public void Clear()
    {
        _vertices.Clear();
        _indices.Clear();
    }

    public void Add(in UIVertex vertex) => _vertices.Add(vertex);

    public void Add(Vector3 position, Color32 color, Vector2 uv) => _vertices.Add(new UIVertex(position, color, uv));

    public void AddTriangle(int a, int b, int c)
    {
        _indices.Add(a);
        _indices.Add(b);
        _indices.Add(c);
    }

    /// <summary>Adds four vertices and the two triangles 0-1-2 and 2-3-0.</summary>
    public void AddQuad(ReadOnlySpan<UIVertex> corners)
    {
        _vertices.AddRange(corners[..4]);
        AddQuadTriangles(_vertices.Count - 4);
    }

    /// <summary>Adds a rectangle with its corners in the order lower left, upper left, upper right, lower right.</summary>
    public void AddQuad(Vector2 min, Vector2 max, Color32 color, Vector2 uvMin, Vector2 uvMax)
    {
        Add(new Vector3(min, 0), color, uvMin);
        Add(new Vector3(min.X, max.Y, 0), color, new Vector2(uvMin.X, uvMax.Y));
        Add(new Vector3(max, 0), color, uvMax);
        Add(new Vector3(max.X, min.Y, 0), color, new Vector2(uvMax.X, uvMin.Y));
        AddQuadTriangles(_vertices.Count - 4);
    }

    private void AddQuadTriangles(int first)
    {
        AddTriangle(first, first + 1, first + 2);
        AddTriangle(first + 2, first + 3, first);
    }

    /// <summary>Fills the list with three vertices for each triangle.</summary>
    public void GetTriangleStream(List<UIVertex> into)
    {
        into.Clear();
        foreach (int index in _indices)
            into.Add(_vertices[index]);
    }

    /// <summary>Adds triangles that are given as three vertices each.</summary>
    public void AddTriangleStream(IReadOnlyList<UIVertex> triangles)
    {
        for (int i = 0; i < triangles.Count; i++)
        {
            _indices.Add(_vertices.Count);
            _vertices.Add(triangles[i]);
        }
    }
}
