using System.Numerics;

namespace Client.Entity;

// Finding entities by id, row and name.
public sealed partial class EntityManager
{
    private readonly List<PlayerEntity> m_NearbyPlayerEntity = [];

    /// <summary>The local player, if it stands in the world.</summary>
    public UserEntity? userEntity => allEntity is [UserEntity user, ..] ? user : null;

    public BaseEntity? userPetEntity => GetEntity(UserPetManager.GetInstance().m_UserPetEntityID);

    public BaseEntity? userPetMountEntity => GetEntity(UserPetManager.GetInstance().m_UserMountPetEntityID);

    public IReadOnlyDictionary<int, BaseEntity?> GetEntities() => m_Entities;

    public BaseEntity? GetEntity(int entityID) => entityID != 0 && m_Entities.TryGetValue(entityID, out var entity) ? entity : null;

    public T? GetEntity<T>(int entityID) where T : BaseEntity => GetEntity(entityID) as T;

    /// <summary>The living entity of a row that is nearest to the local player.</summary>
    public BaseEntity? GetEntityBySheetID(int sheetID)
        => Nearest(userEntity?.position, sheetID, static (entity, id) => !entity.IsDead() && entity.GetSheetID() == id);

    /// <summary>The nearest entity of a row, dead or alive; null when that one is of another class.</summary>
    public T? GetEntityBySheetID<T>(int sheetID) where T : BaseEntity
        => Nearest(userEntity?.position, sheetID, static (entity, id) => entity.GetSheetID() == id) as T;

    public T? SearchNearestEntity<T>(Vector3 fromPos, ISearchEntity? searchEntity) where T : BaseEntity
        => Nearest(fromPos, searchEntity, static (entity, filter) => entity is T && filter?.IsSearchEntity(entity) != false) as T;

    public BaseEntity? GetEntityByNickName(string? nickName, bool canGroupFit)
    {
        if (string.IsNullOrEmpty(nickName))
            return null;

        return Nearest(userEntity?.position, (nickName, canGroupFit), static (entity, wanted) =>
            entity.m_PBEntityData is { } record && (record.nick_name == wanted.nickName || (wanted.canGroupFit && record.group_nick_name == wanted.nickName)));
    }

    public PlayerEntity? GetPlayerEntityByRoleID(int roleID)
    {
        if (roleID == 0)
            return null;

        return Nearest(from: null, roleID, static (entity, id) =>
            entity is PlayerEntity player && player.IsRealPlayerOrUser() && player.pbRoleMainData?.role_id == id) as PlayerEntity;
    }

    /// <summary>A new list of all players and robots, the local player included.</summary>
    public List<BaseEntity> GetPlayerEntitys() => [.. allEntity.OfType<BaseEntity>().Where(static entity => entity.IsPlayerOrUser())];

    /// <summary>The other real players. The list is filled anew by the next call.</summary>
    public List<PlayerEntity> GetNearbyPlayerEntities()
    {
        m_NearbyPlayerEntity.Clear();
        foreach (var entity in allEntity)
        {
            if (entity is PlayerEntity player && player.IsRealPlayer())
                m_NearbyPlayerEntity.Add(player);
        }

        return m_NearbyPlayerEntity;
    }

    /// <summary>Of equally near matches the earlier; without a place the first match.</summary>
    private BaseEntity? Nearest<TWanted>(Vector3? from, TWanted wanted, Func<BaseEntity, TWanted, bool> matches)
    {
        BaseEntity? nearest = null;
        float least = 0;
        for (int i = 0; i < allEntity.Count; i++)
        {
            if (allEntity[i] is not { } entity || !matches(entity, wanted))
                continue;

            if (from is not { } place)
                return entity;

            float distance = entity.RoughDistanceTo(place);
            if (nearest == null || distance < least)
                (nearest, least) = (entity, distance);
        }

        return nearest;
    }
}
