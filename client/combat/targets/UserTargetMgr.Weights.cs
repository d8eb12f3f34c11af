using System.Numerics;
using PBProto;
using static PBProto.ESelectTargetModeType;

namespace Client.Combat;

// Which candidates a skill may aim at, and in which order. The smallest weight is the best target.
public sealed partial class UserTargetMgr
{
    private const float Excluded = -1;
    private const float HalfTurn = 180;

    /// <summary>The weights of the list that is being sorted, in its order.</summary>
    private readonly List<float> _entitySortWeight = [];

    public ESelectTargetModeType GetSelectTargetMode() => User?.m_PBEntityData?.select_target_mode ?? ESelectMode_MonsterFirst;

    /// <summary>Filters and sorts the list in place, the best first. Null for one that was empty.</summary>
    public List<int>? MaskEntityListBySkillAndSort(List<int>? ids, CfgSkillSheet? skill)
    {
        if (ids is not { Count: > 0 })
            return null;

        Filter(ids, skill, needsPath: true);
        SortByWeight(ids);
        return ids;
    }

    /// <summary>The same for the local player's normal attack.</summary>
    public List<int>? GetTargetEntityList(List<int>? ids) => MaskEntityListBySkillAndSort(ids, NormalAttack);

    /// <param name="mustPlayer">Only players stay; otherwise only the others.</param>
    public List<int>? GetTargetEntityList(List<int>? ids, CfgSkillSheet? skill, bool mustPlayer)
    {
        ids?.RemoveAll(id => Entities.IsPlayerEntity(id) != mustPlayer);
        return MaskEntityListBySkillAndSort(ids, skill);
    }

    /// <summary>Negative for an entity that is to be left alone.</summary>
    public static float CalculateEntitySortWeight(int entityID, ESelectTargetModeType selectTargetMode)
    {
        var weights = Settings.FightSortWeight;
        if (CharacterOf(entityID) is not { } entity || User is not { } user)
            return weights.base_weight;

        var targets = GetInstance();
        if (targets.IsLeftToItsOwner(entity))
            return Excluded;

        Vector3 way = entity.position - user.position;
        float distance = way.Length() * weights.distance_rate - targets.BonusOf(entity, weights);
        float turn = weights.rotate_rate * (Vectors.Angle(user.forward, way) / HalfTurn + 1);
        return weights.base_weight - (IsSelectFirstEntity(entity, selectTargetMode) ? weights.select_first : 0) + distance * turn;
    }

    public static bool IsSelectFirstEntity(CharacterEntity entity, ESelectTargetModeType mode)
        => FightTypeOf(entity) == EEntityFightType.Player ? mode is ESelectMode_PlayerFirst or ESelectMode_PlayerOnly : mode == ESelectMode_MonsterFirst;

    /// <summary>Another team, or another player without a team, has the claim on it.</summary>
    public static bool CheckIsOtherOwnerShip(BaseEntity? entity) => User is { } user && entity?.m_PBEntityData?.ownership is { } owner
        && (owner.team_id != 0 ? owner.team_id != user.GetTeamId() : owner.role_id != 0 && owner.role_id != user.roleID);

    private static EEntityFightType FightTypeOf(CharacterEntity entity) => (EEntityFightType)entity.fightType;

    private static bool PassesMasks(CfgSkillSheet skill, int id) => Entities.CheckStatusMask(skill.die_status_mask, id)
        && Entities.CheckCreatureTypeMask(skill.creature_type_mask, id) && Entities.CheckRelationMask(skill.relation_mask, id);

    private bool IsLeftToItsOwner(CharacterEntity entity)
        => mIgnoreOtherOwnerShip && GameSceneManager.GetInstance().IsMainCity() && CheckIsOtherOwnerShip(entity);

    /// <summary>Metres by which the entity counts as nearer than it is.</summary>
    private float BonusOf(CharacterEntity entity, CfgFightSortWeight weights)
    {
        float bonus = FightTypeOf(entity) switch
        {
            EEntityFightType.Boss => weights.boss,
            EEntityFightType.Elite => IsEliteFirst ? weights.elilte : weights.not_elilte,
            _ => 0,
        };
        bonus += (IsAttackMeMonster(entity.m_EntityID) ? weights.attack_me : 0) + (IsMyAttack(entity.m_EntityID) ? weights.my_attack : 0);
        foreach (var extra in weights.ext_sort)
        {
            if (extra.sort_type > 0 && extra.sort_type == entity.extSortType)
                bonus += extra.ext_weight;
        }
        return bonus;
    }

    private void Filter(List<int> ids, CfgSkillSheet? skill, bool needsPath)
    {
        int kept = 0;
        for (int i = 0; skill != null && i < ids.Count; i++)
        {
            if (IsCandidate(ids[i], skill) && (!needsPath || Entities.CheckNavPathSuccess(ids[i])))
                ids[kept++] = ids[i];
        }
        ids.RemoveRange(kept, ids.Count - kept);
    }

    private bool IsCandidate(int id, CfgSkillSheet skill)
    {
        if (CharacterOf(id) is not { m_PBEntityData.can_select: true } entity || !entity.IsVisible || IsLeftToItsOwner(entity) || User is not { } user)
            return false;
        if (GetSelectTargetMode() == ESelectMode_PlayerOnly && FightTypeOf(entity) != EEntityFightType.Player)
            return false;
        return (!entity.IsInvisible() || IsTeammate(entity, user)) && PassesMasks(skill, id);
    }

    /// <summary>An insertion sort: equal weights keep their order, so the choice does not flicker between them.</summary>
    private void SortByWeight(List<int> ids)
    {
        if (ids.Count <= 1)
            return;

        var mode = GetSelectTargetMode();
        var weights = _entitySortWeight;
        weights.Clear();
        for (int i = 0; i < ids.Count; i++)
        {
            int id = ids[i];
            float weight = CalculateEntitySortWeight(id, mode);
            if (weight < 0)
                continue;

            int place = weights.Count;
            for (; place > 0 && weights[place - 1] > weight; place--)
                ids[place] = ids[place - 1];
            ids[place] = id;
            weights.Insert(place, weight);
        }
        ids.RemoveRange(weights.Count, ids.Count - weights.Count);
    }
}
