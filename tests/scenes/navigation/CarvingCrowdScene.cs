/*
 * Lets a crowd cross a yard whose navigation mesh changes while it walks. Build makes the ground,
 * the mesh, the guards that carve it and the wanderers. Play then moves some guards in each round,
 * gives the crowd time to react, checks that nobody stands inside a guard, and redraws the mesh
 * and the first wanderer's path. Wanderers find their own way in each frame and ask this scene
 * only for new goals.
 */
using System.Collections;
using System.Numerics;
using Engine;
using Engine.Navigation;
using Engine.Rendering;

namespace Watched;

/// <summary>
/// Wanderers cross a yard to and fro while guards stand, walk on and stand elsewhere. Standing guards carve the ground,
/// so that every way leads around them. The mesh and one way are drawn on the ground.
/// </summary>
public sealed class CarvingCrowdScene : WatchedScene
{
    private const float Half = 15;
    private const int Guards = 14, Wanderers = 24;

    private readonly List<NavigationObstacle> _guards = [];
    private readonly List<Wanderer> _wanderers = [];
    /// <summary>
    /// The fixed seed gives the same sequence of numbers in each run. Guards and wanderers draw
    /// from it in turn, so one more or one fewer draw shifts the places and goals after it.
    /// </summary>
    private readonly Random _random = new(5);
    private MeshRenderer _seams = null!;
    private LineRenderer _way = null!;

    public override bool NeedsFewPictures => true;

    public override void Build()
    {
        Playground.Light(new Vector3(0, 34, -24), new Vector3(0, 0, -2), 38);
        var builder = new NavMeshBuilder(new NavBuildSettings { AgentRadius = 0.35f });
        builder.AddCollider(Playground.Block("yard", new(-Half, -1, -Half), new(Half, 0, Half), Playground.Grass));
        builder.AddCollider(Playground.Block("wall", new(-9, 0, -0.4f), new(-2, 2, 0.4f), Playground.Stone));
        builder.AddCollider(Playground.Block("wall", new(2, 0, -0.4f), new(9, 2, 0.4f), Playground.Stone));
        new SceneObject("navigation").AddComponent<SceneNavigation>().Mesh = builder.Build();

        // The mesh starts empty and is filled by Draw. It lies 2 cm above the yard so that the two
        // surfaces don't flicker through each other.
        _seams = Playground.Shape("seams", new Mesh("seams"), new Vector3(0, 0.02f, 0), new Color(0.2f, 0.32f, 0.5f));
        _way = new SceneObject("way").AddComponent<LineRenderer>();
        _way.SharedMaterial = new Material("Effects/Particle") { Color = new Color(0.95f, 0.35f, 0.2f) };
        _way.StartWidth = _way.EndWidth = 0.18f;

        for (int i = 0; i < Guards; i++)
            _guards.Add(MakeGuard(i));
        for (int i = 0; i < Wanderers; i++)
            _wanderers.Add(MakeWanderer(i));
    }

    private NavigationObstacle MakeGuard(int number)
    {
        var guard = new SceneObject("guard");
        // The first guard starts in the gap between the two walls. The gap runs from x -2 to 2 and
        // the guard takes up -0.8 to 0.8, which leaves 1.2 m on either side.
        guard.Transform.Position = number == 0 ? Vector3.Zero : RandomPlace();
        Playground.Shape("body", MeshShapes.Box(new Vector3(1.6f, 1.4f, 1.6f)), new Vector3(0, 0.7f, 0), new Color(0.7f, 0.25f, 0.2f), guard.Transform);
        var obstacle = guard.AddComponent<NavigationObstacle>();
        obstacle.Size = new Vector3(1.6f, 1.4f, 1.6f);
        obstacle.Centre = new Vector3(0, 0.7f, 0);
        obstacle.MoveThreshold = 1;
        obstacle.Carving = true;
        return obstacle;
    }

    private Wanderer MakeWanderer(int number)
    {
        float side = number % 2 == 0 ? 1 : -1;
        var body = new SceneObject("wanderer");
        // Even numbers start at z 13 and odd ones at z -13, one metre apart along x: number 0 at
        // (-12, 13), number 23 at (11, -13). Each first goal lies straight across the yard, so the
        // two halves meet at the walls.
        body.Transform.Position = new Vector3(number - Wanderers / 2f, 0, side * 13);
        Playground.Shape("body", Playground.Capsule(0.3f, 1.5f), new Vector3(0, 0.75f, 0), new Color(0.9f, 0.86f, 0.7f), body.Transform);
        var wanderer = body.AddComponent<Wanderer>();
        wanderer.Goal = new Vector3(body.Transform.Position.X, 0, -side * 13);
        // The side is judged by where the wanderer stands when it asks, so each new goal lies at
        // the opposite edge, with x anywhere from -13 to 13.
        wanderer.ChooseGoal = () => new Vector3(_random.NextSingle() * 26 - 13, 0, wanderer.Transform.Position.Z > 0 ? -13 : 13);
        return wanderer;
    }

    /// <summary>
    /// Guards stay within 11 m along x and 9 m along z. With their half width of 0.8 they reach z
    /// 9.8 at most, clear of the rows at 13 where wanderers start and arrive.
    /// </summary>
    private Vector3 RandomPlace() => new(_random.NextSingle() * 22 - 11, 0, _random.NextSingle() * 18 - 9);

    public override IEnumerator Play(Watch watch)
    {
        yield return watch.Frames(60);
        Draw();
        yield return watch.Picture("standing");

        // Twelve rounds of 1.5 seconds give 18 seconds to arrive in; in a window the rounds go on
        // for as long as it is open.
        for (int i = 0; i < 12 || watch.InWindow; i++)
        {
            // Some guards change places; until they have stood for half a second their new place is free.
            foreach (NavigationObstacle guard in _guards)
                if (_random.Next(4) == 0)
                    guard.Transform.Position = RandomPlace();
            yield return watch.Seconds(1.5);
            CheckDistances(watch);
            Draw();
        }
        watch.Check(_wanderers.TrueForAll(w => w.Arrivals > 0), "every wanderer arrives");
        yield return watch.Picture("later");
    }

    private void CheckDistances(Watch watch)
    {
        // Who stood where a guard has just carved walks out of there first.
        int inside = 0;
        foreach (Wanderer wanderer in _wanderers)
            foreach (NavigationObstacle guard in _guards)
            {
                Vector3 apart = Vector3.Abs(wanderer.Transform.Position - guard.Transform.Position);
                // 0.8 is half the guard's width of 1.6. The wanderer's centre is what is tested,
                // so its body may still overlap the edge. The box is taken along the axes, which
                // holds because guards are moved but not turned.
                if (apart.X < 0.8f && apart.Z < 0.8f)
                    inside++;
            }
        watch.Check(inside == 0, $"ways lead around the guards, but {inside} wanderers stand in one");
    }

    private void Draw()
    {
        var vertices = new List<Vector3>();
        foreach (Vector3[] outline in Navigation.Mesh!.Outlines())
            for (int i = 0; i < outline.Length; i++)
            {
                // Each edge becomes a flat strip 6 cm wide, and the remainder joins the last
                // corner to the first. An edge from (0, 0, 0) to (1, 0, 0) has the side (0, 0,
                // -0.03), so its two triangles span z from -0.03 to 0.03.
                Vector3 a = outline[i], b = outline[(i + 1) % outline.Length], side = Vector3.Cross(Vector3.UnitY, b - a).Normalized() * 0.03f;
                vertices.AddRange([a - side, b - side, b + side, a - side, b + side, a + side]);
            }
        Mesh mesh = _seams.Mesh!;
        mesh.Clear();
        mesh.SetVertices(vertices.ToArray());
        // The vertices are already listed three to a triangle and none is shared, so the indices
        // simply count up.
        mesh.SetTriangles(Enumerable.Range(0, vertices.Count).ToArray());
        mesh.RecalculateNormals();
        _seams.RefreshBounds();

        // This shows the corners the wanderer holds at this moment, and it stays as it is until
        // the next Draw.
        _way.SetPoints(_wanderers[0].Path.Corners.Select(c => c + new Vector3(0, 0.1f, 0)).ToArray());
    }
}
