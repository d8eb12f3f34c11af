using System.Numerics;
using PBProto;

namespace Client.UI;

// The copy of the player that tries things on, with its mount and pet.
public sealed partial class UIWardrobeSceneBg
{
    private const EEntityType CopyType = EEntityType.Wardrobe_Player;
    private const int FacePart = 0, TailPart = 1;

    private readonly HeldModel m_PetInstance = new();
    private WardrobePlayerEntity? m_WardrobePlayerEntity;
    private int m_CopyLife;

    /// <summary>
    /// Keeps the player's shadow map for this stage. In the real scene the copy stands where the hidden player stands and uses the player's shadow
    /// map. The map is kept even while there is no copy, so that the hidden player casts no shadow.
    /// </summary>
    private IDisposable? m_ShadowMap;

    /// <summary>Where the player was in the last frame, while standing on something that moves; otherwise null.</summary>
    private Vector3? m_CarriedPlace;

    /// <summary>Null also when the entity manager has removed the copy, as it does on a change of scene.</summary>
    public WardrobePlayerEntity? Copy => m_WardrobePlayerEntity?.life == m_CopyLife ? m_WardrobePlayerEntity : null;

    private CharacterInstance? CopyModel => Copy?.m_EntityDisplay.characterInstance;

    private CharacterInstance? RiddenMount => Copy is { isRiding: true } copy ? copy.mountModule?.mountInstance : null;

    /// <summary>Creates the copy and returns its entity id, or 0.</summary>
    public int CreatePlayerEntity(int shenbingID, int[]? fashionIDs, int wingID, int qihaiID, int jianpoID, int headdress_id, int weaponSoul,
        int facedressId, int taildressId)
    {
        ReleasePlayerEntity();
        if (ShowModels.User is not { } user
            || !Take(user.CloneFakeEntity(CopyType, shenbingID, fashionIDs, user.GetSpecId(), user.m_PBEntityData?.fashion_view?.figure_data)))
            return 0;
        Dress(wingID, qihaiID, jianpoID, headdress_id, weaponSoul);
        if (facedressId > 0)
            OnWardrobePartDressChange(FacePart, facedressId);
        if (taildressId > 0)
            OnWardrobePartDressChange(TailPart, taildressId);
        PlaceNewCopy(user);
        return Copy?.entityID ?? 0;
    }

    public void CreatePlayerEntityByOcc(int shenbingID, int[]? fashionIDs, int wingID, int qihaiID, int jianpoID, int occ, int headdress_id,
        int specID, int weaponSoul)
    {
        ReleasePlayerEntity();
        if (ShowModels.User is not { } user || !Take(user.CloneFakeEntityByOcc(CopyType, shenbingID, fashionIDs, (EOccupationType)occ, specID)))
            return;
        Dress(wingID, qihaiID, jianpoID, headdress_id, weaponSoul);
        PlaceNewCopy(user);
    }

    public void ReleasePlayerEntity()
    {
        // The pivot is a child of the model; it must not go into the pool with it.
        m_PivotTran.OrNull()?.SetParent(Transform, keepWorldPlace: true);
        if (Copy is { } copy)
            EntityManager.GetInstance().RemoveEntity(copy.entityID);
        m_WardrobePlayerEntity = null;
        BorrowShadowMap(null);
    }

    public void OnWardrobeMountChange(int mountID, int stage_lv, bool silence)
    {
        if (Copy is not { mountModule: { } riding, followMountMoudle: { } following } copy)
            return;
        var client = mountID < 1 ? null : MountConfigManager.GetInstance().GetMountClientInfoByMountId(mountID, stage_lv);
        if (mountID > 0 && client == null)
            return;

        m_PivotTran.OrNull()?.SetParent(Transform, keepWorldPlace: true);
        if (client is { follow_mount: false })
        {
            following.SetFollow(0, 0, silence);
            riding.SetRiding(mountID, stage_lv, silence, seatId: 0, rideRoleCount: 0, trafficMount: false);
            PoseMount();
        }
        else
        {
            riding.SetRiding(0, 0, silence, seatId: 0, rideRoleCount: 0, trafficMount: false);
            following.SetFollow(mountID, stage_lv, silence);
            following.PlayerInstanceLoaded();
            Adopt(CopyModel);
            if (client != null && CopyModel is { } model && following.mountInstance is { } follower)
                PoseWithFollower(model, follower, client, mountID);
        }
        ResetPivotTran();
    }

    public void SetPlayerActive(bool active)
    {
        var mount = RiddenMount;
        Copy?.OnChangeShowState(disable: !active);
        Copy?.curInstance?.Owner.SetActive(active);

        // Hiding the copy removes its mount; when the copy is shown again, it gets a new mount.
        if (RiddenMount != mount)
            PoseMount();
        ResetPivotTran();
    }

    public void SetPlayerScale(float value) => (RiddenMount?.trans ?? Copy?.trans)?.LocalScale = new Vector3(value);

    public void SetPlayerOffset(float x, float y, float z)
    {
        if (m_PlayerRoot != null && Copy is { } copy)
            copy.trans?.Position = copy.position + new Vector3(x, y, z);
    }

    public void SetPlayerForward(float x, float y, float z)
    {
        var rotation = Rotations.FromEuler(x, y, z);
        Copy?.rotation = rotation;
        Copy?.trans?.LocalRotation = rotation;
    }

    /// <summary>Lets the player turn the copy by dragging. While the copy rides, the drag turns its mount.</summary>
    public void SetPlayerRotate(Vector3 center, float radius, float height)
    {
        if (CopyModel is not { } model)
            return;
        if (RiddenMount == null || model.GetComponent<ModelRotate>() == null)
            LetTurn(model, center, radius, height);
        model.GetComponent<ModelRotate>()!.Enabled = RiddenMount == null;
        LetTurn(RiddenMount, center, radius, height);
    }

    /// <summary>Moves the copy back to its stand, after a skill has carried it away from there.</summary>
    public void ResetPlayerPos()
    {
        if (!m_IsRealScene && m_PlayerRoot != null)
            Stand(m_PlayerRoot.Position, m_PlayerRoot.Rotation);
    }

    public void CreatePetInstance(int petID, int petSkinIndex, int afxID)
    {
        ReleasePetInstance();
        if (((PlayerEntity?)Copy ?? ShowModels.User) is not { } owner || ShowModels.Row<CfgPetSheet>(petID) is not { pet_client: { } client } row
            || ShowModels.Pet(row, petSkinIndex, EActorPriorityType.EActorPriority_Player, ShowModels.Stand, LayerUtils.UISceneLayer) is not { } pet)
            return;
        m_PetInstance.Hold(pet);
        ActorManager.GetInstance().AddToRoot(pet);
        if (m_IsRealScene)
            pet.trans.SetWorldPlace(owner.position, owner.rotation);
        else if (m_PetRoot != null)
            RoleModels.PutOn(m_PetRoot, pet.trans);
        if (afxID > 0)
            ShowModels.AddEffect(pet, afxID, LayerUtils.UISceneLayer);
        pet.InitSimpleAniFsm(client.ui_simplefsm_id);
    }

    public void ReleasePetInstance() => m_PetInstance.Release();

    public void SetPetActive(bool active) => m_PetInstance.Model?.Owner.SetActive(active);

    public void SetPetRotate(Vector3 center, float radius, float height) => LetTurn(m_PetInstance.Model, center, radius, height);

    protected override void OnLateUpdate()
    {
        FollowSceneLight();

        // When the player stands on something that moves, such as a ship, the copy, the pet and the camera move along.
        Vector3? place = m_IsRealScene && ShowModels.User is { mInMobileGround: true, trans: { } user } ? user.Position : null;
        if (place - m_CarriedPlace is { } way && way != Vector3.Zero)
        {
            Copy?.SetPosition(Copy.position + way);
            foreach (var carried in (ReadOnlySpan<Transform?>)[Copy?.trans, m_PetInstance.Model?.trans, m_SceneCamera?.Transform])
                carried?.Position += way;
        }
        m_CarriedPlace = place;
    }

    private bool Take(BaseEntity? clone)
    {
        (m_WardrobePlayerEntity, m_CopyLife) = (clone as WardrobePlayerEntity, clone?.life ?? 0);
        Adopt(CopyModel);
        return Copy != null;
    }

    /// <summary>Makes a model a child of the stand. Not in the real scene: there the stand is inactive and would hide the model.</summary>
    private void Adopt(ActorInstance? model)
    {
        if (!m_IsRealScene && m_PlayerRoot != null)
            model?.trans.SetParent(m_PlayerRoot, keepWorldPlace: true);
    }

    private void PlaceNewCopy(UserEntity user)
    {
        if (m_IsRealScene)
        {
            Stand(user.position, user.rotation);
            CopyModel?.DisableControllerBound();
        }
        ResetPlayerPos();
        ResetPivotTran();
    }

    private void Stand(Vector3 position, Quaternion rotation)
    {
        if (Copy is not { } copy)
            return;
        copy.SetPosition(position);
        copy.ActionMoveTo();
        copy.rotation = rotation;
        copy.trans?.SetWorldPlace(position, rotation);
    }

    private void ResetPivotTran()
    {
        if (Copy?.trans is not { } copy)
            return;
        m_PivotTran = m_PivotTran.OrNull() ?? new SceneObject("pivot").Transform;
        RoleModels.PutOn(copy, m_PivotTran);
        m_PivotTran.LocalPosition = new Vector3(0, SettingMgr.GetInstance().GetOccuCameraPovitOffset(), 0);
        m_SceneSimpleCamera?.SetTargetPivot(m_PivotTran);
        BorrowShadowMap(copy);
    }

    private void BorrowShadowMap(Transform? target)
    {
        m_ShadowMap?.Dispose();
        m_ShadowMap = m_IsRealScene ? VarpZkUserShadow.Borrow(target, leavesOutPlayer: true) : null;
    }

    private void PoseMount()
    {
        if (RiddenMount is not { } mount || Copy?.mountModule?.m_CfgClinetInfo is not { } client)
            return;
        Adopt(mount);
        mount.InitSimpleAniFsm(client.ui_simplefsm_id);
        mount.DisableControllerBound();
    }

    private static void PoseWithFollower(CharacterInstance model, CharacterInstance follower, CfgMountClientInfo client, int mountID)
    {
        model.PlayAnimation(client.ui_scene_user_ani);
        model.SetScale(1);
        follower.SetScale(ShowModels.Row<CfgMountSheet>(mountID)?.client_info != null ? client.scale : 1);
        follower.DisableControllerBound();
    }

    private static void LetTurn(ActorInstance? model, Vector3 center, float radius, float height)
    {
        if (model == null)
            return;
        ShowModels.MakeTurnable(model);
        model.SetControllerBound(center, radius, height, skinWidth: 0);
    }
}
