namespace Engine.Audio;

/// <summary>Reads a decompressed clip.</summary>
internal sealed class MemorySource(short[] samples, int channels, int frequency) : SampleSource(channels, frequency)
{
    private readonly int _frames = samples.Length / channels;
    private long _position;

    public override long Position
    {
        get => Volatile.Read(ref _position);
        set => Volatile.Write(ref _position, Math.Clamp(value, 0, _frames));
    }

    public override bool IsAtEnd => !Loop;

    public override int Peek(Span<float> into)
    {
        int wanted = into.Length / Channels, given = 0;
        int at = (int)_position;
        while (given < wanted)
        {
            if (at >= _frames)
            {
                if (!Loop || _frames == 0)
                    break;
                at = 0;
            }
            int count = Math.Min(wanted - given, _frames - at);
            ToFloats(samples.AsSpan(at * Channels, count * Channels), into[(given * Channels)..]);
            given += count;
            at += count;
        }
        return given;
    }

    public override void Advance(int frames)
    {
        long next = _position + frames;
        if (next >= _frames && Loop && _frames > 0)
            next %= _frames;
        Position = next;
    }

    private static void ToFloats(ReadOnlySpan<short> from, Span<float> into)
    {
        into = into[..from.Length];
        for (int i = 0; i < from.Length; i++)
            into[i] = from[i] * (1 / 32768f);
    }
}
