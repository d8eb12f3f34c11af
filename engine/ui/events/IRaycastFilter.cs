using System.Numerics;
using Engine.Rendering;

namespace Engine.UI;

/// <summary>A component that has a say in whether the pointer hits its object and those below: masks, groups, shapes with holes.</summary>
public interface IRaycastFilter
{
    /// <param name="screenPoint">In pixels from the lower left corner.</param>
    /// <param name="camera">The camera that sees the element, null on an overlay.</param>
    bool IsRaycastLocationValid(Vector2 screenPoint, Camera? camera);
}
