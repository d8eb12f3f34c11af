/*
 * Keeps two separate states, the flight status and the type of leap, and brings animation, effects
 * and reports into line when either changes. SetFlyStatus settles the pose of the old status and
 * then calls OnFlyStatusChange, which starts what belongs to the new one. Animation ids come from
 * the two-person action first, then from FlyConfig, and ForceState ignores a missing one.
 * OnQingGongFindingPath chooses the leap for the local player and passes it to
 * SetQingGongMoveTypeAndReport, which goes through the qingGongMoveType setter.
 */
using PBProto;

namespace Client.Entity;

// Flying, and the light-body leap along a path.
public abstract partial class CharacterEntity
{
    public const int NoState = -1;

    public EFlyStateType m_FlyStatus;
    public List<int>? m_FlyEffectRuntimeID;
    public List<int>? m_FlyMountEffectRuntimeID;

    public EQingGongType m_QingGongMoveType;
    public bool m_NotAllowQinggong;

    public EFlyStateType flyStatus => m_FlyStatus;

    /// <summary>
    /// Dropping and the flying skill count as flying too, so going from Fly to Drop does not change
    /// this answer.
    /// </summary>
    public bool isFlying => m_FlyStatus != EFlyStateType.EFlyState_Normal;

    public bool isFlyingNormal => m_FlyStatus is EFlyStateType.EFlyState_Fly or EFlyStateType.EFlyState_Gliding;

    public bool isFlyingSkill => m_FlyStatus == EFlyStateType.EFlyState_Skill;

    public bool isDroping => m_FlyStatus == EFlyStateType.EFlyState_Drop;

    public bool isGliding => m_FlyStatus == EFlyStateType.EFlyState_Gliding;

    /// <summary>It flies on a mount.</summary>
    public bool isReallyFlying => isFlying && isRealRiding;

    public List<int>? flyEffectRuntimeID { get => m_FlyEffectRuntimeID; set => m_FlyEffectRuntimeID = value; }

    public List<int>? flyMountEffectRuntimeID { get => m_FlyMountEffectRuntimeID; set => m_FlyMountEffectRuntimeID = value; }

    public bool notAllowQinggong { get => m_NotAllowQinggong; set => m_NotAllowQinggong = value; }

    /// <summary>
    /// Adds the flight area to the layers of the base class, which stay usable for paths.
    /// </summary>
    public override int pathLayer => isFlying ? base.pathLayer | LayerUtils.BitOf(LayerUtils.AreaFly) : base.pathLayer;

    public EQingGongType qingGongMoveType
    {
        get => m_QingGongMoveType;
        set
        {
            if (m_QingGongMoveType == value)
                return;

            // Stored before ResetState and the effect calls, so that they already run under the
            // new type.
            m_QingGongMoveType = value;
            ResetState();
            if (value == EQingGongType.EQingGong_None)
                RemoveAttachFxByID(GetQingGongMoveFxId());
            else
                AddAttachFx(GetQingGongMoveFxId());
        }
    }

    protected static CfgFlyConfig? FlyConfig => FlyManager.GetInstance().FlyConfig;

    // A two-person action may bring its own states for flight.
    public int GetUpState() => m_PairActionModule is { m_FlyUpState: not NoState and int own } ? own : FlyConfig?.up_state ?? NoState;

    /// <summary>
    /// Without an action, or with NoState in its field, the config decides. An action's -1 with a
    /// configured 120 gives 120; with no config either, the result is -1.
    /// </summary>
    public int GetDropState() => m_PairActionModule is { m_DropState: not NoState and int own } ? own : FlyConfig?.drop_state_type ?? NoState;

    public int GetDropUpState() => m_PairActionModule is { m_DropUpState: not NoState and int own } ? own : FlyConfig?.drop_up_state_type ?? NoState;

    /// <summary>
    /// Falls back to 0 and not to NoState, although NoState still marks an action that brings no
    /// value of its own.
    /// </summary>
    public int GetGlidingAfxID() => m_PairActionModule is { m_GlidingState: not NoState and int own } ? own : FlyConfig?.gliding_afx_id ?? 0;

    public int GetGlidingMountAfxID() => FlyConfig?.gliding_mount_afx_id ?? 0;

    /// <param name="markServer">The local player asks the server for the change, and the scripts for a mount.</param>
    /// <param name="change">Whether somebody who takes off also climbs to the flight plane.</param>
    public virtual void SetFlyStatus(EFlyStateType status, bool markServer, bool change = true)
    {
        if (status == m_FlyStatus)
            return;

        // These three must be read before m_FlyStatus is overwritten, because the properties
        // compute from it. From Drop to Normal, wasFlying and wasDropping are true and isFlying is
        // now false, so the layer is reset and the drop-up state forced. From Drop to Fly neither
        // happens. From Gliding to Drop only the standing state is set here, and OnFlyStatusChange
        // then forces the drop state.
        bool wasFlying = isFlying;
        bool wasDropping = isDroping;
        bool hadOwnPose = isFlyingSkill || isGliding;
        m_FlyStatus = status;
        if (hadOwnPose)
            mStateManager.SetState(EAniStateType.ZhanLi, force: false);
        if (wasFlying != isFlying)
            mStateManager.ResetCurStateLayer();
        if (wasDropping && !isFlying)
            ForceState(GetDropUpState());

        // The reset comes before OnFlyStatusChange, which may call ShowGliding on the same module.
        m_MoveModule.ResetFlyData();
        OnFlyStatusChange();
    }

    public void OnFlyStatusChange()
    {
        // Done ahead of the config check, so the effects of the old status go even when there is
        // no config.
        RemoveFlyEffects();
        if (FlyConfig is not { } config)
            return;

        if (isFlyingSkill)
        {
            var flight = FlyManager.GetInstance();
            m_SkillCDModule?.SetSkillCD(flight.FlySkillCDId, flight.FlySkillCDTime);
            AnimationFxManager.GetInstance().PlayAnimationFxSetByID(m_EntityID, config.fly_skill_afx_id, duration: config.fly_skill_duration);
        }
        else if (isDroping)
        {
            ForceState(GetDropState());
        }
        else if (isGliding)
        {
            m_MoveModule.ShowGliding();
        }
    }

    public int GetQingGongMoveFxId()
        => this is PlayerEntity { m_QingGongFxId: not 0 } player ? player.m_QingGongFxId : SettingMgr.GetInstance().qinggong_move_afx_id;

    public void SetQingGongMoveTypeAndReport(EQingGongType qgMoveType)
    {
        // The setter makes the same check but returns silently; without this one, a repeated call
        // would still send a request to the server.
        if (qgMoveType == m_QingGongMoveType)
            return;

        qingGongMoveType = qgMoveType;
        if (IsUser())
            EntityMsgHandler.SendQingGongMoveRequest(qgMoveType);
    }

    /// <summary>Lets the local player leap along the path that it walks, if it has learnt to. Answers whether it does.</summary>
    public bool OnQingGongFindingPath()
    {
        if (!IsUser())
            return false;

        // Ends a leap that is under way and reports that. The checks further down only answer
        // false and leave the current type as it is.
        if (m_NotAllowQinggong || IsTransformNpc())
        {
            SetQingGongMoveTypeAndReport(EQingGongType.EQingGong_None);
            return false;
        }

        if (!GameSceneManager.GetInstance().useQingGong || !IsFindingPath() || m_IsSwim)
            return false;

        // The second kind is asked first, so it wins when both are triggered.
        if (CallLuaMethodManager.IsQingGongMove2Triggered())
            SetQingGongMoveTypeAndReport(EQingGongType.EQingGong_FindPath2);
        else if (CallLuaMethodManager.IsQingGongMove1Triggered())
            SetQingGongMoveTypeAndReport(EQingGongType.EQingGong_FindPath1);
        else
            return false;

        return true;
    }

    /// <param name="duration">Seconds; 0 lets the clip decide, which stands still while nobody sees it.</param>
    protected void ForceState(int stateID, float duration = 0)
    {
        if (stateID != NoState)
            mStateManager.SetState(stateID, force: true, targetDuration: duration);
    }

    /// <summary>
    /// Takes null lists as empty and leaves both null, so a second call has nothing to remove. It
    /// serves each change of flight status as well as Clear.
    /// </summary>
    private void RemoveFlyEffects()
    {
        foreach (int runtimeID in m_FlyEffectRuntimeID ?? [])
            AttachedFxManager.GetInstance().RemoveActorFxByRuntimeID(runtimeID);
        foreach (int runtimeID in m_FlyMountEffectRuntimeID ?? [])
            AttachedFxManager.GetInstance().RemoveActorFxByRuntimeID(runtimeID);
        m_FlyEffectRuntimeID = m_FlyMountEffectRuntimeID = null;
    }
}
