using System.Numerics;
using Engine.UI;

namespace Client.UI;

/// <summary>
/// Turns the raw pointer events of its object into those that scripts and widgets listen to: clicks and double clicks, long
/// presses, drags. It is put on any object on demand, see <see cref="Get"/>.
/// </summary>
public class EventTriggerListener : EventTrigger
{
    private const double LongPressSeconds = 1;

    /// <summary>A press held longer than this is no click any more.</summary>
    private const double LongestClickSeconds = 1.35;

    private const int RepeatFrames = 5;

    public delegate void VoidDelegate(SceneObject go);

    public delegate void VectorDelegate(SceneObject go, Vector2 position);

    /// <summary>Seconds between two clicks that make a double click, for all listeners.</summary>
    public static float s_DoubleClickInterval = 0.25f;

    /// <summary>Before the release, where the press was taken away.</summary>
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

    /// <summary>Free for the caller's own data.</summary>
    public object? param;

    /// <summary>The release that ends a drag is no click.</summary>
    [Authored] public bool m_IsLockClick;

    /// <summary>A double click is reported alone, so a single click waits until no second one can follow.</summary>
    public bool m_EnableClickExclusion;

    private bool m_IsDragging;
    private bool m_CheckLongPress;
    private double m_StaPressedTime;
    private double m_LastClickTime;
    private bool m_CheckLongPressRepeated;
    private double m_StaPressedRepeatedTime;
    private bool m_IsLongPress;
    private bool m_CheckClickEvent;
    private PointerEvent? m_LastClickEventData;

    private static double Now => Time.UnscaledNow;

    /// <summary>The object's listener, added when there is none.</summary>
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
        // Hiding has ended the drag for the listeners, but not for the finger.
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
        // A hidden object hears of no release. An item of a list that is just being filled again is still held, unless it goes to another place.
        if (EventSystem.FindPointersOn(Owner) is not (IsOver: true, IsHeld: true))
            LongPress(false);
    }

    protected override void OnDisabled()
    {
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

        if (m_CheckLongPressRepeated && Now - m_StaPressedRepeatedTime > LongPressSeconds)
        {
            m_IsLongPress = true;
            if (Time.Frame % RepeatFrames == 0)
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
        m_StaPressedTime = m_StaPressedRepeatedTime = Now;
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
