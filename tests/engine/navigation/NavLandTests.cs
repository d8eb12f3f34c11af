/*
 * Tests NavMeshBuilder and NavMesh on flat lands drawn from fixed seeds, so a failing land can be
 * made again from the number in its message. Each test lays down the ground, adds ponds as water
 * triangles or boxes as blocked colliders, builds the mesh and then asks it for rays or paths. The
 * last test compares the paths with those of Grid, a simple search over points that knows the
 * boxes but not the mesh.
 */
using System.Numerics;
using Engine;
using Engine.Navigation;
using Engine.Physics;

namespace Tests;

/// <summary>Ways over flat lands that are made at random: ponds to swim through, walls with gaps, boxes.</summary>
public class NavLandTests : PhysicsFixture
{
    private readonly NavPath _path = new();

    [Fact]
    public void AShoreIsOpenAllAround()
    {
        const int Size = 44;

        // In the last land a strip between two ponds is a single cell wide.
        foreach (int seed in (int[])[0, 1, 2, 3, 4, 5, 6, 524])
        {
            var random = new Random(seed);
            var builder = new NavMeshBuilder(new NavBuildSettings());
            var (vertices, indices) = Landscape(Size, (_, _) => 0);
            builder.AddTriangles(vertices, indices);
            for (int i = 0; i < 4; i++)
                AddPond(builder, random, new Vector3(random.NextSingle() * Size, 0, random.NextSingle() * Size));
            NavMesh mesh = builder.Build();

            // Stays 1 m away from the edge of the land, so a ray cannot end merely because the
            // mesh stops short of it.
            Vector3 Spot() => new(1 + random.NextSingle() * (Size - 2), 0, 1 + random.NextSingle() * (Size - 2));
            for (int i = 0; i < 1000; i++)
            {
                Vector3 from = Spot(), to = Spot();
                // Ray answers true when something stops it. Water is among the allowed areas, so
                // neither a shore nor a seam between land and pond may do so.
                Assert.False(mesh.Ray(from, to, NavAreas.All, out NavHit hit), $"land {seed}: {from} to {to} ends at {hit.Point}");
            }
        }
    }

    /// <summary>
    /// Adds a fan of triangles around the middle, which is the last vertex. Each corner of the rim
    /// gets its own distance of 4 to 6 m, which makes the shore jagged.
    /// </summary>
    private static void AddPond(NavMeshBuilder builder, Random random, Vector3 middle)
    {
        const int Corners = 24;
        var vertices = new Vector3[Corners + 1];
        var indices = new List<int>();
        for (int i = 0; i < Corners; i++)
        {
            var (sine, cosine) = MathF.SinCos(MathF.Tau * i / Corners);
            vertices[i] = middle + new Vector3(sine, 0, cosine) * (4 + random.NextSingle() * 2);
            // The remainder closes the ring: after corner 23 comes corner 0.
            indices.AddRange([Corners, i, (i + 1) % Corners]);
        }
        vertices[Corners] = middle;
        builder.AddTriangles(vertices, [.. indices], NavAreas.IndexOf("Water"));
    }

    [Theory]
    [InlineData(0.7f, false)]
    [InlineData(1.05f, true)]
    public void AGapIsOpenForWhomItIsWideEnough(float width, bool isOpen)
    {
        var random = new Random(1);
        for (int i = 0; i < 40; i++)
        {
            FrameLoop.Reset();
            // Every other wall lies along the axes, the rest are turned by up to 90 degrees.
            // Together with the small random shift of the gap this tries many positions against
            // the cells of the mesh.
            float yaw = i % 2 == 0 ? 0 : random.NextSingle() * 90;
            var turn = Quaternion.CreateFromAxisAngle(Vector3.UnitY, Angles.ToRadians(yaw));
            Vector3 gap = new(6 + random.NextSingle() * 0.2f, 0, 6 + random.NextSingle() * 0.2f), ahead = Vector3.Transform(new Vector3(0, 0, 3), turn);

            var builder = new NavMeshBuilder(new NavBuildSettings());
            var (vertices, indices) = Landscape(12, (_, _) => 0);
            builder.AddTriangles(vertices, indices);
            foreach (int side in new[] { -1, 1 })
            {
                // Each wall is 12 m long, so its middle lies 6 m beyond the edge of the gap: a
                // width of 0.7 puts it at 6.35 and its inner end at 0.35. Outwards both reach past
                // the land, which leaves no way around.
                var wall = NewSolid<BoxCollider>(gap + Vector3.Transform(new Vector3(side * (width / 2 + 6), 0, 0), turn));
                wall.Transform.Rotation = turn;
                wall.Size = new Vector3(12, 6, 0.6f);
                builder.AddCollider(wall, NavAreas.Blocked);
            }

            // FindPath succeeds even when the gap is too narrow, as both ends lie on the mesh.
            // Only the status tells whether the path gets through.
            Assert.True(builder.Build().FindPath(gap - ahead, gap + ahead, NavAreas.All, _path));
            Assert.True(_path.Status == NavPathStatus.Complete == isOpen, $"gap {i}, turned by {yaw}");
        }
    }

    [Fact]
    public void NoWayIsLongerThanAlongAGridOrLeadsThroughAWall()
    {
        const int Size = 64;
        for (int seed = 0; seed < 8; seed++)
        {
            FrameLoop.Reset();
            var random = new Random(seed);
            var builder = new NavMeshBuilder(new NavBuildSettings());
            var (vertices, indices) = Landscape(Size, (_, _) => 0);
            builder.AddTriangles(vertices, indices);
            AddPond(builder, random, new Vector3(random.NextSingle() * Size, 0, random.NextSingle() * Size));
            var boxes = new BoxCollider[14];
            for (int i = 0; i < boxes.Length; i++)
            {
                boxes[i] = NewSolid<BoxCollider>(new Vector3(random.NextSingle() * Size, 0, random.NextSingle() * Size));
                // The factor is 0 for about a third of the boxes, which therefore lie along the
                // axes.
                boxes[i].Transform.EulerAngles = new Vector3(0, random.Next(3) * random.NextSingle() * 90, 0);
                boxes[i].Size = new Vector3(1 + random.NextSingle() * 14, 6, 0.5f + random.NextSingle() * 3);
                builder.AddCollider(boxes[i], NavAreas.Blocked);
            }
            NavMesh mesh = builder.Build();

            // Wherever the grid leads there is room enough for the mesh too.
            var grid = new Grid(Size, spot => !boxes.Any(b => IsIn(b, spot, margin: 0.8f)));
            for (int i = 0; i < 10; i++)
            {
                Vector3 from = grid.AnySpot(random);
                // One search gives the lengths to all points, so the hundred targets below cost
                // only a lookup each.
                float[] lengths = grid.LengthsFrom(from);
                for (int j = 0; j < 100; j++)
                {
                    Vector3 to = grid.AnySpot(random);
                    float longest = lengths[grid.IndexOf(to)];
                    // The grid finds no way here, which says nothing about the mesh, as the grid
                    // keeps a wider distance from the boxes.
                    if (longest == float.MaxValue)
                        continue;
                    string way = $"land {seed}: {from} to {to}";
                    Assert.True(mesh.FindPath(from, to, NavAreas.All, _path) && _path.Status == NavPathStatus.Complete, way);
                    float length = 0;
                    for (int corner = 1; corner < _path.Corners.Count; corner++)
                    {
                        Vector3 a = _path.Corners[corner - 1], b = _path.Corners[corner];
                        length += Vector3.Distance(a, b);
                        // Tests points at every fiftieth of the leg. Its end is left out, being
                        // the start of the next leg.
                        for (float part = 0; part < 1; part += 0.02f)
                            Assert.False(boxes.Any(box => IsIn(box, Vector3.Lerp(a, b, part), margin: 0)), way);
                    }
                    // The grid moves in eight directions only, so its way is seldom the shortest
                    // and a good path should not exceed it. The 5 % leave room for the coarseness
                    // of the mesh.
                    Assert.True(length <= longest * 1.05f, $"{way} takes {length} m, along the grid {longest}");
                }
            }
        }
    }

    /// <summary>
    /// Moves the spot into the box's own frame, where the turn is gone, and folds it into one
    /// quarter by taking absolute values. A box 4 m long with a margin of 0.8 then covers local X
    /// below 2.8. Height is ignored.
    /// </summary>
    private static bool IsIn(BoxCollider box, Vector3 spot, float margin)
    {
        Vector3 local = Vector3.Abs(box.Transform.InverseTransformPoint(spot));
        return local.X < box.Size.X / 2 + margin && local.Z < box.Size.Z / 2 + margin;
    }

    /// <summary>Finds ways over points that lie half a metre apart, in eight directions.</summary>
    private sealed class Grid
    {
        private const float Step = 0.5f;

        private readonly int _width;
        private readonly bool[] _isFree;

        public Grid(int size, Func<Vector3, bool> isFree)
        {
            // Leaves out the points near the edge: a size of 64 gives 125 points a row, which
            // SpotOf spreads from 1 m to 63 m.
            _width = (int)(size / Step) - 3;
            _isFree = [.. Enumerable.Range(0, _width * _width).Select(i => isFree(SpotOf(i)))];
        }

        /// <summary>
        /// Goes row by row along X: in a row of 125, index 126 is column 1 of row 1, at (1.5, 0,
        /// 1.5).
        /// </summary>
        private Vector3 SpotOf(int index) => new Vector3(index % _width + 2, 0, index / _width + 2) * Step;

        /// <summary>
        /// Undoes SpotOf, and is exact only for spots that came from it. Others are cut down to a
        /// grid point.
        /// </summary>
        public int IndexOf(Vector3 spot) => (int)(spot.Z / Step - 2) * _width + (int)(spot.X / Step - 2);

        public Vector3 AnySpot(Random random)
        {
            // Draws until it hits a free point, so at least one must exist.
            int index = random.Next(_isFree.Length);
            while (!_isFree[index])
                index = random.Next(_isFree.Length);
            return SpotOf(index);
        }

        /// <summary>
        /// Searches by Dijkstra's method from the start and returns the shortest length to each
        /// point, with float.MaxValue where no way leads.
        /// </summary>
        public float[] LengthsFrom(Vector3 start)
        {
            var lengths = new float[_isFree.Length];
            Array.Fill(lengths, float.MaxValue);
            lengths[IndexOf(start)] = 0;
            var waiting = new PriorityQueue<int, float>([(IndexOf(start), 0)]);
            // The queue cannot lower a priority, so a point is queued again whenever a shorter way
            // turns up. The check against lengths[at] skips entries that have been overtaken.
            while (waiting.TryDequeue(out int at, out float length))
                for (int side = 0; side < 9 && length <= lengths[at]; side++)
                {
                    // Sides 0 to 8 cover the square around the point: side 5 gives x = 1 and z =
                    // 0. Side 4 is the point itself, which drops out because its length does not
                    // improve.
                    int x = side % 3 - 1, z = side / 3 - 1, next = at + z * _width + x;
                    // As uint a negative number becomes huge, so one comparison covers both ends.
                    // The column needs its own check, or a step off the end of a row would land in
                    // the next one.
                    bool isBeyond = (uint)(at % _width + x) >= _width || (uint)next >= _isFree.Length;
                    float there = length + Step * MathF.Sqrt(x * x + z * z);
                    if (isBeyond || !_isFree[next] || there >= lengths[next])
                        continue;
                    lengths[next] = there;
                    waiting.Enqueue(next, there);
                }
            return lengths;
        }
    }
}
