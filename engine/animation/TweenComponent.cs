namespace Engine.Animation;

/// <summary>
/// The base of the tweens that are part of a template. The tween is created when it is first used. It can then be played forwards and backwards,
/// reset and created again.
/// </summary>
public abstract class TweenComponent : Component, IReplayed
{
    private static readonly HashSet<TweenComponent> s_all = [];

    /// <summary>A text by which several tweens can be found and played together.</summary>
    [Authored] public string Id = "";

    /// <summary>Seconds before the movement starts. A change takes effect when the tween is next created.</summary>
    [Authored] public float Delay;

    [Authored] public float Duration = 1;

    /// <summary>One of the constants in <see cref="Engine.Ease"/>.</summary>
    [Authored] public int Ease = Engine.Ease.OutQuad;

    /// <summary>Used instead of <see cref="Ease"/> when it is set.</summary>
    [Authored] public Curve? EaseCurve;

    /// <summary>How many times it plays; negative for endless.</summary>
    [Authored] public int Rounds = 1;

    /// <summary>When true, every second round runs backwards.</summary>
    [Authored] public bool GoesBack;

    [Authored] public bool PlaysOnStart;

    [Authored] public readonly Signal WhenStarted = new();
    [Authored] public readonly Signal WhenStepped = new();

    /// <summary>Sent when the tween reaches its end while playing forwards.</summary>
    [Authored] public readonly Signal WhenCompleted = new();

    /// <summary>Sent when the tween is back at its start.</summary>
    [Authored] public readonly Signal WhenRewound = new();

    private bool _isKilled;
    private bool _hasStarted;

    /// <summary>The current tween; null before the first use and after <see cref="Kill"/>.</summary>
    public Tween? Tween { get; private set; }

    /// <summary>True when there is something that the tween can change.</summary>
    public abstract bool IsValid { get; }

    /// <summary>The component that the tween changes. Others can stop the tween through it.</summary>
    private protected virtual Component Moved => Transform;

    /// <summary>Stores the object's values at the moment when the tween starts.</summary>
    private protected abstract void TakeStart();

    /// <param name="part">0 for the start value, 1 for the end value.</param>
    private protected abstract void Move(float part);

    /// <summary>Creates the tween from the current settings, paused. A tween that is already running continues.</summary>
    public void CreateTween()
    {
        if (!IsValid)
            return;
        s_all.Add(this);
        OweSomething();
        _isKilled = false;
        // Each created tween has its own start values, so that an older one that is still running keeps its own.
        bool knowsStart = false;
        Tween? tween = null;
        tween = Tweens.Float(0, 1, Duration, MoveIfStarted).Delay(Delay).Repeat(Rounds, GoesBack).For(Moved)
            .OnStart(Start).OnStep(WhenStepped.Send).OnComplete(WhenCompleted.Send).OnRewind(WhenRewound.Send);
        Tween = EaseCurve != null ? tween.Ease(EaseCurve) : tween.Ease(Ease);
        tween.Pause();

        void Start()
        {
            TakeStartOnce();
            WhenStarted.Send();
        }

        void TakeStartOnce()
        {
            if (!knowsStart)
                TakeStart();
            knowsStart = true;
        }

        void MoveIfStarted(float part)
        {
            if (!this.IsAlive())
            {
                tween?.Kill();
                return;
            }

            // If the tween is completed silently during its delay, Start is not called, so the start values are stored here.
            if (tween is { HasStarted: true })
                TakeStartOnce();
            if (knowsStart)
                Move(part);
        }
    }

    private Tween? Made
    {
        get
        {
            if (Tween is null or { IsKilled: true })
                CreateTween();
            return Tween;
        }
    }

    /// <summary>Continues in the current direction.</summary>
    public void Play() => Made?.Resume();

    public void PlayForwards() => Made?.PlayForwards();

    public void PlayBackwards() => Made?.PlayBackwards();

    /// <summary>Plays from the start, that is from where the object was when the tween first moved it.</summary>
    public void Restart() => Made?.Restart();

    /// <summary>Plays from the object's current position.</summary>
    public void RestartFromHere()
    {
        Kill();
        CreateTween();
        Tween?.PlayForwards();
    }

    /// <summary>Moves the object back to the start and stops.</summary>
    public void Rewind() => Tween?.Rewind();

    public void Pause() => Tween?.Pause();

    public void Complete() => Made?.Complete();

    /// <summary>Ends the tween at its current position, without sending an event.</summary>
    public void Kill()
    {
        Tween?.Kill();
        Tween = null;
        _isKilled = true;
    }

    /// <summary>Restarts all tweens in the scene that have this id, except those that were killed.</summary>
    public static void RestartAll(string id)
    {
        foreach (var component in s_all.ToArray())
            if (component.Id == id && !component._isKilled)
                component.Restart();
    }

    void IReplayed.ReplayFromStart()
    {
        // A tween that has not started yet will start by itself.
        if (PlaysOnStart && _hasStarted)
            Restart();
        else
            Rewind();
    }

    protected internal override void OnCreated() => s_all.Add(this);

    protected internal override void OnStarted()
    {
        _hasStarted = true;
        if (PlaysOnStart)
            PlayForwards();
    }

    protected internal override void OnDestroyed()
    {
        Kill();
        s_all.Remove(this);
    }
}
