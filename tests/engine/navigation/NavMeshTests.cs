/*
 * Checks the navigation mesh from baking to answers: nearest places, edges, rays, paths, obstacles
 * that cut holes and links between separate meshes. The constructor runs anew for each test case;
 * it bakes the field, sends the mesh through a bundle and puts it in use with Navigation.Use. The
 * tests then question the static Navigation, which answers from the mesh in use. Tests that need
 * other ground bake their own and call Navigation.Use again, which replaces the field. Changes to
 * obstacles and links alter the answers of that same mesh, so the order of changes, frames and
 * questions matters.
 */
using System.Numerics;
using Engine;
using Engine.Assets;
using Engine.Navigation;
using Engine.Physics;

namespace Tests;

/// <summary>A field of 60 by 60 with a wall across at z 30 that leaves a gap of 6 at x 27 to 33, and a flight plane 40 above.</summary>
public class NavMeshTests : PhysicsFixture
{
    /// <summary>
    /// Questions take a set of areas as bits, so an index becomes a mask by shifting: index 3 would
    /// give 8. Masks can be joined with |.
    /// </summary>
    private static readonly int s_walkable = 1 << NavAreas.IndexOf("Walkable");
    private static readonly int s_fly = 1 << NavAreas.IndexOf("Fly");
    private static readonly int s_water = 1 << NavAreas.IndexOf("Water");

    /// <summary>
    /// Refilled by each question that gets it, so assertions must read it before the next question
    /// is asked.
    /// </summary>
    private readonly NavPath _path = new();

    /// <summary>
    /// The sine moves the ground by 2 either way and z adds up to 6, so it lies between 8 and 18.
    /// Positions in the tests take their height from here because a fixed one would miss the short
    /// reaches they ask with.
    /// </summary>
    private static float Height(float x, float z) => 10 + MathF.Sin(x * 0.2f) * 2 + z * 0.1f;

    public NavMeshTests()
    {
        // Built from a template, as the builder of content does it: nothing in it is awake.
        var scene = SceneObject.NewTemplate("scene");
        // Gives each part an object of its own below the template, since the builder later walks
        // that tree.
        T New<T>(Vector3 position) where T : Component, new()
        {
            var o = new SceneObject("part", scene.Transform);
            o.Transform.Position = position;
            return o.AddComponent<T>();
        }

        var (vertices, indices) = Landscape(60, Height);
        New<MeshCollider>(Vector3.Zero).SetTriangles(vertices, indices);
        // Centre 13.5 and width 27 cover x 0 to 27, and the next box covers 33 to 60. Both reach
        // from y 8 to 20, while the ground at z 30 lies between 11 and 15, so nothing can pass
        // below or step over.
        New<BoxCollider>(new Vector3(13.5f, 14, 30)).Size = new Vector3(27, 12, 1);
        New<BoxCollider>(new Vector3(46.5f, 14, 30)).Size = new Vector3(27, 12, 1);
        // A trigger in the middle of the gap. The paths and rays that cross z 30 at x 30 only hold
        // if the builder leaves triggers out.
        New<BoxCollider>(new Vector3(30, 14, 30)).IsTrigger = true;

        var plane = New<MeshCollider>(new Vector3(0, 50, 0));
        var (corners, triangles) = Landscape(60, (_, _) => 0);
        plane.SetTriangles(corners, triangles);
        // On the collider's own object and without a size, the mark gives its area to the plane.
        // The water mark below stands alone and works by its box, x and z from 6 to 14.
        plane.Owner.AddComponent<NavigationMark>().Area = "Fly";
        var water = New<NavigationMark>(new Vector3(10, 10, 10));
        (water.Area, water.Size) = ("Water", new Vector3(8, 20, 8));

        var builder = new NavMeshBuilder(new NavBuildSettings());
        builder.AddTree(scene);

        // The way of every mesh into the game: through a bundle.
        NavMesh built = builder.Build();
        built.Name = "ground";
        Navigation.Use(Bundle.Open(ContentSamples.Write("navigation.bundle", built))!.Load<NavMesh>("ground"));
        // Closes the bundle but keeps what was loaded from it, because the mesh is in use from
        // here on.
        Bundle.CloseAll(withAssets: false);
    }

    [Fact]
    public void ASpotAboveTheMeshKeepsItsPlaceOnTheMap()
    {
        // One of the last questions has NaN in its position, and an error with these words is
        // expected for it.
        ExpectError("not finite");
        var random = new Random(1);
        int found = 0;
        for (int i = 0; i < 5000; i++)
        {
            float x = 1 + random.NextSingle() * 58, z = 1 + random.NextSingle() * 58;
            // Leaves out the wall and the strip beside it, where no mesh lies straight below. That
            // drops about 2.4 of 58, or 4 percent, so some 4800 of the 5000 spots remain for the
            // count after the loop.
            if (MathF.Abs(z - 30) < 1.2f)
                continue;
            Assert.True(Navigation.Nearest(new Vector3(x, Height(x, z) + 0.5f, z), 1, NavAreas.All, out Vector3 nearest), $"{x}, {z}");
            // Compared exactly: the answer has to lie straight below. On sloping ground the
            // closest point in space would be shifted sideways.
            Assert.Equal((x, z), (nearest.X, nearest.Z));
            Assert.Equal(Height(x, z), nearest.Y, 0.15f);
            found++;
        }
        Assert.True(found > 4000);

        // Inside the wall the nearest place is beside it, and the flight plane is a mesh of its own.
        Assert.True(Navigation.Nearest(new Vector3(10, Height(10, 30), 30), 2, s_walkable, out Vector3 beside));
        // The wall's face is 0.5 from its middle and the mesh keeps about 0.3 clear of it, hence
        // 0.8 on either side. The next question reaches only 0.4 and must find nothing.
        Assert.Equal(0.8f, MathF.Abs(beside.Z - 30), 0.25f);
        Assert.False(Navigation.Nearest(new Vector3(10, Height(10, 30), 30), 0.4f, s_walkable, out _));
        // The plane is here, but its area is not in the mask, and the ground is some 39 below, far
        // beyond a reach of 1.
        Assert.False(Navigation.Nearest(new Vector3(20, 50, 20), 1, s_walkable, out _));
        Assert.True(Navigation.Nearest(new Vector3(20, 50.5f, 20), 1, s_fly, out Vector3 above));
        Assert.Equal(50, above.Y, 0.01f);
        // The water mark replaces the ground's area: its border is 4 away, so no walkable place is
        // within 1, while the same question for water succeeds.
        Assert.False(Navigation.Nearest(new Vector3(10, Height(10, 10), 10), 1, s_walkable, out _));
        Assert.True(Navigation.Nearest(new Vector3(10, Height(10, 10), 10), 1, s_water, out _));
        Assert.False(Navigation.Nearest(new Vector3(float.NaN, 0, 0), 1, NavAreas.All, out _));
        // Extremes must neither overflow nor hang: with a reach of 1e9 the field 100 away is
        // found, and a coordinate of float.MaxValue gets a plain no.
        Assert.True(Navigation.Nearest(new Vector3(-100, 0, 30), 1e9f, NavAreas.All, out _));
        Assert.False(Navigation.Nearest(new Vector3(float.MaxValue, 0, float.MaxValue), 1, NavAreas.All, out _));
    }

    [Fact]
    public void PathsGoThroughTheGapByTheShortestWay()
    {
        Vector3 from = new(5, Height(5, 50), 50), to = new(40, Height(40, 5), 5);
        Assert.True(Navigation.FindPath(from, to, NavAreas.All, _path));
        Assert.Equal(NavPathStatus.Complete, _path.Status);
        Assert.Equal((from.X, from.Z), (_path.Corners[0].X, _path.Corners[0].Z));
        Assert.Equal((to.X, to.Z), (_path.Corners[^1].X, _path.Corners[^1].Z));

        // Straight from the start to the near end of the left wall, around it, and on to the goal.
        float shortest = Vector2.Distance(new(5, 50), new(27.3f, 30.8f)) + 1.6f + Vector2.Distance(new(27.3f, 29.2f), new(40, 5));
        float length = 0;
        for (int i = 1; i < _path.Corners.Count; i++)
            length += Vector2.Distance(_path.Corners[i - 1].XZ(), _path.Corners[i].XZ());
        Assert.Equal(shortest, length, 0.6f);
        // Start, goal and one or two turning points, as the two at the wall's end may merge into
        // one.
        Assert.InRange(_path.Corners.Count, 3, 4);

        // The goal is on the flight plane, which nothing joins to the ground. FindPath still
        // returns true with a path that ends short, so callers must read the status as well.
        Assert.True(Navigation.FindPath(from, new Vector3(30, 50, 30), NavAreas.All, _path));
        Assert.Equal(NavPathStatus.Partial, _path.Status);
        // No mesh is near this goal. The answer must also clear the corners left by the question
        // before.
        Assert.False(Navigation.FindPath(from, new Vector3(200, 10, 5), NavAreas.All, _path));
        Assert.Equal(NavPathStatus.None, _path.Status);
        Assert.Empty(_path.Corners);

        // The straight line at z 10 runs through the water from x 6 to 14. With only walkable
        // ground allowed the path must bend around it, so it has more than two corners.
        Assert.True(Navigation.FindPath(new Vector3(3, Height(3, 10), 10), new Vector3(20, Height(20, 10), 10), s_walkable, _path));
        Assert.Equal(NavPathStatus.Complete, _path.Status);
        Assert.True(_path.Corners.Count > 2);
    }

    [Fact]
    public void EdgesAndRaysEndAtWalls()
    {
        var start = new Vector3(10, Height(10, 25), 25);
        // The wall is about 4.2 away and the field's border at x 0 is 10 away, so the wall wins.
        // The normal points from the wall back to the start.
        Assert.True(Navigation.NearestEdge(start, NavAreas.All, out NavHit edge));
        Assert.Equal(29.2f, edge.Point.Z, 0.25f);
        Assert.Equal(-1, edge.Normal.Z, 0.01f);
        Assert.Equal(edge.Point.Z - 25, edge.Distance, 0.01f);

        // Ray returns true when something stops it. The end's height of 0 is far below the ground
        // and must not matter, as the ray follows the mesh.
        Assert.True(Navigation.Ray(start, new Vector3(10, 0, 55), NavAreas.All, out NavHit stop));
        Assert.Equal(edge.Point.Z, stop.Point.Z, 0.05f);
        Assert.False(Navigation.Ray(new Vector3(30, Height(30, 25), 25), new Vector3(30, 0, 55), NavAreas.All, out NavHit free));
        // A free ray ends at the asked x and z, with the height taken from the mesh and not from
        // the given 0.
        Assert.Equal(new Vector2(30, 55), free.Point.XZ());
        Assert.Equal(Height(30, 55), free.Point.Y, 0.1f);
    }

    [Fact]
    public void ObstaclesCarveWhileTheyStand()
    {
        Vector3 from = new(30, Height(30, 50), 50), to = new(30, Height(30, 10), 10), gap = new(30, Height(30, 30), 30);
        // Asks for the same way through the gap each time, so a change of status comes from the
        // obstacle alone.
        NavPathStatus Ask()
        {
            Navigation.FindPath(from, to, NavAreas.All, _path);
            return _path.Status;
        }
        // Kept to show at the end that the mesh returns to its old state and no cut pieces remain.
        int before = Navigation.Mesh!.PolygonCount;
        Assert.Equal(NavPathStatus.Complete, Ask());

        var guard = new SceneObject("guard");
        guard.Transform.Position = gap;
        var obstacle = guard.AddComponent<NavigationObstacle>();
        // A width of 8 covers x 26 to 34 and so overlaps both walls by 1. After the shift by 0.5
        // below it still closes the gap.
        obstacle.Size = new Vector3(8, 3, 2);
        obstacle.MoveThreshold = 1;
        obstacle.Carving = true;
        // No frame has run since Carving was set: the hole has to be there for the very next
        // question.
        Assert.Equal(NavPathStatus.Partial, Ask());
        Assert.False(Navigation.Nearest(gap, 0.5f, NavAreas.All, out _));

        // Half a step does not count; a walk frees the gap until the guard has stood for a while.
        guard.Transform.Position = gap + new Vector3(0.5f, 0, 0);
        FrameLoop.RunFrame(0.1);
        Assert.Equal(NavPathStatus.Partial, Ask());
        guard.Transform.Position = gap + new Vector3(0, 0, 5);
        FrameLoop.RunFrame(0.1);
        Assert.Equal(NavPathStatus.Complete, Ask());
        guard.Transform.Position = gap;
        // After 0.5 of standing the gap is still open, after two more frames it is closed. The
        // time an obstacle must stand by default therefore lies in between, and changing it breaks
        // this test.
        for (int i = 0; i < 5; i++)
            FrameLoop.RunFrame(0.1);
        Assert.Equal(NavPathStatus.Complete, Ask());
        FrameLoop.RunFrame(0.1);
        FrameLoop.RunFrame(0.1);
        Assert.Equal(NavPathStatus.Partial, Ask());

        guard.DestroyNow();
        Assert.Equal(NavPathStatus.Complete, Ask());
        Assert.Equal(before, Navigation.Mesh.PolygonCount);
    }

    [Fact]
    public void LinksLeadWhereNoGroundDoes()
    {
        Vector3 below = new(20, Height(20, 10), 10), above = new(40, 50, 10);
        var link = new SceneObject("lift").AddComponent<NavigationLink>();
        (link.Start, link.End) = (new SceneObject("foot").Transform, new SceneObject("head").Transform);
        (link.Start.Position, link.End.Position) = (new Vector3(25, Height(25, 20), 20), new Vector3(30, 50, 20));
        // The ends were moved after the component was added and no one has told the link, so it
        // leads nowhere yet.
        Navigation.FindPath(below, above, NavAreas.All, _path);
        Assert.Equal(NavPathStatus.Partial, _path.Status);

        link.UpdateEnds();
        // The link must work in both directions, and its two ends must appear among the corners.
        foreach (var (from, to) in new[] { (below, above), (above, below) })
        {
            Navigation.FindPath(from, to, NavAreas.All, _path);
            Assert.Equal(NavPathStatus.Complete, _path.Status);
            Assert.Contains(_path.Corners, c => c.XZ() == new Vector2(25, 20));
            Assert.Contains(_path.Corners, c => c.XZ() == new Vector2(30, 20));
        }
        // Switching the link off takes effect without a frame or another UpdateEnds.
        link.Enabled = false;
        Navigation.FindPath(below, above, NavAreas.All, _path);
        Assert.Equal(NavPathStatus.Partial, _path.Status);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void APlaceCanBeReachedWhereACompletePathLeads(int seed)
    {
        var random = new Random(seed);
        var whole = new NavPath();
        // All fences and the link stay alive through the whole test; each change moves one fence,
        // so holes of different age overlap.
        var fences = Enumerable.Range(0, 6).Select(_ => new SceneObject("fence").AddComponent<NavigationObstacle>()).ToArray();
        var link = new SceneObject("lift").AddComponent<NavigationLink>();
        (link.Start, link.End) = (new SceneObject("foot").Transform, new SceneObject("head").Transform);
        int reached = 0, unreached = 0;
        for (int change = 0; change < 30; change++)
        {
            // Long fences cut the field into parts; the link leads from one to another, or to the plane above.
            var fence = fences[change % fences.Length];
            fence.Transform.Position = Spot();
            // Half of 130 is 65, so a fence centred anywhere between 1 and 59 reaches past both
            // borders of the field.
            fence.Size = random.Next(2) == 0 ? new Vector3(130, 12, 1) : new Vector3(1, 12, 130);
            fence.Carving = random.Next(4) > 0;
            link.Enabled = random.Next(3) > 0;
            (link.Start.Position, link.End.Position) = (Spot(), Spot());
            link.UpdateEnds();
            FrameLoop.RunFrame(1);
            for (int question = 0; question < 20; question++)
            {
                Vector3 from = Spot(), to = Spot();
                int areas = random.Next(3) == 0 ? s_walkable : NavAreas.All;
                // Partial paths return true too, so only both conditions together mean that the
                // goal is reached. This is the answer the quicker questions are measured by.
                bool leads = Navigation.FindPath(from, to, areas, _path) && _path.Status == NavPathStatus.Complete;
                bool wantsPath = question % 2 == 1;
                // Even questions try CanReach and odd ones FindWholePath, which must also yield
                // the very same corners.
                bool isReached = wantsPath ? Navigation.FindWholePath(from, to, areas, whole) : Navigation.CanReach(from, to, areas);
                Assert.True(isReached == leads, $"from {from} to {to} after change {change}");
                if (isReached && wantsPath)
                    Assert.Equal(_path.Corners, whole.Corners);
                (reached, unreached) = (reached + (leads ? 1 : 0), unreached + (leads ? 0 : 1));
            }
        }
        // Guards against a test that passes because all 600 answers are alike.
        Assert.True(reached > 30 && unreached > 30, $"{reached} reached, {unreached} not");

        // One spot in five is on the flight plane, so some goals can only be reached over the
        // link.
        Vector3 Spot()
        {
            var (x, z) = (1 + random.NextSingle() * 58, 1 + random.NextSingle() * 58);
            return new Vector3(x, random.Next(5) == 0 ? 50 : Height(x, z), z);
        }
    }

    [Fact]
    public void ASceneTakesItsMeshAwayAlsoWhenTheBundleWentFirst()
    {
        NavMesh mesh = Navigation.Mesh!;
        var scene = new SceneObject("scene");
        scene.AddComponent<SceneNavigation>().Mesh = mesh;
        Assert.Same(mesh, Navigation.Mesh);

        // The order is the point: the mesh dies before the scene that refers to it, and the scene
        // must still take it out of use.
        mesh.Destroy();
        scene.DestroyNow();

        Assert.Null(Navigation.Mesh);
    }

    [Fact]
    public void NoWayLeadsThroughAWallBesideItsDoor()
    {
        var random = new Random(1);
        for (int arrangement = 0; arrangement < 12; arrangement++)
        {
            // Two rooms of 12 by 12; the wall between them stands at x 12 with a door somewhere.
            float door = 1.5f + arrangement * 0.8f;
            var builder = new NavMeshBuilder(new NavBuildSettings());
            var (vertices, indices) = Landscape(24, (_, _) => 0);
            builder.AddTriangles(vertices, indices);
            // The first mark covers z from -2 to door and the next from door + 1 to 26, which
            // leaves an opening of 1. With door 1.5 it lies between 1.5 and 2.5.
            builder.AddMark(new Vector3(12, 0, door / 2 - 1), new Vector3(0.6f, 4, door + 2), 0, NavAreas.Blocked);
            builder.AddMark(new Vector3(12, 0, (door + 26) / 2 + 0.5f), new Vector3(0.6f, 4, 25 - door), 0, NavAreas.Blocked);
            Navigation.Use(builder.Build());

            // Finds z where the line meets x 12 and allows 0.4 beyond the opening, as the mesh
            // only follows its edges roughly. With door 1.5, a line from (10, 4) to (14, 8) in x
            // and z meets it at 6, beyond 2.9, so it crosses the wall. Ends on the same side leave
            // early, which also avoids a division by zero.
            bool CrossesWall(Vector3 a, Vector3 b)
            {
                if (a.X < 12 == b.X < 12)
                    return false;
                float z = a.Z + (b.Z - a.Z) * (12 - a.X) / (b.X - a.X);
                return z < door - 0.4f || z > door + 1.4f;
            }
            Vector3 Spot() => new(0.5f + random.NextSingle() * 23, 0, 0.5f + random.NextSingle() * 23);
            for (int i = 0; i < 2000; i++)
            {
                Vector3 from = Spot(), to = Spot();
                // Spots in the wall or right beside it belong to no clear room.
                if (MathF.Abs(from.X - 12) < 0.5f || MathF.Abs(to.X - 12) < 0.5f)
                    continue;
                Assert.True(Navigation.FindPath(from, to, s_walkable, _path));
                Assert.Equal(NavPathStatus.Complete, _path.Status);
                for (int corner = 1; corner < _path.Corners.Count; corner++)
                    Assert.False(CrossesWall(_path.Corners[corner - 1], _path.Corners[corner]), $"door {door}: {from} to {to}");
                bool stopped = Navigation.Ray(from, to, s_walkable, out _);
                // A stopped ray must have its ends in different rooms, as nothing stands inside a
                // room. A free one must not have crossed the wall.
                Assert.True(stopped ? from.X < 12 != to.X < 12 : !CrossesWall(from, to), $"door {door}: ray {from} to {to}");
            }
        }
    }

    [Fact]
    public void AWayFromTheTopOfAPillarBeginsOnTheGround()
    {
        var builder = new NavMeshBuilder(new NavBuildSettings());
        var (vertices, indices) = Landscape(20, (_, _) => 0);
        builder.AddTriangles(vertices, indices);
        // A plate of 2 by 2 at height 5 without sides, above ground that continues beneath it. The
        // start lies on the plate, yet the path has to begin at height 0 and be complete.
        builder.AddTriangles([new(9, 5, 9), new(9, 5, 11), new(11, 5, 11), new(11, 5, 9)], [0, 1, 2, 0, 2, 3]);
        Navigation.Use(builder.Build());

        Assert.True(Navigation.FindPath(new Vector3(10, 5, 10), new Vector3(2, 0, 2), s_walkable, _path));
        Assert.Equal((NavPathStatus.Complete, 0), (_path.Status, MathF.Round(_path.Corners[0].Y)));
    }

    [Fact]
    public void ALowStepIsNoWallWhereverItsSidesLie()
    {
        var scene = SceneObject.NewTemplate("steps");
        var (vertices, indices) = Landscape(40, (_, _) => 0);
        new SceneObject("ground", scene.Transform).AddComponent<MeshCollider>().SetTriangles(vertices, indices);
        for (int i = 0; i < 10; i++)
        {
            var step = new SceneObject("step", scene.Transform);
            // Each step lies 0.1 further in x than the last, so its sides are tried at ten
            // offsets. The box is centred at y 0, so only 0.35 of its 0.7 rises above the ground.
            step.Transform.Position = new Vector3(10 + i * 0.1f, 0, 2 + i * 4);
            step.AddComponent<BoxCollider>().Size = new Vector3(4, 0.7f, 2);
        }
        var builder = new NavMeshBuilder(new NavBuildSettings());
        builder.AddTree(scene);
        Navigation.Use(builder.Build());

        for (int i = 0; i < 10; i++)
            foreach (float side in (ReadOnlySpan<float>)[-4, 4])
            {
                var top = new Vector3(10 + i * 0.1f, 0.35f, 2 + i * 4);
                // The step's side is 2 from its middle and the ray runs 4, so each ray passes one
                // edge down to the ground.
                Assert.False(Navigation.Ray(top, top + new Vector3(side, -0.35f, 0), s_walkable, out _), $"from {top} to the side {side}");
            }
    }

    /// <summary>
    /// Heights of 3 and 25 above the ground and 2 beside the field still count, while 10 beside it
    /// or 10 below the ground do not.
    /// </summary>
    [Theory]
    [InlineData(40, 3, 10, true)]
    [InlineData(40, 25, 10, true)]
    [InlineData(62, 0, 10, true)]
    [InlineData(62, 25, 10, true)]
    [InlineData(70, 25, 10, false)]
    [InlineData(40, -10, 10, false)]
    public void AnEndInTheAirOrJustBesideTheMeshIsTheGroundThere(float x, float above, float z, bool isReached)
    {
        Vector3 end = new(x, Height(x, z) + above, z), other = new(30, Height(30, 20), 20);
        Assert.Equal(isReached, Navigation.FindPath(end, other, s_walkable, _path));
        Assert.Equal(isReached, Navigation.FindPath(other, end, s_walkable, _path));
        if (!isReached)
            return;
        // The path of the second question, so its last corner is the end under test.
        var last = _path.Corners[^1];
        // Over the field x and z must stay as asked; beside it the path ends near the border at x
        // 60.
        Assert.InRange(Vector2.Distance(last.XZ(), new Vector2(MathF.Min(x, 60), z)), 0, x < 60 ? 0.01f : 1.5f);
        Assert.Equal(Height(last.X, last.Z), last.Y, 0.5f);
    }
}
