using System.Numerics;
using Engine.UI;

namespace Client.UI;

/// <summary>Placed on a picture of the colour picker. It reports where the picture is clicked and dragged.</summary>
public sealed class ColorPickClick : Component, IPointerDownHandler, IDragHandler
{
    [Authored] public readonly Signal onClick = new();
    [Authored] public readonly Signal onDrag = new();

    /// <summary>The position in the object's local space.</summary>
    public Vector3 clickPoint { get; set; }

    public void OnPointerDown(PointerEvent? e) => Tell(onClick, e);

    public void OnDrag(PointerEvent? e) => Tell(onDrag, e);

    private void Tell(Signal signal, PointerEvent? e)
    {
        if (e == null || !UIPointer.TryGetLocalPoint(e.Position, Transform, out var place))
            return;
        clickPoint = new Vector3(place, 0);
        signal.Send();
    }
}
