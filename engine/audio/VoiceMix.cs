namespace Engine.Audio;

/// <summary>
/// Mixes all voices into stereo. Called by whatever drives the sound: the sound device, a clock when there is none, or
/// the frames of a film or test. Allocates nothing.
/// </summary>
internal static class VoiceMix
{
    public const int Frequency = 48_000;

    /// <summary>10 ms.</summary>
    public const int BlockFrames = Frequency / 100;

    /// <summary>A millisecond.</summary>
    private const int FramesOfTurningDown = Frequency / 1000;

    /// <summary>What a block gives back of the loudness that was taken: all of it comes back within a quarter of a second.</summary>
    private const float Recovery = 0.04f;

    private static readonly Lock s_gate = new();
    private static readonly VoiceWorkspace s_work = new();
    private static readonly float[] s_left = new float[BlockFrames];
    private static readonly float[] s_right = new float[BlockFrames];
    private static volatile Voice[] s_voices = [];
    private static long s_time;
    private static float s_gain = 1;

    public static volatile float Volume = 1;
    public static volatile bool IsPaused;

    /// <summary>When the mix runs faster than time, it waits for what other threads decode instead of leaving gaps.</summary>
    public static volatile bool WaitsForSources;

    /// <summary>Frames mixed since the start.</summary>
    public static long Time => Volatile.Read(ref s_time);

    public static void Add(Voice voice)
    {
        lock (s_gate)
            s_voices = [.. s_voices, voice];
    }

    /// <summary>Lets go of ended voices.</summary>
    public static void Tidy()
    {
        if (!Array.Exists(s_voices, static voice => voice.HasEnded))
            return;
        lock (s_gate)
        {
            foreach (Voice voice in s_voices)
                if (voice.HasEnded)
                    voice.Source.Close();
            s_voices = Array.FindAll(s_voices, static voice => !voice.HasEnded);
        }
    }

    /// <summary>Fills a buffer with left and right samples side by side.</summary>
    public static void Render(Span<float> stereo)
    {
        while (stereo.Length >= 2)
        {
            int frames = Math.Min(stereo.Length / 2, BlockFrames);
            RenderBlock(stereo[..(frames * 2)]);
            stereo = stereo[(frames * 2)..];
        }
    }

    private static void RenderBlock(Span<float> stereo)
    {
        Span<float> left = s_left.AsSpan(0, stereo.Length / 2), right = s_right.AsSpan(0, left.Length);
        left.Clear();
        right.Clear();
        foreach (Voice voice in s_voices)
            if (!voice.HasEnded)
                voice.Mix(left, right, s_time, Volume, IsPaused, s_work);

        Join(left, right, stereo);
        Volatile.Write(ref s_time, s_time + left.Length);
    }

    // More than there is room for is turned down as a whole. Cut off at the top it would rattle.
    private static void Join(ReadOnlySpan<float> left, ReadOnlySpan<float> right, Span<float> stereo)
    {
        float gain = s_gain, target = Math.Min(Math.Min(gain + Recovery, 1), 1 / Math.Max(Loudest(left), Loudest(right)));
        int turning = target < gain ? FramesOfTurningDown : left.Length;
        float step = (target - gain) / turning;
        for (int i = 0; i < left.Length; i++)
        {
            gain = i < turning ? gain + step : target;
            stereo[i * 2] = Math.Clamp(left[i] * gain, -1, 1);
            stereo[i * 2 + 1] = Math.Clamp(right[i] * gain, -1, 1);
        }
        s_gain = target;
    }

    private static float Loudest(ReadOnlySpan<float> samples)
    {
        // Of broken samples none counts: a gain that is no number would silence everything from then on.
        float loudest = 0;
        foreach (float sample in samples)
            loudest = float.MaxNumber(loudest, Math.Abs(sample));
        return loudest;
    }
}
