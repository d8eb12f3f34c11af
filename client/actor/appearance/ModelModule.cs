namespace Client.Actor;

/// <summary>A module that shows one model of its own with its character. It holds the model, parks it and gives it back exactly once.</summary>
public abstract class ModelModule(CharacterEntity owner) : BaseEntityModule(owner)
{
    /// <summary>The id under which the model is parked; 0 while it is not.</summary>
    protected int m_CacheID;

    private CharacterInstance? m_Held;
    private int m_HeldLife;

    /// <summary>
    /// The model that this module shows. Null also when a view that carried it has taken it along into the pool: by now it may serve
    /// somebody else.
    /// </summary>
    protected CharacterInstance? m_Instance
    {
        get => m_Held.IsAlive() && m_Held.life == m_HeldLife ? m_Held : null;
        set => (m_Held, m_HeldLife, m_CacheID) = (value, value?.life ?? 0, 0);
    }

    protected ActorInstance? OwnerActor => m_OwnerEntity.m_EntityDisplay.ActorInstance;

    /// <summary>The owner's own body, which wears what the owner puts on. While the owner has another shape, this body is hidden.</summary>
    protected ActorInstance? DressedActor => m_OwnerEntity.OwnModel;

    /// <summary>The layer of that body. A script may have given it another one than the owner's.</summary>
    protected int DressLayer => DressedActor?.Owner.Layer ?? m_OwnerEntity.layerMask;

    protected EActorPriorityType priority => m_OwnerEntity.IsUser() ? EActorPriorityType.EActorPriority_UserOwn : EActorPriorityType.EActorPriority_Player;

    /// <summary>Whether the owner is the local player or its copy in the wardrobe, whose looks are never simplified.</summary>
    protected bool IsOwnLook => m_OwnerEntity.IsUser() || m_OwnerEntity.IsWardrobeEntity();

    protected EFxType OwnerFxType => EntityManager.GetFxTypeByEntity(m_OwnerEntity, isSkill: false, isHit: false, srcEntityId: 0);

    public override void OnMiniResUpdateComplete(bool isSuccess, object?[]? args)
    {
        m_uMiniResRegisterID = MiniResWait.None;
        if (isSuccess)
            Rebuild();
    }

    /// <summary>Takes the model off before the owner's body changes.</summary>
    public void UnAttach() => m_Instance?.Unattach();

    /// <summary>Keeps the model out of sight, until the next build or the end of the owner.</summary>
    public void AddCache(int releaseID)
    {
        if (m_Instance is not { } model)
            return;
        model.Unattach();
        AttachedFxManager.GetInstance().RemoveActorFx(model);
        model.trans.SetParent(ActorManager.GetInstance().displayCacheTran, keepWorldPlace: true);
        m_CacheID = releaseID;
    }

    /// <summary>Exchanges a stand-in for the model that has been downloaded.</summary>
    protected abstract void Rebuild();

    /// <param name="releaseID">Not 0: the model is parked under this id, if parking is on.</param>
    protected void Release(int releaseID, bool mayPark)
    {
        // A stand-in must not be parked under the id of the real model, and a model that is parked already keeps its id.
        if (releaseID == 0 || !mayPark || m_uMiniResRegisterID != MiniResWait.None)
            GiveBack();
        else if (m_CacheID == 0)
            AddCache(releaseID);
        MiniResWait.Cancel(ref m_uMiniResRegisterID);
    }

    protected void GiveBack()
    {
        var model = m_Instance;
        m_Instance = null;
        if (model == null)
            return;
        model.Unattach();
        ActorManager.GetInstance().RemoveActorInstance(model);
    }

    /// <summary>The parked model if it is the one wanted; any other that is held goes back to the pool.</summary>
    protected CharacterInstance? TakeParked(bool isWanted)
    {
        if (!isWanted || m_CacheID == 0 || m_Instance is not { } model)
        {
            GiveBack();
            return null;
        }
        m_CacheID = 0;
        model.trans.SetParent(ActorManager.GetInstance().rootTransform, keepWorldPlace: true);
        return model;
    }

    protected void Present(CharacterInstance model, string name) => AppearanceModels.Present(model, name, m_OwnerEntity.layerMask);

    /// <summary>Like <see cref="Present"/>, for a model that hangs on the owner's own body and must be on the same layer.</summary>
    protected void PresentDress(CharacterInstance model, string name) => AppearanceModels.Present(model, name, DressLayer);

    protected static T? Row<T>(int id) where T : WireRecord, new() => SheetCfgManager.GetInstance().GetSheetConfigByID<T>(id);
}
