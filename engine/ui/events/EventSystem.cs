using System.Numerics;
using Engine.Window;

namespace Engine.UI;

/// <summary>
/// Follows the fingers and the mouse over the interface, decides what is a click and what a drag, and tells the objects concerned. An object
/// belongs to the finger that holds it: no other can press or drag it meanwhile.
/// Runs before the updates of each frame.
/// </summary>
public static partial class EventSystem
{
    private const double DoubleClickTime = 0.3;

    // A click that follows the last one so soon may have been meant for the page before: a page that has opened under the pointer meanwhile does not get it.
    private const double SlowestDoubleClick = 0.4;
    private const int MouseFinger = 0;

    private static readonly List<PointerEvent> s_fingers = [];
    private static readonly List<RayHit> s_hits = [];
    private static PointerEvent s_mouse = new();
    private static SceneObject? s_selected;

    // For double clicks. One for all fingers, because each touch gets a new event and the second tap could not find the first.
    private static (SceneObject? Object, IPage? Page, Vector2 Place, double Time, int Count) s_lastPress;
    private static bool s_selecting;
    private static bool s_wasSelectedByPress;

    // A world can end in the middle of a press; that finger will never lift.
    static EventSystem() => FrameLoop.WorldEmptied += static () =>
    {
        s_fingers.Clear();
        s_mouse = new PointerEvent();
        s_lastPress = default;
    };

    /// <summary>How many pixels the pointer must move before a press becomes a drag.</summary>
    public static float DragThreshold { get; set; } = 10;

    /// <summary>The object that takes typing and keys. It is told, and so is the one before it.</summary>
    public static SceneObject? Selected
    {
        get => s_selected.OrNull();
        set
        {
            if (s_selected == value || s_selecting)
                return;
            s_selecting = true;
            var old = s_selected;
            s_selected = value;
            s_wasSelectedByPress = false;
            Execute<IDeselectHandler>(old, null, static (h, _) => h.OnDeselect());
            Execute<ISelectHandler>(value, null, static (h, _) => h.OnSelect());
            s_selecting = false;
        }
    }

    /// <summary>Someone is typing into a text field.</summary>
    public static bool IsTyping => Selected?.GetComponent<InputField>() is { IsFocused: true };

    internal static void Start() => FrameLoop.Register(FramePhase.Update, -10, "pointer events", Run);

    /// <summary>Whether a finger (or the mouse) is over an element that takes the pointer.</summary>
    public static bool IsPointerOverUI(int finger = MouseFinger) => Find(finger)?.Entered is { } entered && entered.IsAlive() && entered.Transform is RectTransform;

    /// <summary>The object under a finger.</summary>
    public static SceneObject? ObjectUnder(int finger = MouseFinger) => Find(finger)?.Entered.OrNull();

    /// <summary>Whether a finger holds something of the interface that takes presses or drags.</summary>
    public static bool IsFingerOnControl(int finger) => Find(finger) is { } pointer && (pointer.Pressed.IsAlive() || pointer.Dragged.IsAlive());

    /// <summary>
    /// For a control that shows again: whether a finger or the mouse is over it, and whether what went down on it is still down. Nobody tells a
    /// hidden object, and an item of a list that is filled again is hidden for a moment under the finger.
    /// </summary>
    public static (bool IsOver, bool IsHeld) FindPointersOn(SceneObject control)
    {
        var (isOver, isHeld) = (s_mouse.Hovered.Contains(control), s_mouse.IsHolding && s_mouse.Pressed == control);
        foreach (var finger in s_fingers)
            (isOver, isHeld) = (isOver || finger.Hovered.Contains(control), isHeld || finger.IsHolding && finger.Pressed == control);
        return (isOver, isHeld);
    }

    private static PointerEvent? Find(int finger)
    {
        foreach (var pointer in s_fingers)
            if (pointer.PointerId == finger)
                return pointer;
        return s_mouse.PointerId == finger ? s_mouse : null;
    }

    private static void Run()
    {
        bool mouseHeld = false;
        foreach (var touch in Input.Touches)
        {
            mouseHeld |= touch.IsMouse;
            var pointer = touch.IsMouse ? s_mouse : FingerOf(touch.Finger);
            pointer.PointerId = touch.Finger;
            Follow(pointer, touch);
            if (touch.IsOver && !touch.IsMouse)
                s_fingers.Remove(pointer);
        }
        if (!mouseHeld)
            Hover();
        Scroll();
        UpdateSelected();
    }

    private static PointerEvent FingerOf(int finger)
    {
        foreach (var known in s_fingers)
            if (known.PointerId == finger)
                return known;
        var pointer = new PointerEvent { PointerId = finger };
        s_fingers.Add(pointer);
        return pointer;
    }

    private static void Hover()
    {
        s_mouse.PointerId = MouseFinger;
        MoveTo(s_mouse, Input.MousePosition);
        Enter(s_mouse, Input.IsMouseLed ? null : s_mouse.CurrentHit.Object);
    }

    private static void Follow(PointerEvent pointer, in Touch touch)
    {
        if (touch.Phase == TouchPhase.Began)
        {
            // In a slow frame the finger may have moved on since: it holds what it went down on.
            pointer.Position = touch.StartPosition;
            MoveTo(pointer, touch.StartPosition);
            Press(pointer);
        }
        MoveTo(pointer, touch.Position);

        // What is under the pointer changes also while it drags something else.
        Enter(pointer, pointer.CurrentHit.Object);
        Drag(pointer);
        if (!touch.IsOver)
            return;

        pointer.IsCancelled = touch.Phase == TouchPhase.Cancelled;
        Release(pointer);

        // Handlers may keep the event of a press, so the mouse goes on with a new one and the old one stays unchanged.
        if (touch.IsMouse)
            s_mouse = pointer.Next();
        else
            Enter(pointer, null);
    }

    private static void MoveTo(PointerEvent pointer, Vector2 position)
    {
        pointer.Delta = position - pointer.Position;
        pointer.Position = position;
        pointer.CurrentHit = FirstHit(position);
    }

    /// <summary>The topmost element under a place, or a hit without an object.</summary>
    internal static RayHit FirstHit(Vector2 place)
    {
        s_hits.Clear();
        RaycastAll(place, s_hits);
        return s_hits.Count > 0 ? s_hits[0] : new RayHit(null, null, place);
    }

    private static void Press(PointerEvent pointer)
    {
        var under = pointer.CurrentHit.Object;
        if (IsStray(pointer.CurrentHit))
            return;

        pointer.MayClick = true;
        pointer.IsDragging = false;
        pointer.UsesDragThreshold = true;
        pointer.PressPosition = pointer.Position;
        pointer.PressHit = pointer.CurrentHit;
        if (FindHandler<ISelectHandler>(under) != Selected)
            Selected = null;
        Enter(pointer, under);

        var taker = NotHeld(FindHandler<IPointerDownHandler>(under), pointer);
        var pressed = taker ?? NotHeld(FindHandler<IPointerClickHandler>(under), pointer);
        bool again = pressed != null && pressed == s_lastPress.Object && Time.UnscaledNow - s_lastPress.Time < DoubleClickTime;
        s_lastPress = (pressed, PageOf(under), pointer.Position, Time.UnscaledNow, again ? s_lastPress.Count + 1 : 1);
        pointer.ClickCount = s_lastPress.Count;
        pointer.ClickTime = Time.UnscaledNow;
        (pointer.Pressed, pointer.IsHolding) = (pressed, true);
        Execute<IPointerDownHandler>(taker, pointer, static (h, e) => h.OnPointerDown(e));
        s_wasSelectedByPress |= taker != null && Selected == taker;
        pointer.Dragged = NotHeld(FindHandler<IDragHandler>(under), pointer);
        Execute<IPotentialDragHandler>(pointer.Dragged, pointer, static (h, e) => h.OnPotentialDrag(e));
    }

    // Two fingers would pull it to and fro, and the first to lift would end what the other still does.
    private static SceneObject? NotHeld(SceneObject? control, PointerEvent by)
    {
        if (by != s_mouse && Holds(s_mouse, control))
            return null;
        foreach (var other in s_fingers)
            if (by != other && Holds(other, control))
                return null;
        return control;
    }

    private static bool Holds(PointerEvent pointer, SceneObject? control) => pointer.Pressed == control || pointer.Dragged == control;

    /// <summary>
    /// Whether a press that goes down in this frame is the second half of a double click whose first half opened or closed a page. It is not
    /// meant for what lies there now, and nothing may take it.
    /// </summary>
    internal static bool IsStray(in RayHit hit)
    {
        // A page that opens can hold up a frame, and what was pressed meanwhile is only read now.
        double earliest = Time.UnscaledNow - Time.UnscaledDelta;
        return earliest - s_lastPress.Time < SlowestDoubleClick
            && Vector2.DistanceSquared(hit.ScreenPosition, s_lastPress.Place) < DragThreshold * DragThreshold
            && PageOf(hit.Object) != s_lastPress.Page;
    }

    private static IPage? PageOf(SceneObject? element) => element.OrNull()?.GetComponentInParent<IPage>();

    private static void Drag(PointerEvent pointer)
    {
        if (pointer.Delta == Vector2.Zero || !pointer.Dragged.IsAlive())
            return;
        if (!pointer.IsDragging)
        {
            if (pointer.UsesDragThreshold && Vector2.DistanceSquared(pointer.Position, pointer.PressPosition) < DragThreshold * DragThreshold)
                return;
            Execute<IBeginDragHandler>(pointer.Dragged, pointer, static (h, e) => h.OnBeginDrag(e));
            pointer.IsDragging = true;
        }

        // Another object takes the drag: the press ends there and is no click.
        if (pointer.Pressed != pointer.Dragged)
        {
            LetGo(pointer);
            pointer.MayClick = false;
            pointer.Pressed = null;
        }
        Execute<IDragHandler>(pointer.Dragged, pointer, static (h, e) => h.OnDrag(e));
    }

    // A handler may hide the object and show it again, which is then held no more.
    private static void LetGo(PointerEvent pointer)
    {
        pointer.IsHolding = false;
        Execute<IPointerUpHandler>(pointer.Pressed, pointer, static (h, e) => h.OnPointerUp(e));
    }

    private static void Release(PointerEvent pointer)
    {
        var under = pointer.CurrentHit.Object;
        LetGo(pointer);
        if (pointer is { MayClick: true, IsCancelled: false } && pointer.Pressed.IsAlive() && pointer.Pressed == FindHandler<IPointerClickHandler>(under))
            Execute<IPointerClickHandler>(pointer.Pressed, pointer, static (h, e) => h.OnPointerClick(e));
        if (pointer is { IsDragging: true, IsCancelled: false } && pointer.Dragged != null)
            ExecuteUpwards<IDropHandler>(under, pointer, static (h, e) => h.OnDrop(e));

        pointer.MayClick = false;
        pointer.Pressed = null;
        if (pointer.IsDragging)
            Execute<IEndDragHandler>(pointer.Dragged, pointer, static (h, e) => h.OnEndDrag(e));
        pointer.IsDragging = false;
        pointer.Dragged = null;
    }

    // An object counts as entered while the pointer is over anything below it.
    private static void Enter(PointerEvent pointer, SceneObject? target)
    {
        target = target.OrNull();
        if (pointer.Entered == target)
            return;
        pointer.Entered = target;

        var hovered = pointer.Hovered;
        for (int i = hovered.Count - 1; i >= 0; i--)
        {
            var left = hovered[i];
            if (left.IsAlive() && target != null && target.Transform.IsBelow(left.Transform))
                continue;
            hovered.RemoveAt(i);
            Execute<IPointerExitHandler>(left, pointer, static (h, e) => h.OnPointerExit(e));
        }
        for (var at = target?.Transform; at != null; at = at.Parent)
        {
            if (hovered.Contains(at.Owner))
                continue;
            hovered.Add(at.Owner);
            Execute<IPointerEnterHandler>(at.Owner, pointer, static (h, e) => h.OnPointerEnter(e));
        }
    }

    private static void Scroll()
    {
        if (Input.Wheel == Vector2.Zero)
            return;
        s_mouse.ScrollDelta = Input.Wheel;
        ExecuteUpwards<IScrollHandler>(s_mouse.CurrentHit.Object, s_mouse, static (h, e) => h.OnScroll(e));
        s_mouse.ScrollDelta = default;
    }

    private static void UpdateSelected()
    {
        if (Selected is not { } selected)
            return;
        Execute<IUpdateSelectedHandler>(selected, null, static (h, _) => h.OnUpdateSelected());
        if (IsTyping)
            return;
        if (Input.WentDown(Key.Escape) || Input.WentDown(Key.Back))
            Execute<ICancelHandler>(selected, null, static (h, _) => h.OnCancel());

        // After a click the keys are the game's again: they walk the player and open the chat.
        if (s_wasSelectedByPress)
            return;
        if (Input.WentDown(Key.Enter) || Input.WentDown(Key.PadEnter))
            Execute<ISubmitHandler>(selected, null, static (h, _) => h.OnSubmit());
        var direction = new Vector2(Pressed(Key.Right) - Pressed(Key.Left), Pressed(Key.Up) - Pressed(Key.Down));
        if (direction != Vector2.Zero)
            Move(selected, direction);
    }

    // A method of its own, because the closure would otherwise be allocated in every frame, also without a move.
    private static void Move(SceneObject selected, Vector2 direction) => Execute<IMoveHandler>(selected, null, (h, _) => h.OnMove(direction));

    private static int Pressed(Key key) => Input.WentDown(key) ? 1 : 0;
}
