/*
 * Applies messages that change a single aspect of an entity that is already known.
 * RegisterMsgHandler binds these handlers to their message ids. Each handler finds its target by
 * id, through the small lookups at the end or through Entities, and a target that is not there
 * normally means that the message has no effect. Some handlers write into the entity's record,
 * others call a method of the entity, and a few go on to drop the local player's target or raise
 * an event. Where a record is written, that comes before such follow-up steps, so that they work
 * with the new value.
 */
using PBProto;

namespace Client.Entity;

// Changes of single properties. Most only keep the entity's record true for those who read it later.
public sealed partial class EntityMsgHandler
{
    /// <summary>
    /// Without a character or its record the assignment is skipped and the value is not kept for
    /// later. An entity that comes into view afterwards brings its own record through AddRecords.
    /// </summary>
    private static void OnActorRaceNotify(PBMsgSceneActorRaceNotify message) => RecordOfCharacter(message.entity_id)?.race_id = message.race_id;

    /// <summary>
    /// Goes through the untyped GetEntity, so the target need not be a character.
    /// </summary>
    private static void OnGrowthTimeNotify(PBMsgSceneGrowthTimeNotify message)
        => Entities.GetEntity(message.entity_id)?.m_PBEntityData?.growth_time = message.growth_time;

    /// <summary>
    /// Three links can be missing: the character, its record and the role data inside the record. A
    /// record without role data takes no camp.
    /// </summary>
    private static void OnChangeCampNotify(PBMsgSceneChangeCampNotify message)
        => RecordOfCharacter(message.entity_id)?.role_main_data?.role_camp = message.camp;

    private static void OnEntityWatchChangeNotify(PBMsgSceneEntityWatchChangeNotify message)
        => RecordOfCharacter(message.entity_id)?.watch_mode = message.watch_mode;

    private static void OnFightModeNotify(PBMsgSceneFightModeNotify message)
    {
        if (RecordOfCharacter(message.entity_id) is { } record)
            (record.fight_mode, record.select_target_mode) = (message.fight_mode, message.select_target_mode);
    }

    /// <summary>
    /// A message without the outer buff_effect leaves the buff module untouched.
    /// </summary>
    private static void OnEntityBuffEffectNotify(PBMsgSceneEntityBuffEffectNotify message)
    {
        if (message.buff_effect != null)
            Character(message.entity_id)?.m_BuffModule.InitBuffEffects(message.buff_effect.buff_effect);
    }

    private static void OnEntityClientDataNotify(PBMsgSceneEntityClientDataNotify message)
        => Character(message.enity_id)?.OnClientDataChange(message.client_data);

    private static void OnEntityScaleNotify(PBMsgSceneEntityScaleNotify message)
        => Character(message.entity_id)?.ChangeScale(Finite(message.scale), Finite(message.change_time));

    /// <summary>
    /// Losing selectability releases the current target only if it is this entity. With mTargetId
    /// 42, a message for 42 with can_select false sets the target to 0, while one for 41 leaves 42
    /// selected. Becoming selectable again does not bring the target back.
    /// </summary>
    private static void OnEntityCanSelectNotify(PBMsgSceneEntityCanSelectNotify message)
    {
        if (Entities.GetEntity(message.entity_id)?.m_PBEntityData is not { } record)
            return;
        record.can_select = message.can_select;
        var targets = UserTargetMgr.GetInstance();
        if (!message.can_select && targets.mTargetId == message.entity_id)
            targets.SetTargetForUserEntity(0);
    }

    /// <summary>
    /// The target is dropped only when it is this entity, mIgnoreOtherOwnerShip is set and the
    /// check finds another owner. The check is handed just the entity, so the new ownership has to
    /// be in the record by then.
    /// </summary>
    private static void OnEntityOwnershipChangeNotify(PBMsgSceneEntityOwnershipChangeNotify message)
    {
        if (Character(message.entity_id) is not { m_PBEntityData: { } record } entity)
            return;
        record.ownership = message.ownership;
        var targets = UserTargetMgr.GetInstance();
        if (targets.mTargetId == message.entity_id && targets.mIgnoreOtherOwnerShip && UserTargetMgr.CheckIsOtherOwnerShip(entity))
            targets.SetTargetForUserEntity(0);
    }

    private static void OnEntityElementNotify(PBMsgSceneEntityElementNotify message)
    {
        if (Entities.GetEntity(message.entity_id) is not { m_PBEntityData: { } record } entity)
            return;
        record.element = message.element;
        if (entity.IsUser())
            Events.PushEvent(ClientEventID.CE_SkillElementChange);
    }

    /// <summary>
    /// The new spec_id is stored first, because the calls after it are not given the spec. A player
    /// without role data is left out altogether.
    /// </summary>
    private static void OnEntitySpecChangeNotify(PBMsgSceneEntitySpecChangeNotify message)
    {
        if (Player(message.entity_id) is not { pbRoleMainData: { } role } player)
            return;
        role.spec_id = message.spec_id;
        player.ChangeXpMode();
        // The soul is given its own current id again with changeSpec set, so the spec changes and
        // the chosen soul stays.
        if (player.m_WeaponSoulModule is { } soul)
            soul.ChangeWeaponSoul(soul.weaponSoulId, changeSpec: true);
        if (player.IsUser())
        {
            player.m_UseSkillModule?.ClearCombo();
            Events.PushEvent(ClientEventID.CE_Spec_Change);
        }
        // Stands outside the branch for the local player, so other players have their attack
        // distance refreshed too.
        player.RefreshAttackDistance();
    }

    private static void OnFashionSwitchNotify(PBMsgFashionSwitchNotify message) => Entities.OnSceneFashionDataChange(message.entity_id, message.fashion_show);

    private static void OnTeamDataNotify(PBMsgSceneTeamDataNotify message)
        => Player(message.entity_id)?.UpdateTeamInfo(message.team_id, (int)message.team_type, message.team_leader_name);

    private static void OnEntityMechaNotify(PBMsgSceneEntityMechaNotify message) => Player(message.entity_id)?.SetMecha(message.mecha);

    private static void OnEntityMechaBianShenUnlockNotify(PBMsgSceneEntityMechaBianShenUnlockNotify message)
        => Player(message.entity_id)?.SetMechaBianShenUnlock(message.mecha_bianshen_unlock, message.mecha);

    private static void OnPlayerTargetNotify(PBMsgScenePlayerTargetNotify message) => Player(message.entity_id)?.playerTargetId = message.target_id;

    /// <summary>
    /// The player is found by role id here and not by entity id, so the Player lookup does not fit.
    /// The area is set before the material check, which takes no arguments.
    /// </summary>
    private static void OnPlayerGrassAreaNotify(PBMsgScenePlayerGrassAreaNotify message)
    {
        if (Entities.GetPlayerEntityByRoleID(message.role_id) is not { } player)
            return;
        player.SetGrassAreaId(message.grass_area_id);
        player.CheckChangeMaterial();
    }

    /// <summary>
    /// Either lookup can give null and is passed on as it is, so a missing player or NPC is a
    /// matter for AttachEntity.
    /// </summary>
    private static void OnAttachEntityNotify(PBMsgSceneAttachEntityNotify message)
        => Entities.AttachEntity(Player(message.entity_id), Npc(message.attach_entity_id), message.attach_bone_name);

    private static void OnUnAttachEntityNotify(PBMsgSceneUnAttachEntityNotify message)
        => Entities.UnAttachEntity(Player(message.entity_id), Npc(message.attach_entity_id));

    private static void OnEntityChangeAnimationStateNotify(PBMsgSceneEntityChangeAnimationStateNotify message)
        => Npc(message.entity_id)?.mStateManager.SetState(message.state);

    /// <summary>
    /// Stores only the id and does not look the target up, so it can name an entity that is not in
    /// view.
    /// </summary>
    private static void OnEntityLookTargetNotify(PBMsgSceneEntityLookTargetNotify message) => Npc(message.entity_id)?.lookTargetId = message.target_entity_id;

    private static void OnEntityCircleAroundNotify(PBMsgSceneEntityCircleAroundNotify message)
        => Npc(message.entity_id)?.CircleAround(message.center_entity_id, Finite(message.radius), Finite(message.angle_speed));

    /// <summary>
    /// Null stands for two cases that the callers treat alike: no such character, or a character
    /// without a record.
    /// </summary>
    private static PBEntityData? RecordOfCharacter(int entityID) => Character(entityID)?.m_PBEntityData;

    private static PlayerEntity? Player(int entityID) => Entities.GetEntity<PlayerEntity>(entityID);

    private static NPCEntity? Npc(int entityID) => Entities.GetEntity<NPCEntity>(entityID);
}
