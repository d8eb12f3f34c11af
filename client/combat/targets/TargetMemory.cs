namespace Client.Combat;

/// <summary>Entities that are remembered for a while on the unscaled clock. Old entries go at the next sweep.</summary>
/// <param name="sweepInterval">Seconds between sweeps.</param>
internal sealed class TargetMemory(float sweepInterval)
{
    private double m_RefreshTime;

    public List<UserTargetMgr.OldTarget> Entries { get; } = [];

    public UserTargetMgr.OldTarget? Find(int entityId)
    {
        foreach (var entry in Entries)
        {
            if (entry.entity_id == entityId)
                return entry;
        }
        return null;
    }

    public void Add(int entityId, float seconds)
    {
        if (Find(entityId) is not { } entry)
            Entries.Add(entry = new UserTargetMgr.OldTarget { entity_id = entityId });
        entry.remove_time = Time.UnscaledNow + seconds;
    }

    public void Sweep()
    {
        if (Time.UnscaledNow < m_RefreshTime)
            return;

        m_RefreshTime = Time.UnscaledNow + sweepInterval;
        Entries.RemoveAll(static entry => entry.remove_time <= Time.UnscaledNow);
    }
}
