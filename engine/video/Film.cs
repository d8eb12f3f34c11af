using Engine.Audio;

namespace Engine.Video;

/// <summary>A film decoded from one point in time on: its pictures, its sound and the clock that keeps them together.</summary>
internal sealed class Film(string address, VideoFacts facts, double start) : IDisposable
{
    /// <summary>How far the pictures may run ahead of the sound that is heard.</summary>
    private const double Tolerance = 0.08;

    /// <summary>A film whose pictures are later than this stands still, so that its player can tell that the decoder hangs.</summary>
    private const double LongestDelay = 1;

    private readonly FilmSound? _sound = facts.HasSound ? new FilmSound(address, start) : null;

    public VideoPictures Pictures { get; } = new(address, facts, start);

    public SampleSource? Sound => _sound;

    /// <summary>The time in the film that is shown.</summary>
    public double Time { get; private set; } = start;

    public string? Failure => Pictures.Failure;

    /// <summary>Whether the first picture is there and playing can begin without a gap.</summary>
    public bool IsReady => (Pictures.HasPicture || Pictures.IsAtEnd) && (_sound is null || _sound.IsReady);

    public bool IsOver => Pictures.IsAtEnd && Time >= Pictures.NextDue;

    /// <summary>Moves on. The pictures wait for the sound, because an ear hears what an eye forgives.</summary>
    public void Advance(double seconds, bool soundPlays)
    {
        Time += seconds;
        if (soundPlays && _sound is { IsOver: false })
            Time = Math.Clamp(Time, _sound.Heard - Tolerance, _sound.Heard + Tolerance);
        if (!Pictures.IsAtEnd)
            Time = Math.Min(Time, Pictures.NextDue + LongestDelay);
    }

    public void Dispose()
    {
        Pictures.Dispose();
        _sound?.Close();
    }
}
