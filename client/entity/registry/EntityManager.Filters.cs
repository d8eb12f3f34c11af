/*
 * Cuts a list of candidate ids down by relation, life, kind, creature type, selectability or
 * reachability. Each GetEntityBy method gives Filter a test and a result list reserved for it, and
 * Filter runs the loop; most tests are Check methods that can also be asked about a single id.
 * Different filters can be chained, as they write to different lists, but a result that must
 * outlive the next call of the same filter has to be copied.
 */
using System.Numerics;
using Engine.Navigation;
using PBProto;
using Solen.Ferrule.Bit;

namespace Client.Entity;

// Narrowing a list of ids down to those that a skill may aim at. Each filter answers null for no ids, and otherwise a list of its own
// that its next call fills anew.
public sealed partial class EntityManager
{
    private const int DeadBit = 0;
    private const int AliveBit = 1;

    private readonly List<int> m_RelationMaskResults = [];
    private readonly List<int> m_StatusMaskResults = [];
    private readonly List<int> m_EntityTypeMaskResults = [];
    private readonly List<int> m_CreatureTypeResults = [];
    private readonly List<int> m_EntityTypeResults = [];
    private readonly List<int> m_CanSelectResults = [];
    private readonly List<int> m_PathResults = [];
    private readonly List<Vector3> m_ChunkPath = [];

    /// <summary>
    /// The manager and the mask come in as arguments so that the tests can be static lambdas, which
    /// capture nothing and need no new delegate per call.
    /// </summary>
    private delegate bool IdTest(EntityManager entities, long mask, int id);

    /// <summary>A scene that is put together from templates has no navigation mesh.</summary>
    private static bool IsTemplateScene => PrefabSceneResManager.GetInstance().isActive;

    public static long GetMask(long value) => value;

    public List<int>? GetEntityByRelationMask(long mask, List<int>? ids)
        => Filter(ids, m_RelationMaskResults, mask, static (entities, bits, id) => entities.CheckRelationMask(bits, id));

    public List<int>? GetEntityByStatusMask(long mask, List<int>? ids)
        => Filter(ids, m_StatusMaskResults, mask, static (entities, bits, id) => entities.CheckStatusMask(bits, id));

    public List<int>? GetEntityByEntityTypeMask(long mask, List<int>? ids)
        => Filter(ids, m_EntityTypeMaskResults, mask, static (entities, bits, id) => entities.CheckEntityTypeMask(bits, id));

    public List<int>? GetEntityByCreatureTypeMask(long mask, List<int>? ids)
        => Filter(ids, m_CreatureTypeResults, mask, static (entities, bits, id) => entities.CheckCreatureTypeMask(bits, id));

    /// <summary>The characters that are no pets.</summary>
    public List<int>? GetEntityByEntityType(List<int>? ids)
        => Filter(ids, m_EntityTypeResults, mask: 0, static (entities, _, id) => entities.GetEntity<CharacterEntity>(id)?.IsPetEntity() == false);

    public List<int>? GetEntityByCanSelect(List<int>? ids)
        => Filter(ids, m_CanSelectResults, mask: 0,
            static (entities, _, id) => entities.GetEntity(id) is CharacterEntity { m_PBEntityData.can_select: true, IsVisible: true });

    public List<int>? GetEntityByPathSuccess(List<int>? ids)
    {
        // Here the caller's own list comes back unfiltered, not m_PathResults, so changing the
        // answer changes the input. Null or empty ids go on to Filter and give null.
        if (ids is { Count: > 0 } && (IsTemplateScene || userEntity == null))
            return ids;
        return Filter(ids, m_PathResults, mask: 0, static (entities, _, id) => entities.CheckNavPathSuccess(id));
    }

    /// <summary>An enemy that cannot be attacked passes no mask.</summary>
    public bool CheckRelationMask(long mask, int id)
    {
        if (GetEntity<CharacterEntity>(id) is not { } character)
            return false;
        var relation = GetRelationType(id);
        // Only enemies can be immune. A friend that can't be attacked is still judged by the mask
        // alone.
        bool isImmune = relation == ERelationType.ERelation_Enemy && !(character.mCanAttack && character.m_BuffModule.IsCanAttacked());
        return !isImmune && BitHelper.BitCheck(mask, (int)relation);
    }

    public bool CheckStatusMask(long mask, int id)
        => GetEntity(id) is CharacterEntity character && BitHelper.BitCheck(mask, character.IsDead() ? DeadBit : AliveBit);

    /// <summary>Pets count as players.</summary>
    public bool CheckEntityTypeMask(long mask, int id)
        => GetEntity(id) is CharacterEntity character && BitHelper.BitCheck(mask, (int)(character.IsPet() ? EEntityType.Player : character.entityType));

    /// <summary>
    /// Players and pets pass whatever the mask says. Any other character needs a creature row, and
    /// fails without one.
    /// </summary>
    public bool CheckCreatureTypeMask(long mask, int id)
        => GetEntity(id) is CharacterEntity character
            && (character.IsPlayerOrUser() || character.IsPet()
                || (character.cfgCreatureSheet is { } row && BitHelper.BitCheck(mask, (int)row.creature_type)));

    public bool GetUserPathSuccess(float x, float y, float z)
        => userEntity is { } user && Navigation.CanReach(user.position, new Vector3(x, y, z), user.pathLayer);

    /// <summary>The local player can walk to the entity.</summary>
    public bool CheckNavPathSuccess(int id)
    {
        if (userEntity is not { } user || GetEntity<CharacterEntity>(id) is not { } goal)
            return false;
        // Chunks take precedence over the template and navigation mesh cases. The path goes into a
        // reused list, and only the yes or no is used here.
        if (ChunkManager.instance.has_chunk)
            return ChunkManager.instance.FindPath(user.position, goal.position, m_ChunkPath);
        // The goal's height comes from GetPositionHeight instead of its stored Y.
        return IsTemplateScene || GetUserPathSuccess(goal.m_Pos.X, goal.GetPositionHeight(getTag: false, out _, out _), goal.m_Pos.Z);
    }

    /// <summary>
    /// Keeps the order of the ids and any duplicates. If none passes, the answer is an empty list,
    /// not null.
    /// </summary>
    private List<int>? Filter(List<int>? ids, List<int> results, long mask, IdTest passes)
    {
        if (ids is not { Count: > 0 })
            return null;

        // Written over in place, so that a filter can be given its own last answer.
        int kept = 0;
        for (int i = 0; i < ids.Count; i++)
        {
            if (!passes(this, mask, ids[i]))
                continue;
            // The write index never overtakes the read index, which makes it work when ids and
            // results are the same list. From [4, 7, 9] with 4 failing, 7 goes to slot 0 and 9 to
            // slot 1, and the cut below leaves [7, 9].
            if (kept < results.Count)
                results[kept] = ids[i];
            else
                results.Add(ids[i]);
            kept++;
        }
        // Drops what a longer earlier answer left behind the kept ids.
        results.RemoveRange(kept, results.Count - kept);
        return results;
    }
}
