using System.Numerics;

namespace Zk.Trail;

/// <summary>A point that a <see cref="Spline"/> runs through, with the way from one end of the edge to the other.</summary>
public sealed class SplineControlPoint
{
    public Vector3 Position;
    public Vector3 Normal;
    public int ControlPointIndex = -1;

    /// <summary>-1 for the last point, where no segment begins.</summary>
    public int SegmentIndex = -1;

    /// <summary>The length of the curve up to here, in straight lines.</summary>
    public float Dist;
}
