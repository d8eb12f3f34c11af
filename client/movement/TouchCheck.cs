/*
 * Asks the event system about one finger at a time: the first touch, a gesture's own finger, or
 * finger 0 even without a touch.
 */
using Engine.UI;
using Engine.Window;

namespace Client.Movement;

/// <summary>Tells whether a touch lies over the interface.</summary>
[Pending("movement")]
public static class TouchCheck
{
    public static bool isOverUI => Input.Touches is [var first, ..] && EventSystem.IsPointerOverUI(first.Finger);

    public static bool IsSwipeOverUI(Gesture gesture) => EventSystem.IsPointerOverUI(gesture.Finger);

    public static bool isOverUIEx => EventSystem.IsPointerOverUI(0);
}
