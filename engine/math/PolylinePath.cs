/*
 * Looks up positions by binary search in running distances that the constructor adds up once.
 */
using System.Numerics;

namespace Engine;

/// <summary>A path of straight lines through points. Positions on it are given by the distance from the start.</summary>
public sealed class PolylinePath
{
    private readonly Vector3[] _points;
    private readonly float[] _distances;

    public PolylinePath(IReadOnlyList<Vector3> points)
    {
        if (points.Count == 0)
            throw new ArgumentException("A path needs a point", nameof(points));
        _points = [.. points];
        _distances = new float[_points.Length];
        for (int i = 1; i < _points.Length; i++)
            _distances[i] = _distances[i - 1] + Vector3.Distance(_points[i - 1], _points[i]);
    }

    public float Length => _distances[^1];

    public Vector3 PointAt(float distance)
    {
        // The negated comparison also sends NaN to the first point.
        if (!(distance > 0) || _points.Length == 1)
            return _points[0];
        if (distance >= Length)
            return _points[^1];
        int next = Array.BinarySearch(_distances, distance);
        if (next >= 0)
            return _points[next];
        // The complement is the index of the first greater distance, at least 1 because the
        // distance is above 0. With distances 0, 3 and 7, a distance of 4 gives index 2 and part
        // (4 - 3) / (7 - 3) = 0.25.
        next = ~next;
        float part = (distance - _distances[next - 1]) / (_distances[next] - _distances[next - 1]);
        return Vector3.Lerp(_points[next - 1], _points[next], part);
    }
}
