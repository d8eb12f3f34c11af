namespace Engine.Animation;

/// <summary>An event at one moment of a cutscene that doesn't belong to an actor.</summary>
public abstract class GlobalEvent : CutsceneItem
{
    protected internal abstract void Trigger();

    /// <summary>Called when the cutscene runs backwards over the event.</summary>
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

/// <summary>
/// An action that lasts for some time and doesn't belong to an actor. The times passed to its methods are seconds since the start of the action.
/// </summary>
public abstract class GlobalAction : CutsceneItem
{
    [Authored] public float Duration = 1;

    public override float EndTime => StartTime + Duration;

    protected internal abstract void Trigger();

    /// <summary>Called in every frame while the action lasts.</summary>
    protected internal virtual void UpdateTime(float time, float deltaTime) { }

    protected internal abstract void End();

    /// <summary>Called when the cutscene runs back to before the start of the action.</summary>
    protected internal virtual void ReverseTrigger() { }

    /// <summary>Called when the cutscene runs back into the action from after its end.</summary>
    protected internal virtual void ReverseEnd() { }

    /// <summary>Called when the cutscene jumps to another time, even if that is outside the action.</summary>
    protected internal virtual void SetTime(float time, float deltaTime) { }

    protected internal virtual void Pause() { }
    protected internal virtual void Resume() { }

    /// <summary>Called when the cutscene has stopped.</summary>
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
