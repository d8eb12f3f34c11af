using System.Numerics;
using Engine.Rendering;

namespace Engine.UI;

// Between places on the screen and the rectangle. Without a camera the screen's pixels are the world.
public sealed partial class RectTransform
{
    /// <summary>Where the line of sight through a place of the screen meets the plane of the rectangle.</summary>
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

    /// <summary>A place of the screen in the rectangle's local space.</summary>
    public bool TryGetLocalPoint(Vector2 screenPoint, Camera? camera, out Vector2 local)
    {
        bool found = TryGetWorldPoint(screenPoint, camera, out var world);
        local = found ? InverseTransformPoint(world).XY() : default;
        return found;
    }

    public bool ContainsScreenPoint(Vector2 screenPoint, Camera? camera)
        => TryGetLocalPoint(screenPoint, camera, out var local) && _rect.Contains(local);

    /// <summary>Where a place of the world is seen on the screen.</summary>
    public static Vector2 ToScreenPoint(Camera? camera, Vector3 world) => camera.IsAlive() ? camera.WorldToScreen(world).XY() : world.XY();
}
