/*
 * Checks the camera's conversions between world and screen, its viewport and its frustum against
 * values worked out by hand. xUnit runs the constructor before each test case, so each begins with
 * a reset engine and the same camera: at (10, 5, 0), turned by 90 degrees, with an 800 by 400
 * target. The field of view of 90 degrees makes half the visible height equal to the distance,
 * which keeps the sums simple.
 */
using System.Numerics;
using Engine;
using Engine.Rendering;

namespace Tests;

public sealed class CameraTests
{
    private readonly Camera _camera;

    public CameraTests()
    {
        FrameLoop.Reset();
        _camera = new SceneObject("Camera").AddComponent<Camera>();
        _camera.Target = new RenderTexture(800, 400);
        _camera.FieldOfView = 90;
        _camera.Transform.Position = new Vector3(10, 5, 0);
        _camera.Transform.EulerAngles = new Vector3(0, 90, 0);
    }

    // The camera looks along +X, so +Z lies to its left.
    [Theory]
    [InlineData(20, 5, 0, 400, 200, 10)]
    [InlineData(20, 5, 10, 200, 200, 10)]
    [InlineData(20, 15, 0, 400, 400, 10)]
    [InlineData(15, 0, -5, 600, 0, 5)]
    public void PlacesGoToTheScreenAndBack(float x, float y, float z, float screenX, float screenY, float distance)
    {
        var world = new Vector3(x, y, z);
        // At distance 10 the 200 pixels of half the height span 10 units, so 20 pixels make a
        // unit: z = 10 lands at 400 − 200 = 200. The third number is the depth along the view, not
        // the length of the line to the point.
        var screen = _camera.WorldToScreen(world);

        Assert.True(Vector3.Distance(new Vector3(screenX, screenY, distance), screen) < 0.01f, $"{screen}");
        Assert.True(Vector3.Distance(world, _camera.ScreenToWorld(screen)) < 0.01f);
        var ray = _camera.ScreenToRay(new Vector2(screenX, screenY));
        Assert.True(Vector3.Distance(ray.Direction, Vector3.Normalize(world - _camera.Transform.Position)) < 0.001f);
    }

    [Fact]
    public void APartOfTheTargetHasItsOwnPlaces()
    {
        _camera.Viewport = new Rect(0.5f, 0, 0.5f, 1);

        Assert.Equal((400, 400, 1f), (_camera.PixelWidth, _camera.PixelHeight, _camera.Aspect));
        // The right half begins at pixel 400 and is 400 wide, so its centre is 600 in pixels of
        // the whole target.
        Assert.True(Vector3.Distance(new Vector3(600, 200, 10), _camera.WorldToScreen(new Vector3(20, 5, 0))) < 0.01f);
    }

    [Fact]
    public void TheFrustumLetsGoOnlyOfWhatIsOutside()
    {
        var frustum = _camera.Frustum;

        Assert.True(frustum.Touches(new Bounds(new Vector3(20, 5, 0), Vector3.One)));
        // At x = 20 the view reaches 20 units to each side, so this centre lies outside while the
        // box still overlaps the edge.
        Assert.True(frustum.Touches(new Bounds(new Vector3(20, 5, 21), Vector3.One * 2)));
        Assert.False(frustum.Touches(new Bounds(new Vector3(20, 5, 30), Vector3.One)));
        // This box lies 10 units behind the camera.
        Assert.False(frustum.Touches(new Bounds(new Vector3(0, 5, 0), Vector3.One)));
    }
}
