/*
 * Sets four figures in a row before a studio camera and takes one picture of them after a short
 * wait.
 */
using System.Collections;
using System.Numerics;
using Sample.Characters;

namespace Sample.Watched;

/// <summary>Figures with different looks, close enough to see their faces.</summary>
public sealed class PortraitScene : WatchedScene
{
    public override void Build()
    {
        Studio.Make(new Vector3(0.3f, 1.55f, 3.2f), new Vector3(0, 1.34f, 0), 23);
        for (int i = 0; i < 4; i++)
        {
            var figure = Figure.Make("figure" + i, i == 0 ? new FigureLook() : FigureLook.Of(i));
            // The row is centred on x = 0, from -0.87 to 0.87, and the turn goes from 30 to -36
            // degrees.
            figure.Transform.Position = new Vector3(i * 0.58f - 0.87f, 0, 0);
            figure.Transform.EulerAngles = new Vector3(0, 30 - i * 22, 0);
        }
    }

    public override IEnumerator Play(Watch watch)
    {
        yield return watch.Seconds(0.4);
        yield return watch.Picture("faces");
    }
}
