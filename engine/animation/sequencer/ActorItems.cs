namespace Engine.Animation;

/// <summary>Happens once, to each actor of its group.</summary>
public abstract class ActorEvent : CutsceneItem
{
    protected internal abstract void Trigger(SceneObject actor);

    /// <summary>The cutscene runs back over the moment.</summary>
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

/// <summary>Lasts for a while and acts on each actor of its group. Times are seconds since its own start.</summary>
public abstract class ActorAction : CutsceneItem
{
    [Authored] public float Duration = 1;

    public override float EndTime => StartTime + Duration;

    protected internal abstract void Trigger(SceneObject actor);

    /// <summary>Each frame from the start to the end.</summary>
    protected internal virtual void UpdateTime(SceneObject actor, float time, float deltaTime) { }

    protected internal abstract void End(SceneObject actor);

    /// <summary>The cutscene goes back to before the start.</summary>
    protected internal virtual void ReverseTrigger(SceneObject actor) { }

    /// <summary>The cutscene comes back in over the end.</summary>
    protected internal virtual void ReverseEnd(SceneObject actor) { }

    /// <summary>The cutscene was put to another time, which may lie outside the action.</summary>
    protected internal virtual void SetTime(SceneObject actor, float time, float deltaTime) { }

    protected internal virtual void Pause(SceneObject actor) { }
    protected internal virtual void Resume(SceneObject actor) { }

    /// <summary>The cutscene has stopped.</summary>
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
