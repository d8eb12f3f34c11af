using System.Numerics;

namespace Client.Homeland;

/// <summary>The model of a homeland object that does not stand in the world yet.</summary>
internal static class ObjectModel
{
    /// <param name="box">The middle of the object, which is as high as given.</param>
    public static ActorInstance? Create(CfgCreatureSheet? creature, Transform box, float height)
    {
        List<string>? missing = null;
        var model = NPCEntity.CreateInstance(creature, use_fake: false, EActorPriorityType.EActorPriority_Npc,
            EMiniCheckResType.EMiniCheckRes_None, ref missing, pre_anis: null, closeCastShadows: true);
        if (creature == null || model == null)
            return null;

        model.trans.SetParent(box, keepWorldPlace: false);
        (model.trans.LocalPosition, model.trans.LocalRotation) = (new Vector3(0, -height / 2, 0), Quaternion.Identity);
        if (NPCEntity.ArtRowOf(creature) is { } art)
            model.SetScale(art.scale);

        // Off the layers that the aim and the sweep for NPCs test; parts that are still loading follow.
        model.Owner.SetLayerOfTree(LayerUtils.UserLayer);
        model.AddLoadedCallback(_ => model.Owner.SetLayerOfTree(LayerUtils.UserLayer));
        return model;
    }
}
