using System.Numerics;
using Engine.Window;

namespace Client.Presentation;

/// <summary>The base class of cameras that the player turns by swiping and zooms by pinching. Gestures only count while the camera is enabled.</summary>
public abstract class GestureCamera : Component
{
    private const float UnitsPerScreenHeight = 100;

    private static float m_Screen_Reciprocal => 1f / Math.Max(GameWindow.Current?.Height ?? 1, 1);

    protected override void OnEnabled()
    {
        Gestures.SwipeStart += OnSwipeStart;
        Gestures.Swipe += OnSwipe;
        Gestures.SwipeEnd += OnSwipeEnd;
        Gestures.PinchIn += OnPinchIn;
        Gestures.PinchOut += OnPinchOut;
    }

    protected override void OnDisabled()
    {
        Gestures.SwipeStart -= OnSwipeStart;
        Gestures.Swipe -= OnSwipe;
        Gestures.SwipeEnd -= OnSwipeEnd;
        Gestures.PinchIn -= OnPinchIn;
        Gestures.PinchOut -= OnPinchOut;
    }

    /// <summary>Returns the finger's movement in this frame, in hundredths of the screen's height.</summary>
    protected static Vector2 TravelOf(Gesture swipe) => swipe.Move * m_Screen_Reciprocal * UnitsPerScreenHeight;

    protected abstract void OnSwipeStart(Gesture swipe);

    protected abstract void OnSwipe(Gesture swipe);

    protected abstract void OnSwipeEnd(Gesture swipe);

    /// <param name="spread">How many pixels the fingers have moved apart; negative if they have moved together.</param>
    protected abstract void OnPinch(float spread);

    private void OnPinchIn(Gesture pinch) => Pinch(-pinch.PinchDelta);

    private void OnPinchOut(Gesture pinch) => Pinch(pinch.PinchDelta);

    private void Pinch(float spread)
    {
        if (!TouchCheck.isOverUI)
            OnPinch(spread);
    }
}
