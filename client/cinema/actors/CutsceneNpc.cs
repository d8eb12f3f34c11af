using Engine.Animation;

namespace Client.Cinema;

/// <summary>The place of a creature in a cutscene.</summary>
public sealed class CutsceneNpc : CutsceneActor
{
    /// <summary>The client does not read it; templates only carry it.</summary>
    [Authored] public bool m_IsReplacNpc;

    /// <summary>A creature of the scene that plays this part moves the place to where it stands.</summary>
    [Authored] public bool m_IsReplaceNpcTrans = true;

    public override bool CreateActorObj()
    {
        if (characterInstance != null)
            return true;
        if (m_ActorResName.Length == 0)
            return false;
        var info = new SimpleCharacterResInfo(m_ActorResName, AnimatorName, m_AniControllerName)
        {
            closeCastShadows = true,
            actorAnimationList = m_ActorAnimationList,
        };
        var model = ActorManager.GetInstance().GetSimpleCharacterInstance(info, CullingMode.AlwaysAnimate, isFake: false,
            EActorPriorityType.EActorPriority_Story);
        return Adopt(model) && base.CreateActorObj();
    }

    public bool ReplaceActorObj(CharacterInstance? instance) => Adopt(instance);
}
