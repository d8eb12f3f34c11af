using System.Numerics;
using Engine.Rendering;

namespace Engine.UI;

/// <summary>An object under the pointer.</summary>
public readonly record struct RayHit(SceneObject? Object, Camera? Camera, Vector2 ScreenPosition)
{
    public int SortingOrder { get; init; }
}
