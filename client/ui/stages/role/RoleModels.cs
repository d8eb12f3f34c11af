using System.Numerics;
using Engine.Animation;

namespace Client.UI;

/// <summary>Helpers for models that the stages of the role scenes share.</summary>
internal static class RoleModels
{
    /// <summary>Puts an object on a stand, upright and in its own size.</summary>
    public static void PutOn(Transform stand, Transform model)
    {
        model.SetParent(stand, keepWorldPlace: false);
        model.LocalPosition = Vector3.Zero;
        model.LocalRotation = Quaternion.Identity;
        model.LocalScale = Vector3.One;
    }

    public static void MoveStand(Transform stand, bool local, Vector3 position, float yaw)
    {
        if (local)
            stand.LocalPosition = position;
        else
            stand.Position = position;
        stand.LocalEulerAngles = new Vector3(0, yaw, 0);
    }

    public static void AddEffect(ActorInstance? model, int afx_id, bool playAudio = true)
    {
        if (model != null)
            AttachedFxManager.GetInstance().AddFxByAnimationID4ActorByID(afx_id, model, EFxType.EFx_User, delay: 0, LayerUtils.UserLayer, playAudio);
    }

    /// <summary>The creation settings for a player's model that is shown on a stage.</summary>
    /// <param name="animation">The clip that is loaded with the model; null for all clips.</param>
    public static PlayerInstanceOtherData WishesFor(string? animation, int specId = 0) => new()
    {
        priorityType = EActorPriorityType.EActorPriority_Story,
        layer = LayerUtils.UserLayer,
        specId = specId,
        pre_anis = Preloading(animation),
    };

    public static List<string>? Preloading(string? animation) => string.IsNullOrEmpty(animation) ? null : [animation];

    /// <summary>Creates a character whose whole model is one template.</summary>
    public static CharacterInstance TakeSingle(string template, string? animation, string animator = "")
    {
        var description = new SimpleCharacterResInfo(template, animator);
        if (Preloading(animation) is { } clips)
            description.actorAnimationList = clips;
        return ActorManager.GetInstance().GetSimpleCharacterInstance(description, CullingMode.AlwaysAnimate, isFake: false, EActorPriorityType.EActorPriority_Story);
    }

    /// <summary>Gives a model back to the pool and forgets it.</summary>
    public static void Return(ref CharacterInstance? model)
    {
        var returned = model;
        model = null;
        if (returned.IsAlive())
            ActorManager.GetInstance().RemoveActorInstance(returned);
    }
}
