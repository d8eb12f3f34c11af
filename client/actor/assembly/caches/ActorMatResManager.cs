using Engine.Rendering;

namespace Client.Actor;

/// <summary>The cache of the materials that parts wear in place of their own.</summary>
public sealed class ActorMatResManager : ActorResManager<ActorMatResManager>
{
    public override EActorResType GetActorResType() => EActorResType.EActorRes_Material;

    protected override void OnActorResComplete(AssetResource resource) => AddActorResTemplete(resource.ResourceName, resource.GetMainObject<Material>());
}
