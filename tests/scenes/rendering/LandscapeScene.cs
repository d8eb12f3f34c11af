/*
 * Shows the valley in each weather in turn and checks the colours of sky and meadow. Build makes
 * the valley and places the camera above the ground; Play sets a weather, lets the valley follow
 * the camera for some frames and stores a picture. The checks come after the loop because they
 * read the stored pictures by name.
 */
using System.Collections;
using System.Numerics;
using Engine;
using Engine.Rendering;
using Sample.World;

namespace Watched;

/// <summary>The valley by day, at dusk and in rain, with its people.</summary>
public sealed class LandscapeScene : WatchedScene
{
    private readonly Valley _valley = new();
    private Camera _camera = null!;

    public override void Build()
    {
        _valley.Make();
        _camera = new SceneObject("Camera") { Tag = Camera.MainTag }.AddComponent<Camera>();
        _camera.FieldOfView = 50;
        _camera.Far = 1500;
        _camera.Transform.Position = Ground.PlaceAt(6.5f, -41) + new Vector3(0, 3.3f, 0);
        _camera.Transform.LookAt(new Vector3(-4, 5.2f, 10));
    }

    public override IEnumerator Play(Watch watch)
    {
        foreach (var weather in Enum.GetValues<Weather>())
        {
            _valley.Set(weather);
            for (int i = 0; i < (watch.InWindow ? 900 : 3); i++)
            {
                _valley.Follow(_camera);
                yield return null;
            }
            // The lower-case name of the enum value is the picture's key, so the checks below
            // depend on Weather having Day, Dusk and Rain.
            yield return watch.Picture(weather.ToString().ToLowerInvariant());
        }

        // The whole width, so that a passing cloud does not decide.
        Color Sky(string weather) => watch.Pictures[weather].Average(0, 0, 1280, 60);
        Color day = Sky("day"), dusk = Sky("dusk"), rain = Sky("rain");
        watch.Check(day.B > day.R + 0.1f, "the sky is blue by day");
        watch.Check(dusk.R > dusk.G + 0.05f, "the sky is red at dusk");
        watch.Check(MathF.Abs(rain.R - rain.B) < 0.12f, "the sky is grey in rain");
        watch.Check(watch.Pictures["day"].Average(40, 510, 200, 60) is var meadow && meadow.G > meadow.R && meadow.G > meadow.B, "the meadow is green");
    }
}
