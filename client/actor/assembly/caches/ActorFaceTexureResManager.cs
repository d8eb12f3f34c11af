using Engine.Rendering;

namespace Client.Actor;

/// <summary>The cache of the pictures that faces are painted with.</summary>
public sealed class ActorFaceTexureResManager : ActorResManager<ActorFaceTexureResManager>
{
    public override EActorResType GetActorResType() => EActorResType.EActorRes_FaceTexture;

    protected override void OnActorResComplete(AssetResource resource) => AddActorResTemplete(resource.ResourceName, resource.GetMainObject<Texture>());
}
