using System.Numerics;

namespace Zk.Trail;

/// <summary>The two ends of a trail's edge at one moment, in world space.</summary>
public sealed class Element
{
    public Vector3 PointStart;
    public Vector3 PointEnd;

    public Vector3 Pos => (PointStart + PointEnd) * 0.5f;
}
