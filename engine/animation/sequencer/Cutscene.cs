namespace Engine.Animation;

public enum CutsceneState
{
    Inactive,
    Playing,
    Paused,
}

/// <summary>Receives the state of a cutscene, to play, pause and jump together with it.</summary>
public interface ICutsceneFollower
{
    /// <summary>Called before the cutscene starts or continues.</summary>
    void OnCutscenePlay(float runningTime);

    void OnCutscenePaused();
    void OnCutsceneStopped();
    void OnCutsceneScrubbed(float time);
}

/// <summary>
/// Plays the items on the objects below it, ordered by time. It can run forwards and backwards and jump to any time. When it stops, all changes that
/// its items have made are undone.
/// </summary>
public sealed class Cutscene : Component
{
    /// <summary>The length in seconds. When 0, the cutscene lasts until the end of its last item.</summary>
    [Authored] private float _duration;

    /// <summary>Starts again when it has reached its end, until <see cref="Stop"/> is called.</summary>
    [Authored] public bool Loops;

    /// <summary>1 is the normal speed. With a negative speed the cutscene runs backwards.</summary>
    [Authored] public float Speed = 1;

    [Authored] public ICutsceneFollower? Follower;

    private readonly List<CutsceneItem> _items = [];
    private readonly CutsceneRecord _record = new();
    private float? _scrubTo;
    private bool _isUpdating;

    /// <summary>False when the player has switched the sound off. Items with sound must then be silent.</summary>
    public static bool IsAudioEnabled { get; set; } = true;

    /// <summary>Called when the cutscene has reached its end or was stopped.</summary>
    public event Action<Cutscene>? Finished;

    public CutsceneState State { get; private set; }

    public bool IsPaused => State == CutsceneState.Paused;

    public float RunningTime { get; private set; }

    public float Duration
    {
        get
        {
            if (_duration > 0)
                return _duration;
            if (_items.Count == 0)
                GatherItems();
            float end = 0;
            foreach (var item in _items)
                end = Math.Max(end, item.EndTime);
            return end;
        }
        set => _duration = value;
    }

    /// <summary>Starts the cutscene, or continues it after a pause.</summary>
    public void Play()
    {
        if (Follower is { } follower)
            follower.OnCutscenePlay(RunningTime);
        if (State == CutsceneState.Paused)
            TellRunning(ItemCall.Resume);
        else if (State == CutsceneState.Inactive)
            Prepare();
        State = CutsceneState.Playing;
    }

    private void Prepare()
    {
        GatherItems();
        foreach (var item in _items)
        {
            item.Phase = Speed < 0 && RunningTime >= item.EndTime ? ItemPhase.After : ItemPhase.Before;
            if (!item.KeepsResult)
                item.Record(_record);
        }
    }

    private void GatherItems()
    {
        _items.Clear();
        Owner.GetComponentsInChildren(_items, includeInactive: true);
        _items.RemoveAll(static item => item.Owner.GetComponentInParent<CutsceneTrack>() is { IsMuted: true });
        foreach (var item in _items)
            (item.Cutscene, item.Group) = (this, item.Owner.GetComponentInParent<CutsceneGroup>());

        // Items with the same start time keep the order of their objects.
        var sorted = _items.OrderBy(static item => item.StartTime).ToArray();
        _items.Clear();
        _items.AddRange(sorted);
    }

    public void Pause()
    {
        if (State == CutsceneState.Playing)
        {
            State = CutsceneState.Paused;
            TellRunning(ItemCall.Pause);
        }
        Follower?.OnCutscenePaused();
    }

    /// <summary>Ends the cutscene, resets it to the beginning and undoes the changes of its items.</summary>
    public void Stop()
    {
        if (State != CutsceneState.Inactive)
        {
            End();
            Raise(Finished);
        }
        Follower?.OnCutsceneStopped();
    }

    private void End()
    {
        State = CutsceneState.Inactive;
        RunningTime = 0;
        _scrubTo = null;
        foreach (var item in _items.ToArray())
            Tell(item, ItemCall.Stop);
        _record.Undo();
    }

    private void Raise(Action<Cutscene>? finished)
    {
        try
        {
            finished?.Invoke(this);
        }
        catch (Exception exception)
        {
            LogFailure(exception, nameof(Finished));
        }
    }

    /// <summary>
    /// Jumps to a time. Events in between are triggered or reversed. Actions that are completely in between are skipped. A playing cutscene continues
    /// from there; otherwise it stays there, paused.
    /// </summary>
    public void ScrubToTime(float time)
    {
        if (State == CutsceneState.Inactive)
        {
            Prepare();
            State = CutsceneState.Paused;
        }

        // When an item calls this, the current frame is completed first.
        if (_isUpdating)
            _scrubTo = time;
        else
            Scrub(Math.Clamp(time, 0, Duration));
        Follower?.OnCutsceneScrubbed(time);
    }

    private void Scrub(float time)
    {
        float delta = time - RunningTime;
        MoveTo(time, isScrub: true);
        foreach (var item in _items.ToArray())
            Tell(item, ItemCall.SetTime, delta);
    }

    protected internal override void OnUpdate()
    {
        if (State != CutsceneState.Playing)
            return;

        float step = Time.Delta * Speed, time = RunningTime + step, duration = Duration;
        MoveTo(Math.Clamp(time, 0, duration), isScrub: false);
        bool hasEnded = step < 0 ? time <= 0 : time >= duration;
        if (!hasEnded || State != CutsceneState.Playing || RunningTime != Math.Clamp(time, 0, duration))
            return;
        if (!Loops)
        {
            Stop();
            return;
        }
        End();
        RunningTime = Speed < 0 ? duration : 0;
        Play();
    }

    protected internal override void OnDisabled()
    {
        if (State != CutsceneState.Inactive)
            Stop();
    }

    private void MoveTo(float time, bool isScrub)
    {
        float delta = time - RunningTime;
        RunningTime = time;
        _isUpdating = true;
        // When running backwards, the items are called in reverse order.
        for (int i = 0; i < _items.Count && State != CutsceneState.Inactive; i++)
            Move(_items[delta < 0 ? _items.Count - 1 - i : i], time, delta, isScrub);
        _isUpdating = false;

        if (_scrubTo is not { } wanted || State == CutsceneState.Inactive)
            return;
        _scrubTo = null;
        Scrub(Math.Clamp(wanted, 0, Duration));
    }

    private void Move(CutsceneItem item, float time, float delta, bool isScrub)
    {
        if (!item.IsAlive())
            return;

        // An item whose exact start has been reached backwards is triggered again when the cutscene runs forwards.
        var (before, now) = (item.Phase, delta < 0 && time == item.StartTime ? ItemPhase.Before : item.PhaseAt(time));
        item.Phase = now;
        bool isEvent = item is GlobalEvent or ActorEvent;
        if (isEvent && before != now)
            Tell(item, now == ItemPhase.After ? ItemCall.Trigger : ItemCall.Reverse);
        if (isEvent)
            return;

        bool isPassedOver = before != now && before != ItemPhase.During && now != ItemPhase.During;
        if (isPassedOver && isScrub)
            return;
        if (before == ItemPhase.Before && now != ItemPhase.Before)
            Tell(item, ItemCall.Trigger);
        if (before == ItemPhase.After && now != ItemPhase.After)
            Tell(item, ItemCall.ReverseEnd);
        if (now == ItemPhase.During && !isScrub)
            Tell(item, ItemCall.UpdateTime, delta);
        if (before != ItemPhase.After && now == ItemPhase.After)
            Tell(item, ItemCall.End);
        if (before != ItemPhase.Before && now == ItemPhase.Before)
            Tell(item, ItemCall.ReverseTrigger);
    }

    private void TellRunning(ItemCall call)
    {
        foreach (var item in _items.ToArray())
            if (item.Phase == ItemPhase.During)
                Tell(item, call);
    }

    private void Tell(CutsceneItem item, ItemCall call, float delta = 0)
    {
        if (!item.IsAlive())
            return;
        try
        {
            item.Tell(call, RunningTime - item.StartTime, delta);
        }
        catch (Exception exception)
        {
            item.LogFailure(exception, call.ToString());
        }
    }
}
