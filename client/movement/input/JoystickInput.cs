using System.Numerics;
using Engine.Window;

namespace Solen.Common;

/// <summary>The touch source: swipes and the locked mouse turn the main camera, pinches zoom it. Owned by <see cref="CustomManager"/>.</summary>
public sealed class JoystickInput
{
    /// <summary>The turn of a swipe over the whole height of the screen.</summary>
    private const float TurnPerScreenHeight = 100;

    /// <summary>The mouse's axes tell the way of one frame already, so a fixed thirtieth stands in for the frame time.</summary>
    private const float TurnPerMouseAxis = 100000f / 30;

    /// <summary>Swipes that begin over the interface count.</summary>
    public static bool s_EnableSwipeOverUI;

    /// <summary>The scripts' switch.</summary>
    public static bool s_EnableSwipe = true;

    private static readonly HeldValue<bool> s_Rests = new(false);

    /// <summary>Called when a finger goes down, with its place on the screen.</summary>
    public Action<Vector3>? OnTouchDownEvent;

    /// <summary>The fingers whose swipes turn the camera.</summary>
    private readonly HashSet<int> mSwipeList = [];

    private readonly Dictionary<int, bool> m_FingerOverUI = [];

    /// <summary>The player's own sensitivity, as a factor, so that it outlasts a change of the window's size.</summary>
    private float m_Sensitivity = 1;

    static JoystickInput() => FrameLoop.WorldEmptied += s_Rests.ReleaseAll;

    public static bool AreSwipesOn => s_EnableSwipe && !s_Rests.Current;

    /// <summary>While this is off, neither swipes nor pinches count.</summary>
    public bool active { get; set; } = true;

    public bool swiping { get; private set; }

    public float m_Screen_Reciprocal => m_Sensitivity / ScreenHeight;

    private bool TakesTouches => active && !s_Rests.Current;

    private static float ScreenHeight => Math.Max(GameWindow.Current?.Height ?? 1, 1);

    /// <summary>Swipes and pinches move nothing until the returned object is disposed.</summary>
    public static IDisposable RestSwipes() => s_Rests.Hold(true);

    public void OnInit()
    {
        Gestures.PinchIn += On_PinchIn;
        Gestures.PinchOut += On_PinchOut;
        Gestures.SwipeStart += On_SwipeStart;
        Gestures.Swipe += On_Swipe;
        Gestures.SwipeEnd += On_SwipeEnd;
        Gestures.TouchDown += On_TouchDown;
        CustomManager.GetInstance().customKeyInput?.OnMoveMouseEvent += OnMoveMouse;
    }

    public void ResetSwipe()
    {
        if (active)
            mSwipeList.Clear();
    }

    public void ModifyScreen_Reciprocal(float change, bool reset)
    {
        if (reset)
            m_Sensitivity = 1;
        else if (m_Screen_Reciprocal + change > 0)
            m_Sensitivity += change * ScreenHeight;
    }

    /// <summary>Whether its finger went down on the interface.</summary>
    public bool IsSwipeOverUI(Gesture gesture) => m_FingerOverUI.GetValueOrDefault(gesture.Finger);

    public void CacheSwipeOverUI(Gesture gesture) => m_FingerOverUI[gesture.Finger] = TouchCheck.IsSwipeOverUI(gesture);

    public void On_TouchDown(Gesture gesture)
    {
        OnTouchDownEvent?.Invoke(new Vector3(gesture.StartPosition, 0));
        CacheSwipeOverUI(gesture);
    }

    public void On_SwipeStart(Gesture gesture)
    {
        if (!active || !AreSwipesOn || (!s_EnableSwipeOverUI && IsSwipeOverUI(gesture)))
            return;

        mSwipeList.Add(gesture.Finger);
        swiping = true;
    }

    public void On_Swipe(Gesture gesture)
    {
        if (TakesTouches && mSwipeList.Contains(gesture.Finger))
            CameraControl.instance?.SetCameraDir(gesture.Move * m_Screen_Reciprocal * TurnPerScreenHeight);
    }

    /// <summary>Heard also while the source is off, or the camera would count as being turned for ever.</summary>
    public void On_SwipeEnd(Gesture gesture)
    {
        mSwipeList.Remove(gesture.Finger);
        swiping = false;
    }

    public void On_PinchIn(Gesture gesture) => Zoom(-gesture.PinchDelta);

    public void On_PinchOut(Gesture gesture) => Zoom(gesture.PinchDelta);

    public void OnMoveMouse() => CameraControl.instance?.SetCameraDir(Input.MouseAxes * m_Screen_Reciprocal * TurnPerMouseAxis);

    private void Zoom(float spread)
    {
        if (TakesTouches && !TouchCheck.isOverUI)
            CameraControl.instance?.PushViewDistance(spread);
    }
}
