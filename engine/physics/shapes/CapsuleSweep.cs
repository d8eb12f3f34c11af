using System.Numerics;

namespace Engine.Physics;

/// <summary>
/// Moves a capsule against triangles and other capsules. Instead of the capsule, its centre point is moved, and the obstacle is enlarged by the
/// capsule's axis and radius (their Minkowski sum). The result is the same, but easier to calculate.
/// </summary>
internal static class CapsuleSweep
{
    // If the capsule already touches a surface, it is only stopped when it moves into the surface, not along it.
    private const float IntoSurface = -1e-3f;

    /// <param name="axis">The vector from the centre to one end of the capsule's inner segment.</param>
    public static bool Triangle(Vector3 centre, Vector3 direction, Vector3 axis, float radius, Vector3 a, Vector3 b, Vector3 c,
        Vector3 normal, ref float longest, out Vector3 contact)
    {
        contact = default;
        float along = Vector3.Dot(normal, direction);
        if (along > 1e-6f)
            return false;

        // Skips triangles that can't be reached because the whole movement is on one side of their plane.
        float lean = Vector3.Dot(normal, axis), reach = radius + MathF.Abs(lean);
        float height = Vector3.Dot(centre - a, normal);
        if (height + along * longest >= reach || height <= -reach)
            return false;

        if (height < reach && StartsTouching(centre, axis, radius, a, b, c, normal, out Vector3 away))
        {
            if (Vector3.Dot(away, direction) > IntoSurface)
                return false;
            longest = 0;
            contact = away;
            return true;
        }

        Vector3 front = lean >= 0 ? axis : -axis;
        ReadOnlySpan<Vector3> near = [a + front, b + front, c + front];
        if (PointSweeps.RoundedFace(centre, direction, near, normal, radius, longest, out float distance))
        {
            longest = distance;
            contact = normal;
            return true;
        }

        ReadOnlySpan<Vector3> far = [a - front, b - front, c - front];
        bool hit = false;
        for (int i = 0; i < 3; i++)
        {
            int next = (i + 1) % 3;
            hit |= Edge(centre, direction, near[i], near[next], radius, ref longest, ref contact);
            if (axis == Vector3.Zero)
                continue;

            hit |= Side(centre, direction, near[i], near[next], far[next], far[i], near[(i + 2) % 3], radius, ref longest, ref contact);
            hit |= Edge(centre, direction, far[i], far[next], radius, ref longest, ref contact);
            hit |= Edge(centre, direction, near[i], far[i], radius, ref longest, ref contact);
        }
        return hit;
    }

    /// <summary>Moves the capsule against another one that doesn't move. A sphere is a capsule with two equal ends.</summary>
    public static bool Capsule(Vector3 centre, Vector3 direction, Vector3 axis, float radius, Vector3 from, Vector3 to, float otherRadius,
        ref float longest, out Vector3 contact)
    {
        contact = default;
        float reach = radius + otherRadius;
        var (own, other) = Distances.BetweenSegments(centre - axis, centre + axis, from, to);
        Vector3 apart = own - other;
        if (apart.LengthSquared() < reach * reach)
        {
            Vector3 away = apart.LengthSquared() > 1e-12f ? Vector3.Normalize(apart) : Vector3.UnitY;
            if (Vector3.Dot(away, direction) > IntoSurface)
                return false;
            longest = 0;
            contact = away;
            return true;
        }

        // The sum of the two segments is a parallelogram.
        Vector3 a = from - axis, b = to - axis, c = to + axis, d = from + axis;
        bool hit = Edge(centre, direction, a, b, reach, ref longest, ref contact);
        hit |= Edge(centre, direction, b, c, reach, ref longest, ref contact);
        hit |= Edge(centre, direction, c, d, reach, ref longest, ref contact);
        hit |= Edge(centre, direction, d, a, reach, ref longest, ref contact);

        Vector3 normal = Vector3.Cross(b - a, d - a);
        if (normal.LengthSquared() < 1e-12f)
            return hit;

        normal = Vector3.Normalize(normal);
        bool behind = Vector3.Dot(normal, direction) > 0;
        ReadOnlySpan<Vector3> face = behind ? [a, d, c, b] : [a, b, c, d];
        normal = behind ? -normal : normal;
        if (PointSweeps.RoundedFace(centre, direction, face, normal, reach, longest, out float distance))
        {
            longest = distance;
            contact = normal;
            hit = true;
        }
        return hit;
    }

    private static bool StartsTouching(Vector3 centre, Vector3 axis, float radius, Vector3 a, Vector3 b, Vector3 c, Vector3 normal, out Vector3 away)
    {
        var (own, surface) = Distances.SegmentToTriangle(centre - axis, centre + axis, a, b, c);
        Vector3 apart = own - surface;
        float distance = apart.LengthSquared();
        away = distance > 1e-8f ? apart / MathF.Sqrt(distance) : normal;
        return distance < radius * radius;
    }

    private static bool Edge(Vector3 centre, Vector3 direction, Vector3 from, Vector3 to, float radius, ref float longest, ref Vector3 contact)
    {
        if (!PointSweeps.Capsule(centre, direction, from, to, radius, out float distance) || distance >= longest)
            return false;

        longest = distance;
        Vector3 at = centre + direction * distance;
        contact = PointSweeps.NormalAt(at, Distances.OnSegment(at, from, to), direction);
        return true;
    }

    private static bool Side(Vector3 centre, Vector3 direction, Vector3 a, Vector3 b, Vector3 c, Vector3 d, Vector3 inner, float radius,
        ref float longest, ref Vector3 contact)
    {
        Vector3 normal = Vector3.Cross(b - a, c - a);
        float length = normal.Length();
        if (length < 1e-8f)
            return false;

        normal /= length;
        bool flipped = Vector3.Dot(inner - a, normal) > 0;
        ReadOnlySpan<Vector3> face = flipped ? [a, d, c, b] : [a, b, c, d];
        normal = flipped ? -normal : normal;
        if (!PointSweeps.RoundedFace(centre, direction, face, normal, radius, longest, out float distance))
            return false;

        longest = distance;
        contact = normal;
        return true;
    }
}
