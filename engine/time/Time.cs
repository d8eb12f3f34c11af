namespace Engine;

/// <summary>The clocks of the game, in seconds. They change only between frames, except <see cref="RealSinceStart"/>.</summary>
public static class Time
{
    /// <summary>Game time never advances more than this in one frame, so that nothing jumps after a delay.</summary>
    public const float LongestFrame = 1 / 3f;

    // With a step of 0, a frame would run fixed steps without end.
    private const double ShortestStep = 0.001;

    private static readonly double s_start = SteadyClock.Now;

    /// <summary>The game time. <see cref="TimeScale"/> can slow it down or stop it.</summary>
    public static double Now { get; private set; }

    /// <summary>By how much the last frame advanced <see cref="Now"/>. Within a fixed step, the length of that step.</summary>
    public static float Delta { get; private set; }

    /// <summary>Like <see cref="Delta"/>, but averaged over several frames.</summary>
    public static float SmoothDelta { get; private set; }

    public static double UnscaledNow { get; private set; }

    public static float UnscaledDelta { get; private set; }

    /// <summary>Also advances within a frame, and while the machine sleeps.</summary>
    public static double RealSinceStart => SteadyClock.Now - s_start;

    /// <summary>The length of a fixed step.</summary>
    public static double FixedStep
    {
        get;
        set => field = value > ShortestStep ? value : ShortestStep;
    } = 0.02;

    public static double FixedNow { get; private set; }

    /// <summary>The number of the frame. It starts above 0 and grows by one each frame.</summary>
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

    /// <summary>
    /// Begins the next fixed step if game time has advanced far enough, and returns whether it did. <see cref="Delta"/> is then the length of the
    /// step until <see cref="EndFixedSteps"/>.
    /// </summary>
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
