namespace Engine.Animation;

/// <summary>Happens once, to the whole cutscene.</summary>
public abstract class GlobalEvent : CutsceneItem
{
    protected internal abstract void Trigger();

    /// <summary>The cutscene runs back over the moment.</summary>
    protected internal virtual void Reverse() { }

    protected internal virtual void Stop() { }

    internal override void Tell(ItemCall call, float time, float delta)
    {
        switch (call)
        {
            case ItemCall.Trigger: Trigger(); break;
            case ItemCall.Reverse: Reverse(); break;
            case ItemCall.Stop: Stop(); break;
        }
    }
}

/// <summary>Lasts for a while and acts on the whole cutscene. Times are seconds since its own start.</summary>
public abstract class GlobalAction : CutsceneItem
{
    [Authored] public float Duration = 1;

    public override float EndTime => StartTime + Duration;

    protected internal abstract void Trigger();

    /// <summary>Each frame from the start to the end.</summary>
    protected internal virtual void UpdateTime(float time, float deltaTime) { }

    protected internal abstract void End();

    /// <summary>The cutscene goes back to before the start.</summary>
    protected internal virtual void ReverseTrigger() { }

    /// <summary>The cutscene comes back in over the end.</summary>
    protected internal virtual void ReverseEnd() { }

    /// <summary>The cutscene was put to another time, which may lie outside the action.</summary>
    protected internal virtual void SetTime(float time, float deltaTime) { }

    protected internal virtual void Pause() { }
    protected internal virtual void Resume() { }

    /// <summary>The cutscene has stopped.</summary>
    protected internal virtual void Stop() { }

    internal override void Tell(ItemCall call, float time, float delta)
    {
        switch (call)
        {
            case ItemCall.Trigger: Trigger(); break;
            case ItemCall.UpdateTime: UpdateTime(time, delta); break;
            case ItemCall.End: End(); break;
            case ItemCall.ReverseTrigger: ReverseTrigger(); break;
            case ItemCall.ReverseEnd: ReverseEnd(); break;
            case ItemCall.SetTime: SetTime(time, delta); break;
            case ItemCall.Pause: Pause(); break;
            case ItemCall.Resume: Resume(); break;
            case ItemCall.Stop: Stop(); break;
        }
    }
}
