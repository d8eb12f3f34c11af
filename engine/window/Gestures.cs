using System.Numerics;
using Engine.UI;

namespace Engine.Window;

/// <summary>
/// Recognises swipes and pinches. This happens after the interface has handled the touches and before the updates. Turning the mouse wheel also
/// counts as a pinch, unless the pointer is over the interface. Listeners must check themselves whether a finger is over the interface. All listeners
/// are removed when the world is closed.
/// </summary>
public static class Gestures
{
    /// <summary>How many pixels of a pinch one step of the mouse wheel corresponds to.</summary>
    public const float PixelsPerNotch = 26;

    private const float SwipeThreshold = 4;
    private const float PinchThreshold = 12;

    // Wheel steps that follow each other within this time belong to the same pinch. The movement is spread over this time and slows down towards the
    // end, so that zooming is smooth.
    private const double WheelRestSeconds = 0.35;

    private static readonly List<Gesture> s_swipes = [];
    private static Gesture? s_pinch;
    private static double s_wheelRestsAt;
    private static float s_wheelWay;

    static Gestures()
    {
        FrameLoop.Register(FramePhase.Update, -1, "gestures", Run);
        FrameLoop.WorldEmptied += Forget;
    }

    public static event Action<Gesture>? TouchDown;
    public static event Action<Gesture>? SwipeStart;

    /// <summary>Called in each frame in which a swiping finger has moved.</summary>
    public static event Action<Gesture>? Swipe;

    /// <summary>Called at the end of each swipe, and also at the end of each pinch.</summary>
    public static event Action<Gesture>? SwipeEnd;

    /// <summary>Called when two fingers move closer together or the wheel is turned towards the user.</summary>
    public static event Action<Gesture>? PinchIn;

    public static event Action<Gesture>? PinchOut;
    public static event Action<Gesture>? PinchEnd;

    /// <summary>When false, current gestures end and no new ones begin.</summary>
    public static bool IsOn { get; set; } = true;

    /// <summary>
    /// The movement of the wheel in this frame, as pixels of a pinch. Positive values zoom in. For interface elements that handle zooming themselves.
    /// </summary>
    public static float WheelPinch => Input.Wheel.Y * PixelsPerNotch;

    private static bool FingersPinch => s_pinch is { Finger: not Gesture.WheelFinger };

    private static void Run()
    {
        if (!IsOn)
        {
            EndSwipes();
            EndPinch();
            return;
        }

        var touches = Input.Touches;
        foreach (ref readonly var touch in touches)
            if (touch.Phase == TouchPhase.Began)
                Tell(TouchDown, Of(touch));

        if (touches is [{ IsOver: false } first, { IsOver: false } second] && (FingersPinch || BeginsPinch(first, second)))
        {
            FollowPinch(first, second);
            return;
        }

        if (FingersPinch)
            EndPinch();
        foreach (ref readonly var touch in touches)
            FollowSwipe(touch);
        FollowWheel();
    }

    private static Gesture Of(in Touch touch) => new(touch.Finger, touch.StartPosition, touch.Position, touch.Move);

    private static void FollowSwipe(in Touch touch)
    {
        var gesture = Of(touch);
        int index = IndexOfSwipe(touch.Finger);
        if (index < 0)
        {
            if (touch.Phase != TouchPhase.Moved || Vector2.Distance(touch.StartPosition, touch.Position) < SwipeThreshold)
                return;
            index = s_swipes.Count;
            s_swipes.Add(gesture);
            Tell(SwipeStart, gesture);
        }

        s_swipes[index] = gesture;
        if (touch.Move != Vector2.Zero)
            Tell(Swipe, gesture);
        if (!touch.IsOver)
            return;
        s_swipes.RemoveAt(index);
        Tell(SwipeEnd, gesture);
    }

    private static int IndexOfSwipe(int finger)
    {
        for (int i = 0; i < s_swipes.Count; i++)
            if (s_swipes[i].Finger == finger)
                return i;
        return -1;
    }

    private static void EndSwipes()
    {
        for (int i = 0; i < s_swipes.Count; i++)
            Tell(SwipeEnd, s_swipes[i] with { Move = default });
        s_swipes.Clear();
    }

    // No pinch begins while one of the fingers holds a control, such as a joystick: the other one may be turning the camera.
    private static bool BeginsPinch(in Touch first, in Touch second)
        => MathF.Abs(Vector2.Distance(first.Position, second.Position) - Vector2.Distance(first.StartPosition, second.StartPosition)) >= PinchThreshold
        && !EventSystem.IsFingerOnControl(first.Finger) && !EventSystem.IsFingerOnControl(second.Finger);

    private static void FollowPinch(in Touch first, in Touch second)
    {
        EndSwipes();
        float before = Vector2.Distance(first.Position - first.Move, second.Position - second.Move);
        var gesture = new Gesture(first.Finger, (first.StartPosition + second.StartPosition) / 2, (first.Position + second.Position) / 2);
        Pinch(gesture, Vector2.Distance(first.Position, second.Position) - before);
    }

    private static void FollowWheel()
    {
        if (WheelPinch != 0 && !EventSystem.IsPointerOverUI())
        {
            s_wheelRestsAt = Time.UnscaledNow + WheelRestSeconds;
            s_wheelWay += WheelPinch;
        }
        if (s_wheelWay != 0)
        {
            double left = s_wheelRestsAt - Time.UnscaledNow, after = Math.Max(left - Time.UnscaledDelta, 0);
            float step = after > 0 ? s_wheelWay * (float)(1 - after * after / (left * left)) : s_wheelWay;
            s_wheelWay -= step;
            Pinch(new Gesture(Gesture.WheelFinger, Input.MousePosition, Input.MousePosition), step);
        }
        else if (Time.UnscaledNow >= s_wheelRestsAt)
            EndPinch();
    }

    private static void Pinch(Gesture gesture, float apart)
    {
        s_pinch = gesture;
        if (apart != 0)
            Tell(apart > 0 ? PinchOut : PinchIn, gesture with { PinchDelta = MathF.Abs(apart) });
    }

    private static void EndPinch()
    {
        if (s_pinch is not { } pinch)
            return;
        s_pinch = null;
        s_wheelWay = 0;
        Tell(PinchEnd, pinch);

        // If a swipe continues while the wheel is turned, it gets its own end later.
        if (s_swipes.Count == 0)
            Tell(SwipeEnd, pinch);
    }

    private static void Tell(Action<Gesture>? listeners, Gesture gesture)
    {
        foreach (var listener in Delegate.EnumerateInvocationList(listeners))
        {
            try
            {
                if (listener.Target is not EngineObject { IsDestroyed: true })
                    listener(gesture);
            }
            catch (Exception exception)
            {
                Log.Exception(exception, $"a listener of gestures failed ({listener.Method.DeclaringType?.Name}.{listener.Method.Name})");
            }
        }
    }

    private static void Forget()
    {
        TouchDown = SwipeStart = Swipe = SwipeEnd = PinchIn = PinchOut = PinchEnd = null;
        s_swipes.Clear();
        s_pinch = null;
        s_wheelWay = 0;
        IsOn = true;
    }
}
