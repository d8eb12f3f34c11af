using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine.Navigation;

// Tells whether a place can be reached at all. Ground that is connected without leaps is an island. What is known of the islands saves most searches,
// until an obstacle or a leap changes.
public sealed partial class NavMesh
{
    private readonly record struct Island(bool CanEnter, bool CanLeave);

    /// <summary>Those that are known, by the numbers that their polygons have; the first has the number <see cref="_firstIsland"/>.</summary>
    private readonly List<Island> _islands = [];
    private int _firstIsland = 1;

    /// <summary>The areas over which the islands were explored.</summary>
    private int _islandAreas;

    /// <summary>The polygons of the island that is being explored, and how many of them have been left behind.</summary>
    private readonly List<NavPolygon> _shore = [];
    private int _explored;

    /// <summary>Whether a complete path leads there.</summary>
    public bool CanReach(Vector3 from, Vector3 to, int areas)
    {
        CarveStale();
        if (FindEnd(from, areas, out Vector3 start) is not { } first || FindEnd(to, areas, out Vector3 goal) is not { } last)
            return false;
        return Compare(first, last, areas) ?? SearchWhole(first, start, last, goal, areas);
    }

    /// <summary>Searches for a complete path, and learns about the islands when there is none.</summary>
    private bool SearchWhole(NavPolygon first, Vector3 start, NavPolygon last, Vector3 goal, int areas)
    {
        // The target's island is explored while the path is searched for, so that the smaller of both ends the search.
        bool isNew = !IsExplored(last);
        if (isNew)
            StartIsland(last);
        if (Search(first, start, last, goal, areas, isBackwards: false, givesUp: isNew) == last)
            return true;
        if (Compare(first, last) == null && !IsExplored(first))
        {
            StartIsland(first);
            while (!Explore(areas))
            {
            }
        }
        return false;
    }

    /// <summary>Does the same as below for any areas. What is known of the islands holds for those that were asked about last.</summary>
    private bool? Compare(NavPolygon from, NavPolygon to, int areas)
    {
        if (areas != _islandAreas)
            ForgetIslands();
        _islandAreas = areas;
        return Compare(from, to);
    }

    /// <summary>Whether one polygon can be reached from another, as far as their islands tell; else null.</summary>
    private bool? Compare(NavPolygon from, NavPolygon to)
    {
        if (from == to || (IsExplored(to) && from.Island == to.Island))
            return true;
        bool isCutOff = (IsExplored(to) && !IslandOf(to).CanEnter) || (IsExplored(from) && !IslandOf(from).CanLeave);
        return isCutOff ? false : null;
    }

    private bool IsExplored(NavPolygon polygon) => polygon.Island >= _firstIsland;

    private Island IslandOf(NavPolygon polygon) => _islands[polygon.Island - _firstIsland];

    private void ForgetIslands()
    {
        _firstIsland += _islands.Count;
        _islands.Clear();
    }

    private void StartIsland(NavPolygon polygon)
    {
        polygon.Flood = ++_floodNumber;
        _shore.Clear();
        _shore.Add(polygon);
        _explored = 0;
    }

    /// <summary>Takes a small step. Returns true when the whole island is known.</summary>
    private bool Explore(int areas)
    {
        if (_explored < _shore.Count)
        {
            foreach (ref readonly NavPortal portal in CollectionsMarshal.AsSpan(_shore[_explored++].Portals))
            {
                if (portal.IsLeap || portal.To.Flood == _floodNumber || !portal.To.Allows(areas))
                    continue;
                portal.To.Flood = _floodNumber;
                _shore.Add(portal.To);
            }
            return false;
        }

        foreach (NavPolygon polygon in _shore)
            polygon.Island = _firstIsland + _islands.Count;
        _islands.Add(new Island(CanEnter: HasLeap(leaves: false), CanLeave: HasLeap(leaves: true)));
        return true;
    }

    /// <summary>Whether a leap leads from the island that was explored last to somewhere else, or from there to the island.</summary>
    private bool HasLeap(bool leaves) => _leapStarts.Exists(start => (start.Flood == _floodNumber) == leaves
        && start.Portals.Exists(portal => portal.IsLeap && (portal.To.Flood == _floodNumber) != leaves));
}
