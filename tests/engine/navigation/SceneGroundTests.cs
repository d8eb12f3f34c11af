/*
 * Checks that preparing the sample content also bakes a navigation mesh into the meadow's bundle,
 * by loading that mesh and questioning it directly instead of through Navigation.
 */
using System.Numerics;
using Engine.Assets;
using Engine.Device;
using Engine.Navigation;
using Sample;

namespace Tests;

public class SceneGroundTests : PhysicsFixture
{
    [Fact]
    public void AScenesGroundIsBuiltWithTheContent()
    {
        SampleContent.Prepare();
        // Declared before the bundle is opened, so bundles and their assets are also closed when
        // an assertion throws.
        using var closing = new Closing();
        var ground = Bundle.Open(Path.Combine(Folders.Package, "DataAndroid", "scenes", "meadow.bundle"))!.Load<NavMesh>()!;

        var path = new NavPath();
        Assert.True(ground.FindPath(new Vector3(0, 0, -10), new Vector3(-2, 0, 10), NavAreas.All, path));
        Assert.Equal(NavPathStatus.Complete, path.Status);

        // An oak stands at (5, 7).
        Assert.False(ground.Nearest(new Vector3(5, 0, 7), 0.3f, NavAreas.All, out _));
        Assert.True(ground.Nearest(new Vector3(5, 0, 7), 1.5f, NavAreas.All, out _));
    }

    private sealed class Closing : IDisposable
    {
        public void Dispose() => Bundle.CloseAll(withAssets: true);
    }
}
