using System.Numerics;
using Engine.Physics;

namespace Engine.Navigation;

/// <summary>
/// Creates a navigation mesh from the triangles of a scene. This is used by content tools: add the ground and everything on it, mark areas, then call
/// <see cref="Build"/>.
/// </summary>
public sealed class NavMeshBuilder(NavBuildSettings settings)
{
    internal readonly record struct Mark(Vector3 Centre, Vector3 Half, float Sine, float Cosine, int Area)
    {
        public bool Contains(Vector3 point)
        {
            Vector3 from = point - Centre;
            return MathF.Abs(from.Y) <= Half.Y
                && MathF.Abs(from.X * Cosine - from.Z * Sine) <= Half.X
                && MathF.Abs(from.X * Sine + from.Z * Cosine) <= Half.Z;
        }
    }

    /// <summary>The triangles of a closed shape. Its inside is solid.</summary>
    internal readonly record struct Solid(int FirstTriangle, int Count, Box Bounds);

    /// <summary>Everything that has been added, for use by the tiles.</summary>
    internal sealed record Scene(Vector3[] Vertices, int[] Indices, int[] Areas, Mark[] Marks, Solid[] Solids)
    {
        public TriangleTree Ground { get; } = new(Vertices, Indices);

        public bool[] IsSolid { get; } = FindSolid(Areas.Length, Solids);

        private static bool[] FindSolid(int triangles, Solid[] solids)
        {
            var isSolid = new bool[triangles];
            foreach (Solid solid in solids)
                Array.Fill(isSolid, true, solid.FirstTriangle, solid.Count);
            return isSolid;
        }
    }

    private readonly List<Vector3> _vertices = [];
    private readonly List<int> _indices = [];
    private readonly List<int> _areas = [];
    private readonly List<Mark> _marks = [];
    private readonly List<Solid> _solids = [];

    /// <summary>Adds triangles in world coordinates. The front of walkable triangles must face upwards.</summary>
    /// <param name="area">An index of <see cref="NavAreas"/>, or <see cref="NavAreas.Blocked"/> for obstacles.</param>
    public void AddTriangles(ReadOnlySpan<Vector3> vertices, ReadOnlySpan<int> indices, int area = 0)
    {
        int first = _vertices.Count;
        _vertices.AddRange(vertices);
        foreach (int index in indices[..(indices.Length / 3 * 3)])
            _indices.Add(first + index);
        for (int i = 0; i + 2 < indices.Length; i += 3)
            _areas.Add(area);
    }

    /// <summary>Adds a collider of the scene at its current position. The inside of boxes, spheres and capsules isn't walkable.</summary>
    public void AddCollider(Collider collider, int area = 0)
    {
        var (vertices, indices) = ColliderTriangles.Of(collider);
        if (collider is not (MeshCollider or HeightFieldCollider) && vertices.Length > 0)
            _solids.Add(new Solid(_areas.Count, indices.Length / 3, new Box(vertices.Aggregate(Vector3.Min), vertices.Aggregate(Vector3.Max))));
        AddTriangles(vertices, indices, area);
    }

    /// <summary>
    /// Adds all permanent colliders and marks of an object tree. Triggers, and colliders of moving bodies and characters, are ignored. A trigger with
    /// a mark is added, for example water.
    /// </summary>
    public void AddTree(SceneObject root)
    {
        var colliders = new List<Collider>();
        root.GetComponentsInChildren(colliders, includeInactive: false);
        foreach (Collider collider in colliders)
        {
            var mark = collider.GetComponent<NavigationMark>();
            bool isMarked = mark is { Size: var size } && size == Vector3.Zero;
            if (!collider.Enabled || collider is CharacterController || collider.IsTrigger && !isMarked || collider.Owner.GetComponentInParent<Body>() != null)
                continue;
            AddCollider(collider, isMarked ? mark!.AreaIndex : 0);
        }

        var marks = new List<NavigationMark>();
        root.GetComponentsInChildren(marks, includeInactive: false);
        foreach (NavigationMark mark in marks)
            if (mark.Size != Vector3.Zero)
                AddMark(mark.Transform.Position, mark.Size * mark.Transform.LossyScale, mark.Transform.EulerAngles.Y, mark.AreaIndex);
    }

    /// <summary>Sets the area of the ground inside a box, or removes the ground from the mesh. Later marks replace earlier ones.</summary>
    /// <param name="yaw">The rotation around the vertical axis in degrees, clockwise as seen from above.</param>
    public void AddMark(Vector3 centre, Vector3 size, float yaw, int area)
    {
        var (sine, cosine) = MathF.SinCos(Angles.ToRadians(yaw));
        _marks.Add(new Mark(centre, Vector3.Abs(size) * 0.5f, sine, cosine, area));
    }

    /// <summary>Creates the mesh. It can be stored in a bundle and used with a <see cref="SceneNavigation"/>.</summary>
    public NavMesh Build()
    {
        var scene = new Scene([.. _vertices], [.. _indices], [.. _areas], [.. _marks], [.. _solids]);
        var agent = new NavAgent(settings.AgentRadius, settings.AgentHeight, settings.StepHeight);
        TriangleTree ground = scene.Ground;
        if (ground.Count == 0)
            return new NavMesh([], agent);

        float size = settings.TileCells * settings.CellSize;
        Box bounds = ground.Bounds;
        int fromX = (int)MathF.Floor(bounds.Min.X / size), toX = (int)MathF.Floor(bounds.Max.X / size);
        int fromZ = (int)MathF.Floor(bounds.Min.Z / size), toZ = (int)MathF.Floor(bounds.Max.Z / size);
        int columns = toX - fromX + 1;

        var tiles = new List<NavPolygon>[columns * (toZ - fromZ + 1)];
        Parallel.For(0, tiles.Length, i =>
        {
            var tile = new NavTile(settings, scene, (fromX + i % columns) * size, (fromZ + i / columns) * size);
            tiles[i] = tile.Build();
        });
        List<NavPolygon> polygons = [.. tiles.SelectMany(t => t)];
        return new NavMesh(WithoutIslets(polygons, agent), agent);
    }

    /// <summary>
    /// Removes small separate areas, such as the tops of walls and trees. They lead nowhere, and a path that started there would also end there.
    /// </summary>
    private List<NavPolygon> WithoutIslets(List<NavPolygon> polygons, NavAgent agent)
    {
        // Creating the mesh connects the polygons. It is only used for that here.
        _ = new NavMesh(polygons, agent);
        var kept = new List<NavPolygon>();
        var seen = new HashSet<NavPolygon>();
        foreach (NavPolygon polygon in polygons)
        {
            if (!seen.Add(polygon))
                continue;
            List<NavPolygon> island = [polygon];
            for (int i = 0; i < island.Count; i++)
                island.AddRange(island[i].Portals.Select(p => p.To).Where(seen.Add));
            if (island.Sum(p => p.SurfaceSize) >= settings.SmallestIsland)
                kept.AddRange(island);
        }

        polygons.ForEach(p => p.Portals.Clear());
        return kept;
    }
}
