/*
 * Sends a walker along x through a row of obstacles and checks what it touches and how high it
 * stands. Build lays the course out so that each piece begins where the last one ends. Walk then
 * goes through it in that order, as each stretch starts where the walker stopped. WalkTo clears
 * the walker's Seen flags, so each check covers just the latest stretch. Follow runs beside it and
 * keeps label and camera on the walker.
 */
using System.Collections;
using System.Numerics;
using Engine;
using Engine.Physics;
using Engine.Rendering;
using Engine.UI;
using Sample.Theme;

namespace Watched;

/// <summary>
/// A capsule walks over a step, up a slope, across a pit on a moving platform, over a crack in the ground, through a pool,
/// up through a floor that is solid from above only, and ends at a step that is too high.
/// </summary>
public sealed class ObstacleCourseScene : WatchedScene
{
    private int _userLayer, _waterLayer;
    private Label _felt = null!;
    private CourseWalker _walker = null!;
    private Transform _platform = null!;
    private Camera _camera = null!;

    public override bool NeedsFewPictures => true;

    public override void Build()
    {
        var stage = new ThemeStage(CameraClear.Depth);
        _felt = ThemeControls.Text(stage.Root, "", 40, 28, 600, 40, 26, ThemeColors.TextDark);
        (_userLayer, _waterLayer) = (Layers.Find("User"), Layers.Find("Water"));
        _camera = Playground.Light(new Vector3(2, 7, -19), new Vector3(3, 1.5f, 0));
        Playground.Block("start", new(-4, -1, -2), new(8, 0, 2), Playground.Grass);
        Playground.Block("step of 0.9", new(3, 0, -2), new(5, 0.9f, 2), Playground.Stone);
        Playground.Solid("slope", Wedge(3.5f, 2.5f), new(8, 0, 0), Playground.Wood);
        Playground.Block("deck", new(11.5f, -1, -2), new(14, 2.5f, 2), Playground.Grass);

        var platform = Playground.Block("platform", new(-1.25f, -0.4f, -1.5f), new(1.25f, 0, 1.5f), Playground.Wood);
        // The walker looks for this tag on the ground below it and makes the platform its parent,
        // which is what carries it.
        platform.Owner.Tag = CourseWalker.MovingGround;
        _platform = platform.Transform;
        // The box reaches from -0.4 up to 0, so the position is the height of the surface: 2.3, a
        // step of 0.2 down from the deck. Its near edge is at 15.3 - 1.25 = 14.05, just beyond the
        // deck's end at 14.
        _platform.Position = new Vector3(15.3f, 2.3f, 0);

        // Two parts of one ground that do not quite meet.
        Playground.Solid("cracked ground", Cracked(), new(21, 2.5f, 0), Playground.Stone);
        Playground.Block("pool floor", new(25, -1, -2), new(31, 1.2f, 2), Playground.Stone);
        var water = Playground.Block("water", new(25, 1.2f, -2), new(31, 2.2f, 2), Playground.Water);
        water.IsTrigger = true;
        water.Owner.Layer = _waterLayer;
        Playground.Block("bank", new(31, -1, -2), new(42, 2, 2), Playground.Grass);
        Playground.Solid("floor from above", MeshShapes.Plane(4, 3), new(34, 4.4f, 0), Playground.Wood);
        Playground.Block("step of 1.0", new(39, 2, -2), new(42, 3, 2), Playground.Stone);

        _walker = CourseWalker.Make(new Vector3(0, 0.2f, 0));
        // The whole walker goes on its own layer, so that the rays cast from above it in Walk can
        // leave it out.
        _walker.Owner.SetLayerOfTree(_userLayer);
    }

    public override IEnumerator Play(Watch watch)
    {
        var follow = Routines.Start(Follow());
        do
        {
            // Walker and platform are what a round moves, so putting them back is enough to start
            // the next one.
            _walker.Transform.Position = new Vector3(0, 0.2f, 0);
            _platform.Position = new Vector3(15.3f, 2.3f, 0);
            yield return Walk(watch);
        }
        while (watch.InWindow);
        follow.Stop();
    }

    private IEnumerator Walk(Watch watch)
    {
        yield return _walker.WalkTo(4);
        watch.Check(_walker.Seen == CollisionFlags.Below && Height > 0.9f, "a step of 0.9 is climbed and only ground is felt");
        yield return watch.Picture("step");
        yield return _walker.WalkTo(10);
        // The slope rises 2.5 m over 3.5 m from x 8, so at x 10 the ground is at 2 / 3.5 * 2.5 =
        // 1.43, inside the allowed range.
        watch.Check(_walker.Seen == CollisionFlags.Below && Height is > 1.3f and < 1.7f, "the slope is climbed and only ground is felt");
        yield return watch.Picture("slope");
        yield return _walker.WalkTo(13);

        yield return RidePlatform(watch);
        yield return _walker.WalkTo(24);
        // The ground is at 2.5 and the controller keeps its skin of 0.02 above it, hence 2.52. The
        // crack, from x 23 to 23.25, lies behind the walker by now.
        watch.Check(_walker.Seen == CollisionFlags.Below && MathF.Abs(Height - 2.52f) < 0.02f, "the crack is not felt");

        yield return _walker.WalkTo(28);
        // The pool floor at 1.2 plus the skin of 0.02; the water's surface would be at 2.2.
        watch.Check(MathF.Abs(Height - 1.22f) < 0.02f, "water carries nobody");
        Vector3 eye = _walker.Transform.Position + new Vector3(0, 10, 0);
        watch.Check(Cast.Ray(eye, -Vector3.UnitY, out CastHit surface, 2000, ~(1 << _userLayer)) && surface.Layer == _waterLayer, "a ray finds the water");
        watch.Check(Cast.Ray(eye, -Vector3.UnitY, out CastHit floor, 2000, ~(1 << _userLayer), TriggerRule.Ignore) && floor.Object.Name == "pool floor",
            "a ray that ignores triggers finds the floor below it");
        yield return watch.Picture("pool");

        yield return _walker.WalkTo(34);
        // Feet at about 2 rise by 3.2 to about 5.2, which is above the floor at 4.4, so the walker
        // can come down on it.
        _walker.Jump = 3.2f;
        _walker.Seen = CollisionFlags.None;
        // A knock on the head also sets Jump to 0 and ends this loop, so the check below is needed
        // to tell the two apart.
        while (_walker.Jump > 0)
            yield return null;
        watch.Check((_walker.Seen & CollisionFlags.Above) == 0, "the floor from above lets the walker through from below");
        yield return watch.Seconds(0.5);
        watch.Check(_walker.Flags == CollisionFlags.Below && Height > 4.4f, "and carries it then");
        yield return watch.Picture("one-way");

        yield return _walker.WalkTo(41);
        // The walker is held at x 39, so WalkTo gives up after 360 frames. It then stands still
        // for a frame, which is why Flags shows ground alone while Seen still holds the side.
        watch.Check(_walker.Flags == CollisionFlags.Below && _walker.Seen == (CollisionFlags.Below | CollisionFlags.Sides) && Height < 2.1f,
            "a step of 1.0 is felt at the side and not climbed");
        _walker.Speed = 1;
        yield return watch.Frames(3);
        yield return watch.Picture("too-high");
        _walker.Speed = 0;
    }

    private float Height => _walker.Transform.Position.Y;

    private IEnumerator RidePlatform(Watch watch)
    {
        yield return _walker.WalkTo(15.3f);
        _walker.Seen = CollisionFlags.None;
        for (int i = 0; i < 180; i++)
        {
            // Over 180 frames the platform moves 0.025 a frame, from x 15.3 to about 19.8, where
            // its far edge meets the cracked ground at 21. The sine lifts it by 1.5 at frame 90
            // and brings it back down to about 2.3.
            _platform.Position = new Vector3(15.3f + i * 0.025f, 2.3f + MathF.Sin(i * MathF.PI / 180) * 1.5f, 0);
            if (i == 90)
                yield return watch.Picture("platform");
            yield return null;
        }
        // The walker's own speed is 0 during the ride, so staying within 0.2 of the platform's
        // centre shows that it was carried.
        watch.Check(_walker.Seen == CollisionFlags.Below && MathF.Abs(_walker.Transform.Position.X - _platform.Position.X) < 0.2f, "the platform takes the walker along");
    }

    private IEnumerator Follow()
    {
        // The loop has no end of its own; Play stops the routine.
        while (true)
        {
            _felt.Text = $"Felt: {_walker.Flags}";
            _camera.Transform.Position = new Vector3(_walker.Transform.Position.X + 2, Height + 6.5f, -19);
            yield return null;
        }
    }

    private static Mesh Wedge(float length, float height)
    {
        const float Side = 2;
        var mesh = new Mesh("wedge");
        Vector3 a = new(0, 0, -Side), b = new(0, 0, Side), c = new(length, height, Side), d = new(length, height, -Side);
        Vector3 e = new(length, 0, -Side), f = new(length, 0, Side);
        // The two side faces repeat corners that the slope also uses. With vertices of their own
        // they get their own normals, and the slope's are not bent towards them. The base and the
        // high end have no triangles; the deck stands against that end.
        mesh.SetVertices([a, b, c, d, /* front */ a, d, e, /* back */ b, f, c]);
        mesh.SetTriangles([0, 1, 2, 0, 2, 3, 4, 5, 6, 7, 8, 9]);
        mesh.RecalculateNormals();
        return mesh;
    }

    private static Mesh Cracked()
    {
        const float Side = 2, Crack = 0.25f;
        var mesh = new Mesh("cracked");
        // Two flat pieces in one mesh, from 0 to 2 and from 2.25 to 4, with no vertex in common,
        // so the gap is a real hole in the collider.
        mesh.SetVertices([new(0, 0, -Side), new(0, 0, Side), new(2, 0, Side), new(2, 0, -Side),
            new(2 + Crack, 0, -Side), new(2 + Crack, 0, Side), new(4, 0, Side), new(4, 0, -Side)]);
        mesh.SetTriangles([0, 1, 2, 0, 2, 3, 4, 5, 6, 4, 6, 7]);
        mesh.RecalculateNormals();
        return mesh;
    }
}
