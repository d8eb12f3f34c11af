/*
 * Answers who the player is from the server's record and the tables, and keeps the little role
 * state that must be refreshed by a call. Values such as level or specialisation are read through
 * the record at each access, so a changed record shows at once. The three table rows are fetched
 * on first use and then kept in fields, so they do not follow a later change of occupation or
 * gender until the fields are nulled. RefreshAttackDistance and UpdateTeamInfo are called from
 * outside when their inputs change, and ClearRole resets what is held here when the entity is
 * cleared.
 */
using PBProto;

namespace Client.Entity;

// What the server's record and the tables say of the role. Without them each value is 0 or empty.
public partial class PlayerEntity
{
    private const int PlayerFightType = 1;

    /// <summary>A transform has exchanged the skills.</summary>
    public bool m_IsChangeSkill;

    /// <summary>A buff hides the player's pet.</summary>
    public bool m_IsHidePet;

    private CfgPlayerTemplete? m_CfgPlayerInfo;
    private CfgPlayerGenderInfo? m_CfgPlayerGenderInfo;
    private CfgOccuInfo? m_CfgOccuSetInfo;
    protected bool m_AttackDistanceShort;

    public PBRoleMainData? pbRoleMainData => m_PBEntityData?.role_main_data;

    public int roleID => pbRoleMainData?.role_id ?? 0;

    public int gateWayID => pbRoleMainData?.gateway_id ?? 0;

    public string roleName => pbRoleMainData?.role_name ?? "";

    public int roleLevel => pbRoleMainData?.xiuwei_level ?? 0;

    public int roleVipLevel => pbRoleMainData?.vip_level ?? 0;

    public int Occupation => (int?)pbRoleMainData?.occup_type ?? 0;

    public int Gender => (int?)pbRoleMainData?.gender_type ?? 0;

    public int Style => pbRoleMainData?.style ?? 0;

    public int GodWeaponId => pbRoleMainData?.shenbing_id ?? 0;

    public bool isChangeSkill { get => m_IsChangeSkill; set => m_IsChangeSkill = value; }

    public bool isHidePet { get => m_IsHidePet; set => m_IsHidePet = value; }

    /// <summary>The entity that the player has chosen as its target.</summary>
    public int playerTargetId { get; set; }

    /// <summary>
    /// A lookup that yields null is not remembered, so the next read tries again. A row once found
    /// stays, whatever Occupation becomes, until ClearRole drops it.
    /// </summary>
    public CfgPlayerTemplete? cfgPlayerInfo => m_CfgPlayerInfo ??= PlayerConfigManager.GetInstance().GetCfgPlayerTemplate(Occupation);

    /// <summary>
    /// Found by gender inside the occupation's row, so it needs cfgPlayerInfo first. ChangeWeapon
    /// nulls the field as well, which makes the next read look it up again.
    /// </summary>
    public CfgPlayerGenderInfo? cfgPlayerGenderInfo => m_CfgPlayerGenderInfo ??= cfgPlayerInfo?.GetCfgPlayerGenderInfo(Gender);

    public CfgOccuInfo? cfgOccuSetInfo => m_CfgOccuSetInfo ??= SettingMgr.GetInstance().GetOccuInfo(Occupation);

    public override int fightType => PlayerFightType;

    public override CfgCreatureSheet? cfgCreatureSheet => null;

    public override int avatarID => cfgPlayerGenderInfo?.avatar_id ?? 0;

    /// <summary>
    /// A field of 0 means that the height has not been read yet. A missing occupation row falls
    /// back on the base value; a row that holds 0 gives 0 and is read again next time.
    /// </summary>
    public override float swim_in_water_height
        => m_SwimInWaterHeight != 0 ? m_SwimInWaterHeight : m_SwimInWaterHeight = cfgOccuSetInfo?.swim_in_water_height ?? base.swim_in_water_height;

    public override float swim_out_water_height
        => m_SwimOutWaterHeight != 0 ? m_SwimOutWaterHeight : m_SwimOutWaterHeight = cfgOccuSetInfo?.swim_out_water_height ?? base.swim_out_water_height;

    public override int swim_sta_afx => cfgOccuSetInfo?.swim_sta_afx ?? 0;

    /// <summary>The NPC that it carries, as its record says; 0 for none.</summary>
    internal int AttachEntityId => m_PBEntityData?.attach_entity_id ?? 0;

    public long GetTopPower() => pbRoleMainData?.top_power ?? 0;

    public int GetTeamId() => pbRoleMainData?.team_id ?? 0;

    public override int GetSpecId() => pbRoleMainData?.spec_id ?? 0;

    /// <summary>
    /// Changes just the record, and drops the value if there is no role data. The animation states,
    /// the weapon and m_AttackDistanceShort still belong to the former specialisation until
    /// ChangeFsm, ChangeXpMode and RefreshAttackDistance have run.
    /// </summary>
    public void SetSpecId(int specId) => pbRoleMainData?.spec_id = specId;

    /// <summary>
    /// A missing record gives roleID 0, so a player without role data counts as a robot too.
    /// </summary>
    public override bool IsRobot() => roleID < 1;

    /// <summary>The local player is taking a photo.</summary>
    public virtual bool IsPhoto() => false;

    public virtual void RefreshXpStatus() { }

    public string GetAttachEntityBoneName() => m_PBEntityData?.attach_bone_name ?? "";

    /// <summary>
    /// Writes the record and attaches nothing itself. SetPosition then moves the named entity
    /// along, and BuildEntityEnd attaches it if it is an NPC.
    /// </summary>
    public void SetAttachEntityId(int entityId) => m_PBEntityData?.attach_entity_id = entityId;

    public void SetAttachEntityBoneName(string boneName) => m_PBEntityData?.attach_bone_name = boneName;

    public override float GetSpeedLimit() => 0;

    public override int GetDialogCameraID()
    {
        if (cfgPlayerGenderInfo is not { } row)
            return 0;
        // Flying is asked before riding, so a player for whom both are true gets the flying
        // camera.
        return isFlying ? row.fly_dialog_camera_id : isRiding ? row.ride_dialog_camera_id : row.dialog_camera_id;
    }

    public override string GetWaterGroundTagByHeight(float water_height)
    {
        if (cfgOccuSetInfo is not { } row)
            return "";

        // The first row that is at least as deep as the given height wins, so the rows must stand
        // in ascending order. With rows of 1 and 2, a height of 1.5 takes the second tag, and 3
        // finds none and gives "".
        foreach (var depth in row.swim_info)
        {
            if (depth.water_height >= water_height)
                return depth.water_ground_tag;
        }

        return "";
    }

    public bool IsAttackDistanceShort() => m_AttackDistanceShort;

    public override bool EnableAttackTurn() => !m_AttackDistanceShort;

    public void RefreshAttackDistance()
    {
        var skills = SheetCfgManager.GetInstance().GetSheetConfigByID<CfgOccuSkillList>(Occupation);
        // In a tank the distance is short whatever the tables say. Otherwise the row of the
        // present specialisation decides, and if the table or the row is missing the former value
        // stays.
        m_AttackDistanceShort = IsInTank || (skills?.spec.Find(spec => spec.spec_id == GetSpecId())?.attack_distance_short ?? m_AttackDistanceShort);
    }

    /// <summary>
    /// The local player counts as its own team mate even without a team. Team 0 means no team, so
    /// two players who both have 0 are not mates.
    /// </summary>
    public bool IsUserTeamMate()
        => EntityManager.GetInstance().userEntity is { } user && (user.entityID == m_EntityID || (user.GetTeamId() != 0 && user.GetTeamId() == GetTeamId()));

    /// <summary>An invisible player is seen, as a shimmer, only by its team; so joining or leaving the local player's team changes its look.</summary>
    public virtual void UpdateTeamInfo(int teamId, int teamType, string teamLeaderName)
    {
        if (pbRoleMainData is not { } role)
            return;

        // The old team must be read before the record is overwritten, as the look depends on which
        // team was left and which was joined. The record is written even when the look then stays
        // as it is.
        int oldTeamId = role.team_id;
        (role.team_id, role.team_type, role.teamleader_name) = (teamId, (ETeamType)teamType, teamLeaderName);
        // Read after the record has been written, so if this is the local player itself it is
        // already the new team.
        int userTeamId = EntityManager.GetInstance().userEntity?.GetTeamId() ?? 0;
        if (teamId == oldTeamId || userTeamId == 0 || !IsInvisible())
            return;

        // With the local player in team 7, an invisible player that goes from 7 to 0 vanishes. One
        // that comes from 0 to 7 is shown if it is a friend, and stays hidden if it is not. A
        // friend that goes from 3 to 5 is left as it was.
        if (oldTeamId == userTeamId || GetRelationType() != ERelationType.ERelation_Friend)
        {
            SetInvisibleIncludeHolds(invisible: true);
        }
        else if (teamId == userTeamId)
        {
            SetInvisibleIncludeHolds(invisible: false);
            CheckChangeMaterial();
        }
    }

    private void ClearRole()
    {
        (m_CfgPlayerInfo, m_CfgPlayerGenderInfo, m_CfgOccuSetInfo) = (null, null, null);
        m_IsChangeSkill = m_IsHidePet = m_AttackDistanceShort = false;
        playerTargetId = 0;
    }
}
