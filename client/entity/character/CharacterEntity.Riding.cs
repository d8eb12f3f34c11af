using System.Numerics;
using PBProto;

namespace Client.Entity;

// Riding the own mount, and sharing a mount with several seats as its driver or a passenger.
public abstract partial class CharacterEntity
{
    public int rideMultiType = -1;
    public bool m_IsRideNpc;
    public bool m_IsRideMultiMount;

    /// <summary>Who drives the mount that it sits on; 0 for nobody.</summary>
    public int m_DriverEntityID;

    public bool isRideNpc { get => m_IsRideNpc; set => m_IsRideNpc = value; }

    public bool isRideMultiMount { get => m_IsRideMultiMount; set => m_IsRideMultiMount = value; }

    public int driverEntityID { get => m_DriverEntityID; set => m_DriverEntityID = value; }

    public bool isRiding => m_IsRideMultiMount || m_MountModule is { m_IsRide: true };

    /// <summary>It has a seat under it already.</summary>
    public bool isRealRiding => m_IsRideMultiMount || m_MountModule is { realRiding: true };

    /// <summary>Its mount belongs to a traffic line.</summary>
    public bool trafficMount => m_MountModule is { m_TrafficMount: true };

    public int rideType => m_IsRideMultiMount ? rideMultiType : m_MountModule?.m_RideType ?? 0;

    public float flyPetHeight => m_MountModule?.flyPetHeight ?? 0;

    /// <summary>The size of its model when no mount scales it.</summary>
    public virtual float ownScale => 1;

    public float GetMagicWeaponHeight() => m_MountModule?.GetMagicWeaponHeight() ?? 0;

    public float GetQiBaoHeight() => m_MountModule?.GetQiBaoHeight() ?? 0;

    /// <summary>Mount 0 dismounts.</summary>
    public virtual void SetRiding(int mountId, int stageLv, bool silence, int seatId, int rideRoleCount)
    {
        m_MountModule?.SetRiding(mountId, stageLv, silence, seatId, rideRoleCount, trafficMount: false);
        if (mountId == 0)
            return;

        SetQingGongMoveTypeAndReport(EQingGongType.EQingGong_None);
        m_SkillModule.ForceStopSkillExpress();
        mStateManager.SetState(EAniStateType.ZhanLi, force: true);
    }

    public virtual void SetFollow(int mountId, int stageLv, bool silence) => m_FollowMountModule?.SetFollow(mountId, stageLv, silence);

    public void OnUpdateMountRideNum(int rideRoleCount) => m_MountModule?.OnUpdateMountRideNum(rideRoleCount);

    /// <summary>Asks the scripts to mount the local player.</summary>
    public void OnRideMount()
    {
        if (IsUser())
            CallLuaMethodManager.OnUserRideMount();
    }

    /// <summary>Asks the scripts to dismount the local player.</summary>
    public void OnRestMount()
    {
        if (IsUser() && isRiding && !trafficMount)
            CallLuaMethodManager.OnUserRestMount();
    }

    /// <param name="change_data">The driver's mount records the seat.</param>
    public void SetMultiMountRide(int driver_entity_id, string stick_bone, bool change_data)
    {
        m_DriverEntityID = driver_entity_id;

        // A driver that is a fake has no mount to be seen. It seats those on its list when it is shown.
        if (change_data && driver_entity_id != m_EntityID && MountOf(driver_entity_id) is { mountId: not 0, riding: false } unseen)
            unseen.MultiAttach(m_EntityID, stick_bone);
        if (RidingDriver(driver_entity_id)?.m_MountModule is not { } mount)
            return;
        if (driver_entity_id != m_EntityID && !TakePassengerSeat(mount, stick_bone, change_data))
            return;

        SetQingGongMoveTypeAndReport(EQingGongType.EQingGong_None);
        m_IsRideMultiMount = true;
        rideMultiType = mount.m_RideType;
        m_MountModule?.RelayAnim();
    }

    public void SetMultiMountRest(int driver_entity_id, bool change_data)
    {
        if (!m_IsRideMultiMount)
        {
            if (change_data && driver_entity_id == m_DriverEntityID)
                GiveUpUnseenSeat();
            return;
        }

        if (driver_entity_id == m_EntityID)
        {
            LeaveSeat(change_data);
            return;
        }

        if (RidingDriver(driver_entity_id) is { } driver)
            GetOffMountOf(driver, change_data);
    }

    /// <summary>Also for a driver who is leaving the scene, and whom the registry no longer knows.</summary>
    internal void GetOffMountOf(CharacterEntity driver, bool change_data)
    {
        if (driver.m_MountModule is not { } mount
            || mount.m_MountInstance.OrNull() is not { } mountModel
            || m_EntityDisplay.ActorInstance is not { } model)
            return;

        LeaveSeat(change_data);
        if (change_data)
            mount.MultiUnAttach(m_EntityID);

        mountModel.UnattachInstance(model);
        model.trans.Rotation = mountModel.trans.Rotation;
        SetPosition(driver.position);
        curInstance?.MoveTo(m_Pos);
        model.SetScale(ownScale);
        (this as PlayerEntity)?.SetControllerBound(centerOffsetY: 0, partFigureInfoList: null);
        m_BuffModule.ActionBuffScale();
        m_MoveModule.OnStand();
        m_MountModule?.RelayAnim();
        (this as UserEntity)?.SetPivotTran(model.trans, isUser: true, DefaultPivotHeight, reset: true);
    }

    /// <summary>Takes the model off its seat or carrier, before it is exchanged for another shape.</summary>
    protected void StandUpForExchange()
    {
        m_MountModule?.UnseatRider();
        if (IsUnderControlDrive())
            SetMultiMountRest(m_DriverEntityID, change_data: false);
        carrier?.UnAttachTemp();
    }

    protected void SitDownAfterExchange()
    {
        m_MountModule?.ReseatRider();
        if (m_DriverEntityID != m_EntityID)
            MountOf(m_DriverEntityID)?.TryRideMultiMount();
        carrier?.AttachTemp();
    }

    /// <summary>The mount is put away for now, and would seat this passenger again when it comes back.</summary>
    private void GiveUpUnseenSeat()
    {
        MountOf(m_DriverEntityID)?.MultiUnAttach(m_EntityID);
        m_DriverEntityID = 0;
    }

    private bool TakePassengerSeat(MountModule mount, string stick_bone, bool change_data)
    {
        if (m_EntityDisplay.ActorInstance is not { } model || mount.m_MountInstance.OrNull() is not { } mountModel)
            return false;

        LeaveCarrier();
        if (mountModel.IsInstanceAttach(model))
            mountModel.UnattachInstance(model);
        mountModel.AttachActorInstance(model, stick_bone, Vector3.Zero, "", immediately: true, local_offset: false, isRider: true);
        if (mount.GetPlayerControlInfo(stick_bone) is { type: MountModule.CapsuleSeat } seat)
            model.SetControllerBound(seat.Center, seat.radius, seat.height, skinWidth: 0);
        if (change_data)
            mount.MultiAttach(m_EntityID, stick_bone);

        (this as UserEntity)?.SetPivotTran(mountModel.trans, isUser: false, DefaultPivotHeight, reset: true);

        // On the seat nothing would end them.
        m_MoveModule.EndAirborne();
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
