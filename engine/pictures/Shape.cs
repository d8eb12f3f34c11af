/*
 * Collects drawing steps in one Skia path builder and turns them into a path when Path is first
 * read. The factories return a shape that can still be extended, and the step methods return the
 * same shape so that calls can be chained.
 */
using System.Numerics;
using SkiaSharp;

namespace Engine.Pictures;

/// <summary>A shape that can be filled or drawn as a line. Positions are in pixels from the upper left.</summary>
public sealed class Shape
{
    private readonly SKPathBuilder _path = new();
    private SKPath? _finished;

    /// <summary>
    /// The snapshot is kept, so reading this repeatedly without new steps builds the path once.
    /// </summary>
    internal SKPath Path => _finished ??= _path.Snapshot();

    public static Shape Rectangle(float x, float y, float width, float height, float radius = 0)
    {
        var shape = new Shape();
        var area = SKRect.Create(x, y, width, height);
        // A radius of zero or less gives square corners.
        if (radius > 0)
            shape._path.AddRoundRect(new SKRoundRect(area, radius));
        else
            shape._path.AddRect(area);
        return shape;
    }

    public static Shape Ellipse(float centreX, float centreY, float radiusX, float radiusY)
    {
        var shape = new Shape();
        // Skia takes edges, not a centre: centre 10 with radius 4 spans 6 to 14.
        shape._path.AddOval(new SKRect(centreX - radiusX, centreY - radiusY, centreX + radiusX, centreY + radiusY));
        return shape;
    }

    public static Shape Circle(float centreX, float centreY, float radius) => Ellipse(centreX, centreY, radius, radius);

    public static Shape Polygon(params ReadOnlySpan<Vector2> corners)
    {
        var shape = new Shape();
        // The first corner only sets the start. Without corners the loop adds nothing.
        for (int i = 0; i < corners.Length; i++)
        {
            if (i == 0)
                shape.MoveTo(corners[i].X, corners[i].Y);
            else
                shape.LineTo(corners[i].X, corners[i].Y);
        }
        return shape.Close();
    }

    public Shape MoveTo(float x, float y) => Add(p => p.MoveTo(x, y));

    public Shape LineTo(float x, float y) => Add(p => p.LineTo(x, y));

    public Shape CurveTo(float controlX, float controlY, float x, float y) => Add(p => p.QuadTo(controlX, controlY, x, y));

    public Shape CurveTo(float controlX1, float controlY1, float controlX2, float controlY2, float x, float y)
        => Add(p => p.CubicTo(controlX1, controlY1, controlX2, controlY2, x, y));

    public Shape Close() => Add(p => p.Close());

    private Shape Add(Action<SKPathBuilder> step)
    {
        step(_path);
        // A snapshot doesn't follow later steps, so it must be dropped here or Path would return
        // the old outline.
        _finished = null;
        return this;
    }
}
