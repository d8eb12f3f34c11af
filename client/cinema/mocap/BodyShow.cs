/*
 * Draws a pose as one ball per body point and one bar per connection of AIC.connects. The balls
 * are either handed in or copied from a template; then both constructors create the bars and place
 * them. Bars are children of their first ball, but their length and direction depend on both ends,
 * so UpdateConnects has to run again after balls have moved.
 */
using System.Numerics;
using Engine.Rendering;

namespace Client.Cinema;

/// <summary>Shows a captured pose as balls with bars between them.</summary>
public sealed class BodyShow
{
    private const float BarThickness = 0.01f, Brightening = 0.3f;

    public readonly SceneObject root;
    public readonly Transform?[] balls;
    /// <summary>
    /// Indexed like AIC.connects; an entry stays null when one of its balls was missing at
    /// creation.
    /// </summary>
    public readonly Transform?[] connects = new Transform?[(int)AIC.EC.total_cnt];

    public BodyShow(SceneObject root, Transform?[] balls, Color connectColor)
    {
        (this.root, this.balls) = (root, balls);
        CreateConnects(connectColor);
        UpdateConnects(BarThickness);
    }

    public BodyShow(SceneObject ballTemplate, Color connectColor, Color multiplier, string rootName, float ballSize, int partCount)
    {
        (root, balls) = (new SceneObject(rootName), new Transform?[partCount]);
        for (int i = 0; i < partCount; i++)
        {
            var ball = ballTemplate.Copy(root.Transform);
            (ball.Name, ball.Transform.LocalScale) = (AIC.I2S(i), new Vector3(ballSize));
            // Adds 0.3 to each colour channel before multiplying, so a multiplier of 0.5 shows 0.8
            // of the part's colour. AIC.part_color needs an entry for each index below partCount.
            Paint(ball, (multiplier + new Color(Brightening, Brightening, Brightening, 1)) * AIC.part_color[i]);
            balls[i] = ball.Transform;
        }
        CreateConnects(connectColor);
        UpdateConnects(BarThickness);
    }

    public void CreateConnects(Color color)
    {
        for (int i = 0; i < connects.Length; i++)
        {
            var (from, to) = AIC.connects[i];
            if (Ball(from) is not { } first || Ball(to) == null)
                continue;
            var bar = new SceneObject($"{AIC.I2S(from)}_to_{AIC.I2S(to)}", first);
            var renderer = bar.AddComponent<MeshRenderer>();
            (renderer.Mesh, renderer.SharedMaterial) = (MeshShapes.UnitBox, new Material(Shader.Find("World/Lit")));
            Paint(bar, color);
            connects[i] = bar.Transform;
        }
    }

    public void UpdateConnects(float thick)
    {
        for (int i = 0; i < connects.Length; i++)
        {
            if (connects[i].OrNull() is not { } bar || Ball(AIC.connects[i].From) is not { } from || Ball(AIC.connects[i].To) is not { } to)
                continue;
            var (span, parentScale) = (to.Position - from.Position, bar.Parent?.LocalScale ?? Vector3.One);
            // The box is centred halfway along the span, with its X axis turned towards the second
            // ball.
            bar.SetWorldPlace(from.Position + span / 2, Rotations.FromTo(Vector3.UnitX, span));
            // The ball's scale also acts on its child, so it is divided out: a span of 0.3 under a
            // ball of scale 0.05 needs a local length of 6.
            bar.LocalScale = new Vector3(span.Length() / parentScale.X, thick / parentScale.Y, thick / parentScale.Y);
        }
    }

    private static void Paint(SceneObject shown, Color color) => shown.GetComponent<Renderer>()?.Material?.Color = color;

    /// <summary>
    /// A point beyond the end of the array counts as missing, so a short array gives fewer bars
    /// instead of an exception.
    /// </summary>
    private Transform? Ball(int point) => point < balls.Length ? balls[point].OrNull() : null;
}
