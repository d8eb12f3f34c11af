using System.Numerics;

namespace Engine.Rendering;

/// <summary>
/// From colours as they look on the screen (sRGB) to amounts of light (linear). Everything that people choose (pictures, material colours,
/// interface) is given as it looks; the shaders of the world turn it into light, and the last step of a picture turns it back. Interface colours
/// are never touched.
/// </summary>
public static class Colors
{
    public static Vector3 ToLinear(Color color) => new(ToLinear(color.R), ToLinear(color.G), ToLinear(color.B));

    public static float ToLinear(float part) => part <= 0.04045f ? part / 12.92f : MathF.Pow((part + 0.055f) / 1.055f, 2.4f);
}
