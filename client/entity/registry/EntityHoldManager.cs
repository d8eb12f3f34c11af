namespace Client.Entity;

/// <summary>Knows which pets, summons and companions each owner holds, also while the owner is not in the scene.</summary>
public sealed class EntityHoldManager : BaseSingle<EntityHoldManager>
{
    private readonly Queue<List<int>> m_CacheHolderIDList = [];
    private readonly Dictionary<int, List<int>> m_CacheHolderIDs = [];

    public override void OnInit() => isInited = true;

    public void AddEntityOwner(int ownerID, int holderID)
    {
        if (ownerID == 0)
            return;

        if (!m_CacheHolderIDs.TryGetValue(ownerID, out var held))
            m_CacheHolderIDs[ownerID] = held = GetHolderIDList();
        held.Add(holderID);
        EntityManager.GetInstance().GetEntity(ownerID)?.m_HolderIDList = held;
    }

    public void RemoveEntityOwner(int ownerID, int holderID)
    {
        if (!m_CacheHolderIDs.TryGetValue(ownerID, out var held))
            return;

        held.Remove(holderID);
        if (held.Count > 0)
            return;

        // The list will serve another owner, so this one must let go of it.
        EntityManager.GetInstance().GetEntity(ownerID)?.m_HolderIDList = null;
        m_CacheHolderIDs.Remove(ownerID);
        m_CacheHolderIDList.Enqueue(held);
    }

    /// <summary>Gives a player the list of what arrived before it.</summary>
    public void CheckOwner(BaseEntity baseEntity)
    {
        if (baseEntity.IsPlayerOrUser() && m_CacheHolderIDs.TryGetValue(baseEntity.m_EntityID, out var held))
            baseEntity.m_HolderIDList = held;
    }

    public List<int> GetHolderIDList() => m_CacheHolderIDList.TryDequeue(out var spare) ? spare : [];

    public override void Clear()
    {
        m_CacheHolderIDs.Clear();
        m_CacheHolderIDList.Clear();
    }
}
