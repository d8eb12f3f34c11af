namespace Client.Core;

/// <summary>Pools of components by class, so that objects are used again instead of destroyed.</summary>
public sealed class ComponentPoolManager : BaseSingle<ComponentPoolManager>
{
    /// <summary>A pool that holds more than this destroys what comes back.</summary>
    public static int s_MaxComponentCacheCount = 100;

    private readonly Dictionary<Type, ComponentPool> m_ComponentPools = [];
    private readonly List<Component> m_DelayCacheList = [];

    public override void OnInit() => isInited = true;

    /// <summary>A component on an inactive object of its own; the caller places and activates it.</summary>
    public T GetPooled<T>() where T : Component, new() => (T)PoolOf(typeof(T)).Take();

    /// <summary>Takes a component back. It can be used again from the next frame on.</summary>
    public void AddToCache(Component? instance)
    {
        if (!instance.IsAlive())
            return;
        var pool = PoolOf(instance.GetType());
        if (pool.Count > s_MaxComponentCacheCount)
        {
            instance.Owner.DestroyNow();
            return;
        }
        pool.Clean(instance);
        if (!pool.Contains(instance))
            m_DelayCacheList.Add(instance);
    }

    public void ClearComponentPool<T>() where T : Component
    {
        if (m_ComponentPools.Remove(typeof(T), out var pool))
            pool.Clear();
    }

    public override void DoUpdate(float deltaTime)
    {
        foreach (var instance in m_DelayCacheList)
            if (instance.IsAlive())
                PoolOf(instance.GetType()).Put(instance);
        m_DelayCacheList.Clear();
    }

    private ComponentPool PoolOf(Type type)
    {
        if (!m_ComponentPools.TryGetValue(type, out var pool))
            m_ComponentPools[type] = pool = new ComponentPool(type);
        return pool;
    }
}
