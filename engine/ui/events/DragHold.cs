namespace Engine.UI;

/// <summary>
/// Remembers which finger drags a control. A control can be dragged by several objects, each with its own finger. The first finger keeps the control
/// until it is lifted.
/// </summary>
public struct DragHold
{
    private PointerEvent? _holder;

    public readonly bool IsHeld => _holder != null;

    /// <summary>Starts a drag. Returns false if another finger is already dragging.</summary>
    public bool Begin(PointerEvent e)
    {
        // If the object under the other finger was hidden, its drag has ended without a call of End.
        if (_holder is { IsDragging: true })
            return false;
        _holder = e;
        return true;
    }

    public readonly bool Has(PointerEvent? e) => e != null && e == _holder;

    /// <summary>Ends the drag. Returns false if this finger isn't the one that drags. Null ends the drag of any finger.</summary>
    public bool End(PointerEvent? e)
    {
        if (e != null && e != _holder)
            return false;
        _holder = null;
        return true;
    }
}
