using System.Numerics;
using Engine.UI;

namespace Client.UI;

/// <summary>
/// The behaviour that all joysticks of the interface share: the base moves under the finger, the knob follows the finger up to a certain distance,
/// and a marker shows the direction. The owner of the stick decides what it controls.
/// </summary>
/// <param name="stickBase">Null for a stick whose base does not move.</param>
/// <param name="reach">How far the knob can be moved from the centre, in units of the interface.</param>
public sealed class ThumbStick(SceneObject? stickBase, SceneObject? knob, float reach)
{
    private readonly Vector2 m_BaseRest = PlaceOf(stickBase), m_KnobRest = PlaceOf(knob);
    private DragHold m_Drag;

    public Action? Begun { get; init; }

    /// <summary>Called for each movement of the finger, after the knob has moved.</summary>
    public Action? Moved { get; init; }

    public Action? Ended { get; init; }

    /// <summary>Points in the direction of the drag. It is only visible during one.</summary>
    public SceneObject? Marker { get; init; }

    /// <summary>The part that is moved under the finger when the drag begins.</summary>
    public SceneObject? Grip { get; init; } = knob ?? stickBase;

    /// <summary>The knob only moves sideways. When the finger goes beyond the reach, the base follows it.</summary>
    public bool IsSlider { get; init; }

    /// <summary>Only vertical movement counts.</summary>
    public bool IsUpright { get; init; }

    public bool IsHeld => m_Drag.IsHeld;

    /// <summary>The movement of the finger since the drag began, in interface units. For a slider it is limited to the reach.</summary>
    public Vector2 Travel { get; private set; }

    /// <summary>Makes the stick react to drags on this object.</summary>
    public void ListenTo(SceneObject? part)
    {
        if (part.Listener() is not { } listener)
            return;
        listener.onBeginDrag.Add(Begin);
        listener.onDrag.Add(Drag);
        listener.onEndDrag.Add(End);
    }

    /// <summary>Ends the drag, whoever holds the stick.</summary>
    public void LetGo() => End(null);

    private static Vector2 PlaceOf(SceneObject? part) => part.OrNull()?.Transform.AnchoredPlace.XY() ?? default;

    private static void Place(SceneObject? part, Vector2 place) => part.OrNull()?.Transform.AnchoredPlace = new Vector3(place, 0);

    private void Begin(PointerEvent? e)
    {
        if (e == null || !m_Drag.Begin(e))
            return;
        Travel = Vector2.Zero;
        if (stickBase.OrNull()?.Transform is { } moved && Grip.IsAlive() && UIPointer.TryGetWorldPoint(e.PressPosition, moved, out var press))
            moved.Position += (press - Grip.Transform.Position).WithZ(0);
        Marker.OrNull()?.SetActive(true);
        Begun?.Invoke();
    }

    private void Drag(PointerEvent? e)
    {
        if (e == null || !knob.IsAlive() || !m_Drag.Has(e) || AutoUIScale.s_UIScreenScale <= 0)
            return;
        Travel += e.Delta * AutoUIScale.s_UIScreenScale * (IsUpright ? Vector2.UnitY : Vector2.One);
        Marker.OrNull()?.Transform.LocalRotation = Rotations.FromEuler(0, 0, -Angles.ToDegrees(MathF.Atan2(Travel.X, Travel.Y)));
        var within = Travel.ClampLength(reach);
        if (IsSlider)
        {
            Place(stickBase, PlaceOf(stickBase) + Travel - within);
            Travel = within;
            within.Y = 0;
        }

        Place(knob, m_KnobRest + within);
        Moved?.Invoke();
    }

    private void End(PointerEvent? e)
    {
        if (!m_Drag.End(e))
            return;
        Travel = Vector2.Zero;
        Place(knob, m_KnobRest);
        Place(stickBase, m_BaseRest);
        Marker.OrNull()?.SetActive(false);
        Ended?.Invoke();
    }
}
