using System.Numerics;
using Engine.Rendering;

namespace Client.UI;

/// <summary>
/// Where a point of the screen or of the scene lies on the interface, in the space in which the caller goes on with it. Nowhere without the
/// camera of the interface.
/// </summary>
public static class UIPointer
{
    /// <summary>The place in the world, at the depth of an element.</summary>
    public static bool TryGetWorldPoint(Vector2 screenPoint, Transform element, out Vector3 world)
    {
        world = YuloCamera.uiCamera.OrNull()?.ScreenToWorld(new Vector3(screenPoint, 0)).WithZ(element.Position.Z) ?? default;
        return YuloCamera.uiCamera.IsAlive();
    }

    /// <summary>The same for a point of the scene. A camera sees none that lies behind it.</summary>
    public static bool TryGetWorldPoint(Vector3 scenePoint, Camera? seenBy, Transform element, out Vector3 world)
    {
        world = default;
        return seenBy.OrNull()?.WorldToScreen(scenePoint) is { Z: > 0 } seen && TryGetWorldPoint(seen.XY(), element, out world);
    }

    /// <summary>The point in the element's own space.</summary>
    public static bool TryGetLocalPoint(Vector2 screenPoint, Transform element, out Vector2 local)
    {
        bool isKnown = TryGetWorldPoint(screenPoint, element, out var world);
        local = isKnown ? element.InverseTransformPoint(world).XY() : default;
        return isKnown;
    }

    /// <summary>The local position with which the element stands there: the point in its parent's space, at its own depth.</summary>
    public static bool TryGetLocalPosition(Vector2 screenPoint, Transform element, out Vector3 position)
    {
        bool isKnown = TryGetWorldPoint(screenPoint, element, out var world);
        position = isKnown && element.Parent is { } parent ? parent.InverseTransformPoint(world) : world;
        return isKnown;
    }
}
