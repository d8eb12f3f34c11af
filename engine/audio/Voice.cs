using System.Numerics;

namespace Engine.Audio;

/// <summary>
/// One sound that plays. The game's thread sets how it shall be heard; the mix alone reads its samples and says when it
/// has ended.
/// </summary>
internal sealed class Voice(SampleSource source)
{
    private const double OneFrame = 1L << 32;

    private readonly Lock _gainsGate = new();
    private VoiceGains _gains;

    // Only the mix touches these: the place between two frames, and the gains that the last block ended with.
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

    /// <summary>Fades out within a block, so that it does not click, and ends.</summary>
    public void Stop() => _stopping = true;

    /// <summary>Adds the next frames to a block. The two halves of the work space hold one channel each.</summary>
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

    // Brings the next frames to the mix's frequency, one channel beside the other, and moves the source on.
    private int Read(int frames, double step, VoiceWorkspace work, bool audible)
    {
        int channels = Source.Channels;
        int needed = (int)(_fraction + (frames - 1) * step) + 2;
        Span<float> raw = work.Raw.AsSpan(0, needed * channels);
        int given = Source.Peek(raw);
        while (given < needed && !Source.IsAtEnd && VoiceMix.WaitsForSources && Source.WaitForMore())
            given = Source.Peek(raw);
        bool ends = given < needed && Source.IsAtEnd;

        // Each frame is blended with the next one: the last frame of a sound with silence, the last one decoded so far not before more has come.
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

    // Places are counted in 32.32 fixed point: turning a double into a whole number for each sample would take most of the time.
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

    // The volume glides over the block: a step in it would be heard as a click.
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
