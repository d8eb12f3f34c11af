/*
 * Brings entities into the scene from records. AddEntity refreshes an entity that is already known
 * or builds a new one, while CreateDropItemEntity always builds a new drop. Both take a pooled
 * object through TakeFromPool, pass it to Enter, which registers and builds it, and finish with
 * Announce, which queues the add event. Slot 0 of allEntity belongs to the local player and goes
 * with userEntityID; other entities are appended behind it.
 */
using System.Numerics;
using PBProto;

namespace Client.Entity;

// How entities come into the scene.
public sealed partial class EntityManager
{
    /// <summary>Makes an entity from a record. One that is known already keeps its old record, unless it was leaving.</summary>
    public BaseEntity? AddEntity(int entityID, EEntityType entityType, PBEntityData? pbEntityData)
    {
        if (pbEntityData == null || entityID == 0)
            return null;

        bool isUser = entityType == EEntityType.User;
        // The record's own id is tried before the argument, as the two can differ; Enter later
        // registers under the argument.
        var known = GetEntity(pbEntityData.entity_id) ?? GetEntity(entityID);

        // An entity that fades out is taken back together with its model. A record of another kind can't use that model, so it gets a new entity.
        if (known is CharacterEntity { m_AlphaEndDestory: true } && pbEntityData.pos != null && !IsSameKind(known, pbEntityData))
        {
            Release(known);
            known = null;
        }
        // A record that names the local player under another type is refused, so the player is
        // only rebuilt through type User.
        if (known != null && !isUser)
            return known.IsUser() ? null : Refresh(known, pbEntityData);

        // Only a new entity needs a position. The check comes before the releases below, so a User
        // record without one leaves the present player standing.
        if (pbEntityData.pos == null)
            return null;

        if (isUser)
        {
            // Enter will overwrite both the entry for this id and slot 0, so whatever holds them
            // has to go first.
            ReleaseCounted(known);
            Release(userEntity);
        }

        // Stored in the record because TakeFromPool reads the kind from there.
        pbEntityData.entity_type = (uint)ResolveKind(entityType, pbEntityData);
        // When Enter fails it has already given the entity back, so nothing is left to undo here.
        if (TakeFromPool(pbEntityData) is not { } entity || !Enter(entityID, entity, pbEntityData, isUser))
            return null;

        if (entity is DropItemEntity drop)
            drop.CreateDrop(pbEntityData.pos.ToVector3(), npcEntity: null, index: 0, isPlayDrop: false);

        if (entity.IsPlayer())
        {
            s_PlayerCount++;
            if (entity is PlayerEntity player)
                ClientEventManager.GetInstance().PushEvent(ClientEventID.CE_Entity_InVersion, isImmediately: true, timeLock: 0, player.roleID);
        }

        Announce(entity);
        ChunkManager.instance.CheckChunkObjectGuide();
        return entity;
    }

    /// <summary>Adds the item at this index of what a character has dropped.</summary>
    public DropItemEntity? CreateDropItemEntity(PBEntityData? pbEntityData, CharacterEntity? npcEntity, int index)
    {
        if (pbEntityData is not { pos: not null, entity_id: not 0 })
            return null;

        // An earlier drop with this id is replaced. An entity of another class is not released,
        // keeps the id, and the new drop is refused.
        Release(GetEntity<DropItemEntity>(pbEntityData.entity_id));
        if (GetEntity(pbEntityData.entity_id) != null || TakeFromPool(pbEntityData) is not { } entity)
            return null;

        // The pool goes by the record's entity_type and may hand out another class. That object
        // was not registered yet, so it goes straight back.
        if (entity is not DropItemEntity drop)
        {
            EntityPoolManager.GetInstance().CacheEntity(entity);
            return null;
        }

        // Enter mends too, but the ground height below is computed from the position before that.
        MendNumbers(pbEntityData);
        Vector3 place = pbEntityData.pos.ToVector3();
        // Without a dropper, or with one that flies, the item keeps the height in the record.
        if (npcEntity is { isFlying: false })
            place.Y = Zk_Utils.ComputePosHeight(place, ref CharacterEntity.s_Ray);
        // Written back so that Enter builds the drop at the same place that CreateDrop is given.
        pbEntityData.pos.FromVector3(place);
        if (!Enter(pbEntityData.entity_id, drop, pbEntityData, isUser: false))
            return null;

        drop.CreateDrop(place, npcEntity, index, isPlayDrop: true);
        Announce(drop);
        return drop;
    }

    private static BaseEntity Refresh(BaseEntity known, PBEntityData record)
    {
        if (known is CharacterEntity character && FadesOut(known))
        {
            // Read before PlayAppearAlpha, so nothing that call does to the flag can change the
            // decision below.
            bool wasLeaving = character.m_AlphaEndDestory;
            character.PlayAppearAlpha(forcePlay: false);
            var state = (EEntityStateType)record.state;
            if (character.IsShownDead && state != EEntityStateType.EEntityState_Death)
                character.SetReviveState();
            character.SetEntityState(state);
            if (wasLeaving && record.pos != null)
            {
                MendNumbers(record);
                character.ComeBack(record);
            }
        }

        return known;
    }

    /// <summary>Built from the same rows, it looks the same.</summary>
    private static bool IsSameKind(BaseEntity known, PBEntityData record)
    {
        // Tuples compare field by field and null equals null, so two records without pet data
        // match on sheet_id alone.
        return RowsOf(known.m_PBEntityData) == RowsOf(record);

        static (uint?, int?, int?, int?) RowsOf(PBEntityData? one)
            => (one?.sheet_id, one?.pet_main_data?.pet_sheet_id, one?.pet_main_data?.pet_skin_index, one?.pet_main_data?.mount_id);
    }

    private static bool FadesOut(BaseEntity entity) => entity.IsNpc() || entity.IsPetEntity();

    /// <summary>
    /// Depends on the local player being registered already: its pet stays a plain Pet if the
    /// record comes first.
    /// </summary>
    private EEntityType ResolveKind(EEntityType kind, PBEntityData record)
        => kind == EEntityType.Pet && userEntity is { } user && record.pet_main_data?.owner_role_id == user.roleID ? EEntityType.UserPet : kind;

    private static BaseEntity? TakeFromPool(PBEntityData record)
        => EntityPoolManager.GetInstance().CreateEntity((EEntityType)record.entity_type, (int)record.sheet_id);

    /// <summary>Registers the entity, so that its build finds it, and builds it. One that cannot be built is taken out again.</summary>
    private bool Enter(int entityID, BaseEntity entity, PBEntityData record, bool isUser)
    {
        // Holds the player's slot open with null, so loops over allEntity must expect it. Two NPCs
        // that come first give [null, a, b], and the player then makes it [user, a, b].
        if (allEntity.Count == 0)
            allEntity.Add(null);

        if (isUser)
            (allEntity[0], userEntityID) = (entity, entityID);
        else
            allEntity.Add(entity);

        m_Entities[entityID] = entity;
        entity.m_RegisteredID = entityID;
        MendNumbers(record);
        try
        {
            if (entity.CreateEntity(record))
                return true;
        }
        catch (Exception exception)
        {
            // An exception ends like a refused build: it is logged and the entity goes back to the
            // pool, so one bad record doesn't stop the caller.
            Log.Exception(exception, $"building entity {entityID} ({entity.GetType().Name})");
        }

        ReturnToPool(entity);
        return false;
    }

    /// <summary>A number that is not finite would spread to the models and colliders that all entities share.</summary>
    private static void MendNumbers(PBEntityData record)
    {
        // One NaN or infinity makes the whole sum not finite, so a single test covers all seven
        // numbers. Finite numbers whose sum overflows also get past it, but the mending below
        // leaves them unchanged.
        if (record.pos is not { } pos || float.IsFinite(pos.x + pos.y + pos.z + record.angle + record.move_angle + record.speed + record.scale))
            return;

        Log.Warning($"The record of entity {record.entity_id} has numbers that are not finite; they count as 0.");
        pos.FromVector3(FiniteOrZero(pos.x), FiniteOrZero(pos.y), FiniteOrZero(pos.z));
        record.angle = FiniteOrZero(record.angle);
        record.move_angle = FiniteOrZero(record.move_angle);
        record.speed = FiniteOrZero(record.speed);
        record.scale = FiniteOrZero(record.scale);
    }

    internal static float FiniteOrZero(float number) => float.IsFinite(number) ? number : 0;

    private static void Announce(BaseEntity entity)
        => ClientEventManager.GetInstance().PushEvent(ClientEventID.CE_Entity_AddEntity, isImmediately: false, timeLock: 0, entity.m_EntityID);
}
