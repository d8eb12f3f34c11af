using System.Numerics;
using System.Runtime.InteropServices;
using Engine.Physics;

namespace Engine.Navigation;

/// <summary>
/// Creates one square tile of a navigation mesh. The ground is divided into small cells. Cells with enough room above them are connected to regions,
/// and the outlines of the regions become polygons.
/// </summary>
internal sealed partial class NavTile
{
    /// <summary>Solid matter in a column of cells, from its bottom to its top.</summary>
    private struct Span
    {
        public float Bottom, Top;
        public int Area, Above;
    }

    /// <summary>
    /// A place where a character can stand, and the neighbouring places that can be reached in one step (in the directions +x, +z, -x, -z).
    /// </summary>
    private struct Cell
    {
        public int X, Z;
        public float Floor, Ceiling;
        public int Area, Region, Distance;
        public int Right, Up, Left, Down;

        public readonly int Neighbour(int side) => side switch { 0 => Right, 1 => Up, 2 => Left, _ => Down };
    }

    private const int None = -1;

    private static readonly (int X, int Z)[] s_sides = [(1, 0), (0, 1), (-1, 0), (0, -1)];

    private readonly NavBuildSettings _settings;
    private readonly NavMeshBuilder.Scene _scene;
    private readonly float _cell, _startX, _startZ, _climb;
    private readonly int _border, _width;

    private readonly int[] _firstSpan;
    private readonly List<Span> _spans = [];
    private readonly List<Cell> _cells = [];
    private readonly int[] _firstCell;

    public NavTile(NavBuildSettings settings, NavMeshBuilder.Scene scene, float x, float z)
    {
        (_settings, _scene) = (settings, scene);
        _cell = settings.CellSize;

        // The mesh must also keep its distance from obstacles just outside the tile, so the tile includes a border.
        _border = (int)MathF.Ceiling(settings.AgentRadius / _cell) + 2;
        _width = settings.TileCells + 2 * _border;
        (_startX, _startZ) = (x - _border * _cell, z - _border * _cell);

        // On a steep slope, the height difference between two cells can be greater than a step.
        _climb = MathF.Max(settings.StepHeight, MathF.Tan(Angles.ToRadians(settings.SteepestSlope)) * _cell * 1.5f);
        _firstSpan = new int[_width * _width];
        _firstCell = new int[_width * _width + 1];
        Array.Fill(_firstSpan, None);
    }

    public List<NavPolygon> Build()
    {
        FillColumns();
        if (_spans.Count == 0)
            return [];
        FindFloors();
        JoinFloors();
        KeepDistance();
        ApplyMarks();
        return OutlineRegions(FindRegions());
    }

    private void FillColumns()
    {
        float end = _width * _cell;
        var all = new Box(new Vector3(_startX, float.MinValue, _startZ), new Vector3(_startX + end, float.MaxValue, _startZ + end));
        var surfaces = new Surfaces(this);
        _scene.Ground.Visit(in all, ref surfaces);

        foreach (NavMeshBuilder.Solid solid in _scene.Solids)
            if (solid.Bounds.Touches(all))
                Fill(solid);
    }

    private readonly struct Surfaces(NavTile tile) : ITriangleVisitor
    {
        public bool Visit(in TriangleTree.Triangle triangle, ref float length)
        {
            if (!tile._scene.IsSolid[triangle.Index])
                tile.Cover(triangle.A, triangle.B, triangle.C, tile.AreaOf(triangle.A, triangle.B, triangle.C, triangle.Index), tile.AddSpan);
            return true;
        }
    }

    private int AreaOf(Vector3 a, Vector3 b, Vector3 c, int triangle)
    {
        Vector3 normal = Vector3.Normalize(Vector3.Cross(b - a, c - a));
        return normal.Y >= MathF.Cos(Angles.ToRadians(_settings.SteepestSlope)) ? _scene.Areas[triangle] : NavAreas.Blocked;
    }

    /// <summary>A convex solid fills everything between its lowest and its highest surface in each column.</summary>
    private void Fill(NavMeshBuilder.Solid solid)
    {
        var columns = new Dictionary<int, (float Bottom, float Top, int Area)>();
        for (int i = solid.FirstTriangle; i < solid.FirstTriangle + solid.Count; i++)
        {
            Vector3 a = _scene.Vertices[_scene.Indices[i * 3]], b = _scene.Vertices[_scene.Indices[i * 3 + 1]], c = _scene.Vertices[_scene.Indices[i * 3 + 2]];

            // Vertical sides are skipped, because the surfaces above and below contain all information. A side would also fill the neighbouring
            // column that it only touches.
            if (MathF.Abs(Vector3.Normalize(Vector3.Cross(b - a, c - a)).Y) < 1e-3f)
                continue;
            Cover(a, b, c, AreaOf(a, b, c, i), (column, bottom, top, area) =>
            {
                (float Bottom, float Top, int Area) now = columns.GetValueOrDefault(column, (bottom, top, area));
                int upper = top > now.Top + 1e-3f ? area : top > now.Top - 1e-3f ? Math.Max(area, now.Area) : now.Area;
                columns[column] = (MathF.Min(bottom, now.Bottom), MathF.Max(top, now.Top), upper);
            });
        }
        foreach (var (column, (bottom, top, area)) in columns)
            AddSpan(column, bottom, top, area);
    }

    /// <summary>Calls a function for each column that a triangle touches, with its lowest and highest point there.</summary>
    private void Cover(Vector3 a, Vector3 b, Vector3 c, int area, Action<int, float, float, int> add)
    {
        Span<Vector3> triangle = [a, b, c], row = stackalloc Vector3[8], cell = stackalloc Vector3[10], half = stackalloc Vector3[10];
        Box box = Box.Around(a, b, c);
        int fromZ = Math.Max((int)MathF.Floor((box.Min.Z - _startZ) / _cell), 0), toZ = Math.Min((int)MathF.Floor((box.Max.Z - _startZ) / _cell), _width - 1);
        int fromX = Math.Max((int)MathF.Floor((box.Min.X - _startX) / _cell), 0), toX = Math.Min((int)MathF.Floor((box.Max.X - _startX) / _cell), _width - 1);

        for (int z = fromZ; z <= toZ; z++)
        {
            float low = _startZ + z * _cell;
            int count = Clip(triangle, half, 2, low, above: true);
            count = Clip(half[..count], row, 2, low + _cell, above: false);
            if (count < 3)
                continue;

            for (int x = fromX; x <= toX; x++)
            {
                float left = _startX + x * _cell;
                int corners = Clip(row[..count], half, 0, left, above: true);
                corners = Clip(half[..corners], cell, 0, left + _cell, above: false);
                if (corners < 3)
                    continue;

                float bottom = float.MaxValue, top = float.MinValue;
                foreach (Vector3 corner in cell[..corners])
                    (bottom, top) = (MathF.Min(bottom, corner.Y), MathF.Max(top, corner.Y));
                add(z * _width + x, bottom, top, area);
            }
        }
    }

    /// <summary>Cuts off the part of a convex polygon that is on the wrong side of a plane. The plane is perpendicular to an axis.</summary>
    private static int Clip(ReadOnlySpan<Vector3> polygon, Span<Vector3> result, int axis, float plane, bool above)
    {
        int count = 0;
        for (int i = 0; i < polygon.Length; i++)
        {
            Vector3 from = polygon[i], to = polygon[(i + 1) % polygon.Length];
            float a = above ? from[axis] - plane : plane - from[axis], b = above ? to[axis] - plane : plane - to[axis];
            if (a >= 0)
                result[count++] = from;
            if (a < 0 != b < 0 && a != 0 && b != 0)
                result[count++] = Vector3.Lerp(from, to, a / (a - b));
        }
        return count;
    }

    /// <summary>Adds solid matter to a column. It is merged with matter that it touches. The area is taken from the higher surface.</summary>
    private void AddSpan(int column, float bottom, float top, int area)
    {
        const float Touching = 0.02f, SameSurface = 0.1f;
        int before = None, at = _firstSpan[column];
        while (at != None)
        {
            Span there = _spans[at];
            if (there.Bottom > top + Touching)
                break;
            if (there.Top < bottom - Touching)
            {
                (before, at) = (at, there.Above);
                continue;
            }

            if (MathF.Abs(there.Top - top) <= SameSurface)
                area = Math.Max(area, there.Area);
            else if (there.Top > top)
                area = there.Area;
            (bottom, top) = (MathF.Min(bottom, there.Bottom), MathF.Max(top, there.Top));
            at = there.Above;
            SetAbove(column, before, at);
        }
        _spans.Add(new Span { Bottom = bottom, Top = top, Area = area, Above = at });
        SetAbove(column, before, _spans.Count - 1);
    }

    private void SetAbove(int column, int span, int above)
    {
        if (span == None)
            _firstSpan[column] = above;
        else
            CollectionsMarshal.AsSpan(_spans)[span].Above = above;
    }

    private void FindFloors()
    {
        for (int column = 0; column < _firstSpan.Length; column++)
        {
            _firstCell[column] = _cells.Count;
            float lastTop = float.MinValue;
            int lastArea = NavAreas.Blocked;
            for (int at = _firstSpan[column]; at != None; at = _spans[at].Above)
            {
                Span span = _spans[at];
                float ceiling = span.Above == None ? float.MaxValue : _spans[span.Above].Bottom;

                // A low obstacle such as a kerb can be stepped on, so it gets the area of the ground below it.
                int area = span.Area == NavAreas.Blocked && span.Top - lastTop <= _settings.StepHeight ? lastArea : span.Area;
                (lastTop, lastArea) = (span.Top, span.Area);
                if (area == NavAreas.Blocked || ceiling - span.Top < _settings.AgentHeight)
                    continue;
                _cells.Add(new Cell
                {
                    X = column % _width,
                    Z = column / _width,
                    Floor = span.Top,
                    Ceiling = ceiling,
                    Area = area,
                    Right = None,
                    Up = None,
                    Left = None,
                    Down = None,
                });
            }
        }
        _firstCell[^1] = _cells.Count;
    }

    private void JoinFloors()
    {
        Span<Cell> cells = CollectionsMarshal.AsSpan(_cells);
        for (int i = 0; i < cells.Length; i++)
        {
            ref Cell cell = ref cells[i];
            cell.Right = Step(cells, in cell, 0);
            cell.Up = Step(cells, in cell, 1);
            cell.Left = Step(cells, in cell, 2);
            cell.Down = Step(cells, in cell, 3);
        }
    }

    private int Step(Span<Cell> cells, in Cell from, int side)
    {
        int x = from.X + s_sides[side].X, z = from.Z + s_sides[side].Z;
        if ((uint)x >= (uint)_width || (uint)z >= (uint)_width)
            return None;

        int column = z * _width + x;
        for (int i = _firstCell[column]; i < _firstCell[column + 1]; i++)
            if (MathF.Abs(cells[i].Floor - from.Floor) <= _climb
                && MathF.Min(cells[i].Ceiling, from.Ceiling) - MathF.Max(cells[i].Floor, from.Floor) >= _settings.AgentHeight)
                return i;
        return None;
    }

    /// <summary>
    /// Removes the cells that are too close to a wall or drop for the radius of the character. A distance of 1 cell counts 2, a diagonal one 3.
    /// </summary>
    private void KeepDistance()
    {
        Span<Cell> cells = CollectionsMarshal.AsSpan(_cells);
        for (int i = 0; i < cells.Length; i++)
        {
            ref Cell cell = ref cells[i];
            bool open = cell is { Right: not None, Up: not None, Left: not None, Down: not None };
            cell.Distance = open || IsAtRim(in cell) ? int.MaxValue / 2 : 0;
        }
        for (int i = 0; i < cells.Length; i++)
        {
            Near(cells, i, 2, 3);
            Near(cells, i, 3, 0);
        }
        for (int i = cells.Length - 1; i >= 0; i--)
        {
            Near(cells, i, 0, 1);
            Near(cells, i, 1, 2);
        }

        // A wall starts somewhere within its cell, on average half a cell behind the cell's edge.
        for (int i = 0; i < cells.Length; i++)
            if ((cells[i].Distance * 0.5f + 1) * _cell < _settings.AgentRadius)
                cells[i].Area = NavAreas.Blocked;
        CloseNarrowGaps(cells);
    }

    /// <summary>
    /// A narrow gap may be left with a single row of cells, although the character needs more room. So a cell is only kept if it also has neighbours
    /// in both directions.
    /// </summary>
    private void CloseNarrowGaps(Span<Cell> cells)
    {
        int taken = (int)MathF.Ceiling(_settings.AgentRadius / _cell) - 1;
        if ((2 * taken + 1) * _cell >= 2 * _settings.AgentRadius)
            return;

        var isWide = new bool[cells.Length];
        for (int i = 0; i < cells.Length; i++)
            for (int side = 0; side < 4 && IsOpen(cells, i); side++)
            {
                int one = cells[i].Neighbour(side), other = cells[i].Neighbour((side + 1) % 4);
                if (IsOpen(cells, one) && IsOpen(cells, other))
                    isWide[i] = isWide[one] = isWide[other] = true;
            }
        for (int i = 0; i < cells.Length; i++)
            if (!isWide[i])
                cells[i].Area = NavAreas.Blocked;
    }

    private static bool IsOpen(Span<Cell> cells, int at) => at != None && cells[at].Area != NavAreas.Blocked;

    // Nothing is known about the ground outside the border, so its outer edge doesn't count as a wall.
    private bool IsAtRim(in Cell cell) => cell.X == 0 || cell.Z == 0 || cell.X == _width - 1 || cell.Z == _width - 1;

    private static void Near(Span<Cell> cells, int at, int side, int then)
    {
        int beside = cells[at].Neighbour(side);
        if (beside == None)
            return;
        cells[at].Distance = Math.Min(cells[at].Distance, cells[beside].Distance + 2);
        int corner = cells[beside].Neighbour(then);
        if (corner != None)
            cells[at].Distance = Math.Min(cells[at].Distance, cells[corner].Distance + 3);
    }

    private void ApplyMarks()
    {
        if (_scene.Marks.Length == 0)
            return;
        foreach (ref Cell cell in CollectionsMarshal.AsSpan(_cells))
        {
            if (cell.Area == NavAreas.Blocked)
                continue;
            var middle = new Vector3(_startX + (cell.X + 0.5f) * _cell, cell.Floor, _startZ + (cell.Z + 0.5f) * _cell);
            foreach (NavMeshBuilder.Mark mark in _scene.Marks)
                if (mark.Contains(middle))
                    cell.Area = mark.Area;
        }
    }

    /// <summary>
    /// Assigns a number from 1 on to each group of connected cells with the same area. A region never contains two cells above each other. Cells in
    /// the border get no region.
    /// </summary>
    private int FindRegions()
    {
        Span<Cell> cells = CollectionsMarshal.AsSpan(_cells);
        var taken = new int[_width * _width];
        var queue = new Queue<int>();
        int regions = 0;
        for (int i = 0; i < cells.Length; i++)
        {
            if (!IsInside(in cells[i]) || cells[i].Region != 0)
                continue;

            int region = ++regions;
            Take(cells, i, region, taken, queue);
            while (queue.TryDequeue(out int at))
                for (int side = 0; side < 4; side++)
                {
                    int next = cells[at].Neighbour(side);
                    if (next != None && IsInside(in cells[next]) && cells[next].Region == 0 && cells[next].Area == cells[i].Area
                        && taken[cells[next].Z * _width + cells[next].X] != region)
                        Take(cells, next, region, taken, queue);
                }
        }
        return regions;
    }

    private void Take(Span<Cell> cells, int at, int region, int[] taken, Queue<int> queue)
    {
        cells[at].Region = region;
        taken[cells[at].Z * _width + cells[at].X] = region;
        queue.Enqueue(at);
    }

    private bool IsInside(in Cell cell) => cell.Area != NavAreas.Blocked
        && cell.X >= _border && cell.Z >= _border && cell.X < _width - _border && cell.Z < _width - _border;
}
