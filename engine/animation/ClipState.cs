namespace Engine.Animation;

/// <summary>The playback state of one clip of a <see cref="ClipPlayer"/>.</summary>
public sealed class ClipState
{
    private double _time;

    internal ClipState(string name, AnimationClip clip)
    {
        Name = name;
        Clip = clip;
    }

    public string Name { get; }

    public AnimationClip Clip { get; }

    public float Length => Clip.Length;

    /// <summary>1 is the normal speed. With a negative speed the clip runs backwards.</summary>
    public float Speed { get; set; } = 1;

    /// <summary>The current time in seconds. For a looping clip it can be greater than the length.</summary>
    public float Time
    {
        get => (float)_time;
        set
        {
            _time = value;
            HasEnded = false;
        }
    }

    /// <summary>The current time as a fraction of the clip's length.</summary>
    public float NormalizedTime
    {
        get => Length > 0 ? (float)(_time / Length) : 0;
        set => Time = value * Length;
    }

    /// <summary>Becomes false when a clip that doesn't loop has reached its end, or its start when it runs backwards.</summary>
    public bool IsPlaying { get; internal set; }

    /// <summary>True when the clip has ended by itself. It then starts from the beginning when it is next played.</summary>
    internal bool HasEnded { get; private set; }

    internal ClipBinding? Binding;
    internal float FadeSeconds, Faded;
    internal bool IsFresh;
    private double _timeBefore;

    internal float FadePart => FadeSeconds <= 0 ? 1 : Math.Clamp(Faded / FadeSeconds, 0, 1);

    /// <summary>The time within the clip that is shown.</summary>
    internal float ShownTime
    {
        get
        {
            if (!Clip.Loops || Length <= 0)
                return (float)Math.Clamp(_time, 0, Length);
            double part = _time / Length;
            return (float)((part - Math.Floor(part)) * Length);
        }
    }

    internal float SecondsLeft => Clip.Loops || Speed == 0 ? float.PositiveInfinity : (float)((Speed > 0 ? Length - _time : _time) / Math.Abs(Speed));

    internal void Begin(float fadeSeconds)
    {
        if (HasEnded)
            Time = Speed < 0 ? Length : 0;
        IsPlaying = true;
        IsFresh = true;
        FadeSeconds = fadeSeconds;
        Faded = 0;
        _timeBefore = _time;
    }

    internal void Stop()
    {
        IsPlaying = false;
        Time = 0;
    }

    internal void Advance(float delta)
    {
        _timeBefore = _time;
        if (IsFresh)
        {
            IsFresh = false;
            return;
        }
        Faded += delta;
        _time += delta * Speed;
        if (Clip.Loops || (Speed < 0 ? _time > 0 : _time < Length))
            return;
        _time = Speed < 0 ? 0 : Length;
        HasEnded = true;
        IsPlaying = false;
    }

    internal void CollectEvents(List<ClipEvent> into)
    {
        if (Length <= 0)
            return;
        // The last step must include an event at the very end of the clip.
        double to = _time / Length;
        if (HasEnded)
            to = Speed < 0 ? -1 : 2;
        ClipEvents.Collect(Clip, _timeBefore / Length, to, into);
    }
}
