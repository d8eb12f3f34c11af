using Engine.UI;

namespace Client.UI;

/// <summary>Hands drags that begin on its object to the scroll view around it, where a control would otherwise swallow them.</summary>
public sealed class UIDragScrollRect : EventTrigger
{
    /// <summary>None for the nearest above, wherever the object is moved.</summary>
    [Authored] public ScrollView? scrollRect;

    private ScrollView? m_Dragged;
    private PointerEvent? m_Drag;

    private ScrollView? Target => IsActiveAndEnabled ? scrollRect.OrNull() ?? YuloTools.FindInParents<ScrollView>(Owner) : null;

    public override void OnPotentialDrag(PointerEvent? e)
    {
        GetComponent<EventTriggerListener>()?.SetLockClick(lockClick: true);
        Target?.OnPotentialDrag(e);
    }

    public override void OnBeginDrag(PointerEvent? e)
    {
        (m_Dragged, m_Drag) = (Target, e);
        m_Dragged?.OnBeginDrag(e);
    }

    public override void OnDrag(PointerEvent? e) => m_Dragged.OrNull()?.OnDrag(e);

    public override void OnEndDrag(PointerEvent? e)
    {
        m_Dragged.OrNull()?.OnEndDrag(e);
        (m_Dragged, m_Drag) = (null, null);
    }

    public override void OnScroll(PointerEvent? e) => Target?.OnScroll(e);

    // An item that is refilled or dragged out of the view goes to the pool with the finger still on it. The view itself then follows that.
    protected override void OnDisabled()
    {
        if (!Owner.IsActive && m_Drag is { IsDragging: true } drag && m_Dragged is { IsActiveAndEnabled: true } view)
            (drag.Dragged, m_Dragged, m_Drag) = (view.Owner, null, null);
        else
            OnEndDrag(m_Drag);
    }
}
