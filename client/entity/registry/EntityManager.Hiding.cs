using PBProto;

namespace Client.Entity;

// Clearing the stage for a show or a talk, and switching the local player's followers on and off.
public sealed partial class EntityManager
{
    public void HideEntityExceptByEntityType(EEntityType state)
    {
        Hide(EHideReason.PartnerAction, character => character.entityType != state);
        SetHeadShowState(EEntityShowState.None);
    }

    public void PartnerActionShowEnd()
    {
        Recover(EHideReason.PartnerAction, static _ => true);
        SetHeadShowState(EEntityShowState.ShowFull);
    }

    public void XPShowCloseUsePetAndMagic() => Hide(EHideReason.SpecialAttack, static character => character.IsUserPet());

    public void XPEndShowUsePetAndMagic() => Recover(EHideReason.SpecialAttack, static _ => true);

    public void HideEntityExceptByEntityId(int id) => Hide(EHideReason.AllButOne, character => character.m_EntityID != id);

    public void RecoverEntityExceptByEntityId(int id) => Recover(EHideReason.AllButOne, character => character.m_EntityID != id);

    public void HideEntityById(int id) => GetEntity<CharacterEntity>(id)?.SetHidden(EHideReason.Chosen, hidden: true);

    public void RecoverEntityById(int id) => GetEntity<CharacterEntity>(id)?.SetHidden(EHideReason.ByScripts, hidden: false);

    public void SetEntityActiveByNpcID(int npcId, bool active)
    {
        if (active)
            Recover(EHideReason.ByScripts, IsMeant);
        else
            Hide(EHideReason.Row, IsMeant);

        bool IsMeant(CharacterEntity character) => character.IsNpc() && character.m_PBEntityData?.sheet_id == npcId;
    }

    public void TalkNpcStartHidePlayer()
    {
        isUserTalkHidePlayer = true;
        Hide(EHideReason.Talk, DisturbsTalk);
    }

    public void TalkNpcEndShowPlayer()
    {
        isUserTalkHidePlayer = false;
        Recover(EHideReason.Talk, static _ => true);
    }

    /// <summary>Ends a running talk or show when the scene is left. Otherwise the player and all whom it meets in the next scene would stay hidden.</summary>
    internal void EndShows()
    {
        if (isUserTalkHidePlayer)
            TalkNpcEndShowPlayer();
        if (m_CurHeadShowState != EEntityShowState.ShowFull)
            PartnerActionShowEnd();
        if (AreShadowsAway)
            ChangeAllShadowShowState(active: true, containUser: true);

        // The player comes along, whoever has hidden it.
        if (userEntity is not { } user)
            return;
        user.SetLogicShow(true);
        if (!user.enableVisible || user.m_CurAlpha == 0)
            user.SetEntityActive(active: true, isImmediately: true);
        if (!user.CanBeSeen())
            user.SetMaxAlphaIncludeHolds(1);
        user.SetHidden(EHideReason.OffStage, hidden: false);
        user.Show(EEntityShowState.ShowFull);
    }

    /// <summary>Hides one that arrives during a talk.</summary>
    public void CheckUserTalkEntityShowState(CharacterEntity entity)
    {
        if (isUserTalkHidePlayer)
            Hide(entity, EHideReason.Talk, DisturbsTalk);
    }

    /// <summary>The scripts' switch for a player's pet.</summary>
    /// <param name="entityId">The owner; 0 for the local player.</param>
    public void SetPetActive(bool active, bool isImmediately, int entityId)
    {
        var pet = entityId == 0 ? userPetEntity : GetEntity(GetPetEntityIdByOwnId(entityId));
        (pet as CharacterEntity)?.SetEntityActive(active, isImmediately);
    }

    /// <summary>The owner's first pet that is no mount; 0 for none.</summary>
    public int GetPetEntityIdByOwnId(int entityId)
        => Nearest(from: null, entityId, static (entity, owner) =>
            entity is PetEntity { m_EPetEntityType: not EPetEntityType.EPetEntity_Mount } && entity.IsPetEntity() && entity.ownerID == owner)?.m_EntityID ?? 0;

    public void SetUserMountPetActive(bool active, bool isImmediately)
        => (userPetMountEntity as CharacterEntity)?.SetEntityActive(active, isImmediately);

    public void SetUserCompaionActive(bool active, bool isImmediately)
    {
        for (int i = 0; i < allEntity.Count; i++)
        {
            if (allEntity[i] is CharacterEntity companion && IsUserCompaion(companion))
                companion.SetEntityActive(active, isImmediately);
        }
    }

    /// <summary>Other players, and whatever belongs to any player.</summary>
    private bool DisturbsTalk(CharacterEntity character)
        => character.ownerID == 0 ? character.IsPlayer() : GetEntity(character.ownerID)?.IsPlayerOrUser() == true;

    private void Hide(EHideReason reason, Func<CharacterEntity, bool> isMeant)
    {
        for (int i = allEntity.Count - 1; i >= 0; i = Math.Min(i, allEntity.Count) - 1)
        {
            if (allEntity[i] is CharacterEntity character)
                Hide(character, reason, isMeant);
        }
    }

    /// <summary>A character that carries or drives somebody who stays has to stay too, for both are one body.</summary>
    private void Hide(CharacterEntity character, EHideReason reason, Func<CharacterEntity, bool> isMeant)
    {
        if (isMeant(character) && !allEntity.Exists(other => other is CharacterEntity held && HangsOn(held, character) && !isMeant(held)))
            character.SetHidden(reason, hidden: true);
    }

    private static bool HangsOn(CharacterEntity held, CharacterEntity holder)
        => (held.IsUnderControlDrive() && held.m_DriverEntityID == holder.m_EntityID) || holder.m_AttachEntityID == held.m_EntityID;

    private void Recover(EHideReason reason, Func<CharacterEntity, bool> isMeant)
    {
        for (int i = allEntity.Count - 1; i >= 0; i = Math.Min(i, allEntity.Count) - 1)
        {
            if (allEntity[i] is CharacterEntity character && isMeant(character))
                character.SetHidden(reason, hidden: false);
        }
    }

    private void SetHeadShowState(EEntityShowState state)
    {
        m_CurHeadShowState = state;
        ClientEventManager.GetInstance().PushEvent(ClientEventID.CE_HideAllHeadInfo);
    }
}
