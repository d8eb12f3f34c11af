/*
 * Carries changes of mounts, pets, flight and elevators from the scripts to the entities
 * concerned. The shorter mount updates fill in defaults and end in OnEntityMountUpdateEx, which
 * sets the riding state. The calls for shared mounts act on the passenger and name the driver only
 * by id. Flight rights are kept by FlyManager, while the fly skill and the tank leap run through
 * the move module of the user. A call whose entity is missing leaves that entity's part undone
 * without an error.
 */
using PBProto;
using static Client.Script.GameApi;

namespace Client.Script;

// Mounts, pets, flying and other ways to travel. Mount id 0 means to dismount.
public sealed partial class CallHostFromLua
{
    public static void OnEntityMountUpdate(int entity_id, int mount_id, int stage_lv)
        => OnEntityMountUpdate(entity_id, mount_id, stage_lv, seatId: 0, silence: false);

    public static void OnEntityMountUpdate(int entity_id, int mount_id, int stage_lv, int seatId, bool silence)
        => OnEntityMountUpdateEx(entity_id, mount_id, stage_lv, seatId, silence, ride_role_count: 0);

    public static void OnEntityMountUpdateEx(int entity_id, int mount_id, int stage_lv, int seatId, bool silence, int ride_role_count)
    {
        if (CharacterOf(entity_id) is not { } rider)
            return;
        // Stops skills when a character mounts or changes mounts, but not when it dismounts with
        // id 0. This comes before SetRiding, so that the ride does not begin with the old skill
        // still running.
        if (mount_id != 0)
            SkillMgr.GetInstance().StopSkill(rider);
        rider.SetRiding(mount_id, stage_lv, silence, seatId, ride_role_count);
    }

    public static void OnEntityMountRideNumUpdate(int driver_entity_id, int ride_role_count)
        => CharacterOf(driver_entity_id)?.OnUpdateMountRideNum(ride_role_count);

    public static void OnEntityMountFollow(int entity_id, int mount_id, int stage_lv, bool silence)
    {
        var owner = CharacterOf(entity_id);
        // A character that rides or flies gets no following mount, so the follower is cleared with
        // zeros whatever id was asked for. A missing owner falls into the other branch, which is
        // why that one needs the ?. check.
        if (owner is { isRiding: true } or { isFlying: true })
            owner.SetFollow(0, 0, silence);
        else
            owner?.SetFollow(mount_id, stage_lv, silence);
    }

    /// <summary>
    /// How active is read depends on isImmediately: if that is not 0, any active other than 0
    /// counts as true, otherwise only 1 does. So an active of 2 gives true with isImmediately 1,
    /// but false with isImmediately 0.
    /// </summary>
    public static void SetUserMountFollowActive(int active, int isImmediately)
        => Entities.SetUserMountPetActive(isImmediately != 0 ? active != 0 : active == 1, isImmediately != 0);

    public static void PlayMountAction(int entity_id, float time) => CharacterOf(entity_id)?.mountModule?.PlayMountAction();

    public static void RideMultiMount(int driver_entity_id, int ride_entity_id, string? stick_bone)
        => CharacterOf(ride_entity_id)?.SetMultiMountRide(driver_entity_id, stick_bone ?? "", change_data: true);

    public static void RestMultiMount(int driver_entity_id, int ride_entity_id)
        => CharacterOf(ride_entity_id)?.SetMultiMountRest(driver_entity_id, change_data: true);

    /// <summary>Does nothing. Scripts still call it.</summary>
    public static void ClearMultiMountAttachData(int driver_entity_id) { }

    public static void OnEntityPetChange(int entity_id, int pet_id, int skin_index)
    {
        // Ids of entities that are not pets are ignored.
        if (EntityOf(entity_id) is not PetEntity pet)
            return;
        pet.BuildPet(pet_id, skin_index, resetPos: true);
        // Only the pet of the user raises the event. It is pushed after BuildPet, so that handlers
        // meet the new pet.
        if (pet.IsUserPet())
            PushLater(ClientEventID.CE_UserPet_Change);
    }

    /// <summary>
    /// The cast gives null for anything that is not a pet, and the call then does nothing.
    /// </summary>
    public static void OnEntityFollowMountChange(int entity_id, int mount_id, int stage_lv)
        => (EntityOf(entity_id) as PetEntity)?.BuildMountPet(mount_id, stage_lv, resetPos: true);

    public static void SetUserPetActiveSkill(int jie) => UserPet?.SetActiveSkill(jie);

    public static void PlayPartnerAction(int afx_id, float show_time)
    {
        // Hides the others before the action starts. This also happens when the user has no pet,
        // since only the next call depends on one.
        Entities.HideEntityExceptByEntityType(EEntityType.UserPet);
        UserPet?.PlayPartnerAction(afx_id, show_time);
    }

    public static void PartnerActionShowEnd() => Entities.PartnerActionShowEnd();

    public static void OnFlyOpenStateChange(bool open) => FlyManager.GetInstance().IsOpen = open;

    public static void OnFlyDungeonStateChange(int state) => FlyManager.GetInstance().OnFlyDungeonStateChange(state == 1);

    public static void SetFlyRight(int sceneID, bool state) => FlyManager.GetInstance().SetFlyRight(sceneID, state);

    public static void ClearFlyRight() => FlyManager.GetInstance().ClearFlyRight();

    public static void OnEntityFlyStateChange(int entity_id, int state, bool markServer, bool change)
        => CharacterOf(entity_id)?.SetFlyStatus((EFlyStateType)state, markServer, change);

    public static void UseFlySkill(bool isMsg) => User?.moveModule.UseSkillFly(isMsg, isForce: false);

    /// <summary>
    /// Differs from UseFlySkill only in isForce.
    /// </summary>
    public static void ForceUseFlySkill(bool isMsg) => User?.moveModule.UseSkillFly(isMsg, isForce: true);

    public static void ForceStopFlySkill() => User?.moveModule.ForceStopFlySkill();

    public static bool IsUserTankMove() => User?.IsTankMoveActive == true;

    public static void OnAreaTankLeap(float leapHeight, float acclerateUp, float acclerateDown)
        => User?.moveModule.TankJumpUp(leapHeight, acclerateUp, acclerateDown);

    public static void OnElevatorStart(int elevatorId, bool takeElevator) => User?.elevatorModule.SetElevatorStart(elevatorId, takeElevator);
}
