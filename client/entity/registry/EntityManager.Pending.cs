namespace Client.Entity;

// The group operations, searches and scene helpers that the rest of the client already calls.
public sealed partial class EntityManager
{
    /// <summary>The ground may have moved: every character finds its place anew.</summary>
    [Pending("entity")]
    public void SetPosChanged() { }

    [Pending("entity")]
    public void UpdateOperationEntityInteractInfos() { }

    /// <summary>Returns the scene's copies of players to the actor manager, and destroys their timeline controller.</summary>
    [Pending("entity")]
    public void DestortScenePlayerInstance() { }

    [Pending("entity")]
    public EFxType GetFxTypeByEntity(BaseEntity? entity, bool isSkill, bool isHit, int srcEntityId) => EFxType.EFx_Unknown;

    [Pending("entity")]
    public bool IsUserCompaion(CharacterEntity entity) => false;

    [Pending("entity")]
    public void CheckUserTalkEntityShowState(CharacterEntity entity) { }

    [Pending("entity")]
    public void SetPetActive(bool active, bool isImmediately, int entityId) { }

    [Pending("entity")]
    public void SetUserCompaionActive(bool active, bool isImmediately) { }

    /// <summary>Answers through <see cref="CharacterEntity.LoadMaterialResCompleted"/>.</summary>
    [Pending("entity")]
    public void LoadMaterialRes(CharacterEntity entity, string matName) { }

    [Pending("entity")]
    private void OnSceneLoadStart(ClientEvent clientEvent) { }

    [Pending("entity")]
    private void OnSceneLoadFinished(ClientEvent clientEvent) { }

    [Pending("entity")]
    private void RefreshUserHeight(ClientEvent clientEvent) { }

    [Pending("entity")]
    private void ForceResetEntityPos(ClientEvent clientEvent) { }
}
