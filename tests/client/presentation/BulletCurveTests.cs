/*
 * Flies a bullet 20 units at speed 10 and checks that it bows sideways, reaches the target and
 * then dies.
 */
using System.Numerics;
using Client.Presentation;
using Engine;

namespace Tests;

public sealed class BulletCurveTests : IDisposable
{
    private readonly TestClient _client = new();

    public void Dispose() => _client.Dispose();

    [Theory]
    [InlineData(0, 0, 3)]
    [InlineData(90, -3, 0)]
    public void ABulletBowsOutByItsCurveLandsAndGoes(float roll, float x, float y)
    {
        new SceneObject("curves").AddComponent<BulletCurves>().m_CurveObjects = [Curve.Through((0, 0), (0.5f, 1), (1, 0))];
        var target = new SceneObject("target").Transform;
        target.Position = new Vector3(0, 0, 20);
        var bullet = new SceneObject("bullet").AddComponent<TestBulletFly>();
        bullet.Fly2Target(Vector3.Zero, target, type_index: 0, height: 3, roll, speed: 10);

        List<Vector3> way = [];
        for (int frame = 0; frame < 20 && bullet.IsAlive(); frame++)
        {
            // Noted before the frame runs, so the last entry is where the bullet stood when its
            // final frame began.
            way.Add(bullet.Transform.Position);
            FrameLoop.RunFrame(0.25);
        }
        Assert.False(bullet.IsAlive());
        // Halfway, at z = 10, the curve's peak of 1 times height 3 gives 3; roll 90 turns that
        // from +Y to -X.
        Assert.Contains(way, place => Vector3.Distance(place, new Vector3(x, y, 10)) < 0.01f);
        Assert.Equal(target.Position, way[^1]);
    }
}
