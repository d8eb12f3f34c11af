using System.Numerics;

namespace Zk.Trail;

/// <summary>Where the two ends of a trail's edge were at one moment, in the world.</summary>
public sealed class Element
{
    public Vector3 PointStart;
    public Vector3 PointEnd;

    public Vector3 Pos => (PointStart + PointEnd) * 0.5f;
}
