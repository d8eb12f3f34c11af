namespace Sample.World;

/// <summary>Smooth random values on a plane (value noise). The same place always has the same value.</summary>
public static class Noise
{
    /// <summary>
    /// Returns a value from -1 to 1 that changes over a distance of about 1. With a period the pattern repeats, which textures need.
    /// </summary>
    public static float At(float x, float y, int period = 0)
    {
        int left = (int)MathF.Floor(x), low = (int)MathF.Floor(y);
        float u = Smooth(x - left), v = Smooth(y - low);
        float bottom = float.Lerp(Corner(left, low, period), Corner(left + 1, low, period), u);
        float top = float.Lerp(Corner(left, low + 1, period), Corner(left + 1, low + 1, period), u);
        return float.Lerp(bottom, top, v);
    }

    /// <summary>Returns the sum of several layers of noise, each finer and weaker than the one before.</summary>
    public static float Layers(float x, float y, int layers, int period = 0)
    {
        float sum = 0, strength = 0.5f;
        for (int i = 0; i < layers; i++)
        {
            sum += At(x + i * 17, y - i * 31, period) * strength;
            strength *= 0.5f;
            x *= 2;
            y *= 2;
            period *= 2;
        }
        return sum;
    }

    public static float Step(float from, float to, float value) => Smooth(Math.Clamp((value - from) / (to - from), 0, 1));

    private static float Smooth(float t) => t * t * (3 - 2 * t);

    private static float Corner(int x, int y, int period)
    {
        if (period > 0)
        {
            x = (x % period + period) % period;
            y = (y % period + period) % period;
        }
        uint hash = (uint)x * 374761393u + (uint)y * 668265263u;
        hash = (hash ^ hash >> 13) * 1274126177u;
        hash ^= hash >> 16;
        return (hash & 0xFFFFFF) / (float)0x7FFFFF - 1;
    }
}
