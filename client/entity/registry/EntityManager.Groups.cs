/*
 * Acts on many entities in one call and keeps the link between a carrying player and its NPC. The
 * group methods walk allEntity, whose slot 0 is kept for the local player and may be null; loops
 * that begin at 1 therefore leave that player out. AttachEntity and UnAttachEntity keep two ids in
 * step, one on each partner, which the removing and hiding code reads.
 */
namespace Client.Entity;

// Operations on several entities at once.
public sealed partial class EntityManager
{
    public void EntityPlayAfxByNickName(string? nickName, int afx_id)
    {
        if (afx_id == 0 || string.IsNullOrEmpty(nickName))
            return;

        for (int i = 0; i < allEntity.Count; i++)
        {
            if (allEntity[i] is { } entity && entity.m_PBEntityData?.nick_name == nickName)
                AnimationFxManager.GetInstance().PlayAnimationFxSetByID(entity.m_EntityID, afx_id);
        }
    }

    /// <summary>All characters but the local player.</summary>
    public void PauseAllEntityAnimation(bool pause)
    {
        for (int i = 1; i < allEntity.Count; i++)
            (allEntity[i] as CharacterEntity)?.PauseAnimation(pause);
    }

    /// <summary>
    /// Only hides, from exactly this distance outwards; whoever comes nearer again is not shown by
    /// it.
    /// </summary>
    public void DisableEntityByDistance(float disable_distance)
    {
        if (userEntity is not { } user)
            return;

        for (int i = 1; i < allEntity.Count; i++)
        {
            if (allEntity[i] is { } entity && Zk_Utils.GetDistance(entity.position, user.position) >= disable_distance)
                entity.Show(EEntityShowState.None);
        }
    }

    public void SetAllEntityShowState(EEntityShowState state)
    {
        // Runs backwards and clamps the index, in case Show takes entities out of the list. If the
        // count falls from 6 to 3 at i = 5, the next index is Min(5, 3) - 1 = 2, still a valid
        // slot.
        for (int i = allEntity.Count - 1; i >= 0; i = Math.Min(i, allEntity.Count) - 1)
            allEntity[i]?.Show(state);

        m_CurHeadShowState = state;
        ClientEventManager.GetInstance().PushEvent(ClientEventID.CE_HideAllHeadInfo);
    }

    /// <summary>The player carries the NPC on one of its bones.</summary>
    public void AttachEntity(PlayerEntity? playerEntity, NPCEntity? npcEntity, string attachBoneName)
    {
        if (playerEntity == null || npcEntity == null)
            return;

        // Each of the two may still belong to somebody else.
        UnAttachEntity(playerEntity, GetEntity<NPCEntity>(playerEntity.AttachEntityId));
        // Both old links must go before the new ids are written, since UnAttachEntity sets the ids
        // to 0. An id of 0 finds no entity and makes the call do nothing.
        UnAttachEntity(GetEntity<PlayerEntity>(npcEntity.GetAttachedEntityId()), npcEntity);
        playerEntity.SetAttachEntityId(npcEntity.m_EntityID);
        playerEntity.SetAttachEntityBoneName(attachBoneName);
        npcEntity.SetAttachedEntityId(playerEntity.m_EntityID);
        npcEntity.SetPosition(playerEntity.position);
        playerEntity.OnEntityAttach(npcEntity.m_EntityID, attachBoneName, "");
    }

    /// <summary>Does nothing for two who do not belong together, or no more.</summary>
    public void UnAttachEntity(PlayerEntity? playerEntity, NPCEntity? npcEntity)
    {
        if (playerEntity == null || npcEntity == null)
            return;
        // One side naming the other is enough to go on, so a link that only one of them still
        // holds is cleared as well.
        if (npcEntity.GetAttachedEntityId() != playerEntity.m_EntityID && playerEntity.m_AttachEntityID != npcEntity.m_EntityID)
            return;

        playerEntity.SetAttachEntityId(0);
        npcEntity.SetAttachedEntityId(0);
        npcEntity.SetPosition(playerEntity.position);
        playerEntity.OnEntityUnAttach();
    }

    public void CheckTrafficAttachClientNpc() => userEntity?.CheckTrafficAttachClientNpc();

    /// <summary>Streams the block world around the local player.</summary>
    public void ChunkUpdate()
    {
        if (userEntity is { } user)
            ChunkManager.instance.OnUpdate(user.position);
    }
}
