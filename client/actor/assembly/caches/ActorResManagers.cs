/*
 * Maps each kind of resource to the singleton cache that holds it, so that callers can work
 * through IActorResManager for one kind or loop over Kinds.
 */
namespace Client.Actor;

/// <summary>Finds the cache of each kind of resource that models are made of.</summary>
public static class ActorResManagers
{
    /// <summary>
    /// Built once from the enum without its invalid member, so a new enum member appears here by
    /// itself, and Of throws for it until it gets a case there.
    /// </summary>
    public static readonly IReadOnlyList<EActorResType> Kinds = [.. Enum.GetValues<EActorResType>().Where(kind => kind != EActorResType.EActorRes_Invalid)];

    public static IActorResManager Of(EActorResType kind) => kind switch
    {
        EActorResType.EActorRes_Bone => ActorBoneResManager.GetInstance(),
        EActorResType.EActorRes_Mesh => ActorMeshResManager.GetInstance(),
        EActorResType.EActorRes_Animation => ActorAnimResManager.GetInstance(),
        EActorResType.EActorRes_Prefab => ActorPrefabResManager.GetInstance(),
        EActorResType.EActorRes_Controller => ActorControllerResManager.GetInstance(),
        EActorResType.EActorRes_Material => ActorMatResManager.GetInstance(),
        EActorResType.EActorRes_FaceTexture => ActorFaceTexureResManager.GetInstance(),
        _ => throw new ArgumentOutOfRangeException(nameof(kind), kind, "No cache holds this kind"),
    };
}
