using System.Numerics;

namespace Client.Entity;

/// <summary>
/// Finds what a character stands on, swims in or is carried by, and gives the move module the height to keep. It looks again only after a move, and
/// once in a while.
/// </summary>
public sealed partial class GroundModule(CharacterEntity owner) : BaseEntityModule(owner)
{
    public const string sMobileGroundTag = "MobileGround";
    public const string sIndoorsGroundTag = "indoors";
    private const string Untagged = "Untagged";

    /// <summary>How far above the feet the search for ground begins.</summary>
    public const float GroundRayOffset = 2;

    private const float HighestStepAboard = 0.3f;

    /// <summary>The search for ground from above the feet finds none that is higher.</summary>
    private const float HighestStepAshore = GroundRayOffset + 0.1f;

    /// <summary>The character's height follows the ground.</summary>
    public bool updateHeight = true;
    public bool is_indoors;

    /// <summary>Kept only for the local player.</summary>
    public Vector3 ground_normal = Vector3.UnitY;

    /// <summary>Where the ground was last looked for.</summary>
    private Vector3 mLastCalHPos;

    private MoveModule move => m_OwnerEntity.m_MoveModule;

    private Vector3 place => move.m_Footing.Place;

    private bool isUser => m_OwnerEntity.IsUser();

    private bool isFlying => m_OwnerEntity.isFlying;

    /// <summary>These ride moving ground by themselves, and so need to know what they stand on.</summary>
    private bool IsAlwaysTagged => m_OwnerEntity.HasClientNpcLogic || m_OwnerEntity.IsUserPet();

    private bool AwaitsLand => isUser && ChunkManager.instance.IsComing(place);

    private bool NeedsGroundCheck => mInMobileGround || m_OwnerEntity.mPosForceUpdate || m_OwnerEntity.IsInTheAir || HasJustLanded
        || !Zk_Utils.Vector3EqualRejectY(place, mLastCalHPos);

    /// <summary>
    /// In the air the kind of ground is forgotten. A character that lands on the very spot where it took off has to measure again, though
    /// it has not moved, so that its first step sounds right. Not in deep water: there it first has to sink to the height at which it
    /// swims.
    /// </summary>
    private bool HasJustLanded => isUser && !isFlying && !is_inwater && m_OwnerEntity.GetZoneTag().Length == 0;

    /// <summary>The height of the ground by the rules of its kind; its own height where there is none.</summary>
    public float GetPositionHeight(bool getTag, out string tag, out Transform? ground_tran)
    {
        (tag, ground_tran) = ("", null);
        if (m_OwnerEntity.m_EntityID < 0 && m_OwnerEntity.IsSkillReportEntity())
            return place.Y;
        if (KeepsHeight(out float kept))
            return kept;

        var settings = SettingMgr.GetInstance();
        if (!IsAlwaysTagged && settings.UseSpecailNpcHeight((int)m_OwnerEntity.entityType))
            return Zk_Utils.ComputeSpecialNPCPosHeight(place, ref CharacterEntity.s_Ray);

        getTag |= IsAlwaysTagged;
        bool mayDropFreely = isUser || isFlying || (settings.player_height_switch && (IsAlwaysTagged || m_OwnerEntity.IsPlayer()))
            || (settings.pet_height_switch && m_OwnerEntity.IsPet());
        return mayDropFreely
            ? GetPlayerPositionHeight(containWater: false, getTag, out tag, out ground_tran)
            : Zk_Utils.ComputePosHeight(place, settings.drop_height_limit, ref CharacterEntity.s_Ray, m_OwnerEntity.GroundMask,
                getTag, out tag, out ground_tran, GroundRayOffset);
    }

    /// <summary>
    /// There is no ground to ask for: the blocks of the land have yet to come to the local player, a script has hung the character on an object, or
    /// its height on a platform is told. It keeps its height, and a jump or leap that of the ground it left.
    /// </summary>
    public bool KeepsHeight(out float height)
    {
        height = m_OwnerEntity.IsInTheAir ? move.m_GroundHeight : place.Y;
        return m_HangsOnObject || AwaitsLand || IsToldHeight;
    }

    public float GetPlayerPositionHeight(bool containWater, bool getTag, out string tag, out Transform? ground_tran)
    {
        if (KeepsHeight(out float kept))
        {
            (tag, ground_tran) = ("", null);
            return kept;
        }

        if (!isUser)
        {
            int mask = containWater ? Zk_Utils.ComputePosHeightMaskContainWater : Zk_Utils.ComputePosHeightMask;

            // The server moves robots without knowing the ground.
            bool isHeightKnown = !m_OwnerEntity.IsRobot() && !m_OwnerEntity.IsRobotPet();
            return Zk_Utils.ComputePosHeight(place, ref CharacterEntity.s_Ray, mask, getTag, out tag, out ground_tran, isHeightKnown);
        }

        int userMask = containWater ? Zk_Utils.ComputeUserPosHeightMaskContainWater : Zk_Utils.ComputeUserPosHeightMask;
        return Zk_Utils.ComputeUserPosHeight(place, ref CharacterEntity.s_Ray, userMask, getTag, out tag, out ground_tran, out ground_normal,
            GroundRayOffset);
    }

    public void UpdateHeight(float deltaTime)
    {
        if (m_OwnerEntity.m_EnableRigidbody)
            return;

        string zoneTag = m_OwnerEntity.m_ZoneEffectModule?.m_CurZoneTag ?? Untagged;

        // A snap needs the ground of this place and life, also where that is the very spot of the last search.
        if (m_InWaterForceUpdate || m_OwnerEntity.mHeightImmediately || NeedsGroundCheck)
        {
            m_InWaterForceUpdate = false;
            mLastCalHPos = place;
            CheckMoveGround(out zoneTag);
        }

        if (isFlying)
            move.m_FlyGroundHeight = Zk_Utils.ComputeFlyGroundHeight(place, ref CharacterEntity.s_Ray);

        // The ground below a flyer gives no sounds to its steps.
        m_OwnerEntity.ChangeMoveZone(isFlying ? "" : zoneTag);

        // While the land has yet to load, the character is not put on the ground.
        if (m_OwnerEntity.mHeightImmediately && !AwaitsLand)
            SnapToGround();
        move.OnUpateHeight(deltaTime);
        BeginToSwim();
    }

    public void CheckMoveGround(out string zoneTag)
    {
        Transform? ground;
        float height;
        bool swims = IsOverDeepWater = false;
        if (isUser || m_OwnerEntity.IsClientFollowNpc() || ((m_OwnerEntity.IsPlayer() || m_OwnerEntity.IsPet()) && !mInMobileGround))
        {
            height = GetPlayerPositionHeight(containWater: true, getTag: true, out zoneTag, out ground);
            is_inwater = IsWater(ground) || FindSurfaceAbove(ref height);
            if (is_inwater && !m_OwnerEntity.IsKartMoveActive)
                height = WadeOrSwim(height, ref zoneTag, out swims);
            else if (isUser && ground?.Owner.Layer == LayerUtils.TerrainLayer
                && TerrainTextureInfo.GetTagByPos(place.X, place.Z) is { Length: > 0 } painted)
                zoneTag = painted;
        }
        else if (m_OwnerEntity.IsUserPet())
        {
            height = GetPlayerPositionHeight(containWater: false, getTag: true, out zoneTag, out ground);
            swims = m_OwnerEntity is UserPetEntity { m_PetOwner.m_IsSwim: true };
        }
        else
        {
            height = GetPositionHeight(getTag: false, out zoneTag, out ground);
        }

        if (swims != m_IsSwim)
            ChangeSwimming(swims);
        move.m_GroundHeight = height;
        CheckGround(zoneTag, ground);
    }

    /// <summary>For the local player's pet while its height is not kept: it still boards and leaves moving ground.</summary>
    public void CheckMobileGround()
    {
        if (m_OwnerEntity.m_EnableRigidbody || !NeedsGroundCheck)
            return;

        mLastCalHPos = place;
        GetPositionHeight(getTag: true, out string tag, out var ground);
        CheckGround(tag, ground);
    }

    public void Clear()
    {
        (updateHeight, is_indoors, ground_normal, mLastCalHPos) = (true, false, Vector3.UnitY, Vector3.Zero);
        m_IsSwim = is_inwater = IsOverDeepWater = m_InWaterForceUpdate = false;
        mInMobileGround = m_IsHeldOnGround = m_HangsOnObject = false;
        m_Platform = default;
        m_ElevatarId = 0;
    }

    /// <summary>Acts on the ground's tag. Other characters board moving ground when the server says so.</summary>
    private void CheckGround(string? tag, Transform? groundTran)
    {
        if (!m_OwnerEntity.IsMyEntity() && !m_OwnerEntity.IsClientFollowNpc())
            return;

        if (isUser)
            CameraControl.instance?.SetCameraFollowInfo(m_OwnerEntity.isReallyFlying, ground_normal, m_OwnerEntity.forward, move.curClientMoveDir);

        bool stands = groundTran.IsAlive() && !isFlying;
        is_indoors = stands && isUser && tag?.StartsWith(sIndoorsGroundTag, StringComparison.Ordinal) == true;
        if (is_indoors)
            m_OwnerEntity.OnRestMount();

        bool isCarried = stands && tag == sMobileGroundTag;

        // A platform that comes down on the player takes it on top: it would carry the model down through the ground.
        // And nobody gets back through the land from below.
        float climb = move.m_GroundHeight - place.Y;
        m_OwnerEntity.mHeightImmediately |= isUser && !isFlying && climb > (isCarried ? HighestStepAboard : HighestStepAshore);
        if (!m_IsHeldOnGround)
            SetInMobileGround(isCarried, isCarried ? groundTran : null);
    }

    private void SnapToGround()
    {
        m_OwnerEntity.mHeightImmediately = false;
        if (m_OwnerEntity.entityType == EEntityType.Dialog_Player)
            return;

        // A flyer is put where it flies, be it one who comes into view.
        if (isFlying)
            m_OwnerEntity.SetPositionY(MathF.Max(m_OwnerEntity.m_Pos.Y, move.m_FlyGroundHeight));
        else if (m_OwnerEntity.FixHeight() && !m_OwnerEntity.IsInTheAir)
            m_OwnerEntity.SetPositionY(move.m_GroundHeight);
        if (isUser)
            StopAtSolids();
        m_OwnerEntity.LedInstance?.MoveTo(m_OwnerEntity.m_Pos);
    }

    /// <summary>
    /// After a placing, or on getting out of a kart, the player may have taken its first step already, and the model not. In a slow frame that step is long
    /// enough to lead through a wall. So the model takes it with its collider, and the player stays where the collider was stopped.
    /// </summary>
    private void StopAtSolids()
    {
        Vector3 wanted = m_OwnerEntity.m_Pos;
        if (m_OwnerEntity.LedInstance is not { } model || Zk_Utils.GetDistance(model.trans.Position, wanted) is not (> 0 and <= BaseMove.C_FORCE_RESET_DIS))
            return;

        model.ControllerMoveTo(wanted.WithY(model.trans.Position.Y), out Vector3 reached, vertical: true);
        m_OwnerEntity.SetPosition(reached.WithY(wanted.Y));
        move.curClientWantPos = m_OwnerEntity.m_Pos;
    }
}
