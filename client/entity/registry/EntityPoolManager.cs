using PBProto;

namespace Client.Entity;

/// <summary>Knows which class each kind of entity is, and keeps removed objects for the next entity of their kind. Only the registry calls it.</summary>
public sealed class EntityPoolManager : BaseSingle<EntityPoolManager>
{
    /// <summary>An operation row of this monster type is a plain NPC.</summary>
    private const int CompanionMonsterType = 4;

    public static bool s_UsePool;

    private readonly Dictionary<int, Queue<BaseEntity>> m_EntityPool = [];

    /// <summary>Objects handed out and not taken back, while pooling is on.</summary>
    public int m_CreateEntityCount { get; private set; }

    public int m_PoolEntityCount { get; private set; }

    public override void OnInit() => isInited = true;

    /// <summary>An object for the kind, or null for a kind without a class. An NPC's row may make it a teleport, an object or a force field.</summary>
    public BaseEntity? CreateEntity(EEntityType entityType, int sheetID)
    {
        var kind = entityType == EEntityType.NPC ? KindOfCreature(sheetID) : entityType;
        if (!s_UsePool)
            return CreateNewEntity(kind);

        var entity = TakePooled(kind) ?? CreateNewEntity(kind);
        if (entity != null)
            m_CreateEntityCount++;
        return entity;
    }

    public BaseEntity? CreateNewEntity(EEntityType entity_type)
    {
        BaseEntity? entity = entity_type switch
        {
            EEntityType.User => new UserEntity(),
            EEntityType.Player or EEntityType.Robot => new PlayerEntity(),
            EEntityType.NPC => new NPCEntity(),
            EEntityType.Pet or EEntityType.RobotPet => new PetEntity(),
            EEntityType.Bullet => new BulletEntity(),
            EEntityType.DropItem => new DropItemEntity(),
            EEntityType.PlayerNPC => new PlayerNPCEntity(),
            EEntityType.UserPet => new UserPetEntity(),
            EEntityType.Teleport_Npc => new TeleportEntity(),
            EEntityType.Operation_Npc => new OperationEntity(),
            EEntityType.Dialog_Player => new DialogPlayerEntity(),
            EEntityType.Wardrobe_Player => new WardrobePlayerEntity(),
            EEntityType.ForceField => new ForceFieldEntity(),
            EEntityType.ClientNPC => new ClientNPCEntity(),
            EEntityType.BaitanNPC => new BaitanNpcEntity(),
            EEntityType.BuildingNPC => new BuildingNpcEntity(),
            _ => null,
        };
        entity?.m_CreateEntityType = (int)entity_type;
        return entity;
    }

    public void CacheEntity(BaseEntity? baseEntity)
    {
        if (baseEntity is not { m_IsInPool: false })
            return;

        baseEntity.Clear();
        baseEntity.m_IsInPool = true;
        if (!s_UsePool)
            return;

        if (!m_EntityPool.TryGetValue(baseEntity.m_CreateEntityType, out var queue))
            m_EntityPool[baseEntity.m_CreateEntityType] = queue = new();
        queue.Enqueue(baseEntity);
        m_CreateEntityCount--;
        m_PoolEntityCount++;
    }

    /// <summary>Drops all waiting objects. Called at the end of each scene load.</summary>
    public void ShrinkEntityPool()
    {
        m_EntityPool.Clear();
        m_PoolEntityCount = 0;
    }

    private BaseEntity? TakePooled(EEntityType kind)
    {
        if (!m_EntityPool.TryGetValue((int)kind, out var queue) || !queue.TryDequeue(out var entity))
            return null;

        m_PoolEntityCount--;
        entity.m_IsInPool = false;
        return entity;
    }

    private static EEntityType KindOfCreature(int sheetID) => SheetCfgManager.GetInstance().GetSheetConfigByID<CfgCreatureSheet>(sheetID) switch
    {
        { creature_type: ECreatureType.ECreature_Teleport } => EEntityType.Teleport_Npc,
        { creature_type: ECreatureType.ECreature_Operation, monster_type: not CompanionMonsterType } => EEntityType.Operation_Npc,
        { creature_type: ECreatureType.ECreature_ForceField } => EEntityType.ForceField,
        _ => EEntityType.NPC,
    };
}
