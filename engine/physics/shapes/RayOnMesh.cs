using System.Numerics;

namespace Engine.Physics;

/// <summary>
/// Finds the first triangle that a ray hits on its front side. The corners are projected along the ray in the same way for all triangles, so that no
/// ray passes between two neighbouring triangles.
/// </summary>
internal ref struct RayOnMesh : ITriangleVisitor
{
    private readonly Vector3 _origin, _direction, _across, _upwards;
    private readonly MeshCorners _corners;

    public Vector3 Normal;
    public int Triangle = -1;

    public RayOnMesh(Vector3 origin, Vector3 direction, Vector3 scale)
    {
        _origin = origin;
        _direction = direction;
        _corners = new MeshCorners(scale);

        Vector3 size = Vector3.Abs(direction);
        Vector3 aside = size.X <= size.Y && size.X <= size.Z ? Vector3.UnitX : size.Y <= size.Z ? Vector3.UnitY : Vector3.UnitZ;
        _across = Vector3.Normalize(Vector3.Cross(aside, direction));
        _upwards = Vector3.Cross(_across, direction);
    }

    public bool Visit(in TriangleTree.Triangle triangle, ref float length)
    {
        _corners.Get(in triangle, out Vector3 a, out Vector3 b, out Vector3 c);
        a -= _origin;
        b -= _origin;
        c -= _origin;

        float ax = Vector3.Dot(a, _across), ay = Vector3.Dot(a, _upwards);
        float bx = Vector3.Dot(b, _across), by = Vector3.Dot(b, _upwards);
        float cx = Vector3.Dot(c, _across), cy = Vector3.Dot(c, _upwards);
        if (ax * by - ay * bx < 0 || bx * cy - by * cx < 0 || cx * ay - cy * ax < 0)
            return true;

        Vector3 normal = Vector3.Cross(b - a, c - a);
        float towards = Vector3.Dot(normal, _direction);
        if (towards >= 0)
            return true;

        // When the triangle is seen almost from the side, the division is imprecise, so the result is limited to the range of its corners.
        float da = Vector3.Dot(a, _direction), db = Vector3.Dot(b, _direction), dc = Vector3.Dot(c, _direction);
        float distance = Math.Clamp(Vector3.Dot(a, normal) / towards, MathF.Min(da, MathF.Min(db, dc)), MathF.Max(da, MathF.Max(db, dc)));
        if (distance < 0 || distance > length)
            return true;

        length = distance;
        Normal = normal;
        Triangle = triangle.Index;
        return true;
    }
}
