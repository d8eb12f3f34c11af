using System.Numerics;

namespace Engine.UI;

/// <summary>Finds what lies under a place of the screen. Register with <see cref="EventSystem.AddRaycaster"/>.</summary>
public interface IPointerRaycaster
{
    /// <summary>Adds the objects under a place, the one in front first.</summary>
    void Raycast(Vector2 screenPoint, List<RayHit> hits);
}
