namespace Engine.Animation;

/// <summary>
/// A tween that content has set up on an object: made when it is first used, then played forwards and backwards, set back and made anew.
/// </summary>
public abstract class TweenComponent : Component, IReplayed
{
    private static readonly HashSet<TweenComponent> s_all = [];

    /// <summary>The text by which tweens are found and played together.</summary>
    [Authored] public string Id = "";

    /// <summary>Seconds before it starts. Counts from the next time the tween is made.</summary>
    [Authored] public float Delay;

    [Authored] public float Duration = 1;

    /// <summary>A number of the family in <see cref="Engine.Ease"/>.</summary>
    [Authored] public int Ease = Engine.Ease.OutQuad;

    /// <summary>In place of <see cref="Ease"/> when there is one.</summary>
    [Authored] public Curve? EaseCurve;

    /// <summary>How often it is played; below 0 without end.</summary>
    [Authored] public int Rounds = 1;

    /// <summary>Every second round runs back.</summary>
    [Authored] public bool GoesBack;

    [Authored] public bool PlaysOnStart;

    [Authored] public readonly Signal WhenStarted = new();
    [Authored] public readonly Signal WhenStepped = new();

    /// <summary>At the end of playing forwards, never backwards.</summary>
    [Authored] public readonly Signal WhenCompleted = new();

    /// <summary>When it stands at its start again.</summary>
    [Authored] public readonly Signal WhenRewound = new();

    private bool _isKilled;
    private bool _hasStarted;

    /// <summary>The present tween; null before the first use and after a kill.</summary>
    public Tween? Tween { get; private set; }

    /// <summary>Whether there is something that it can move.</summary>
    public abstract bool IsValid { get; }

    /// <summary>The component that it changes, by which others end its tween.</summary>
    private protected virtual Component Moved => Transform;

    /// <summary>Notes where the object stands when the tween starts to move it.</summary>
    private protected abstract void TakeStart();

    /// <param name="part">0 for the start, 1 for the end.</param>
    private protected abstract void Move(float part);

    /// <summary>Makes the tween anew from the present settings, standing still. One that runs already is left alone.</summary>
    public void CreateTween()
    {
        if (!IsValid)
            return;
        s_all.Add(this);
        OweSomething();
        _isKilled = false;
        // One that still runs keeps the start that it has, and its successor takes its own.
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

            // A tween that is completed silently during its delay has not called Start.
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

    /// <summary>Goes on the way it went.</summary>
    public void Play() => Made?.Resume();

    public void PlayForwards() => Made?.PlayForwards();

    public void PlayBackwards() => Made?.PlayBackwards();

    /// <summary>Plays from the start; that is where the object stood when the tween first moved it.</summary>
    public void Restart() => Made?.Restart();

    /// <summary>Plays from where the object stands now.</summary>
    public void RestartFromHere()
    {
        Kill();
        CreateTween();
        Tween?.PlayForwards();
    }

    /// <summary>Puts the object back to the start and stands still.</summary>
    public void Rewind() => Tween?.Rewind();

    public void Pause() => Tween?.Pause();

    public void Complete() => Made?.Complete();

    /// <summary>Ends the tween where it is, without telling anybody.</summary>
    public void Kill()
    {
        Tween?.Kill();
        Tween = null;
        _isKilled = true;
    }

    /// <summary>Restarts every tween of the scene with this id, but none that was killed.</summary>
    public static void RestartAll(string id)
    {
        foreach (var component in s_all.ToArray())
            if (component.Id == id && !component._isKilled)
                component.Restart();
    }

    void IReplayed.ReplayFromStart()
    {
        // One that has not started yet will do so by itself.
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
