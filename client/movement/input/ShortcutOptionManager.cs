namespace Client.Movement;

/// <summary>
/// Decides what a tap on the scene selects: the first character that it touched, or one that the player chooses among those near it. The living come
/// before the corpses that lie in front of them.
/// </summary>
public sealed class ShortcutOptionManager : Singleton<ShortcutOptionManager>
{
    private readonly List<CharacterEntity?> m_HitEntityList = [];

    public bool HasHits => m_HitEntityList.Count > 0;

    public void ClearHitEntityList() => m_HitEntityList.Clear();

    public void AddHitEntity(CharacterEntity? entity) => m_HitEntityList.Add(entity);

    /// <summary>Those whom the last tap touched.</summary>
    public int[] GetTargetEntityIDs() => [.. m_HitEntityList.Select(static entity => entity?.m_EntityID ?? 0)];

    /// <summary>Ends the tap: chooses a target among those whom it has touched.</summary>
    public void Dispose()
    {
        var input = CustomManager.GetInstance();
        if (input.customKeyInput is { active: false })
            return;

        if ((m_HitEntityList.Find(static entity => entity?.IsDead() == false) ?? m_HitEntityList.FirstOrDefault()) is not { } first)
            CallLuaMethodManager.HitEntityNoSelect();
        else if (CandidatesAround(first) is { Count: > 1 } candidates)
            CallLuaMethodManager.OnClickTarget(candidates);
        else
            input.HandleTouchEntity(first);
    }

    private static List<int>? CandidatesAround(CharacterEntity entity)
    {
        var scene = GameSceneManager.GetInstance();
        bool mayBeMistaken = entity.cfgCreatureSheet is not { } creature
            || SettingMgr.GetInstance().select_npc_type?.Contains((int)creature.creature_type) == true;
        return mayBeMistaken && scene.needRangeSelect
            ? EntityManager.GetInstance().GetRangeClickSelectEntity(entity.m_Pos.X, entity.m_Pos.Y, entity.m_Pos.Z, scene.rangeSelectRauius)
                .FindAll(MayBeChosen)
            : null;
    }

    /// <summary>A choice must not give away who is out of sight.</summary>
    private static bool MayBeChosen(int entityID)
        => EntityManager.GetInstance().GetEntity<CharacterEntity>(entityID) is { m_IsUseFake: false, IsVisible: true } entity && !entity.IsUser()
            && entity.CanSelect();
}
