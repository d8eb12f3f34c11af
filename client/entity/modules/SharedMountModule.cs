using System.Numerics;
using PBProto;

namespace Client.Entity;

/// <summary>A character's place on a mount with several seats: as the driver of its own, or as a passenger of somebody else's.</summary>
public sealed class SharedMountModule(CharacterEntity owner) : BaseEntityModule(owner)
{
    private const int NoMount = -1;

    public int rideMultiType = NoMount;
    public bool m_IsRideMultiMount;

    /// <summary>Who drives the mount that it sits on; 0 for nobody.</summary>
    public int m_DriverEntityID;

    /// <summary>It is a passenger on somebody else's mount.</summary>
    public bool IsPassenger => m_IsRideMultiMount && m_OwnerEntity.m_EntityID != m_DriverEntityID;

    public MountModule? DriverMount => MountOf(m_DriverEntityID);

    /// <param name="change_data">The driver's mount records the seat.</param>
    public void SetMultiMountRide(int driver_entity_id, string stick_bone, bool change_data)
    {
        if (change_data && m_DriverEntityID != driver_entity_id)
            LeaveFormerDriver();
        bool hadNoWings = m_OwnerEntity.IsWingHiddenByMount;
        m_DriverEntityID = driver_entity_id;
        int ownID = m_OwnerEntity.m_EntityID;

        // A driver that is a fake has no mount to be seen. It seats those on its list when it is shown.
        if (change_data && driver_entity_id != ownID && MountOf(driver_entity_id) is { mountId: not 0, riding: false } unseen)
            unseen.MultiAttach(ownID, stick_bone);
        if (RidingDriver(driver_entity_id)?.m_MountModule is not { } mount)
            return;
        if (driver_entity_id != ownID && !TakePassengerSeat(mount, stick_bone, change_data))
            return;

        m_OwnerEntity.SetQingGongMoveTypeAndReport(EQingGongType.EQingGong_None);
        m_IsRideMultiMount = true;
        rideMultiType = mount.m_RideType;
        if (m_OwnerEntity.IsWingHiddenByMount != hadNoWings)
            m_OwnerEntity.RefreshWingShow();
        m_OwnerEntity.m_MountModule?.RelayAnim();
    }

    public void SetMultiMountRest(int driver_entity_id, bool change_data)
    {
        if (!m_IsRideMultiMount)
        {
            if (change_data && driver_entity_id == m_DriverEntityID)
                GiveUpSeat();
            return;
        }

        if (driver_entity_id == m_OwnerEntity.m_EntityID)
        {
            LeaveSeat(change_data);
            return;
        }

        if (RidingDriver(driver_entity_id) is { } driver)
            GetOffMountOf(driver, change_data);
    }

    /// <summary>
    /// Takes the passenger off that driver's mount. The driver itself is given, because the registry no longer knows one who is leaving the
    /// scene.
    /// </summary>
    public void GetOffMountOf(CharacterEntity driver, bool change_data)
    {
        if (driver.m_MountModule is not { } mount
            || mount.m_MountInstance.OrNull() is not { } mountModel
            || m_OwnerEntity.m_EntityDisplay.ActorInstance is not { } model)
            return;

        LeaveSeat(change_data);
        if (mount.m_RideHideWing)
            m_OwnerEntity.RefreshWingShow();
        if (change_data)
            mount.MultiUnAttach(m_OwnerEntity.m_EntityID);

        mountModel.UnattachInstance(model);

        // A mount leans on a traffic line, but nobody stands so.
        m_OwnerEntity.forward = mountModel.trans.Forward.WithY(0);
        model.trans.Rotation = m_OwnerEntity.rotation;
        m_OwnerEntity.SetPosition(driver.position);
        m_OwnerEntity.LedInstance?.MoveTo(m_OwnerEntity.m_Pos);
        model.SetScale(m_OwnerEntity.OwnScale);
        (m_OwnerEntity as PlayerEntity)?.SetControllerBound(centerOffsetY: 0, partFigureInfoList: null);
        m_OwnerEntity.m_BuffModule.ActionBuffScale();
        m_OwnerEntity.m_MoveModule.OnStand();
        m_OwnerEntity.m_MountModule?.RelayAnim();
        (m_OwnerEntity as UserEntity)?.SetPivotTran(model.trans, isUser: true, m_OwnerEntity.curCameraPovitOffset, reset: true);

        // A passenger that has called a mount of its own meanwhile sits on that.
        m_OwnerEntity.m_MountModule?.ReseatRider();
    }

    /// <summary>Another model stands for the passenger now, and takes its seat.</summary>
    public void SitDownAgain()
    {
        if (m_DriverEntityID != m_OwnerEntity.m_EntityID)
            MountOf(m_DriverEntityID)?.TryRideMultiMount();
    }

    public void Clear()
    {
        GiveUpSeat();
        (rideMultiType, m_IsRideMultiMount) = (NoMount, false);
    }

    /// <summary>Takes the character off the mount's list of passengers. Otherwise the mount would seat it again when it is next built or shown.</summary>
    private void GiveUpSeat()
    {
        MountOf(m_DriverEntityID)?.MultiUnAttach(m_OwnerEntity.m_EntityID);
        m_DriverEntityID = 0;
    }

    /// <summary>Leaves the former driver's mount, also when the next driver has none yet: the old mount would take the model along into the pool.</summary>
    private void LeaveFormerDriver()
    {
        if (IsPassenger)
            SetMultiMountRest(m_DriverEntityID, change_data: true);
        GiveUpSeat();
        m_IsRideMultiMount = false;
    }

    private bool TakePassengerSeat(MountModule mount, string stick_bone, bool change_data)
    {
        if (m_OwnerEntity.m_EntityDisplay.ActorInstance is not { } model || mount.m_MountInstance.OrNull() is not { } mountModel)
            return false;

        m_OwnerEntity.LeaveCarrier();
        if (mountModel.IsInstanceAttach(model))
            mountModel.UnattachInstance(model);
        mountModel.AttachActorInstance(model, stick_bone, Vector3.Zero, "", immediately: true, local_offset: false, isRider: true);
        model.SitByRoot(mount.m_CfgClinetInfo?.creature_stickbone ?? "");
        mount.KeepSizeOf(m_OwnerEntity);
        if (mount.GetPlayerControlInfo(stick_bone) is { type: MountModule.CapsuleSeat } seat)
            model.SetControllerBound(seat.Center, seat.radius, seat.height, skinWidth: 0);
        if (change_data)
            mount.MultiAttach(m_OwnerEntity.m_EntityID, stick_bone);

        (m_OwnerEntity as UserEntity)?.SetPivotTran(mountModel.trans, isUser: false, CharacterEntity.DefaultPivotHeight, reset: true);

        // A jump or leap that went on would never end on the seat.
        m_OwnerEntity.m_MoveModule.EndAirborne();
        return true;
    }

    private void LeaveSeat(bool change_data)
    {
        m_IsRideMultiMount = false;
        if (change_data)
            m_DriverEntityID = 0;
    }

    private static MountModule? MountOf(int entityID) => EntityManager.GetInstance().GetEntity<CharacterEntity>(entityID)?.m_MountModule;

    private static CharacterEntity? RidingDriver(int entityID)
        => EntityManager.GetInstance().GetEntity<CharacterEntity>(entityID) is { isRiding: true } driver ? driver : null;
}
