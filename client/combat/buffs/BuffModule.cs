using PBProto;

namespace Client.Combat;

/// <summary>The buffs of a character and what they forbid. Changes are only flagged when they come, and handled once a frame.</summary>
public sealed partial class BuffModule(CharacterEntity owner) : BaseEntityModule(owner)
{
    /// <summary>The kind of buff whose first parameter is a control effect.</summary>
    public static int s_stateBuffType = 4;

    /// <summary>Whether the control effects are worked out from the buffs. Otherwise the server lists them.</summary>
    public static bool s_CheckState = true;

    public bool m_HasCanCancelBuff;
    public bool m_HasCanActiveBuff;
    public bool m_IsActiveBuff;
    public int m_BuffGuid;

    private readonly List<EntityBuffInfo> m_ShowBuffInfoList = [];

    // Newest first. Null until the entity is built, and again once it is cleared.
    private List<EntityBuffInfo>? m_BuffInfoList;
    private bool m_ShowBuffListDirty;
    private bool m_ActionShowBuffListDirty;

    private static ClientEventManager Events => ClientEventManager.GetInstance();

    private ReadOnlySpan<EntityBuffInfo> Buffs => System.Runtime.InteropServices.CollectionsMarshal.AsSpan(m_BuffInfoList);

    public void InitBuffByList(PBBuffList? buffList)
    {
        if (m_BuffInfoList is { Count: > 0 })
        {
            ClearAllBuffAfx();
            m_ActionShowBuffListDirty = mCheckBuffState = true;
        }

        m_BuffInfoList = [];
        if (buffList == null)
            return;
        foreach (var buff in buffList.entity_buff)
            AddBuff(BuffNotice.Of(buff));
    }

    /// <summary>Drops everything without the effects and states that follow a removal.</summary>
    public void ClearBuff()
    {
        if (m_BuffInfoList == null)
            return;

        ClearCanCancelStatus();
        m_BuffInfoList = null;
        m_BuffEffectIDList = null;
        m_ShowBuffInfoList.Clear();
        ClearAllBuffAfx();
        (m_Shape, mTauntTargetId, mCheckBuffState) = (null, 0, false);
        m_ActionShowBuffListDirty = true;
    }

    public void OnUpdate()
    {
        if (m_BuffInfoList == null)
            return;

        bool hasChanged = Take(ref m_ActionShowBuffListDirty);
        if (hasChanged)
            AnnounceChange();
        if (Take(ref mCheckBuffState))
            CheckBuffState();
        if (hasChanged)
            FollowKinds();
    }

    public void SetShowBuffListDirty() => m_ActionShowBuffListDirty = true;

    /// <summary>By the number of the single buff, not that of its row.</summary>
    public bool HasBuff(int buffId) => Find(buffId) != null;

    public int GetShowBuffCount() => GetShowBuffList()?.Count ?? 0;

    /// <summary>The buffs that panels show: colour 1, then 0, then 2, and the newest first within a colour.</summary>
    public List<EntityBuffInfo>? GetShowBuffList()
    {
        if (m_BuffInfoList == null)
            return null;
        if (!Take(ref m_ShowBuffListDirty))
            return m_ShowBuffInfoList;

        m_ShowBuffInfoList.Clear();
        m_ShowBuffInfoList.AddRange(m_BuffInfoList.Where(static buff => buff.m_CfgBuffSheet.self_hp_show != 0)
            .OrderBy(static buff => buff.m_CfgBuffSheet.buff_color switch { 1 => 0, 0 => 1, _ => 2 }));
        return m_ShowBuffInfoList;
    }

    public void ChangeCanCancelBuff(int buffID) => Prompt(buffID, canCancel: true, isActive: true);

    public void ChangeCanActiveBuff(int buffID, bool isActive) => Prompt(buffID, canCancel: false, isActive);

    public void ClearCanCancelStatus()
    {
        if (Take(ref m_HasCanActiveBuff))
            Events.PushEvent(ClientEventID.CE_BUFF_CAN_CANCEL_CHANGED);
        if (Take(ref m_HasCanCancelBuff))
            Events.PushEvent(ClientEventID.CE_BUFF_CAN_CANCEL_CHANGED);
    }

    private static bool Take(ref bool flag)
    {
        bool wasSet = flag;
        flag = false;
        return wasSet;
    }

    private void Prompt(int buffID, bool canCancel, bool isActive)
    {
        if (!m_OwnerEntity.IsUser())
            return;

        (m_HasCanCancelBuff, m_HasCanActiveBuff, m_IsActiveBuff, m_BuffGuid) = (canCancel, !canCancel, isActive, buffID);
        Events.PushEvent(ClientEventID.CE_BUFF_CAN_CANCEL_CHANGED);
    }

    private void AnnounceChange()
    {
        m_ShowBuffListDirty = true;
        ActionBuffScale();
        if (m_OwnerEntity.IsUser())
        {
            Events.PushEvent(ClientEventID.CE_BUFF_CHANGED);
            Events.PushEventToLua(ClientEventID.CE_BUFF_CHANGED, isImmediately: true);
        }
        else if (UserTargetMgr.GetInstance().mTargetId == m_OwnerEntity.m_EntityID)
        {
            Events.PushEventToLua(ClientEventID.CE_ENTITY_BUFF_CHANGED, isImmediately: true, timeLock: 0, m_OwnerEntity.m_EntityID);
        }
    }

    internal EntityBuffInfo? Find(int buffID) => Newest(buffID, static (buff, id) => buff.m_BuffID == id && !buff.m_IsClientBuff);

    private EntityBuffInfo? Newest<T>(T argument, Func<EntityBuffInfo, T, bool> fits)
    {
        foreach (var buff in Buffs)
            if (fits(buff, argument))
                return buff;
        return null;
    }

    private bool Any(Predicate<CfgBuffSheet> fits) => Newest(fits, static (buff, test) => test(buff.m_CfgBuffSheet)) != null;
}
