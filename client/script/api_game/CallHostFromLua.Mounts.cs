/*
 * Sets a character's riding speed and its mount. The shorter OnEntityMountUpdate overloads only
 * fill in defaults, and all of them end in OnEntityMountUpdateEx, which does the work. An id
 * without a character is ignored.
 */
namespace Client.Script;

// Mounting and dismounting. Mount 0 dismounts.
public static partial class CallHostFromLua
{
    /// <param name="speed">Thousandths of a metre per second.</param>
    public static void SetEntityMountMoveSpeed(int entity_id, float speed)
        => EntityManager.GetInstance().GetEntity<CharacterEntity>(entity_id)?.moveModule.rideSpeed = speed * 0.001f;

    public static void OnEntityMountUpdate(int entity_id, int mount_id, int stage_lv)
        => OnEntityMountUpdate(entity_id, mount_id, stage_lv, seatId: 0, silence: false);

    public static void OnEntityMountUpdate(int entity_id, int mount_id, int stage_lv, int seatId, bool silence)
        => OnEntityMountUpdateEx(entity_id, mount_id, stage_lv, seatId, silence, ride_role_count: 0);

    public static void OnEntityMountUpdateEx(int entity_id, int mount_id, int stage_lv, int seatId, bool silence, int ride_role_count)
    {
        if (EntityManager.GetInstance().GetEntity<CharacterEntity>(entity_id) is not { } entity)
            return;
        // Skill 0 is passed to stop skills before the character gets on a mount. Dismounting skips
        // this, so it stops no skill here.
        if (mount_id != 0)
            SkillMgr.GetInstance().StopSkill(entity, 0);
        entity.SetRiding(mount_id, stage_lv, silence, seatId, ride_role_count);
    }
}
