using Engine.Rendering;
using Engine.UI;
using Engine.Window;

namespace Engine.Physics;

/// <summary>
/// Tells things in the world that a finger or the mouse went down on their collider, and each frame while it stays down.
/// What the interface covers is not left out: who listens decides.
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
            s_pressed = EventSystem.IsStray(EventSystem.FirstHit(place)) ? null : Find(place);
            if (s_pressed != null)
                PhysicsCallbacks.Tell(s_pressed.Owner, Callbacks.ColliderPressed, s_pressed);
        }
        if (s_pressed.IsAlive())
            PhysicsCallbacks.Tell(s_pressed.Owner, Callbacks.ColliderHeld, s_pressed);
    }

    /// <summary>The nearest collider seen by the camera in front. A camera that fills its picture hides those behind it.</summary>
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
