namespace Client.Entity;

// Looking like another creature for a while. Meanwhile the own model is kept hidden.
public partial class NPCEntity
{
    public EntityTransformationState m_TransformationState;

    /// <summary>The own model while another one is shown.</summary>
    private CharacterInstance? mNpcInstance;

    /// <summary>Hangs on the shape for as long as it lasts.</summary>
    private int mNpcFxId;

    /// <summary>Is played when the shape begins and when it ends.</summary>
    private int mNpcTranEffectId;

    /// <summary>The wait for the shape, in whose place another creature is shown.</summary>
    private long m_ShapeWait = MiniResWait.None;

    /// <summary>The creature that it looks like; 0 for itself.</summary>
    public int transform_npc_id { get; set; }

    private CharacterInstance? ownModel => mNpcInstance.OrNull() ?? m_EntityDisplay.characterInstance;

    public void Transform2Npc(int npc_id, int effect_id)
    {
        var creature = SheetCfgManager.GetInstance().GetSheetConfigByID<CfgCreatureSheet>(npc_id);
        if (m_EntityDisplay.characterInstance is not { } shown || creature == null || ArtRowOf(creature) is not { } art)
            return;

        if (m_TransformationState == EntityTransformationState.None)
        {
            RemoveBodyFxList();
            HideAllAttachFx();
            mNpcInstance = shown;
            shown.Owner.SetActive(false);
        }
        else
        {
            RemoveShape();
        }

        (m_TransformationState, transform_npc_id, mNpcTranEffectId) = (EntityTransformationState.TransformationNpc, npc_id, effect_id);
        CreateNewNPCInstance(creature, art);
    }

    public void RevertTransform()
    {
        if (mNpcInstance.OrNull() is { } own)
        {
            RemoveShape();
            ShowInstead(own);
            RevertAllAttachFx();
            ChangeFsm();
            mStateManager.ReplayAni();
            PlayTransformEffect();
        }

        ForgetTransform();
    }

    private void CreateNewNPCInstance(CfgCreatureSheet creature, CfgCreatureArtSheet art)
    {
        List<string>? missing = null;
        var model = CreateInstance(creature, use_fake: false, EActorPriorityType.EActorPriority_User, EMiniCheckResType.EMiniCheckRes_Replace, ref missing,
            EEntityType.NPC, pre_anis: null, closeCastShadows: true);
        if (model == null)
            return;

        SetBound(model, art.control_info, creature.radius);
        model.SetScale(art.scale);
        model.SetRootHeight(art.root_height);
        ClaimModel(model, layerMask, $"{m_EntityID}");
        if (mNpcInstance.OrNull() is { } own)
            (model as CharacterInstance)?.TakeDeathLookOf(own);
        ShowInstead(model);
        LoadFsm(art.fsm_id);
        mStateManager.ReplayAni();
        MiniResWait.Begin(ref m_ShapeWait, missing, (isSuccess, _) => OnShapeCame(isSuccess, art));
        mNpcFxId = creature.client_info is { attach_fx_id: not 0 } client ? client.attach_fx_id : art.attach_fx_id;
        AddAttachFx(mNpcFxId, EFxType.EFx_Player);
        PlayTransformEffect();
    }

    private void OnShapeCame(bool isSuccess, CfgCreatureArtSheet art)
    {
        m_ShapeWait = MiniResWait.None;
        if (!isSuccess || m_EntityDisplay.characterInstance is not { } shape)
            return;
        RemoveAttachFxByID(mNpcFxId);
        shape.ChangeActorRes(Describe(art));
        mStateManager.ReplayAni();
        AddAttachFx(mNpcFxId, EFxType.EFx_Player);
    }

    /// <summary>Binds a model, and brings it to where and how the entity is now.</summary>
    private void ShowInstead(ActorInstance model)
    {
        m_EntityDisplay.BindInstance(model);
        model.Owner.SetActive(showsModel);
        SetObjShowState(m_IsUseFake);
        GiveLookTo(model, isBody: true);
        PauseAnimation(pause: false);
        model.MoveTo(m_Pos);
        model.SetRotation(rotation);
        SetPosition(m_Pos);
    }

    /// <summary>The own model then is as dead as the shape was, and hands that on to the next one.</summary>
    private void RemoveShape()
    {
        if (m_EntityDisplay.characterInstance is { } shape)
            mNpcInstance.OrNull()?.TakeDeathLookOf(shape);
        MiniResWait.Cancel(ref m_ShapeWait);
        RemoveAttachFxByID(mNpcFxId);
        m_EntityDisplay.ActorInstance?.UnattachAll();
        m_EntityDisplay.Dispose();
    }

    private void PlayTransformEffect()
    {
        if (mNpcTranEffectId > 0)
            AttachedFxManager.GetInstance().AddFxByEffectID4Actor(mNpcTranEffectId, m_EntityDisplay.ActorInstance);
    }

    private void ForgetTransform()
    {
        MiniResWait.Cancel(ref m_ShapeWait);
        (m_TransformationState, mNpcInstance) = (EntityTransformationState.None, null);
        transform_npc_id = mNpcFxId = mNpcTranEffectId = 0;
    }
}
