/*
 * Serves 16-bit samples from memory to the mixer as floats. Peek copies from the current position
 * without moving it, and Advance then moves it by the frames really used, so the same frames can
 * be peeked again. Both wrap around at the end while Loop is set.
 */
using System.Numerics;

namespace Engine.Audio;

/// <summary>Provides the samples of a decompressed clip.</summary>
internal sealed class MemorySource(short[] samples, int channels, int frequency) : SampleSource(channels, frequency)
{
    private const float Scale = 1 / 32768f;

    private readonly int _frames = samples.Length / channels;
    private long _position;

    public override long Position
    {
        get => Volatile.Read(ref _position);
        // The frame count itself is allowed: it means that everything has been played.
        set => Volatile.Write(ref _position, Math.Clamp(value, 0, _frames));
    }

    /// <summary>
    /// Without Loop, Peek already returns all that is left, up to the requested length.
    /// </summary>
    public override bool IsAtEnd => !Loop;

    public override int Peek(Span<float> into)
    {
        int wanted = into.Length / Channels, given = 0;
        int at = (int)_position;
        while (given < wanted)
        {
            if (at >= _frames)
            {
                // An empty clip must stop here even when looping, because each pass would add zero
                // frames and never finish.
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
        // With 100 frames, advancing 20 from 90 continues at 10.
        if (next >= _frames && Loop && _frames > 0)
            next %= _frames;
        Position = next;
    }

    private static void ToFloats(ReadOnlySpan<short> from, Span<float> into)
    {
        into = into[..from.Length];
        int i = 0, lanes = Vector<short>.Count;
        for (; i + lanes <= from.Length; i += lanes)
        {
            // Widening yields two vectors of half as many integers, hence the two halves written
            // below.
            Vector.Widen(new Vector<short>(from.Slice(i, lanes)), out Vector<int> lower, out Vector<int> upper);
            (Vector.ConvertToSingle(lower) * Scale).CopyTo(into.Slice(i, lanes / 2));
            (Vector.ConvertToSingle(upper) * Scale).CopyTo(into.Slice(i + lanes / 2, lanes / 2));
        }
        for (; i < from.Length; i++)
            into[i] = from[i] * Scale;
    }
}
