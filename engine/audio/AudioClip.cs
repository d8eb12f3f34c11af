namespace Engine.Audio;

/// <summary>A sound. Short sounds are kept decompressed in memory; long ones stay compressed and are decoded while they play.</summary>
public sealed class AudioClip : Asset
{
    private readonly short[]? _samples;
    private readonly byte[]? _compressed;

    /// <summary>Creates a clip from samples between -1 and 1. For two channels, the samples alternate between left and right.</summary>
    public AudioClip(string name, ReadOnlySpan<float> samples, int channels, int frequency) : this(name, ToShorts(samples), channels, frequency)
    {
    }

    internal AudioClip(string name, short[] samples, int channels, int frequency) : base(name)
    {
        ArgumentOutOfRangeException.ThrowIfNotEqual(channels is 1 or 2, true, nameof(channels));
        _samples = samples;
        Channels = channels;
        Frequency = frequency;
        Frames = samples.Length / channels;
    }

    internal AudioClip(string name, byte[] compressed, int channels, int frequency, int frames) : base(name)
    {
        _compressed = compressed;
        Channels = channels;
        Frequency = frequency;
        Frames = frames;
    }

    internal short[]? Samples => _samples;

    internal byte[]? Compressed => _compressed;

    /// <summary>1 for mono, 2 for stereo.</summary>
    public int Channels { get; }

    /// <summary>The number of frames per second.</summary>
    public int Frequency { get; }

    /// <summary>The number of frames. A frame consists of one sample for each channel.</summary>
    public int Frames { get; }

    /// <summary>The length in seconds.</summary>
    public float Length => (float)Frames / Frequency;

    /// <summary>True when the samples are in memory and can be read.</summary>
    public bool IsDecompressed => _samples is not null;

    /// <summary>Reads a sound file (wav or ogg). Throws <see cref="InvalidDataException"/> for anything else.</summary>
    public static AudioClip Read(string name, byte[] file) => SoundFile.Read(name, file);

    /// <summary>
    /// Copies samples, starting at a frame, and returns how many were copied. With two channels they alternate between left and right. For a
    /// compressed clip the result is always 0.
    /// </summary>
    public int ReadSamples(Span<float> into, int fromFrame)
    {
        if (_samples is null || fromFrame < 0 || fromFrame >= Frames)
            return 0;
        ReadOnlySpan<short> from = _samples.AsSpan(fromFrame * Channels);
        int count = Math.Min(from.Length, into.Length);
        for (int i = 0; i < count; i++)
            into[i] = from[i] / 32768f;
        return count;
    }

    internal SampleSource Open(bool loop, int fromFrame) => _samples is not null
        ? new MemorySource(_samples, Channels, Frequency) { Loop = loop, Position = fromFrame }
        : new DecodingSource(_compressed!, this, loop, fromFrame);

    private static short[] ToShorts(ReadOnlySpan<float> samples)
    {
        var shorts = new short[samples.Length];
        for (int i = 0; i < shorts.Length; i++)
            shorts[i] = (short)Math.Clamp(MathF.Round(samples[i] * 32767), short.MinValue, short.MaxValue);
        return shorts;
    }
}
