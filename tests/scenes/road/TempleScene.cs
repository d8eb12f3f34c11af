/*
 * Builds the temple from its bundle with a camera before it, takes two pictures some seconds apart
 * and judges them by their colours. Build has to place the camera first, because Play looks at
 * fixed patches of the picture.
 */
using System.Collections;
using Engine;
using Engine.Pictures;
using Engine.Rendering;

namespace Watched.Road;

/// <summary>The place behind the login screen by itself: it lives, and costs nothing while nobody does anything.</summary>
public sealed class TempleScene : WatchedScene
{
    public override bool NeedsFewPictures => true;

    public override void Build()
    {
        var bundle = SampleContent.Open("prefab/ui/scenepanel/temple.bundle");
        bundle.Load<SceneObject>("temple")!.Copy();
        var camera = new SceneObject("Camera") { Tag = Camera.MainTag }.AddComponent<Camera>();
        camera.FieldOfView = 45;
        camera.Transform.Position = new(0, 1.9f, -14);
        camera.Transform.EulerAngles = new(-7, 0, 0);
    }

    public override IEnumerator Play(Watch watch)
    {
        yield return watch.Seconds(1);
        yield return watch.Picture("dusk");
        // In a window the scene stays for ten minutes to be looked at; otherwise five seconds are
        // enough for the mist to move.
        yield return watch.Seconds(watch.InWindow ? 600 : 5);
        yield return watch.Picture("later");

        Color light = watch.Pictures["dusk"].Average(510, 435, 30, 30), sky = watch.Pictures["dusk"].Average(20, 10, 200, 60);
        watch.Check(light.R > 0.85f && light.R > light.B + 0.3f, "the lanterns burn");
        watch.Check(sky.B > sky.R + 0.1f, "the sky is blue");
        watch.Check(Difference(watch.Pictures["dusk"], watch.Pictures["later"]) > 0.005f, "the mist should drift and the viewer breathe");
    }

    /// <summary>
    /// Averages the change in green over every seventh pixel, on a scale from 0 to 1. The limit of
    /// 0.005 is about 1.3 steps of 255. Both pictures must have the same size.
    /// </summary>
    private static float Difference(Picture one, Picture other)
    {
        float sum = 0;
        for (int i = 0; i < one.Pixels.Length; i += 7)
            sum += MathF.Abs(one.Pixels[i].G - other.Pixels[i].G) / 255;
        return sum / (one.Pixels.Length / 7);
    }
}
