using System.Numerics;
using Engine.Window;

namespace Engine.UI;

/// <summary>
/// Follows the mouse and all fingers over the interface, recognises clicks and drags, and calls the objects concerned. While one finger holds an
/// object, no other finger can press or drag it. Runs before the updates of each frame.
/// </summary>
public static partial class EventSystem
{
    private const double DoubleClickTime = 0.3;

    // Players go on clicking in the same place while they wait, and need this long to notice that another page has come up there.
    private const double SecondsToNotice = 0.5;
    private const int MouseFinger = 0;

    // A finger doesn't come down in the same place twice.
    private const float FingerReachInches = 0.5f;

    private static readonly List<PointerEvent> s_fingers = [];
    private static readonly List<RayHit> s_hits = [];
    private static PointerEvent s_mouse = new();
    private static SceneObject? s_selected;

    // The last press, to recognise double clicks. Shared by all fingers, because each touch gets a new event, which doesn't know the one before.
    private static (SceneObject? Object, string? Page, Vector2 Place, float Reach, double Time, int Count) s_lastPress;

    // The page that is now at the place of the last press, and since when. The world has no name.
    private static (string? Page, double Since) s_pageThere;
    private static bool s_selecting;
    private static bool s_wasSelectedByPress;

    // The world may be closed while a finger is down. The release of that finger is never received.
    static EventSystem() => FrameLoop.WorldEmptied += static () =>
    {
        s_fingers.Clear();
        s_mouse = new PointerEvent();
        (s_lastPress, s_pageThere) = (default, default);
    };

    /// <summary>How many pixels the pointer must move before a press becomes a drag.</summary>
    public static float DragThreshold { get; set; } = 10;

    /// <summary>The object that receives keyboard input. Setting it notifies the old and the new object.</summary>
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

    /// <summary>True while the user is typing into a text field.</summary>
    public static bool IsTyping => Selected?.GetComponent<InputField>() is { IsFocused: true };

    internal static void Start()
    {
        // Before anything reads this frame's presses.
        FrameLoop.Register(FramePhase.Update, -30, "the page at the last press", WatchLastPress);
        FrameLoop.Register(FramePhase.Update, -10, "pointer events", Run);
    }

    /// <summary>Returns whether a finger or the mouse is over an element that reacts to the pointer.</summary>
    public static bool IsPointerOverUI(int finger = MouseFinger) => Find(finger)?.Entered is { } entered && entered.IsAlive() && entered.Transform is RectTransform;

    /// <summary>Returns the object under a finger.</summary>
    public static SceneObject? ObjectUnder(int finger = MouseFinger) => Find(finger)?.Entered.OrNull();

    /// <summary>Returns whether a finger is pressing or dragging something in the interface.</summary>
    public static bool IsFingerOnControl(int finger) => Find(finger) is { } pointer && (pointer.Pressed.IsAlive() || pointer.Dragged.IsAlive());

    /// <summary>
    /// Returns whether a finger or the mouse is over a control, and whether one is still pressing it. Controls ask for this when they become visible,
    /// because hidden objects receive no events. For example, a list item is hidden for a moment under the finger when its list is refilled.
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
            // In a slow frame the finger may have moved since it went down. The press counts for the place where it went down.
            pointer.Position = touch.StartPosition;
            MoveTo(pointer, touch.StartPosition);
            Press(pointer);
        }
        MoveTo(pointer, touch.Position);

        // The object under the pointer can change even while another one is being dragged.
        Enter(pointer, pointer.CurrentHit.Object);
        Drag(pointer);
        if (!touch.IsOver)
            return;

        pointer.IsCancelled = touch.Phase == TouchPhase.Cancelled;
        Release(pointer);

        // Handlers may keep the event of a press. So the mouse continues with a new event, and the old one doesn't change any more.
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

    /// <summary>Returns the frontmost element at a screen position, or a hit without an object.</summary>
    private static RayHit FirstHit(Vector2 place)
    {
        s_hits.Clear();
        RaycastAll(place, s_hits);
        return s_hits.Count > 0 ? s_hits[0] : new RayHit(null, null, place);
    }

    private static void Press(PointerEvent pointer)
    {
        var under = pointer.CurrentHit.Object;
        if (IsStray(pointer.Position))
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
        float reach = pointer == s_mouse ? DragThreshold : Math.Max(DragThreshold, FingerReachInches * Display.DotsPerInch);
        s_lastPress = (pressed, PageOf(under), pointer.Position, reach, Time.UnscaledNow, again ? s_lastPress.Count + 1 : 1);
        s_pageThere.Page = s_lastPress.Page;
        pointer.ClickCount = s_lastPress.Count;
        pointer.ClickTime = Time.UnscaledNow;
        (pointer.Pressed, pointer.IsHolding) = (pressed, true);
        Execute<IPointerDownHandler>(taker, pointer, static (h, e) => h.OnPointerDown(e));
        s_wasSelectedByPress |= taker != null && Selected == taker;
        pointer.Dragged = NotHeld(FindHandler<IDragHandler>(under), pointer);
        Execute<IPotentialDragHandler>(pointer.Dragged, pointer, static (h, e) => h.OnPotentialDrag(e));
    }

    // Returns null if another finger holds the control. Two fingers would pull it back and forth, and the first to lift would end the other drag.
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

    private static void WatchLastPress()
    {
        // Players who have moved the mouse away and come back aim anew.
        if (!Input.IsMouseLed && !IsAtLastPress(Input.MousePosition))
            s_lastPress.Reach = 0;
        if (s_lastPress.Reach > 0 && PageOf(FirstHit(s_lastPress.Place).Object) is var page && page != s_pageThere.Page)
            s_pageThere = (page, Time.UnscaledNow);
    }

    /// <summary>
    /// Returns whether a press at this place was meant for the page that was there before, or for the world before a page opened. Such a press must be
    /// ignored, in the interface and in the world.
    /// </summary>
    public static bool IsStray(Vector2 place)
    {
        // Opening a page can make a frame long. A press during that time is only read now, so it may be as old as the whole frame.
        double earliest = Time.UnscaledNow - Time.UnscaledDelta;
        return s_pageThere.Page != s_lastPress.Page && earliest - s_pageThere.Since < SecondsToNotice && IsAtLastPress(place);
    }

    private static bool IsAtLastPress(Vector2 place) => Vector2.DistanceSquared(place, s_lastPress.Place) < s_lastPress.Reach * s_lastPress.Reach;

    // What lies outside all pages, such as a loading screen or a film over the whole window, counts as one more page.
    private static string? PageOf(SceneObject? element) => element.IsAlive() ? element.GetComponentInParent<IPage>()?.Name ?? "" : null;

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

        // If another object handles the drag, the pressed object is released and gets no click.
        if (pointer.Pressed != pointer.Dragged)
        {
            LetGo(pointer);
            pointer.MayClick = false;
            pointer.Pressed = null;
        }
        Execute<IDragHandler>(pointer.Dragged, pointer, static (h, e) => h.OnDrag(e));
    }

    // A handler may hide the object and show it again. After that it no longer counts as pressed.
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

    // The pointer counts as being over an object while it is over anything below that object in the hierarchy.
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

        // An object that was selected by clicking gets neither Enter nor the arrow keys, which walk the player and open the chat.
        if (s_wasSelectedByPress)
            return;
        if (Input.WentDown(Key.Enter) || Input.WentDown(Key.PadEnter))
            Execute<ISubmitHandler>(selected, null, static (h, _) => h.OnSubmit());
        var direction = new Vector2(Pressed(Key.Right) - Pressed(Key.Left), Pressed(Key.Up) - Pressed(Key.Down));
        if (direction != Vector2.Zero)
            Move(selected, direction);
    }

    // A separate method, because the lambda would otherwise allocate memory in every frame, even without any movement.
    private static void Move(SceneObject selected, Vector2 direction) => Execute<IMoveHandler>(selected, null, (h, _) => h.OnMove(direction));

    private static int Pressed(Key key) => Input.WentDown(key) ? 1 : 0;
}
