using System.Numerics;

namespace Zk.Trail;

/// <summary>A point of a <see cref="Spline"/>. Its normal is the vector from one end of the trail's edge to the other.</summary>
public sealed class SplineControlPoint
{
    public Vector3 Position;
    public Vector3 Normal;
    public int ControlPointIndex = -1;

    /// <summary>The segment that begins at this point; -1 for the last point.</summary>
    public int SegmentIndex = -1;

    /// <summary>The length of the straight lines from the first point to this one.</summary>
    public float Dist;
}
