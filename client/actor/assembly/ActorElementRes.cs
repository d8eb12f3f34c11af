namespace Client.Actor;

/// <summary>
/// A lease on one resource of a model. From <see cref="Load"/> on its owner counts as a user of the resource; disposing ends the wait
/// and gives the resource back, once.
/// </summary>
public sealed class ActorElementRes(EActorElementType element, EActorResType kind, string key) : IDisposable
{
    public readonly EActorElementType m_ActorElementType = element;
    public readonly EActorResType m_ActorResType = kind;
    public readonly string m_ResKey = key;

    /// <summary>The cache has answered, also if it has found nothing.</summary>
    public bool m_Loaded;

    private IActorResManager? m_Manager;
    private SceneObject? m_Owner;
    private Routine? m_Wait;

    /// <summary>Calls back inside this call if the resource is there already. Does nothing a second time.</summary>
    public void Load(SceneObject? owner, EActorType actorType, EAssetType assetType, Action<string, EActorResType> loaded)
    {
        if (m_Manager != null)
            return;
        (m_Manager, m_Owner) = (ActorResManagers.Of(m_ActorResType), owner);
        m_Wait = m_Manager.LoadRes(m_ResKey, owner, actorType, assetType, loaded);
    }

    public bool AwaitsFiles => !m_Loaded && m_Manager?.AwaitsFiles(m_ResKey) == true;

    /// <summary>The resource that all share, or null with a line in the log.</summary>
    public T? GetShared<T>() where T : EngineObject => Get<T>(isClone: false);

    /// <summary>An object for the holder alone, to be given to <see cref="Park"/>; or null with a line in the log.</summary>
    public SceneObject? TakeCopy() => Get<SceneObject>(isClone: true);

    public void Park(SceneObject? copy)
    {
        // When the view or the cache is being destroyed, the copy is destroyed with it and must not be cached.
        if (m_Owner.IsAlive() && (m_Manager as Component).IsAlive())
            m_Manager!.AddCache(m_ResKey, copy);
    }

    public void Dispose()
    {
        m_Wait?.Stop();
        m_Manager?.RemoveActorResRef(m_ResKey, m_Owner);
        (m_Wait, m_Owner) = (null, null);
    }

    private T? Get<T>(bool isClone) where T : EngineObject
    {
        var resource = m_Manager?.GetActorRes(m_ResKey, isClone) as T;
        if (resource == null)
            Log.Once(LogLevel.Warning, $"A model lacks its {m_ActorResType} \"{m_ResKey}\"");
        return resource;
    }
}
