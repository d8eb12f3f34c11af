using System.Numerics;
using Engine.Animation;

namespace Client.Actor;

/// <summary>Hands out the views of all models and takes them back. While in use they hang below "Actor_Root".</summary>
public sealed class ActorManager : Singleton<ActorManager>
{
    /// <summary>Whether views that come back are pooled. Otherwise they are destroyed.</summary>
    public static bool useInstancePool = true;

    private Transform? m_RootTransform;
    private Transform? m_AttachCacheTran;
    private Transform? m_DisplayCacheTran;

    public Transform rootTransform
    {
        get
        {
            if (m_RootTransform.IsAlive())
                return m_RootTransform;
            var root = new SceneObject("Actor_Root");
            root.SurviveSceneChange();
            return m_RootTransform = root.Transform;
        }
    }

    /// <summary>Where objects wait, hidden, for the model that they are to be attached to.</summary>
    public Transform attachCacheTran => m_AttachCacheTran = m_AttachCacheTran.OrNull() ?? NewParkingPlace("Attach_Cache");

    /// <summary>Where spare views wait, hidden, for their owners to show them again.</summary>
    public Transform displayCacheTran => m_DisplayCacheTran = m_DisplayCacheTran.OrNull() ?? NewParkingPlace("Display_Cache");

    public static EAssetType GetActorAssetType(EActorPriorityType actorPriorityType) => actorPriorityType switch
    {
        EActorPriorityType.EActorPriority_User or EActorPriorityType.EActorPriority_Story => EAssetType.EAsset_User,
        EActorPriorityType.EActorPriority_UserOwn => EAssetType.EAsset_UserOwn,
        EActorPriorityType.EActorPriority_Npc => EAssetType.EAsset_Npc,
        EActorPriorityType.EActorPriority_Boss => EAssetType.EAsset_Boss,
        EActorPriorityType.EActorPriority_Player => EAssetType.EAsset_Player,
        _ => EAssetType.EAsset_Actor,
    };

    /// <summary>A view whose model is put together from parts over the next frames. A failure reaches its loaded callback.</summary>
    public CharacterInstance GetCharacterInstance(CharacterResInfo? characterResInfo, bool isFake = false,
        EActorPriorityType priorityType = EActorPriorityType.EActorPriority_Character)
    {
        var view = Take<CharacterInstance>();
        view.CreateCharacter(characterResInfo, isFake, priorityType);
        return view;
    }

    /// <summary>A view of an animated model that is one template.</summary>
    public CharacterInstance GetSimpleCharacterInstance(SimpleCharacterResInfo? simpleCharacterResInfo, CullingMode culling_mode = CullingMode.AlwaysAnimate,
        bool isFake = false, EActorPriorityType priorityType = EActorPriorityType.EActorPriority_Character)
    {
        var view = Take<CharacterInstance>();
        view.animatorCullingMode = culling_mode;
        view.CreateCharacter(simpleCharacterResInfo, isFake, priorityType);
        return view;
    }

    public ItemInstance GetItemInstance(string? itemPrefab)
    {
        var view = Take<ItemInstance>();
        view.CreateItem(itemPrefab);
        return view;
    }

    /// <summary>Takes a view back, with all views attached to it. A second return is ignored.</summary>
    public void RemoveActorInstance(ActorInstance? actorInstance)
    {
        if (!ApplicationSetting.is_playing || !actorInstance.IsAlive() || actorInstance.isInPool)
            return;
        actorInstance.isInPool = true;
        actorInstance.ClearActorAllFx();
        AttachedFxManager.GetInstance().LeaveActor(actorInstance);
        ScreenPromptManager.GetInstance().LeaveActor(actorInstance);
        SoundManager.GetInstance().LeaveActor(actorInstance);
        EntityManager.GetInstance().userEntity?.TakeCameraFrom(actorInstance);
        actorInstance.Clear();

        // A stage may have made it turnable; its next user may be a figure of the world.
        actorInstance.GetComponent<ModelRotate>()?.DestroyNow();
        if (useInstancePool)
            ComponentPoolManager.GetInstance().AddToCache(actorInstance);
        else
            actorInstance.Owner.Destroy();
    }

    /// <summary>
    /// Puts a view that something carried back below the root: one that belongs to an entity is placed and turned like that, any other goes
    /// to the origin.
    /// </summary>
    public void AddToRoot(ActorInstance? actorInstance)
    {
        if (!actorInstance.IsAlive())
            return;
        actorInstance.trans.SetParent(rootTransform, keepWorldPlace: false);
        var entity = EntityManager.GetInstance().GetEntity(actorInstance.entityID);
        actorInstance.trans.SetWorldPlace(entity?.position ?? default, entity?.rotation ?? Quaternion.Identity);
    }

    /// <summary>Lets go of the resources that no model uses; on the way back to the login also of the pooled views.</summary>
    public void ClearAllUselessRes(bool returnLogin)
    {
        foreach (var kind in ActorResManagers.Kinds)
            ActorResManagers.Of(kind).ClearAllUselessRes(returnLogin);
        if (!returnLogin)
            return;
        ComponentPoolManager.GetInstance().ClearComponentPool<CharacterInstance>();
        ComponentPoolManager.GetInstance().ClearComponentPool<ItemInstance>();
    }

    private T Take<T>() where T : ActorInstance, new()
    {
        var view = ComponentPoolManager.GetInstance().GetPooled<T>();
        view.isInPool = false;
        view.trans.SetParent(rootTransform, keepWorldPlace: true);
        view.Owner.SetActive(true);
        return view;
    }

    private Transform NewParkingPlace(string name)
    {
        var place = new SceneObject(name, rootTransform);
        place.SetActive(false);
        return place.Transform;
    }
}
