using System.Numerics;

namespace Engine.UI;

/// <summary>Base of controls with a handle that the pointer moves along a track.</summary>
public abstract class SlidingControl : Selectable, IDragHandler, IPotentialDragHandler
{
    [Authored] private SlideDirection _direction;
    [Authored] private RectTransform? _handle;
    private float _grip;

    /// <summary>The way in which the value grows.</summary>
    public SlideDirection Direction
    {
        get => _direction;
        set
        {
            _direction = value;
            Show();
        }
    }

    /// <summary>Moves along its parent with the value.</summary>
    public RectTransform? Handle
    {
        get => _handle.OrNull();
        set
        {
            _handle = value;
            Show();
        }
    }

    /// <summary>The rectangle along which the handle moves.</summary>
    private protected virtual RectTransform? Track => Handle?.ParentRect;

    /// <summary>The part of the track that the handle covers.</summary>
    private protected virtual float HandleSize => 0;

    /// <summary>Puts the parts where the value wants them.</summary>
    private protected abstract void Show();

    /// <summary>The handle was moved to a part of its way, from 0 to 1.</summary>
    private protected abstract void MoveTo(float part);

    /// <summary>Stretches a part between two places of the track, in fractions of it.</summary>
    private protected void Place(RectTransform rect, float from, float to)
    {
        if (_direction.IsReversed())
            (from, to) = (1 - to, 1 - from);
        int axis = _direction.Axis();
        Vector2 min = Vector2.Zero, max = Vector2.One;
        min[axis] = from;
        max[axis] = to;
        rect.AnchorMin = min;
        rect.AnchorMax = max;
    }

    public override void OnPointerDown(PointerEvent? e)
    {
        base.OnPointerDown(e);
        if (e == null || !IsActiveAndEnabled || !IsInteractable)
            return;

        // The handle is held where it was touched.
        _grip = 0;
        if (Handle is { } handle && handle.ContainsScreenPoint(e.PressPosition, e.PressCamera) && handle.TryGetLocalPoint(e.PressPosition, e.PressCamera, out var place))
            _grip = (place - handle.Rect.Center)[_direction.Axis()];
        else
            Follow(e);
    }

    public virtual void OnPotentialDrag(PointerEvent? e)
    {
        if (e != null)
            e.UsesDragThreshold = false;
    }

    public virtual void OnDrag(PointerEvent? e)
    {
        if (e != null && IsActiveAndEnabled && IsInteractable)
            Follow(e);
    }

    private void Follow(PointerEvent e)
    {
        int axis = _direction.Axis();
        if (Track is not { } track || !track.TryGetLocalPoint(e.Position, e.PressCamera, out var place))
            return;
        float length = track.Rect.Size[axis];
        float way = length * (1 - HandleSize);
        if (way <= 0)
            return;
        float part = Math.Clamp((place[axis] - _grip - track.Rect.Min[axis] - length * HandleSize * 0.5f) / way, 0, 1);
        MoveTo(_direction.IsReversed() ? 1 - part : part);
    }

    protected internal override void OnEnabled()
    {
        base.OnEnabled();
        Show();
    }
}
