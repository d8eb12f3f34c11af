/*
 * Loads the sample's places one after another, photographs each from fixed viewpoints, and tests
 * its ground and navigation mesh. Play drives it all: Visit loads a place and takes its pictures,
 * and the checks after it query whichever place is loaded at that moment, so they must come before
 * the next visit. One camera serves all the visits and is switched off for the login scene, which
 * brings its own.
 */
using System.Collections;
using System.Numerics;
using Client.Core;
using Engine;
using Engine.Assets;
using Engine.Navigation;
using Engine.Physics;
using Engine.Rendering;
using Zk.Lighting;

namespace Watched.Places;

/// <summary>The sample's places as a player sees them, in each lighting, and the ground that tests of movement rely on.</summary>
public sealed class PlacesScene : WatchedScene
{
    /// <summary>
    /// Walkers may use the areas of bits 0 to 2. Flyers are asked for by their own area bit
    /// instead.
    /// </summary>
    private const int OnFoot = 0b111;
    private Camera _camera = null!;

    public override bool NeedsFewPictures => true;

    public override void Build()
    {
        LayerNames.Define();
        QualitySettings.Level = 0;
        _camera = new SceneObject("Camera") { Tag = Camera.MainTag }.AddComponent<Camera>();
        (_camera.FieldOfView, _camera.Far) = (45, 1000);
        // Each visit loads a new scene, which would otherwise take the camera with it.
        _camera.Owner.SurviveSceneChange();
    }

    public override IEnumerator Play(Watch watch)
    {
        // The loading function is shared by the whole program, so the old one is kept and put back
        // at the end of the run.
        var loader = ZkLightingAssets.LightingAssetsLoad_Fun;
        ZkLightingAssets.LightingAssetsLoad_Fun = (name, done) => done(SampleContent.Open($"prefab/lighting_res/{name}.bundle").Load<ZkLightingAssets>());

        yield return Visit(watch, "training", [(50, 20, 0), (44, 58, -40), (60, 30, 40), (50, 22, 200)]);
        CheckTrainingGround(watch);

        yield return Visit(watch, "field", [(70, 17, 0), (48, 66, -40), (104, 86, 0), (84, 40, 90), (104, 104, 215), (70, 20, 180)]);
        CheckWays(watch, new(70, 17), [new(104, 106), new(70, 8), new(28, 92), new(108, 42)]);
        // With a radius of 0.1 the query succeeds only if the mesh comes almost to the point, so
        // finding nothing proves a gap around the pillar.
        watch.Check(!Navigation.Nearest(new(98.7f, 16.8f, 106.2f), 0.1f, OnFoot, out _), "nobody gets so near a broken pillar that it lifts them");

        yield return Visit(watch, "town", [(50, 14, 0), (80, 62, 90), (104, 62, -80), (30, 62, -80), (100, 10, 130), (50, 54, 0)]);
        CheckWays(watch, new(50, 54), [new(50, 6), new(6, 64), new(103, 62), new(74, 101)]);
        watch.Check(!Navigation.Nearest(new(59, 10.7f, 40.1f), 0.1f, OnFoot, out _), "nobody sinks into the wall of a house");
        yield return ShowLightings(watch);

        SampleContent.Open("scenes/login.bundle");
        _camera.Enabled = false;
        yield return watch.Until(Scenes.LoadAsync("login"));
        SceneObject.Find("CreateRoleCamera")!.SetActive(false);
        yield return watch.Picture("login");
        ZkLightingAssets.LightingAssetsLoad_Fun = loader;
    }

    private IEnumerator Visit(Watch watch, string place, (float X, float Z, float Yaw)[] views)
    {
        SampleContent.Open($"scenes/{place}.bundle");
        yield return watch.Until(Scenes.LoadAsync(place));
        // Every place is set to day before its pictures, so they don't depend on the lighting the
        // scene starts with.
        yield return ZkLightingInfoRoot.instance!.ActionChangeLighting("day");
        for (int i = 0; i < views.Length; i++)
        {
            Quaternion look = Rotations.FromEuler(8, views[i].Yaw, 0);
            // The camera aims at a point 1.8 above the ground and stands 6 back from it along its
            // view, as if following a player there.
            _camera.Transform.SetWorldPlace(GroundAt(views[i].X, views[i].Z).Point + new Vector3(0, 1.8f, 0) - Vector3.Transform(Vector3.UnitZ, look) * 6,
                look);
            yield return watch.Picture($"{place}{i + 1}");
            if (watch.InWindow)
                yield return watch.Seconds(3);
        }
    }

    private static IEnumerator ShowLightings(Watch watch)
    {
        SceneObject lamps = SceneObject.Find("NodeLevelInfo")!.Transform.Find("Lamps")!.Owner;
        // Day comes last, so the place is left in daylight, and all three pictures exist by the
        // time their brightness is compared.
        foreach (string lighting in (string[])["dusk", "night", "day"])
        {
            ZkLightingInfoRoot.ChangeLighting(lighting);
            yield return watch.Picture(lighting);
            watch.Check(lamps.IsActive == (lighting != "day"), $"the lamps burn only after dark, and it is {lighting}");
            if (watch.InWindow)
                yield return watch.Seconds(3);
        }

        // Averages the green channel over the whole picture, which has to be 1280 by 720.
        float Brightness(string lighting) => watch.Pictures[lighting].Average(0, 0, 1280, 720).G;
        watch.Check(Brightness("day") > Brightness("dusk") && Brightness("dusk") > Brightness("night"), "it grows darker from day to night");
    }

    private static void CheckTrainingGround(Watch watch)
    {
        // Heights must match to within 0.01, because tests of movement count on them.
        foreach (var (x, z, height) in (ReadOnlySpan<(float, float, float)>)[(50, 20, 10), (20, 30, 10.9f), (28, 30, 11), (20, 80, 16), (80, 76, 9.6f)])
            watch.Check(MathF.Abs(GroundAt(x, z).Point.Y - height) < 0.01f, $"the ground at {x}, {z} is {height} high");
        watch.Check(GroundAt(78, 20).Tag == "ice", "the rink is ice");
        watch.Check(!Navigation.Nearest(new(38, 10, 32), 1, OnFoot, out _), "the bed is a hole in the mesh");
        watch.Check(!Navigation.Nearest(new(25.7f, 10, 30), 0.2f, OnFoot, out _), "nobody gets so near the high step that it lifts them");
        // The point is at height 40, far above the ground, so only a mesh up in the air can
        // answer.
        watch.Check(Navigation.Nearest(new(50, 40, 50), 1, 1 << NavAreas.IndexOf("Fly"), out _), "flyers have a mesh of their own");
        CheckWays(watch, new(50, 20), [new(50, 54), new(14, 66), new(20, 80), new(80, 76), new(50, 5)]);
    }

    private static void CheckWays(Watch watch, Vector2 from, Vector2[] goals)
    {
        // One path object is refilled for each goal.
        var path = new NavPath();
        foreach (Vector2 goal in goals)
        {
            // The Y of these flat vectors is the world's Z. Both ends are first set on the ground,
            // so the search starts at the right height.
            Navigation.FindPath(GroundAt(from.X, from.Y).Point, GroundAt(goal.X, goal.Y).Point, OnFoot, path);
            watch.Check(path.Status == NavPathStatus.Complete, $"one can walk from {from} to {goal}, not only to {path.Corners.LastOrDefault()}");
        }
    }

    // Roofs are passed by: the lowest of what looks up there, or the water.
    private static CastHit GroundAt(float x, float z)
    {
        CastHit ground;
        float from = 30;
        // Each blocked hit restarts the ray 0.05 below it, so the same surface isn't hit twice: a
        // roof at 18 continues from 17.95. If nothing is hit, the loop ends and the result of the
        // miss is returned.
        while (Cast.Ray(new Ray(new Vector3(x, from, z), -Vector3.UnitY), out ground, 100, Zk_Utils.ComputePosHeightMaskContainWater, TriggerRule.Ignore)
            && ground.Transform.Owner.GetComponent<NavigationMark>()?.Area == "Blocked")
            from = ground.Point.Y - 0.05f;
        return ground;
    }
}
