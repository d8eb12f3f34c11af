using System.Numerics;

namespace Engine.Physics;

/// <summary>Finds the first triangle that a moving sphere hits on its front side, and whether the sphere already touched one at the start.</summary>
internal ref struct BallOnMesh(Vector3 origin, Vector3 direction, float radius, Vector3 scale) : ITriangleVisitor
{
    private readonly MeshCorners _corners = new(scale);

    public Vector3 Normal;
    public int Triangle = -1;
    public bool StartedTouching;

    public bool Visit(in TriangleTree.Triangle triangle, ref float length)
    {
        _corners.Get(in triangle, out Vector3 a, out Vector3 b, out Vector3 c);

        Vector3 normal = Vector3.Normalize(Vector3.Cross(b - a, c - a));
        float along = Vector3.Dot(normal, direction);
        if (along > 0)
            return true;

        float height = Vector3.Dot(origin - a, normal);
        if (MathF.Abs(height) < radius)
        {
            if (Vector3.DistanceSquared(origin, Distances.OnTriangle(origin, a, b, c)) < radius * radius * 0.99999f)
            {
                StartedTouching = true;
                return false;
            }
        }
        else if (height < 0 || height - radius > length * -along)
            return true;

        if (PointSweeps.RoundedFace(origin, direction, [a, b, c], normal, radius, length, out float distance))
        {
            Take(triangle.Index, normal, distance, ref length);
            return true;
        }

        TryEdge(triangle.Index, a, b, ref length);
        TryEdge(triangle.Index, b, c, ref length);
        TryEdge(triangle.Index, c, a, ref length);
        return true;
    }

    private void TryEdge(int index, Vector3 from, Vector3 to, ref float length)
    {
        if (!PointSweeps.Capsule(origin, direction, from, to, radius, out float distance) || distance >= length)
            return;

        Vector3 at = origin + direction * distance;
        Take(index, PointSweeps.NormalAt(at, Distances.OnSegment(at, from, to), direction), distance, ref length);
    }

    private void Take(int index, Vector3 normal, float distance, ref float length)
    {
        length = distance;
        Normal = normal;
        Triangle = index;
    }
}
