using System.Numerics;
using System.Runtime.InteropServices;
using Clipper2Lib;
using Engine.Physics;

namespace Engine.Navigation;

// Converts the regions of cells to polygons. The outlines are simplified section by section. Two regions that share a section must get the same
// result for it. Then the outlines are divided into convex polygons.
internal sealed partial class NavTile
{
    // The largest distance between a simplified outline and the original one, in cells.
    private const float Slack = 1.2f;

    private const int BeyondTile = -1;

    /// <summary>One side of a cell at the border of its region. The region is on the left.</summary>
    private readonly record struct RimStep((int X, int Z) From, (int X, int Z) To, int Beyond);

    /// <summary>The points at which three or more regions meet, together with each of these regions.</summary>
    private readonly HashSet<((int X, int Z) Place, int Region)> _junctions = [];

    private List<NavPolygon> OutlineRegions(int regions)
    {
        var rims = new List<RimStep>[regions + 1];
        var members = new List<int>[regions + 1];
        Span<Cell> cells = CollectionsMarshal.AsSpan(_cells);
        for (int i = 0; i < cells.Length; i++)
        {
            int region = cells[i].Region;
            if (region == 0)
                continue;
            (members[region] ??= []).Add(i);
            AddRim(cells, in cells[i], rims[region] ??= []);
        }

        var loops = new List<RimStep>[regions + 1][];
        for (int region = 1; region <= regions; region++)
        {
            loops[region] = [.. Loops(rims[region])];
            foreach (List<RimStep> loop in loops[region])
                NoteJunctions(loop, region);
        }

        var polygons = new List<NavPolygon>();
        for (int region = 1; region <= regions; region++)
        {
            var outlines = new PathsD();
            foreach (List<RimStep> loop in loops[region])
            {
                List<(int X, int Z)> corners = Straighten(loop, region);
                if (corners.Count >= 3)
                    outlines.Add(ConvexPieces.Path(corners.Select(c => new Vector2(_startX + c.X * _cell, _startZ + c.Z * _cell))));
            }
            if (outlines.Count == 0)
                continue;

            int area = _cells[members[region][0]].Area;
            var floor = new RegionFloor(this, members[region]);
            foreach (Vector2[] corners in ConvexPieces.Of(outlines))
                polygons.Add(floor.Polygon(corners, area));
        }
        return polygons;
    }

    private void AddRim(Span<Cell> cells, in Cell cell, List<RimStep> rim)
    {
        var low = (cell.X, cell.Z);
        var right = (cell.X + 1, cell.Z);
        var high = (cell.X + 1, cell.Z + 1);
        var left = (cell.X, cell.Z + 1);
        Try(cells, in cell, 0, right, high);
        Try(cells, in cell, 1, high, left);
        Try(cells, in cell, 2, left, low);
        Try(cells, in cell, 3, low, right);

        void Try(Span<Cell> all, in Cell own, int side, (int, int) from, (int, int) to)
        {
            int next = own.Neighbour(side), x = own.X + s_sides[side].X, z = own.Z + s_sides[side].Z;
            int beyond = x < _border || z < _border || x >= _width - _border || z >= _width - _border ? BeyondTile - side
                : next == None ? 0 : all[next].Region;
            if (beyond != own.Region)
                rim.Add(new RimStep(from, to, beyond));
        }
    }

    /// <summary>
    /// Connects the sides to closed outlines. Where an outline touches itself it turns left, so that cells that only share a corner stay separate.
    /// </summary>
    private static IEnumerable<List<RimStep>> Loops(List<RimStep> rim)
    {
        var waiting = new Dictionary<(int, int), List<RimStep>>();
        foreach (RimStep step in rim)
        {
            if (!waiting.TryGetValue(step.From, out var here))
                waiting[step.From] = here = [];
            here.Add(step);
        }

        foreach (RimStep first in rim)
        {
            if (!waiting.TryGetValue(first.From, out var start) || !start.Remove(first))
                continue;

            var loop = new List<RimStep> { first };
            for (RimStep at = first; at.To != first.From;)
            {
                List<RimStep> next = waiting[at.To];
                (int x, int z) = (at.To.X - at.From.X, at.To.Z - at.From.Z);
                int chosen = next.FindIndex(s => x * (s.To.Z - s.From.Z) - z * (s.To.X - s.From.X) > 0);
                at = next[Math.Max(chosen, 0)];
                next.Remove(at);
                loop.Add(at);
            }
            yield return loop;
        }
    }

    private void NoteJunctions(List<RimStep> loop, int region)
    {
        int last = loop[^1].Beyond;
        foreach (RimStep step in loop)
        {
            if (step.Beyond != last)
            {
                _junctions.Add((step.From, region));
                _junctions.Add((step.From, step.Beyond));
                _junctions.Add((step.From, last));
            }
            last = step.Beyond;
        }
    }

    private List<(int X, int Z)> Straighten(List<RimStep> loop, int region)
    {
        // The points where regions meet must remain corners, because the other regions have a corner there too.
        var fixedSteps = new List<int>();
        for (int i = 0; i < loop.Count; i++)
            if (_junctions.Contains((loop[i].From, region)))
                fixedSteps.Add(i);

        // An outline with only one neighbour has no such points. It gets two fixed corners that both regions find in the same way.
        if (fixedSteps.Count == 0)
        {
            fixedSteps.Add(Enumerable.Range(0, loop.Count).MinBy(i => loop[i].From));
            fixedSteps.Add(Enumerable.Range(0, loop.Count).MaxBy(i => loop[i].From));
            fixedSteps.Sort();
        }

        var corners = new List<(int X, int Z)>();
        for (int i = 0; i < fixedSteps.Count; i++)
        {
            int from = fixedSteps[i], to = fixedSteps[(i + 1) % fixedSteps.Count];
            int length = (to - from + loop.Count - 1) % loop.Count + 1;
            var line = new (int X, int Z)[length + 1];
            for (int j = 0; j <= length; j++)
                line[j] = loop[(from + j) % loop.Count].From;

            // The two regions go along a common section in opposite directions, but must get the same corners.
            bool isBackwards = IsBackwards(line);
            if (isBackwards)
                Array.Reverse(line);
            List<(int X, int Z)> bends = [line[0]];
            AddBends(line, 0, length, bends);
            bends.Add(line[length]);
            if (isBackwards)
                bends.Reverse();
            corners.AddRange(bends.SkipLast(1));
        }

        // A very narrow region can shrink to a line that goes there and back. It has no area, and the triangulation would never finish.
        for (int tip = FindTip(corners); tip >= 0; tip = FindTip(corners))
            corners.RemoveAt(tip);
        return corners;
    }

    /// <summary>Finds a corner at which the outline turns back on itself or two corners are equal. Returns -1 when there is none.</summary>
    private static int FindTip(List<(int X, int Z)> corners)
    {
        for (int i = 0; i < corners.Count; i++)
        {
            var (before, at, after) = (corners[(i + corners.Count - 1) % corners.Count], corners[i], corners[(i + 1) % corners.Count]);
            var (come, go) = ((X: at.X - before.X, Z: at.Z - before.Z), (X: after.X - at.X, Z: after.Z - at.Z));
            if (come.X * go.Z == come.Z * go.X && come.X * go.X + come.Z * go.Z <= 0)
                return i;
        }
        return -1;
    }

    private static bool IsBackwards((int X, int Z)[] line)
    {
        for (int i = 0, j = line.Length - 1; i < j; i++, j--)
            if (line[i] != line[j])
                return line[i].CompareTo(line[j]) > 0;
        return false;
    }

    // The Douglas-Peucker algorithm: the point farthest from the straight line becomes a corner, and both halves are processed in the same way.
    private static void AddBends((int X, int Z)[] line, int from, int to, List<(int X, int Z)> corners)
    {
        int bend = -1;
        float farthest = Slack * Slack;
        var a = new Vector2(line[from].X, line[from].Z);
        var b = new Vector2(line[to].X, line[to].Z);
        for (int i = from + 1; i < to; i++)
        {
            var p = new Vector2(line[i].X, line[i].Z);
            float distance = Vector2.DistanceSquared(p, Vector2.Lerp(a, b, Flat.Along(a, b, p)));
            if (distance > farthest)
                (bend, farthest) = (i, distance);
        }
        if (bend < 0)
            return;
        AddBends(line, from, bend, corners);
        corners.Add(line[bend]);
        AddBends(line, bend, to, corners);
    }

    /// <summary>Finds the exact height of the ground within a region.</summary>
    private sealed class RegionFloor
    {
        // When the ground deviates less than this from a plane, no grid of heights is stored.
        private const float Flatness = 0.04f;
        private const float GridStep = 1;

        private readonly NavTile _tile;
        private readonly Dictionary<(int, int), float> _floors = [];

        public RegionFloor(NavTile tile, List<int> members)
        {
            _tile = tile;
            foreach (int member in members)
                _floors[(tile._cells[member].X, tile._cells[member].Z)] = tile._cells[member].Floor;
        }

        public NavPolygon Polygon(Vector2[] corners, int area)
        {
            Vector3[] places = [.. corners.Select(c => new Vector3(c.X, HeightAt(c), c.Y))];
            var plane = new NavPolygon(places, area, null);

            Vector2 size = plane.Max - plane.Min;
            int width = (int)MathF.Ceiling(size.X / GridStep) + 1, length = (int)MathF.Ceiling(size.Y / GridStep) + 1;
            var heights = new float[width * length];
            bool isFlat = true;
            for (int i = 0; i < heights.Length; i++)
            {
                Vector2 at = plane.Min + new Vector2(i % width, i / width) * GridStep;
                bool inside = plane.Contains(at.X, at.Y);
                heights[i] = inside ? HeightAt(at) : HeightBeyond(at, plane.NearestOnRim(new Vector3(at.X, 0, at.Y)));
                if (isFlat && inside)
                    isFlat = MathF.Abs(heights[i] - plane.HeightAt(at.X, at.Y)) < Flatness;
            }
            isFlat = isFlat && IsRimFlat(plane);
            return isFlat ? plane : new NavPolygon(places, area, new NavHeights(plane.Min, GridStep, width, heights));
        }

        // The edges are checked separately, because neighbouring polygons must fit together there, and a narrow polygon may contain no grid point.
        private bool IsRimFlat(NavPolygon plane)
        {
            for (int i = 0; i < plane.Corners.Length; i++)
            {
                Vector2 a = Flat.Of(plane.Corners[i]), b = Flat.Of(plane.Corners[(i + 1) % plane.Corners.Length]);
                int parts = (int)MathF.Ceiling(Vector2.Distance(a, b) / GridStep);
                for (int j = 0; j < parts; j++)
                {
                    Vector2 at = Vector2.Lerp(a, b, (float)j / parts);
                    if (MathF.Abs(HeightAt(at) - plane.HeightAt(at.X, at.Y)) >= Flatness)
                        return false;
                }
            }
            return true;
        }

        private float HeightAt(Vector2 place)
        {
            // The cell only stores its highest point. The exact height is found from the triangles.
            float rough = NearestFloor((int)MathF.Floor((place.X - _tile._startX) / _tile._cell), (int)MathF.Floor((place.Y - _tile._startZ) / _tile._cell));
            return Ground(place, rough + 0.05f, 0.05f + _tile._climb, otherwise: rough);
        }

        // The grid extends beyond the polygon's edge. There the ground is assumed to continue in a similar way.
        private float HeightBeyond(Vector2 place, Vector3 rim)
        {
            float height = HeightAt(Flat.Of(rim)), reach = MathF.Min(Vector2.Distance(place, Flat.Of(rim)), 2 * GridStep) + 0.1f;
            return Ground(place, height + reach, 2 * reach, otherwise: height);
        }

        private float Ground(Vector2 place, float top, float length, float otherwise)
        {
            var from = new Vector3(place.X, top, place.Y);
            var ray = new RayOnMesh(from, -Vector3.UnitY, Vector3.One);
            _tile._scene.Ground.Sweep(new SweepLine(from, -Vector3.UnitY, Vector3.Zero), ref ray, ref length);
            return ray.Triangle >= 0 ? top - length : otherwise;
        }

        private float NearestFloor(int x, int z)
        {
            for (int ring = 0; ring <= _tile._width; ring++)
            {
                float found = float.MinValue;
                int nearest = int.MaxValue;
                for (int i = -ring; i <= ring; i++)
                    for (int j = -ring; j <= ring; j += Math.Abs(i) == ring || ring == 0 ? 1 : 2 * ring)
                        if (_floors.TryGetValue((x + i, z + j), out float floor) && i * i + j * j < nearest)
                            (found, nearest) = (floor, i * i + j * j);
                if (nearest < int.MaxValue)
                    return found;
            }
            return 0;
        }
    }
}
