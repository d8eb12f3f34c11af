using System.Collections;
using Engine;
using Engine.Assets;
using Engine.Rendering;

namespace Sample.Watched.Road;

/// <summary>The place behind the login screen by itself: it lives, and costs nothing while nobody does anything.</summary>
public sealed class TempleScene : WatchedScene
{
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
    }
}
