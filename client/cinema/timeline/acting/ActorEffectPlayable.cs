/*
 * Drives float properties of the actor's material from one value to another over the clip. Apply
 * writes all values of the chosen effect when the clip is entered or left, and PrepareFrame writes
 * in between only those that change. Both go through Write, which picks the properties by
 * m_EffectType.
 */
using Engine.Animation;

namespace Client.Cinema;

public enum EActorEffectType
{
    PlayDieEffect = 1,
    PlayYinyingFaceEffect = 2,
}

/// <summary>Dissolves the actor, or lets a shadow fall over its face.</summary>
public sealed class ActorEffectPlayableAsset(string name = "") : ActorPlayableAsset(name)
{
    [Authored] public EActorEffectType m_EffectType = EActorEffectType.PlayDieEffect;
    [Authored] public string m_MaterialName = "";
    [Authored] public float m_StaFloatParam, m_EndFloatParam = 1, m_StaFloatParam1, m_EndFloatParam1 = 1;

    protected override TimelineBehaviour CreatePlayable() => new ActorEffectPlayable(this);
}

public sealed class ActorEffectPlayable(ActorEffectPlayableAsset asset) : ActorPlayable
{
    protected override void Apply(CutsceneActor actor, bool active)
    {
        // Leaving writes the end values (progress 1), so the effect is complete even if no frame
        // fell on the clip's very end. At or before the clip's start, as after winding back,
        // leaving writes nothing.
        if (active || m_PlayableDirector.Time > m_TimelineClip.Start)
            Write(actor, active ? Progress : 1, alsoSteady: true);
    }

    protected override void PrepareFrame(in TimelineFrame frame)
    {
        // The actor is known only once Enter has run.
        if (m_CutsceneActor.IsAlive())
            Write(m_CutsceneActor, Progress, alsoSteady: false);
    }

    private void Write(CutsceneActor actor, float progress, bool alsoSteady)
    {
        // Equal start and end values are steady and are sent by Apply alone. From 0 to 1, progress
        // 0.25 writes 0.25.
        bool writesFirst = alsoSteady || asset.m_StaFloatParam != asset.m_EndFloatParam;
        float first = float.Lerp(asset.m_StaFloatParam, asset.m_EndFloatParam, progress);
        if (asset.m_EffectType == EActorEffectType.PlayDieEffect && writesFirst)
            actor.SetMaterialFloat("_DissolveThreshold", first);
        if (asset.m_EffectType != EActorEffectType.PlayYinyingFaceEffect)
            return;
        if (writesFirst)
            actor.SetMaterialFloat(asset.m_MaterialName, "_guodu", first);
        if (alsoSteady || asset.m_StaFloatParam1 != asset.m_EndFloatParam1)
            actor.SetMaterialFloat(asset.m_MaterialName, "_toumingdu", float.Lerp(asset.m_StaFloatParam1, asset.m_EndFloatParam1, progress));
    }
}
