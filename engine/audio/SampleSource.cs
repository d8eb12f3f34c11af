namespace Engine.Audio;

/// <summary>
/// Provides the samples of a <see cref="Voice"/>. Only the mixer reads them. The game may set <see cref="Loop"/> and request another position.
/// </summary>
internal abstract class SampleSource(int channels, int frequency)
{
    private long _wanted = -1;

    public int Channels { get; } = channels;

    public int Frequency { get; } = frequency;

    public volatile bool Loop;

    /// <summary>The frame that is read next, counted from the start of the clip.</summary>
    public abstract long Position { get; set; }

    /// <summary>True when nothing follows after the samples that <see cref="Peek"/> returns now.</summary>
    public abstract bool IsAtEnd { get; }

    /// <summary>Copies the next frames without advancing, and returns how many are available now.</summary>
    public abstract int Peek(Span<float> into);

    public abstract void Advance(int frames);

    /// <summary>Waits a moment for more samples from another thread. Returns false when waiting is useless.</summary>
    public virtual bool WaitForMore() => false;

    public virtual void Close()
    {
    }

    /// <summary>Requests that playback continues at another frame.</summary>
    public void AskFor(long frame) => Interlocked.Exchange(ref _wanted, frame);

    /// <summary>The requested position, if there is one, otherwise the position that is read next.</summary>
    public long ShownPosition => Interlocked.Read(ref _wanted) is >= 0 and var wanted ? wanted : Position;

    public void TakeWantedPlace()
    {
        if (Interlocked.Exchange(ref _wanted, -1) is >= 0 and var frame)
            Position = frame;
    }
}
