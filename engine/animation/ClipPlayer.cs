namespace Engine.Animation;

/// <summary>
/// Plays single clips on its object and everything below it, without a controller. Used for doors, interface elements and simple creatures. When a
/// clip ends, everything stays where the clip has moved it.
/// </summary>
public sealed class ClipPlayer : PosedComponent, IReplayed
{
    [Authored] private AnimationClip? _defaultClip;
    [Authored] private List<AnimationClip> _clips = [];

    /// <summary>Plays the default clip every time the component is enabled.</summary>
    [Authored] public bool PlaysWhenEnabled;

    [ThreadStatic] private static Pose? t_mixed;

    private readonly List<ClipState> _states = [];
    private readonly List<ClipState> _shown = [];
    private readonly Pose _pose = new();
    private (ClipState State, float FadeSeconds)? _queued;
    private bool _hasTakenClips;

    /// <summary>The clip that is played when no name is given. Setting it also adds it to the clips.</summary>
    public AnimationClip? DefaultClip
    {
        get => _defaultClip;
        set
        {
            _defaultClip = value;
            if (value != null && Find(value.Name)?.Clip != value)
                AddClip(value, value.Name);
        }
    }

    /// <summary>The clips, in the order in which they were added.</summary>
    public IReadOnlyList<ClipState> States
    {
        get
        {
            if (!_hasTakenClips)
                TakeAuthoredClips();
            return _states;
        }
    }

    private void TakeAuthoredClips()
    {
        _hasTakenClips = true;
        foreach (var clip in _clips)
            if (clip.IsAlive())
                AddClip(clip, clip.Name);
        if (_defaultClip.IsAlive() && Find(_defaultClip.Name) == null)
            AddClip(_defaultClip, _defaultClip.Name);
    }

    /// <summary>The state of a clip; null when the player has no clip with this name.</summary>
    public ClipState? this[string name] => Find(name);

    private ClipState? Find(string name)
    {
        var states = States;
        for (int i = 0; i < states.Count; i++)
            if (states[i].Name == name)
                return states[i];
        return null;
    }

    public AnimationClip? GetClip(string name) => Find(name)?.Clip;

    /// <summary>Adds a clip. It replaces an existing one with the same name.</summary>
    public void AddClip(AnimationClip clip, string name)
    {
        RemoveClip(name);
        _states.Add(new ClipState(name, clip));
    }

    public void RemoveClip(string name)
    {
        if (Find(name) is not { } state)
            return;
        state.Stop();
        _states.Remove(state);
        _shown.Remove(state);
    }

    public bool IsPlaying
    {
        get
        {
            foreach (var state in _shown)
                if (state.IsPlaying)
                    return true;
            return false;
        }
    }

    public bool IsPlayingClip(string name) => Find(name) is { IsPlaying: true };

    protected internal override void OnEnabled()
    {
        base.OnEnabled();
        if (PlaysWhenEnabled)
            Play();
    }

    void IReplayed.ReplayFromStart()
    {
        Stop();
        if (PlaysWhenEnabled && IsActiveAndEnabled)
            Play();
    }

    /// <summary>Plays the default clip.</summary>
    public bool Play() => _defaultClip.IsAlive() && Play(_defaultClip.Name);

    /// <summary>Plays a clip from its current time and stops all others. If it is already playing, it simply continues.</summary>
    public bool Play(string name)
    {
        if (FindOrLog(name) is not { } state)
            return false;
        _queued = null;
        foreach (var other in _shown)
            if (other != state)
                other.Stop();
        if (state.IsPlaying)
        {
            _shown.RemoveAll(static s => !s.IsPlaying);
            return true;
        }
        _shown.Clear();
        Begin(state, 0);
        return true;
    }

    /// <summary>Cross-fades to the start of a clip when the current one is about to end. If nothing is playing, the clip starts at once.</summary>
    public bool QueueCrossFade(string name, float seconds = 0.3f)
    {
        if (FindOrLog(name) is not { } state)
            return false;
        _queued = (state, seconds);
        if (!IsPlaying)
            BeginQueued();
        return true;
    }

    private void BeginQueued()
    {
        var (state, seconds) = _queued!.Value;
        _queued = null;
        state.Time = state.Speed < 0 ? state.Length : 0;
        Begin(state, seconds);
    }

    private void Begin(ClipState state, float fadeSeconds)
    {
        _shown.Remove(state);
        state.Begin(_shown.Count == 0 ? 0 : fadeSeconds);
        _shown.Add(state);
    }

    private ClipState? FindOrLog(string name)
    {
        var state = Find(name);
        if (state == null)
            Log.Once(LogLevel.Warning, $"{Owner.Path}: the clip player has no clip \"{name}\"");
        return state;
    }

    /// <summary>Stops all clips and sets them back to their start. The object keeps its pose.</summary>
    public void Stop()
    {
        _queued = null;
        foreach (var state in _shown)
            state.Stop();
        _shown.Clear();
    }

    internal override bool Advance(float delta)
    {
        // Clips that have ended are removed only now, so that their last moment was shown in the frame before.
        for (int i = _shown.Count - 1; i >= 0; i--)
            if (!_shown[i].IsPlaying || !_shown[i].Clip.IsAlive())
                _shown.RemoveAt(i);
        if (_queued is { } queued && (_shown.Count == 0 || _shown[^1].SecondsLeft <= queued.FadeSeconds))
            BeginQueued();
        if (_shown.Count == 0)
            return false;

        LastEvents.Clear();
        foreach (var state in _shown)
        {
            if (state.Binding?.Tracks != state.Clip.Tracks)
                state.Binding = Tree.Bind(state.Clip);
            state.Advance(delta);
        }
        DropCovered();
        return true;
    }

    private void DropCovered()
    {
        for (int i = _shown.Count - 1; i > 0; i--)
        {
            if (_shown[i].FadePart < 1)
                continue;
            for (int below = 0; below < i; below++)
            {
                _shown[below].CollectEvents(LastEvents);
                _shown[below].Stop();
            }
            _shown.RemoveRange(0, i);
            return;
        }
    }

    internal override void Pose()
    {
        Tree.Read(_pose);
        for (int i = 0; i < _shown.Count; i++)
        {
            var state = _shown[i];
            if (i == 0)
            {
                state.Binding!.Sample(state.ShownTime, _pose, null);
                continue;
            }
            var mixed = t_mixed ??= new Pose();
            mixed.CopyFrom(_pose);
            state.Binding!.Sample(state.ShownTime, mixed, null);
            _pose.MoveTo(mixed, state.FadePart);
        }
        foreach (var state in _shown)
            Tree.ApplyBones(_pose, state.Binding!);
    }

    internal override void Finish()
    {
        int from = BeginEvents();
        foreach (var state in _shown)
            state.CollectEvents(ClipEvents.Due);

        // An event called for another object may have started a clip here, which isn't part of the calculated pose yet.
        for (int i = 0; i < _shown.Count; i++)
            if (!_shown[i].IsFresh)
                Tree.ApplyValues(_pose, _shown[i].Binding!);
        if (ClipEvents.Due.Count > from)
            CallEvents(ClipEvents.Due, from);
    }
}
