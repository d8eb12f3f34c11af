using System.Numerics;
using Engine.UI;

namespace Client.UI;

/// <summary>
/// Turns the pointer events of its object into the events that scripts and widgets use: clicks, double clicks, long presses and
/// drags. Any object can get one by <see cref="Get"/>.
/// </summary>
public class EventTriggerListener : EventTrigger
{
    private const double LongPressSeconds = 1;

    /// <summary>A press that was held longer than this is not a click.</summary>
    private const double LongestClickSeconds = 1.35;

    private const double RepeatSeconds = 1 / 6.0;

    public delegate void VoidDelegate(SceneObject go);

    public delegate void VectorDelegate(SceneObject go, Vector2 position);

    /// <summary>The longest time in seconds between the two clicks of a double click, for all listeners.</summary>
    public static float s_DoubleClickInterval = 0.25f;

    /// <summary>Sent before <see cref="onUp"/> when the press was cancelled instead of released.</summary>
    public Signal onAbort = new();
    public VectorDelegate? onBeginDrag_Pos;
    public Signal<PointerEvent?> onBeginDrag = new();
    public VoidDelegate? onCancel;
    public VoidDelegate? onDeselect;
    public Signal<PointerEvent?> onDrag = new();
    public VoidDelegate? onDrop;
    public Signal<PointerEvent?> onEndDrag = new();
    public VoidDelegate? onGuideClick;
    public VoidDelegate? onGuideDoubleClick;
    public VoidDelegate? onGuideDragClick;
    public VoidDelegate? onGuidePressClick;
    public Signal onClick = new();
    public Signal onDoubleClick = new();
    public Signal onDown = new();
    public VectorDelegate? onDown_Pos;
    public Signal onLongPress = new();
    public Signal onEnter = new();
    public Signal onExit = new();
    public Signal onUp = new();
    public VectorDelegate? onUp_Pos;
    public Signal onLongPressRepeated = new();
    public VoidDelegate? onSelect;
    public VoidDelegate? onUpdateSelect;
    public Signal<PointerEvent?> onPointerClick = new();

    /// <summary>Not used here; callers can store their own data in it.</summary>
    public object? param;

    /// <summary>True when the release that ends a drag must not count as a click.</summary>
    [Authored] public bool m_IsLockClick;

    /// <summary>
    /// When true, a double click doesn't also report a single click. For this, every single click is delayed until no second one can follow.
    /// </summary>
    public bool m_EnableClickExclusion;

    private bool m_IsDragging;
    private bool m_CheckLongPress;
    private double m_StaPressedTime;
    private double m_LastClickTime;
    private bool m_CheckLongPressRepeated;
    private double m_NextRepeat;
    private bool m_IsLongPress;
    private bool m_CheckClickEvent;
    private PointerEvent? m_LastClickEventData;
    private long m_HiddenInFrame = -1;

    private static double Now => Time.UnscaledNow;

    /// <summary>Returns the object's listener, and adds one when it has none.</summary>
    public static EventTriggerListener Get(SceneObject go) => go.GetComponent<EventTriggerListener>() ?? go.AddComponent<EventTriggerListener>();

    public void SetLockClick(bool lockClick) => m_IsLockClick = lockClick;

    public void EnableClickExclusion(bool enableClickExclusion) => m_EnableClickExclusion = enableClickExclusion;

    public override void OnPointerDown(PointerEvent? e)
    {
        LongPress(true);
        m_IsLongPress = false;
        onDown.Send();
        onDown_Pos?.Invoke(Owner, e?.PressPosition ?? default);
    }

    public override void OnPointerUp(PointerEvent? e)
    {
        LongPress(false);
        if (e is { IsCancelled: true })
            onAbort.Send();
        onUp.Send();
        onUp_Pos?.Invoke(Owner, e?.PressPosition ?? default);
    }

    public override void OnPointerClick(PointerEvent? e)
    {
        // When the object was hidden during a drag, the drag has ended for the listeners, but the finger is still dragging.
        if (e == null || m_IsLockClick && (m_IsDragging || e.IsDragging && e.Pressed == Owner))
            return;
        if (m_IsLongPress && Now - e.ClickTime > LongestClickSeconds)
            return;

        bool isSecond = Now - m_LastClickTime < s_DoubleClickInterval;
        if (m_EnableClickExclusion)
        {
            m_CheckClickEvent = !isSecond;
            m_LastClickEventData = isSecond ? null : e;
        }
        else
        {
            SendClick(e);
        }
        if (isSecond)
            SendDoubleClick();
        m_LastClickTime = Now;
    }

    public override void OnBeginDrag(PointerEvent? e)
    {
        m_IsDragging = true;
        onBeginDrag.Send(e);
        onBeginDrag_Pos?.Invoke(Owner, e?.PressPosition ?? default);
    }

    public override void OnDrag(PointerEvent? e)
    {
        m_IsDragging = true;
        LongPress(false);
        onDrag.Send(e);
        onGuideDragClick?.Invoke(Owner);
    }

    public override void OnEndDrag(PointerEvent? e)
    {
        m_IsDragging = false;
        onEndDrag.Send(e);
    }

    public override void OnDrop(PointerEvent? e) => onDrop?.Invoke(Owner);

    public override void OnPointerEnter(PointerEvent? e) => onEnter.Send();

    public override void OnPointerExit(PointerEvent? e) => onExit.Send();

    public override void OnSelect() => onSelect?.Invoke(Owner);

    public override void OnDeselect() => onDeselect?.Invoke(Owner);

    public override void OnUpdateSelected() => onUpdateSelect?.Invoke(Owner);

    public override void OnCancel() => onCancel?.Invoke(Owner);

    protected override void OnEnabled()
    {
        // A hidden object gets no release event, so a long press is ended here. An exception is a list item that was hidden only while the list was
        // refilled and is still under the finger.
        if (EventSystem.FindPointersOn(Owner) is not (IsOver: true, IsHeld: true))
            LongPress(false);

        // A click that still waits for a possible second one is forgotten for the same reason: the object may show something else now.
        if (m_HiddenInFrame != Time.Frame)
            (m_CheckClickEvent, m_LastClickEventData) = (false, null);
    }

    protected override void OnDisabled()
    {
        m_HiddenInFrame = Time.Frame;
        if (m_IsDragging)
            OnEndDrag(null);
    }

    protected override void OnUpdate()
    {
        if (m_CheckLongPress && Now - m_StaPressedTime > LongPressSeconds)
        {
            m_IsLongPress = true;
            m_CheckLongPress = false;
            onLongPress.Send();
            onGuidePressClick?.Invoke(Owner);
        }

        if (m_CheckLongPressRepeated && Now > m_NextRepeat)
        {
            m_IsLongPress = true;

            // In slow frames one may be late, and the next is not. What a freeze has swallowed is left out.
            m_NextRepeat = Math.Max(m_NextRepeat + RepeatSeconds, Now - RepeatSeconds);
            onLongPressRepeated.Send();
        }

        if (m_CheckClickEvent && Now - m_LastClickTime >= s_DoubleClickInterval)
        {
            m_CheckClickEvent = false;
            var click = m_LastClickEventData;
            m_LastClickEventData = null;
            SendClick(click);
        }
    }

    private void LongPress(bool start)
    {
        m_CheckLongPress = m_CheckLongPressRepeated = start;
        m_StaPressedTime = Now;
        m_NextRepeat = Now + LongPressSeconds;
    }

    private void SendClick(PointerEvent? e)
    {
        onClick.Send();
        onPointerClick.Send(e);
        onGuideClick?.Invoke(Owner);
    }

    private void SendDoubleClick()
    {
        onDoubleClick.Send();
        onGuideDoubleClick?.Invoke(Owner);
    }
}
