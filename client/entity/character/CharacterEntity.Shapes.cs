namespace Client.Entity;

// Looking like somebody else for a while. Another model then stands for the character, and its own is kept out of sight with all that it
// wears. The new model is made first, so a shape that can't be built leaves the character as it is.
public abstract partial class CharacterEntity
{
    public EntityTransformationState m_TransformationState;

    /// <summary>The creature that it looks like; 0 for none.</summary>
    public int mTransformNpcId;

    /// <summary>Hangs on the shape for as long as it lasts.</summary>
    protected int mNpcFxId;

    /// <summary>Is played when the shape begins and when it ends.</summary>
    protected int mNpcTranEffectId;

    /// <summary>Its own model, while another one is shown.</summary>
    private CharacterInstance? m_KeptModel;

    /// <summary>The own figure is shown until a new shape has loaded. This is the parent to which it then goes back.</summary>
    private Transform? m_FigurePlace;

    /// <summary>The wait for the shape's files. Meanwhile another creature is shown in its place.</summary>
    private long m_ShapeWait = MiniResWait.None;

    public int transform_npc_id => mTransformNpcId;

    /// <summary>Its own model, whether or not that is the one that is shown. It wears what the character puts on.</summary>
    public CharacterInstance? OwnModel => IsInShape ? m_KeptModel.OrNull() : m_EntityDisplay.characterInstance;

    protected bool IsInShape => m_TransformationState != EntityTransformationState.None;

    /// <summary>The look of the creature's shape that it has taken; null for its own and for a mecha.</summary>
    public CfgCreatureArtSheet? ShapeArt
        => IsTransformNpc() ? ArtRowOf(SheetCfgManager.GetInstance().GetSheetConfigByID<CfgCreatureSheet>(mTransformNpcId)) : null;

    public virtual bool IsTransformNpc() => m_TransformationState == EntityTransformationState.TransformationNpc;

    /// <summary>Takes the look of a creature. False for one that has none, which changes nothing.</summary>
    protected bool TakeShapeOf(CfgCreatureSheet? creature, int effectId)
    {
        List<string>? missing = null;
        if (creature?.client_info is not { } client || ArtRowOf(creature) is not { } art
            || NPCEntity.CreateInstance(creature, use_fake: false, EActorPriorityType.EActorPriority_User, EMiniCheckResType.EMiniCheckRes_Replace,
                ref missing, pre_anis: null, closeCastShadows: true) is not { } model)
            return false;

        TakeShape(model, EntityTransformationState.TransformationNpc);
        (mTransformNpcId, mNpcTranEffectId) = (creature.id, effectId);
        model.SetScale(art.scale);
        model.SetRootHeight(art.root_height);
        SetBound(model, art.control_info, creature.radius);
        LoadStates();
        mStateManager.ReplayAni();
        RevertAllAttachFx();
        mNpcFxId = client.attach_fx_id != 0 ? client.attach_fx_id : art.attach_fx_id;
        AddAttachFx(mNpcFxId, EFxType.EFx_Player);
        PlayTransformEffect(effectId);
        model.AddLoadedCallback(OnShapeLoaded);
        if (IsUser() && missing != null)
            MiniClientManager.GetInstance().FetchUrgently(missing);
        MiniResWait.Begin(ref m_ShapeWait, missing, (isSuccess, _) => OnShapeCame(isSuccess, art));
        return true;
    }

    /// <summary>Hides the own model, and shows this one in its place and in place of an earlier shape. The caller then lets it sit down again.</summary>
    protected virtual void TakeShape(ActorInstance model, EntityTransformationState state)
    {
        LeaveSeatForNow();
        if (IsInShape)
            LeaveShape();

        HideEffects();
        if (state == EntityTransformationState.TransformationNpc)
            m_WornEffects.RestAttachFx();
        TakeOffCarried();
        m_KeptModel = m_EntityDisplay.characterInstance;
        m_TransformationState = state;
        ClaimModel(model, layerMask, $"{m_EntityID}");
        LendFigure(model);
        m_KeptModel?.Owner.SetActive(false);
        ShowInstead(model, m_KeptModel);
        m_KeptModel?.StopLayers();

        // A platform or an object of the scene holds only what is shown.
        m_KeptModel?.trans.SetParent(ActorManager.GetInstance().rootTransform, keepWorldPlace: true);
        PutOnCarried();
    }

    /// <summary>Gives the shape's model back and shows the own one. Effects stay off.</summary>
    protected virtual void LeaveShape()
    {
        RemoveAttachFxByID(mNpcFxId);
        HideEffects();

        TakeOffCarried();
        var shape = m_EntityDisplay.ActorInstance;
        var own = m_KeptModel.OrNull();
        ForgetShape();
        if (own != null)
            ShowInstead(own, shape);
        else
            m_EntityDisplay.BindInstance(null);

        ActorManager.GetInstance().RemoveActorInstance(shape);
        PutOnCarried();
    }

    protected virtual void OnShapeLoaded(bool success)
    {
        if (success)
            TakeFigureBack();
    }

    protected virtual void ForgetShape()
    {
        TakeFigureBack();
        MiniResWait.Cancel(ref m_ShapeWait);
        m_WornEffects.WakeAttachFx();
        (m_TransformationState, m_KeptModel) = (EntityTransformationState.None, null);
        mTransformNpcId = mNpcFxId = mNpcTranEffectId = 0;
    }

    /// <summary>Binds a model, and brings it to where and how the entity is now.</summary>
    protected virtual void ShowInstead(ActorInstance model, ActorInstance? former)
    {
        m_EntityDisplay.BindInstance(model);
        InteractionPosition.Exchange(former?.trans, model.trans);
        if (former?.trans.Parent is { } parent)
            model.trans.SetParent(parent, keepWorldPlace: true);
        model.MoveTo(m_Pos);
        model.SetRotation(rotation);
        model.Owner.SetActive(ShowsModel);
        model.ChangeShowState(m_IsUseFake || m_PropertyModule.IsBodyReplaced);
        GiveLookTo(model, isBody: true);
        if (former != null)
        {
            model.TakeDeathLookOf(former);
            if (model.Owner.Layer != former.Owner.Layer)
                ObjectCommonUtils.SetObjLayer(model.trans, former.Owner.Layer, recursively: true);
            (model as CharacterInstance)?.SetLookAtTarget((former as CharacterInstance)?.LookAtTarget);
        }

        PauseAnimation(pause: false);
        SetPosition(m_Pos);
    }

    protected void PlayTransformEffect(int effectId)
    {
        if (effectId > 0)
            AttachedFxManager.GetInstance().AddFxByEffectID4Actor(effectId, m_EntityDisplay.ActorInstance);
    }

    protected void HideEffects()
    {
        m_WornEffects.RemoveBodyFxList();
        HideAllAttachFx();
    }

    protected virtual void TakeOffCarried() => m_CarryModule.UnAttachTemp();

    protected virtual void PutOnCarried() => m_CarryModule.AttachTemp();

    protected static void SetBound(ActorInstance model, CfgControlInfo? control, float radius)
    {
        if (control is { type: < 0 })
            model.DisableControllerBound();
        else if (control != null)
            model.SetControllerBound(control.Center, radius, control.height, skinWidth: 0);
    }

    private void OnShapeCame(bool isSuccess, CfgCreatureArtSheet art)
    {
        m_ShapeWait = MiniResWait.None;
        if (!isSuccess || m_EntityDisplay.characterInstance is not { } shape)
            return;
        HideAllAttachFx();
        TakeOffCarried();
        shape.ChangeActorRes(NPCEntity.Describe(art));
        PutOnCarried();
        mStateManager.ReplayAni();
        RevertAllAttachFx();
    }

    /// <summary>Shows the own figure until the new shape has loaded, without the colliders of its view.</summary>
    private void LendFigure(ActorInstance shape)
    {
        if (m_KeptModel?.actorObj?.Transform is not { } figure)
            return;

        m_FigurePlace = figure.Parent;
        figure.SetParent(shape.trans, keepWorldPlace: false);
    }

    /// <summary>Called when it has got off a mount. Its states move the new shape, so the own figure that is still shown would go on sitting.</summary>
    internal void StandLentFigure()
    {
        if (m_FigurePlace.IsAlive())
            m_KeptModel.OrNull()?.PlayFirstAnimation();
    }

    private void TakeFigureBack()
    {
        if (m_FigurePlace.IsAlive())
            m_KeptModel.OrNull()?.actorObj?.Transform.SetParent(m_FigurePlace, keepWorldPlace: false);
        m_FigurePlace = null;
    }

    private void ClearShape()
    {
        ActorManager.GetInstance().RemoveActorInstance(m_KeptModel);
        ForgetShape();
    }
}
