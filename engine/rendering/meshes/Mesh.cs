using System.Numerics;
using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Engine.Rendering;

/// <summary>
/// A shape made of triangles, with the data that shaders need for each vertex. All renderers that show a mesh share it. The front of a triangle is
/// the side from which its corners go clockwise. All vertex data except the positions is optional.
/// </summary>
public sealed partial class Mesh : Geometry
{
    private readonly List<Vector3> _vertices = [];
    private readonly List<Vector3> _normals = [];
    private readonly List<Vector4> _tangents = [];
    private readonly List<Color32> _colors = [];
    private readonly List<Vector2> _uv = [];
    private readonly List<Vector2> _uv2 = [];
    private readonly List<BoneWeight> _boneWeights = [];
    private readonly List<int> _indices = [];
    private readonly List<SubMesh> _subMeshes = [];
    private bool _changed = true;

    public Mesh(string name = "") : base(name)
    {
    }

    public int VertexCount => _vertices.Count;

    public override int IndexCount => _indices.Count;

    public ReadOnlySpan<Vector3> Vertices => CollectionsMarshal.AsSpan(_vertices);
    public ReadOnlySpan<Vector3> Normals => CollectionsMarshal.AsSpan(_normals);

    /// <summary>The direction in which the texture runs to the right; w is -1 where the texture is mirrored.</summary>
    public ReadOnlySpan<Vector4> Tangents => CollectionsMarshal.AsSpan(_tangents);
    public ReadOnlySpan<Color32> Colors => CollectionsMarshal.AsSpan(_colors);
    public ReadOnlySpan<Vector2> Uv => CollectionsMarshal.AsSpan(_uv);

    /// <summary>The second texture coordinates, used by lightmaps.</summary>
    public ReadOnlySpan<Vector2> Uv2 => CollectionsMarshal.AsSpan(_uv2);
    public ReadOnlySpan<BoneWeight> BoneWeights => CollectionsMarshal.AsSpan(_boneWeights);

    /// <summary>All triangles, three indices each, one sub-mesh after the other.</summary>
    public ReadOnlySpan<int> Triangles => CollectionsMarshal.AsSpan(_indices);

    public IReadOnlyList<SubMesh> SubMeshes => _subMeshes;

    /// <summary>Names of the bones that <see cref="BoneWeights"/> refer to by number. Renderers look for them below their root bone.</summary>
    public string[] BoneNames { get; set; } = [];

    /// <summary>For each bone, the matrix from the mesh's space into the bone's, in the pose in which the mesh was made.</summary>
    public Matrix4x4[] BindPoses { get; set; } = [];

    public List<BlendShape> BlendShapes { get; } = [];

    internal override DrawElementsType IndexType => _vertices.Count <= ushort.MaxValue ? DrawElementsType.UnsignedShort : DrawElementsType.UnsignedInt;

    private protected override bool SeldomChanges => true;

    private protected override bool HasChanges => _changed;

    /// <summary>Removes all vertices and triangles, so that the mesh can be filled again.</summary>
    public void Clear()
    {
        _vertices.Clear();
        _normals.Clear();
        _tangents.Clear();
        _colors.Clear();
        _uv.Clear();
        _uv2.Clear();
        _boneWeights.Clear();
        _indices.Clear();
        _subMeshes.Clear();
        Bounds = default;
        _changed = true;
        _solid = null;
    }

    /// <summary>Sets the vertices and recalculates the bounds.</summary>
    public void SetVertices(ReadOnlySpan<Vector3> values)
    {
        Fill(_vertices, values);
        RecalculateBounds();
        _solid = null;
    }

    public void SetNormals(ReadOnlySpan<Vector3> values) => Fill(_normals, values);

    public void SetTangents(ReadOnlySpan<Vector4> values) => Fill(_tangents, values);

    public void SetColors(ReadOnlySpan<Color32> values) => Fill(_colors, values);

    public void SetUv(ReadOnlySpan<Vector2> values) => Fill(_uv, values);

    public void SetUv2(ReadOnlySpan<Vector2> values) => Fill(_uv2, values);

    public void SetBoneWeights(ReadOnlySpan<BoneWeight> values) => Fill(_boneWeights, values);

    /// <summary>Replaces all triangles with one sub-mesh.</summary>
    public void SetTriangles(ReadOnlySpan<int> indices)
    {
        _subMeshes.Clear();
        _indices.Clear();
        AddSubMesh(indices);
    }

    /// <summary>Adds triangles that are drawn with a material of their own.</summary>
    public void AddSubMesh(ReadOnlySpan<int> indices)
    {
        foreach (int index in indices)
            if ((uint)index >= (uint)_vertices.Count)
                throw new ArgumentException($"The mesh \"{Name}\" has no vertex {index}");

        _subMeshes.Add(new SubMesh(_indices.Count, indices.Length));
        _indices.AddRange(indices);
        _changed = true;
        _solid = null;
    }

    public void RecalculateBounds() => Bounds = Bounds.Around(Vertices);

    /// <summary>Calculates smooth normals from the triangles around each vertex. Larger triangles count more.</summary>
    public void RecalculateNormals()
    {
        var normals = new Vector3[_vertices.Count];
        var triangles = Triangles;
        for (int i = 0; i + 2 < triangles.Length; i += 3)
        {
            int a = triangles[i], b = triangles[i + 1], c = triangles[i + 2];
            var face = Vector3.Cross(_vertices[b] - _vertices[a], _vertices[c] - _vertices[a]);
            normals[a] += face;
            normals[b] += face;
            normals[c] += face;
        }

        for (int i = 0; i < normals.Length; i++)
            normals[i] = normals[i].LengthSquared() > 1e-20f ? Vector3.Normalize(normals[i]) : Vector3.UnitY;
        SetNormals(normals);
    }

    /// <summary>Calculates tangents from the texture coordinates and normals. Does nothing when either is missing.</summary>
    public void RecalculateTangents()
    {
        if (_uv.Count != _vertices.Count || _normals.Count != _vertices.Count)
            return;

        var right = new Vector3[_vertices.Count];
        var up = new Vector3[_vertices.Count];
        var triangles = Triangles;
        for (int i = 0; i + 2 < triangles.Length; i += 3)
            AddTextureAxes(triangles[i], triangles[i + 1], triangles[i + 2], right, up);

        var tangents = new Vector4[_vertices.Count];
        for (int i = 0; i < tangents.Length; i++)
        {
            var normal = _normals[i];
            var tangent = (right[i] - normal * Vector3.Dot(normal, right[i])).Normalized();
            if (tangent == Vector3.Zero)
                tangent = Vector3.Cross(MathF.Abs(normal.Y) < 0.9f ? Vector3.UnitY : Vector3.UnitX, normal).Normalized();
            tangents[i] = new Vector4(tangent, Vector3.Dot(Vector3.Cross(normal, tangent), up[i]) < 0 ? -1 : 1);
        }

        SetTangents(tangents);
    }

    private void AddTextureAxes(int a, int b, int c, Vector3[] right, Vector3[] up)
    {
        Vector3 ab = _vertices[b] - _vertices[a], ac = _vertices[c] - _vertices[a];
        Vector2 tab = _uv[b] - _uv[a], tac = _uv[c] - _uv[a];
        float area = tab.X * tac.Y - tac.X * tab.Y;
        if (MathF.Abs(area) < 1e-12f)
            return;

        var along = (ab * tac.Y - ac * tab.Y) / area;
        var across = (ac * tab.X - ab * tac.X) / area;
        foreach (int corner in (ReadOnlySpan<int>)[a, b, c])
        {
            right[corner] += along;
            up[corner] += across;
        }
    }

    private void Fill<T>(List<T> list, ReadOnlySpan<T> values)
    {
        list.Clear();
        list.AddRange(values);
        _changed = true;
    }
}
