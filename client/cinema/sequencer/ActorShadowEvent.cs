/*
 * Each event writes its fixed value to the CutsceneActor of an actor when it triggers, and the
 * opposite value when it is reversed. Actors without that component are passed over.
 */
using Engine.Animation;

namespace Client.Cinema;

/// <summary>Switches the blob shadow of its actors.</summary>
public abstract class ActorShadowEvent(bool enables) : ActorEvent
{
    protected override void Record(CutsceneRecord record) => Group?.Actors.FindAll(static actor => actor.IsAlive()).ForEach(record.KeepActive);

    protected override void Trigger(SceneObject actor) => actor.GetComponent<CutsceneActor>()?.m_EnableShadow = enables;

    /// <summary>
    /// The value is derived from enables, not from a remembered state, so reversing
    /// EnableActorShadow writes false.
    /// </summary>
    protected override void Reverse(SceneObject actor) => actor.GetComponent<CutsceneActor>()?.m_EnableShadow = !enables;
}

public sealed class EnableActorShadow() : ActorShadowEvent(enables: true);

public sealed class DisableActorShadow() : ActorShadowEvent(enables: false);
