using System.Numerics;

namespace Client.Entity;

// Finding the ground under a character. It is looked for again only after a move, and once in a while.
public abstract partial class CharacterEntity
{
    public const string sMobileGroundTag = "MobileGround";
    public const string sIndoorsGroundTag = "indoors";
    private const string Untagged = "Untagged";

    /// <summary>How far above the feet the search for ground begins.</summary>
    public const float GroundRayOffset = 2;

    private const float HighestStepAboard = 0.3f;

    /// <summary>The search for ground from above the feet finds none that is higher.</summary>
    private const float HighestStepAshore = GroundRayOffset + 0.1f;

    /// <summary>Scratch for ground queries on the main thread.</summary>
    public static Ray s_Ray;

    /// <summary>Its height follows the ground.</summary>
    public bool updateHeight = true;
    public bool is_indoors;

    /// <summary>Kept only for the local player.</summary>
    public Vector3 ground_normal = Vector3.UnitY;

    /// <summary>Where the ground was last looked for.</summary>
    public Vector3 mLastCalHPos;

    /// <summary>These ride moving ground by themselves, and so need to know what they stand on.</summary>
    private bool isAlwaysTagged => hasClientNpcLogic || IsUserPet();

    private bool awaitsLand => IsUser() && ChunkManager.instance.IsComing(m_Pos);

    private bool needsGroundCheck => mInMobileGround || mPosForceUpdate || isInTheAir || !Zk_Utils.Vector3EqualRejectY(m_Pos, mLastCalHPos);

    protected virtual int groundMask => Zk_Utils.ComputePosHeightMask;

    /// <summary>False for what floats at the height that the server gave.</summary>
    public virtual bool FixHeight() => true;

    /// <summary>The height of the ground by the rules of its kind; its own height where there is none.</summary>
    public float GetPositionHeight(bool getTag, out string tag, out Transform? ground_tran)
    {
        (tag, ground_tran) = ("", null);
        if (m_EntityID < 0 && IsSkillReportEntity())
            return m_Pos.Y;
        if (KeepsHeight(out float kept))
            return kept;

        var settings = SettingMgr.GetInstance();
        if (!isAlwaysTagged && settings.UseSpecailNpcHeight((int)entityType))
            return Zk_Utils.ComputeSpecialNPCPosHeight(m_Pos, ref s_Ray);

        getTag |= isAlwaysTagged;
        bool mayDropFreely = IsUser() || isFlying || (settings.player_height_switch && (isAlwaysTagged || IsPlayer()))
            || (settings.pet_height_switch && IsPet());
        return mayDropFreely
            ? GetPlayerPositionHeight(containWater: false, getTag, out tag, out ground_tran)
            : Zk_Utils.ComputePosHeight(m_Pos, settings.drop_height_limit, ref s_Ray, groundMask,
                getTag, out tag, out ground_tran, GroundRayOffset);
    }

    /// <summary>
    /// There is no ground to ask for: the blocks of the land have yet to come to the local player, or a script has hung the character on an object.
    /// It keeps its height, and a jump or leap that of the ground it left.
    /// </summary>
    public bool KeepsHeight(out float height)
    {
        height = isInTheAir ? m_MoveModule.m_GroundHeight : m_Pos.Y;
        return m_HangsOnObject || awaitsLand;
    }

    public float GetPlayerPositionHeight(bool containWater, bool getTag, out string tag, out Transform? ground_tran)
    {
        if (KeepsHeight(out float kept))
        {
            (tag, ground_tran) = ("", null);
            return kept;
        }

        if (!IsUser())
        {
            int mask = containWater ? Zk_Utils.ComputePosHeightMaskContainWater : Zk_Utils.ComputePosHeightMask;
            return Zk_Utils.ComputePosHeight(m_Pos, ref s_Ray, mask, getTag, out tag, out ground_tran);
        }

        int userMask = containWater ? Zk_Utils.ComputeUserPosHeightMaskContainWater : Zk_Utils.ComputeUserPosHeightMask;
        return Zk_Utils.ComputeUserPosHeight(m_Pos, ref s_Ray, userMask, getTag, out tag, out ground_tran, out ground_normal, GroundRayOffset);
    }

    public void UpdateHeight(float deltaTime)
    {
        if (m_EnableRigidbody)
            return;

        string zoneTag = m_ZoneEffectModule?.m_CurZoneTag ?? Untagged;

        // A snap needs the ground of this place and life, also where that is the very spot of the last search.
        if (m_InWaterForceUpdate || mHeightImmediately || needsGroundCheck)
        {
            m_InWaterForceUpdate = false;
            mLastCalHPos = m_Pos;
            CheckMoveGround(out zoneTag);
        }

        if (isFlying)
            m_MoveModule.m_FlyGroundHeight = Zk_Utils.ComputeFlyGroundHeight(m_Pos, ref s_Ray);

        // What lies below a flyer answers none of its steps, and holds or carries nobody.
        ChangeMoveZone(isFlying ? "" : zoneTag);

        // One who was put where the land has yet to come will stand on it.
        if (mHeightImmediately && !awaitsLand)
            SnapToGround();
        m_MoveModule.OnUpateHeight(deltaTime);
    }

    /// <summary>Finds what it stands on or swims in, and gives the move module the height to keep.</summary>
    public void CheckMoveGround(out string zoneTag)
    {
        Transform? ground;
        float height;
        bool swims = false;
        if (IsUser() || IsClientFollowNpc() || ((IsPlayer() || IsPet()) && !mInMobileGround))
        {
            height = GetPlayerPositionHeight(containWater: true, getTag: true, out zoneTag, out ground);
            is_inwater = ground?.Owner.Layer == LayerUtils.WatersLayer || FindSurfaceAbove(ref height);
            if (is_inwater && !IsKartMoveActive)
                height = HeightInWater(height, ref zoneTag, out swims);
            else if (IsUser() && ground?.Owner.Layer == LayerUtils.TerrainLayer && TerrainTextureInfo.GetTagByPos(m_Pos.X, m_Pos.Z) is { Length: > 0 } painted)
                zoneTag = painted;
        }
        else if (IsUserPet())
        {
            height = GetPlayerPositionHeight(containWater: false, getTag: true, out zoneTag, out ground);
            swims = this is UserPetEntity { m_PetOwner.m_IsSwim: true };
        }
        else
        {
            height = GetPositionHeight(getTag: false, out zoneTag, out ground);
        }

        if (swims != m_IsSwim)
            ChangeSwimming(swims);
        m_MoveModule.m_GroundHeight = height;
        CheckGround(zoneTag, ground);
    }

    /// <summary>For the local player's pet while its height is not kept: it still boards and leaves moving ground.</summary>
    public void CheckMobileGround()
    {
        if (m_EnableRigidbody || !needsGroundCheck)
            return;

        mLastCalHPos = m_Pos;
        GetPositionHeight(getTag: true, out string tag, out var ground);
        CheckGround(tag, ground);
    }

    /// <summary>Acts on the ground's tag. Other characters board moving ground when the server says so.</summary>
    public void CheckGround(string? tag, Transform? groundTran)
    {
        if (!IsMyEntity() && !IsClientFollowNpc())
            return;

        if (IsUser())
            CameraControl.instance?.SetCameraFollowInfo(isReallyFlying, ground_normal, forward, m_MoveModule.curClientMoveDir);

        bool stands = groundTran.IsAlive() && !isFlying;
        is_indoors = stands && IsUser() && tag?.StartsWith(sIndoorsGroundTag, StringComparison.Ordinal) == true;
        if (is_indoors)
            OnRestMount();

        bool isCarried = stands && tag == sMobileGroundTag;

        // A platform that comes down on the player takes it on top: it would carry the model down through the ground.
        // And nobody gets back through the land from below.
        float climb = m_MoveModule.m_GroundHeight - m_Pos.Y;
        mHeightImmediately |= IsUser() && !isFlying && climb > (isCarried ? HighestStepAboard : HighestStepAshore);
        if (!m_IsHeldOnGround)
            SetInMobileGround(isCarried, isCarried ? groundTran : null);
    }

    private void SnapToGround()
    {
        mHeightImmediately = false;
        if (entityType == EEntityType.Dialog_Player)
            return;

        // A flyer is put where it flies, be it one who comes into view.
        if (isFlying)
            SetPositionY(MathF.Max(m_Pos.Y, m_MoveModule.m_FlyGroundHeight));
        else if (FixHeight() && !isInTheAir)
            SetPositionY(m_MoveModule.m_GroundHeight);
        curInstance?.MoveTo(m_Pos);
    }
}
