using PBProto;

namespace Client.Entity;

// Builds the creature in the scene from its record and its rows.
public partial class NPCEntity
{
    public bool BaseBuildEntity() => base.BuildEntity();

    public override bool BuildEntity()
    {
        BaseBuildEntity();

        // A creature that is carried comes together with its carrier. All others fade in.
        m_FadeModule.m_CurAlpha = GetAttachedEntityId() != 0 ? 1 : 0;
        if (m_PBEntityData is not { } record || cfgCreatureSheet is not { client_info: not null } own)
            return false;

        (lookTargetId, mCanAttack, mFixHeight) = (record.look_target, own.can_attack, own.fix_height);
        if (ChooseRow() is not { } creature || ArtRowOf(creature) is not { } art)
            return false;

        LoadFsm(FsmOf(art));
        NoteHidden(EHideReason.LeftBehind, IsLeftBehind);
        m_IsUseFake = EntityVisibilityManager.IsUseFake(this);
        var model = CreateNPCInstance(creature, m_IsUseFake);
        SetUpModel(model, art, record);
        SetRiding(record.mount?.mount_id ?? 0, record.mount?.stage_lv ?? 0, silence: true, seatId: 0, rideRoleCount: 0);
        SetFlyStatus(record.fly_state, markServer: false, change: true);
        if (IsCanShowShadow() && !art.shield_shadow && !IsSkillReportEntity())
        {
            m_ShadowFactor = art.shadow_factor;
            InitShadowModule();
        }

        // Added late, because a model that is loaded already calls back at once.
        model?.AddLoadedCallback(LoadedCallback);
        if (IsDead())
            SetDeathState(showDeadImmediately: true, killEntityID: 0);
        return true;
    }

    public override bool BuildEntityEnd()
    {
        base.BuildEntityEnd();
        if (IsDead())
            mStateManager.SetState(EAniStateType.Dead);
        if (cfgCreatureSheet?.client_info == null)
            return false;

        if (m_CurEntityLogicType != EEntityLogicType.EEntityLogic_GatherNpc)
            PlayStandingFx();
        NavMeshManager.GetInstance().AddDynamicBlock(this);
        JoinCarrier();
        return true;
    }

    /// <summary>The model has loaded, or has failed to.</summary>
    public virtual void LoadedCallback(bool success)
    {
        if (!success || cfgCreatureSheet is not { client_info: { } client } creature || ArtRowOf(creature) is not { } art)
            return;

        if (IsArriving && m_PBEntityData is { create: true })
            PlayFxSet(client.born_fx_id != 0 ? client.born_fx_id : art.born_fx_id);
        IsArriving = false;

        // Fading in would call off the removal of one that the server has taken away meanwhile.
        if (m_EntityDisplay.characterInstance == null || m_AlphaEndDestory)
            return;

        if (creature.monster_type == (int)EMonsterType.EMonster_DeadMan)
        {
            OnChangeShowState(disable: false);
            SetEntityAlpha(1);
        }
        else if (!client.special_view_show)
        {
            AppearIfInSight();
        }
    }

    public override void ComeBack(PBEntityData record)
    {
        SetFlyStatus(record.fly_state, markServer: false, change: true);
        base.ComeBack(record);
        lookTargetId = record.look_target;
        ChangeScale(SizeIn(record), changeTime: 0);
        JoinCarrier();
    }

    public override void OnMiniResUpdateComplete(bool isSuccess, object?[]? args)
    {
        m_uMiniResRegisterID = MiniResWait.None;
        if (!isSuccess)
            return;

        DisposeConfInfo();
        if (OwnModel is not { } model || cfgCreatureSheet is not { } creature || ArtRowOf(creature) is not { } art)
            return;

        // In another shape, effects and whoever it carries hang on that shape's model.
        if (!IsInShape)
        {
            HideAllAttachFx();
            TakeOffCarried();
        }

        model.ChangeActorRes(Describe(art));
        if (art.color_info.Count > 0)
            model.SetMaterialColorInfo(art.color_info.ConvertAll(static color => color.GetInfo()));

        // The stand-in's size and states must not stay with the real creature.
        m_PropertyModule.Radius = creature.radius;
        model.SetScale(art.scale);
        model.SetRootHeight(art.root_height);
        SetBound(model, art.control_info, art.control_info?.radius ?? 0);
        if (IsInShape)
            return;
        PutOnCarried();
        RevertAllAttachFx();
        ChangeFsm();
        mStateManager.ReplayAni();
    }

    /// <summary>Another model of the same creature. The caller gives it back to the actor manager.</summary>
    public ActorInstance? GetCloneEntityInstance() => CreateNPCInstance(m_CreatureSheet, use_fake: false);

    /// <summary>The row to build from: its own, or a stand-in's while a micro client fetches the model.</summary>
    protected CfgCreatureSheet? ChooseRow()
    {
        m_IsAlwaysVisibility = cfgCreatureSheet is { client_info.always_show: true };
        AwaitOwnModel();
        if (m_CreatureSheet is not { client_info: not null } creature)
            return null;

        m_PropertyModule.Radius = creature.radius;
        return creature;
    }

    /// <summary>Takes a stand-in's row for as long as files of the own model are missing.</summary>
    protected virtual void AwaitOwnModel()
    {
        List<string>? missing = null;
        if (!EntityResCheckManager.CheckNpcRes(isReplace: true, ref m_CreatureSheet, ref missing, initialAnim: ""))
            CheckNeedMiniResUpdate(missing);
    }

    protected void SetUpModel(ActorInstance? model, CfgCreatureArtSheet art, PBEntityData record)
    {
        m_EntityDisplay.BindInstance(model);
        mLogicScale = SizeIn(record);
        if (model == null)
            return;

        SetBound(model, art.control_info, art.control_info?.radius ?? 0);
        if (!GameSceneManager.GetInstance().isLoadingState)
            model.trans.Position = record.pos.ToVector3();
        ClaimModel(model, layerMask, $"{m_EntityID}");
        model.entityType = (int)EEntityType.NPC;
        model.SetScale(art.scale);
        model.SetLogicScale(mLogicScale);
        model.SetRootHeight(art.root_height);
        model.SetRotation(rotation, art.shield_rotate);
        if (IsNpc() && enableInteractPos)
            InteractionPosition.Register(model.trans, force_register: false);
    }

    private static float SizeIn(PBEntityData record) => record.scale > 0 ? record.scale : 1;

    private void JoinCarrier()
    {
        var entities = EntityManager.GetInstance();
        if (entities.GetEntity<PlayerEntity>(GetAttachedEntityId()) is { } carrier)
            entities.AttachEntity(carrier, this, carrier.GetAttachEntityBoneName());
    }

    private void PlayStandingFx()
    {
        if (m_StateType == EEntityStateType.EEntityState_Challenge)
            AddAttachFx(SettingMgr.GetInstance().common?.challenge_fx_id ?? 0);
        else
            PlayStaticFx(EFxType.EFx_Count);
    }

    private void AppearIfInSight()
    {
        bool appears = MayBeShown && (IsSkillReportEntity() || m_IsAlwaysVisibility || EntityVisibilityManager.IsSeenByBuilder(this)
            || (!EntityVisibilityManager.HasFakeOwner(this) && (IsTotem() || IsCompaion() || IsWithinShowDistance())));
        OnChangeShowState(disable: !appears);
        if (appears)
            PlayAppearAlpha(forcePlay: false);
        else
            m_FadeModule.AwaitSight();
    }

    private bool IsWithinShowDistance()
    {
        float reach = GameSceneManager.GetInstance().show_distance is not 0 and var own ? own : SettingMgr.GetInstance().show_dis;

        // During the build only the record knows where the entity will stand.
        var place = mInited || m_PBEntityData == null ? m_Pos : m_PBEntityData.pos.ToVector3();
        return Zk_Utils.fastApproxDistance(place.X, place.Z, UserEntity.s_UserPostion.X, UserEntity.s_UserPostion.Z) <= reach;
    }
}
