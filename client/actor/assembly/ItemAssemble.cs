using Engine.Rendering;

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
        m_Parent = parent;
        if (!isWholePending || ReplaceModel(EActorResType.EActorRes_Prefab) is not { } model)
            return actorObj;
        AddRenderers(EActorElementType.EActorElement_Body, model.GetComponentsInChildren<Renderer>());
        return model;
    }

    /// <summary>Adds a component to the model's root; null without a model.</summary>
    public T? AddComponent<T>() where T : Component, new() => actorObj?.AddComponent<T>();
}
