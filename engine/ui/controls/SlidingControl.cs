using System.Numerics;

namespace Engine.UI;

/// <summary>Base of controls with a handle that can be dragged along a track.</summary>
public abstract class SlidingControl : Selectable, IDragHandler, IPotentialDragHandler
{
    [Authored] private SlideDirection _direction;
    [Authored] private RectTransform? _handle;
    private float _grip;

    /// <summary>The direction in which the handle moves when the value grows.</summary>
    public SlideDirection Direction
    {
        get => _direction;
        set
        {
            _direction = value;
            Show();
        }
    }

    /// <summary>The handle. It moves within its parent.</summary>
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

    /// <summary>The length of the handle, as a part of the track.</summary>
    private protected virtual float HandleSize => 0;

    /// <summary>Places the handle and other parts according to the value.</summary>
    private protected abstract void Show();

    /// <summary>Called when the user has moved the handle. The position is from 0 to 1.</summary>
    private protected abstract void MoveTo(float part);

    /// <summary>Stretches a part of the control between two positions on the track, each from 0 to 1.</summary>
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

        // The handle keeps its distance from the finger while it is dragged.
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
