/*
 * Keeps an instantiated object, renamed with the prefix _t_, as the template of each loaded part.
 */
namespace Client.Actor;

/// <summary>The cache of the parts that characters wear.</summary>
public sealed class ActorMeshResManager : ActorResManager<ActorMeshResManager>
{
    public override EActorResType GetActorResType() => EActorResType.EActorRes_Mesh;

    protected override void OnActorResComplete(AssetResource resource)
    {
        resource.LoadAllAssets();
        var template = resource.Instantiate<SceneObject>();
        // An instantiation that gives null skips the renaming, but the null is still passed on
        // under the resource name.
        template?.Name = $"_t_{resource.ResourceName}";
        AddActorResTemplete(resource.ResourceName, template);
    }
}
