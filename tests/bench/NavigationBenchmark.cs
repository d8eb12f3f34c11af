/*
 * Builds a navigation mesh from made-up land and buildings, then times questions to it.
 * Navigation.Use puts the mesh in force for the whole process, and Place, FindPath and Nearest all
 * depend on that, so building comes first. MeasureCrowd comes last because its obstacles cut into
 * the mesh that the other figures use. At the end the mesh is taken out of use again.
 */
using System.Numerics;
using Engine;
using Engine.Navigation;
using Engine.Physics;

namespace Bench;

/// <summary>Ways across a hilly map of 500 m with 400 buildings on it, and a crowd that carves.</summary>
public sealed class NavigationBenchmark : IBenchmark
{
    private const int Size = 500, Buildings = 400, Questions = 500;

    /// <summary>
    /// The fixed seed gives the same buildings and the same sequence of draws in each run. Another
    /// draw in between would change all that follow.
    /// </summary>
    private readonly Random _random = new(3);

    public void Run(Figures figures)
    {
        FrameLoop.Reset();
        var builder = new NavMeshBuilder(new NavBuildSettings());
        var (vertices, indices) = BenchLand.Make(Size / 2, 2);
        builder.AddTriangles(vertices, indices);
        for (int i = 0; i < Buildings; i++)
            builder.AddCollider(MakeBuilding());

        // One round is timed, but the warm-up in Milliseconds has built the mesh at least once
        // before.
        figures.Add("build the mesh of a 500 m map", Figures.Milliseconds(() => Navigation.Use(builder.Build()), 1), "ms");

        // One more place than questions, since each path leads from a place to the next.
        var places = new Vector3[Questions + 1];
        for (int i = 0; i < places.Length; i++)
            places[i] = Place();
        // One path object takes all the answers, as a new one for each question would show up in
        // the allocated bytes.
        var path = new NavPath();
        void Ask()
        {
            for (int i = 0; i < Questions; i++)
                Navigation.FindPath(places[i], places[i + 1], NavAreas.All, path);
        }
        figures.Add("path across a 500 m map", Figures.Nanoseconds(Questions, Ask, 11) / 1000, "µs", "< 60");
        figures.Add("allocated by 500 paths", Figures.BytesAllocated(Ask), "bytes", "0");
        figures.Add("nearest place", Figures.Nanoseconds(Questions, () =>
        {
            for (int i = 0; i < Questions; i++)
                Navigation.Nearest(places[i], 1, NavAreas.All, out _);
        }) / 1000, "µs");

        MeasureCrowd(figures);
        Navigation.Use(null);
        FrameLoop.Reset();
    }

    private void MeasureCrowd(Figures figures)
    {
        var crowd = new List<NavigationObstacle>();
        for (int i = 0; i < 100; i++)
        {
            var obstacle = new SceneObject("guard").AddComponent<NavigationObstacle>();
            obstacle.Transform.Position = Place();
            obstacle.Carving = true;
            crowd.Add(obstacle);
        }

        int next = 0;
        figures.Add("one of 100 obstacles carves at a new place", Figures.Milliseconds(() =>
        {
            // The obstacles take turns. Each is off while it moves, so that it leaves its old
            // place and carves afresh at the new one; the question after it brings in work that
            // may be put off until the mesh is next used. The search in Place is part of the time
            // too.
            NavigationObstacle moved = crowd[next++ % crowd.Count];
            moved.Enabled = false;
            moved.Transform.Position = Place();
            moved.Enabled = true;
            Navigation.Nearest(moved.Transform.Position, 1, NavAreas.All, out _);
        }), "ms");
    }

    private BoxCollider MakeBuilding()
    {
        var building = new SceneObject("building").AddComponent<BoxCollider>();
        float x = _random.NextSingle() * Size, z = _random.NextSingle() * Size;
        building.Transform.Position = new Vector3(x, BenchLand.Height(x, z), z);
        building.Transform.EulerAngles = new Vector3(0, _random.NextSingle() * 360, 0);
        // The ground plan is 2 to 27 m by 2 to 6 m, at any angle, and the height is fixed.
        building.Size = new Vector3(2 + _random.NextSingle() * 25, 12, 2 + _random.NextSingle() * 4);
        return building;
    }

    private Vector3 Place()
    {
        while (true)
        {
            float x = _random.NextSingle() * Size, z = _random.NextSingle() * Size;
            // Nearest may answer with a spot beside the one asked for. Only when x and z come back
            // unchanged does the point itself lie on the mesh, and not in a building, for example.
            // The loop has no other end, so a mesh with walkable ground must be in use.
            if (Navigation.Nearest(new Vector3(x, BenchLand.Height(x, z), z), 1, NavAreas.All, out Vector3 place) && place.X == x && place.Z == z)
                return place;
        }
    }
}
