namespace Client.Combat;

// What buffs look like: a few slots of effects on the model, and its scale.
public sealed partial class BuffModule
{
    private static readonly Queue<BuffShowAfxInfo> s_SpareSlots = [];

    private BuffShowAfxInfo?[] m_Slots => field ??= new BuffShowAfxInfo?[Math.Max(SettingMgr.GetInstance().max_buff_afx_cnt, 0)];

    /// <summary>An effect set on the model, shared by all the buffs that show it.</summary>
    public sealed class BuffShowAfxInfo
    {
        public int m_Weight;
        public int m_AfxID;
        public int m_Count;
        public List<int>? m_FxList;
        public List<long>? m_AudioIDList;
    }

    /// <summary>The effect set for a number of stacks. More stacks than the row lists keep its last set.</summary>
    public static int GetBuffShowID(CfgBuffSheet? row, int buffCnt)
    {
        if (row == null || buffCnt < 1)
            return 0;
        if (row.buff_show_afxid_list.Length == 0)
            return row.buff_show_afxid;

        string[] sets = row.buff_show_afxid_list.Split(':');
        return int.TryParse(sets[Math.Min(buffCnt, sets.Length) - 1], out int id) ? id : 0;
    }

    public void AddBuffAfxID(int afxID, int weight, int campId)
    {
        if (afxID == 0 || !m_OwnerEntity.WearsEffects)
            return;

        if (FindBuffShowAfxInfo(afxID) is { } shared)
        {
            shared.m_Weight = Math.Max(shared.m_Weight, weight);
            shared.m_Count++;
            return;
        }

        if (GetEmptyBuffShowAfxInfo(weight) is not { } slot)
            return;

        int entityID = m_OwnerEntity.m_EntityID;
        (slot.m_Weight, slot.m_AfxID, slot.m_Count) = (weight, afxID, 1);
        slot.m_FxList = AttachedFxManager.GetInstance().AddFxByAnimationID4EntityByID(afxID, entityID, playAudio: false, campId: campId);
        PlaySpecials(afxID);
        if (!SoundManager.GetInstance().IfLimitPlaySound())
            slot.m_AudioIDList = AnimationFxManager.GetInstance().PlayAudioByAnimationID(entityID, afxID, force_play: false, campId);
    }

    /// <summary>One buff fewer shows the effect set. Answers whether its slot is free now.</summary>
    public bool RemoveBuffAfxID(int afxID)
    {
        if (afxID == 0 || FindBuffShowAfxInfo(afxID) is not { } slot || --slot.m_Count > 0)
            return false;
        Free(Array.IndexOf(m_Slots, slot));
        return true;
    }

    public void ClearAllBuffAfx()
    {
        for (int i = 0; i < m_Slots.Length; i++)
            Free(i);
    }

    /// <summary>Shows all buffs on the model that the entity has now.</summary>
    public void InitAllBuffAfx()
    {
        if (m_BuffInfoList is not { Count: > 0 })
            return;

        // A buff that came before the model did holds a slot with nothing in it.
        ClearAllBuffAfx();
        for (int i = 0; i < Buffs.Length; i++)
            Show(Buffs[i]);
        ActionBuffScale();
    }

    /// <summary>The size that the buffs give, as a factor on the owner's own.</summary>
    public float GetBuffScale()
    {
        float scale = 1;
        foreach (var buff in Buffs)
            scale += buff.m_BuffScale;
        return scale;
    }

    public void ActionBuffScale()
    {
        if (m_BuffInfoList != null)
            m_OwnerEntity.m_EntityDisplay.ActorInstance?.SetLogicScale(m_OwnerEntity.mLogicScale * GetBuffScale());
    }

    public BuffShowAfxInfo? FindBuffShowAfxInfo(int afxId)
    {
        foreach (var slot in m_Slots)
            if (slot?.m_AfxID == afxId)
                return slot;
        return null;
    }

    private static BuffShowAfxInfo GetShowAfxInfo() => s_SpareSlots.TryDequeue(out var spare) ? spare : new BuffShowAfxInfo();

    private static void CacheShowAfxInfo(BuffShowAfxInfo info) => s_SpareSlots.Enqueue(info);

    private static void ClearAfxShowRes(BuffShowAfxInfo info)
    {
        info.m_FxList?.ForEach(static id => AttachedFxManager.GetInstance().DestoryAttachedFx(id));
        info.m_AudioIDList?.ForEach(static id => SoundManager.GetInstance().StopSoundRecoverSceneMusic(id));
        (info.m_FxList, info.m_AudioIDList) = (null, null);
    }

    /// <summary>The first empty slot, or else the first that shows something lighter.</summary>
    private BuffShowAfxInfo? GetEmptyBuffShowAfxInfo(int weight)
    {
        int index = Array.IndexOf(m_Slots, null);
        if (index < 0)
            index = Array.FindIndex(m_Slots, slot => slot?.m_Weight < weight);
        if (index < 0)
            return null;

        Free(index);
        return m_Slots[index] = GetShowAfxInfo();
    }

    /// <summary>A slot that has got free goes to the weightiest set that found none, or had to leave its own.</summary>
    private void ShowNextInFreeSlot()
    {
        if (Array.IndexOf(m_Slots, null) < 0)
            return;

        EntityBuffInfo? next = null;
        foreach (var buff in Buffs)
            if (buff.m_BuffShowID != 0 && FindBuffShowAfxInfo(buff.m_BuffShowID) == null
                && (next == null || buff.m_CfgBuffSheet.show_afxid_weight > next.m_CfgBuffSheet.show_afxid_weight))
                next = buff;
        if (next == null)
            return;
        foreach (var buff in Buffs)
            if (buff.m_BuffShowID == next.m_BuffShowID)
                Show(buff);
    }

    private void Free(int index)
    {
        if (m_Slots[index] is not { } slot)
            return;

        m_Slots[index] = null;
        ClearAfxShowRes(slot);
        CacheShowAfxInfo(slot);
    }

    private void Show(EntityBuffInfo buff)
    {
        buff.m_BuffShowID = GetBuffShowID(buff.m_CfgBuffSheet, buff.m_BuffCnt);
        AddBuffAfxID(buff.m_BuffShowID, buff.m_CfgBuffSheet.show_afxid_weight, buff.m_CampId);
    }

    private void ShowRemoval(EntityBuffInfo buff)
    {
        if (buff.m_RemoveAnimFxSetID == 0 || !m_OwnerEntity.WearsEffects)
            return;

        AttachedFxManager.GetInstance().AddFxByAnimationID4EntityByID(buff.m_RemoveAnimFxSetID, m_OwnerEntity.m_EntityID);
        PlaySpecials(buff.m_RemoveAnimFxSetID);
    }

    private void PlaySpecials(int afxID)
    {
        if (afxID > 0 && (m_OwnerEntity.IsUser() || m_OwnerEntity.IsNpc()))
            SpecialEffectManager.GetInstance().PlaySpecialEffectByAnimFxID(m_OwnerEntity.m_EntityID, afxID);
    }
}
