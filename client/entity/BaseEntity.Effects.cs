namespace Client.Entity;

// The effects and sounds that hang on an entity. Effects are remembered while it is a fake and come back with its model.
public abstract partial class BaseEntity
{
    /// <summary>The effect sets that wait for the model to be shown.</summary>
    private readonly List<int> m_AttachFxIDList = [];

    /// <summary>The running instances by effect set.</summary>
    private readonly Dictionary<int, List<int>?> m_CurAttachList = [];
    private readonly List<int> m_BodyFxIDList = [];
    private readonly List<long> m_AttachSoundIDList = [];
    private readonly Dictionary<int, EFxType> m_FxTypes = [];
    private int m_TaskFxID;

    public void AddAttachFx(int fxID, EFxType fxType = EFxType.EFx_Count)
    {
        if (NeedsInstances(fxID, fxType))
            StartAttachFx(fxID, fxType);
    }

    /// <summary>Puts the effect on another model of this entity, such as its mount.</summary>
    public void AddAttachInstanceAttachFx(int fxID, CharacterInstance? instance, EFxType fxType = EFxType.EFx_Count)
    {
        if (instance.IsAlive() && NeedsInstances(fxID, fxType))
            m_CurAttachList[fxID] = AttachedFxManager.GetInstance().AddFxByAnimationID4ActorByID(fxID, instance, fxType, playAudio: false);
    }

    public void RemoveAttachFxByID(int fxID)
    {
        if (fxID == 0)
            return;

        m_AttachFxIDList.Remove(fxID);
        m_FxTypes.Remove(fxID);
        if (m_CurAttachList.Remove(fxID, out List<int>? runtimeIDs))
            DestroyInstances(runtimeIDs);
    }

    public List<int>? GetAttachEffectRuntimeID(int fxID) => m_CurAttachList.GetValueOrDefault(fxID);

    /// <summary>Replaces the body effects.</summary>
    public void AddBodyFxList(IReadOnlyList<int>? fxList)
    {
        if (fxList == null)
            return;

        RemoveBodyFxList();
        for (int i = 0; i < fxList.Count; i++)
        {
            AddAttachFx(fxList[i]);
            m_BodyFxIDList.Add(fxList[i]);
        }
    }

    public void RemoveBodyFxList()
    {
        foreach (int fxID in m_BodyFxIDList)
            RemoveAttachFxByID(fxID);
        m_BodyFxIDList.Clear();
    }

    public void AddTaskFx(int fxID)
    {
        if (fxID == m_TaskFxID)
            return;

        RemoveTaskFx();
        AddAttachFx(fxID);
        m_TaskFxID = fxID;
    }

    public void RemoveTaskFx()
    {
        RemoveAttachFxByID(m_TaskFxID);
        m_TaskFxID = 0;
    }

    /// <summary>Takes the running effects off and remembers them for <see cref="RevertAllAttachFxFromCache"/>.</summary>
    public void RecordAllAttachFx()
    {
        foreach (var (fxID, runtimeIDs) in m_CurAttachList)
        {
            DestroyInstances(runtimeIDs);
            Remember(fxID);
        }

        m_CurAttachList.Clear();
    }

    public void RevertAllAttachFxFromCache()
    {
        for (int i = 0; i < m_AttachFxIDList.Count; i++)
        {
            int fxID = m_AttachFxIDList[i];
            if (!m_CurAttachList.ContainsKey(fxID))
                StartAttachFx(fxID, m_FxTypes.GetValueOrDefault(fxID, EFxType.EFx_Count));
        }

        m_AttachFxIDList.Clear();
    }

    public void RemoveAllAttachFx()
    {
        foreach (var (fxID, runtimeIDs) in m_CurAttachList)
        {
            try
            {
                DestroyInstances(runtimeIDs);
            }
            catch (Exception exception)
            {
                Log.Exception(exception, $"removing effect {fxID} of entity {m_EntityID}");
            }
        }

        m_AttachFxIDList.Clear();
        m_CurAttachList.Clear();
        m_BodyFxIDList.Clear();
        m_TaskFxID = 0;
    }

    /// <summary>Tells when an attached effect has loaded. Only for effects of exactly one instance.</summary>
    public void DropFxLoadedCallback(int fxID, FxInstance.FxResLoadedComplete callback)
    {
        if (GetAttachEffectRuntimeID(fxID) is [int runtimeID])
            AttachedFxManager.GetInstance().AddFxLoadedCallback(runtimeID, callback);
    }

    public void AddAttachSound(SoundPlayer? soundPlayer)
    {
        if (m_EntityDisplay.ActorInstance is not { } model || soundPlayer is not { uSoundID: >= 1 })
            return;

        Seat(soundPlayer, model.trans);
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

    /// <summary>Notes an effect that was asked for, and answers whether its instances are to be made now.</summary>
    private bool NeedsInstances(int fxID, EFxType fxType)
    {
        if (fxID <= 0)
            return false;

        if (fxType != EFxType.EFx_Count)
            m_FxTypes[fxID] = fxType;
        if (!m_IsUseFake)
            return !m_CurAttachList.ContainsKey(fxID);

        Remember(fxID);
        return false;
    }

    private void Remember(int fxID)
    {
        if (!m_AttachFxIDList.Contains(fxID))
            m_AttachFxIDList.Add(fxID);
    }

    private void StartAttachFx(int fxID, EFxType fxType) => m_CurAttachList[fxID] = PlayFxOnSelf(fxID, fxType);

    /// <summary>Plays an effect set with its sound, without remembering it.</summary>
    internal List<int>? PlayFxOnSelf(int fxID, EFxType fxType = EFxType.EFx_Count)
        => AttachedFxManager.GetInstance().AddFxByAnimationID4EntityByID(fxID, m_EntityID, fxType: fxType, playAudio: true);

    private static void DestroyInstances(List<int>? runtimeIDs)
    {
        foreach (int runtimeID in runtimeIDs ?? [])
            AttachedFxManager.GetInstance().DestoryAttachedFx(runtimeID);
    }

    private static void Seat(SoundPlayer soundPlayer, Transform? parent)
    {
        soundPlayer.Transform.SetParent(parent, keepWorldPlace: false);
        soundPlayer.Transform.ResetLocal();
    }
}
