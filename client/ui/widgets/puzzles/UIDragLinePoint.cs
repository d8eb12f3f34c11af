using Engine.UI;

namespace Client.UI;

/// <summary>A point of a line puzzle. It passes a stroke that begins on it to its group.</summary>
public sealed class UIDragLinePoint : Component
{
    [Authored] private UIDragLineGroup? m_DragLineGroup;

    private bool m_IsDrag;

    /// <summary>Without one of its own it joins the group on its parent, which is made when needed.</summary>
    public UIDragLineGroup? dragLineGroup
    {
        get
        {
            if (!m_DragLineGroup.IsAlive())
                dragLineGroup = Transform.Parent?.Owner.GetOrAddComponent<UIDragLineGroup>();
            return m_DragLineGroup;
        }
        set
        {
            m_DragLineGroup = value;
            value?.AddDragLinePoint(this);
        }
    }

    /// <summary>The line that starts here.</summary>
    public UIDragLine? dragLine { get => field.OrNull(); set; }

    /// <summary>Its slot in the group.</summary>
    public int index { get; set; } = -1;

    public Transform trans => Transform;

    protected override void OnStarted()
    {
        var listener = EventTriggerListener.Get(Owner);
        listener.onBeginDrag.Add(OnBeginDrag);
        listener.onDrag.Add(OnDrag);
        listener.onEndDrag.Add(OnEndDrag);
        dragLineGroup?.AddDragLinePoint(this);
    }

    private void OnBeginDrag(PointerEvent? e)
    {
        m_IsDrag = true;
        dragLineGroup?.OnDragLineBegin(this, e);
    }

    private void OnDrag(PointerEvent? e)
    {
        if (m_IsDrag)
            dragLineGroup?.OnDragLine(this, e);
    }

    private void OnEndDrag(PointerEvent? e)
    {
        bool wasDragged = m_IsDrag;
        m_IsDrag = false;
        if (e != null || wasDragged)
            dragLineGroup?.OnDragLineEnd(this, e);
    }
}
