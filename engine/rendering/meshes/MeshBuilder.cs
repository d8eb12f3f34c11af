using System.Numerics;

namespace Engine.Rendering;

/// <summary>Collects vertices and triangles of a shape that code makes, and builds a mesh from them.</summary>
public sealed class MeshBuilder
{
    private readonly List<Vector3> _places = [];
    private readonly List<Vector3> _normals = [];
    private readonly List<Vector2> _uv = [];
    private readonly List<Color32> _colors = [];
    private readonly List<BoneWeight> _weights = [];
    private readonly List<int> _triangles = [];
    private readonly List<int> _partStarts = [];

    /// <summary>The colour for vertices that are added from now on.</summary>
    public Color32 Color { get; set; } = Color32.White;

    /// <summary>The bones that move the vertices that are added from now on.</summary>
    public BoneWeight Weight { get; set; } = BoneWeight.Whole(0);

    /// <summary>Moves, turns and scales the vertices that are added from now on.</summary>
    public Matrix4x4 Place { get; set; } = Matrix4x4.Identity;

    public int VertexCount => _places.Count;

    public int TriangleCount => _triangles.Count / 3;

    /// <returns>The number of the new vertex.</returns>
    public int Add(Vector3 place, Vector3 normal, Vector2 uv)
    {
        _places.Add(Vector3.Transform(place, Place));
        _normals.Add(Vector3.TransformNormal(normal, Place).Normalized());
        _uv.Add(uv);
        _colors.Add(Color);
        _weights.Add(Weight);
        return _places.Count - 1;
    }

    /// <summary>Adds a triangle with its corners clockwise, as seen from the front.</summary>
    public void Triangle(int a, int b, int c)
    {
        _triangles.Add(a);
        _triangles.Add(b);
        _triangles.Add(c);
    }

    public void Quad(int a, int b, int c, int d)
    {
        Triangle(a, b, c);
        Triangle(c, d, a);
    }

    /// <summary>Adds a flat piece with four corners and its own normal. The corners go clockwise from the lower left.</summary>
    public void Face(Vector3 a, Vector3 b, Vector3 c, Vector3 d, float uvScale = 1)
    {
        var normal = Vector3.Cross(b - a, c - a).Normalized();
        float width = Vector3.Distance(a, d) * uvScale, height = Vector3.Distance(a, b) * uvScale;
        Quad(Add(a, normal, default), Add(b, normal, new Vector2(0, height)), Add(c, normal, new Vector2(width, height)), Add(d, normal, new Vector2(width, 0)));
    }

    public void Box(Vector3 middle, Vector3 size, float uvScale = 1)
    {
        var half = size * 0.5f;
        Vector3 Corner(int x, int y, int z) => middle + new Vector3(x, y, z) * half;
        Face(Corner(-1, -1, -1), Corner(-1, 1, -1), Corner(1, 1, -1), Corner(1, -1, -1), uvScale);
        Face(Corner(1, -1, 1), Corner(1, 1, 1), Corner(-1, 1, 1), Corner(-1, -1, 1), uvScale);
        Face(Corner(1, -1, -1), Corner(1, 1, -1), Corner(1, 1, 1), Corner(1, -1, 1), uvScale);
        Face(Corner(-1, -1, 1), Corner(-1, 1, 1), Corner(-1, 1, -1), Corner(-1, -1, -1), uvScale);
        Face(Corner(-1, 1, -1), Corner(-1, 1, 1), Corner(1, 1, 1), Corner(1, 1, -1), uvScale);
        Face(Corner(-1, -1, 1), Corner(-1, -1, -1), Corner(1, -1, -1), Corner(1, -1, 1), uvScale);
    }

    /// <summary>
    /// Adds a round shape about the y axis. The rings are given as radius (x) and height (y), from the bottom up. The normals follow the outline.
    /// </summary>
    public void Lathe(int around, ReadOnlySpan<Vector2> rings, float squash = 1, Func<int, BoneWeight>? weights = null, Func<int, Color32>? colors = null)
    {
        int first = _places.Count;
        for (int ring = 0; ring < rings.Length; ring++)
        {
            if (weights != null)
                Weight = weights(ring);
            if (colors != null)
                Color = colors(ring);
            var slope = rings[Math.Min(ring + 1, rings.Length - 1)] - rings[Math.Max(ring - 1, 0)];
            for (int i = 0; i <= around; i++)
            {
                var (sin, cos) = MathF.SinCos(i * MathF.Tau / around);
                var normal = new Vector3(sin * slope.Y, -slope.X, cos * slope.Y / squash);
                Add(new Vector3(sin * rings[ring].X, rings[ring].Y, cos * rings[ring].X * squash), normal, new Vector2(i / (float)around, ring / (float)(rings.Length - 1)));
            }
        }

        int row = around + 1;
        for (int ring = 0; ring < rings.Length - 1; ring++)
            for (int i = 0; i < around; i++)
            {
                // A ring with radius 0 is a single point. Then one of the two triangles would have no area.
                int below = first + ring * row + i, above = below + row;
                if (rings[ring].X != 0)
                    Triangle(below, below + 1, above + 1);
                if (rings[ring + 1].X != 0)
                    Triangle(above + 1, above, below);
            }
    }

    /// <summary>Triangles that are added from now on get a material of their own.</summary>
    public void NextPart() => _partStarts.Add(_triangles.Count);

    public Mesh Build(string name, bool ownNormals = true)
    {
        var mesh = new Mesh(name);
        mesh.SetVertices(_places.ToArray());
        mesh.SetUv(_uv.ToArray());
        mesh.SetColors(_colors.ToArray());
        mesh.SetBoneWeights(_weights.ToArray());
        mesh.SetNormals(_normals.ToArray());
        var triangles = _triangles.ToArray();
        int start = 0;
        foreach (int end in _partStarts)
        {
            mesh.AddSubMesh(triangles.AsSpan(start, end - start));
            start = end;
        }

        mesh.AddSubMesh(triangles.AsSpan(start));
        if (!ownNormals)
            mesh.RecalculateNormals();
        return mesh;
    }
}
