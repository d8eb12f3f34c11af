using System.Numerics;

namespace Client.UI;

/// <summary>The calculations that stages and portraits share for placing a camera so that a model fills the picture. Angles are in degrees.</summary>
internal static class CameraFit
{
    private const float LeastCloseness = 0.01f;

    /// <summary>Which part of the picture a model fills. Tall models fill more of it than small ones.</summary>
    public static float Closeness(float height, float minHeight, float maxHeight, float minScale, float maxScale)
    {
        float ratio = maxHeight == minHeight ? 0
            : Math.Max(Math.Min(minScale + (maxScale - minScale) * (height - minHeight) / (maxHeight - minHeight), maxScale), minScale);
        return ratio > 0 ? ratio : Math.Max(LeastCloseness, minScale);
    }

    /// <summary>
    /// The extent that must fit into the picture, by height or by width; the distance from which it does; and the radius that was used.
    /// </summary>
    public static (float Extent, float Distance, float Radius) Frame(float fieldOfView, float radius, float height)
    {
        float half = fieldOfView / 2;
        float width = 2 * radius * Cos(half);
        if (radius != 0 && width > height)
            return (width, Sin(half) == 0 ? radius : radius / Sin(half), radius);
        float depth = radius == 0 ? height / 2 : radius;
        return (height, depth + height / 2 / (Tan(half) == 0 ? 1 : Tan(half)), depth);
    }

    public static float CenterOffset(float extent, float centerDeltaHeight) => centerDeltaHeight == 0.5f ? 0 : extent / 2 / (0.5f - centerDeltaHeight);

    /// <summary>Raises a camera according to its pitch.</summary>
    public static Vector3 Pitched(Vector3 place, float pitch, float radius)
        => place with { Y = place.Y + float.Hypot(place.X, place.Z) * Tan(pitch) - radius * Sin(pitch) };

    public static float Sin(float degrees) => (float)Math.Sin(double.DegreesToRadians(degrees));

    public static float Cos(float degrees) => (float)Math.Cos(double.DegreesToRadians(degrees));

    private static float Tan(float degrees) => (float)Math.Tan(double.DegreesToRadians(degrees));
}
