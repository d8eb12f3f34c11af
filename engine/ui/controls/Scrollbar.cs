using System.Numerics;

namespace Engine.UI;

/// <summary>Shows which part of something larger is in view, and moves it.</summary>
public class Scrollbar : Selectable, IDragHandler, IPotentialDragHandler
{
    [Authored] public readonly Signal<float> ValueChanged = new();

    [Authored] private float _value;
    [Authored] private float _size = 0.2f;
    [Authored] private SlideDirection _direction;
    [Authored] private RectTransform? _handle;
    private float _grip;

    /// <summary>From 0 to 1.</summary>
    public float Value
    {
        get => _value;
        set
        {
            float old = _value;
            SetSilently(value);
            if (_value != old)
                ValueChanged.Send(_value);
        }
    }

    /// <summary>The length of the handle as a part of the bar.</summary>
    public float Size
    {
        get => _size;
        set
        {
            _size = Math.Clamp(value, 0, 1);
            Show();
        }
    }

    public SlideDirection Direction
    {
        get => _direction;
        set
        {
            _direction = value;
            Show();
        }
    }

    public RectTransform? Handle
    {
        get => _handle.OrNull();
        set
        {
            _handle = value;
            Show();
        }
    }

    public void SetSilently(float value)
    {
        _value = Math.Clamp(value, 0, 1);
        Show();
    }

    private void Show()
    {
        if (Handle is not { } handle)
            return;
        int axis = _direction.Axis();
        float start = (_direction.IsReversed() ? 1 - _value : _value) * (1 - _size);
        Vector2 min = Vector2.Zero, max = Vector2.One;
        min[axis] = start;
        max[axis] = start + _size;
        handle.AnchorMin = min;
        handle.AnchorMax = max;
    }

    public override void OnPointerDown(PointerEvent? e)
    {
        base.OnPointerDown(e);
        if (e == null || Handle is not { } handle || !IsInteractable)
            return;
        _grip = 0;
        if (handle.ContainsScreenPoint(e.PressPosition, e.PressCamera) && handle.TryGetLocalPoint(e.PressPosition, e.PressCamera, out var place))
            _grip = (place - handle.Rect.Center)[_direction.Axis()];
        else
            MoveTo(e);
    }

    public virtual void OnPotentialDrag(PointerEvent? e)
    {
        if (e != null)
            e.UsesDragThreshold = false;
    }

    public virtual void OnDrag(PointerEvent? e)
    {
        if (e != null && IsActiveAndEnabled && IsInteractable)
            MoveTo(e);
    }

    private void MoveTo(PointerEvent e)
    {
        int axis = _direction.Axis();
        if (Handle?.ParentRect is not { } track || !track.TryGetLocalPoint(e.Position, e.PressCamera, out var place))
            return;
        float length = track.Rect.Size[axis];
        float way = length * (1 - _size);
        if (way <= 0)
            return;
        float part = Math.Clamp((place[axis] - _grip - track.Rect.Min[axis] - length * _size * 0.5f) / way, 0, 1);
        Value = _direction.IsReversed() ? 1 - part : part;
    }

    protected internal override void OnEnabled()
    {
        base.OnEnabled();
        Show();
    }
}
