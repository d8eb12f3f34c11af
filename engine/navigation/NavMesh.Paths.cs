using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine.Navigation;

// Finds paths on the mesh. An A* search finds the polygons to go through; then the shortest line through them is calculated.
public sealed partial class NavMesh
{
    // When the eye is closer than this to the line of a portal, in metres, the portal counts as seen from the side.
    private const float EdgeOn = 1e-3f;

    // If a path is longer than the straight distance by this factor, another search is made from the target.
    private const float Roundabout = 1.05f;

    private readonly List<NavPolygon> _heap = [];
    private readonly List<(Vector3 Left, Vector3 Right)> _corridor = [];
    private readonly List<Vector3> _otherWay = [];
    private int _searchNumber;

    /// <summary>
    /// Finds the shortest path. Returns false when one of the ends isn't on the mesh. A position in the air counts as the ground below it.
    /// </summary>
    public bool FindPath(Vector3 from, Vector3 to, int areas, NavPath path) => Find(from, to, areas, path, isWhole: false);

    /// <summary>Finds the shortest path that leads all the way to the target. Returns false when there is none, mostly without a long search.</summary>
    public bool FindWholePath(Vector3 from, Vector3 to, int areas, NavPath path) => Find(from, to, areas, path, isWhole: true);

    private bool Find(Vector3 from, Vector3 to, int areas, NavPath path, bool isWhole)
    {
        CarveStale();
        path.Points.Clear();
        path.Status = NavPathStatus.None;
        if (FindEnd(from, areas, out Vector3 start) is not { } first || FindEnd(to, areas, out Vector3 goal) is not { } last)
            return false;

        NavPolygon reached = last;
        if (!isWhole)
            reached = Search(first, start, last, goal, areas, isBackwards: false);
        else if (Compare(first, last, areas) == false || !SearchWhole(first, start, last, goal, areas))
            return false;
        Build(path, first, start, reached, last, goal, areas);
        return true;
    }

    /// <summary>Builds the path to the polygon that the latest search has reached.</summary>
    private void Build(NavPath path, NavPolygon first, Vector3 start, NavPolygon reached, NavPolygon last, Vector3 goal, int areas)
    {
        path.Status = reached == last ? NavPathStatus.Complete : NavPathStatus.Partial;
        if (reached != last)
            goal = reached.Contains(goal.X, goal.Z) ? new Vector3(goal.X, reached.HeightAt(goal.X, goal.Z), goal.Z) : reached.NearestOnRim(goal);

        _corridor.Clear();
        bool leaps = false;
        for (NavPolygon at = reached; at != first; at = at.From!)
        {
            NavPortal portal = at.From!.Portals[at.FromPortal];
            leaps |= portal.IsLeap;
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
        PullStraight(start, areas, path.Points);

        if (reached == last && !leaps && LengthOf(path.Points) > Roundabout * Vector3.Distance(start, goal))
            TryFromGoal(first, start, last, goal, areas, path.Points);
    }

    /// <summary>
    /// The search enters each polygon by only one way, which may not be the best one for the rest of the path. A search from the target rarely has
    /// the same problem at the same place, so the shorter of the two paths is used.
    /// </summary>
    private void TryFromGoal(NavPolygon first, Vector3 start, NavPolygon last, Vector3 goal, int areas, List<Vector3> corners)
    {
        if (Search(last, goal, first, start, areas, isBackwards: true) != first)
            return;

        _corridor.Clear();
        for (NavPolygon at = first; at != last; at = at.From!)
        {
            NavPortal portal = at.From!.Portals[at.FromPortal];
            _corridor.Add((portal.Right, portal.Left));
        }
        _corridor.Add((goal, goal));
        _otherWay.Clear();
        PullStraight(start, areas, _otherWay);
        if (LengthOf(_otherWay) >= LengthOf(corners))
            return;
        corners.Clear();
        corners.AddRange(_otherWay);
    }

    private static float LengthOf(List<Vector3> corners)
    {
        float length = 0;
        for (int i = 1; i < corners.Count; i++)
            length += Vector3.Distance(corners[i - 1], corners[i]);
        return length;
    }

    /// <summary>The path may go around the corner of a polygon although nothing is in the way. Such corners are removed.</summary>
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

    /// <summary>
    /// Returns the target's polygon or, if it can't be reached, the one that comes nearest to it. Leaps are ignored in a backward search, because
    /// they only lead in one direction.
    /// </summary>
    /// <param name="givesUp">Also explores the target's island, and ends if that tells that no path leads there.</param>
    private NavPolygon Search(NavPolygon first, Vector3 start, NavPolygon last, Vector3 goal, int areas, bool isBackwards, bool givesUp = false)
    {
        int number = ++_searchNumber;
        _heap.Clear();
        Visit(first, number, null, 0, new NavView(start, start, start, 0), start, 0, Vector3.Distance(start, goal));

        NavPolygon nearest = first;
        float nearestDistance = float.MaxValue;
        while (_heap.Count > 0)
        {
            NavPolygon at = TakeBest();
            if (at == last)
                return last;
            if (givesUp && Explore(areas))
            {
                if (Compare(first, last) == false)
                    break;
                givesUp = false;
            }

            float left = Vector3.Distance(at.Entry, goal);
            if (left < nearestDistance)
                (nearest, nearestDistance) = (at, left);

            ReadOnlySpan<NavPortal> portals = CollectionsMarshal.AsSpan(at.Portals);
            for (int i = 0; i < portals.Length; i++)
            {
                ref readonly NavPortal portal = ref portals[i];
                NavPolygon next = portal.To;
                if (next == at.From || !next.Allows(areas) || isBackwards && portal.IsLeap)
                    continue;

                NavView view = at.View.Through(in portal);
                Vector3 entry = view.Eye;
                float cost = view.Cost;
                if (!portal.IsLeap)
                {
                    Vector3 turn = view.TurnTowards(goal);
                    entry = Crossing(turn, goal, in portal);
                    cost += Vector3.Distance(view.Eye, turn) + Vector3.Distance(turn, entry);
                }

                // The estimate must never decrease along a path. Otherwise a path could lead back into itself.
                float estimate = MathF.Max(cost + Vector3.Distance(entry, goal), at.Estimate);
                if (next.Search == number && next.Estimate <= estimate + 1e-3f)
                    continue;
                Visit(next, number, at, i, view, entry, cost, estimate);
            }
        }
        return nearest;
    }

    /// <summary>The point where the straight line to the target passes the portal, or the end of the portal that is nearest to it.</summary>
    private static Vector3 Crossing(Vector3 from, Vector3 goal, in NavPortal portal)
    {
        Vector2 way = Flat.Of(goal - from), side = Flat.Of(portal.Left - portal.Right);
        float across = Flat.Cross(way, side);

        // If the target isn't behind the portal, the nearest point of the portal is used.
        float along = across > 1e-6f
            ? Flat.Cross(Flat.Of(from - portal.Right), way) / -across
            : Flat.Along(Flat.Of(portal.Right), Flat.Of(portal.Left), Flat.Of(from));
        return Vector3.Lerp(portal.Right, portal.Left, Math.Clamp(along, 0, 1));
    }

    private void Visit(NavPolygon polygon, int number, NavPolygon? from, int portal, NavView view, Vector3 entry, float cost, float estimate)
    {
        bool waits = polygon.Search == number && polygon.HeapPlace >= 0;
        polygon.Search = number;
        (polygon.From, polygon.FromPortal, polygon.View, polygon.Entry) = (from, portal, view, entry);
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

    /// <summary>The funnel algorithm: from each corner, it goes through as many portals as possible in a straight line.</summary>
    private void PullStraight(Vector3 start, int areas, List<Vector3> corners)
    {
        corners.Add(start);
        Vector3 eye = start, left = start, right = start;
        int leftAt = -1, rightAt = -1;

        for (int i = 0; i < _corridor.Count; i++)
        {
            var (nextLeft, nextRight) = SeenFrom(eye, _corridor[i]);
            if (IsSame(eye, nextLeft) && IsSame(eye, nextRight))
            {
                (left, leftAt, right, rightAt) = (eye, i, eye, i);
                continue;
            }

            if (Flat.Side(eye, right, nextRight) >= 0)
            {
                if (IsSame(eye, right) || Flat.Side(eye, left, nextRight) < 0)
                    (right, rightAt) = (nextRight, i);
                else
                {
                    // The right side has crossed the left side, so the path turns at the left corner.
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
        SkipNeedlessTurns(corners, areas);
    }

    /// <summary>
    /// When the eye is on the line of a portal, left and right can't be distinguished. The portal is then passed at the point nearest to the eye.
    /// </summary>
    private static (Vector3 Left, Vector3 Right) SeenFrom(Vector3 eye, (Vector3 Left, Vector3 Right) portal)
    {
        float side = Flat.Side(eye, portal.Right, portal.Left);
        if (side * side >= EdgeOn * EdgeOn * Vector2.DistanceSquared(Flat.Of(portal.Left), Flat.Of(portal.Right)))
            return portal;
        Vector3 nearest = Vector3.Lerp(portal.Right, portal.Left, Flat.Along(Flat.Of(portal.Right), Flat.Of(portal.Left), Flat.Of(eye)));
        return (nearest, nearest);
    }

    private static void AddCorner(List<Vector3> corners, Vector3 corner)
    {
        if (!IsSame(corners[^1], corner))
            corners.Add(corner);
    }

    private static bool IsSame(Vector3 a, Vector3 b) => Vector2.DistanceSquared(Flat.Of(a), Flat.Of(b)) < 1e-8f;
}
