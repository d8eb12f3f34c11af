/*
 * Tells the base cache which kind it holds and files the main object of each loaded asset as the
 * template, without instantiating it.
 */
using Engine.Animation;

namespace Client.Actor;

/// <summary>The cache of the controllers that models name.</summary>
public sealed class ActorControllerResManager : ActorResManager<ActorControllerResManager>
{
    public override EActorResType GetActorResType() => EActorResType.EActorRes_Controller;

    protected override void OnActorResComplete(AssetResource resource) => AddActorResTemplete(resource.ResourceName, resource.GetMainObject<ControllerAsset>());
}
