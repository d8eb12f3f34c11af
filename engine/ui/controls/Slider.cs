using System.Numerics;

namespace Engine.UI;

/// <summary>A control for choosing a number by dragging a handle. It can also show a number as a bar.</summary>
public class Slider : SlidingControl, IMoveHandler
{
    [Authored] public readonly Signal<float> ValueChanged = new();

    [Authored] private float _minValue;
    [Authored] private float _maxValue = 1;
    [Authored] private float _value;
    [Authored] private bool _wholeNumbers;
    [Authored] private RectTransform? _fill;

    public float MinValue { get => _minValue; set => SetRange(ref _minValue, value); }

    public float MaxValue { get => _maxValue; set => SetRange(ref _maxValue, value); }

    public bool WholeNumbers { get => _wholeNumbers; set => SetRange(ref _wholeNumbers, value); }

    /// <summary>
    /// Limited to the range from <see cref="MinValue"/> to <see cref="MaxValue"/>. <see cref="ValueChanged"/> is only sent when it really changes.
    /// </summary>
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

    /// <summary>The bar that grows with the value. At the greatest value it fills its parent.</summary>
    public RectTransform? Fill
    {
        get => _fill.OrNull();
        set
        {
            _fill = value;
            Show();
        }
    }

    public void SetSilently(float value) => Set(value, tell: false);

    private void SetRange<T>(ref T field, T value)
    {
        field = value;
        Set(_value, tell: true);
        Show();
    }

    private void Set(float value, bool tell)
    {
        // Callers often divide a number by its maximum. If both are 0 the result is NaN, and the bar is shown empty.
        value = float.IsNaN(value) ? _minValue : Math.Clamp(value, MathF.Min(_minValue, _maxValue), MathF.Max(_minValue, _maxValue));
        if (_wholeNumbers)
            value = MathF.Round(value);
        if (_value == value)
            return;
        _value = value;
        Show();
        if (tell)
            ValueChanged.Send(value);
    }

    private protected override RectTransform Track => (Handle ?? Fill)?.ParentRect ?? RectTransform;

    private protected override void MoveTo(float part) => NormalizedValue = part;

    private protected override void Show()
    {
        float part = NormalizedValue;
        if (Handle is { } handle)
            Place(handle, part, part);
        if (Fill is not { } fill)
            return;
        if (fill.Owner.GetComponent<Image>() is { Type: ImageType.Filled } image)
            image.FillAmount = part;
        else
            Place(fill, 0, part);
    }

    public virtual void OnMove(Vector2 direction)
    {
        float way = direction[Direction.Axis()];
        if (!IsInteractable || way == 0)
            return;
        float step = _wholeNumbers ? 1 : (_maxValue - _minValue) * 0.1f;
        Value += way * (Direction.IsReversed() ? -step : step);
    }
}
