/*
 * Keeps idle components of one class in a queue and copies an inactive template when the queue has
 * no live one. A returning component goes through Clean first and Put later, when the manager's
 * DoUpdate runs, so it cannot be taken in between. The root and template are made on demand, and
 * made again after Clear.
 */
namespace Client.Core;

/// <summary>The unused components of one class, each on an object of its own. Owned by <see cref="ComponentPoolManager"/>.</summary>
public sealed class ComponentPool(Type type)
{
    private readonly Type m_Type = type;
    private readonly string m_TypeName = type.Name;
    private readonly Queue<Component> m_ComponentCacheList = new();
    private Component? m_ComponentTemplete;
    private Transform? m_RootTrans;

    public int Count => m_ComponentCacheList.Count;

    private Transform Root
    {
        get
        {
            if (!m_RootTrans.IsAlive())
                m_RootTrans = new SceneObject($"{m_TypeName}_Pool", RootUtility.poolRootTrans).Transform;
            return m_RootTrans;
        }
    }

    public bool Contains(Component instance) => m_ComponentCacheList.Contains(instance);

    public Component Take()
    {
        // Entries destroyed while queued are discarded here, so Count may include dead ones.
        while (m_ComponentCacheList.TryDequeue(out var pooled))
            if (pooled.IsAlive())
                return pooled;

        var copy = Template().Owner.Copy(Root);
        copy.Name = m_TypeName;
        return copy.GetComponent(m_Type)!;
    }

    public void Put(Component instance)
    {
        // The manager can list an instance twice before its update; queued twice, it would be
        // handed to two callers.
        if (!Contains(instance))
            m_ComponentCacheList.Enqueue(instance);
    }

    /// <summary>Removes all other components from the instance's object, and puts the object inactive below the pool's root.</summary>
    public void Clean(Component instance)
    {
        var home = instance.Owner;
        // Runs backwards so that a removal cannot shift components still to be visited.
        for (int i = home.ComponentCount - 1; i >= 0; i--)
            if (home.GetComponentAt(i) is var other && other != instance && other is not Transform)
                other.Destroy();

        home.Name = m_TypeName;
        home.SleepBelow(Root);
    }

    public void Clear()
    {
        if (m_RootTrans.IsAlive())
            m_RootTrans.Owner.DestroyNow();
        m_RootTrans = null;
        m_ComponentTemplete = null;
        m_ComponentCacheList.Clear();
    }

    private Component Template()
    {
        if (m_ComponentTemplete.IsAlive())
            return m_ComponentTemplete;
        var home = new SceneObject($"{m_TypeName}_t", Root);
        // Switched off before the component is added, so it does not start on an active object.
        home.SetActive(false);
        return m_ComponentTemplete = home.AddComponent(m_Type);
    }
}
