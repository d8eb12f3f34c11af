/*
 * Takes a player from its record to a finished character, updates it in each frame and empties it
 * for its next use. The constructor makes the modules once, and they stay with the entity.
 * BuildEntity decides between real model and fake, builds the model, puts on the adornments and
 * loads the states; BuildEntityEnd then adds what needs a finished player, such as a leap, a
 * carried NPC and the hiding material. The model loads later and reports to LoadedCallback. Clear
 * undoes the parts of this class before the base class clears its own.
 */
using System.Numerics;
using Engine.Animation;
using PBProto;

namespace Client.Entity;

/// <summary>
/// A player's character: another player or a robot, and through its subclasses the local player and its copies. It adds the role's data,
/// a model made of fashions, the modules of all that a player wears, transforms, and things that it carries.
/// </summary>
public partial class PlayerEntity : CharacterEntity
{
    private readonly FootprintModule m_FootprintModule;

    public PlayerEntity()
    {
        m_FootprintModule = new FootprintModule(this);
        m_WingModule = new WingModule(this);
        m_HeadDressModule = new HeadDressModule(this);
        m_HuoyueduModule = new HuoyueduModule(this);
        m_JianpoModule = new JianpoModule(this);
        m_QiBaoModule = new QiBaoModule(this);
        m_WeaponSoulModule = new WeaponSoulModule(this);
        m_MountModule = new MountModule(this);
        m_FollowMountModule = new FollowMountModule(this);
        m_SkillCDModule = new SkillCDModule(this);
        m_WuxunModule = new WuxunModule(this);
        m_OccuAdvanceModule = new OccuAdvanceModule(this);
        m_WeaponSXShowModule = new WeaponSXShowModule(this);
        // One module for each slot, in order, so the index in the list is the slot number.
        m_PartDressModules = [.. Enumerable.Range(0, s_PartDressCount).Select(slot => new PartDressModule(this, slot))];
    }

    public override EEntityType entityType => EEntityType.Player;

    public override int layerMask => LayerUtils.PlayerLayer;

    private EFxType OwnFxType => IsUser() ? EFxType.EFx_User : EFxType.EFx_Player;

    /// <summary>How the effects of its fashions and weapon are graded.</summary>
    private EFxType LookFxType => IsWardrobeEntity() ? EFxType.EFx_UI : OwnFxType;

    private EActorPriorityType ModelPriority => IsUser() ? EActorPriorityType.EActorPriority_User : EActorPriorityType.EActorPriority_Player;

    public override bool BuildEntity()
    {
        base.BuildEntity();
        // An entity that is built again keeps the module that it has.
        m_ZoneEffectModule ??= new EntityZoneEffectModule(this);
        // Without a record there is nothing to build from, so the caller gets false and no model
        // is made.
        if (m_PBEntityData is not { } record)
            return false;

        UpdateMechaBianshenEndTime();
        m_DefaultFashionShow = PlayerConfigManager.GetInstance().GetPBRoleFashionView();
        // Must come before BuildModel, which passes m_IsUseFake on to the new model.
        ChooseShowState();
        BuildModel();
        // Set before the adornments, because PutOnAdornments asks isFlying to decide about the
        // aura.
        SetFlyStatus(record.fly_state, markServer: false, change: false);
        if (record.role_main_data is { } role)
            PutOnAdornments(role);

        LoadStates();
        m_SkillModule.StopSkill();
        m_ShadowFactor = PlayerConfigManager.GetInstance().shadowFactor;
        // A fake gets its shadow when it is shown, in OnShowEntityObj. The local player's is not
        // made here.
        if (!IsUser() && !m_IsUseFake && !IsSkillReportEntity())
            InitShadowModule();
        // Death needs the loaded states, so it comes after LoadStates. It is shown at once, since
        // the player died before it was built.
        if (IsDead())
            SetDeathState(showDeadImmediately: true, killEntityID: 0);

        // Comes last, so that a transform is laid over a player that is otherwise complete.
        CheckOtherTransform();
        return true;
    }

    public override bool BuildEntityEnd()
    {
        base.BuildEntityEnd();
        // A leap is resumed before the first step, which would put the player on the ground. A fake has landed long since when it is shown.
        if (IsUser())
            m_MoveModule.OnStand();
        else if (!m_IsUseFake)
            ResumeLeap();

        RefreshAttackDistance();
        // Works if the NPC already exists and is skipped otherwise, as it is for id 0.
        if (EntityManager.GetInstance().GetEntity<NPCEntity>(AttachEntityId) is { } attached)
            EntityManager.GetInstance().AttachEntity(this, attached, GetAttachEntityBoneName());

        CheckChangeMaterial();
        return true;
    }

    /// <summary>Builds the model of a player that has none.</summary>
    public void CheckResetInstance()
    {
        if (!m_EntityDisplay.isReady)
            BuildModel();
    }

    public virtual void InitActorInstance(bool use_fake, int layer)
    {
        m_IsUseFake = use_fake;
        var wishes = NewModelWishes(mWeaponData, layer);
        wishes.use_fake = use_fake;
        List<string>? missing = null;
        // Without a record or a look there is no model: nothing is bound, and BuildModel stops at
        // its own null test.
        if (AssembleOwnLook(wishes, ref missing) is not { } model)
            return;

        CheckNeedMiniResUpdate(missing);
        model.animatorCullingMode = CullingMode.AlwaysAnimate;
        m_EntityDisplay.BindInstance(model);
    }

    /// <summary>The player's own model has loaded, or has failed to.</summary>
    public virtual void LoadedCallback(bool success)
    {
        // Cloth is simulated for the local player on foot; on a mount and for other players it is
        // off.
        EnableCloth(IsUser() && !isRiding);
        m_FollowMountModule?.PlayerInstanceLoaded();
        // The proportions need both the model and a fashion view in the record. The name's height
        // is set after them, as it depends on the figure.
        if (OwnModel is { } model && m_PBEntityData?.fashion_view is { } look)
        {
            model.SetFigureData(look.figure_data);
            model.ResetUIHeadNamePos();
        }

        ListenToSteps(m_EntityDisplay.ActorInstance);
    }

    public override void OnUpdate(double time, float deltaTime)
    {
        m_SlideModule?.OnUpdateRigidbody();
        // Part dresses are checked now and then and not in each frame: if PeriodicCheckFrames were
        // 10, in frames 10, 20 and 30.
        if (Time.Frame % EntityManager.PeriodicCheckFrames == 0)
            ForEachPartDress(static dress => dress.Update());

        base.OnUpdate(time, deltaTime);
        // The base update can send the entity back to the pool. Its modules have then been cleared
        // and must not be updated any more.
        if (m_IsInPool)
            return;

        UpdateDelayShowWing();
        m_FootprintModule.OnUpdate();
        if (enableUpdateFashionCoupleAfx)
            UpdateFashionCoupleAfx();
    }

    public override void Clear()
    {
        // An NPC that still counts as carried would never move again.
        EntityManager.GetInstance().UnAttachEntity(this, EntityManager.GetInstance().GetEntity<NPCEntity>(AttachEntityId));
        // Comes before base.Clear, as the thing has to be taken off the skeleton while the player
        // still has its model.
        ClearCarrying();
        ClearWeapons();
        ClearTransform();
        ClearLooks();
        m_FootprintModule.Clear();
        m_QingGongFxId = m_RideFxId = 0;
        ClearRole();
        mConfFSM = null;
        // The base class goes last, because the steps above still use the record, the model and
        // the modules.
        base.Clear();
    }

    /// <summary>
    /// Returns null if the record or the look is missing, and callers take that as "no model".
    /// Resources that were not found are collected in missing.
    /// </summary>
    protected CharacterInstance? AssembleOwnLook(PlayerInstanceOtherData wishes, ref List<string>? missing)
        => m_PBEntityData == null || playerFashionShow is not { } look
            ? null
            : PlayerInstanceUtils.CreateInstance(GodWeaponId, Occupation, Gender, Camp, PlayerInstanceUtils.FashionsOrDefault(look), wishes, ref missing);

    private PlayerInstanceOtherData NewModelWishes(PlayerWeaponData weaponData, int layer) => new()
    {
        priorityType = ModelPriority,
        user_high = IsUser() || IsWardrobeEntity(),
        layer = IsWardrobeEntity() ? layerMask : layer,
        in_ui = IsWardrobeEntity(),
        specId = GetSpecId(),
        player_weapon = weaponData,
        fx_type = LookFxType,
    };

    private void ChooseShowState()
    {
        if (entityType is EEntityType.Dialog_Player or EEntityType.Wardrobe_Player)
        {
            // Players in dialogs and in the wardrobe are there to be looked at, so they are never
            // fakes and do not enter m_ShowCount.
            m_IsUseFake = false;
            isAlwaysVisibility = true;
            return;
        }

        m_IsUseFake = EntityVisibilityManager.IsUseFake(this);
        // Pets and companions of a player that starts as a fake are hidden right away, since no
        // change of state will come to hide them.
        if (m_IsUseFake)
            ChangeHoldEntityState(disable: true);
        m_ShowCount.Enter();
    }

    private void BuildModel()
    {
        InitActorInstance(m_IsUseFake, layerMask);
        if (m_EntityDisplay.ActorInstance is not { } model)
            return;

        (model.occ, model.entityType) = (Occupation, (int)entityType);
        model.AddLoadedCallback(LoadedCallback);
        SetControllerBound(centerOffsetY: 0, partFigureInfoList: null);
        model.MoveTo(m_Pos);
        // The model is claimed under the entity's id when it has its place and bounds; then
        // OnModelShown tells subclasses which transform stands for the player.
        ClaimModel(model, layerMask, $"{m_EntityID}");
        OnModelShown(model.trans);
    }

    /// <summary>Another model stands for the player from now on.</summary>
    protected virtual void OnModelShown(Transform model) { }

    private void PutOnAdornments(PBRoleMainData role)
    {
        m_WingModule?.ChangeWing(role.wing_id, force: false);
        if (!isFlying && !isRiding)
            m_HuoyueduModule?.ChangeHuoyueduFxID(role.huoyuedu_id, force: false);
        m_JianpoModule?.ChangeJianpoFxID(role.jianpo_id);
        m_WuxunModule?.ChangeWuxunID(role.touxian_level, role.role_camp);
        m_OccuAdvanceModule?.ChangeOccuAfxId(role.occu_stage);
        m_QiBaoModule?.ChangeQiBao(role.qibao_skin_id, role.wing_id);
        m_HeadDressModule?.ChangeHeadDress(role.headdress);
        m_WeaponSoulModule?.ChangeWeaponSoul(role.weapon_soul, changeSpec: false);
        m_WeaponSXShowModule?.ChangeWeaponSXShow(role.weapon_shuxing_show, campChange: false);
        // An empty list leaves the slots untouched, whereas a short one clears the rest: with two
        // ids and four slots, the last two get the default value 0.
        if (role.part_dress_id.Count == 0)
            return;

        for (int slot = 0; slot < s_PartDressCount; slot++)
            GetPartDressModule(slot)?.ChangePartDress(role.part_dress_id.ElementAtOrDefault(slot));
    }

    /// <summary>A player that comes into sight in the middle of a leap goes on with it.</summary>
    private void ResumeLeap()
    {
        // The stage and type of the leap come from the record, so the player joins in where the
        // server says that it is.
        if (m_PBEntityData is { } record)
            m_MoveModule.mQingGongModule.Resume(record.qinggong_stage, record.qinggong_type);
    }
}
