using System.Numerics;
using SkiaSharp;

namespace Engine.Pictures;

/// <summary>Draws shapes into a new picture. Positions are in pixels from the upper left.</summary>
public sealed class Painter : IDisposable
{
    private readonly SKSurface _surface;
    private readonly int _width, _height;

    public Painter(int width, int height)
    {
        _width = width;
        _height = height;
        _surface = SKSurface.Create(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        Canvas.Clear(SKColors.Transparent);
    }

    private SKCanvas Canvas => _surface.Canvas;

    public Painter Draw(Shape shape, Brush brush)
    {
        using var paint = brush.ToPaint();
        Canvas.DrawPath(shape.Path, paint);
        return this;
    }

    /// <summary>
    /// Moves, rotates and scales everything that is drawn until the returned object is disposed. With a clip shape, only the part inside it is drawn.
    /// </summary>
    public IDisposable Within(Shape? clip = null, Vector2 move = default, float degrees = 0, float scale = 1)
    {
        int depth = Canvas.Save();
        Canvas.Translate(move.X, move.Y);
        Canvas.RotateDegrees(degrees);
        Canvas.Scale(scale);
        if (clip != null)
            Canvas.ClipPath(clip.Path, antialias: true);
        return new Restore(Canvas, depth);
    }

    public Picture ToPicture()
    {
        var picture = new Picture(_width, _height);
        unsafe
        {
            fixed (Color32* pixels = picture.Pixels)
                _surface.ReadPixels(Picture.Info(_width, _height), (nint)pixels, _width * 4, 0, 0);
        }
        return picture;
    }

    public void Dispose() => _surface.Dispose();

    private sealed class Restore(SKCanvas canvas, int depth) : IDisposable
    {
        public void Dispose() => canvas.RestoreToCount(depth);
    }
}
