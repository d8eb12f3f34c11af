namespace Engine.Animation;

/// <summary>An event at one moment of a cutscene, for each actor of its group.</summary>
public abstract class ActorEvent : CutsceneItem
{
    protected internal abstract void Trigger(SceneObject actor);

    /// <summary>Called when the cutscene runs backwards over the event.</summary>
    protected internal virtual void Reverse(SceneObject actor) { }

    protected internal virtual void Stop(SceneObject actor) { }

    internal override void Tell(ItemCall call, float time, float delta)
    {
        foreach (var actor in Group?.LivingActors ?? [])
        {
            switch (call)
            {
                case ItemCall.Trigger: Trigger(actor); break;
                case ItemCall.Reverse: Reverse(actor); break;
                case ItemCall.Stop: Stop(actor); break;
            }
        }
    }
}

/// <summary>
/// An action that lasts for some time and affects each actor of its group. The times passed to its methods are seconds since the start of the action.
/// </summary>
public abstract class ActorAction : CutsceneItem
{
    [Authored] public float Duration = 1;

    public override float EndTime => StartTime + Duration;

    protected internal abstract void Trigger(SceneObject actor);

    /// <summary>Called in every frame while the action lasts.</summary>
    protected internal virtual void UpdateTime(SceneObject actor, float time, float deltaTime) { }

    protected internal abstract void End(SceneObject actor);

    /// <summary>Called when the cutscene runs back to before the start of the action.</summary>
    protected internal virtual void ReverseTrigger(SceneObject actor) { }

    /// <summary>Called when the cutscene runs back into the action from after its end.</summary>
    protected internal virtual void ReverseEnd(SceneObject actor) { }

    /// <summary>Called when the cutscene jumps to another time, even if that is outside the action.</summary>
    protected internal virtual void SetTime(SceneObject actor, float time, float deltaTime) { }

    protected internal virtual void Pause(SceneObject actor) { }
    protected internal virtual void Resume(SceneObject actor) { }

    /// <summary>Called when the cutscene has stopped.</summary>
    protected internal virtual void Stop(SceneObject actor) { }

    internal override void Tell(ItemCall call, float time, float delta)
    {
        foreach (var actor in Group?.LivingActors ?? [])
        {
            switch (call)
            {
                case ItemCall.Trigger: Trigger(actor); break;
                case ItemCall.UpdateTime: UpdateTime(actor, time, delta); break;
                case ItemCall.End: End(actor); break;
                case ItemCall.ReverseTrigger: ReverseTrigger(actor); break;
                case ItemCall.ReverseEnd: ReverseEnd(actor); break;
                case ItemCall.SetTime: SetTime(actor, time, delta); break;
                case ItemCall.Pause: Pause(actor); break;
                case ItemCall.Resume: Resume(actor); break;
                case ItemCall.Stop: Stop(actor); break;
            }
        }
    }
}
