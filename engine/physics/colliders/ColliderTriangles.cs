using System.Numerics;

namespace Engine.Physics;

/// <summary>Converts a collider to triangles in world coordinates, for tools that process the solid parts of a scene.</summary>
public static class ColliderTriangles
{
    private const int Segments = 12;

    public static (Vector3[] Vertices, int[] Indices) Of(Collider collider)
    {
        PlacedShape shape = collider.Place();
        var corners = new List<Vector3>();
        switch (shape.Kind)
        {
            case ShapeKind.Box:
                for (int face = 0; face < BoxFaces.Count; face++)
                {
                    BoxFaces.Get(in shape, face, out Vector3 a, out Vector3 b, out Vector3 c);
                    corners.AddRange([a, b, c]);
                }
                break;

            case ShapeKind.Mesh:
                var scaled = new MeshCorners(shape.Size);
                foreach (ref readonly TriangleTree.Triangle triangle in shape.Triangles!.Triangles)
                {
                    scaled.Get(in triangle, out Vector3 a, out Vector3 b, out Vector3 c);
                    corners.AddRange([ToWorld(a), ToWorld(b), ToWorld(c)]);
                }
                break;

            case ShapeKind.Round:
                AddCapsule(in shape, corners);
                break;
        }
        return ([.. corners], [.. Enumerable.Range(0, corners.Count)]);

        Vector3 ToWorld(Vector3 local) => shape.Position + Vector3.Transform(local, shape.Rotation);
    }

    private static void AddCapsule(in PlacedShape shape, List<Vector3> corners)
    {
        Vector3 up = (shape.To - shape.From).Normalized();
        up = up == Vector3.Zero ? Vector3.UnitY : up;
        Vector3 right = Vector3.Normalize(Vector3.Cross(MathF.Abs(up.Y) > 0.9f ? Vector3.UnitX : Vector3.UnitY, up)), forward = Vector3.Cross(right, up);

        Vector3 from = shape.From, to = shape.To;
        float radius = shape.Radius;
        Vector3 At(int ring, int segment)
        {
            // Half of the rings belong to each end of the capsule.
            float lift = MathF.PI * (ring > Segments / 2 ? ring - 1 : ring) / Segments - MathF.PI / 2, turn = MathF.Tau * segment / Segments;
            Vector3 aside = right * MathF.Cos(turn) + forward * MathF.Sin(turn);
            return (ring > Segments / 2 ? to : from) + (up * MathF.Sin(lift) + aside * MathF.Cos(lift)) * radius;
        }

        for (int ring = 0; ring <= Segments; ring++)
            for (int segment = 0; segment < Segments; segment++)
            {
                Vector3 a = At(ring, segment), b = At(ring + 1, segment), c = At(ring + 1, segment + 1), d = At(ring, segment + 1);
                corners.AddRange([a, b, c, a, c, d]);
            }
    }
}
