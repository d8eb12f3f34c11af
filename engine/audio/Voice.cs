using System.Numerics;

namespace Engine.Audio;

/// <summary>
/// One sound that is playing. The game's thread sets its volume and speed. Only the mixer reads the samples and decides when it has ended.
/// </summary>
internal sealed class Voice(SampleSource source)
{
    private const double OneFrame = 1L << 32;

    private readonly Lock _gainsGate = new();
    private VoiceGains _gains;

    // Only the mixer uses these: the position between two frames of the source, and the volumes at the end of the last block.
    private double _fraction;
    private VoiceGains _heard;
    private bool _begun;

    public SampleSource Source { get; } = source;

    public volatile float Pitch = 1;
    public volatile bool IsPaused;
    public volatile bool IgnoresPause;
    public volatile bool HasEnded;
    public volatile MixerGroup? Group;
    private volatile bool _stopping;

    public VoiceGains Gains
    {
        set
        {
            lock (_gainsGate)
                _gains = value.AreFinite ? value : default;
        }
    }

    /// <summary>Fades the sound out within the next block, so that there is no click, and then ends it.</summary>
    public void Stop() => _stopping = true;

    /// <summary>Adds the next frames of this sound to the mixed sound.</summary>
    public void Mix(Span<float> left, Span<float> right, long time, float volume, bool allPaused, VoiceWorkspace work)
    {
        Source.TakeWantedPlace();
        bool holds = IsPaused || (allPaused && !IgnoresPause);
        VoiceGains target = holds || _stopping ? default : Wanted() * (volume * (Group?.GainAt(time) ?? 1));
        if (!_begun)
            _heard = target;
        _begun |= !holds;

        if (_heard.AreSilent && target.AreSilent && (holds || _stopping))
        {
            HasEnded |= _stopping;
            return;
        }

        int frames = left.Length;
        double step = Math.Clamp(Pitch, 0, VoiceWorkspace.FastestPitch) * Source.Frequency / VoiceMix.Frequency;
        step = Math.Min(step, VoiceWorkspace.LongestStep);
        bool audible = !(_heard.AreSilent && target.AreSilent);
        int heard = Read(frames, step, work, audible);
        if (audible)
            Add(work, heard, left, right, target);
        _heard = target;
    }

    private VoiceGains Wanted()
    {
        lock (_gainsGate)
            return _gains;
    }

    // Reads the next frames, converts them to the mixer's frequency and advances the source.
    private int Read(int frames, double step, VoiceWorkspace work, bool audible)
    {
        int channels = Source.Channels;
        int needed = (int)(_fraction + (frames - 1) * step) + 2;
        Span<float> raw = work.Raw.AsSpan(0, needed * channels);
        int given = Source.Peek(raw);
        while (given < needed && !Source.IsAtEnd && VoiceMix.WaitsForSources && Source.WaitForMore())
            given = Source.Peek(raw);
        bool ends = given < needed && Source.IsAtEnd;

        // Each frame is interpolated with the next one. At the end of the sound, the last frame is interpolated with silence. If the next frame just
        // isn't decoded yet, the last frame must wait.
        int usable = ends ? given : given - 1;
        if (ends)
            raw.Slice(given * channels, channels).Clear();
        int heard = usable <= 0 ? 0 : step <= 0 ? frames : Math.Min(frames, (int)Math.Ceiling((usable - _fraction) / step));
        if (audible)
            Resample(raw, channels, heard, step, work);

        double end = _fraction + heard * step;
        int passed = Math.Min((int)end, given);
        _fraction = end - (int)end;
        Source.Advance(passed);
        HasEnded |= ends && heard < frames;
        return heard;
    }

    // Positions are stored as integers with 32 fractional bits. Converting a floating-point number for each sample would take most of the time.
    private void Resample(ReadOnlySpan<float> raw, int channels, int frames, double step, VoiceWorkspace work)
    {
        Span<float> first = work.First.AsSpan(0, frames);
        if (step == 1 && _fraction == 0 && channels == 1)
        {
            raw[..frames].CopyTo(first);
            return;
        }
        long place = (long)(_fraction * OneFrame), pace = (long)(step * OneFrame);
        if (channels == 1)
        {
            for (int i = 0; i < first.Length; i++, place += pace)
            {
                int at = (int)(place >> 32);
                first[i] = raw[at] + (raw[at + 1] - raw[at]) * PartOf(place);
            }
            return;
        }
        Span<float> second = work.Second.AsSpan(0, first.Length);
        for (int i = 0; i < first.Length; i++, place += pace)
        {
            ReadOnlySpan<float> pair = raw.Slice((int)(place >> 32) * 2, 4);
            float part = PartOf(place);
            first[i] = pair[0] + (pair[2] - pair[0]) * part;
            second[i] = pair[1] + (pair[3] - pair[1]) * part;
        }
    }

    private static float PartOf(long place) => (int)((uint)place >> 8) * (1f / (1 << 24));

    private void Add(VoiceWorkspace work, int frames, Span<float> left, Span<float> right, in VoiceGains target)
    {
        int length = left.Length;
        Blend(work.First.AsSpan(0, frames), left, _heard.FirstToLeft, target.FirstToLeft, length);
        Blend(work.First.AsSpan(0, frames), right, _heard.FirstToRight, target.FirstToRight, length);
        if (Source.Channels == 1)
            return;
        Blend(work.Second.AsSpan(0, frames), left, _heard.SecondToLeft, target.SecondToLeft, length);
        Blend(work.Second.AsSpan(0, frames), right, _heard.SecondToRight, target.SecondToRight, length);
    }

    // The volume changes gradually over the block, because a sudden change would be heard as a click.
    private static void Blend(ReadOnlySpan<float> from, Span<float> into, float start, float end, int length)
    {
        if (start == 0 && end == 0)
            return;
        float slope = (end - start) / length;
        int i = 0, lanes = Vector<float>.Count;
        var gain = new Vector<float>(start) + Vector<float>.Indices * slope;
        var next = new Vector<float>(slope * lanes);
        for (; i + lanes <= from.Length; i += lanes, gain += next)
        {
            Span<float> target = into.Slice(i, lanes);
            (new Vector<float>(target) + new Vector<float>(from.Slice(i, lanes)) * gain).CopyTo(target);
        }
        for (; i < from.Length; i++)
            into[i] += from[i] * (start + slope * i);
    }
}
