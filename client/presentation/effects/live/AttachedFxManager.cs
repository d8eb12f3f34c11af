using System.Numerics;

namespace Client.Presentation;

/// <summary>
/// Plays the effects of the effect table on entities and actors. Callers get an id for each effect, or 0 if it couldn't be started. Calls with the id of an
/// effect that has ended do nothing.
/// </summary>
public sealed partial class AttachedFxManager : Singleton<AttachedFxManager>
{
    private readonly List<ActiveEffectBase> m_AttachedFxList = [];
    private readonly List<ActiveEffectBase> m_AttachedFxCacheList = [];
    private readonly Dictionary<int, ActiveEffectBase> m_AttachedFxMapList = [];
    private int m_InternalSerialID = 1;

    public int NewSerialID() => m_InternalSerialID = m_InternalSerialID == int.MaxValue ? 1 : m_InternalSerialID + 1;

    public ActiveEffectBase? GetAttachedFx(int runtimeID) => m_AttachedFxMapList.GetValueOrDefault(runtimeID);

    /// <summary>Adds an effect. All other methods that add effects call this one.</summary>
    /// <param name="delay">The delay in seconds.</param>
    public int AddFxByConfEffect4Actor(ConfEffect? confEffect, ActorInstance? actor, Quaternion rotation, EFxType fxType = EFxType.EFx_Static,
        float delay = 0, int layer = AnyLayer, int campId = 0, float effect_scale = 1, bool isHit = false, int srcEntityId = 0)
    {
        if (confEffect == null || actor == null || actor.isFake || TakeEffect((EEffectType)confEffect.fx_type) is not { } effect)
            return 0;

        int runtimeID = NewSerialID();
        effect.Init(confEffect, delay, campId);
        effect.actorInstance = actor;
        effect.rotation = rotation;
        effect.fxType = (int)fxType;
        effect.layer = layer;
        effect.runtime_id = runtimeID;
        effect.effect_scale = effect_scale;
        effect.isHit = isHit;
        effect.srcEntityId = srcEntityId;
        if (confEffect.fx_RepeatMode != 0)
            effect.SetAlpha(actor.Presence);
        m_AttachedFxList.Add(effect);
        m_AttachedFxMapList[runtimeID] = effect;
        if (confEffect.is_static)
            effect.Update();
        return runtimeID;
    }

    private ActiveEffectBase? TakeEffect(EEffectType type)
    {
        for (int i = 0; i < m_AttachedFxCacheList.Count; i++)
        {
            var cached = m_AttachedFxCacheList[i];
            if (cached.type != type)
                continue;
            m_AttachedFxCacheList.RemoveAt(i);
            return cached;
        }
        return type switch
        {
            EEffectType.EEffect_Entity => new EntityAttachedEffect(),
            EEffectType.EEffect_World => new WorldEffect(),
            EEffectType.EEffect_UI => new UIEffect(),
            EEffectType.EEffect_MainCamera => new CameraEffect(),
            _ => null,
        };
    }

    public override void OnUpdate(float deltaTime)
    {
        // The index must stay within the list, because a callback may end several effects during the loop.
        for (int i = m_AttachedFxList.Count - 1; i >= 0; i = Math.Min(i, m_AttachedFxList.Count) - 1)
        {
            var effect = m_AttachedFxList[i];
            if (Time.Now < effect.startTime)
                continue;
            effect.Update();
            if (effect.IsEnd())
                End(effect);
        }
    }

    public override void Clear() => m_AttachedFxCacheList.Clear();

    private void End(ActiveEffectBase effect)
    {
        m_AttachedFxMapList.Remove(effect.runtime_id);
        m_AttachedFxList.Remove(effect);
        effect.Reset();
        m_AttachedFxCacheList.Add(effect);
    }

    /// <summary>Ends an effect. It is still shown for the delete delay of its record.</summary>
    public void RemoveActorFxByRuntimeID(int runtimeID) => DestoryAttachedFx(runtimeID);

    /// <param name="delay">Milliseconds until the effect is removed; 0 for the delete delay of its record.</param>
    public void DestoryAttachedFx(int runtimeID, float delay = 0)
    {
        if (GetAttachedFx(runtimeID) is not { } effect)
            return;
        if (delay > 0)
            effect.deleteDelay = delay;
        End(effect);
    }

    /// <param name="removeImmediately">When false, the effect stays for its delete delay, or plays to its end if it has none.</param>
    public void DestoryAttachedFxEx(int runtimeID, bool removeImmediately = true)
    {
        if (GetAttachedFx(runtimeID) is not { } effect)
            return;
        effect.deleteDelay = removeImmediately ? 0 : effect.FxDeleteDelay();
        End(effect);
    }

    /// <summary>Ends the effects on an actor, except the static ones.</summary>
    public void RemoveActorFx(ActorInstance? actor)
    {
        for (int i = m_AttachedFxList.Count - 1; i >= 0; i--)
            if (m_AttachedFxList[i] is { isStatic: false } effect && effect.actorInstance == actor)
                End(effect);
    }

    /// <summary>
    /// Called when an actor is returned to the pool. Effects are removed from its model, because they would otherwise be visible on the next entity that gets
    /// the model.
    /// </summary>
    public void LeaveActor(ActorInstance actor)
    {
        for (int i = m_AttachedFxList.Count - 1; i >= 0; i--)
            if (m_AttachedFxList[i] is var effect && effect.actorInstance == actor && !effect.LeaveActor())
                End(effect);
    }

    public void SetEfectActive(int runtimeID, bool active) => GetAttachedFx(runtimeID)?.SetEffectActive(active);

    public void AddFxLoadedCallback(int runtimeID, FxInstance.FxResLoadedComplete? callback) => GetAttachedFx(runtimeID)?.AddLoadedCallback(callback);

    public void PlayAlphaEffect(int runtimeID, float alpha) => GetAttachedFx(runtimeID)?.SetAlpha(alpha);

    /// <summary>Called when the alpha of an actor changes. Its endless effects get the same alpha. Other effects don't change.</summary>
    public void FadeEndlessFx(ActorInstance actor, float alpha)
    {
        foreach (var effect in m_AttachedFxList)
            if (effect.actorInstance == actor && effect.m_ConfEffect is { fx_RepeatMode: not 0 })
                effect.SetAlpha(alpha);
    }

    public void ChangeEffectByLogicType(int entityID, ESpecialEffectLogicType logicType, bool show)
    {
        if (logicType == ESpecialEffectLogicType.Weapon)
            EntityManager.GetInstance().GetEntity<PlayerEntity>(entityID)?.ChangeEffectByLogicType(logicType, show);
    }
}
