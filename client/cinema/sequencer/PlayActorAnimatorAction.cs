/*
 * The clip goes to the authored m_CutsceneActor, not to the actor handed in by the sequencer, and
 * the same clip name is used to stop it at the end. Without a living m_CutsceneActor nothing
 * happens.
 */
using Engine.Animation;

namespace Client.Cinema;

/// <summary>Plays a clip on an actor, and freezes it at the end.</summary>
public sealed class PlayActorAnimatorAction : ActorAction
{
    [Authored] public CutsceneActor? m_CutsceneActor;
    [Authored] public int m_Layer;
    [Authored] public string m_AnimName = "stand";
    [Authored] public float m_CrossFadeTime, m_Speed = 1;
    [Authored] public bool m_Restart = true;

    protected override void Trigger(SceneObject actor) => m_CutsceneActor.OrNull()?.PlayAnimation(m_AnimName, m_CrossFadeTime, m_Speed, m_Restart, m_Layer);

    protected override void End(SceneObject actor) => m_CutsceneActor.OrNull()?.StopAnimation(m_AnimName);
}
