using System.Numerics;
using Engine.UI;

namespace Client.UI;

/// <summary>A handle that moves another object along with the pointer and reports the pointer's screen position.</summary>
public sealed class UIDragItem : Component
{
    public enum EDragType { EDragType_ALL = 0, EDragType_X = 1, EDragType_Y = 2 }

    [Authored] public SceneObject? m_DragObj;
    [Authored] public RectTransform? m_DragFollowRect;
    [Authored] public EDragType m_DragType;
    [Authored] private bool m_IsLock;

    private bool m_IsDrag;

    /// <summary>The last pointer position, while a drag that has been reported is going on.</summary>
    private Vector2? m_LastPointer;

    /// <summary>True when the drag was ended by hiding the handle, while the finger was still down.</summary>
    private bool m_IsCutOff;
    private Action? m_BeginDragCallBack;
    private Action<float, float>? m_DragCallBack;
    private Action<float, float>? m_EndDragCallBack;
    private Vector3 m_DragOffset;
    private Vector2 m_DragScreenOffset;

    /// <summary>Changing this ends the current drag.</summary>
    public bool isLock
    {
        get => m_IsLock;
        set
        {
            if (value != m_IsLock)
                (m_IsLock, m_IsDrag) = (value, false);
        }
    }

    public void Init(Action? beginCallBack, Action<float, float>? dragCallBack, Action<float, float>? endCallBack) =>
        (m_BeginDragCallBack, m_DragCallBack, m_EndDragCallBack) = (beginCallBack, dragCallBack, endCallBack);

    protected override void OnCreated()
    {
        if (!m_DragObj.IsAlive())
            return;
        var listener = EventTriggerListener.Get(m_DragObj);
        listener.onBeginDrag.Add(OnBeginDrag);
        listener.onDrag.Add(OnDrag);
        listener.onEndDrag.Add(OnEndDrag);
    }

    private void OnBeginDrag(PointerEvent? e)
    {
        (m_IsDrag, m_IsCutOff) = (!m_IsLock, false);
        if (m_IsLock)
            return;
        m_DragOffset = Vector3.Zero;
        if (e != null && m_DragFollowRect.IsAlive() && UIPointer.TryGetWorldPoint(e.Position, m_DragFollowRect, out var pointer))
        {
            m_DragOffset = m_DragFollowRect.Position - pointer;
            m_DragScreenOffset = RectTransform.ToScreenPoint(YuloCamera.uiCamera, m_DragFollowRect.Position) - e.Position;
        }
        m_LastPointer = e?.Position;
        m_BeginDragCallBack?.Invoke();
    }

    private void OnDrag(PointerEvent? e)
    {
        if (e == null || !m_IsDrag || !UIPointer.TryGetWorldPoint(e.Position, m_DragFollowRect.OrNull() ?? Transform, out var pointer))
            return;
        var place = pointer + m_DragOffset;
        m_DragFollowRect.OrNull()?.Position = m_DragType switch
        {
            EDragType.EDragType_X => m_DragFollowRect!.Position.WithX(place.X),
            EDragType.EDragType_Y => m_DragFollowRect!.Position.WithY(place.Y),
            _ => place,
        };
        m_LastPointer = e.Position;
        Report(m_DragCallBack, e.Position);
    }

    /// <param name="e">Null when the handle was hidden during the drag. The drag then ends at the last position.</param>
    private void OnEndDrag(PointerEvent? e)
    {
        var pointer = e?.Position ?? m_LastPointer;
        bool isTold = m_IsCutOff;
        (m_IsDrag, m_IsCutOff, m_LastPointer) = (false, e == null && pointer != null, null);
        if (!isTold && pointer is { } place)
            Report(m_EndDragCallBack, place);
    }

    private void Report(Action<float, float>? callback, Vector2 pointer) => callback?.Invoke(pointer.X + m_DragScreenOffset.X, pointer.Y + m_DragScreenOffset.Y);
}
