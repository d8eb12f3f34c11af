using System.Diagnostics;

namespace Engine;

/// <summary>The clocks of the game, in seconds. The frame loop moves them; all but the real one stand still within a frame.</summary>
public static class Time
{
    /// <summary>A frame that took longer counts as this long for the game, so that nothing jumps after a stall.</summary>
    public const float LongestFrame = 1 / 3f;

    // With a step of 0 a frame would run fixed steps for ever.
    private const double ShortestStep = 0.001;

    private static readonly long s_start = Stopwatch.GetTimestamp();

    /// <summary>The game's own time. Slows down and stands still with <see cref="TimeScale"/>.</summary>
    public static double Now { get; private set; }

    /// <summary>What the last frame added to <see cref="Now"/>. Within a fixed step: the length of the step.</summary>
    public static float Delta { get; private set; }

    /// <summary>Like <see cref="Delta"/>, without the jitter of single frames.</summary>
    public static float SmoothDelta { get; private set; }

    public static double UnscaledNow { get; private set; }

    public static float UnscaledDelta { get; private set; }

    /// <summary>Moves on within a frame too.</summary>
    public static double RealSinceStart => Stopwatch.GetElapsedTime(s_start).TotalSeconds;

    /// <summary>The length of one fixed step.</summary>
    public static double FixedStep
    {
        get;
        set => field = value > ShortestStep ? value : ShortestStep;
    } = 0.02;

    public static double FixedNow { get; private set; }

    /// <summary>Above 0 from the first frame on, one more each frame.</summary>
    public static long Frame { get; private set; } = 1;

    internal static void BeginFrame(double elapsed)
    {
        Frame++;
        UnscaledDelta = (float)elapsed;
        UnscaledNow += elapsed;
        Delta = (float)Math.Min(elapsed, LongestFrame) * TimeScale.Current;
        Now += Delta;
        SmoothDelta = SmoothDelta == 0 ? Delta : SmoothDelta + (Delta - SmoothDelta) * 0.2f;
    }

    /// <summary>Whether game time has run ahead of the fixed steps. Then the clocks show the step until <see cref="EndFixedSteps"/>.</summary>
    internal static bool TryBeginFixedStep()
    {
        if (FixedNow + FixedStep > Now)
            return false;
        FixedNow += FixedStep;
        Delta = (float)FixedStep;
        return true;
    }

    internal static void EndFixedSteps(float frameDelta) => Delta = frameDelta;
}
