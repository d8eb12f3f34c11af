using Engine.Audio;

namespace Engine.Video;

/// <summary>A film that is being decoded from a certain time on: its pictures, its sound and the clock that keeps both together.</summary>
internal sealed class Film(string address, VideoFacts facts, double start) : IDisposable
{
    /// <summary>How far the pictures may be ahead of the sound or behind it, in seconds.</summary>
    private const double Tolerance = 0.08;

    /// <summary>
    /// If the next picture is later than this (in seconds), the film's clock stops. The player can then notice that the decoder hangs.
    /// </summary>
    private const double LongestDelay = 1;

    private readonly FilmSound? _sound = facts.HasSound ? new FilmSound(address, start) : null;

    public VideoPictures Pictures { get; } = new(address, facts, start);

    public SampleSource? Sound => _sound;

    /// <summary>The current time within the film.</summary>
    public double Time { get; private set; } = start;

    public string? Failure => Pictures.Failure;

    /// <summary>True when the first picture has been decoded and the film can start without a pause.</summary>
    public bool IsReady => (Pictures.HasPicture || Pictures.IsAtEnd) && (_sound is null || _sound.IsReady);

    public bool IsOver => Pictures.IsAtEnd && Time >= Pictures.NextDue;

    /// <summary>Advances the film's clock. The pictures follow the sound, because gaps in sound are more noticeable than late pictures.</summary>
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
