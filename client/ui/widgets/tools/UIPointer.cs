using System.Numerics;
using Engine.Rendering;

namespace Client.UI;

/// <summary>
/// Converts positions on the screen or in the scene to positions on the interface. All methods return false when there is no interface camera.
/// </summary>
public static class UIPointer
{
    /// <summary>The world position of a screen point, at the depth of the given element.</summary>
    public static bool TryGetWorldPoint(Vector2 screenPoint, Transform element, out Vector3 world)
    {
        world = YuloCamera.uiCamera.OrNull()?.ScreenToWorld(new Vector3(screenPoint, 0)).WithZ(element.Position.Z) ?? default;
        return YuloCamera.uiCamera.IsAlive();
    }

    /// <summary>The same for a point in the scene. Returns false when the point is behind the camera.</summary>
    public static bool TryGetWorldPoint(Vector3 scenePoint, Camera? seenBy, Transform element, out Vector3 world)
    {
        world = default;
        return seenBy.OrNull()?.WorldToScreen(scenePoint) is { Z: > 0 } seen && TryGetWorldPoint(seen.XY(), element, out world);
    }

    /// <summary>The screen point in the element's local space.</summary>
    public static bool TryGetLocalPoint(Vector2 screenPoint, Transform element, out Vector2 local)
    {
        bool isKnown = TryGetWorldPoint(screenPoint, element, out var world);
        local = isKnown ? element.InverseTransformPoint(world).XY() : default;
        return isKnown;
    }

    /// <summary>The local position that would move the element to the screen point. The element keeps its depth.</summary>
    public static bool TryGetLocalPosition(Vector2 screenPoint, Transform element, out Vector3 position)
    {
        bool isKnown = TryGetWorldPoint(screenPoint, element, out var world);
        position = isKnown && element.Parent is { } parent ? parent.InverseTransformPoint(world) : world;
        return isKnown;
    }
}
