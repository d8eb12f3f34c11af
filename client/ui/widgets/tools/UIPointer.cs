using System.Numerics;

namespace Client.UI;

/// <summary>Where a point of the screen lies on the interface. Nowhere without the camera of the interface.</summary>
public static class UIPointer
{
    /// <summary>The place in the world, at the depth of an element.</summary>
    public static bool TryGetWorldPoint(Vector2 screenPoint, Transform element, out Vector3 world)
    {
        world = YuloCamera.uiCamera.OrNull()?.ScreenToWorld(new Vector3(screenPoint, 0)).WithZ(element.Position.Z) ?? default;
        return YuloCamera.uiCamera.IsAlive();
    }

    public static bool TryGetLocalPoint(Vector2 screenPoint, Transform element, out Vector2 local)
    {
        bool isKnown = TryGetWorldPoint(screenPoint, element, out var world);
        local = isKnown ? element.InverseTransformPoint(world).XY() : default;
        return isKnown;
    }
}
