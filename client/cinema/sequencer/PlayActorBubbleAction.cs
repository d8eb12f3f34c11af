/*
 * Start and end send the same bubble data to one static handler, and only the active flag tells
 * showing from hiding. Running back over the start counts as an end, so no bubble is left over.
 */
using System.Numerics;
using Engine.Animation;

namespace Client.Cinema;

/// <summary>Shows a speech bubble over its actors while it lasts.</summary>
public sealed class PlayActorBubbleAction : ActorAction
{
    public static Action<CutsceneActor?, int, Vector3, float, bool>? s_OnPlayBubbleActionHandler;

    [Authored] public int m_BubbleID;
    [Authored] public Vector3 m_Offset = new(0, 0.5f, 0);
    [Authored] public float m_FactorRate;

    protected override void Trigger(SceneObject actor) => Show(actor, active: true);

    protected override void End(SceneObject actor) => Show(actor, active: false);

    protected override void ReverseTrigger(SceneObject actor) => End(actor);

    private void Show(SceneObject actor, bool active)
    {
        // An id below 1 means no bubble, and an actor without a CutsceneActor is skipped. The test
        // is the same for hiding, so both calls pass or fail alike.
        if (m_BubbleID >= 1 && actor.GetComponent<CutsceneActor>() is { } speaker)
            s_OnPlayBubbleActionHandler?.Invoke(speaker, m_BubbleID, m_Offset, m_FactorRate, active);
    }
}
