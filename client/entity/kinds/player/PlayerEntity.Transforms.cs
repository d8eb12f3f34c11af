namespace Client.Entity;

// Taking another shape and leaving it. Meanwhile the own model is kept hidden, with all that it wears. The new model is made first,
// so a shape that cannot be built leaves the player as it is.
public partial class PlayerEntity
{
    private const int KartCreatureID = 110001251;
    private const int KartSheetID = 1;

    public EntityTransformationState m_TransformationState;

    /// <summary>The own model while another one is shown.</summary>
    public CharacterInstance? mPlayerInstance;

    /// <summary>Where the own figure belongs, while that stands in for a shape that has yet to load.</summary>
    private Transform? m_FigurePlace;
    private bool mIsTransform;
    private bool mIsTransformShowJump;
    private bool mTransformHideHead;
    public int mTransformNpcId;

    /// <summary>The wait for the shape, in whose place another creature is shown.</summary>
    private long m_ShapeWait = MiniResWait.None;

    /// <summary>Hangs on the shape for as long as it lasts.</summary>
    private int mNpcFxId;

    /// <summary>Is played when the shape begins and when it ends.</summary>
    private int mNpcTranEffectId;

    public int transform_npc_id => mTransformNpcId;

    public CharacterInstance? transfromInstance => mPlayerInstance;

    public bool isTransformShowJump => mIsTransformShowJump;

    public override bool IsKartMoveActive => mTransformNpcId == KartCreatureID;

    public override float ownScale
        => IsTransformNpc() ? ArtRowOf(SheetCfgManager.GetInstance().GetSheetConfigByID<CfgCreatureSheet>(mTransformNpcId))?.scale ?? 1 : 1;

    public override ActorInstance? dressedActor => IsTransformNpc() ? ownModel : base.dressedActor;

    private bool wearsTransformModel => m_TransformationState != EntityTransformationState.None;

    private CharacterInstance? ownModel => wearsTransformModel ? mPlayerInstance.OrNull() : m_EntityDisplay.characterInstance;

    public bool IsTransform() => mIsTransform;

    public override bool IsTransformNpc() => mIsTransform && m_TransformationState == EntityTransformationState.TransformationNpc;

    /// <summary>Takes the look of a creature. The kart is one of them.</summary>
    public void Transform2Npc(int npc_id, int effect_id, bool show_jump)
    {
        if (m_EntityDisplay.characterInstance == null)
            return;

        (mIsTransform, mIsTransformShowJump) = (true, show_jump);
        var creature = SheetCfgManager.GetInstance().GetSheetConfigByID<CfgCreatureSheet>(npc_id);
        List<string>? missing = null;
        if (creature?.client_info is not { } client || ArtRowOf(creature) is not { } art || CreateNewNPCInstance(creature, ref missing) is not { } model)
        {
            RefreshSkillBar();
            if (IsUser())
                ClientEventManager.GetInstance().PushEventToLua(ClientEventID.CE_Buff_Transform);
            return;
        }

        TakeShape(model, EntityTransformationState.TransformationNpc);
        FitCreatureModel(model, creature, art);
        model.AddLoadedCallback(success => OnCreatureModelLoaded(success, client));
        mNpcFxId = client.attach_fx_id != 0 ? client.attach_fx_id : art.attach_fx_id;
        AddAttachFx(mNpcFxId, EFxType.EFx_Player);
        mNpcTranEffectId = effect_id;
        PlayTransformEffect(effect_id);
        if (IsUser() && missing != null)
            MiniClientManager.GetInstance().FetchUrgently(missing);
        MiniResWait.Begin(ref m_ShapeWait, missing, (isSuccess, _) => OnShapeCame(isSuccess, art));

        mTransformNpcId = npc_id;

        // A kart's body falls by itself, and would never come to the landing.
        if (IsKartMoveActive)
            m_MoveModule.EndAirborne();
        RefreshSkillBar();
        StartKart(model);
        if (!IsKartControlActive)
            SitDownAfterExchange();
        if (client.transform_hide_head)
            HideNamePlate(hide: true);
    }

    public void RevertTransform()
    {
        bool wasMecha = IsTransformMecha();
        int effectId = mNpcTranEffectId;
        StopKart();
        mIsTransform = mIsTransformShowJump = false;
        CancelFsmMecha();
        if (!wasMecha)
            RefreshSkillBar();
        HideNamePlate(hide: false);
        if (!wearsTransformModel)
            return;

        StandUpForExchange();
        LeaveShape();
        EnableDisplayPlayer();
        SitDownAfterExchange();
        PlayTransformEffect(effectId);
        ResetZoneEffectModule(isRegister: true);
    }

    /// <param name="partFigureInfoList">The proportions that a mecha has in place of the player's.</param>
    public virtual void LoadedTransformInstanceCallback(bool success, List<CfgPartFigureInfo>? partFigureInfoList)
    {
        if (success)
            TakeFigureBack();
        if (!IsTransformMecha() || m_EntityDisplay.characterInstance is not { } model)
            return;

        ShapeMecha(model, partFigureInfoList);
        model.ResetUIHeadNamePos();
    }

    private static ActorInstance? CreateNewNPCInstance(CfgCreatureSheet creature, ref List<string>? missing)
        => NPCEntity.CreateInstance(creature, use_fake: false, EActorPriorityType.EActorPriority_User, EMiniCheckResType.EMiniCheckRes_Replace,
            ref missing, EEntityType.NPC, pre_anis: null, closeCastShadows: true);

    private void OnShapeCame(bool isSuccess, CfgCreatureArtSheet art)
    {
        m_ShapeWait = MiniResWait.None;
        if (!isSuccess || m_EntityDisplay.characterInstance is not { } shape)
            return;
        RemoveAttachFxByID(mNpcFxId);
        TakeOffCarried();
        shape.ChangeActorRes(NPCEntity.Describe(art));
        PutOnCarried();
        mStateManager.ReplayAni();
        AddAttachFx(mNpcFxId, EFxType.EFx_Player);
    }

    private void FitCreatureModel(ActorInstance model, CfgCreatureSheet creature, CfgCreatureArtSheet art)
    {
        if (ConfFSMUtils.GetConFsmInfo(art.fsm_id) is { } states)
            mStateManager.InitStateInfo(states);
        mStateManager.ReplayAni();

        model.SetScale(art.scale);
        if (art.control_info is { type: < 0 })
            model.DisableControllerBound();
        else if (art.control_info is { } control)
            model.SetControllerBound(control.Center, creature.radius, control.height, skinWidth: 0);
    }

    // One callback for all, because a model keeps only the last one that it was given.
    private void OnCreatureModelLoaded(bool success, CfgCreatureClientInfo client)
    {
        LoadedTransformInstanceCallback(success, partFigureInfoList: null);
        if (success && IsUser() && client.born_fx_id != 0)
            AnimationFxManager.GetInstance().PlayAnimationFxSetByID(m_EntityID, client.born_fx_id);
        ResetZoneEffectModule(isRegister: true);
    }

    /// <summary>Hides the own model, and shows this one in its place and in place of an earlier shape.</summary>
    private void TakeShape(ActorInstance model, EntityTransformationState state)
    {
        m_MoveModule.mQingGongModule.BreakOff();
        StopKart();
        StandUpForExchange();
        if (wearsTransformModel)
            LeaveShape();

        HideEffects();
        TakeOffCarried();
        mPlayerInstance = m_EntityDisplay.characterInstance;
        m_TransformationState = state;
        Adopt(model);
        LendFigure(model);
        mPlayerInstance?.Owner.SetActive(false);
        ShowInstead(model, mPlayerInstance?.trans.Parent);
        PutOnCarried();
    }

    /// <summary>Nobody is out of sight while the shape loads. Without its view, the figure is in nobody's way.</summary>
    private void LendFigure(ActorInstance shape)
    {
        if (mPlayerInstance?.actorObj?.Transform is not { } figure)
            return;

        m_FigurePlace = figure.Parent;
        figure.SetParent(shape.trans, keepWorldPlace: false);
    }

    private void TakeFigureBack()
    {
        if (m_FigurePlace.IsAlive())
            mPlayerInstance.OrNull()?.actorObj?.Transform.SetParent(m_FigurePlace, keepWorldPlace: false);
        m_FigurePlace = null;
    }

    /// <summary>Gives the shape's model back and binds the own one. Effects stay off.</summary>
    private void LeaveShape()
    {
        RemoveAttachFxByID(mNpcFxId);
        RemoveAttachFxByID(mNpcWingFxId);
        RemoveTransformAfx();
        HideEffects();

        // What was put on during the transform hangs on the shape, and would go back to the pool with it.
        TakeOffAttachments();
        if (m_TransformationState == EntityTransformationState.TransformationMecha)
            StopWeaponFade();

        var shape = m_EntityDisplay.ActorInstance;
        var own = mPlayerInstance.OrNull();
        ForgetShape();
        if (own != null)
            ShowInstead(own, shape?.trans.Parent);
        else
            m_EntityDisplay.BindInstance(null);

        ActorManager.GetInstance().RemoveActorInstance(shape);
        PutOnAttachments();
    }

    /// <summary>Binds a model, and brings it to where and how the entity is now.</summary>
    private void ShowInstead(ActorInstance model, Transform? parent)
    {
        m_EntityDisplay.BindInstance(model);
        if (parent != null)
            model.trans.SetParent(parent, keepWorldPlace: true);
        model.MoveTo(m_Pos);
        model.SetRotation(m_EntityReallyRot);
        model.Owner.SetActive(showsModel);
        model.ChangeShowState(m_IsUseFake);
        GiveLookTo(model, isBody: true);
        PauseAnimation(pause: false);
        SetPosition(m_Pos);
        OnModelShown(model.trans);
        (this as UserEntity)?.SetPivotTran(model.trans, isUser: !wearsTransformModel, DefaultPivotHeight, reset: true);
    }

    private void EnableDisplayPlayer()
    {
        if (!m_EntityDisplay.isReady)
            return;

        var look = m_LookAfterTransform;
        m_LookAfterTransform = null;
        if (!Redress(look))
            RevertAllAttachFx();

        SetFsm(GetFsmID());
        mStateManager.ReplayAni();
        if (IsUser() && IsFindingPath())
            m_AIController?.CheckSpeacialMove();
    }

    private void StartKart(ActorInstance model)
    {
        if (this is not UserEntity { IsKartControlActive: true } user
            || SheetCfgManager.GetInstance().GetSheetConfigByID<CfgKartSheet>(KartSheetID) is not { } row)
            return;

        user.KartComponent?.InitKart(model.Owner, row);
        user.KartMoveModule?.Reset();
        CameraControl.instance?.StartKartCameraFollow(user.KartComponent?.KartRigidbody);
        ClientEventManager.GetInstance().PushEvent(ClientEventID.CE_User_KartChange, isImmediately: false);
    }

    private void StopKart()
    {
        if (this is UserEntity { IsKartControlActive: true } user)
        {
            user.KartComponent?.ClearKart();
            CameraControl.instance?.StopKartCameraFollow();
            CameraControl.instance?.ChangeCameraState(GameSceneManager.GetInstance().cur_camera_name, isReset: true);
            ClientEventManager.GetInstance().PushEvent(ClientEventID.CE_User_KartChange, isImmediately: false);
        }

        mTransformNpcId = 0;
    }

    private void PlayTransformEffect(int effectId)
    {
        if (effectId > 0)
            AttachedFxManager.GetInstance().AddFxByEffectID4Actor(effectId, m_EntityDisplay.ActorInstance);
    }

    private void HideNamePlate(bool hide)
    {
        if (!hide && !mTransformHideHead)
            return;

        mTransformHideHead = hide;
        CallLuaMethodManager.TransformHideHead(m_EntityID, hide);
    }

    private void RefreshSkillBar()
    {
        if (IsUser())
            ClientEventManager.GetInstance().PushEvent(ClientEventID.CE_RefreshSkillBarViewPanel);
    }

    private void ForgetShape()
    {
        TakeFigureBack();
        MiniResWait.Cancel(ref m_ShapeWait);
        m_TransformationState = EntityTransformationState.None;
        (mPlayerInstance, m_TransformWingInstance) = (null, null);
        mNpcFxId = mNpcWingFxId = mNpcTranEffectId = m_TransformSpecialFsmID = m_TransformMechaWingFsmID = 0;
    }

    private void ClearTransform()
    {
        StopKart();
        CancelFsmMecha();
        RemoveTransformAfx();
        ActorManager.GetInstance().RemoveActorInstance(mPlayerInstance);
        ForgetShape();
        mIsTransform = mIsTransformShowJump = mTransformHideHead = false;
        m_MechaBianshenEndTime = 0;
    }
}
