/*
 * Lines up six figures in a slight fan and takes two pictures of them, one of the whole group and
 * one from nearer by. Build keeps only the camera's transform, which Play moves between the
 * pictures.
 */
using System.Collections;
using System.Numerics;
using Engine;
using Sample.Characters;

namespace Watched;

/// <summary>Figures with different looks, first as a group and then close enough to see their faces.</summary>
public sealed class PortraitScene : WatchedScene
{
    private Transform _camera = null!;

    public override void Build()
    {
        _camera = Studio.Make(new Vector3(0.4f, 1.7f, 6.6f), new Vector3(0, 0.92f, 0), 22).Transform;
        for (int i = 0; i < 6; i++)
        {
            var figure = Figure.Make("figure" + i, i == 0 ? new FigureLook() : FigureLook.Of(i));
            // Across i = 0 to 5, x runs evenly from -1.7 to 1.7, which centres the row; odd
            // figures stand 0.3 further back.
            figure.Transform.Position = new Vector3(i * 0.68f - 1.7f, 0, i % 2 * -0.3f);
            figure.Transform.EulerAngles = new Vector3(0, 30 - i * 12, 0);
        }
    }

    public override IEnumerator Play(Watch watch)
    {
        yield return watch.Seconds(0.4);
        yield return watch.Picture("group");
        _camera.Position = new Vector3(0.3f, 1.6f, 3);
        _camera.LookAt(new Vector3(0, 1.42f, 0));
        yield return watch.Frames(2);
        yield return watch.Picture("faces");
    }
}
