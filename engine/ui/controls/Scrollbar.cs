namespace Engine.UI;

/// <summary>Shows which part of a larger content is visible. Moving its handle scrolls the content.</summary>
public class Scrollbar : SlidingControl
{
    [Authored] public readonly Signal<float> ValueChanged = new();

    [Authored] private float _value;
    [Authored] private float _size = 0.2f;

    /// <summary>From 0 to 1. <see cref="ValueChanged"/> is only sent when the value really changes.</summary>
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

    /// <summary>The length of the handle, as a part of the bar.</summary>
    public float Size
    {
        get => _size;
        set
        {
            _size = Math.Clamp(value, 0, 1);
            Show();
        }
    }

    public void SetSilently(float value)
    {
        _value = Math.Clamp(value, 0, 1);
        Show();
    }

    private protected override float HandleSize => _size;

    private protected override void MoveTo(float part) => Value = part;

    private protected override void Show()
    {
        float start = _value * (1 - _size);
        if (Handle is { } handle)
            Place(handle, start, start + _size);
    }
}
