using System.Numerics;
using Engine.Rendering;

namespace Engine.UI;

/// <summary>
/// A component that can prevent the pointer from hitting its object and all objects below, such as a mask, a group or a shape with holes.
/// </summary>
public interface IRaycastFilter
{
    /// <param name="screenPoint">In pixels from the lower left corner.</param>
    /// <param name="camera">The camera that shows the element. Null for an overlay.</param>
    bool IsRaycastLocationValid(Vector2 screenPoint, Camera? camera);
}
