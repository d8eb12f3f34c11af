using System.Numerics;
using SkiaSharp;

namespace Engine.Pictures;

/// <summary>The colour or gradient of a shape. The shape can be filled or drawn as a line, with a sharp or soft edge.</summary>
public sealed record Brush
{
    public Color Color { get; init; } = Color.White;

    /// <summary>When above 0, only the outline is drawn, with this width.</summary>
    public float LineWidth { get; init; }

    /// <summary>The width of the soft edge in pixels.</summary>
    public float Softness { get; init; }

    /// <summary>
    /// The colours of a gradient from <see cref="From"/> to <see cref="To"/>. When <see cref="Radial"/> is true, it goes from the centre outwards.
    /// </summary>
    public Color[]? Run { get; init; }
    public Vector2 From { get; init; }
    public Vector2 To { get; init; }
    public bool Radial { get; init; }

    public static implicit operator Brush(Color color) => new() { Color = color };

    public static Brush Line(Color color, float width) => new() { Color = color, LineWidth = width };

    public static Brush Vertical(float top, float bottom, params Color[] colors)
        => new() { Run = colors, From = new Vector2(0, top), To = new Vector2(0, bottom) };

    public static Brush Around(Vector2 centre, float radius, params Color[] colors)
        => new() { Run = colors, From = centre, To = centre + new Vector2(radius, 0), Radial = true };

    internal SKPaint ToPaint()
    {
        var paint = new SKPaint { IsAntialias = true, ColorF = Convert(Color) };
        if (LineWidth > 0)
        {
            paint.Style = SKPaintStyle.Stroke;
            paint.StrokeWidth = LineWidth;
            paint.StrokeCap = SKStrokeCap.Round;
            paint.StrokeJoin = SKStrokeJoin.Round;
        }
        if (Softness > 0)
            paint.MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, Softness / 2);
        if (Run is { Length: > 0 })
            paint.Shader = MakeRun(Array.ConvertAll(Run, c => (SKColor)Convert(c)));
        return paint;
    }

    private SKShader MakeRun(SKColor[] colors)
    {
        var from = new SKPoint(From.X, From.Y);
        return Radial
            ? SKShader.CreateRadialGradient(from, Math.Max(Vector2.Distance(From, To), 0.01f), colors, SKShaderTileMode.Clamp)
            : SKShader.CreateLinearGradient(from, new SKPoint(To.X, To.Y), colors, SKShaderTileMode.Clamp);
    }

    private static SKColorF Convert(Color c) => new(c.R, c.G, c.B, c.A);
}
