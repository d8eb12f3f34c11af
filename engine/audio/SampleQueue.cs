namespace Engine.Audio;

/// <summary>Passes samples from one writing thread to the sound mixer.</summary>
internal sealed class SampleQueue(int channels, int capacity)
{
    private readonly float[] _samples = new float[capacity * channels];
    private long _read, _written;
    private volatile bool _isComplete;

    public long ReadFrames => Volatile.Read(ref _read);

    public int Waiting => (int)(Volatile.Read(ref _written) - Volatile.Read(ref _read));

    public int Free => capacity - Waiting;

    /// <summary>Set by the writing thread after the last sample.</summary>
    public bool IsComplete
    {
        get => _isComplete;
        set => _isComplete = value;
    }

    /// <summary>Writes whole frames. The caller must check that there is enough room.</summary>
    public void Write(ReadOnlySpan<float> samples)
    {
        int at = (int)(_written % capacity) * channels;
        int first = Math.Min(samples.Length, _samples.Length - at);
        samples[..first].CopyTo(_samples.AsSpan(at));
        samples[first..].CopyTo(_samples);
        Volatile.Write(ref _written, _written + samples.Length / channels);
    }

    public int Peek(Span<float> into)
    {
        int frames = Math.Min(into.Length / channels, Waiting);
        int at = (int)(_read % capacity) * channels, length = frames * channels;
        int first = Math.Min(length, _samples.Length - at);
        _samples.AsSpan(at, first).CopyTo(into);
        _samples.AsSpan(0, length - first).CopyTo(into[first..]);
        return frames;
    }

    public void Advance(int frames) => Volatile.Write(ref _read, _read + Math.Min(frames, Waiting));
}
