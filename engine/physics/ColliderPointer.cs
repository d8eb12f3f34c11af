using Engine.Rendering;
using Engine.UI;
using Engine.Window;

namespace Engine.Physics;

/// <summary>
/// Informs objects when a finger or the mouse is pressed on their collider, and in each frame while the press is held. This also happens when an
/// interface element covers the object; the object's components must check that themselves.
/// </summary>
internal static class ColliderPointer
{
    private static Collider? s_pressed;

    public static void Run()
    {
        if (Input.Touches.IsEmpty || Input.Touches[0].IsOver)
        {
            s_pressed = null;
            return;
        }

        if (Input.Touches[0].Phase == TouchPhase.Began)
        {
            var place = Input.Touches[0].Position;
            s_pressed = EventSystem.IsStray(place) ? null : Find(place);
            if (s_pressed != null)
                PhysicsCallbacks.Tell(s_pressed.Owner, Callbacks.ColliderPressed, s_pressed);
        }
        if (s_pressed.IsAlive())
            PhysicsCallbacks.Tell(s_pressed.Owner, Callbacks.ColliderHeld, s_pressed);
    }

    /// <summary>
    /// Finds the nearest collider in the picture of the frontmost camera. A camera that fills its whole picture hides the cameras behind it.
    /// </summary>
    private static Collider? Find(System.Numerics.Vector2 place)
    {
        for (int i = Camera.Active.Count - 1; i >= 0; i--)
        {
            Camera camera = Camera.Active[i];
            var inside = camera.ScreenToViewport(new(place, 0));
            if (camera.Target != null || inside.X is < 0 or > 1 || inside.Y is < 0 or > 1)
                continue;
            if (Cast.Ray(camera.ScreenToRay(place), out CastHit hit, camera.Far, camera.CullingMask))
                return hit.Collider;
            if (camera.Clear is CameraClear.Sky or CameraClear.Color)
                return null;
        }
        return null;
    }
}
