using System.Numerics;
using Engine.Rendering;

namespace Engine.UI;

/// <summary>
/// The state of one finger or the mouse. Handlers get the same object during a whole press and may keep it. They can also be called with null.
/// </summary>
public sealed class PointerEvent
{
    internal readonly List<SceneObject> Hovered = [];

    /// <summary>The number of the finger. The mouse is usually 0.</summary>
    public int PointerId { get; internal set; }

    /// <summary>In screen pixels from the lower left corner.</summary>
    public Vector2 Position { get; set; }

    /// <summary>Where the current press began.</summary>
    public Vector2 PressPosition { get; set; }

    /// <summary>How far the pointer has moved since the last update.</summary>
    public Vector2 Delta { get; set; }

    /// <summary>How many steps the mouse wheel has turned.</summary>
    public Vector2 ScrollDelta { get; set; }

    /// <summary>When the current press began, in <see cref="Time.UnscaledNow"/>.</summary>
    public double ClickTime { get; set; }

    /// <summary>1 for a single click, 2 for a second one on the same object within a short time.</summary>
    public int ClickCount { get; set; }

    /// <summary>The element under the pointer now.</summary>
    public RayHit CurrentHit { get; internal set; }

    /// <summary>The element that was under the pointer when the press began.</summary>
    public RayHit PressHit { get; internal set; }

    /// <summary>The camera that shows the pressed object. Null for an overlay.</summary>
    public Camera? PressCamera => PressHit.Camera.OrNull();

    /// <summary>The camera that shows the object under the pointer now.</summary>
    public Camera? HitCamera => CurrentHit.Camera.OrNull();

    /// <summary>The object under the pointer.</summary>
    public SceneObject? Entered { get; internal set; }

    /// <summary>The object that handles the press.</summary>
    public SceneObject? Pressed { get; set; }

    /// <summary>True while <see cref="Pressed"/> has not been told yet that the pointer was released.</summary>
    internal bool IsHolding { get; set; }

    /// <summary>The object that handles drags. It is already set before a drag begins.</summary>
    public SceneObject? Dragged { get; set; }

    public bool IsDragging { get; set; }

    /// <summary>True while releasing the pointer can still count as a click.</summary>
    public bool MayClick { get; set; }

    /// <summary>
    /// True when the press was interrupted, for example because the window lost the focus. Handlers should then not finish what the press began.
    /// </summary>
    public bool IsCancelled { get; internal set; }

    /// <summary>When false, a drag begins with the first movement.</summary>
    public bool UsesDragThreshold { get; set; } = true;

    /// <summary>Creates the event that the same pointer uses after this press.</summary>
    internal PointerEvent Next()
    {
        var next = new PointerEvent
        {
            PointerId = PointerId,
            Position = Position,
            PressPosition = PressPosition,
            CurrentHit = CurrentHit,
            PressHit = PressHit,
            Entered = Entered,
            ClickCount = ClickCount,
            ClickTime = ClickTime,
        };
        next.Hovered.AddRange(Hovered);
        return next;
    }
}
