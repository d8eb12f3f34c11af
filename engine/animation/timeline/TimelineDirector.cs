namespace Engine.Animation;

/// <summary>
/// Plays a timeline on objects of the scene. It must be started by code. When a clip pauses or stops it, the current frame is completed first. A
/// change of the time becomes visible in the next frame.
/// </summary>
public sealed class TimelineDirector : Component
{
    [Authored] public Timeline? Timeline;
    [Authored] private List<TrackBinding> _bindings = [];
    [Authored] private List<ReferenceBinding> _references = [];

    /// <summary>When true, the timeline starts again at its end.</summary>
    [Authored] public bool Loops;

    private TimelineGraph? _graph;
    private double _time;
    private bool _showsTime;
    private bool _isProcessing, _isTearingDown;

    /// <summary>Called when the timeline has reached its end or was stopped. The listener may destroy the director.</summary>
    public event Action<TimelineDirector>? Stopped;

    /// <summary>Playing or paused. When stopped, this is paused too.</summary>
    public PlayState State { get; private set; }

    /// <summary>True from Play until Stop, also during a pause.</summary>
    public bool IsStarted => _graph != null;

    /// <summary>The current time in seconds. A change takes effect in the next processed frame, so it has no visible effect during a pause.</summary>
    public double Time
    {
        get => _time;
        set
        {
            _time = value > 0 ? value : 0;
            _showsTime = true;
        }
    }

    public double Duration => Timeline?.Duration ?? 0;

    internal bool IsStopping { get; private set; }

    /// <summary>Starts the timeline, or continues it after a pause.</summary>
    public void Play()
    {
        if (State == PlayState.Playing || IsStopping || _isTearingDown || !Timeline.IsAlive())
            return;
        if (_graph == null)
        {
            _graph = new TimelineGraph(this);
            _graph.Build(Timeline);
            _showsTime = true;
        }
        State = PlayState.Playing;
    }

    public void Play(Timeline timeline)
    {
        Stop();
        Timeline = timeline;
        Play();
    }

    /// <summary>Pauses the timeline. No clips are processed until it is played again.</summary>
    public void Pause()
    {
        if (State != PlayState.Playing)
            return;
        State = PlayState.Paused;
        if (!_isProcessing)
            _graph?.Hold();
    }

    /// <summary>Stops the timeline and resets it to the beginning.</summary>
    public void Stop()
    {
        if (_graph == null || IsStopping || _isTearingDown)
            return;
        State = PlayState.Paused;
        if (_isProcessing)
            IsStopping = true;
        else
            TearDown();
    }

    private void TearDown()
    {
        _isTearingDown = true;
        _graph?.TearDown();
        _graph = null;
        _isTearingDown = false;
        IsStopping = false;
        _time = 0;
        try
        {
            Stopped?.Invoke(this);
        }
        catch (Exception exception)
        {
            LogFailure(exception, nameof(Stopped));
        }
    }

    protected internal override void OnEnabled() => AnimationSystem.Add(this);

    protected internal override void OnDisabled()
    {
        AnimationSystem.Remove(this);
        Stop();
    }

    protected internal override void OnDestroyed() => Stop();

    /// <summary>Advances the timeline by one frame.</summary>
    internal void Advance(float delta)
    {
        if (State != PlayState.Playing || _graph == null)
            return;

        double to = _showsTime ? _time : _time + delta;
        if (!_showsTime && !ProcessSkippedMoments(_time, to, delta))
            return;

        double duration = Duration;
        bool isAtEnd = to >= duration;
        if (!Process(Math.Min(to, duration), delta) || !isAtEnd)
            return;
        if (!Loops || duration <= 0)
        {
            Stop();
            return;
        }
        to = (to - duration) % duration;
        if (ProcessSkippedMoments(double.NegativeInfinity, to, delta))
            Process(to, delta);
    }

    // Clips that are shorter than a long frame must not be skipped, because they may contain an event. And a clip that pauses the timeline at its end
    // does so before the next one is seen.
    private bool ProcessSkippedMoments(double from, double to, float delta)
    {
        for (double moment = _graph!.FindSkippedMoment(from, to); !double.IsNaN(moment); moment = _graph.FindSkippedMoment(moment, to))
            if (!Process(moment, delta))
                return false;
        return true;
    }

    /// <summary>Returns false when a clip has paused or stopped the director or changed the time.</summary>
    private bool Process(double time, float delta)
    {
        _time = time;
        _showsTime = false;
        _isProcessing = true;
        _graph!.Process(time, delta);
        _isProcessing = false;

        if (IsStopping)
            TearDown();
        else if (State == PlayState.Paused)
            _graph.Hold();
        return State == PlayState.Playing && !_showsTime;
    }

    /// <summary>The object on which a track acts.</summary>
    public EngineObject? GetBinding(TimelineTrack track)
    {
        foreach (var binding in _bindings)
            if (binding.Track == track)
                return binding.Target.OrNull();
        return null;
    }

    public void SetBinding(TimelineTrack track, EngineObject? target)
    {
        _bindings.RemoveAll(b => b.Track == track);
        _bindings.Add(new TrackBinding { Track = track, Target = target });
    }

    /// <summary>The object to which clip assets refer by this key.</summary>
    public EngineObject? GetReference(string key)
    {
        foreach (var reference in _references)
            if (reference.Key == key)
                return reference.Target.OrNull();
        if (key.Length > 0)
            Log.Once(LogLevel.Warning, $"{Owner.Name} has no reference \"{key}\" for its timeline");
        return null;
    }
}

[Authored]
public sealed class TrackBinding
{
    public TimelineTrack? Track;
    public EngineObject? Target;
}

[Authored]
public sealed class ReferenceBinding
{
    public string Key = "";
    public EngineObject? Target;
}
