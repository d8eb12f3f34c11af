using System.Numerics;

namespace Engine.Navigation;

public enum NavPathStatus
{
    /// <summary>One of the two ends isn't on the mesh.</summary>
    None,

    /// <summary>The target can't be reached. The path leads to the nearest reachable place.</summary>
    Partial,
    Complete,
}

/// <summary>The result of a path search. The object can be used again for other searches, so that no memory is allocated.</summary>
public sealed class NavPath
{
    internal readonly List<Vector3> Points = [];

    public NavPathStatus Status { get; internal set; }

    /// <summary>The start, all points at which the path turns, and the end.</summary>
    public IReadOnlyList<Vector3> Corners => Points;
}
