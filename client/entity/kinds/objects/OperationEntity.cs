using Engine.Animation;
using PBProto;

namespace Client.Entity;

/// <summary>
/// An object that can be gathered or worked; all beyond telling of the player's coming and going belongs to the scripts. It may stand for a
/// door or lever that the scene itself contains. Most never move, and so skip most of a character's frame.
/// </summary>
public sealed partial class OperationEntity : TriggerEntity
{
    private const int GatheredByTouch = 1;

    private bool mDead;
    private bool mFixHeight = true;

    /// <summary>The next frame runs all steps of a character's update; otherwise most are left out.</summary>
    private bool mUpdate = true;

    /// <summary>Every frame runs all steps of a character's update, and the object follows the ground.</summary>
    private bool m_ReallyEntity;
    private SceneInteractObj? m_SceneInteractObj;

    public override EEntityType entityType => EEntityType.Operation_Npc;

    public override int layerMask => LayerUtils.NpcLayer;

    private CfgGatherData? GatherData => cfgCreatureSheet?.gather_data;

    private SceneObject? BoundObject => m_SceneInteractObj.OrNull()?.Owner;

    public override int GetSheetID() => cfgCreatureSheet?.id ?? 0;

    public override bool FixHeight() => mFixHeight;

    public override bool LogicScaleValid() => true;

    public override bool BuildEntity()
    {
        base.BuildEntity();
        UpdateInteractInfo();
        if (m_PBEntityData is not { } record || cfgCreatureSheet is not { client_info: { } client } creature)
            return false;

        NoteDrop(record);
        updateHeight = m_ReallyEntity = GatherData is { really_entity: true };
        mFixHeight = creature.fix_height;
        SetMaxAlphaIncludeHolds(client.max_alpha);
        if (ArtRowOf(creature) is not { } art)
            return false;

        m_IsAlwaysVisibility = client.always_show;
        LoadFsm(FsmOf(art));
        NoteHidden(EHideReason.Rules, GatherData is { task_id: >= 1 } && !CallLuaMethodManager.IsGatherEntityShow(m_EntityID, creature.id));
        m_IsUseFake = EntityVisibilityManager.IsUseFake(this);
        BuildModel(art, record);
        return true;
    }

    public override bool BuildEntityEnd()
    {
        InitBuffList();
        m_MoveModule.OnStand();
        if (cfgCreatureSheet?.client_info == null)
            return false;

        PlayStaticFx(EFxType.EFx_Static);
        return true;
    }

    public void LoadedCallback(bool success)
    {
        if (!success || cfgCreatureSheet is not { client_info: { } client } creature)
            return;

        if (ArtRowOf(creature) is not { } art)
            return;

        if (IsArriving)
        {
            if (m_PBEntityData is { create: true })
                PlayFxSet(client.born_fx_id != 0 ? client.born_fx_id : art.born_fx_id);
            PlayDropPerformance();
        }
        else
        {
            ActionMoveTo();
        }

        IsArriving = false;
    }

    public override void OnUpdate(double time, float deltaTime)
    {
        if (mUpdate || m_ReallyEntity)
        {
            // During a load a frame is cut short, and so does not count.
            mUpdate = GameSceneManager.GetInstance().isLoadingState;
            base.OnUpdate(time, deltaTime);
            return;
        }

        int thisLife = life;
        m_FadeModule.UpdateSetAlpha();
        if (life != thisLife)
            return;
        m_TintModule.UpdateAddColorEffect();
        m_ScaleModule.UpdateScale();
        // One that was announced from afar must get its model when the player comes.
        EntityVisibilityManager.CheckHideEntity(this);
        UpdateDeath(time);
        UpdateAngle(deltaTime);
        UpdateCloseToUser();
    }

    public override void OnShowEntityObj()
    {
        base.OnShowEntityObj();
        mUpdate = true;
    }

    public override void OnDeath(bool showDeadImmediately)
    {
        if (mDead)
            return;
        mDead = true;
        base.OnDeath(showDeadImmediately);
    }

    public override void Clear()
    {
        ForgetDrop();
        m_SceneInteractObj = null;
        mUpdate = mFixHeight = true;
        mDead = m_ReallyEntity = false;
        base.Clear();
    }

    /// <summary>Finds the scene's object. One that was announced during the load finds it only afterwards.</summary>
    public void UpdateInteractInfo()
    {
        if (m_SceneInteractObj.IsAlive() || m_PBEntityData is not { res_id: > 0 } record)
            return;
        m_SceneInteractObj = SceneInteractInfo.GetSceneInteractObj(record.res_id);
        PlaySceneInteractAnim(record.gather_state);
    }

    public void PlaySceneInteractAnim(int state_index) => m_SceneInteractObj.OrNull()?.PlayStateAnim(state_index);

    /// <summary>The object itself where it has no such bone.</summary>
    public Transform? GetBoneByName(SceneObject? attachObj, string? boneName)
    {
        if (!attachObj.IsAlive())
            return trans;
        return attachObj.GetComponentsInChildren<Transform>(includeInactive: true).Find(bone => boneName is { Length: > 0 } && bone.Owner.Name == boneName)
            ?? attachObj.Transform;
    }

    public override Transform? GetBoneByName(string boneName) => GetSceneInteractObjBoneTrans(boneName) ?? base.GetBoneByName(boneName);

    public Transform? GetSceneInteractObjBoneTrans(string? boneName) => BoundObject is { } bound ? GetBoneByName(bound, boneName) : null;

    public void SceneInteractObjAttach(Transform? attachTrans, string? attachedBoneName)
    {
        if (!attachTrans.IsAlive() || GetSceneInteractObjBoneTrans(attachedBoneName) is not { } bone)
            return;
        attachTrans.SetParent(bone, keepWorldPlace: true);
        attachTrans.LocalPosition = System.Numerics.Vector3.Zero;
    }

    public void SceneInteractObjUnAttach(string? attachedBoneName)
        => GetSceneInteractObjBoneTrans(attachedBoneName)?.Owner.GetComponentInChildren<ActorInstance>(includeInactive: true)?.trans
            .SetParent(ActorManager.GetInstance().rootTransform, keepWorldPlace: true);

    protected override void OnUserEntered()
    {
        int thisLife = life;
        base.OnUserEntered();
        if (life != thisLife || GatherData is not { gather_type: GatheredByTouch })
            return;
        RemoveStaticFx();
        OnDeath(showDeadImmediately: true);
    }

    private void BuildModel(CfgCreatureArtSheet art, PBEntityData record)
    {
        var description = new SimpleCharacterResInfo(art.prefab_name, art.animator_name, art.controller_name)
        {
            closeCastShadows = true,
            actorAnimationList = EntityResCheckManager.ClipNames(art.animation_info),
        };
        var model = ActorManager.GetInstance().GetSimpleCharacterInstance(description, CullingMode.CullCompletely, m_IsUseFake,
            EActorPriorityType.EActorPriority_Character);
        m_EntityDisplay.BindInstance(model);
        model.entityType = (int)entityType;
        model.MoveTo(WasDropped && IsArriving ? mDropFromeEntityPos : m_DropPos);
        AddColliders(model, art);
        ClaimModel(model, art.layer >= 0 ? art.layer : LayerUtils.OperationNpcLayer, $"{m_EntityID}");
        ListenToTrigger(model);
        model.SetScale(art.scale);
        model.SetRotation(rotation);
        mLogicScale = record.scale > 0 ? record.scale : 1;
        GiveLookTo(model, isBody: true);
        SetFlyStatus(record.fly_state, markServer: false, change: true);
        if (!art.shield_shadow)
        {
            m_ShadowFactor = art.shadow_factor;
            InitShadowModule();
        }

        model.AddLoadedCallback(LoadedCallback);
    }

    /// <summary>
    /// In scenes that keep the player on the navigation mesh, the object blocks the way by a hole in the mesh. Its box is then only a
    /// trigger.
    /// </summary>
    private static void AddColliders(ActorInstance model, CfgCreatureArtSheet art)
    {
        bool blocksByMesh = GameSceneManager.GetInstance().user_enable_nav_block;
        var control = art.control_info;
        if (blocksByMesh && art.obs_info is { use: true } obstacle)
            model.SetNavMeshObs(obstacle.box, control?.Center ?? default, control?.Size ?? default, obstacle.radius, obstacle.height);
        else if (blocksByMesh)
            model.DisableControllerBound();

        if (control is { type: >= 1 })
            model.SetBoxCollider(control.Center, control.Size, blocksByMesh || control.trigger);
        else
            model.DisableControllerBound();
    }
}
