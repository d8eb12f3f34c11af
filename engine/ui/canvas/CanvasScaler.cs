using System.Numerics;

namespace Engine.UI;

public enum ScaleMode
{
    /// <summary>One unit has the same number of pixels on every screen.</summary>
    ConstantPixels,

    /// <summary>The interface grows and shrinks with the screen.</summary>
    WithScreen,
}

public enum ScreenMatch
{
    /// <summary>Scales by a mixture of the screen's width and height, set by <see cref="CanvasScaler.Match"/>.</summary>
    WidthOrHeight,

    /// <summary>The canvas is never smaller than the reference resolution.</summary>
    Expand,

    /// <summary>The canvas is never larger than the reference resolution.</summary>
    Shrink,
}

/// <summary>Scales the canvas on its object, so that an interface designed for one screen size fits others.</summary>
public sealed class CanvasScaler : Component
{
    [Authored] private ScaleMode _mode = ScaleMode.WithScreen;
    [Authored] private Vector2 _referenceResolution = new(1280, 720);
    [Authored] private ScreenMatch _screenMatch;
    [Authored] private float _match = 1;
    [Authored] private float _scaleFactor = 1;

    public ScaleMode Mode
    {
        get => _mode;
        set => Set(ref _mode, value);
    }

    /// <summary>The screen size for which the interface was designed.</summary>
    public Vector2 ReferenceResolution
    {
        get => _referenceResolution;
        set => Set(ref _referenceResolution, value);
    }

    public ScreenMatch ScreenMatch
    {
        get => _screenMatch;
        set => Set(ref _screenMatch, value);
    }

    /// <summary>0 scales by the width of the screen, 1 by its height.</summary>
    public float Match
    {
        get => _match;
        set => Set(ref _match, value);
    }

    /// <summary>Pixels per unit for <see cref="ScaleMode.ConstantPixels"/>.</summary>
    public float ScaleFactor
    {
        get => _scaleFactor;
        set => Set(ref _scaleFactor, value);
    }

    private void Set<T>(ref T field, T value)
    {
        field = value;
        if (IsActiveAndEnabled)
            GetComponent<Canvas>()?.Fit();
    }

    internal void Apply(Canvas canvas, Vector2 screen)
    {
        if (IsActiveAndEnabled)
            canvas.ScaleFactor = FindScale(screen);
    }

    private float FindScale(Vector2 screen)
    {
        if (_mode == ScaleMode.ConstantPixels)
            return _scaleFactor;
        var scale = screen / Vector2.Max(_referenceResolution, Vector2.One);
        return _screenMatch switch
        {
            ScreenMatch.Expand => MathF.Min(scale.X, scale.Y),
            ScreenMatch.Shrink => MathF.Max(scale.X, scale.Y),

            // Mixed as powers, so that a side that is twice as long and one that is half as long balance each other.
            _ => MathF.Pow(scale.X, 1 - _match) * MathF.Pow(scale.Y, _match),
        };
    }

    protected internal override void OnEnabled() => GetComponent<Canvas>()?.Fit();
}
