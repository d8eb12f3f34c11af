namespace Client.Entity;

/// <summary>
/// The effects and sounds that hang on an entity. Effects are remembered while it is a fake and come back with its model. Each entity has one of
/// these for good.
/// </summary>
public sealed class WornEffects(BaseEntity entity)
{
    private readonly BaseEntity m_Entity = entity;
    private readonly List<WornEffect> m_Effects = [];
    private readonly List<long> m_AttachSoundIDList = [];

    /// <summary>What an effect is for. All effects of the body are replaced together, and a task has one effect.</summary>
    private enum EEffectUse
    {
        Other,
        Body,
        Task,
    }

    public void AddAttachFx(int fxID, EFxType fxType = EFxType.EFx_Count) => Wear(fxID, fxType, on: null);

    /// <summary>Puts the effect on another model of this entity, such as its wings. It ends with that model.</summary>
    public void AddAttachInstanceAttachFx(int fxID, CharacterInstance? instance, EFxType fxType = EFxType.EFx_Count)
    {
        if (instance.IsAlive())
            Wear(fxID, fxType, instance);
    }

    public void RemoveAttachFxByID(int fxID)
    {
        if (FindEffect(fxID) is not { } effect)
            return;

        m_Effects.Remove(effect);
        effect.Stop();
    }

    /// <summary>The running instances; null while there are none.</summary>
    public List<int>? GetAttachEffectRuntimeID(int fxID) => FindEffect(fxID)?.Running;

    /// <summary>Replaces the body effects.</summary>
    public void AddBodyFxList(IReadOnlyList<int>? fxList)
    {
        if (fxList == null)
            return;

        RemoveBodyFxList();
        for (int i = 0; i < fxList.Count; i++)
            Wear(fxList[i], EFxType.EFx_Count, on: null)?.Use = EEffectUse.Body;
    }

    public void RemoveBodyFxList() => RemoveEffectsFor(EEffectUse.Body);

    public void AddTaskFx(int fxID)
    {
        if (FindEffect(fxID) is { Use: EEffectUse.Task })
            return;

        RemoveTaskFx();
        Wear(fxID, EFxType.EFx_Count, on: null)?.Use = EEffectUse.Task;
    }

    public void RemoveTaskFx() => RemoveEffectsFor(EEffectUse.Task);

    /// <summary>Takes the running effects off, until <see cref="RevertAllAttachFxFromCache"/>.</summary>
    public void RecordAllAttachFx()
    {
        foreach (var effect in m_Effects)
            effect.Stop();
    }

    public void RevertAllAttachFxFromCache()
    {
        for (int i = 0; i < m_Effects.Count; i++)
            Start(m_Effects[i]);
    }

    /// <summary>Tells when an attached effect has loaded. Only for effects of exactly one instance.</summary>
    public void DropFxLoadedCallback(int fxID, FxInstance.FxResLoadedComplete callback)
    {
        if (GetAttachEffectRuntimeID(fxID) is [int runtimeID])
            AttachedFxManager.GetInstance().AddFxLoadedCallback(runtimeID, callback);
    }

    public void AddAttachSound(SoundPlayer? soundPlayer)
    {
        if (m_Entity.m_EntityDisplay.ActorInstance is not { } model || soundPlayer is not { uSoundID: >= 1 })
            return;

        // Nothing is heard from below a hidden model, such as that of a driver inside a tank.
        var heard = model.Owner.IsActive ? model : (m_Entity as CharacterEntity)?.curInstance ?? model;
        Seat(soundPlayer, heard.trans);
        if (!m_AttachSoundIDList.Contains(soundPlayer.uSoundID))
            m_AttachSoundIDList.Add(soundPlayer.uSoundID);
    }

    public void RemoveAttachSound(SoundPlayer? soundPlayer)
    {
        if (soundPlayer is not { uSoundID: >= 1 })
            return;

        Seat(soundPlayer, SoundManager.GetInstance().rootTrans);
        m_AttachSoundIDList.Remove(soundPlayer.uSoundID);
    }

    public void RemoveAllAttachSound()
    {
        // A sound that stops takes itself out of the list.
        while (m_AttachSoundIDList is [.., long last])
        {
            m_AttachSoundIDList.RemoveAt(m_AttachSoundIDList.Count - 1);
            SoundManager.GetInstance().StopSound(last);
        }
    }

    public void Clear()
    {
        foreach (var effect in m_Effects)
            Guarded.Run("removing an entity's effect", effect.Stop);
        m_Effects.Clear();
        m_AttachSoundIDList.Clear();
    }

    /// <summary>Another shape is about to hide the body: the effects on it rest, and come back with it.</summary>
    public void RestAttachFx() => m_Effects.ForEach(static effect => effect.Rests = true);

    public void WakeAttachFx() => m_Effects.ForEach(static effect => effect.Rests = false);

    /// <summary>A fake gets the effect when it is shown.</summary>
    private WornEffect? Wear(int fxID, EFxType fxType, CharacterInstance? on)
    {
        if (fxID <= 0)
            return null;

        var effect = FindEffect(fxID);
        if (effect == null)
            m_Effects.Add(effect = new WornEffect(fxID));
        if (fxType != EFxType.EFx_Count)
            effect.Type = fxType;
        if (effect.Running == null || effect.HasLostModel)
            effect.MoveTo(on);
        effect.Rests = false;
        Start(effect);
        return effect;
    }

    private void Start(WornEffect effect)
    {
        if (!m_Entity.WearsEffects || effect.Rests || effect.Running != null || effect.HasLostModel)
            return;
        effect.Running = effect.Carrier is { } model
            ? AttachedFxManager.GetInstance().AddFxByAnimationID4ActorByID(effect.ID, model, effect.Type, layer: model.Owner.Layer)
            : m_Entity.PlayFxOnSelf(effect.ID, effect.Type);
    }

    private WornEffect? FindEffect(int fxID)
    {
        foreach (var effect in m_Effects)
            if (effect.ID == fxID)
                return effect;
        return null;
    }

    private void RemoveEffectsFor(EEffectUse use)
    {
        while (m_Effects.Find(effect => effect.Use == use) is { } effect)
            RemoveAttachFxByID(effect.ID);
    }

    private static void Seat(SoundPlayer soundPlayer, Transform? parent)
    {
        soundPlayer.Transform.SetParent(parent, keepWorldPlace: false);
        soundPlayer.Transform.ResetLocal();
    }

    /// <summary>An effect set that the entity wears, whether or not it can be seen now.</summary>
    private sealed class WornEffect(int id)
    {
        public readonly int ID = id;
        public EFxType Type = EFxType.EFx_Count;
        public EEffectUse Use;

        /// <summary>The running instances; null while it is off.</summary>
        public List<int>? Running;

        /// <summary>The effect belongs to a body that is out of sight.</summary>
        public bool Rests;

        private int m_CarrierLife;

        /// <summary>The model that wears the effect; null where that is the model that stands for the entity.</summary>
        public CharacterInstance? Carrier { get; private set; }

        public bool HasLostModel => Carrier is { } model && (!model.IsAlive() || model.life != m_CarrierLife);

        public void MoveTo(CharacterInstance? carrier)
        {
            Stop();
            (Carrier, m_CarrierLife) = (carrier, carrier?.life ?? 0);
        }

        public void Stop()
        {
            var instances = Running;
            Running = null;
            foreach (int runtimeID in instances ?? [])
                AttachedFxManager.GetInstance().DestoryAttachedFx(runtimeID);
        }
    }
}
