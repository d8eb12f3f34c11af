namespace Engine.UI;

/// <summary>
/// Which finger drags a control that is reached over several objects, each of which may have a finger of its own. The one that began keeps
/// the control until it lifts.
/// </summary>
public struct DragHold
{
    private PointerEvent? _holder;

    public readonly bool IsHeld => _holder != null;

    /// <summary>False while another finger drags.</summary>
    public bool Begin(PointerEvent e)
    {
        // A finger whose object was hidden has lifted without telling.
        if (_holder is { IsDragging: true })
            return false;
        _holder = e;
        return true;
    }

    public readonly bool Has(PointerEvent? e) => e != null && e == _holder;

    /// <summary>False for a finger that does not hold the control. Without an event whoever holds it lets go.</summary>
    public bool End(PointerEvent? e)
    {
        if (e != null && e != _holder)
            return false;
        _holder = null;
        return true;
    }
}
