/*
 * Shows one valley in three kinds of weather and takes a picture of each. Build must run before
 * Play, which needs the camera and the finished valley.
 */
using System.Collections;
using System.Numerics;
using Engine;
using Engine.Rendering;
using Sample.World;

namespace Sample.Watched;

/// <summary>The valley by day, at dusk and in rain, with its people.</summary>
public sealed class LandscapeScene : WatchedScene
{
    private readonly Valley _valley = new();
    private Camera _camera = null!;

    public override void Build()
    {
        QualitySettings.Level = 3;
        _valley.Make();
        _camera = new SceneObject("Camera") { Tag = Camera.MainTag }.AddComponent<Camera>();
        _camera.FieldOfView = 46;
        _camera.Far = 1500;
        _camera.Transform.Position = Ground.PlaceAt(4, -44) + new Vector3(0, 3.4f, 0);
        _camera.Transform.LookAt(new Vector3(-8, 7, 20));
    }

    public override IEnumerator Play(Watch watch)
    {
        yield return watch.Frames(30);
        yield return watch.Picture("day");
        _valley.Set(Weather.Dusk);
        yield return watch.Frames(30);
        yield return watch.Picture("dusk");
        _valley.Set(Weather.Rain);
        // Follow gets the camera before each of these frames, so the valley can keep up with it
        // while it rains.
        for (int i = 0; i < 30; i++)
        {
            _valley.Follow(_camera);
            yield return null;
        }
        yield return watch.Picture("rain");
        // The level is a global setting that outlasts the scene, so Play ends by leaving level 2.
        QualitySettings.Level = 2;
    }
}
