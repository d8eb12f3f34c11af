using System.Numerics;
using Engine.UI;
using Engine.Window;

namespace Client.Movement;

/// <summary>Tells whether a finger or the mouse lies over the interface.</summary>
public static class TouchCheck
{
    private static readonly List<RayHit> s_Hits = [];

    /// <summary>The first finger; without one, the mouse.</summary>
    public static bool isOverUI => Input.Touches is [var first, ..] ? IsOverUI(first) : EventSystem.IsPointerOverUI();

    /// <summary>
    /// Whether a click at the pointer is meant for the world. It isn't while building: there it moves buildings, and the hidden player
    /// would set off as soon as the mode ends. Nor is it in free look, where nobody sees where the pointer is.
    /// </summary>
    public static bool IsOverWorld => !Cursor.IsLocked && !HomelandBuildModeManager.GetInstance().m_IsBuildMode && !isOverUI;

    /// <summary>Whether a press that begins now is meant for the world. Clicks that follow quickly on one that closed a panel there aren't.</summary>
    public static bool IsPressOnWorld => !isOverUI && !EventSystem.IsStray(Input.MousePosition);

    /// <summary>The first finger holds something of the interface, wherever it has gone since.</summary>
    public static bool HoldsUI => Input.Touches is [var first, ..] && EventSystem.IsFingerOnControl(first.Finger);

    /// <summary>Casts anew at the mouse's place.</summary>
    public static bool isOverUIEx => HitsUI(Input.MousePosition);

    public static bool IsSwipeOverUI(Gesture gesture) => EventSystem.IsPointerOverUI(gesture.Finger);

    // The event system has forgotten a finger in the frame in which it lifts.
    private static bool IsOverUI(in Touch touch) => touch.IsOver ? HitsUI(touch.Position) : EventSystem.IsPointerOverUI(touch.Finger);

    private static bool HitsUI(Vector2 place)
    {
        EventSystem.RaycastAll(place, s_Hits);
        bool isHit = s_Hits is [{ Object.Transform: RectTransform }, ..];
        s_Hits.Clear();
        return isHit;
    }
}
