namespace Engine.Audio;

/// <summary>
/// Where a voice gets its samples from. Read by the mix only; the game's thread may set <see cref="Loop"/> and ask for
/// another place.
/// </summary>
internal abstract class SampleSource(int channels, int frequency)
{
    private long _wanted = -1;

    public int Channels { get; } = channels;

    public int Frequency { get; } = frequency;

    public volatile bool Loop;

    /// <summary>The frame that is read next, counted from the start of the clip.</summary>
    public abstract long Position { get; set; }

    /// <summary>Whether nothing more will come after what <see cref="Peek"/> gives now.</summary>
    public abstract bool IsAtEnd { get; }

    /// <summary>Copies the next frames without moving on, and answers how many there are at the moment.</summary>
    public abstract int Peek(Span<float> into);

    public abstract void Advance(int frames);

    /// <summary>Waits a moment for a source that is filled by another thread. False when there is nothing to wait for.</summary>
    public virtual bool WaitForMore() => false;

    public virtual void Close()
    {
    }

    /// <summary>Goes on from another frame, at the next block.</summary>
    public void AskFor(long frame) => Interlocked.Exchange(ref _wanted, frame);

    /// <summary>The place asked for, or else the one read next.</summary>
    public long ShownPosition => Interlocked.Read(ref _wanted) is >= 0 and var wanted ? wanted : Position;

    public void TakeWantedPlace()
    {
        if (Interlocked.Exchange(ref _wanted, -1) is >= 0 and var frame)
            Position = frame;
    }
}
