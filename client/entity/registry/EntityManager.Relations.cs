/*
 * Classifies entities by their tie to the local player, for checks on pets, totems and companions,
 * for healing and for effects. Ids are resolved through GetEntity, so 0 or an unregistered id
 * gives null, which the checks turn into false or a default. Ownership comes from two places: pets
 * and totems are matched by the creator in their record, companions and wingmen by ownerID.
 * GetFxTypeByEntity sorts by entity type and passes players and NPCs on to their own helpers.
 */
using System.Numerics;
using PBProto;

namespace Client.Entity;

// What an entity is to the local player. None of these questions changes anything.
public sealed partial class EntityManager
{
    private const int DefaultDamageTextType = 3;

    /// <summary>Far from everything in any scene.</summary>
    private static readonly Vector3 s_Nowhere = new(-1000, 0, -1000);

    /// <summary>
    /// Without a local player the left side is null, which equals no id, not even 0.
    /// </summary>
    public bool IsUserEntity(int id) => userEntity?.m_EntityID == id;

    public bool IsUserOrUserPet(int id)
    {
        var pets = UserPetManager.GetInstance();
        // 0 stands for "none" in all three ids, so without the first test it would match whenever
        // one of them is unset.
        return id != 0 && (id == userEntityID || id == pets.m_UserPetEntityID || id == pets.m_UserMountPetEntityID);
    }

    /// <summary>
    /// The null test comes first, or a missing pet would equal a missing userPetEntity.
    /// </summary>
    public bool IsUserPet(PetEntity? pet) => pet != null && (pet == userPetEntity || IsUserEntity(CreatorOf(pet)));

    public bool IsUserPet(int id) => IsUserPet(GetEntity<PetEntity>(id));

    /// <summary>
    /// An id that is no registered pet gets false here and from IsUserPet alike, so the two are not
    /// opposites.
    /// </summary>
    public bool IsOtherPet(int id) => GetEntity<PetEntity>(id) is { } pet && !IsUserPet(pet);

    public bool IsUserTotem(int id) => Totem(id) is { } totem && IsUserEntity(CreatorOf(totem));

    /// <summary>
    /// With no pet out the right side is null rather than 0, so a totem without a creator does not
    /// match.
    /// </summary>
    public bool IsUserPetTotem(int id) => Totem(id) is { } totem && CreatorOf(totem) == userPetEntity?.m_EntityID;

    /// <summary>
    /// Follows two links: the totem's ownerID must be a companion, whose own ownerID must be the
    /// local player.
    /// </summary>
    public bool IsUserCompanionTotem(int id) => Totem(id) is { } totem && IsUserCompaion(totem.ownerID);

    public bool IsUserWingman(int id) => IsUsersMonster(GetEntity(id), EMonsterType.EMonster_WingMan);

    public bool IsUserCompaion(int id) => IsUsersMonster(GetEntity(id), EMonsterType.EMonster_Companion);

    public bool IsUserCompaion(CharacterEntity? entity) => IsUsersMonster(entity, EMonsterType.EMonster_Companion) && entity!.IsNpc();

    public bool IsWardrobeEntity(int id) => GetEntity(id)?.IsWardrobeEntity() == true;

    public bool IsPlayerEntity(int id) => GetEntity(id)?.IsPlayer() == true;

    public bool IsShowDamageText(int id) => DamageDisplayOf(id) is { is_show: true };

    public int GetShowDamageTextType(int id) => (int?)DamageDisplayOf(id)?.type ?? DefaultDamageTextType;

    public NPCEntity? GetUserCompanion()
        => Nearest(from: null, this, static (entity, entities) => entities.IsUserCompaion(entity as CharacterEntity)) as NPCEntity;

    public Vector3 GetUserPosition() => userEntity?.position ?? s_Nowhere;

    public ERelationType GetRelationType(int tarEntityID) => (ERelationType)CallLuaMethodManager.GetUserRelationType(tarEntityID);

    public bool IsInBossRange(float x, float y, float z) => CallLuaMethodManager.IsInBossRange(x, y, z);

    /// <summary>A new list of the other players of a team.</summary>
    public List<PlayerEntity> GetTeamMembers(int teamId)
        => [.. allEntity.OfType<PlayerEntity>().Where(player => player.IsPlayer() && player.GetTeamId() == teamId)];

    /// <summary>The local player, or a friend within this distance, lives and has fewer hit points than the player's settings allow.</summary>
    public bool hasAutoHealTarget(float healDistance)
    {
        if (userEntity is not { } user)
            return false;
        float ownRate = CallLuaMethodManager.GetAutoFightRecoverSelfRate();
        // When healing others is off, distance and relation play no part and only the player's own
        // hit points count.
        if (!CallLuaMethodManager.IsAutoFightRecoverOther())
            return IsBelow(user, ownRate);

        float otherRate = CallLuaMethodManager.GetAutoFightRecoverOtherRate();
        for (int i = 0; i < allEntity.Count; i++)
        {
            if (allEntity[i] is CharacterEntity player && player.IsPlayerOrUser() && player.userDistance <= healDistance
                && player.GetRelationType() == ERelationType.ERelation_Friend && IsBelow(player, player == user ? ownRate : otherRate))
                return true;
        }
        return false;

        // The rate is a fraction of the maximum: with 0.8 and 1000, 799 hit points are below and
        // 800 are not. Multiplying also avoids a division when the maximum is 0.
        static bool IsBelow(CharacterEntity player, float rate) => !player.IsDead() && rate * player.m_PropertyModule.maxHp > player.m_PropertyModule.currentHp;
    }

    /// <summary>Whose effect this is, for the player's settings and the effect budget.</summary>
    /// <param name="srcEntityId">The entity that caused it, which counts in place of the one that it plays on; 0 for none.</param>
    public static EFxType GetFxTypeByEntity(BaseEntity? entity, bool isSkill, bool isHit, int srcEntityId)
    {
        // Falls back to the given entity when the source is 0 or no longer registered.
        entity = GetInstance().GetEntity(srcEntityId) ?? entity;
        // A null entity reaches the last arm and gives EFx_Unknown. The first pet arm takes what
        // is no skill, so the second sees only skills; isHit does not matter for pets.
        return entity?.entityType switch
        {
            EEntityType.User or EEntityType.Player or EEntityType.Robot => FxTypeOfPlayer(entity, isSkill, isHit),
            EEntityType.NPC or EEntityType.PlayerNPC => FxTypeOfNpc(entity, isSkill, isHit),
            EEntityType.Pet or EEntityType.RobotPet when !isSkill => EFxType.EFx_PlayerPet,
            EEntityType.Pet or EEntityType.RobotPet => IsEnemy(entity) ? EFxType.EFx_EnemyPlayerPetSkill : EFxType.EFx_FriendPlayerPetSkill,
            EEntityType.UserPet => isSkill ? EFxType.EFx_UserPetSkill : EFxType.EFx_UserPet,
            EEntityType.Wardrobe_Player => EFxType.EFx_UI,
            _ => EFxType.EFx_Unknown,
        };
    }

    /// <summary>
    /// A hit outranks a skill, so an effect flagged as both counts as a hit. For other players only
    /// an enemy relation is told apart; any other relation falls under the friend types.
    /// </summary>
    private static EFxType FxTypeOfPlayer(BaseEntity player, bool isSkill, bool isHit)
    {
        if (player.IsUser())
            return isHit ? EFxType.EFx_UserHit : isSkill ? EFxType.EFx_UserSkill : EFxType.EFx_User;
        if (isHit)
            return IsEnemy(player) ? EFxType.EFx_EnemyPlayerHit : EFxType.EFx_FriendPlayerHit;
        if (isSkill)
            return IsEnemy(player) ? EFxType.EFx_EnemyPlayerSkill : EFxType.EFx_FriendPlayerSkill;
        return EFxType.EFx_Player;
    }

    /// <summary>What a player has summoned counts as that player.</summary>
    private static EFxType FxTypeOfNpc(BaseEntity npc, bool isSkill, bool isHit)
    {
        if (npc.m_CurEntityLogicType == EEntityLogicType.EEntityLogic_Teleport)
            return EFxType.EFx_TeleportFx;
        // Needs the owner to be registered still. A skill effect of an NPC owned by the local
        // player becomes EFx_UserSkill; once the owner is gone, the same NPC falls through to
        // EFx_MonsterSkill.
        if (GetInstance().GetEntity(npc.ownerID) is { } owner && owner.IsPlayerOrUser())
            return FxTypeOfPlayer(owner, isSkill, isHit);
        if (npc.ownerID == 0 && npc.IsSkillReportEntity())
            return EFxType.EFx_UI;
        return isSkill ? EFxType.EFx_MonsterSkill : EFxType.EFx_Monster;
    }

    private static bool IsEnemy(BaseEntity entity) => entity.GetRelationType() == ERelationType.ERelation_Enemy;

    private static int CreatorOf(BaseEntity entity) => entity.m_PBEntityData?.creator_id ?? 0;

    private NPCEntity? Totem(int id) => GetEntity(id) is NPCEntity { cfgCreatureSheet.creature_type: ECreatureType.ECreature_Totem } totem ? totem : null;

    /// <summary>
    /// The owner must be the local player, and the creature row must exist, be of the monster type
    /// and carry the wanted kind, which the row stores as a number.
    /// </summary>
    private bool IsUsersMonster(BaseEntity? entity, EMonsterType kind)
        => entity is NPCEntity npc && IsUserEntity(npc.ownerID)
            && npc.cfgCreatureSheet is { creature_type: ECreatureType.ECreature_Monster } row && row.monster_type == (int)kind;

    /// <summary>
    /// Null as soon as one step is missing; callers then show no damage text and use the default
    /// type.
    /// </summary>
    private CfgCreatureShowFightDamage? DamageDisplayOf(int id) => GetEntity<NPCEntity>(id)?.cfgCreatureSheet?.client_info?.show_fight_damage;
}
