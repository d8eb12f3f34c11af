namespace Client.Movement;

/// <summary>Decides which NPCs the local player touches, and hears of each contact once. Owned by <see cref="EntityColliderModule"/>.</summary>
public abstract class EntityColliderProbe(CharacterEntity owner)
{
    protected readonly CharacterEntity m_OwnerEntity = owner;

    private readonly List<EntityCollider> m_HitEnityList = [];

    /// <summary>An NPC that vanishes while it is touched stays here, and is no new contact when it comes back.</summary>
    private readonly HashSet<int> m_Touching = [];

    /// <summary>A contact that has just begun.</summary>
    public readonly record struct EntityCollider(int EntityId, float Distance, double HitTime);

    /// <summary>Once this is false the probe is dropped.</summary>
    public abstract bool IsValid();

    public abstract bool IsCollision(CharacterEntity? targetEntity, float distance);

    /// <summary>Called every frame, also with no contacts. The list is used again.</summary>
    public abstract void OnEnterCollision(List<EntityCollider> entered);

    public void UpdateCollision(List<DistanceInfo> distances)
    {
        m_HitEnityList.Clear();
        foreach (var (entity, distance) in distances)
            UpdateCollider(entity, distance);
        OnEnterCollision(m_HitEnityList);
    }

    public void UpdateCollider(CharacterEntity entity, float distance)
    {
        if (!IsCollision(entity, distance))
            m_Touching.Remove(entity.m_EntityID);
        else if (m_Touching.Add(entity.m_EntityID))
            m_HitEnityList.Add(new EntityCollider(entity.m_EntityID, distance, Time.Now));
    }
}
