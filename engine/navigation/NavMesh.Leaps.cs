using System.Numerics;

namespace Engine.Navigation;

// Leaps: connections between two places of the mesh that aren't connected by ground.
public sealed partial class NavMesh
{
    internal readonly record struct Leap(Vector3 From, Vector3 To);

    private readonly List<Leap> _leaps = [];
    private readonly List<NavPolygon> _leapStarts = [];
    private bool _leapsChanged;

    internal void Add(Leap leap)
    {
        _leaps.Add(leap);
        _leapsChanged = true;
    }

    internal void Remove(Leap leap) => _leapsChanged |= _leaps.Remove(leap);

    /// <summary>Assigns each leap to the polygons that are at its two ends now.</summary>
    private void PlaceLeaps()
    {
        _leapsChanged = false;
        ForgetIslands();
        foreach (NavPolygon polygon in _leapStarts)
            polygon.Portals.RemoveAll(static p => p.IsLeap);
        _leapStarts.Clear();

        foreach (Leap leap in _leaps)
        {
            if (FindNearest(leap.From, _agentHeight, NavAreas.All, out Vector3 from) is not { } start
                || FindNearest(leap.To, _agentHeight, NavAreas.All, out Vector3 to) is not { } end || start == end)
                continue;
            Insert(start, new NavPortal(end, NavPortal.NoEdge, 0, 0, from, to));
            _leapStarts.Add(start);
        }
    }
}
