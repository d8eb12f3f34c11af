using System.Numerics;
using PBProto;

namespace Client.Entity;

// Finding entities by where they stand.
public sealed partial class EntityManager
{
    private const float DefaultPickDistance = 3;

    /// <summary>Places closer than this on both ground axes are one spot.</summary>
    private const float SpotSize = 0.01f;

    private readonly List<int> tempInRangeList = [];

    /// <summary>
    /// The living characters within a ground distance. Where the filter lets none of them pass, it does not count.
    /// The list is filled anew by the next call.
    /// </summary>
    public List<int> GetAliveEntitiesInRange(float x, float y, float z, float radius, ISearchEntity? filter = null)
    {
        if (filter?.IsEmpty() != false || !CollectInRange(new Vector2(x, z), radius, filter))
            CollectInRange(new Vector2(x, z), radius, filter: null);
        return tempInRangeList;
    }

    /// <summary>The same around an entity; null when there is none.</summary>
    public List<int>? GetAliveEntitiesInRange(int id, float radius, ISearchEntity? filter)
        => GetEntity(id)?.position is { } centre ? GetAliveEntitiesInRange(centre.X, centre.Y, centre.Z, radius, filter) : null;

    /// <summary>The nearest drop that the local player can pick up from where it stands; 0 for none.</summary>
    public int GetNearestDropItemEntity() => NearestToUser(static (entity, _) => entity is DropItemEntity drop && CanPickUp(drop));

    /// <summary>The nearest NPC that the local player can talk to from where it stands; 0 for none.</summary>
    public int GetNeaybyNpcEntityID() => NearestToUser(static (entity, user) =>
        entity.m_CurEntityLogicType is EEntityLogicType.EEntityLogic_SelfNpc or EEntityLogicType.EEntityLogic_Npc or EEntityLogicType.EEntityLogic_ClientNpc
        && entity is NPCEntity { IsVisible: true, cfgCreatureSheet: { can_interview: true } row } && !entity.IsDead()
        && MathF.Abs(entity.m_Pos.Y - user.Y) <= row.interview_height
        && entity.RoughDistanceTo(user) <= row.interview_distance);

    /// <summary>A new list of the gather points in reach, the nearest first.</summary>
    /// <param name="radius">The reach of those whose row gives none.</param>
    /// <param name="inradius">Nearer ones are left out.</param>
    public List<int>? UpdateUserEntityGatherNearby(float radius, float inradius)
    {
        if (userEntity is not { } user)
            return null;
        return [.. allEntity.OfType<CharacterEntity>().Where(IsInReach).OrderBy(static point => point.userDistance).Select(static point => point.m_EntityID)];

        bool IsInReach(CharacterEntity point)
        {
            if (point.m_CurEntityLogicType != EEntityLogicType.EEntityLogic_GatherNpc || !point.IsVisible)
                return false;
            float reach = point.gatherRadius != 0 ? point.gatherRadius : radius;
            return MathF.Abs(point.m_Pos.Y - user.m_Pos.Y) <= reach && point.userDistance >= inradius && point.userDistance <= reach;
        }
    }

    /// <summary>Whom a tap at this point may mean: the higher kinds first, and of one kind the nearer.</summary>
    public List<int> GetRangeClickSelectEntity(float x, float y, float z, float radius)
    {
        var near = GetAliveEntitiesInRange(x, y, z, radius);
        if (near.Count <= 1)
            return near;

        var selectable = SettingMgr.GetInstance().select_npc_type;
        return [.. near.Select(GetEntity).OfType<CharacterEntity>()
            .Where(entity => selectable == null || entity.cfgCreatureSheet is not { } row || selectable.Contains((int)row.creature_type))
            .OrderByDescending(static entity => entity.entityType)
            .ThenBy(entity => Vector3.DistanceSquared(entity.position, new Vector3(x, y, z)))
            .Select(static entity => entity.m_EntityID)];
    }

    /// <summary>The character of a row that stands on this spot, at any height, and faces along the direction or against it.</summary>
    public CharacterEntity? GetNPCInPos(float x, float y, float z, EDirectionType dir, int sheetId)
    {
        if (!Enum.IsDefined(dir))
            return null;
        return allEntity.OfType<CharacterEntity>().FirstOrDefault(npc => npc.GetSheetID() == sheetId
            && MathF.Abs(npc.m_Pos.X - x) < SpotSize && MathF.Abs(npc.m_Pos.Z - z) < SpotSize
            && IsAlongX(npc.GetDirectionType()) == IsAlongX(dir));

        static bool IsAlongX(EDirectionType direction) => direction is EDirectionType.EDirection_PositiveX or EDirectionType.EDirection_NegativeX;
    }

    /// <summary>A new list of the crops that wait for water.</summary>
    public List<CharacterEntity> GetCanWaterCrop()
        => [.. allEntity.OfType<CharacterEntity>()
            .Where(static crop => !crop.IsDead() && crop is { cfgCreatureSheet.homeland.growth_id: not 0, m_PBEntityData.growth_time: 0 })];

    internal static bool CanPickUp(DropItemEntity drop)
        => drop.m_EntityDisplay.isReady && drop.ValidForUser(checkPrivilegeOnly: true)
            && drop.userDistance <= (PropsManager.GetInstance().itemEntityConfig?.pick_distance ?? DefaultPickDistance);

    private int NearestToUser(Func<BaseEntity, Vector3, bool> matches)
        => userEntity is { } user ? Nearest(user.position, user.position, matches)?.m_EntityID ?? 0 : 0;

    private bool CollectInRange(Vector2 centre, float radius, ISearchEntity? filter)
    {
        tempInRangeList.Clear();
        float squared = radius * MathF.Abs(radius);
        for (int i = 0; i < allEntity.Count; i++)
        {
            // The distance comes first: it is the cheapest test, and turns most away.
            if (allEntity[i] is { } entity && Vector2.DistanceSquared(entity.m_Pos.XZ(), centre) <= squared
                && entity is CharacterEntity && !entity.IsDead() && filter?.IsSearchEntity(entity) != false)
                tempInRangeList.Add(entity.m_EntityID);
        }
        return tempInRangeList.Count > 0;
    }
}
