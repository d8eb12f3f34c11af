namespace Engine.UI;

/// <summary>Makes the elements of the canvas on its object react to the pointer. Without it the canvas is only visible.</summary>
public sealed class GraphicRaycaster : Component
{
    internal static bool IsOn(Canvas? canvas) => canvas != null && canvas.GetComponent<GraphicRaycaster>() is { IsActiveAndEnabled: true };
}
