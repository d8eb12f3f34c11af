using System.Numerics;
using PBProto;

namespace Client.Entity;

/// <summary>A pet that goes with a player: an ordinary one that walks, or a mount pet that floats beside its owner and glides after it.</summary>
public partial class PetEntity : CharacterEntity
{
    private const float ArrivedWithin = 0.01f;
    private const int DefaultStickBone = 20;
    private const float PerThousand = 0.001f;

    /// <summary>A mount pet has arrived when it is this close to the height of its follow point.</summary>
    public static float S_FOLLOW_HEIGHT_OFFSET = 0.1f;

    public EPetEntityType m_EPetEntityType;

    /// <summary>It is on its way by its own following.</summary>
    public bool m_AutoFollow;

    protected CfgPetSheet? m_CfgPetSheet;
    protected CfgPetSkinInfo? m_CfgPetSkinInfo;
    protected CfgMountSheet? m_CfgMountSheet;
    protected CfgMountClientInfo? m_CfgClientInfo;
    protected Vector3 m_FollowPosition;

    private int m_PetSheetID;
    private CfgCreatureArtSheet? m_CfgPetArtSheet;
    private Vector3 m_PosOffset;
    private int m_StickBone = DefaultStickBone;

    /// <summary>It is gliding to its follow point.</summary>
    private bool m_CheckFollow;

    public override EEntityType entityType => EEntityType.Pet;

    public override int layerMask => LayerUtils.PlayerLayer;

    public override int cfgCreatureSheetID => 0;

    public override float rotation_time => isMount && m_CfgMountSheet?.client_info is { } client ? client.rotation_speed * PerThousand : C_ROTATION_TIME;

    public CharacterEntity? m_PetOwner
        => IsUserPet() ? EntityManager.GetInstance().userEntity : EntityManager.GetInstance().GetEntity<CharacterEntity>(ownerID);

    public EPetEntityType petEntityType => m_EPetEntityType;

    public bool isMount => m_EPetEntityType == EPetEntityType.EPetEntity_Mount;

    /// <summary>For a mount pet, the mount's id.</summary>
    public int PetSheetID => m_PetSheetID;

    public int SkinIndex => m_CfgPetSkinInfo?.index ?? 0;

    public Vector3 posOffset => m_PosOffset;

    public bool autoFollow { get => m_AutoFollow; set => m_AutoFollow = value; }

    public float mountPetMoveTime => m_CfgMountSheet?.client_info?.move_time ?? 1;

    /// <summary>A mount pet glides there.</summary>
    public Vector3 followPosition
    {
        get => m_FollowPosition;
        set => (m_FollowPosition, m_CheckFollow) = (value, true);
    }

    /// <summary>It is out of sight whenever its owner is, and comes back with it.</summary>
    public override bool MayBeShown => base.MayBeShown && m_PetOwner is not { m_IsUseFake: true };

    /// <summary>A buff can hide a player's pet, and during the transition of a teleport the local player's pets wait for it at the new place.</summary>
    protected override bool IsLeftBehind => m_PetOwner is { } owner
        && (owner is UserEntity { m_DelayResetPos: true } || (!isMount && (owner.IsBeyondWalkers || owner is PlayerEntity { m_IsHidePet: true })));

    private bool BelongsToUser => m_PetOwner is UserEntity;

    public override bool FixHeight() => !isMount;

    public override bool IsCanShowShadow() => !m_IsUseFake;

    public override bool IsRobotPet() => m_PetOwner?.IsRobot() == true;

    public override bool LogicScaleValid() => true;

    public virtual int GetAttackTargetID() => -1;

    public virtual void SyncActiveSkill() { }

    public override bool BuildEntity()
    {
        base.BuildEntity();
        if (m_PBEntityData is not { pet_main_data: { } pet } record)
            return false;

        (m_Pos, m_EPetEntityType) = (record.pos.ToVector3(), pet.pet_entity_type);
        m_IsUseFake = StartsAsFake();
        m_ShowCount.Enter();
        if (isMount)
            BuildMountPet(pet.mount_id, pet.stage_level, resetPos: false);
        else
            BuildPet(pet.pet_sheet_id, pet.pet_skin_index, resetPos: false);
        return true;
    }

    public override bool BuildEntityEnd()
    {
        // A pet that is dead when it comes into the scene lies there, and does not fall anew.
        if (IsDead())
            SetDeathState(showDeadImmediately: true, killEntityID: 0);
        if (isMount && m_PetOwner is UserEntity user)
            StayOutWith(user);
        return base.BuildEntityEnd();
    }

    /// <summary>A skin that the row lacks leaves the present one. Whether it is a fake is chosen once, when it enters the scene.</summary>
    public void BuildPet(int sheetId, int skinIndex, bool resetPos)
    {
        m_PetSheetID = sheetId;
        m_CfgPetSheet = SheetCfgManager.GetInstance().GetSheetConfigByID<CfgPetSheet>(sheetId);
        if (m_CfgPetSheet?.pet_client == null)
        {
            SyncActiveSkill();
            return;
        }

        m_CfgPetSkinInfo = SkinOf(m_CfgPetSheet, skinIndex) ?? m_CfgPetSkinInfo;
        if (ArtOf(m_CfgPetSkinInfo) is not { } art)
            return;

        m_CfgPetArtSheet = art;
        Become(EPetEntityType.EPetEntity_Null, art.fsm_id);
        CreatePet();
        if (resetPos)
            SetPosition(m_Pos);
    }

    public void BuildMountPet(int sheetId, int stageLv, bool resetPos)
    {
        m_PetSheetID = sheetId;
        m_CfgMountSheet = SheetCfgManager.GetInstance().GetSheetConfigByID<CfgMountSheet>(sheetId);
        m_CfgClientInfo = MountConfigManager.GetInstance().GetMountClientInfoByMountId(sheetId, stageLv);
        if (m_CfgMountSheet is not { client_info: { } client } mount || m_CfgClientInfo == null)
            return;

        Become(EPetEntityType.EPetEntity_Mount, m_CfgClientInfo.fsm_id);
        (m_StickBone, m_PosOffset) = (SettingMgr.GetInstance().mount_stickbone, client.PosOffset);
        m_MoveModule.moveSpeed = mount.fly_speed * PerThousand;
        if (m_PetOwner is { } owner)
            SetPosition(owner.m_EntityDisplay.GetBonePosition(m_StickBone, defaultHeight: 1) + m_PosOffset);
        else if (resetPos)
            SetPosition(m_Pos);
        followPosition = m_Pos;
        CreatePet();
    }

    public Vector3 GetMountPetFollowPosition()
    {
        if (m_PetOwner is not { } owner)
            return m_Pos;

        Vector3 place = owner.m_EntityDisplay.GetBonePosition(m_StickBone, defaultHeight: 0) + m_PosOffset;
        return owner is { isRiding: true, flyPetHeight: > 0 }
            ? place.WithY(owner.flyPetHeight + owner.GetPlayerPositionHeight(containWater: false, getTag: false, out _, out _))
            : place;
    }

    public void StopMountPetFollow()
    {
        m_CheckFollow = m_AutoFollow = false;
        m_MoveModule.OnStand();
    }

    public override void OnUpdate(double time, float deltaTime)
    {
        base.OnUpdate(time, deltaTime);
        if (isMount && m_CheckFollow)
            Glide(deltaTime);
        FadeFormerModel(deltaTime);
    }

    protected internal override void LeaveRide()
    {
        base.LeaveRide();

        // Otherwise it would glide back from where it has been put.
        if (isMount)
            StopMountPetFollow();
    }

    public override void OnShowEntityObj()
    {
        InitShadowModule();
        SetObjShowState(m_IsUseFake);
        base.OnShowEntityObj();
        if (!IsUserPet())
            ShowHeadInfo();
    }

    public override void OnHideEntityObj()
    {
        SetObjShowState(m_IsUseFake);
        base.OnHideEntityObj();
        DisposeShadowModule();
        if (!IsUserPet())
            HideHeadInfo();
    }

    /// <summary>The local player's mount pet casts a real shadow.</summary>
    public override void InitShadowModule()
    {
        if (!(isMount && BelongsToUser))
            base.InitShadowModule();
    }

    public override void Clear()
    {
        ReleasePet(immediate: true);
        (m_CfgPetSheet, m_CfgPetSkinInfo, m_CfgPetArtSheet, m_CfgMountSheet, m_CfgClientInfo) = (null, null, null, null, null);
        (m_PetSheetID, m_EPetEntityType, m_StickBone) = (0, EPetEntityType.EPetEntity_Null, DefaultStickBone);
        m_CheckFollow = m_AutoFollow = false;
        m_PosOffset = m_FollowPosition = Vector3.Zero;
        base.Clear();
    }

    private bool StartsAsFake()
    {
        var owner = m_PetOwner;
        bool isUsers = owner is UserEntity;
        NoteHidden(EHideReason.LeftBehind, IsLeftBehind);
        NoteHidden(EHideReason.Rules, !isUsers && CallLuaMethodManager.IsCurSceneHidePlayerPet());
        return !MayBeShown || owner?.IsDead() == true || (!isUsers && EntityVisibilityManager.IsUseFake(this));
    }

    /// <summary>A mount pet that is called while the player is left out of a cutscene or photograph is left out, too.</summary>
    private void StayOutWith(UserEntity user)
    {
        foreach (var reason in (ReadOnlySpan<EHideReason>)[EHideReason.Cutscene, EHideReason.Photo])
            if (user.IsHiddenFor(reason))
                SetHidden(reason, hidden: true);
    }

    private void Become(EPetEntityType sort, int fsmID)
    {
        m_EPetEntityType = sort;
        m_PBEntityData?.pet_main_data?.pet_entity_type = sort;
        updateHeight = !isMount;
        LoadFsm(fsmID);
    }

    private void Glide(float deltaTime)
    {
        if (RoughDistanceTo(m_FollowPosition) < ArrivedWithin && MathF.Abs(m_Pos.Y - m_FollowPosition.Y) < S_FOLLOW_HEIGHT_OFFSET)
        {
            m_CheckFollow = m_AutoFollow = false;
            return;
        }

        float share = mountPetMoveTime == 0 ? 1 : Math.Clamp(deltaTime / mountPetMoveTime, 0, 1);
        SetPosition(Vector3.Lerp(m_Pos, m_FollowPosition, share));
        ActionMoveTo();
    }
}
