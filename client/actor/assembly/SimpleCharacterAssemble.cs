/*
 * Turns a one-template description into a model: Create registers the template and its clips and
 * starts the loading, and OnAssemble builds the object, then loads the clips onto it.
 */
namespace Client.Actor;

/// <summary>Builds a character that is one template, with its clips.</summary>
public sealed class SimpleCharacterAssemble : ActorAssemble
{
    private const int OwnSpringGroup = 1;

    public override bool Create(EActorType actorType, ActorResInfo? info, SceneObject? parent, Action? callback, EAssetType assetType)
    {
        if (info is not SimpleCharacterResInfo description || !parent.IsAlive())
            return false;
        BeginWhole(actorType, parent, callback, assetType);
        enable_dynamicbone.Add(OwnSpringGroup);
        // The clips are listed only if the template was accepted as a resource; loading starts and
        // true is returned either way.
        if (AddActorElementRes(EActorElementType.EActorElement_Body, EActorResType.EActorRes_Prefab, description.actorPrefab))
            ListAnimation(description);
        LoadAllActorRes();
        return true;
    }

    public override SceneObject? OnAssemble(SceneObject parent)
    {
        if (BuildFromTemplate(parent))
            LoadAnimation(isPlayer: false);
        return actorObj;
    }
}
