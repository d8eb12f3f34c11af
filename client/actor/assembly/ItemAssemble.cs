namespace Client.Actor;

/// <summary>Builds an item from one template.</summary>
public sealed class ItemAssemble : ActorAssemble
{
    public bool Create(string? itemPrefab, SceneObject? parent, Action? callback)
    {
        if (string.IsNullOrEmpty(itemPrefab) || !parent.IsAlive())
            return false;
        BeginWhole(EActorType.EActor_Item, parent, callback, EAssetType.EAsset_Actor);
        AddActorElementRes(EActorElementType.EActorElement_Body, EActorResType.EActorRes_Prefab, itemPrefab);
        LoadAllActorRes();
        return true;
    }

    public override SceneObject? OnAssemble(SceneObject parent)
    {
        BuildFromTemplate(parent);
        return actorObj;
    }

    /// <summary>Adds a component to the model's root; null without a model.</summary>
    public T? AddComponent<T>() where T : Component, new() => actorObj?.AddComponent<T>();
}
