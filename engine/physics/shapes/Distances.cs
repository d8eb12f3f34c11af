/*
 * Answers nearest-point questions for the sweeps and overlap tests, with plain functions that keep
 * no state. Projecting a point onto a segment or triangle and solving for the closest pair of two
 * segments are the basic steps. The queries of a segment against a triangle or box first check
 * whether it passes through the shape, and only then compare the few pairs where the minimum can
 * lie. That order matters, because those pairs don't cover a segment that goes through the middle.
 * Box queries expect points in the box's own frame, centred on the origin.
 */
using System.Numerics;

namespace Engine.Physics;

/// <summary>Finds the nearest points of points, segments, triangles and boxes.</summary>
internal static class Distances
{
    /// <summary>
    /// Projects p onto the line and limits the factor to 0..1, so a point past an end gives that
    /// end. With a = (0,0,0), b = (4,0,0) and p = (6,3,0) it is 24 / 16 = 1.5, limited to 1, which
    /// gives b. A segment without length returns a, which avoids dividing by 0.
    /// </summary>
    public static Vector3 OnSegment(Vector3 p, Vector3 a, Vector3 b)
    {
        Vector3 ab = b - a;
        float length = ab.LengthSquared();
        return length < 1e-12f ? a : a + ab * Math.Clamp(Vector3.Dot(p - a, ab) / length, 0, 1);
    }

    /// <summary>The point on a triangle that is nearest to p.</summary>
    public static Vector3 OnTriangle(Vector3 p, Vector3 a, Vector3 b, Vector3 c)
    {
        Vector3 ab = b - a, ac = c - a, ap = p - a;
        float d1 = Vector3.Dot(ab, ap), d2 = Vector3.Dot(ac, ap);
        if (d1 <= 0 && d2 <= 0)
            return a;

        Vector3 bp = p - b;
        float d3 = Vector3.Dot(ab, bp), d4 = Vector3.Dot(ac, bp);
        if (d3 >= 0 && d4 <= d3)
            return b;

        // vc, vb and va are unscaled weights of the corners c, b and a. A weight of 0 or less puts
        // p at or beyond the opposite edge. With a = (0,0,0), b = (4,0,0), c = (0,4,0) and p =
        // (1,-2,3), d1 is 4, d3 is -12 and vc is -128, so the result is a + ab * 4 / 16 = (1,0,0).
        float vc = d1 * d4 - d3 * d2;
        if (vc <= 0 && d1 >= 0 && d3 <= 0)
            return a + ab * (d1 / (d1 - d3));

        Vector3 cp = p - c;
        float d5 = Vector3.Dot(ab, cp), d6 = Vector3.Dot(ac, cp);
        if (d6 >= 0 && d5 <= d6)
            return c;

        float vb = d5 * d2 - d1 * d6;
        if (vb <= 0 && d2 >= 0 && d6 <= 0)
            return a + ac * (d2 / (d2 - d6));

        float va = d3 * d6 - d5 * d4;
        if (va <= 0 && d4 - d3 >= 0 && d5 - d6 >= 0)
            return b + (c - b) * ((d4 - d3) / (d4 - d3 + d5 - d6));

        float whole = 1 / (va + vb + vc);
        return a + ab * (vb * whole) + ac * (vc * whole);
    }

    /// <summary>The nearest points of two segments, one on each of them.</summary>
    public static (Vector3 OnFirst, Vector3 OnSecond) BetweenSegments(Vector3 a, Vector3 b, Vector3 c, Vector3 d)
    {
        Vector3 first = b - a, second = d - c, apart = a - c;
        float firstLength = first.LengthSquared(), secondLength = second.LengthSquared();
        float f = Vector3.Dot(second, apart);
        float s, t;

        if (firstLength < 1e-12f)
        {
            s = 0;
            t = secondLength < 1e-12f ? 0 : Math.Clamp(f / secondLength, 0, 1);
            return (a, c + second * t);
        }

        float e = Vector3.Dot(first, apart);
        if (secondLength < 1e-12f)
            return (a + first * Math.Clamp(-e / firstLength, 0, 1), c);

        float along = Vector3.Dot(first, second);
        float denominator = firstLength * secondLength - along * along;
        // The denominator is the product of both squared lengths and the squared sine of the angle
        // between them, so the limit is relative and doesn't depend on size. Nearly parallel
        // segments have no stable solution; they start from s = 0, and t follows from it.
        s = denominator > 1e-6f * firstLength * secondLength
            ? Math.Clamp((along * f - e * secondLength) / denominator, 0, 1)
            : 0;
        t = (along * s + f) / secondLength;

        // When t leaves its segment, it is set to that end and s is calculated again as the
        // projection of that end onto the first segment. Keeping the old s could give a pair that
        // isn't the nearest.
        if (t < 0)
            (t, s) = (0, Math.Clamp(-e / firstLength, 0, 1));
        else if (t > 1)
            (t, s) = (1, Math.Clamp((along - e) / firstLength, 0, 1));

        return (a + first * s, c + second * t);
    }

    /// <summary>The nearest points of a segment and a triangle. When the segment passes through the triangle, both points are the same.</summary>
    public static (Vector3 OnSegment, Vector3 OnTriangle) SegmentToTriangle(Vector3 p, Vector3 q, Vector3 a, Vector3 b, Vector3 c)
    {
        // Without a crossing, the nearest pair contains an end of the segment or a point on an
        // edge of the triangle, so the five candidates below are enough.
        if (Pierces(p, q, a, b, c, out Vector3 through))
            return (through, through);

        (Vector3, Vector3) best = (p, OnTriangle(p, a, b, c));
        float nearest = Vector3.DistanceSquared(best.Item1, best.Item2);
        Take((q, OnTriangle(q, a, b, c)), ref best, ref nearest);
        Take(BetweenSegments(p, q, a, b), ref best, ref nearest);
        Take(BetweenSegments(p, q, b, c), ref best, ref nearest);
        Take(BetweenSegments(p, q, c, a), ref best, ref nearest);
        return best;
    }

    private static void Take((Vector3 First, Vector3 Second) pair, ref (Vector3, Vector3) best, ref float nearest)
    {
        float distance = Vector3.DistanceSquared(pair.First, pair.Second);
        if (distance < nearest)
            (best, nearest) = (pair, distance);
    }

    private static bool Pierces(Vector3 p, Vector3 q, Vector3 a, Vector3 b, Vector3 c, out Vector3 through)
    {
        through = default;
        Vector3 normal = Vector3.Cross(b - a, c - a);
        float from = Vector3.Dot(p - a, normal), to = Vector3.Dot(q - a, normal);
        // Both values are heights over the plane, scaled by the normal's length. Equal values get
        // here only as 0 and 0: the segment lies in the plane or the triangle has no area, and the
        // division below would be 0 / 0. Heights of 3 and -1 cross at 3 / 4 of the way.
        if (from * to > 0 || from == to)
            return false;

        through = p + (q - p) * (from / (from - to));
        return Vector3.Dot(Vector3.Cross(b - a, through - a), normal) >= 0
            && Vector3.Dot(Vector3.Cross(c - b, through - b), normal) >= 0
            && Vector3.Dot(Vector3.Cross(a - c, through - c), normal) >= 0;
    }

    /// <summary>The squared distance between a segment and a box at the origin; 0 when they touch.</summary>
    public static float SegmentToBoxSquared(Vector3 p, Vector3 q, Vector3 half)
    {
        if (SegmentMeetsBox(p, q, half))
            return 0;

        float nearest = MathF.Min(
            Vector3.DistanceSquared(p, Vector3.Clamp(p, -half, half)),
            Vector3.DistanceSquared(q, Vector3.Clamp(q, -half, half)));

        for (int axis = 0; axis < 3; axis++)
            for (int corner = 0; corner < 4; corner++)
            {
                Vector3 from = BoxEdge(half, axis, corner), to = from;
                to[axis] = -from[axis];
                var (on, onEdge) = BetweenSegments(p, q, from, to);
                nearest = MathF.Min(nearest, Vector3.DistanceSquared(on, onEdge));
            }
        return nearest;
    }

    /// <summary>The start of one of the box's edges. There are four edges along each axis.</summary>
    public static Vector3 BoxEdge(Vector3 half, int axis, int corner)
    {
        // The two low bits of corner choose the sides on the other two axes. For half = (1,2,3),
        // axis 0 and corner 1 the start is (-1,2,-3); callers negate the component on the axis to
        // get the other end, (1,2,-3).
        Vector3 from = -half;
        if ((corner & 1) != 0)
            from[(axis + 1) % 3] *= -1;
        if ((corner & 2) != 0)
            from[(axis + 2) % 3] *= -1;
        return from;
    }

    private static bool SegmentMeetsBox(Vector3 p, Vector3 q, Vector3 half)
    {
        Vector3 along = q - p;
        // Keeps the part of the segment that is between both sides on each axis so far. Starting
        // with 0 to 1 excludes the line beyond the ends, and a segment completely inside still
        // counts as meeting the box.
        float enter = 0, leave = 1;
        for (int axis = 0; axis < 3; axis++)
        {
            if (MathF.Abs(along[axis]) < 1e-12f)
            {
                if (MathF.Abs(p[axis]) > half[axis])
                    return false;
                continue;
            }
            float one = (-half[axis] - p[axis]) / along[axis], other = (half[axis] - p[axis]) / along[axis];
            enter = MathF.Max(enter, MathF.Min(one, other));
            leave = MathF.Min(leave, MathF.Max(one, other));
        }
        return enter <= leave;
    }
}
