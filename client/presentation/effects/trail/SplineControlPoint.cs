using System.Numerics;

namespace Zk.Trail;

/// <summary>A point of a <see cref="Spline"/>. Its normal leads from one end of the trail's edge to the other.</summary>
public sealed class SplineControlPoint
{
    public Vector3 Position;
    public Vector3 Normal;
    public int ControlPointIndex = -1;

    /// <summary>-1 for the last point, where no segment begins.</summary>
    public int SegmentIndex = -1;

    /// <summary>The length up to this point, measured in straight lines.</summary>
    public float Dist;
}
