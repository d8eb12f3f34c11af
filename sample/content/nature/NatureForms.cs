using System.Numerics;
using Engine.Rendering;

namespace Sample.Content.Nature;

/// <summary>Creates the meshes of plants, stones and ground. The same numbers always give the same shape.</summary>
internal static class NatureForms
{
    /// <summary>Hilly ground that is flat in the middle, so that objects can stand there.</summary>
    public static Mesh Ground(string name, float size, float height, float seed)
    {
        var mesh = MeshShapes.Plane(size, size, 96, 96);
        mesh.Name = name;
        var vertices = mesh.Vertices.ToArray();
        foreach (ref var vertex in vertices.AsSpan())
        {
            float rise = Math.Clamp((new Vector2(vertex.X, vertex.Z).Length() - 14) / (size * 0.35f), 0, 1);
            vertex.Y = height * rise * rise * (0.6f + Hills(vertex.X, vertex.Z, seed)) + 0.25f * Hills(vertex.X * 3, vertex.Z * 3, seed) * Math.Min(1, rise * 6);
        }
        mesh.SetVertices(vertices);
        mesh.RecalculateNormals();
        mesh.RecalculateTangents();
        return mesh;
    }

    private static float Hills(float x, float z, float seed)
        => 0.5f * MathF.Sin(x * 0.07f + seed) * MathF.Cos(z * 0.06f - seed) + 0.3f * MathF.Sin(x * 0.13f + z * 0.11f + seed * 2);

    /// <summary>Returns the trunk (0) or the leaves (1) of a tree as a separate mesh, so that the leaves can sway around their middle.</summary>
    public static Mesh PartOf(Mesh tree, int part, string name, Vector3 middle)
    {
        var range = tree.SubMeshes[part];
        int[] corners = tree.Triangles.Slice(range.FirstIndex, range.IndexCount).ToArray();
        int first = corners.Min(), count = corners.Max() + 1 - first;
        var mesh = new Mesh(name);
        mesh.SetVertices(Array.ConvertAll(tree.Vertices.Slice(first, count).ToArray(), vertex => vertex - middle));
        mesh.SetNormals(tree.Normals.Slice(first, count));
        mesh.SetUv(tree.Uv.Slice(first, count));
        mesh.SetColors(tree.Colors.Slice(first, count));
        mesh.SetTriangles(Array.ConvertAll(corners, corner => corner - first));
        return mesh;
    }
}
