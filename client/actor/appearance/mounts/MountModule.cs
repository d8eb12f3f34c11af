using System.Numerics;

namespace Client.Actor;

/// <summary>The mount that a character rides: its model carries the character's, and its row tells other modules the speeds and heights.</summary>
public sealed partial class MountModule(CharacterEntity owner) : ModelModule(owner)
{
    private const float DefaultPivotOffset = 1.77f;
    private const float MetresPerMillimetre = 0.001f;

    /// <summary>0 on foot. Keeps its value while the owner is a fake, although no mount is shown then.</summary>
    public int m_MountID;

    public int m_StageLV;

    /// <summary>The rider is attached to the mount's view.</summary>
    public bool m_IsRide;

    /// <summary>The mount's model has loaded.</summary>
    public bool m_IsRealRide;

    public bool m_RideHideWing;

    /// <summary>The mount is the vehicle of a traffic line.</summary>
    public bool m_TrafficMount;

    public CfgMountSheet? m_MountSheet;
    public CfgMountClientInfo? m_CfgClinetInfo;

    private readonly MountTraits m_Traits = new(owner);
    private int m_CacheStageLv;
    private bool m_IsSilence;

    /// <summary>The runtime ids of the effect that the scripts have chosen for the rider.</summary>
    private List<int>? m_RideEffect;

    public CharacterInstance? m_MountInstance => m_Instance;

    public CharacterInstance? mountInstance => m_Instance;

    public int m_RideType => m_Traits.m_RideType;

    public int mountId => m_MountID;

    public bool riding => m_IsRide;

    public bool realRiding => m_IsRide && m_IsRealRide;

    public bool trafficMount => m_TrafficMount;

    public int rideType => m_Traits.m_RideType;

    public int zoneEffectID => m_Traits.m_ZoneEffectID;

    public float fly_speed => (m_MountSheet?.fly_speed ?? 0) * MetresPerMillimetre;

    public float fly_skill_speed => (m_MountSheet?.fly_skill_speed ?? 0) * MetresPerMillimetre;

    public float fly_gliding_speed => (m_MountSheet?.fly_gliding_speed ?? 0) * MetresPerMillimetre;

    public float flyPetHeight => look?.fly_pet_height ?? 0;

    public EMountMoveType moveType => (EMountMoveType)MountConfigManager.GetInstance().GetMountMoveTtpe(m_MountID, m_StageLV);

    public CfgAniSpeedSheet? cfgAniSpeedSheet => m_Traits.cfgAniSpeedSheet;

    public bool rideHideWing
    {
        get => m_RideHideWing;
        set
        {
            if (m_RideHideWing == value)
                return;
            m_RideHideWing = value;
            m_OwnerEntity.RefreshWingShow();
        }
    }

    /// <summary>Says what the present mount looks like. Null on foot, although the rows of the last mount are still kept then.</summary>
    private CfgMountClientInfo? look => m_MountID == 0 || m_MountSheet == null ? null : m_CfgClinetInfo;

    /// <summary>Mount 0 dismounts.</summary>
    /// <param name="silence">The mount comes without its effect of appearing.</param>
    public void SetRiding(int mountId, int stageLv, bool silence, int seatId, int rideRoleCount, bool trafficMount)
    {
        (m_IsSilence, m_SeatID, m_RideRoleCount, m_TrafficMount) = (silence, seatId, rideRoleCount, trafficMount);
        if (mountId == m_MountID && stageLv == m_StageLV)
            return;

        (int oldID, int oldStage) = (m_MountID, m_StageLV);
        (m_MountID, m_StageLV) = (mountId, stageLv);
        if (oldID != 0)
            ReleaseMount(oldID, oldStage);
        if (mountId != 0)
            BuildMount();
        if (m_OwnerEntity.IsUser())
            ClientEventManager.GetInstance().PushEvent(ClientEventID.CE_MountStatus_Change, isImmediately: true, timeLock: 0);
    }

    public void OnShowStateChange(bool disable)
    {
        if (disable)
            HideMount();
        else
            ShowMount();
    }

    public void HideMount()
    {
        if (m_IsRide && m_OwnerEntity.m_EntityDisplay.isReady)
            ReleaseMount(0, 0);
    }

    public void ShowMount()
    {
        if (m_MountID != 0)
            BuildMount();
    }

    /// <summary>Plays the rider's present state again, with the clips for riding or for standing.</summary>
    public void RelayAnim()
    {
        m_OwnerEntity.mStateManager.ResetCurStateLayer();
        m_OwnerEntity.mStateManager.ReplayAni();
    }

    public void PlayMountAction() => m_Instance?.PlayAnimation(LingqiManager.GetInstance().MountBornAnim);

    public float GetCurPlayAniSpeedRate(string? aniName) => m_Traits.GetCurPlayAniSpeedRate(aniName);

    public float MoveHeight(float deltaTime) => m_Traits.MoveHeight(deltaTime);

    public Vector3 GetHeadPosition()
    {
        if (look is { } info)
            return m_OwnerEntity.position + Vector3.UnitY * info.head_height;
        float height = HeadInfoManager.GetInstance().GetDefaultHeight(m_OwnerEntity.entityType);
        return m_OwnerEntity.m_EntityDisplay.GetBonePosition(SettingMgr.GetInstance().headname_stickbone, height);
    }

    public float GetMagicWeaponHeight() => look?.fabao_head_height ?? 0;

    public float GetQiBaoHeight() => look?.qibao_head_height ?? 0;

    public float GetMountCameraPovotOffset() => look?.camera_povit_offset ?? DefaultPivotOffset;

    public override void Dispose()
    {
        DismissPassengers();
        if (OwnerActor is { } rider && m_Instance is { } mount && mount.IsInstanceAttach(rider))
            mount.UnattachInstance(rider);
        Release(0, mayPark: false);
        m_Traits.Take(null);
        m_MountID = m_StageLV = m_SeatID = m_RideRoleCount = 0;
        m_IsRide = m_IsRealRide = m_IsSilence = m_RideHideWing = m_TrafficMount = false;
        (m_MountSheet, m_CfgClinetInfo) = (null, null);
    }
}
