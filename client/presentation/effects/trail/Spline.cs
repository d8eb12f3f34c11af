using System.Numerics;

namespace Zk.Trail;

/// <summary>A Catmull-Rom curve through control points. Positions on it are given as a part of its length, from 0 to 1.</summary>
public sealed class Spline
{
    private readonly List<SplineControlPoint> mControlPoints = [];
    private readonly List<SplineControlPoint> mSegments = [];

    public List<SplineControlPoint> ControlPoints => mControlPoints;

    public void Clear()
    {
        mControlPoints.Clear();
        mSegments.Clear();
    }

    public void AddControlPoint(Vector3 position, Vector3 normal)
        => mControlPoints.Add(new SplineControlPoint { Position = position, Normal = normal, ControlPointIndex = mControlPoints.Count });

    /// <summary>Calculates the lengths again. Must be called after the points have been moved.</summary>
    public void RefreshSpline()
    {
        mSegments.Clear();
        for (int i = 0; i < mControlPoints.Count - 1; i++)
        {
            var point = mControlPoints[i];
            point.SegmentIndex = i;
            point.Dist = i == 0 ? 0 : mSegments[^1].Dist + Vector3.Distance(mSegments[^1].Position, point.Position);
            mSegments.Add(point);
        }
    }

    /// <summary>
    /// Finds the segment at this part of the length. Returns the point at which the segment begins, and the position within the segment, from 0 to 1.
    /// </summary>
    public SplineControlPoint LenToSegment(float t, out float localF)
    {
        float length = Math.Clamp(t, 0, 1) * mSegments[^1].Dist;
        int found = 0;
        while (found < mSegments.Count - 1 && mSegments[found].Dist < length)
            found++;

        var before = mSegments[Math.Max(found - 1, 0)];
        localF = found == 0 ? 0 : (length - before.Dist) / (mSegments[found].Dist - before.Dist);
        return before;
    }

    public Vector3 InterpolateByLen(float t)
    {
        int i = LenToSegment(t, out float f).ControlPointIndex;
        return CatmullRom(At(i - 1).Position, At(i).Position, At(i + 1).Position, At(i + 2).Position, f);
    }

    public Vector3 InterpolateNormalByLen(float t)
    {
        int i = LenToSegment(t, out float f).ControlPointIndex;
        return CatmullRom(At(i - 1).Normal, At(i).Normal, At(i + 1).Normal, At(i + 2).Normal, f);
    }

    /// <summary>Returns a control point. For an index outside the list, returns the first or the last one.</summary>
    private SplineControlPoint At(int index) => mControlPoints[Math.Clamp(index, 0, mControlPoints.Count - 1)];

    private static Vector3 CatmullRom(Vector3 k0, Vector3 k1, Vector3 k2, Vector3 k3, float f)
    {
        f = Math.Clamp(f, 0, 1);
        return new Vector3(Blend(k0.X, k1.X, k2.X, k3.X, f), Blend(k0.Y, k1.Y, k2.Y, k3.Y, f), Blend(k0.Z, k1.Z, k2.Z, k3.Z, f));
    }

    private static float Blend(double k0, double k1, double k2, double k3, double f)
        => (float)(k1 + f * (0.5 * (k2 - k0) + f * (k0 - 2.5 * k1 + 2 * k2 - 0.5 * k3 + f * (0.5 * (k3 - k0) + 1.5 * (k1 - k2)))));
}
