namespace Engine;

/// <summary>
/// Changes a value over time. It starts automatically in the next frame. Until it is killed, it can be reversed, rewound and played again. Created by
/// <see cref="Tweens"/>.
/// </summary>
public abstract class Tween
{
    /// <summary>For <see cref="Repeat"/>: never ends.</summary>
    public const int Endless = -1;

    private readonly float _duration;
    private float _delay;
    private float _elapsed;
    private int _ease;
    private Curve? _curve;
    private bool _forward = true;
    private bool _unscaled;
    private int _rounds = 1;
    private bool _goesBack;
    private Action? _onStart, _onStep, _onComplete, _onRewind;

    private protected Tween(float duration) => _duration = duration > 0 ? duration : 0;

    private float EndsAt => _rounds == Endless ? float.PositiveInfinity : _delay + _duration * _rounds;

    /// <summary>The object that the tween belongs to, for <see cref="Tweens.KillAll(object)"/> and <see cref="Tweens.CompleteAll"/>.</summary>
    public object? Target { get; private set; }

    public bool IsPlaying { get; private set; } = true;

    public bool IsKilled { get; private set; }

    /// <summary>True when the tween has played forwards to its end.</summary>
    public bool IsComplete { get; private set; }

    /// <summary>True when the delay is over and the tween has begun to change its value.</summary>
    internal bool HasStarted { get; private set; }

    internal bool IsListed { get; set; }

    public Tween Delay(float seconds)
    {
        _delay = seconds > 0 ? seconds : 0;
        return this;
    }

    /// <summary>Sets the easing curve by its number in <see cref="Engine.Ease"/>.</summary>
    public Tween Ease(int kind)
    {
        _ease = kind;
        _curve = null;
        return this;
    }

    public Tween Ease(Curve curve)
    {
        _curve = curve;
        return this;
    }

    /// <summary>Makes the tween ignore <see cref="TimeScale"/>, so that it also runs while the game time stands still.</summary>
    public Tween Unscaled()
    {
        _unscaled = true;
        return this;
    }

    /// <summary>Plays the tween several times, or without end for <see cref="Endless"/>.</summary>
    /// <param name="goesBack">Every second time the tween runs backwards.</param>
    public Tween Repeat(int rounds, bool goesBack = false)
    {
        _rounds = rounds < 0 ? Endless : Math.Max(rounds, 1);
        _goesBack = goesBack;
        return this;
    }

    public Tween For(object target)
    {
        Target = target;
        return this;
    }

    /// <summary>Called after the delay, before the value changes for the first time.</summary>
    public Tween OnStart(Action action)
    {
        _onStart += action;
        return this;
    }

    public Tween OnStep(Action action)
    {
        _onStep += action;
        return this;
    }

    /// <summary>Called when the tween reaches its end while playing forwards. Can also be added while the tween is running.</summary>
    public Tween OnComplete(Action action)
    {
        _onComplete += action;
        return this;
    }

    /// <summary>Called when the tween is back at its start, after playing backwards or <see cref="Rewind"/>.</summary>
    public Tween OnRewind(Action action)
    {
        _onRewind += action;
        return this;
    }

    /// <summary>Stops the tween where it is, without calling any of its actions. It can't be used again.</summary>
    public void Kill()
    {
        IsKilled = true;
        IsPlaying = false;
    }

    /// <summary>Jumps to the end. An endless tween ends its current round.</summary>
    /// <param name="tells">Whether the tween's actions are called.</param>
    public void Complete(bool tells = true)
    {
        if (IsKilled || IsComplete)
            return;
        _forward = true;
        if (_rounds == Endless)
            _rounds = _duration == 0 ? 1 : (int)(Math.Max(_elapsed - _delay, 0) / _duration) + 1;
        _elapsed = EndsAt;
        if (tells)
        {
            Begin();
            ApplyNow();
            if (!IsKilled)
                Finish();
            return;
        }
        HasStarted = true;
        Apply(Eased(Position));
        (IsPlaying, IsComplete) = (false, true);
    }

    public void Pause() => IsPlaying = false;

    /// <summary>Continues after a pause, in the same direction.</summary>
    public void Resume() => Play(_forward);

    /// <summary>Plays from here to the end.</summary>
    public void PlayForwards() => Play(forward: true);

    /// <summary>Plays from here back to the start.</summary>
    public void PlayBackwards() => Play(forward: false);

    public void Restart()
    {
        GoToStart();
        Play(forward: true);
    }

    /// <summary>Goes back to the start and stops there.</summary>
    public void Rewind()
    {
        bool hadLeft = HasStarted && _elapsed > _delay;
        GoToStart();
        if (hadLeft && !IsKilled)
            _onRewind?.Invoke();
    }

    private void GoToStart()
    {
        if (IsKilled)
            return;
        _elapsed = 0;
        HasStarted = false;
        IsComplete = false;
        IsPlaying = false;
        Apply(Eased(0));
    }

    private void Play(bool forward)
    {
        if (IsKilled || forward && IsComplete)
            return;
        _forward = forward;
        IsPlaying = forward || HasStarted;
        if (!forward)
        {
            // The delay only counts when playing forwards.
            _elapsed = Math.Max(_elapsed, _delay);
            IsComplete = false;
        }
        Tweens.Join(this);
    }

    /// <summary>Advances the tween by one frame. Returns false when it has nothing more to do.</summary>
    internal bool Advance()
    {
        if (!IsPlaying)
            return false;

        float delta = _unscaled ? Time.UnscaledDelta : Time.Delta;
        _elapsed += _forward ? delta : -delta;
        if (_rounds == Endless && _elapsed > _delay + 4 * _duration && _duration > 0)
            _elapsed -= 2 * _duration;
        if (_forward && _elapsed < _delay)
            return true;

        Begin();
        ApplyNow();
        bool atEnd = _forward ? _elapsed >= EndsAt : _elapsed <= _delay;
        if (!atEnd || !IsPlaying)
            return IsPlaying;

        if (_forward)
        {
            Finish();
            return IsPlaying;
        }
        _elapsed = _delay;
        IsPlaying = false;
        _onRewind?.Invoke();
        return IsPlaying;
    }

    private void Begin()
    {
        if (HasStarted)
            return;
        HasStarted = true;
        _onStart?.Invoke();
    }

    private void ApplyNow()
    {
        if (!IsKilled)
            Apply(Eased(Position));
        if (!IsKilled)
            _onStep?.Invoke();
    }

    /// <summary>The progress within the current round, from 0 to 1.</summary>
    private float Position
    {
        get
        {
            float played = _elapsed - _delay;
            float rounds = _duration == 0 ? (_forward ? 1 : 0) : Math.Max(played / _duration, 0);
            int round = (int)rounds;
            if (_rounds != Endless && round >= _rounds)
                (round, rounds) = (_rounds - 1, _rounds);
            return _goesBack && (round & 1) != 0 ? 1 - (rounds - round) : rounds - round;
        }
    }

    private void Finish()
    {
        _elapsed = EndsAt;
        IsPlaying = false;
        IsComplete = true;
        _onComplete?.Invoke();
    }

    private float Eased(float t) => _curve?.Evaluate(t) ?? Engine.Ease.Evaluate(_ease, t);

    private protected abstract void Apply(float eased);
}

internal sealed class Tween<T>(T from, T to, float duration, Func<T, T, float, T> mix, Action<T> set) : Tween(duration)
{
    private protected override void Apply(float eased) => set(mix(from, to, eased));
}
