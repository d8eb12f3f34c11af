using System.Numerics;
using Engine.Rendering;

namespace Engine.UI;

/// <summary>Chooses a number by dragging a handle, or shows one as a bar.</summary>
public class Slider : Selectable, IDragHandler, IPotentialDragHandler, IMoveHandler
{
    [Authored] public readonly Signal<float> ValueChanged = new();

    [Authored] private float _minValue;
    [Authored] private float _maxValue = 1;
    [Authored] private float _value;
    [Authored] private bool _wholeNumbers;
    [Authored] private SlideDirection _direction;
    [Authored] private RectTransform? _fill;
    [Authored] private RectTransform? _handle;
    private Vector2 _grip;

    public float MinValue
    {
        get => _minValue;
        set
        {
            _minValue = value;
            Set(_value, tell: true);
            Show();
        }
    }

    public float MaxValue
    {
        get => _maxValue;
        set
        {
            _maxValue = value;
            Set(_value, tell: true);
            Show();
        }
    }

    /// <summary>Kept between the smallest and the largest value. Listeners hear of real changes.</summary>
    public virtual float Value
    {
        get => _wholeNumbers ? MathF.Round(_value) : _value;
        set => Set(value, tell: true);
    }

    /// <summary>The value as a part of its range, from 0 to 1.</summary>
    public float NormalizedValue
    {
        get => _maxValue == _minValue ? 0 : Math.Clamp((Value - _minValue) / (_maxValue - _minValue), 0, 1);
        set => Value = _minValue + (_maxValue - _minValue) * value;
    }

    public bool WholeNumbers
    {
        get => _wholeNumbers;
        set
        {
            _wholeNumbers = value;
            Set(_value, tell: true);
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

    /// <summary>Grows with the value; it fills its parent at the largest one.</summary>
    public RectTransform? Fill
    {
        get => _fill.OrNull();
        set
        {
            _fill = value;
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

    public void SetSilently(float value) => Set(value, tell: false);

    private void Set(float value, bool tell)
    {
        value = Math.Clamp(value, MathF.Min(_minValue, _maxValue), MathF.Max(_minValue, _maxValue));
        if (_wholeNumbers)
            value = MathF.Round(value);
        if (_value == value)
            return;
        _value = value;
        Show();
        if (tell)
            ValueChanged.Send(value);
    }

    private void Show()
    {
        int axis = _direction.Axis();
        float part = NormalizedValue;
        bool reversed = _direction.IsReversed();
        if (Fill is { } fill)
        {
            if (fill.Owner.GetComponent<Image>() is { Type: ImageType.Filled } image)
                image.FillAmount = part;
            else
                SetAnchors(fill, axis, reversed ? 1 - part : 0, reversed ? 1 : part);
        }
        if (Handle is { } handle)
            SetAnchors(handle, axis, reversed ? 1 - part : part, reversed ? 1 - part : part);
    }

    private static void SetAnchors(RectTransform rect, int axis, float min, float max)
    {
        Vector2 anchorMin = Vector2.Zero, anchorMax = Vector2.One;
        anchorMin[axis] = min;
        anchorMax[axis] = max;
        rect.AnchorMin = anchorMin;
        rect.AnchorMax = anchorMax;
    }

    public override void OnPointerDown(PointerEvent? e)
    {
        base.OnPointerDown(e);
        if (e == null || !MayDrag(e))
            return;

        _grip = Vector2.Zero;
        if (Handle is { } handle && handle.ContainsScreenPoint(e.PressPosition, e.PressCamera))
        {
            // The handle is held where it was touched.
            if (handle.TryGetLocalPoint(e.PressPosition, e.PressCamera, out var place))
                _grip = place - handle.Rect.Center;
            return;
        }
        MoveTo(e, e.PressCamera);
    }

    public virtual void OnPotentialDrag(PointerEvent? e)
    {
        if (e != null)
            e.UsesDragThreshold = false;
    }

    public virtual void OnDrag(PointerEvent? e)
    {
        if (e != null && MayDrag(e))
            MoveTo(e, e.PressCamera);
    }

    private bool MayDrag(PointerEvent e) => IsActiveAndEnabled && IsInteractable;

    private void MoveTo(PointerEvent e, Camera? camera)
    {
        int axis = _direction.Axis();
        var track = (Handle ?? Fill)?.ParentRect ?? RectTransform;
        if (track.Rect.Size[axis] <= 0 || !track.TryGetLocalPoint(e.Position, camera, out var place))
            return;
        float part = Math.Clamp((place - _grip - track.Rect.Min)[axis] / track.Rect.Size[axis], 0, 1);
        NormalizedValue = _direction.IsReversed() ? 1 - part : part;
    }

    public virtual void OnMove(Vector2 direction)
    {
        int axis = _direction.Axis();
        if (!IsInteractable || direction[axis] == 0)
            return;
        float step = _wholeNumbers ? 1 : (_maxValue - _minValue) * 0.1f;
        Value += direction[axis] * (_direction.IsReversed() ? -step : step);
    }

    protected internal override void OnEnabled()
    {
        base.OnEnabled();
        Show();
    }
}
