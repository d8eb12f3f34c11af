/*
 * Makes a square grid of triangles whose corners get their heights from Height, so a caller can
 * ask Height for the land at any corner.
 */
using System.Numerics;

namespace Bench;

/// <summary>Rolling hills of any size, as triangles.</summary>
internal static class BenchLand
{
    public static float Height(float x, float z) =>
        MathF.Sin(x * 0.05f) * MathF.Cos(z * 0.04f) * 8 + MathF.Sin(x * 0.4f + z * 0.3f) * 0.5f;

    public static (Vector3[] Vertices, int[] Indices) Make(int size, float cell)
    {
        var vertices = new Vector3[(size + 1) * (size + 1)];
        for (int i = 0; i < vertices.Length; i++)
        {
            float x = i % (size + 1) * cell, z = i / (size + 1) * cell;
            vertices[i] = new Vector3(x, Height(x, z), z);
        }

        var indices = new List<int>(size * size * 6);
        for (int z = 0; z < size; z++)
            for (int x = 0; x < size; x++)
            {
                // Corner b lies one row beyond a. With size 2, the cell x = 1, z = 0 has a = 1 and
                // b = 4, which gives the triangles 1, 4, 5 and 1, 5, 2.
                int a = z * (size + 1) + x, b = a + size + 1;
                indices.AddRange([a, b, b + 1, a, b + 1, a + 1]);
            }
        return (vertices, [.. indices]);
    }
}
