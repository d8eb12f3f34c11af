namespace Engine.Audio;

/// <summary>
/// The sound mixer: it adds up all playing sounds to one stereo sound. It is called by the sound device, or by what replaces it (see
/// <see cref="AudioOutput"/>). It never allocates memory.
/// </summary>
internal static class VoiceMix
{
    public const int Frequency = 48_000;

    /// <summary>The length of a block: 10 ms.</summary>
    public const int BlockFrames = Frequency / 100;

    /// <summary>When the sound is too loud, its volume is reduced within this time: 1 ms.</summary>
    private const int FramesOfTurningDown = Frequency / 1000;

    /// <summary>How much the volume recovers in each block after it was reduced. It is completely restored after a quarter of a second.</summary>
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

    /// <summary>
    /// When sound is produced faster than real time, the mixer must wait for samples that are still being decoded. Otherwise there would be gaps.
    /// </summary>
    public static volatile bool WaitsForSources;

    /// <summary>The number of frames mixed since the start.</summary>
    public static long Time => Volatile.Read(ref s_time);

    public static void Add(Voice voice)
    {
        lock (s_gate)
            s_voices = [.. s_voices, voice];
    }

    /// <summary>Removes the sounds that have ended.</summary>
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

    /// <summary>Fills a buffer with samples that alternate between left and right.</summary>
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

    // If the sum of all sounds is too loud, the volume of the whole is reduced. Just cutting off the values would sound distorted.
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
        // Invalid samples (NaN) are ignored. Otherwise the volume would become NaN too, and everything would be silent from then on.
        float loudest = 0;
        foreach (float sample in samples)
            loudest = float.MaxNumber(loudest, Math.Abs(sample));
        return loudest;
    }
}
