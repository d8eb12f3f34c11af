/*
 * Applies the server's buff changes to an entity, in one of two places: while m_BuffInfoList is
 * null they go into the entity's record, afterwards into the live list. AddBuff looks the number
 * up and leads to Add or Change, and RemoveBuff takes the buff out and leads to Destroy. Follow
 * brings a whole list in line by calling the same two methods. Each change to the live list also
 * marks it dirty for display and, for the local player, tells the HUD.
 */
using PBProto;
using static PBProto.EBuffEffectType;

namespace Client.Combat;

// Buffs come, change and go.
public sealed partial class BuffModule
{
    /// <summary>
    /// A notice for an entity that is not there is dropped.
    /// </summary>
    public static void AddBuff(int entityID, in BuffNotice notice) => Fight.Character(entityID)?.m_BuffModule.AddBuff(notice);

    public static void RemoveBuff(int entityID, int buffID) => Fight.Character(entityID)?.m_BuffModule.RemoveBuff(buffID);

    /// <summary>Adds a buff, or changes the one of that number. Before the entity is built, its record keeps it.</summary>
    public void AddBuff(in BuffNotice notice)
    {
        // The entry is added without a look for the same number. With no record either, the notice
        // is dropped.
        if (m_BuffInfoList == null)
        {
            if (m_OwnerEntity.m_PBEntityData is { } record)
                (record.buff_list ??= new PBBuffList()).entity_buff.Add(notice.ToRecord());
            return;
        }

        // A notice without a row in the sheet is ignored, even if its buff is already known.
        if (Fight.Row<CfgBuffSheet>(notice.SheetID) is not { } row)
            return;
        if (Find(notice.BuffID) is { } known)
            Change(known, row, notice);
        else
            Add(row, notice);
    }

    public void RemoveBuff(int buffID)
    {
        if (m_BuffInfoList == null)
        {
            RemoveFromRecord(buffID);
            return;
        }

        // An unknown number is ignored, so a removal that comes twice does no harm.
        if (Find(buffID) is not { } buff)
            return;

        // The buff leaves the list first, so that whatever Destroy calls, such as filling the
        // freed slot, finds the list without it.
        m_BuffInfoList.Remove(buff);
        Destroy(buff);
        m_ActionShowBuffListDirty = true;
    }

    /// <summary>Takes over the server's list: what it lacks has ended.</summary>
    public void Follow(PBBuffList? list)
    {
        // Loops over a copy, because RemoveBuff changes the list. The client's own buffs stay, and
        // a null list ends all others, since null != true holds.
        foreach (var buff in m_BuffInfoList?.ToArray() ?? [])
            if (!buff.m_IsClientBuff && list?.entity_buff.Exists(other => other.identify_id == buff.m_BuffID) != true)
                RemoveBuff(buff.m_BuffID);
        foreach (var buff in list?.entity_buff ?? [])
            AddBuff(BuffNotice.Of(buff));
    }

    // Removes all entries of this id: a change that arrived before the entity was built has added a second one.
    private void RemoveFromRecord(int buffID) => m_OwnerEntity.m_PBEntityData?.buff_list?.entity_buff.RemoveAll(buff => buff.identify_id == buffID);

    private void Add(CfgBuffSheet row, in BuffNotice notice)
    {
        // The times are handed to the state command before the state is set below. The result of
        // Knock does not matter here, as the state is entered through the effect set.
        if (row.buff_type == s_stateBuffType && row.buff_param != null)
        {
            mCheckBuffState = true;
            Knock(row, notice);
        }

        // A missing set, or one without a state, ends up as null, and the buff then records the
        // state None.
        if (row.buff_show_afxid > 0 && Fight.Row<ConfAnimationFxSet>(row.buff_show_afxid) is { stateType: not (int)EAniStateType.None } set)
            m_OwnerEntity.mStateManager.SetState(set.stateType, force: true, (EAllowMoveType)set.allow_move_type, needRePlay: true);
        else
            set = null;

        var buff = new EntityBuffInfo(row)
        {
            m_BuffID = notice.BuffID,
            m_ActorID = notice.ActorID,
            m_CampId = notice.CampId,
            m_State = (EAniStateType)(set?.stateType ?? (int)EAniStateType.None),
        };
        // The notice's values must be in the buff before Show, the HUD and the texts read it.
        buff.Renew(notice);
        Show(buff);
        // New buffs go to the front, so the list runs from newest to oldest.
        m_BuffInfoList?.Insert(0, buff);
        TellHud(ClientEventID.CE_Buff_Add, row, buff);
        m_ActionShowBuffListDirty = true;
        if (buff.kind == EBuffType.BUFF_TYPE_COLLIDER && m_OwnerEntity is UserEntity user)
            user.m_ColliderModule.AddProbe(new EntityColliderProbeByBuff(user, buff.m_BuffID, row.id));
        TellOfCoexistSkill(buff);
        FollowKinds();
        ShowArrivalText(buff);
    }

    private void Change(EntityBuffInfo buff, CfgBuffSheet row, in BuffNotice notice)
    {
        buff.Renew(notice);
        // The effect to show depends on the count, so it is compared after Renew. If going from 1
        // to 3 gives the same show id, the running effect is left alone; otherwise it is replaced.
        if (GetBuffShowID(buff.m_CfgBuffSheet, buff.m_BuffCnt) != buff.m_BuffShowID)
        {
            // The result is kept until after Show, so this buff's new effect gets the chance at
            // the freed slot before another buff's.
            bool hasFreed = RemoveBuffAfxID(buff.m_BuffShowID);
            Show(buff);
            if (hasFreed)
                ShowNextInFreeSlot();
        }

        m_ActionShowBuffListDirty = true;
        // Only a knock-up or knock-down replays its animation on a change, as Knock answers false
        // for the rest. The remaining milliseconds become seconds, 1500 giving 1.5, and a negative
        // rest counts as 0.
        if (row.buff_type == (int)EBuffType.BUFF_TYPE_EFFECT && Knock(row, notice))
            AnimationFxManager.GetInstance().PlayAnimationFxSetByID(m_OwnerEntity.m_EntityID, row.buff_show_afxid, needRePlayAnim: true,
                duration: Math.Max(notice.RemainTime, 0) * Fight.SecondsPerMillisecond, campId: notice.CampId);
        TellHud(ClientEventID.CE_Buff_Change, row, buff);
    }

    /// <summary>Hands the times of a knock-up or knock-down to the states; false for any other buff.</summary>
    private bool Knock(CfgBuffSheet row, in BuffNotice notice)
    {
        var command = m_OwnerEntity.mStateManager.stateCommand;
        // A row without parameters gives null, which falls to the default and answers false.
        switch ((EBuffEffectType?)row.buff_param?.buff_param1)
        {
            case EBuffEffect_Jidao:
                command.SetJiDaoParam(notice.AllTime, notice.RemainTime, notice.JifeiTime);
                return true;
            case EBuffEffect_Jifei:
                command.SetJiFeiParam(notice.AllTime, notice.RemainTime, notice.JifeiTime, notice.JifeiUpTime, notice.JifeiHeight, notice.JifeiHeight2);
                return true;
            default:
                return false;
        }
    }

    private void Destroy(EntityBuffInfo buff)
    {
        var row = buff.m_CfgBuffSheet;
        ShowRemoval(buff);
        // The cancel status is cleared only if it belongs to this buff; the end of another one
        // leaves it standing.
        if (m_BuffGuid == buff.m_BuffID)
            ClearCanCancelStatus();
        // The or-assignment keeps a check that is already due, which a plain assignment would wipe
        // out.
        mCheckBuffState |= row.buff_type == s_stateBuffType;
        if (RemoveBuffAfxID(buff.m_BuffShowID))
            ShowNextInFreeSlot();
        // A removal sends only the number, while TellHud sends the buff's data for additions and
        // changes.
        if (m_OwnerEntity.IsUser() && row.self_hud_show)
            Events.PushEventToLua(ClientEventID.CE_Buff_Remove, isImmediately: false, timeLock: 0, buff.m_BuffID);
        EndControl(buff);
        TellOfCoexistSkill(buff);
    }

    private void TellHud(int eventID, CfgBuffSheet row, EntityBuffInfo buff)
    {
        if (m_OwnerEntity.IsUser() && row.self_hud_show)
            Events.PushEventToLua(eventID, isImmediately: false, timeLock: 0, PlayerBuffToLua.Of(buff));
    }

    private void ShowArrivalText(EntityBuffInfo buff)
    {
        var row = buff.m_CfgBuffSheet;
        // An effect buff takes its text from its first parameter, others from show_buff_effect.
        // There 0 means no text, whereas a first parameter of 0 is still passed on.
        int? effect = buff.kind == EBuffType.BUFF_TYPE_EFFECT ? row.buff_param?.buff_param1 : row.show_buff_effect != 0 ? (int)row.show_buff_effect : null;
        if (row.piaozi && effect is { } shown && BattleText.ConcernsUser(buff.m_ActorID, m_OwnerEntity.m_EntityID))
            BattleText.Show(buff.m_ActorID, m_OwnerEntity.m_EntityID, EFightDamageType.EFightDamage_None, amount: 0, buffEffect: shown);
    }
}
