using System.Numerics;

namespace Engine.Animation;

/// <summary>The unit in which a position along a path is given.</summary>
public enum PathUnit
{
    /// <summary>Waypoint numbers, starting at 0: 1.5 is halfway between the second and the third waypoint.</summary>
    Waypoints,

    /// <summary>Metres from the first waypoint along the path.</summary>
    Distance,

    /// <summary>From 0 at the start to 1 at the end.</summary>
    Normalized,
}

/// <summary>A smooth curve through waypoints, which are relative to the object.</summary>
public sealed class SmoothPath : Component
{
    private const int StepsBetweenWaypoints = 16;

    [Authored] private List<PathWaypoint> _waypoints = [];

    /// <summary>True when the path continues from the last waypoint to the first.</summary>
    [Authored] public bool Loops;

    // The distance from the start, for StepsBetweenWaypoints points between each two waypoints.
    private float[] _lengths = [];

    public int WaypointCount => _waypoints.Count;

    /// <summary>The length in metres, without the object's scale.</summary>
    public float Length => Lengths.Length == 0 ? 0 : Lengths[^1];

    private int PartCount => _waypoints.Count < 2 ? 0 : Loops ? _waypoints.Count : _waypoints.Count - 1;

    private float[] Lengths => _lengths.Length == PartCount * StepsBetweenWaypoints + 1 ? _lengths : _lengths = Measure();

    public void SetWaypoints(IEnumerable<Vector3> places)
    {
        _waypoints = [.. places.Select(place => new PathWaypoint { Position = place })];
        _lengths = [];
    }

    /// <summary>Limits a position to the path. On a looping path it wraps around.</summary>
    public float Normalize(float position, PathUnit unit)
    {
        float most = unit switch
        {
            PathUnit.Waypoints => PartCount,
            PathUnit.Distance => Length,
            _ => 1,
        };
        if (!Loops || most <= 0)
            return Math.Clamp(position, 0, most);
        return position - MathF.Floor(position / most) * most;
    }

    /// <summary>The place in the world.</summary>
    public Vector3 PositionAt(float position, PathUnit unit = PathUnit.Distance) => Transform.TransformPoint(LocalAt(ToWaypoints(position, unit)));

    /// <summary>The rotation that looks along the path. Its up direction is vertical except for the roll of the waypoints.</summary>
    public Quaternion RotationAt(float position, PathUnit unit = PathUnit.Distance)
    {
        if (_waypoints.Count == 0)
            return Transform.Rotation;
        float at = ToWaypoints(position, unit);
        int part = Math.Min((int)at, _waypoints.Count - 1);
        float roll = _waypoints[part].Roll;
        roll += (Waypoint(part + 1).Roll - roll) * (at - part);
        return Transform.Rotation * Rotations.Look(DirectionAt(at)) * Rotations.FromEuler(0, 0, roll);
    }

    private float ToWaypoints(float position, PathUnit unit)
    {
        position = Normalize(position, unit);
        if (unit == PathUnit.Waypoints || PartCount == 0)
            return position;

        float distance = unit == PathUnit.Distance ? position : position * Length;
        var lengths = Lengths;
        int step = Array.BinarySearch(lengths, distance);
        if (step < 0)
            step = Math.Clamp(~step - 1, 0, lengths.Length - 2);
        if (step == lengths.Length - 1)
            return PartCount;
        float width = lengths[step + 1] - lengths[step];
        return (step + (width > 0 ? (distance - lengths[step]) / width : 0)) / StepsBetweenWaypoints;
    }

    private float[] Measure()
    {
        var lengths = new float[PartCount * StepsBetweenWaypoints + 1];
        var before = LocalAt(0);
        for (int i = 1; i < lengths.Length; i++)
        {
            var place = LocalAt((float)i / StepsBetweenWaypoints);
            lengths[i] = lengths[i - 1] + Vector3.Distance(before, place);
            before = place;
        }
        return lengths;
    }

    private PathWaypoint Waypoint(int index)
        => Loops ? _waypoints[(index + _waypoints.Count) % _waypoints.Count] : _waypoints[Math.Clamp(index, 0, _waypoints.Count - 1)];

    private Vector3 LocalAt(float at)
    {
        if (_waypoints.Count == 0)
            return Vector3.Zero;
        int part = Math.Clamp((int)at, 0, Math.Max(PartCount - 1, 0));
        float t = at - part;
        Vector3 a = Waypoint(part).Position, b = Waypoint(part + 1).Position;
        Vector3 slopeA = (b - Waypoint(part - 1).Position) / 2, slopeB = (Waypoint(part + 2).Position - a) / 2;
        float t2 = t * t, t3 = t2 * t;
        return (2 * t3 - 3 * t2 + 1) * a + (t3 - 2 * t2 + t) * slopeA + (-2 * t3 + 3 * t2) * b + (t3 - t2) * slopeB;
    }

    private Vector3 DirectionAt(float at)
    {
        const float Near = 0.01f;
        float to = Loops ? at + Near : Math.Min(at + Near, PartCount);
        float from = Loops ? at : Math.Max(Math.Min(at, to - Near), 0);
        var ahead = LocalAt(Loops && to > PartCount ? to - PartCount : to) - LocalAt(from);
        return ahead;
    }
}

[Authored]
public sealed class PathWaypoint
{
    public Vector3 Position;

    /// <summary>Rotation around the direction of the path, in degrees.</summary>
    public float Roll;
}
