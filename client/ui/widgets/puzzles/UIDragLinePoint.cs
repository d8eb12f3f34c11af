using Engine.UI;

namespace Client.UI;

/// <summary>A point of a line puzzle. It reports the drags that begin on it to its group.</summary>
public sealed class UIDragLinePoint : Component
{
    [Authored] private UIDragLineGroup? m_DragLineGroup;

    private bool m_IsDrag;

    /// <summary>The group of the point. When none is set, it is the one on the parent object, which is created if necessary.</summary>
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

    /// <summary>The line that starts at this point.</summary>
    public UIDragLine? dragLine { get => field.OrNull(); set; }

    /// <summary>The number of the point in its group.</summary>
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
