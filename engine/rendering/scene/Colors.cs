using System.Numerics;

namespace Engine.Rendering;

/// <summary>
/// Converts colours as they look on the screen (sRGB) to linear amounts of light. All colours that people choose (textures, materials, interface) are
/// given as they look. The shaders of the world convert them to light, and the last step of drawing converts the picture back. Colours of the
/// interface are never converted.
/// </summary>
public static class Colors
{
    public static Vector3 ToLinear(Color color) => new(ToLinear(color.R), ToLinear(color.G), ToLinear(color.B));

    public static float ToLinear(float part) => part <= 0.04045f ? part / 12.92f : MathF.Pow((part + 0.055f) / 1.055f, 2.4f);
}
