namespace Client.Actor;

/// <summary>The cache of skeletons.</summary>
public sealed class ActorBoneResManager : ActorResManager<ActorBoneResManager>
{
    /// <summary>The templates of unused skeletons stay until the return to the login.</summary>
    public bool isCacheAllRes { get; set; }

    public override EActorResType GetActorResType() => EActorResType.EActorRes_Bone;

    public override void ClearAllUselessRes(bool returnLogin)
    {
        if (returnLogin)
        {
            base.ClearAllUselessRes(returnLogin);
            return;
        }
        for (int i = UselessResList.Count - 1; i >= 0; i--)
            ClearUselessRes(UselessResList[i], destroyTemplete: !isCacheAllRes);
    }

    protected override void OnActorResComplete(AssetResource resource) => AddActorResTemplete(resource.ResourceName, resource.Instantiate<SceneObject>());
}
