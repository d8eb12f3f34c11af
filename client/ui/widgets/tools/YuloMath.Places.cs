using System.Numerics;
using Engine.Rendering;

namespace Client.UI;

/// <summary>Calculations with rectangles, screen distances and positions.</summary>
public static partial class YuloMath
{
    /// <summary>Converts a rectangle in pixels, measured from the upper left, to texture coordinates, measured from the lower left.</summary>
    public static Rect ConvertToTexCoords(Rect rect, int width, int height)
    {
        if (width == 0 || height == 0)
            return rect;
        return Rect.FromMinMax(new(rect.X / width, 1 - rect.YMax / height), new(rect.XMax / width, 1 - rect.Y / height));
    }

    public static Rect ConvertToPixels(Rect rect, int width, int height, bool round)
    {
        var pixels = Rect.FromMinMax(new(rect.X * width, (1 - rect.YMax) * height), new(rect.XMax * width, (1 - rect.Y) * height));
        return round ? MakePixelPerfect(pixels) : pixels;
    }

    public static Rect MakePixelPerfect(Rect rect) =>
        Rect.FromMinMax(new(Round(rect.X), Round(rect.Y)), new(Round(rect.XMax), Round(rect.YMax)));

    /// <summary>The same for a rectangle in texture coordinates.</summary>
    public static Rect MakePixelPerfect(Rect rect, int width, int height) => ConvertToTexCoords(ConvertToPixels(rect, width, height, round: true), width, height);

    /// <summary>
    /// The movement that brings a rectangle into an area. When the rectangle is larger than the area, the area is enlarged on both sides first.
    /// </summary>
    public static Vector2 ConstrainRect(Vector2 minRect, Vector2 maxRect, Vector2 minArea, Vector2 maxArea)
    {
        var excess = Vector2.Max(maxRect - minRect - (maxArea - minArea), Vector2.Zero);
        return Vector2.Max(minArea - excess - minRect, Vector2.Zero) - Vector2.Max(maxRect - maxArea - excess, Vector2.Zero);
    }

    /// <summary>Returns 0 when the point is inside the four corners, otherwise the distance to the nearest edge.</summary>
    public static float DistanceToRectangle(Vector2[] screenPoints, Vector2 mousePos)
    {
        float nearest = float.MaxValue;
        for (int i = 0, before = 3; i < 4; before = i++)
            nearest = MathF.Min(nearest, DistancePointToLineSegment(mousePos, screenPoints[i], screenPoints[before]));
        return IsInside(screenPoints.AsSpan(0, 4), mousePos) ? 0 : nearest;
    }

    public static bool IsInside(ReadOnlySpan<Vector2> polygon, Vector2 point)
    {
        bool isInside = false;
        for (int i = 0, before = polygon.Length - 1; i < polygon.Length; before = i++)
        {
            var (a, b) = (polygon[i], polygon[before]);
            if (a.Y > point.Y != b.Y > point.Y && point.X < (b.X - a.X) * (point.Y - a.Y) / (b.Y - a.Y) + a.X)
                isInside = !isInside;
        }
        return isInside;
    }

    public static float DistanceToRectangle(Vector3[] worldPoints, Vector2 mousePos, Camera cam) =>
        DistanceToRectangle(Array.ConvertAll(worldPoints, point => cam.WorldToScreen(point).XY()), mousePos);

    /// <summary>Converts a height in pixels of this screen to that on a screen with 96 dots per inch, rounded up to an even number.</summary>
    public static int AdjustByDPI(float height)
    {
        const float PlainDotsPerInch = 96;
        int pixels = Round(height * PlainDotsPerInch / Engine.Window.Display.DotsPerInch);
        return pixels % 2 == 0 ? pixels : pixels + 1;
    }

    /// <summary>Converts a world position to an interface position, in the space of the element's parent.</summary>
    public static Vector3 WorldToLocalPoint(Vector3 worldPos, Camera worldCam, Camera uiCam, Transform? relativeTo)
    {
        var place = uiCam.ViewportToWorld(worldCam.WorldToViewport(worldPos));
        return relativeTo.OrNull()?.Parent is { } parent ? parent.InverseTransformPoint(place) : place;
    }

    /// <summary>Moves an element over a world position. Its depth doesn't change.</summary>
    public static void OverlayPosition(Transform trans, Vector3 worldPos, Camera worldCam, Camera myCam) =>
        trans.LocalPosition = WorldToLocalPoint(worldPos, worldCam, myCam, trans).WithZ(trans.LocalPosition.Z);

    private static float DistancePointToLineSegment(Vector2 point, Vector2 a, Vector2 b)
    {
        float length = Vector2.DistanceSquared(a, b);
        float part = length == 0 ? 0 : Math.Clamp(Vector2.Dot(point - a, b - a) / length, 0, 1);
        return Vector2.Distance(point, Vector2.Lerp(a, b, part));
    }
}
