using Engine.UI;

namespace Client.UI;

/// <summary>
/// Passes drags that begin on its object to the scroll view around it. Without this, a control would receive the drag and the list would not scroll.
/// </summary>
public sealed class UIDragScrollRect : EventTrigger
{
    /// <summary>The scroll view that gets the drags. Null for the nearest one above the object, which can change when the object is moved.</summary>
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

    // A list item can go to the pool while a finger is still dragging on it. The drag is then handed over to the scroll view.
    protected override void OnDisabled()
    {
        if (!Owner.IsActive && m_Drag is { IsDragging: true } drag && m_Dragged is { IsActiveAndEnabled: true } view)
            (drag.Dragged, m_Dragged, m_Drag) = (view.Owner, null, null);
        else
            OnEndDrag(m_Drag);
    }
}
