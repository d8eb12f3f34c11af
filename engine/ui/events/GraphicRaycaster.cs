namespace Engine.UI;

/// <summary>Lets the pointer reach the elements of the canvas on its object. A canvas without it is only looked at.</summary>
public sealed class GraphicRaycaster : Component
{
    internal static bool IsOn(Canvas? canvas) => canvas != null && canvas.GetComponent<GraphicRaycaster>() is { IsActiveAndEnabled: true };
}
