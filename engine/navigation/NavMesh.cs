using System.Numerics;

namespace Engine.Navigation;

/// <summary>
/// A navigation mesh: the ground of a scene on which characters can walk. It consists of convex polygons that are connected where their edges touch.
/// A grid is used to find the polygons at a position. The areas of obstacles are removed while the obstacles exist.
/// </summary>
public sealed partial class NavMesh : Asset
{
    private const float CellSize = 8;

    // The largest distance between two edges that are treated as touching.
    private const float Seam = 0.03f;
    private const float ShortestPortal = 0.02f;

    private readonly Dictionary<(int, int), List<NavPolygon>> _cells = [];
    private readonly Ground[] _ground;
    private readonly float _agentHeight, _stepHeight;
    private readonly Vector2 _min = new(float.MaxValue), _max = new(float.MinValue);

    /// <summary>An original polygon and the pieces that obstacles have left of it.</summary>
    private sealed class Ground(NavPolygon whole)
    {
        public readonly NavPolygon Whole = whole;
        public NavPolygon[] Pieces = [whole];
        public bool IsStale;
    }

    internal NavMesh(IReadOnlyList<NavPolygon> polygons, NavAgent agent)
    {
        Agent = agent;
        (_agentHeight, _stepHeight) = (agent.Height, agent.Step);
        _ground = [.. polygons.Select(p => new Ground(p))];
        foreach (NavPolygon polygon in polygons)
        {
            (_min, _max) = (Vector2.Min(_min, polygon.Min), Vector2.Max(_max, polygon.Max));
            Add(polygon);
        }
    }

    /// <summary>The size of the characters for which the mesh was built.</summary>
    internal NavAgent Agent { get; }

    /// <summary>The original polygons, without regard to obstacles.</summary>
    internal IEnumerable<NavPolygon> WholePolygons => _ground.Select(g => g.Whole);

    /// <summary>The current number of polygons.</summary>
    public int PolygonCount => _ground.Sum(g => g.Pieces.Length);

    /// <summary>The corners of each polygon, for displaying the mesh.</summary>
    public IEnumerable<Vector3[]> Outlines()
    {
        CarveStale();
        return _ground.SelectMany(g => g.Pieces).Select(p => p.Corners.ToArray());
    }

    private void Add(NavPolygon polygon)
    {
        // The polygon is connected before it is added to the cells, because otherwise it would find itself as a neighbour.
        foreach (NavPolygon other in Near(polygon.Min - new Vector2(Seam), polygon.Max + new Vector2(Seam)))
            Link(polygon, other);

        var (from, to) = CellsOf(polygon.Min, polygon.Max);
        for (int z = from.Z; z <= to.Z; z++)
            for (int x = from.X; x <= to.X; x++)
            {
                if (!_cells.TryGetValue((x, z), out var cell))
                    _cells[(x, z)] = cell = [];
                cell.Add(polygon);
            }
    }

    private void Remove(NavPolygon polygon)
    {
        foreach (NavPortal portal in polygon.Portals)
            portal.To.Portals.RemoveAll(p => p.To == polygon);
        polygon.Portals.Clear();

        var (from, to) = CellsOf(polygon.Min, polygon.Max);
        for (int z = from.Z; z <= to.Z; z++)
            for (int x = from.X; x <= to.X; x++)
                _cells[(x, z)].Remove(polygon);
    }

    private static ((int X, int Z) From, (int X, int Z) To) CellsOf(Vector2 min, Vector2 max) => ((CellOf(min.X), CellOf(min.Y)), (CellOf(max.X), CellOf(max.Y)));

    // With the largest integer as the end, a loop with "<=" would never stop.
    private static int CellOf(float place) => Math.Min((int)MathF.Floor(place / CellSize), int.MaxValue - 1);

    private List<NavPolygon> Near(Vector2 min, Vector2 max)
    {
        var found = new List<NavPolygon>();
        var (from, to) = CellsOf(min, max);
        for (int z = from.Z; z <= to.Z; z++)
            for (int x = from.X; x <= to.X; x++)
                if (_cells.TryGetValue((x, z), out var cell))
                    foreach (NavPolygon polygon in cell)
                        if (polygon.Max.X >= min.X && polygon.Min.X <= max.X && polygon.Max.Y >= min.Y && polygon.Min.Y <= max.Y && !found.Contains(polygon))
                            found.Add(polygon);
        return found;
    }

    private void Link(NavPolygon one, NavPolygon other)
    {
        for (int i = 0; i < one.Corners.Length; i++)
            for (int j = 0; j < other.Corners.Length; j++)
                LinkEdges(one, i, other, j);
    }

    /// <summary>Connects two polygons in both directions if two of their edges touch and run in opposite directions at the same height.</summary>
    private void LinkEdges(NavPolygon one, int i, NavPolygon other, int j)
    {
        Vector3 a = one.Corners[i], b = one.Corners[(i + 1) % one.Corners.Length];
        Vector3 c = other.Corners[j], d = other.Corners[(j + 1) % other.Corners.Length];

        Vector2 way = Flat.Of(b - a);
        float length = way.Length();
        if (length < ShortestPortal)
            return;
        way /= length;

        Vector2 toC = Flat.Of(c - a), toD = Flat.Of(d - a);
        float alongC = Vector2.Dot(toC, way), alongD = Vector2.Dot(toD, way);
        float start = MathF.Max(alongD, 0), end = MathF.Min(alongC, length);
        if (end - start < ShortestPortal)
            return;

        // The edges must only be close to each other at both ends of the part that they share.
        float sideC = Flat.Cross(way, toC), sideD = Flat.Cross(way, toD), slant = (sideC - sideD) / (alongC - alongD);
        if (MathF.Abs(sideD + slant * (start - alongD)) > Seam || MathF.Abs(sideD + slant * (end - alongD)) > Seam)
            return;

        Vector2 middle = Flat.Of(a) + way * ((start + end) * 0.5f);
        if (MathF.Abs(one.HeightAt(middle.X, middle.Y) - other.HeightAt(middle.X, middle.Y)) > _stepHeight)
            return;

        Vector3 right = Vector3.Lerp(a, b, start / length), left = Vector3.Lerp(a, b, end / length);
        right.Y = one.HeightAt(right.X, right.Z);
        left.Y = one.HeightAt(left.X, left.Z);
        Insert(one, new NavPortal(other, i, start / length, end / length, left, right));

        float otherLength = alongC - alongD;
        Insert(other, new NavPortal(one, j, (alongC - end) / otherLength, (alongC - start) / otherLength, right, left));
    }

    private static void Insert(NavPolygon polygon, NavPortal portal)
    {
        int at = polygon.Portals.Count;
        while (at > 0 && (polygon.Portals[at - 1].Edge, polygon.Portals[at - 1].Start).CompareTo((portal.Edge, portal.Start)) > 0)
            at--;
        polygon.Portals.Insert(at, portal);
    }
}

/// <summary>The size of the characters for which a mesh is built, and the height of their steps.</summary>
internal readonly record struct NavAgent(float Radius, float Height, float Step);
