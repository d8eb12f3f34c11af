namespace Engine;

/// <summary>
/// A value on its way over time. It starts by itself with the next frame and can be turned round, set back and played again until it is killed.
/// Made by <see cref="Tweens"/>.
/// </summary>
public abstract class Tween
{
    private readonly float _duration;
    private float _delay;
    private float _elapsed;
    private int _ease;
    private Curve? _curve;
    private bool _started;
    private bool _forward = true;
    private bool _unscaled;
    private Action? _onStart, _onStep, _onComplete;

    private protected Tween(float duration) => _duration = Math.Max(duration, 0);

    public float Duration => _duration;

    /// <summary>What the tween belongs to, for <see cref="Tweens.KillAll(object)"/> and <see cref="Tweens.CompleteAll"/>.</summary>
    public object? Target { get; private set; }

    public bool IsPlaying { get; private set; } = true;

    public bool IsKilled { get; private set; }

    /// <summary>Stands at its end after playing forwards.</summary>
    public bool IsComplete { get; private set; }

    internal bool IsListed { get; set; }

    public Tween Delay(float seconds)
    {
        _delay = Math.Max(seconds, 0);
        return this;
    }

    /// <summary>A number of the family in <see cref="Engine.Ease"/>.</summary>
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

    /// <summary>Goes on while game time stands still.</summary>
    public Tween Unscaled()
    {
        _unscaled = true;
        return this;
    }

    public Tween For(object target)
    {
        Target = target;
        return this;
    }

    /// <summary>After the delay, before the first step.</summary>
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

    /// <summary>At the end of playing forwards, never backwards. Can be added while the tween runs.</summary>
    public Tween OnComplete(Action action)
    {
        _onComplete += action;
        return this;
    }

    /// <summary>Ends it where it is, without telling anybody. It can't be used again.</summary>
    public void Kill()
    {
        IsKilled = true;
        IsPlaying = false;
    }

    /// <summary>Jumps to the end and tells so.</summary>
    public void Complete()
    {
        if (IsKilled || IsComplete)
            return;
        _forward = true;
        _elapsed = _delay + _duration;
        Begin();
        ApplyNow();
        Finish();
    }

    public void Pause() => IsPlaying = false;

    /// <summary>Goes on from here towards the end.</summary>
    public void PlayForwards() => Play(forward: true);

    /// <summary>Goes back from here towards the start.</summary>
    public void PlayBackwards() => Play(forward: false);

    public void Restart()
    {
        Rewind();
        Play(forward: true);
    }

    /// <summary>Stands still at the start.</summary>
    public void Rewind()
    {
        if (IsKilled)
            return;
        _elapsed = 0;
        _started = false;
        IsComplete = false;
        IsPlaying = false;
        Apply(Eased(0));
    }

    private void Play(bool forward)
    {
        if (IsKilled)
            return;
        _forward = forward;
        IsPlaying = true;
        if (!forward)
        {
            // The delay belongs to the way out, not to the way back.
            _elapsed = Math.Max(_elapsed, _delay);
            IsComplete = false;
        }
        Tweens.Join(this);
    }

    /// <summary>Takes the tween on by one frame. False when it has nothing more to do.</summary>
    internal bool Advance()
    {
        if (!IsPlaying)
            return false;

        float delta = _unscaled ? Time.UnscaledDelta : Time.Delta;
        _elapsed += _forward ? delta : -delta;
        if (_forward && _elapsed < _delay)
            return true;

        Begin();
        ApplyNow();
        bool atEnd = _forward ? _elapsed >= _delay + _duration : _elapsed <= _delay;
        if (!atEnd || !IsPlaying)
            return IsPlaying;

        if (_forward)
        {
            Finish();
            return IsPlaying;
        }
        _elapsed = _delay;
        IsPlaying = false;
        return false;
    }

    private void Begin()
    {
        if (_started)
            return;
        _started = true;
        _onStart?.Invoke();
    }

    private void ApplyNow()
    {
        float position = Math.Clamp(_elapsed - _delay, 0, _duration);
        Apply(Eased(_duration == 0 ? (_forward ? 1 : 0) : position / _duration));
        _onStep?.Invoke();
    }

    private void Finish()
    {
        _elapsed = _delay + _duration;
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
