using System.Numerics;

namespace Engine.Navigation;

// Finds the nearest position on the mesh and the nearest edge, and checks how far one can go in a straight line.
public sealed partial class NavMesh
{
    private const int MostSteps = 4096;

    private readonly List<NavPolygon> _flood = [];
    private int _floodNumber;

    /// <summary>Finds the nearest position on the mesh. If the mesh is directly above or below the given position, only the height changes.</summary>
    public bool Nearest(Vector3 position, float radius, int areas, out Vector3 nearest)
    {
        CarveStale();
        return FindNearest(position, radius, areas, out nearest) != null;
    }

    private NavPolygon? FindNearest(Vector3 position, float radius, int areas, out Vector3 nearest)
    {
        nearest = position;
        if (!IsUsable(position, radius))
            return null;

        NavPolygon? found = null;
        float best = radius;
        if (_cells.TryGetValue(((int)MathF.Floor(position.X / CellSize), (int)MathF.Floor(position.Z / CellSize)), out var here))
            foreach (NavPolygon polygon in here)
            {
                if (!polygon.Allows(areas) || !polygon.Contains(position.X, position.Z))
                    continue;
                float height = polygon.HeightAt(position.X, position.Z), distance = MathF.Abs(position.Y - height);
                if (distance > best)
                    continue;
                (found, best) = (polygon, distance);
                nearest = new Vector3(position.X, height, position.Z);
            }
        if (found != null)
            return found;

        best = radius * radius;
        // Scripts choose the radius, which can be much larger than the mesh.
        var (from, to) = CellsOf(Vector2.Max(Flat.Of(position) - new Vector2(radius), _min), Vector2.Min(Flat.Of(position) + new Vector2(radius), _max));
        for (int z = from.Z; z <= to.Z; z++)
            for (int x = from.X; x <= to.X; x++)
            {
                if (!_cells.TryGetValue((x, z), out var cell))
                    continue;
                foreach (NavPolygon polygon in cell)
                {
                    Vector2 inside = Vector2.Clamp(Flat.Of(position), polygon.Min, polygon.Max);
                    if (!polygon.Allows(areas) || Vector2.DistanceSquared(inside, Flat.Of(position)) > best)
                        continue;
                    Vector3 rim = polygon.NearestOnRim(position);
                    float distance = Vector3.DistanceSquared(rim, position);
                    if (distance <= best)
                        (found, best, nearest) = (polygon, distance, rim);
                }
            }
        return found;
    }

    private static bool IsUsable(Vector3 position, float radius)
    {
        if (position.IsFinite() && float.IsFinite(radius))
            return true;
        Log.Once(LogLevel.Error, "The navigation mesh was asked about a place that is not finite; nothing is there");
        return false;
    }

    /// <summary>Goes from one position straight towards another. Returns true when an edge of the mesh stops it.</summary>
    public bool Ray(Vector3 from, Vector3 to, int areas, out NavHit hit)
    {
        CarveStale();
        hit = new NavHit(from, default, 0);
        if (!IsUsable(to, 0) || FindStart(from, to, _agentHeight, areas, out Vector3 start) is not { } polygon)
            return true;

        bool stopped = GoStraight(polygon, start, to, areas, out polygon, out int edge, out float reached);
        Vector2 place = Vector2.Lerp(Flat.Of(start), Flat.Of(to), reached);
        var point = new Vector3(place.X, polygon.HeightAt(place.X, place.Y), place.Y);
        Vector3 normal = stopped ? InwardNormal(polygon.Corners[edge], polygon.Corners[(edge + 1) % polygon.Corners.Length]) : default;
        hit = new NavHit(point, normal, Vector3.Distance(start, point));
        return stopped;
    }

    /// <summary>At a corner several polygons meet. The one in the direction of the movement is used.</summary>
    private NavPolygon? FindStart(Vector3 from, Vector3 to, float radius, int areas, out Vector3 start)
    {
        Vector3 ahead = from + new Vector3(to.X - from.X, 0, to.Z - from.Z).Normalized() * 0.01f;
        if (FindNearest(ahead, radius, areas, out start) is { } polygon && start.X == ahead.X && start.Z == ahead.Z)
            return polygon;
        return FindNearest(from, radius, areas, out start);
    }

    /// <summary>Follows a line from polygon to polygon. Returns true when it reaches an edge of the mesh.</summary>
    private static bool GoStraight(NavPolygon polygon, Vector3 from, Vector3 to, int areas, out NavPolygon last, out int edge, out float reached)
    {
        Vector2 origin = Flat.Of(from), way = Flat.Of(to) - origin;
        reached = 0;

        // If the end of the line is exactly on an edge, it counts as reached.
        float end = 1 - 0.002f / MathF.Max(way.Length(), 0.004f);
        for (int step = 0; step < MostSteps; step++)
        {
            last = polygon;
            if (!Leaves(polygon, origin, way, reached, out edge, out float leave, out float along) || leave >= end)
            {
                reached = 1;
                return false;
            }

            reached = MathF.Max(reached, leave);
            if (Through(polygon, edge, along, areas) is not { } next)
                return true;
            polygon = next;
        }
        (last, edge) = (polygon, 0);
        return true;
    }

    private static Vector3 InwardNormal(Vector3 a, Vector3 b) => new Vector3(a.Z - b.Z, 0, b.X - a.X).Normalized();

    /// <summary>Finds the edge at which a line from inside a polygon leaves it.</summary>
    private static bool Leaves(NavPolygon polygon, Vector2 origin, Vector2 way, float reached, out int edge, out float leave, out float along)
    {
        // When several edges are on the same line, all of them are crossed at the same time. The one that really contains the crossing point is used.
        const float Hair = 1e-3f;
        float beside = float.MaxValue;
        (edge, leave, along) = (-1, float.MaxValue, 0);
        for (int i = 0; i < polygon.Corners.Length; i++)
        {
            Vector2 a = Flat.Of(polygon.Corners[i]), side = Flat.Of(polygon.Corners[(i + 1) % polygon.Corners.Length]) - a;
            float outwards = Flat.Cross(way, side);
            if (outwards <= 1e-9f)
                continue;
            float at = Flat.Cross(a - origin, side) / outwards;
            Vector2 crossing = origin + way * MathF.Max(at, reached);
            float part = Flat.Along(a, a + side, crossing);
            float aside = MathF.Max(Vector2.Distance(crossing, a + side * part), Hair);
            if ((aside, at).CompareTo((beside, leave)) < 0)
                (edge, beside, leave, along) = (i, aside, at, part);
        }
        return edge >= 0;
    }

    private static NavPolygon? Through(NavPolygon polygon, int edge, float along, int areas)
    {
        foreach (NavPortal portal in polygon.Portals)
            if (portal.Edge == edge && along >= portal.Start - 1e-4f && along <= portal.End + 1e-4f && portal.To.Allows(areas))
                return portal.To;
        return null;
    }

    /// <summary>Finds the nearest edge of the mesh, with the direction back onto the mesh.</summary>
    public bool NearestEdge(Vector3 position, int areas, out NavHit hit)
    {
        CarveStale();
        hit = default;
        if (FindNearest(position, _agentHeight, areas, out Vector3 start) is not { } first)
            return false;

        // Continues to neighbouring polygons as long as a nearer edge may be found there.
        int number = ++_floodNumber;
        float best = float.MaxValue;
        Vector2 centre = Flat.Of(start);
        _flood.Clear();
        _flood.Add(first);
        first.Flood = number;
        for (int i = 0; i < _flood.Count; i++)
        {
            NavPolygon polygon = _flood[i];
            int portal = polygon.Portals.FindLastIndex(static p => p.IsLeap) + 1;
            for (int edge = 0; edge < polygon.Corners.Length; edge++)
            {
                Vector3 a = polygon.Corners[edge], b = polygon.Corners[(edge + 1) % polygon.Corners.Length];
                float open = 0;
                for (; portal < polygon.Portals.Count && polygon.Portals[portal].Edge == edge; portal++)
                {
                    NavPortal way = polygon.Portals[portal];
                    if (!way.To.Allows(areas))
                        continue;
                    TryWall(polygon, a, b, open, way.Start, start, ref best, ref hit);
                    open = MathF.Max(open, way.End);

                    Vector2 left = Flat.Of(way.Left), right = Flat.Of(way.Right);
                    if (way.To.Flood == number || Vector2.DistanceSquared(centre, Vector2.Lerp(left, right, Flat.Along(left, right, centre))) >= best)
                        continue;
                    way.To.Flood = number;
                    _flood.Add(way.To);
                }
                TryWall(polygon, a, b, open, 1, start, ref best, ref hit);
            }
        }
        return best < float.MaxValue;
    }

    private static void TryWall(NavPolygon polygon, Vector3 a, Vector3 b, float from, float to, Vector3 centre, ref float best, ref NavHit hit)
    {
        if ((to - from) * Vector3.Distance(a, b) < ShortestPortal)
            return;

        Vector2 low = Vector2.Lerp(Flat.Of(a), Flat.Of(b), from), high = Vector2.Lerp(Flat.Of(a), Flat.Of(b), to);
        Vector2 at = Vector2.Lerp(low, high, Flat.Along(low, high, Flat.Of(centre)));
        float distance = Vector2.DistanceSquared(at, Flat.Of(centre));
        if (distance >= best)
            return;

        best = distance;
        var point = new Vector3(at.X, polygon.HeightAt(at.X, at.Y), at.Y);
        hit = new NavHit(point, InwardNormal(a, b), MathF.Sqrt(distance));
    }
}

/// <summary>An edge of the mesh that was found or has stopped a movement.</summary>
/// <param name="Normal">The direction from the edge onto the mesh; zero when nothing was hit.</param>
public readonly record struct NavHit(Vector3 Point, Vector3 Normal, float Distance);
