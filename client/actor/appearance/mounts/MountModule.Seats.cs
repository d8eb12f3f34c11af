using System.Numerics;

namespace Client.Actor;

// Where the owner sits, and the passengers that it drives.
public sealed partial class MountModule
{
    /// <summary>A seat of this control type gives its rider other bounds.</summary>
    public const int CapsuleSeat = 1;

    private const int DriverSeat = 0;

    /// <summary>Passengers stay listed while the mount is put away, and are seated again when it comes back.</summary>
    public readonly List<MultiMountData> m_AttachDataList = [];

    public int m_SeatID;
    public int m_RideRoleCount;

    public readonly record struct MultiMountData(int m_RideEntityID, string m_StickBone = "");

    /// <summary>The bone of the mount that the owner sits on; empty for its root.</summary>
    public string GetStickBone()
    {
        if (look is not { } info)
            return "";
        if (m_SeatID == DriverSeat)
            return info.mount_stickbone;
        return FindSeat("") is { } seat ? ArrangementOf(seat)?.stick_bone ?? seat.stick_bone : "";
    }

    /// <param name="stickBone">Empty for the owner's seat.</param>
    public CfgControlInfo? GetPlayerControlInfo(string? stickBone)
    {
        if (look is not { } info)
            return null;
        if (m_SeatID == DriverSeat)
            return info.player_control;
        if (FindSeat(stickBone) is not { } seat)
            return null;
        return ArrangementOf(seat) is { } arrangement ? arrangement.player_control : seat.player_control;
    }

    /// <summary>The number of riders has changed, and with it where each of them sits.</summary>
    public void OnUpdateMountRideNum(int rideRoleCount)
    {
        if (m_OwnerEntity.m_IsUseFake || !m_IsRide || rideRoleCount == m_RideRoleCount)
            return;
        m_RideRoleCount = rideRoleCount;
        if (look is not { } info || m_Instance is not { } mount || OwnerActor is not { } rider)
            return;
        mount.UnattachInstance(rider);
        SeatRider(mount, rider, info);
    }

    /// <summary>The owner's model is about to be exchanged for another shape.</summary>
    public void UnseatRider()
    {
        if (m_IsRide && m_Instance is { } mount && OwnerActor is { } rider)
            LiftRiderOff(mount, rider);
    }

    public void ReseatRider()
    {
        if (!m_IsRide || look is not { } info || m_Instance is not { } mount || OwnerActor is not { } rider)
            return;
        SeatRider(mount, rider, info);
        KeepSizeOf(m_OwnerEntity);
        m_OwnerEntity.ApplyShowState();
        (m_OwnerEntity as UserEntity)?.SetPivotTran(mount.trans, isUser: false, info.camera_povit_offset, reset: true);
    }

    public void MultiAttach(int entityID, string stickBone)
    {
        int index = IndexOfPassenger(entityID);
        if (index < 0)
            m_AttachDataList.Add(new MultiMountData(entityID, stickBone));
        else
            m_AttachDataList[index] = new MultiMountData(entityID, stickBone);
    }

    public void MultiUnAttach(int entityID)
    {
        if (IndexOfPassenger(entityID) is >= 0 and int index)
            m_AttachDataList.RemoveAt(index);
    }

    public void ClearAttachData() => m_AttachDataList.Clear();

    public void TryRideMultiMount()
    {
        foreach (var (entityID, bone) in m_AttachDataList)
            EntityManager.GetInstance().GetEntity<CharacterEntity>(entityID)?.SetMultiMountRide(m_OwnerEntity.m_EntityID, bone, change_data: false);
    }

    public void TryReleaseMultiMount()
    {
        foreach (var entry in m_AttachDataList)
            PassengerOf(entry)?.SetMultiMountRest(m_OwnerEntity.m_EntityID, change_data: false);
    }

    // Must come before the mount goes back to the pool, which would take the passengers' models along. They are told who their driver was,
    // because the registry may no longer know it.
    private void DismissPassengers()
    {
        MultiMountData[] entries = [.. m_AttachDataList];
        ClearAttachData();
        foreach (var entry in entries)
            PassengerOf(entry)?.m_SharedMountModule.GetOffMountOf(m_OwnerEntity, change_data: true);
    }

    private CharacterEntity? PassengerOf(MultiMountData entry)
    {
        var passenger = EntityManager.GetInstance().GetEntity<CharacterEntity>(entry.m_RideEntityID);
        return passenger?.m_DriverEntityID == m_OwnerEntity.m_EntityID ? passenger : null;
    }

    private void SeatRider(CharacterInstance mount, ActorInstance rider, CfgMountClientInfo info)
    {
        m_OwnerEntity.LeaveCarrier();
        mount.AttachActorInstance(rider, GetStickBone(), Vector3.Zero, info.creature_stickbone, immediately: true, local_offset: false, isRider: true);
        if (GetPlayerControlInfo("") is { type: CapsuleSeat } bound)
            rider.SetControllerBound(bound.Center, bound.radius, bound.height, skinWidth: 0);
    }

    private int IndexOfPassenger(int entityID) => m_AttachDataList.FindIndex(entry => entry.m_RideEntityID == entityID);

    private CfgMountSeat? FindSeat(string? stickBone)
        => m_MountSheet?.seat_info?.seat.Find(seat => string.IsNullOrEmpty(stickBone) ? seat.seat_id == m_SeatID : seat.stick_bone == stickBone);

    private CfgMountSeatShowInfo? ArrangementOf(CfgMountSeat seat)
        => m_RideRoleCount > 0 ? seat.show_info.Find(show => show.ride_role_num == m_RideRoleCount) : null;
}
