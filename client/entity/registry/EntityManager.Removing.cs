namespace Client.Entity;

// How entities leave the scene.
public sealed partial class EntityManager
{
    /// <summary>Living NPCs and pets fade out first and stay registered until then; all others go at once, and so does whom a player carries.</summary>
    public void RemoveEntity(int entityID)
    {
        var entity = GetEntity(entityID);
        if (entity is NPCEntity carried && GetEntity<PlayerEntity>(carried.GetAttachedEntityId()) is { } carrier)
        {
            UnAttachEntity(carrier, carried);
            ReleaseCounted(entity);
        }
        else if (entity is CharacterEntity character && FadesOut(entity) && !entity.IsDead())
            character.PlayDisappearAlpha(destory: true);
        else
            ReleaseCounted(entity);
    }

    /// <summary>Removes an entity without a fade.</summary>
    public void ClearEntity(int entityID) => Release(GetEntity(entityID));

    /// <summary>Empties the scene for the next one. The local player stays.</summary>
    public void RemoveAllEntityNoUser()
    {
        for (int i = allEntity.Count - 1; i >= 1; i = Math.Min(i, allEntity.Count) - 1)
        {
            // The wardrobe's copy stands on a stage, and goes with that.
            if (allEntity[i] is not { } entity || entity is WardrobePlayerEntity)
                continue;

            int life = entity.life;
            ClientEventManager.GetInstance().PushEvent(ClientEventID.CE_Entity_RemoveEntity, isImmediately: true, timeLock: 0, entity.m_EntityID);
            if (entity.life == life)
                ReturnToPool(entity);
        }

        s_PlayerCount = 0;
        ForgetScene();
    }

    public void RemoveAllEntity()
    {
        for (int i = allEntity.Count - 1; i >= 0; i = Math.Min(i, allEntity.Count) - 1)
        {
            if (allEntity[i] is { } entity)
                ReturnToPool(entity);
        }

        allEntity.Clear();
        m_Entities.Clear();
        userEntityID = 0;
        s_PlayerCount = 0;
        ClientEventManager.GetInstance().PushEvent(ClientEventID.CE_Entity_RemoveAllEntity);
        ForgetScene();
    }

    /// <summary>Does nothing: <see cref="RemoveAllEntity"/> empties the registry.</summary>
    public void ClearEntityManager() { }

    private void ForgetScene()
    {
        SceneNumber++;
        ClearCount();
        DestortScenePlayerInstance();
        ResetSceneTimeScale();
    }

    private void ReleaseCounted(BaseEntity? entity)
    {
        if (entity is { m_IsBeingReleased: false } && entity.IsPlayer())
            s_PlayerCount--;
        Release(entity);
    }

    private void Release(BaseEntity? entity)
    {
        if (entity is not { m_IsBeingReleased: false })
            return;

        SkillMgr.GetInstance().EntityRemove(entity as CharacterEntity);
        ClientEventManager.GetInstance().PushEvent(ClientEventID.CE_Entity_RemoveEntity, isImmediately: false, timeLock: 0, entity.m_EntityID);
        ReturnToPool(entity);
        ChunkManager.instance.CheckChunkObjectGuide();
    }

    /// <summary>The entity stays registered while it is cleared, for its effects and sounds find it by its id.</summary>
    private void ReturnToPool(BaseEntity entity)
    {
        if (entity.m_IsBeingReleased || entity.m_IsInPool)
            return;

        int entityID = entity.m_RegisteredID;
        entity.m_IsBeingReleased = true;
        try
        {
            EntityPoolManager.GetInstance().CacheEntity(entity);
        }
        catch (Exception exception)
        {
            Log.Exception(exception, $"clearing entity {entityID} ({entity.GetType().Name})");
        }

        entity.m_IsBeingReleased = false;
        if (m_Entities.GetValueOrDefault(entityID) == entity)
            m_Entities.Remove(entityID);

        int slot = allEntity.LastIndexOf(entity);
        if (slot > 0)
            allEntity.RemoveAt(slot);
        else if (slot == 0)
            (allEntity[0], userEntityID) = (null, 0);
    }
}
