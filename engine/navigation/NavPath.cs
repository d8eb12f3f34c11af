using System.Numerics;

namespace Engine.Navigation;

public enum NavPathStatus
{
    /// <summary>One of the two ends is off the mesh.</summary>
    None,

    /// <summary>Leads to the place nearest to the goal that can be reached.</summary>
    Partial,
    Complete,
}

/// <summary>The answer to a path question. Keep one and use it again: then asking allocates nothing.</summary>
public sealed class NavPath
{
    internal readonly List<Vector3> Points = [];

    public NavPathStatus Status { get; internal set; }

    /// <summary>Start, every place where the way turns, and end.</summary>
    public IReadOnlyList<Vector3> Corners => Points;
}
