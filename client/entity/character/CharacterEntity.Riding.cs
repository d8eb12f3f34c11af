using PBProto;

namespace Client.Entity;

// Riding the own mount, and sharing a mount with several seats as its driver or a passenger.
public abstract partial class CharacterEntity
{
    public bool m_IsRideNpc;

    public bool isRideNpc { get => m_IsRideNpc; set => m_IsRideNpc = value; }

    /// <summary>It sits on a mount with several seats.</summary>
    public bool m_IsRideMultiMount => m_SharedMountModule.m_IsRideMultiMount;

    /// <summary>Who drives the mount that it sits on; 0 for nobody.</summary>
    public int m_DriverEntityID => m_SharedMountModule.m_DriverEntityID;

    public bool isRideMultiMount => m_IsRideMultiMount;

    public int driverEntityID => m_DriverEntityID;

    public bool isRiding => m_IsRideMultiMount || m_MountModule is { m_IsRide: true };

    /// <summary>It has a seat under it already.</summary>
    public bool isRealRiding => m_IsRideMultiMount || m_MountModule is { realRiding: true };

    /// <summary>Its mount belongs to a traffic line.</summary>
    public bool trafficMount => m_MountModule is { m_TrafficMount: true };

    public int rideType => m_IsRideMultiMount ? m_SharedMountModule.rideMultiType : m_MountModule?.m_RideType ?? 0;

    public float flyPetHeight => m_MountModule?.flyPetHeight ?? 0;

    /// <summary>The size of its model when no mount scales it.</summary>
    public virtual float OwnScale => 1;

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
        m_UseSkillModule?.Asked.BreakOff();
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

    /// <summary>A passenger is always where its driver is. One that is to be elsewhere gets off first, and the scripts tell the server.</summary>
    internal void LeaveDriver()
    {
        OnRestMount();
        if (IsUnderControlDrive())
            SetMultiMountRest(m_DriverEntityID, change_data: true);
    }

    public void SetMultiMountRide(int driver_entity_id, string stick_bone, bool change_data)
        => m_SharedMountModule.SetMultiMountRide(driver_entity_id, stick_bone, change_data);

    public void SetMultiMountRest(int driver_entity_id, bool change_data) => m_SharedMountModule.SetMultiMountRest(driver_entity_id, change_data);

    /// <summary>Takes the model off its seat or carrier: another shape is about to replace it, or somebody takes it up.</summary>
    internal void LeaveSeatForNow()
    {
        m_MountModule?.UnseatRider();
        if (IsUnderControlDrive())
            SetMultiMountRest(m_DriverEntityID, change_data: false);
        m_CarryModule.carrier?.m_CarryModule.UnAttachTemp();
    }

    internal void ReturnToSeat()
    {
        if (m_CarryModule.carrier is { } carrier)
        {
            carrier.m_CarryModule.AttachTemp();
            return;
        }

        m_MountModule?.ReseatRider();
        m_SharedMountModule.SitDownAgain();
    }
}
