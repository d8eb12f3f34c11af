/*
 * Gives the rest of the client one place to look entities up by id, drive their updates and keep
 * the display switches. The switches are plain properties: setting one stores the value and
 * touches no entity, so whoever builds or shows a model has to read it.
 */
using PBProto;

namespace Client.Entity;

/// <summary>The registry of everything that stands in the scene.</summary>
[Pending("entity")]
public sealed partial class EntityManager : Singleton<EntityManager>
{
    /// <summary>How fast players move by themselves.</summary>
    public float m_OriginMoveSpeed;

    /// <summary>The local player, if it stands in the world.</summary>
    public UserEntity? userEntity => null;

    /// <summary>
    /// Callers must expect null: ForEachHeld in BaseEntity skips an id that yields nothing here, so
    /// a stale id in a holder list does no harm there.
    /// </summary>
    public T? GetEntity<T>(int id) where T : class => null;

    public int maxPlayerEntityCount { get; set; }

    public int showRuntimeShadow { get; set; }

    public bool disableFashion { get; set; }

    public bool disable_userFashion { get; set; }

    /// <summary>
    /// Starts as true, as do showUserQiBao and canShowPet; the other switches start as false.
    /// </summary>
    public bool showQiBao { get; set; } = true;

    public bool showUserQiBao { get; set; } = true;

    public bool canShowPet { get; set; } = true;

    public bool mountCacheSwtich { get; set; }

    public bool fabaoCacheSwtich { get; set; }

    public bool followMountCacheSwtich { get; set; }

    public bool qibaoCacheSwtich { get; set; }

    public void UpdateAllEntities(float time, float deltaTime) { }

    public void FixedUpdateAllEntity(float fixedTime, float fixedDeltaTime) { }

    public void LateUpdateAllEntities(float time, float deltaTime) { }

    public void InitPlayerPartConfig() { }

    public void RemoveAllEntity() { }

    public void AddEntity(int entity_id, EEntityType type, PBEntityData data) { }

    public BaseEntity? GetEntity(int entityID) => null;

    public EFxType GetFxTypeByEntity(BaseEntity? entity, bool isSkill, bool isHit, int srcEntityId) => EFxType.EFx_Unknown;
}
