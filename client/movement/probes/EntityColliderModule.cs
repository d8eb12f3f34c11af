namespace Client.Movement;

/// <summary>Measures the local player's distance to the NPCs each frame, for as long as a probe wants to know.</summary>
public sealed class EntityColliderModule(CharacterEntity owner) : BaseEntityModule(owner)
{
    /// <summary>By entity id, ascending.</summary>
    private readonly List<DistanceInfo> m_DistanceInfo = [];

    private readonly List<EntityColliderProbe> m_ProbeList = [];

    public void AddProbe(EntityColliderProbe? probe)
    {
        if (probe != null && !m_ProbeList.Contains(probe))
            m_ProbeList.Add(probe);
    }

    public void Update()
    {
        m_ProbeList.RemoveAll(static probe => !probe.IsValid());
        m_DistanceInfo.Clear();
        if (m_ProbeList.Count == 0)
            return;

        foreach (var entity in EntityManager.GetInstance().allEntity)
        {
            if (entity is CharacterEntity npc && npc.IsNpc() && !npc.IsInvisible() && npc.curInstance is CharacterInstance)
                UpdateDistanceInfo(npc, npc.RoughDistanceTo(m_OwnerEntity.m_Pos));
        }

        foreach (var probe in m_ProbeList)
            probe.UpdateCollision(m_DistanceInfo);
    }

    public void UpdateDistanceInfo(CharacterEntity entity, float distance)
    {
        // From the end, for entities mostly come in the order of their ids.
        int at = m_DistanceInfo.Count;
        while (at > 0 && m_DistanceInfo[at - 1].Entity.m_EntityID > entity.m_EntityID)
            at--;

        if (at > 0 && m_DistanceInfo[at - 1].Entity == entity)
            m_DistanceInfo[at - 1] = new DistanceInfo(entity, distance);
        else
            m_DistanceInfo.Insert(at, new DistanceInfo(entity, distance));
    }
}
