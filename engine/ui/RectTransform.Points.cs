using System.Numerics;
using Engine.Rendering;

namespace Engine.UI;

// Converts between screen positions and the rectangle. Without a camera, world units are screen pixels.
public sealed partial class RectTransform
{
    /// <summary>Finds the place in the world where the line of sight through a screen position meets the plane of the rectangle.</summary>
    public bool TryGetWorldPoint(Vector2 screenPoint, Camera? camera, out Vector3 world)
    {
        if (!camera.IsAlive())
        {
            world = new Vector3(screenPoint, Position.Z);
            return true;
        }

        var ray = camera.ScreenToRay(screenPoint);
        var normal = Forward;
        float towards = Vector3.Dot(ray.Direction, normal);
        if (MathF.Abs(towards) < 1e-6f)
        {
            world = default;
            return false;
        }
        float distance = Vector3.Dot(Position - ray.Origin, normal) / towards;
        world = ray.At(distance);
        return distance >= 0 || camera.Orthographic;
    }

    /// <summary>Converts a screen position to the rectangle's local space.</summary>
    public bool TryGetLocalPoint(Vector2 screenPoint, Camera? camera, out Vector2 local)
    {
        bool found = TryGetWorldPoint(screenPoint, camera, out var world);
        local = found ? InverseTransformPoint(world).XY() : default;
        return found;
    }

    public bool ContainsScreenPoint(Vector2 screenPoint, Camera? camera)
        => TryGetLocalPoint(screenPoint, camera, out var local) && _rect.Contains(local);

    /// <summary>Returns the screen position at which a place in the world is seen.</summary>
    public static Vector2 ToScreenPoint(Camera? camera, Vector3 world) => camera.IsAlive() ? camera.WorldToScreen(world).XY() : world.XY();
}
