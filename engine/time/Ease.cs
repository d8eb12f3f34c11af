namespace Engine;

/// <summary>
/// Easing curves, each with the number that content, settings and scripts use: 0 is unset (eases out), 1 is linear. Then follow sine, quad, cubic,
/// quart, quint, expo, circ, elastic, back and bounce, each in the forms in, out and in-out.
/// </summary>
public static class Ease
{
    public const int Unset = 0, Linear = 1;
    public const int InSine = 2, OutSine = 3, InOutSine = 4;
    public const int InQuad = 5, OutQuad = 6, InOutQuad = 7;
    public const int InCubic = 8, OutCubic = 9, InOutCubic = 10;
    public const int InQuart = 11, OutQuart = 12, InOutQuart = 13;
    public const int InQuint = 14, OutQuint = 15, InOutQuint = 16;
    public const int InExpo = 17, OutExpo = 18, InOutExpo = 19;
    public const int InCirc = 20, OutCirc = 21, InOutCirc = 22;
    public const int InElastic = 23, OutElastic = 24, InOutElastic = 25;
    public const int InBack = 26, OutBack = 27, InOutBack = 28;
    public const int InBounce = 29, OutBounce = 30, InOutBounce = 31;

    private const float Overshoot = 1.70158f;

    /// <summary>Returns the progress from 0 to 1 for a time within the duration. Elastic and back curves go beyond this range on the way.</summary>
    public static float Evaluate(int ease, float elapsed, float duration)
        => Evaluate(ease, duration <= 0 ? 1 : elapsed / duration);

    public static float Evaluate(int ease, float t)
    {
        t = Math.Clamp(t, 0, 1);
        if (ease == Linear)
            return t;
        if (ease is < InSine or > InOutBounce)
            return Out(InQuad, t);

        int family = (ease - InSine) / 3 * 3 + InSine;
        return (ease - family) switch
        {
            0 => In(family, t),
            1 => Out(family, t),
            _ => t < 0.5f ? InOutHalf(family, t * 2) / 2 : 1 - InOutHalf(family, 2 - t * 2) / 2,
        };
    }

    private static float Out(int family, float t) => 1 - In(family, 1 - t);

    private static float In(int family, float t) => family switch
    {
        InSine => 1 - MathF.Cos(t * MathF.PI / 2),
        InQuad => t * t,
        InCubic => t * t * t,
        InQuart => t * t * t * t,
        InQuint => t * t * t * t * t,
        InExpo => t <= 0 ? 0 : MathF.Pow(2, 10 * (t - 1)),
        InCirc => 1 - MathF.Sqrt(1 - t * t),
        InElastic => Elastic(t, 0.3f),
        InBack => t * t * ((Overshoot + 1) * t - Overshoot),
        _ => 1 - Bounce(1 - t),
    };

    // In the in-out forms, "back" goes further beyond and "elastic" swings more slowly.
    private static float InOutHalf(int family, float t) => family switch
    {
        InBack => t * t * ((Overshoot * 1.525f + 1) * t - Overshoot * 1.525f),
        InElastic => Elastic(t, 0.45f),
        _ => In(family, t),
    };

    private static float Elastic(float t, float period)
    {
        if (t is <= 0 or >= 1)
            return t <= 0 ? 0 : 1;
        return -MathF.Pow(2, 10 * (t - 1)) * MathF.Sin((t - 1 - period / 4) * (2 * MathF.PI) / period);
    }

    private static float Bounce(float t)
    {
        const float Strength = 7.5625f, Part = 1 / 2.75f;
        return t switch
        {
            < Part => Strength * t * t,
            < 2 * Part => Strength * (t - 1.5f * Part) * (t - 1.5f * Part) + 0.75f,
            < 2.5f * Part => Strength * (t - 2.25f * Part) * (t - 2.25f * Part) + 0.9375f,
            _ => Strength * (t - 2.625f * Part) * (t - 2.625f * Part) + 0.984375f,
        };
    }
}
