/*
 * Builds ready-made meshes in code: flat grids, boxes and round shapes. Each builder fills lists
 * of vertices, texture coordinates and triangles and hands them to Make, which turns them into a
 * Mesh. Grid and Box know their normals beforehand; Lathe passes none, so CloseSeam works them out
 * afterwards and the tangents follow last. Sphere is a Lathe with a half circle as its outline.
 * The three unit shapes are built on first use and then shared by all callers, so a change to one
 * of them shows wherever it is used.
 */
using System.Numerics;

namespace Engine.Rendering;

/// <summary>Simple shapes made by code. They have a size of 1 and lie around the origin unless stated otherwise.</summary>
public static class MeshShapes
{
    private static readonly Lazy<Mesh> s_quad = new(() => Grid(1, 1, 1, 1, Vector3.UnitX, Vector3.UnitY, "Quad"));
    private static readonly Lazy<Mesh> s_box = new(() => Box(Vector3.One));
    private static readonly Lazy<Mesh> s_sphere = new(() => Sphere(24, 16));

    /// <summary>An upright square that faces -Z.</summary>
    public static Mesh Quad => s_quad.Value;

    public static Mesh UnitBox => s_box.Value;

    public static Mesh UnitSphere => s_sphere.Value;

    /// <summary>A flat rectangle that faces up, divided into cells.</summary>
    public static Mesh Plane(float width, float length, int cellsX = 1, int cellsZ = 1) => Grid(width, length, cellsX, cellsZ, Vector3.UnitX, Vector3.UnitZ, "Plane");

    /// <summary>
    /// Every face has four vertices of its own, 24 in all, because a shared corner could hold only
    /// one normal and the edges would look rounded. The texture covers each face once, whatever the
    /// size.
    /// </summary>
    public static Mesh Box(Vector3 size)
    {
        var vertices = new List<Vector3>();
        var normals = new List<Vector3>();
        var uv = new List<Vector2>();
        var triangles = new List<int>();
        foreach (var normal in (ReadOnlySpan<Vector3>)[Vector3.UnitX, -Vector3.UnitX, Vector3.UnitY, -Vector3.UnitY, Vector3.UnitZ, -Vector3.UnitZ])
        {
            // The top and bottom need another up axis, since the cross product of two parallel
            // vectors is zero and would collapse the face.
            var up = normal.Y == 0 ? Vector3.UnitY : Vector3.UnitZ;
            var right = Vector3.Cross(normal, up);
            int first = vertices.Count;
            foreach (var (x, y) in (ReadOnlySpan<(int, int)>)[(0, 0), (0, 1), (1, 1), (1, 0)])
            {
                // The corner numbers 0 and 1 become -1 and 1. For normal +X, right is +Z, so
                // corner (1, 0) with size (2, 4, 6) gives (1, -1, 1) * 0.5 * size = (1, -2, 3).
                vertices.Add((normal + right * (x * 2 - 1) + up * (y * 2 - 1)) * 0.5f * size);
                normals.Add(normal);
                uv.Add(new Vector2(x, y));
            }
            triangles.AddRange([first, first + 1, first + 2, first + 2, first + 3, first]);
        }
        return Make("Box", vertices, normals, uv, triangles);
    }

    public static Mesh Sphere(int around, int rings, string name = "Sphere") => Lathe(around, rings, static t =>
    {
        // Runs from -90 to 90 degrees: t = 0 gives the bottom pole at height -0.5, and t = 0.5 the
        // equator with radius 0.5.
        float angle = (t - 0.5f) * MathF.PI;
        return new Vector2(MathF.Cos(angle) * 0.5f, MathF.Sin(angle) * 0.5f);
    }, name);

    /// <summary>
    /// Makes a round shape by turning an outline about the y axis. It returns radius (x) and height (y) for values from 0 (bottom) to 1 (top).
    /// </summary>
    public static Mesh Lathe(int around, int rings, Func<float, Vector2> outline, string name = "")
    {
        var vertices = new List<Vector3>();
        var uv = new List<Vector2>();
        var triangles = new List<int>();
        // There are rings + 1 circles, as rings counts the bands between them. Both rings and
        // around must be at least 1, because they are divisors.
        for (int ring = 0; ring <= rings; ring++)
        {
            var point = outline(ring / (float)rings);
            for (int i = 0; i <= around; i++)
            {
                // The remainder brings the last vertex back to angle 0, exactly onto the first. It
                // is still a separate vertex, because its u is 1 and not 0.
                float angle = i % around * MathF.Tau / around;
                vertices.Add(new Vector3(MathF.Sin(angle) * point.X, point.Y, MathF.Cos(angle) * point.X));
                uv.Add(new Vector2(i / (float)around, ring / (float)rings));
            }
        }

        int row = around + 1;
        for (int ring = 0; ring < rings; ring++)
        {
            for (int i = 0; i < around; i++)
            {
                // a is on the lower circle and b straight above it. With around = 24, ring 1 and i
                // = 2 give a = 27 and b = 52. The order is clockwise from outside as long as the
                // outline runs upwards.
                int a = ring * row + i, b = a + row;
                triangles.AddRange([a, a + 1, b + 1, b + 1, b, a]);
            }
        }

        var mesh = Make(name, vertices, null, uv, triangles);
        CloseSeam(mesh, around, rings);
        mesh.RecalculateTangents();
        return mesh;
    }

    // The first and the last vertex of a ring are at the same place, so they get the same normal. Otherwise a seam would be visible.
    private static void CloseSeam(Mesh mesh, int around, int rings)
    {
        mesh.RecalculateNormals();
        var normals = mesh.Normals.ToArray();
        for (int ring = 0; ring <= rings; ring++)
        {
            // With around = 24, ring 2 has its ends at 50 and 74. Normalizing the sum of both
            // normals gives the direction halfway between them.
            int first = ring * (around + 1), last = first + around;
            normals[first] = normals[last] = (normals[first] + normals[last]).Normalized();
        }
        mesh.SetNormals(normals);
    }

    private static Mesh Grid(float width, float height, int cellsX, int cellsY, Vector3 right, Vector3 up, string name)
    {
        var vertices = new List<Vector3>();
        var normals = new List<Vector3>();
        var uv = new List<Vector2>();
        var triangles = new List<int>();
        // Up comes first so that the front matches the winding below: Y x X is -Z for the quad, Z
        // x X is +Y for the plane.
        var normal = Vector3.Cross(up, right);
        for (int y = 0; y <= cellsY; y++)
        {
            for (int x = 0; x <= cellsX; x++)
            {
                var place = new Vector2(x / (float)cellsX, y / (float)cellsY);
                vertices.Add(right * ((place.X - 0.5f) * width) + up * ((place.Y - 0.5f) * height));
                normals.Add(normal);
                uv.Add(place);
                // The last column and row only close the cells before them and start none of their
                // own.
                if (x == cellsX || y == cellsY)
                    continue;
                // With two cells across, x = 1 in row 0 gives a = 1 and b = 4, so the triangles
                // are 1, 4, 5 and 5, 2, 1. Row b is added later in the loop, before the mesh is
                // made.
                int a = y * (cellsX + 1) + x, b = a + cellsX + 1;
                triangles.AddRange([a, b, b + 1, b + 1, a + 1, a]);
            }
        }
        return Make(name, vertices, normals, uv, triangles);
    }

    /// <summary>
    /// Without normals the tangents are left out too; the caller then has to set both, normals
    /// first.
    /// </summary>
    private static Mesh Make(string name, List<Vector3> vertices, List<Vector3>? normals, List<Vector2> uv, List<int> triangles)
    {
        var mesh = new Mesh(name);
        mesh.SetVertices(vertices.ToArray());
        mesh.SetUv(uv.ToArray());
        mesh.SetTriangles(triangles.ToArray());
        if (normals != null)
        {
            mesh.SetNormals(normals.ToArray());
            mesh.RecalculateTangents();
        }
        return mesh;
    }
}
