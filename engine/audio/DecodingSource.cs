using NVorbis;

namespace Engine.Audio;

/// <summary>Plays a compressed clip. The decoding thread decodes the next half second in advance.</summary>
internal sealed class DecodingSource : SampleSource
{
    private const double SecondsAhead = 0.5;
    private const int BlockFrames = 2048;

    private readonly byte[] _file;
    private readonly int _frames;
    private VorbisReader? _reader;
    private float[] _block = [];
    private Run? _placed;
    private volatile Run _run;
    private volatile bool _closed;

    /// <summary>The samples decoded without interruption from one starting point. A jump to another position creates a new run.</summary>
    private sealed record Run(SampleQueue Queue, long Start);

    public DecodingSource(byte[] file, AudioClip clip, bool loop, int fromFrame) : base(clip.Channels, clip.Frequency)
    {
        _file = file;
        _frames = clip.Frames;
        Loop = loop;
        _run = NewRun(fromFrame);
        DecodingThread.Add(this);
    }

    public override long Position
    {
        get
        {
            Run run = _run;
            long at = run.Start + run.Queue.ReadFrames;
            return Loop ? at % _frames : Math.Min(at, _frames);
        }
        set
        {
            _run = NewRun(Math.Clamp(value, 0, _frames));
            DecodingThread.Wake();
        }
    }

    public override bool IsAtEnd => _run.Queue.IsComplete;

    public override int Peek(Span<float> into) => _run.Queue.Peek(into);

    public override void Advance(int frames)
    {
        SampleQueue queue = _run.Queue;
        queue.Advance(frames);
        if (queue.Free > queue.Waiting)
            DecodingThread.Wake();
    }

    public override bool WaitForMore()
    {
        Thread.Sleep(1);
        return !_closed;
    }

    public override void Close()
    {
        _closed = true;
        DecodingThread.Wake();
    }

    /// <summary>Decodes until the queue is full. Returns false when the source has been closed.</summary>
    public bool Fill()
    {
        if (_closed)
        {
            _reader?.Dispose();
            return false;
        }
        Run run = _run;
        if (run.Queue.IsComplete)
            return true;
        try
        {
            if (run != _placed)
            {
                Place(run.Start);
                _placed = run;
            }
            while (run == _run && !_closed && !run.Queue.IsComplete && run.Queue.Free >= BlockFrames)
                DecodeBlock(run);
        }
        catch (Exception e)
        {
            Log.Exception(e, "decoding a sound that plays");
            run.Queue.IsComplete = true;
        }
        return true;
    }

    private void Place(long frame)
    {
        Reopen();
        if (frame == 0)
            return;
        try
        {
            // The reader can only jump when it knows the end of the file. Asking for the length makes it read that.
            _ = _reader!.TotalSamples;
            _reader.SeekTo(Math.Min(frame, _frames - 1));
        }
        catch (Exception e) when (e is InvalidDataException or ArgumentException or InvalidOperationException)
        {
            // In some files the reader can't jump. Then everything before the position is decoded, which always works.
            Reopen();
            for (long left = frame * _reader!.Channels; left > 0;)
            {
                int count = _reader.ReadSamples(_block, 0, (int)Math.Min(left, _block.Length));
                if (count == 0)
                    break;
                left -= count;
            }
        }
    }

    private void Reopen()
    {
        _reader?.Dispose();
        _reader = new VorbisReader(new MemoryStream(_file));
        _block = _block.Length > 0 ? _block : new float[BlockFrames * _reader.Channels];
    }

    private void DecodeBlock(Run run)
    {
        int count = _reader!.ReadSamples(_block, 0, _block.Length);
        if (count == 0 && Loop)
        {
            Place(0);
            count = _reader.ReadSamples(_block, 0, _block.Length);
        }
        if (count == 0)
            run.Queue.IsComplete = true;
        else
            run.Queue.Write(Narrow(_block.AsSpan(0, count), _reader.Channels));
    }

    // If there are more than two channels, only the first two are used.
    private ReadOnlySpan<float> Narrow(Span<float> samples, int channels)
    {
        if (channels == Channels)
            return samples;
        int frames = samples.Length / channels;
        for (int i = 0; i < frames; i++)
            samples.Slice(i * channels, Channels).CopyTo(samples[(i * Channels)..]);
        return samples[..(frames * Channels)];
    }

    private Run NewRun(long start) => new(new SampleQueue(Channels, (int)(Frequency * SecondsAhead)), start);
}
