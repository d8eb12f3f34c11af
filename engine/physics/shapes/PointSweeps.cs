using System.Numerics;

namespace Engine.Physics;

/// <summary>
/// Calculates when a moving point enters a rounded shape. A moving sphere is treated as a point, with the shapes enlarged by its radius, so these few
/// methods are sufficient for most tests. Directions must have length 1.
/// </summary>
internal static class PointSweeps
{
    /// <summary>The distance to a segment with a radius. Returns false when the point starts inside.</summary>
    public static bool Capsule(Vector3 origin, Vector3 direction, Vector3 a, Vector3 b, float radius, out float distance)
    {
        // Starts from the point on the line that is nearest to the shape. With smaller numbers, the result is more precise.
        float near = Vector3.Dot((a + b) * 0.5f - origin, direction);
        origin += direction * near;
        distance = 0;

        Vector3 axis = b - a, fromA = origin - a;
        float length = axis.LengthSquared();
        float axisAlong = Vector3.Dot(axis, direction), axisFrom = Vector3.Dot(axis, fromA), along = Vector3.Dot(direction, fromA);
        float square = length - axisAlong * axisAlong;

        Vector3 cap = axisAlong > 0 ? a : b;
        if (square > 1e-7f * length && length > 0)
        {
            float half = length * along - axisFrom * axisAlong;
            float rest = length * (fromA.LengthSquared() - radius * radius) - axisFrom * axisFrom;
            float root = half * half - square * rest;
            if (root < 0)
                return false;

            float side = (-half - MathF.Sqrt(root)) / square;
            float place = axisFrom + side * axisAlong;
            if (place > 0 && place < length)
            {
                distance = near + side;
                return distance >= 0;
            }
            cap = place <= 0 ? a : b;
        }

        Vector3 fromCap = origin - cap;
        float towards = Vector3.Dot(fromCap, direction);
        float inside = towards * towards - fromCap.LengthSquared() + radius * radius;
        if (inside < 0)
            return false;

        distance = near - towards - MathF.Sqrt(inside);
        return distance >= 0;
    }

    /// <summary>The distance to a box at the origin that is enlarged by a radius.</summary>
    public static bool RoundedBox(Vector3 origin, Vector3 direction, Vector3 half, float radius, out float distance, out Vector3 normal)
    {
        distance = float.PositiveInfinity;
        if (!SharpBox(origin, direction, half + new Vector3(radius), out float enter, out normal))
            return false;

        // When the point hits the flat part of a side, the result is complete. Otherwise the rounded edges are tested.
        if (radius <= 0 || enter >= 0 && IsBesideFlatSide(origin + direction * enter, half))
        {
            distance = enter;
            return enter >= 0;
        }

        distance = ToRoundedEdges(origin, direction, half, radius);
        if (distance == float.PositiveInfinity)
            return false;

        Vector3 centre = origin + direction * distance;
        normal = NormalAt(centre, Vector3.Clamp(centre, -half, half), direction);
        return true;
    }

    /// <summary>The normal where a moving point meets a rounded shape. For a shape without size it is opposite to the motion.</summary>
    /// <param name="core">The nearest place of the shape without its radius.</param>
    public static Vector3 NormalAt(Vector3 met, Vector3 core, Vector3 direction)
    {
        Vector3 normal = (met - core).Normalized();
        return normal == Vector3.Zero ? -direction : normal;
    }

    /// <summary>The distance at which a line enters a box. It can be negative.</summary>
    private static bool SharpBox(Vector3 origin, Vector3 direction, Vector3 half, out float enter, out Vector3 normal)
    {
        normal = default;
        enter = float.NegativeInfinity;
        float leave = float.PositiveInfinity;
        for (int axis = 0; axis < 3; axis++)
        {
            if (MathF.Abs(direction[axis]) < 1e-12f)
            {
                if (MathF.Abs(origin[axis]) > half[axis])
                    return false;
                continue;
            }

            float side = direction[axis] > 0 ? -1 : 1;
            float to = (side * half[axis] - origin[axis]) / direction[axis];
            leave = MathF.Min(leave, (-side * half[axis] - origin[axis]) / direction[axis]);
            if (to > enter)
            {
                enter = to;
                normal = default;
                normal[axis] = side;
            }
        }
        return enter <= leave && leave >= 0;
    }

    private static bool IsBesideFlatSide(Vector3 point, Vector3 half)
    {
        Vector3 beyond = Vector3.Abs(point) - half;
        return (beyond.X > 0 ? 1 : 0) + (beyond.Y > 0 ? 1 : 0) + (beyond.Z > 0 ? 1 : 0) <= 1;
    }

    private static float ToRoundedEdges(Vector3 origin, Vector3 direction, Vector3 half, float radius)
    {
        float nearest = float.PositiveInfinity;
        for (int axis = 0; axis < 3; axis++)
            for (int corner = 0; corner < 4; corner++)
            {
                Vector3 from = Distances.BoxEdge(half, axis, corner), to = from;
                to[axis] = -from[axis];
                if (Capsule(origin, direction, from, to, radius, out float distance))
                    nearest = MathF.Min(nearest, distance);
            }
        return nearest;
    }

    /// <summary>
    /// The distance to the front side of a flat convex shape that is enlarged by a radius. The corners must go clockwise as seen from the front.
    /// </summary>
    public static bool RoundedFace(Vector3 origin, Vector3 direction, ReadOnlySpan<Vector3> corners, Vector3 normal, float radius, float longest, out float distance)
    {
        distance = 0;
        float along = Vector3.Dot(normal, direction);
        if (along >= 0)
            return false;

        distance = (Vector3.Dot(origin - corners[0], normal) - radius) / -along;
        if (distance < 0 || distance > longest)
            return false;

        Vector3 at = origin + direction * distance;
        Vector3 last = corners[^1];
        foreach (Vector3 corner in corners)
        {
            if (Vector3.Dot(Vector3.Cross(corner - last, at - last), normal) < 0)
                return false;
            last = corner;
        }
        return true;
    }
}
