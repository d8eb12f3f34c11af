namespace Engine;

/// <summary>Functions for angles in degrees, and the comparison of floating-point numbers.</summary>
public static class Angles
{
    public static float ToDegrees(float radians) => radians * (180 / MathF.PI);

    public static float ToRadians(float degrees) => degrees * (MathF.PI / 180);

    /// <summary>The same angle between 0 and 360 degrees, excluding 360.</summary>
    public static float Positive(float degrees)
    {
        degrees %= 360;
        if (degrees < 0)
            degrees += 360;
        // For a very small negative angle, the addition is rounded to 360.
        return degrees >= 360 ? 0 : degrees;
    }

    /// <summary>The shortest way from one angle to another, above -180 and up to 180 degrees.</summary>
    public static float Delta(float from, float to)
    {
        float delta = Positive(to - from);
        return delta > 180 ? delta - 360 : delta;
    }

    /// <summary>Interpolates between two angles along the shorter way. t is limited to 0 to 1.</summary>
    public static float Lerp(float from, float to, float t) => from + Delta(from, to) * Math.Clamp(t, 0, 1);

    /// <summary>True when two numbers are equal except for rounding errors.</summary>
    public static bool AreClose(float a, float b)
        => MathF.Abs(a - b) < MathF.Max(1e-6f * MathF.Max(MathF.Abs(a), MathF.Abs(b)), 8 * float.Epsilon);
}
