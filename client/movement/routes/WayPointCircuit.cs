/*
 * Turns a list of points into a closed loop that gives a position and a direction for a distance.
 * InitPath must succeed first: it stores the points and the running distances that
 * GetRoutePosition searches, and GetRoutePoint samples that method twice to get a direction.
 * Distances are summed along the straight lines between points, on smooth routes too.
 */
using System.Numerics;

namespace Client.Movement;

/// <summary>A closed loop through points, straight or smooth, that is asked by the distance along it.</summary>
public sealed class WayPointCircuit
{
    private const float DirectionStep = 0.1f;

    // Both lists end with the first point again.
    private Vector3[] points = [];
    private float[] distances = [];

    public readonly record struct RoutePoint(Vector3 Position, Vector3 Direction);

    public float Length { get; private set; }
    public bool IsSmoothRoute { get; private set; }
    public int PointCount { get; private set; }

    /// <summary>The uniform Catmull-Rom spline, from <paramref name="b"/> at 0 to <paramref name="c"/> at 1.</summary>
    public static Vector3 CatmullRom(Vector3 a, Vector3 b, Vector3 c, Vector3 d, float t)
        => 0.5f * (2 * b + (c - a) * t + (2 * a - 5 * b + 4 * c - d) * (t * t) + (3 * b - a - 3 * c + d) * (t * t * t));

    public bool InitPath(IReadOnlyList<Vector3>? pointList, bool smoothRoute)
    {
        // A refused list leaves the former route in place.
        if (pointList is not { Count: >= 2 })
            return false;
        (PointCount, IsSmoothRoute) = (pointList.Count, smoothRoute);
        points = [.. pointList, pointList[0]];
        distances = new float[points.Length];
        for (int i = 1; i < points.Length; i++)
            distances[i] = distances[i - 1] + Vector3.Distance(points[i - 1], points[i]);
        Length = distances[^1];
        return true;
    }

    public Vector3 GetPoint(int index) => index < 0 || PointCount < 1 ? Vector3.Zero : points[index % PointCount];

    public Vector3 GetRoutePosition(float dist)
    {
        if (Length <= 0)
            return GetPoint(0);
        // Wraps the distance onto the loop, negative ones too: with Length 10, -3 becomes 7. The
        // clamp catches rounding at the ends.
        dist = Math.Clamp(dist - Length * MathF.Floor(dist / Length), 0, Length);
        int next = 1;
        while (next < PointCount && distances[next] < dist)
            next++;
        float stretch = distances[next] - distances[next - 1];
        // Two equal neighbouring points make a stretch of zero, which must not divide.
        float t = stretch > 0 ? (dist - distances[next - 1]) / stretch : 0;
        // PointCount is added because GetPoint gives zero for a negative index: with 4 points and
        // next at 1, index 3 is the point before the start.
        return IsSmoothRoute
            ? CatmullRom(GetPoint(PointCount + next - 2), points[next - 1], points[next], GetPoint(next + 1), t)
            : Vector3.Lerp(points[next - 1], points[next], t);
    }

    public RoutePoint GetRoutePoint(float dist)
    {
        Vector3 position = GetRoutePosition(dist);
        return new RoutePoint(position, (GetRoutePosition(dist + DirectionStep) - position).Normalized());
    }
}
