/*
 * Checks how mouse input reaches colliders in front of a camera, and when it must not. Model
 * counts the press and held callbacks, and the tests feed mouse events and then call Frame to have
 * them handled. One test covers the nearest collider and the camera's culling mask, the other a
 * user interface page that closes under the pointer.
 */
using System.Numerics;
using Engine;
using Engine.Physics;
using Engine.Rendering;
using Engine.UI;
using Engine.Window;

namespace Tests;

public class PointerOnColliderTests : PhysicsFixture
{
    private sealed class Model : Component
    {
        public int Presses, HeldFrames;

        protected override void OnColliderPressed() => Presses++;
        protected override void OnColliderHeld() => HeldFrames++;
    }

    /// <summary>
    /// Feed input before calling this: the input moves on first, then one frame of 0.02 seconds
    /// runs the callbacks.
    /// </summary>
    private static void Frame()
    {
        Input.NextFrame();
        FrameLoop.RunFrame(0.02);
    }

    [Fact]
    public void APressReachesTheNearestSeenColliderUntilTheFingerLeaves()
    {
        var camera = new SceneObject("camera").AddComponent<Camera>();
        // Both boxes lie on the camera's axis, so the screen centre hits either one and the
        // distance has to decide.
        var front = NewSolid<BoxCollider>(new Vector3(0, 0, 5)).Owner.AddComponent<Model>();
        var behind = NewSolid<BoxCollider>(new Vector3(0, 0, 9)).Owner.AddComponent<Model>();
        var middle = new Vector2(camera.PixelWidth, camera.PixelHeight) / 2;

        Input.FeedMouseButton(0, true, middle);
        Frame();
        Input.FeedMouseMove(new Vector2(3, 3));
        Frame();
        Input.FeedMouseButton(0, false, new Vector2(3, 3));
        Frame();
        Frame();
        // Four frames ran, yet the press counts once and holding twice, so holding ends with the
        // release.
        Assert.Equal((1, 2), (front.Presses, front.HeldFrames));
        Assert.Equal(0, behind.Presses);

        front.Owner.Layer = 7;
        // Clears bit 7 alone, so the camera stops seeing the front box and the same press now
        // lands on the one behind it.
        camera.CullingMask = ~(1 << 7);
        Input.FeedMouseButton(0, true, middle);
        Frame();
        Input.FeedMouseButton(0, false, middle);
        Frame();
        Assert.Equal((1, 1), (front.Presses, behind.Presses));
    }

    [Fact]
    public void TheSecondHalfOfADoubleClickThatClosedAPageDoesNotReachTheColliderBehind()
    {
        var camera = new SceneObject("camera").AddComponent<Camera>();
        var model = NewSolid<BoxCollider>(new Vector3(0, 0, 5)).Owner.AddComponent<Model>();
        var size = new Vector2(camera.PixelWidth, camera.PixelHeight);
        var root = RectTransform.New("root");
        root.Owner.AddComponent<Canvas>();
        root.Owner.AddComponent<GraphicRaycaster>();
        var page = RectTransform.New("page", root);
        page.Place(Vector2.Zero, Vector2.Zero, Vector2.Zero, size);
        page.Owner.AddComponent<Image>();
        page.Owner.AddComponent<PagePart>();
        page.Owner.AddComponent<Button>().Clicked.Add(() => page.Owner.SetActive(false));
        // Gives the new page a frame before the first click is fed.
        Frame();

        Input.FeedMouseButton(0, true, size / 2);
        Frame();
        Input.FeedMouseButton(0, false, size / 2);
        Frame();
        Assert.False(page.Owner.IsActive);
        // Taken after the first click, so the check concerns the second press alone.
        int before = model.Presses;
        // The page is already inactive, so nothing covers the box any more. The press must still
        // be withheld because it follows the first so closely.
        Input.FeedMouseButton(0, true, size / 2);
        Frame();
        Assert.Equal(before, model.Presses);
    }
}
