using PBProto;

namespace Client.Entity;

// Clearing the stage for a show or a talk, and switching the local player's followers on and off.
public sealed partial class EntityManager
{
    public void HideEntityExceptByEntityType(EEntityType state)
    {
        ShowCharacters(show: false, character => character.entityType != state);
        SetHeadShowState(EEntityShowState.None);
    }

    public void PartnerActionShowEnd()
    {
        ShowCharacters(show: true, static _ => true);
        SetHeadShowState(EEntityShowState.ShowFull);
    }

    public void XPShowCloseUsePetAndMagic() => ShowCharacters(show: false, static character => character.IsUserPet());

    public void XPEndShowUsePetAndMagic() => ShowCharacters(show: true, static character => character.IsUserPet());

    public void HideEntityExceptByEntityId(int id) => ShowCharacters(show: false, character => character.m_EntityID != id);

    public void RecoverEntityExceptByEntityId(int id) => ShowCharacters(show: true, character => character.m_EntityID != id);

    public void HideEntityById(int id) => ShowCharacter(GetEntity<CharacterEntity>(id), show: false);

    public void RecoverEntityById(int id) => ShowCharacter(GetEntity<CharacterEntity>(id), show: true);

    public void SetEntityActiveByNpcID(int npcId, bool active)
        => ShowCharacters(active, character => character.IsNpc() && character.m_PBEntityData?.sheet_id == npcId);

    public void TalkNpcStartHidePlayer()
    {
        isUserTalkHidePlayer = true;
        ShowCharacters(show: false, DisturbsTalk);
    }

    public void TalkNpcEndShowPlayer()
    {
        isUserTalkHidePlayer = false;

        // An owner may have left during the talk, and what belongs to it may still be there.
        ShowCharacters(show: true, character => DisturbsTalk(character) || (character.ownerID != 0 && GetEntity(character.ownerID) == null));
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

        // The player comes along, and may have been hidden alone, or with all but one.
        if (userEntity is not { } user)
            return;
        user.SetLogicShow(true);
        if (!user.enableVisible || user.m_CurAlpha == 0)
            user.SetEntityActive(active: true, isImmediately: true);
        if (!user.CanBeSeen())
            user.SetMaxAlphaIncludeHolds(1);
        if (user.m_EntityShowState == EEntityShowState.None)
            ShowCharacter(user, show: true);
    }

    /// <summary>Hides one that arrives during a talk.</summary>
    public void CheckUserTalkEntityShowState(CharacterEntity entity)
    {
        if (IsHiddenForTalk(entity))
            ShowCharacter(entity, show: false);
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

    /// <summary>The running talk hides the entity, so the end of a show does not bring it back.</summary>
    private bool IsHiddenForTalk(BaseEntity? entity) => isUserTalkHidePlayer && entity is CharacterEntity character && DisturbsTalk(character);

    /// <summary>Other players, and whatever belongs to any player.</summary>
    private bool DisturbsTalk(CharacterEntity character)
        => character.ownerID == 0 ? character.IsPlayer() : GetEntity(character.ownerID)?.IsPlayerOrUser() == true;

    private void ShowCharacters(bool show, Func<CharacterEntity, bool> isMeant)
    {
        for (int i = allEntity.Count - 1; i >= 0; i = Math.Min(i, allEntity.Count) - 1)
        {
            if (allEntity[i] is CharacterEntity character && isMeant(character) && !(show && IsHiddenForTalk(character)))
                ShowCharacter(character, show);
        }
    }

    private static void ShowCharacter(CharacterEntity? character, bool show)
    {
        if (character == null)
            return;
        character.Show(show ? EEntityShowState.ShowFull : EEntityShowState.None);
        if (show)
            character.RecoverShadowModule();
        else
            character.DisposeShadowModule();
    }

    private void SetHeadShowState(EEntityShowState state)
    {
        m_CurHeadShowState = state;
        ClientEventManager.GetInstance().PushEvent(ClientEventID.CE_HideAllHeadInfo);
    }
}
