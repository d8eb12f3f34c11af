using PBProto;
using static Client.Combat.EAniStateType;
using static PBProto.EBuffEffectType;

namespace Client.Combat;

// Control effects: stun, bind, freeze and the like, and what they forbid.
public sealed partial class BuffModule
{
    private const int ForbidTurning = 1 << (int)EBuffEffect_Xuanyun | 1 << (int)EBuffEffect_Shihua | 1 << (int)EBuffEffect_Hunluan
        | 1 << (int)EBuffEffect_Jifei | 1 << (int)EBuffEffect_Jitui | 1 << (int)EBuffEffect_Ice;
    private const int ForbidMoving = ForbidTurning | 1 << (int)EBuffEffect_Shufu;

    // What holds the owner in place as long as the buff lasts. A push is over long before its buff.
    private const int Holding = ForbidMoving & ~(1 << (int)EBuffEffect_Jitui);
    private const int Petrified = 1 << (int)EBuffEffect_Shihua;

    // Null and empty differ: without a list, even a skill that needs an effect is allowed.
    private List<int>? m_BuffEffectIDList = [];
    private bool mCheckBuffState;

    /// <summary>The effects of which the scripts were last told.</summary>
    public int[] mShowBuffEffects { get; private set; } = [];

    public void InitBuffEffects(List<int>? buffEffectList)
    {
        var before = VisibleEffects;
        if (!s_CheckState)
            m_BuffEffectIDList = buffEffectList;
        ShowEffects(before);
    }

    public List<int>? GetBuffEffectList() => m_BuffEffectIDList;

    public bool HasBuffEffect(EBuffEffectType effect) => m_BuffEffectIDList?.Contains((int)effect) == true;

    public bool IsInvisible() => HasBuffEffect(EBuffEffect_Invisible);

    /// <summary>The state in which the newest control effect that has one holds its owner; None for one who may stand and run.</summary>
    public EAniStateType HeldState
    {
        get
        {
            foreach (var buff in Buffs)
            {
                var effect = ControlEffectOf(buff.m_CfgBuffSheet);
                var state = IsKnock(effect) ? m_OwnerEntity.mStateManager.stateCommand.state
                    : (Holding & 1 << (int)effect) != 0 ? buff.m_State
                    : EAniStateType.None;
                if (state != EAniStateType.None)
                    return state;
            }
            return EAniStateType.None;
        }
    }

    public bool IsShufu() => HasBuffEffect(EBuffEffect_Shufu);

    public bool IsShiHua() => HasBuffEffect(EBuffEffect_Shihua);

    public bool IsCanAttacked() => !HasBuffEffect(EBuffEffect_Wudi);

    public bool IsCanMove() => FirstEffectIn(ForbidMoving) == null;

    public bool IsCanMoveExcludeShihua() => FirstEffectIn(ForbidMoving & ~Petrified) == null;

    public bool IsCanRotation() => FirstEffectIn(ForbidTurning) == null;

    public bool IsJifeiState() => m_OwnerEntity.mStateManager.stateCommand.m_JifeiState;

    /// <summary>Whether there is an effect that a control-breaking skill would remove.</summary>
    public bool IsCanJiekong() => m_BuffEffectIDList?.Exists(static effect => SettingMgr.GetInstance().IsJiekongBuffEffect(effect)) == true;

    /// <summary>Bit n of a mask stands for effect n.</summary>
    public bool IsCanUseSkill(int mustbe_mask, int canntbe_mask, bool reminder)
    {
        if (m_BuffEffectIDList == null)
            return true;

        if (FirstEffectIn(canntbe_mask) is { } forbidden)
        {
            if (reminder)
                SkillActionMsgCodeRemider(forbidden);
            return false;
        }

        if (mustbe_mask == 0 || FirstEffectIn(mustbe_mask) != null)
            return true;
        if (reminder)
            CallLuaMethodManager.ParseMsgCode(MsgCodeDefine.SkillMustbeMask);
        return false;
    }

    /// <summary>Whether one of the buffs forbids the skill. The list of effects lacks those that have come in this frame.</summary>
    public bool Forbids(CfgSkillSheet? skill)
    {
        foreach (var buff in Buffs)
            if (ControlEffectOf(buff.m_CfgBuffSheet) is not EBuffEffect_None and var effect && (skill?.canntbe_mask & 1 << (int)effect) is > 0)
                return true;
        return false;
    }

    public static void SkillActionMsgCodeRemider(EBuffEffectType effect)
        => CallLuaMethodManager.ParseMsgCode(MsgCodeDefine.SkillCanntbeMaskBegin + (int)effect);

    private (bool IsFrozen, bool IsInvisible) VisibleEffects => (HasBuffEffect(EBuffEffect_Ice), IsInvisible());

    private static EBuffEffectType ControlEffectOf(CfgBuffSheet row)
        => row.buff_type == s_stateBuffType && row.buff_param is { buff_param1: > 0 } param ? (EBuffEffectType)param.buff_param1 : EBuffEffect_None;

    private static bool IsKnock(EBuffEffectType effect) => effect is EBuffEffect_Jifei or EBuffEffect_Jidao;

    private EBuffEffectType? FirstEffectIn(int mask)
    {
        if (m_BuffEffectIDList == null)
            return null;
        foreach (int effect in m_BuffEffectIDList)
            if ((mask & 1 << effect) != 0)
                return (EBuffEffectType)effect;
        return null;
    }

    private void CheckBuffState()
    {
        if (!s_CheckState)
            return;

        var before = VisibleEffects;
        var effects = m_BuffEffectIDList ??= [];
        effects.Clear();
        foreach (var buff in Buffs)
            if (ControlEffectOf(buff.m_CfgBuffSheet) is not EBuffEffect_None and var effect && !effects.Contains((int)effect))
                effects.Add((int)effect);

        ShowEffects(before);
    }

    private void ShowEffects((bool IsFrozen, bool IsInvisible) before)
    {
        SyncUserEffects();
        var (isFrozen, isInvisible) = VisibleEffects;
        if (isFrozen != before.IsFrozen)
            Freeze(isFrozen);
        if (isInvisible != before.IsInvisible && m_OwnerEntity is PlayerEntity player && (player.IsPlayerOrUser() || player.IsWardrobeEntity()))
            ChangeInvisibility(player, isInvisible);
    }

    private void Freeze(bool frozen)
    {
        m_OwnerEntity.PauseAnimation(frozen);
        if (frozen || m_OwnerEntity.IsDead())
            return;

        // States that began or ended while the model was frozen have not been shown yet.
        var states = m_OwnerEntity.mStateManager;
        if (HeldState != EAniStateType.None || states.curStateLayer is EAnimatorStateLayer.Stand or EAnimatorStateLayer.Move)
            states.ReplayAni();
        else
            m_OwnerEntity.PlayAnimation("stand", "", crossFadeTime: 0, force: false);
    }

    /// <summary>Chooses the state after a control effect: one that another effect asks for, else the one that the ended buff names.</summary>
    private void EndControl(EntityBuffInfo ended)
    {
        var effect = ControlEffectOf(ended.m_CfgBuffSheet);
        bool isLastKnock = IsKnock(effect) && !Any(row => ControlEffectOf(row) == effect);
        var states = m_OwnerEntity.mStateManager;
        if (isLastKnock && effect == EBuffEffect_Jifei)
            LetFall();
        else if (isLastKnock)
            states.stateCommand.m_JidaoiState = false;
        if (m_OwnerEntity.IsDead())
            return;

        var held = HeldState;
        if (isLastKnock && held is not (GetHit_Fly or GetHit_Down or GetHit_Lay) && states.curState is GetHit_Fly or GetHit_Down or GetHit_Lay)
            states.SetState(GetHit_Up);
        else if (held != EAniStateType.None && (ended.m_State != EAniStateType.None || ended.m_NextState > 0))
            states.SetState(held, force: true);
        else if (ended.m_NextState > 0)
            states.SetState(ended.m_NextState, force: true);
    }

    private void LetFall()
    {
        m_OwnerEntity.mStateManager.stateCommand.m_JifeiState = false;
        if (m_OwnerEntity.m_MoveModule.IsPassiveMove())
            m_OwnerEntity.m_MoveModule.m_CurBaseMove?.MoveAbort();
    }

    private static void ChangeInvisibility(PlayerEntity player, bool invisible)
    {
        player.CheckChangeMaterial();
        if (invisible)
            Vanish(player);
        else
            player.SetInvisibleIncludeHolds(invisible: false);

        player.mStateManager.ResetCurStateLayer();
        player.mStateManager.ReplayAni();
    }

    private static void Vanish(PlayerEntity player)
    {
        bool staysInSight = player.IsWardrobeEntity() || (player.IsUserTeamMate() && player.GetRelationType() == ERelationType.ERelation_Friend);
        if (!staysInSight)
            player.SetInvisibleIncludeHolds(invisible: true);

        // A team mate who turns invisible can still be seen, but is no target any more either.
        UserTargetMgr.GetInstance().Forget(player.m_EntityID);
    }

    private void SyncUserEffects()
    {
        if (!m_OwnerEntity.IsUser())
            return;

        Events.PushEvent(ClientEventID.CE_User_BuffEffect_Change);
        mShowBuffEffects = [.. m_BuffEffectIDList?.Where(SettingMgr.GetInstance().IsShowBuffEffect) ?? []];
        CallLuaMethodManager.UserBuffEffectChange(mShowBuffEffects);
    }
}
