using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine.Navigation;

// Paths over the mesh: an A* search from polygon to polygon, then the way through them is pulled straight.
public sealed partial class NavMesh
{
    private readonly List<NavPolygon> _heap = [];
    private readonly List<(Vector3 Left, Vector3 Right)> _corridor = [];
    private int _searchNumber;

    /// <summary>Fills in the shortest way; false when there is none at all. An end in the air counts as the ground below it.</summary>
    public bool FindPath(Vector3 from, Vector3 to, int areas, NavPath path)
    {
        CarveStale();
        path.Points.Clear();
        path.Status = NavPathStatus.None;
        if (FindEnd(from, areas, out Vector3 start) is not { } first || FindEnd(to, areas, out Vector3 goal) is not { } last)
            return false;

        NavPolygon reached = Search(first, start, last, goal, areas);
        path.Status = reached == last ? NavPathStatus.Complete : NavPathStatus.Partial;
        if (reached != last)
            goal = reached.Contains(goal.X, goal.Z) ? new Vector3(goal.X, reached.HeightAt(goal.X, goal.Z), goal.Z) : reached.NearestOnRim(goal);

        _corridor.Clear();
        for (NavPolygon at = reached; at != first; at = at.From!)
        {
            NavPortal portal = at.From!.Portals[at.FromPortal];
            if (portal.IsLeap)
            {
                _corridor.Add((portal.Right, portal.Right));
                _corridor.Add((portal.Left, portal.Left));
            }
            else
                _corridor.Add((portal.Left, portal.Right));
        }
        _corridor.Reverse();
        _corridor.Add((goal, goal));
        PullStraight(start, path.Points);
        SkipNeedlessTurns(path.Points, areas);
        return true;
    }

    /// <summary>The search may lead around the corner of a polygon that nothing stands in. Where the straight way is free it is taken.</summary>
    private void SkipNeedlessTurns(List<Vector3> corners, int areas)
    {
        for (int i = 0; i + 2 < corners.Count;)
        {
            if (!IsStraightFree(corners[i], corners[i + 2], areas))
            {
                i++;
                continue;
            }
            corners.RemoveAt(i + 1);
            i = Math.Max(i - 1, 0);
        }
    }

    private bool IsStraightFree(Vector3 from, Vector3 to, int areas)
    {
        if (FindStart(from, to, _stepHeight, areas, out Vector3 start) is not { } polygon)
            return false;
        return !GoStraight(polygon, start, to, areas, out polygon, out _, out _)
            && MathF.Abs(polygon.HeightAt(to.X, to.Z) - to.Y) <= _agentHeight;
    }

    /// <summary>The goal's polygon, or the one that comes nearest to the goal.</summary>
    private NavPolygon Search(NavPolygon first, Vector3 start, NavPolygon last, Vector3 goal, int areas)
    {
        int number = ++_searchNumber;
        _heap.Clear();
        Visit(first, number, null, 0, start, 0, Vector3.Distance(start, goal));

        NavPolygon nearest = first;
        float nearestDistance = float.MaxValue;
        while (_heap.Count > 0)
        {
            NavPolygon at = TakeBest();
            if (at == last)
                return last;

            float left = at.Estimate - at.Cost;
            if (left < nearestDistance)
                (nearest, nearestDistance) = (at, left);

            ReadOnlySpan<NavPortal> portals = CollectionsMarshal.AsSpan(at.Portals);
            for (int i = 0; i < portals.Length; i++)
            {
                ref readonly NavPortal portal = ref portals[i];
                NavPolygon next = portal.To;
                if (next == at.From || !next.Allows(areas))
                    continue;

                Vector3 entry = portal.IsLeap ? portal.Right : Crossing(at.Entry, goal, in portal);
                float cost = at.Cost + (portal.IsLeap
                    ? Vector3.Distance(at.Entry, portal.Left) + Vector3.Distance(portal.Left, entry)
                    : Vector3.Distance(at.Entry, entry));
                if (next.Search == number && next.Cost <= cost + 1e-4f)
                    continue;
                Visit(next, number, at, i, entry, cost, cost + Vector3.Distance(entry, goal));
            }
        }
        return nearest;
    }

    /// <summary>Where the straight way to the goal would go through a portal, or the end that comes nearest to it.</summary>
    private static Vector3 Crossing(Vector3 from, Vector3 goal, in NavPortal portal)
    {
        Vector2 way = Flat.Of(goal - from), side = Flat.Of(portal.Left - portal.Right);
        float across = Flat.Cross(way, side);

        // Where the goal lies on this side of the portal, the shortest way there counts.
        float along = across > 1e-6f
            ? Flat.Cross(Flat.Of(from - portal.Right), way) / -across
            : Flat.Along(Flat.Of(portal.Right), Flat.Of(portal.Left), Flat.Of(from));
        return Vector3.Lerp(portal.Right, portal.Left, Math.Clamp(along, 0, 1));
    }

    private void Visit(NavPolygon polygon, int number, NavPolygon? from, int portal, Vector3 entry, float cost, float estimate)
    {
        bool waits = polygon.Search == number && polygon.HeapPlace >= 0;
        polygon.Search = number;
        (polygon.From, polygon.FromPortal, polygon.Entry) = (from, portal, entry);
        (polygon.Cost, polygon.Estimate) = (cost, estimate);
        if (!waits)
        {
            polygon.HeapPlace = _heap.Count;
            _heap.Add(polygon);
        }
        Rise(polygon);
    }

    private void Rise(NavPolygon polygon)
    {
        int at = polygon.HeapPlace;
        while (at > 0)
        {
            int above = (at - 1) / 2;
            if (_heap[above].Estimate <= polygon.Estimate)
                break;
            Put(_heap[above], at);
            at = above;
        }
        Put(polygon, at);
    }

    private NavPolygon TakeBest()
    {
        NavPolygon best = _heap[0], moved = _heap[^1];
        _heap.RemoveAt(_heap.Count - 1);
        best.HeapPlace = -1;
        if (_heap.Count == 0)
            return best;

        int at = 0;
        while (true)
        {
            int below = at * 2 + 1;
            if (below >= _heap.Count)
                break;
            if (below + 1 < _heap.Count && _heap[below + 1].Estimate < _heap[below].Estimate)
                below++;
            if (_heap[below].Estimate >= moved.Estimate)
                break;
            Put(_heap[below], at);
            at = below;
        }
        Put(moved, at);
        return best;
    }

    private void Put(NavPolygon polygon, int place)
    {
        _heap[place] = polygon;
        polygon.HeapPlace = place;
    }

    /// <summary>The funnel algorithm: looks from corner to corner through as many portals as can be seen at once.</summary>
    private void PullStraight(Vector3 start, List<Vector3> corners)
    {
        corners.Add(start);
        Vector3 eye = start, left = start, right = start;
        int leftAt = -1, rightAt = -1;

        for (int i = 0; i < _corridor.Count; i++)
        {
            var (nextLeft, nextRight) = _corridor[i];

            if (Flat.Side(eye, right, nextRight) >= 0)
            {
                if (IsSame(eye, right) || Flat.Side(eye, left, nextRight) < 0)
                    (right, rightAt) = (nextRight, i);
                else
                {
                    // The right side crosses the left one: the way turns at the left corner.
                    AddCorner(corners, left);
                    i = leftAt;
                    (eye, right, rightAt) = (left, left, leftAt);
                    continue;
                }
            }

            if (Flat.Side(eye, left, nextLeft) <= 0)
            {
                if (IsSame(eye, left) || Flat.Side(eye, right, nextLeft) > 0)
                    (left, leftAt) = (nextLeft, i);
                else
                {
                    AddCorner(corners, right);
                    i = rightAt;
                    (eye, left, leftAt) = (right, right, rightAt);
                }
            }
        }

        Vector3 goal = _corridor[^1].Left;
        if (corners.Count == 1 || !IsSame(corners[^1], goal))
            corners.Add(goal);
        else
            corners[^1] = goal;
    }

    private static void AddCorner(List<Vector3> corners, Vector3 corner)
    {
        if (!IsSame(corners[^1], corner))
            corners.Add(corner);
    }

    private static bool IsSame(Vector3 a, Vector3 b) => Vector2.DistanceSquared(Flat.Of(a), Flat.Of(b)) < 1e-8f;
}
