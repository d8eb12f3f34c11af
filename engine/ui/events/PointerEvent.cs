using System.Numerics;
using Engine.Rendering;

namespace Engine.UI;

/// <summary>What one finger or the mouse is doing. Handlers get the same object for a whole press and may keep it; they may also be called without one.</summary>
public sealed class PointerEvent
{
    internal readonly List<SceneObject> Hovered = [];

    /// <summary>The number of the finger; the mouse is 0 as a rule.</summary>
    public int PointerId { get; internal set; }

    /// <summary>Pixels of the screen from the lower left corner.</summary>
    public Vector2 Position { get; set; }

    /// <summary>Where the present press went down.</summary>
    public Vector2 PressPosition { get; set; }

    /// <summary>Movement since the last step.</summary>
    public Vector2 Delta { get; set; }

    /// <summary>Notches of the wheel.</summary>
    public Vector2 ScrollDelta { get; set; }

    /// <summary>When the present press went down, on the clock that never slows (<see cref="Time.UnscaledNow"/>).</summary>
    public double ClickTime { get; set; }

    /// <summary>1 for a single click, 2 for the second within a short time at the same object.</summary>
    public int ClickCount { get; set; }

    /// <summary>What lies under the pointer now.</summary>
    public RayHit CurrentHit { get; internal set; }

    /// <summary>What lay under the pointer when it went down.</summary>
    public RayHit PressHit { get; internal set; }

    /// <summary>The camera through which the press met its object; null on an overlay.</summary>
    public Camera? PressCamera => PressHit.Camera.OrNull();

    /// <summary>The camera through which the pointer meets what lies under it now.</summary>
    public Camera? HitCamera => CurrentHit.Camera.OrNull();

    /// <summary>The object under the pointer.</summary>
    public SceneObject? Entered { get; internal set; }

    /// <summary>The object that took the press.</summary>
    public SceneObject? Pressed { get; set; }

    /// <summary>Whether <see cref="Pressed"/> will still be told of the release.</summary>
    internal bool IsHolding { get; set; }

    /// <summary>The object that a drag belongs to, already before it begins.</summary>
    public SceneObject? Dragged { get; set; }

    public bool IsDragging { get; set; }

    /// <summary>Whether the release can still be a click.</summary>
    public bool MayClick { get; set; }

    /// <summary>The press did not end by itself but was taken away, as when the window lost the focus. What it began is not meant any more.</summary>
    public bool IsCancelled { get; internal set; }

    /// <summary>Off lets a drag begin with the first movement.</summary>
    public bool UsesDragThreshold { get; set; } = true;

    /// <summary>For what the same pointer does after this press.</summary>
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
