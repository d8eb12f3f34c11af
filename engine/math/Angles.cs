namespace Engine;

/// <summary>Degrees and close-enough numbers.</summary>
public static class Angles
{
    public static float ToDegrees(float radians) => radians * (180 / MathF.PI);

    public static float ToRadians(float degrees) => degrees * (MathF.PI / 180);

    /// <summary>The same direction as an angle from 0 up to 360.</summary>
    public static float Positive(float degrees)
    {
        degrees %= 360;
        if (degrees < 0)
            degrees += 360;
        // A tiny negative angle rounds up to a full turn.
        return degrees >= 360 ? 0 : degrees;
    }

    /// <summary>The shortest way from one angle to another, above −180 and up to 180.</summary>
    public static float Delta(float from, float to)
    {
        float delta = Positive(to - from);
        return delta > 180 ? delta - 360 : delta;
    }

    /// <summary>Between two angles along the shorter way; t is held between 0 and 1.</summary>
    public static float Lerp(float from, float to, float t) => from + Delta(from, to) * Math.Clamp(t, 0, 1);

    /// <summary>Close enough to count as equal for the game.</summary>
    public static bool AreClose(float a, float b)
        => MathF.Abs(a - b) < MathF.Max(1e-6f * MathF.Max(MathF.Abs(a), MathF.Abs(b)), 8 * float.Epsilon);
}
