using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine.Window;

/// <summary>
/// The state of keyboard, mouse and fingers in this frame. Positions are in pixels from the lower left corner. The first finger also moves the mouse
/// and presses its left button, so that code which only handles the mouse works on touch screens too. The window reports its events through the Feed
/// methods. Tests and recorded runs use the same methods. Their input becomes visible in the next frame.
/// </summary>
public static partial class Input
{
    public const int MouseButtons = 5;

    private const int KeyCount = 512;

    private static readonly bool[] s_down = new bool[KeyCount];
    private static readonly bool[] s_wentDown = new bool[KeyCount];
    private static readonly bool[] s_wentUp = new bool[KeyCount];
    private static readonly bool[] s_mouseDown = new bool[MouseButtons];
    private static readonly bool[] s_mouseWentDown = new bool[MouseButtons];
    private static readonly bool[] s_mouseWentUp = new bool[MouseButtons];
    private static readonly List<Touch> s_touches = [];
    private static readonly List<long> s_touchSources = [];
    private static readonly List<TypingEvent> s_typing = [];
    private static readonly List<Fed> s_fed = [];

    private const int FirstFinger = 0;
    private const long MouseSource = long.MinValue;

    // While Control is held, the mouse acts as one of two fingers, to simulate a pinch. The other finger stays next to the place of the press.
    private const long RestingSource = MouseSource + 1;
    private static readonly Vector2 s_restingFinger = new(-150, 0);

    // A new world starts with no keys or buttons held, even if some were held when the old one ended.
    static Input() => FrameLoop.WorldEmptied += LetGo;

    private enum Kind { Key, MouseMove, LockedMouseMove, MouseButton, Wheel, Touch, Typing, ReleasePointers, ReleaseAll }

    private record struct Fed(Kind Kind, int Code, bool Down, Vector2 Place, long Source, TypingEvent Typing, TouchPhase Phase);

    /// <summary>The position of the mouse.</summary>
    public static Vector2 MousePosition { get; private set; }

    /// <summary>True when a finger has moved the mouse last. The mouse then doesn't point at anything itself.</summary>
    internal static bool IsMouseLed { get; private set; }

    /// <summary>
    /// How far the mouse has moved since the last frame. While the cursor is locked, only what the window reports as movement of the locked mouse counts:
    /// neither a finger that leads the mouse nor the cursor of a window without the focus.
    /// </summary>
    public static Vector2 MouseMove { get; private set; }

    /// <summary>How many steps the wheel has turned in this frame. y is positive when it is turned away from the user.</summary>
    public static Vector2 Wheel { get; private set; }

    /// <summary>True if any key or mouse button went down in this frame.</summary>
    public static bool AnythingWentDown { get; private set; }

    /// <summary>
    /// While this is true, a press of a key starts nothing: it only counts as <see cref="AnythingWentDown"/>. A key that stays down is held, so the
    /// player walks.
    /// </summary>
    public static bool MutesKeys { get; set; }

    /// <summary>
    /// True in the frame in which the press of the left button, or of the finger that stands for it, was taken back. The button goes up then, but this
    /// isn't a click.
    /// </summary>
    public static bool IsPressTakenBack { get; private set; }

    /// <summary>All fingers in this frame, including those that were just lifted.</summary>
    public static ReadOnlySpan<Touch> Touches => CollectionsMarshal.AsSpan(s_touches);

    /// <summary>Typed keys and text in their order, for text fields.</summary>
    public static ReadOnlySpan<TypingEvent> Typing => CollectionsMarshal.AsSpan(s_typing);

    public static KeyModifiers Modifiers =>
        (IsDown(Key.LeftShift) || IsDown(Key.RightShift) ? KeyModifiers.Shift : 0) |
        (IsDown(Key.LeftControl) || IsDown(Key.RightControl) ? KeyModifiers.Control : 0) |
        (IsDown(Key.LeftAlt) || IsDown(Key.RightAlt) ? KeyModifiers.Alt : 0) |
        (IsDown(Key.LeftSuper) || IsDown(Key.RightSuper) ? KeyModifiers.Super : 0);

    public static bool IsDown(Key key) => s_down[(int)key];

    public static bool WentDown(Key key) => s_wentDown[(int)key];

    public static bool WentUp(Key key) => s_wentUp[(int)key];

    /// <summary>Button 0 is left, 1 right and 2 middle. The side buttons follow.</summary>
    public static bool IsMouseDown(int button) => s_mouseDown[button];

    public static bool MouseWentDown(int button) => s_mouseWentDown[button];

    public static bool MouseWentUp(int button) => s_mouseWentUp[button];

    /// <param name="typed">The key for text fields, if the player's layout has another letter in this place.</param>
    public static void FeedKey(Key key, bool down, bool repeat = false, KeyModifiers modifiers = KeyModifiers.None, Key? typed = null)
    {
        if ((uint)key >= KeyCount)
            return;

        if (!repeat)
            s_fed.Add(new Fed(Kind.Key, (int)key, down, default, 0, default, default));
        if (down)
            s_fed.Add(new Fed(Kind.Typing, 0, false, default, 0, new TypingEvent(TypingKind.Key, "", typed ?? key, modifiers, 0, 0), default));
    }

    public static void FeedText(string text) =>
        s_fed.Add(new Fed(Kind.Typing, 0, false, default, 0, new TypingEvent(TypingKind.Text, text, Key.None, KeyModifiers.None, 0, 0), default));

    public static void FeedComposing(string text, int caretStart, int selectionLength) =>
        s_fed.Add(new Fed(Kind.Typing, 0, false, default, 0, new TypingEvent(TypingKind.Composing, text, Key.None, KeyModifiers.None, caretStart, selectionLength), default));

    public static void FeedMouseMove(Vector2 place) => s_fed.Add(new Fed(Kind.MouseMove, 0, false, place, 0, default, default));

    /// <summary>Reports a mouse movement in pixels while the cursor is locked.</summary>
    public static void FeedLockedMouseMove(Vector2 move) => s_fed.Add(new Fed(Kind.LockedMouseMove, 0, false, move, 0, default, default));

    public static void FeedMouseButton(int button, bool down, Vector2 place)
    {
        if ((uint)button < MouseButtons)
            s_fed.Add(new Fed(Kind.MouseButton, button, down, place, 0, default, default));
    }

    public static void FeedWheel(Vector2 notches) => s_fed.Add(new Fed(Kind.Wheel, 0, false, notches, 0, default, default));

    /// <summary>Reports a finger on the touch screen. The source is the device's own number for the finger.</summary>
    public static void FeedTouch(long source, TouchPhase phase, Vector2 place) =>
        s_fed.Add(new Fed(Kind.Touch, 0, false, place, source, default, phase));

    /// <summary>
    /// Releases all keys, buttons and fingers, for example when the window loses the focus. The program doesn't hear of their real release then.
    /// </summary>
    public static void FeedReleaseAll() => s_fed.Add(new Fed(Kind.ReleaseAll, 0, false, default, 0, default, default));

    /// <summary>
    /// Releases all fingers and the mouse, for example when the window's size changes or another panel appears. Controls are notified, but this
    /// doesn't count as a click.
    /// </summary>
    public static void FeedReleasePointers() => s_fed.Add(new Fed(Kind.ReleasePointers, 0, false, default, 0, default, default));

    /// <summary>Starts the next frame: clears what was only true for one frame and reads the input since then.</summary>
    public static void NextFrame()
    {
        Array.Clear(s_wentDown);
        Array.Clear(s_wentUp);
        Array.Clear(s_mouseWentDown);
        Array.Clear(s_mouseWentUp);
        s_typing.Clear();
        MouseMove = default;
        Wheel = default;
        AnythingWentDown = false;
        IsPressTakenBack = false;
        SettleTouches();

        int taken = 0;
        while (taken < s_fed.Count && TakeIn(s_fed[taken]))
            taken++;
        s_fed.RemoveRange(0, taken);
    }

    private static void SettleTouches()
    {
        for (int i = s_touches.Count - 1; i >= 0; i--)
        {
            if (s_touches[i].IsOver)
            {
                s_touches.RemoveAt(i);
                s_touchSources.RemoveAt(i);
                continue;
            }

            ref Touch touch = ref CollectionsMarshal.AsSpan(s_touches)[i];
            touch.Phase = TouchPhase.Still;
            touch.Move = default;
        }
    }

    // Returns false if this event and all later ones must wait for the next frame. So even a very short tap is seen as pressed and then as released.
    private static bool TakeIn(in Fed fed)
    {
        switch (fed.Kind)
        {
            case Kind.Key:
                if (!fed.Down && s_wentDown[fed.Code])
                    return false;
                SetKey(fed.Code, fed.Down);
                return true;
            case Kind.MouseMove:
                MoveMouse(fed.Place);
                return true;
            case Kind.LockedMouseMove:
                MouseMove += fed.Place;
                return true;
            case Kind.MouseButton:
                return TakeInMouseButton(fed);
            case Kind.Wheel:
                Wheel += fed.Place;
                return true;
            case Kind.Touch:
                return TakeInFinger(fed);
            case Kind.Typing:
                // An input method may hand a key on so late that the system no longer says which modifiers were held with it.
                s_typing.Add(fed.Typing with { Modifiers = fed.Typing.Modifiers | Modifiers });
                return true;
            case Kind.ReleasePointers:
                ReleasePointers();
                return true;
            default:
                ReleaseAll();
                return true;
        }
    }

    private static void SetKey(int code, bool down)
    {
        if (s_down[code] == down)
            return;

        AnythingWentDown |= down;
        s_down[code] = down;
        if (!down || !MutesKeys)
            (down ? s_wentDown : s_wentUp)[code] = true;
    }

    private static void MoveMouse(Vector2 place)
    {
        PlaceMouse(place);
        if (s_mouseDown[0])
            TakeInTouch(MouseSource, TouchPhase.Moved, place);
    }

    private static bool TakeInMouseButton(in Fed fed)
    {
        if (!fed.Down && s_mouseWentDown[fed.Code])
            return false;
        if (fed.Code == 0 && !TakeInTouch(MouseSource, fed.Down ? TouchPhase.Began : TouchPhase.Ended, fed.Place))
            return false;
        if (fed.Code == 0 && (!fed.Down || (Modifiers & KeyModifiers.Control) != 0))
            TakeInTouch(RestingSource, fed.Down ? TouchPhase.Began : TouchPhase.Cancelled, fed.Place + s_restingFinger);

        PlaceMouse(fed.Place);
        SetMouseButton(fed.Code, fed.Down);
        return true;
    }

    private static void PlaceMouse(Vector2 place, bool isLed = false)
    {
        if (!Cursor.IsLocked)
            MouseMove += place - MousePosition;
        MousePosition = place;
        IsMouseLed = isLed;
    }

    private static void SetMouseButton(int button, bool down)
    {
        if (s_mouseDown[button] == down)
            return;

        s_mouseDown[button] = down;
        (down ? s_mouseWentDown : s_mouseWentUp)[button] = true;
        AnythingWentDown |= down;
    }

    private static bool TakeInFinger(in Fed fed)
    {
        if (!TakeInTouch(fed.Source, fed.Phase, fed.Place))
            return false;
        int index = s_touchSources.IndexOf(fed.Source);
        if (index < 0 || s_touches[index].Finger != FirstFinger)
            return true;

        // A new finger puts the mouse in another place, but that doesn't count as a movement.
        if (fed.Phase == TouchPhase.Began)
            MousePosition = fed.Place;
        PlaceMouse(fed.Place, isLed: true);
        if (fed.Phase != TouchPhase.Moved)
            SetMouseButton(0, down: fed.Phase == TouchPhase.Began);
        IsPressTakenBack |= fed.Phase == TouchPhase.Cancelled;
        return true;
    }

    private static bool TakeInTouch(long source, TouchPhase phase, Vector2 place)
    {
        int index = s_touchSources.IndexOf(source);
        if (index < 0)
        {
            if (phase != TouchPhase.Began)
                return true;

            s_touchSources.Add(source);
            s_touches.Add(new Touch { Finger = FreeFinger(), Phase = phase, Position = place, StartPosition = place, IsMouse = source == MouseSource });
            return true;
        }

        ref Touch touch = ref CollectionsMarshal.AsSpan(s_touches)[index];
        bool ends = phase is TouchPhase.Ended or TouchPhase.Cancelled;
        if (touch.IsOver || (ends && touch.Phase == TouchPhase.Began))
            return false;

        touch.Move += place - touch.Position;
        touch.Position = place;
        if (touch.Phase != TouchPhase.Began)
            touch.Phase = phase == TouchPhase.Began ? TouchPhase.Moved : phase;
        return true;
    }

    private static int FreeFinger()
    {
        int finger = 0;
        for (int i = 0; i < s_touches.Count; i++)
        {
            if (s_touches[i].Finger != finger)
                continue;

            finger++;
            i = -1;
        }

        return finger;
    }

    private static void LetGo()
    {
        s_fed.Clear();
        s_touches.Clear();
        s_touchSources.Clear();
        Array.Clear(s_down);
        Array.Clear(s_mouseDown);
        NextFrame();
    }

    private static void ReleaseAll()
    {
        for (int i = 0; i < KeyCount; i++)
            SetKey(i, false);
        ReleasePointers();
    }

    private static void ReleasePointers()
    {
        IsPressTakenBack |= s_mouseDown[0];
        for (int i = 0; i < MouseButtons; i++)
        {
            s_mouseWentUp[i] |= s_mouseDown[i];
            s_mouseDown[i] = false;
        }

        foreach (ref Touch touch in CollectionsMarshal.AsSpan(s_touches))
            touch.Phase = TouchPhase.Cancelled;
    }
}
