/*
 * Finds the entity for an id and derives from it what the methods for actors need: the model, the
 * kind, the layer and the rotation. Sets of effects go on to AddFxByAnimFxConf4Actor and single
 * effects to AddFxByConfEffect4Actor, whose results are returned. Without an entity or its
 * display, sets give null and single effects give 0.
 */
using static Client.Presentation.EFxType;

namespace Client.Presentation;

// Adds effects to the entity with a given id. If the kind is EFx_Count, the kind depends on the entity.
public sealed partial class AttachedFxManager
{
    public List<int>? AddFxByAnimationID4EntityByID(int animationID, int entityID = 0, float delay = 0, bool isSkill = false, bool isHit = false,
        EFxType fxType = EFx_Count, bool playAudio = true, int campId = 0, int layer = AnyLayer)
    {
        var sounds = playAudio ? PlaySounds(entityID, animationID, campId) : null;
        return Accompanied(AddFxByAnimFxConf4EntityByID(Row<ConfAnimationFxSet>(animationID), entityID, delay, isSkill, isHit, fxType, campId,
            srcEntityId: 0, layer), sounds);
    }

    public List<int>? AddFxByAnimFxConf4EntityByID(ConfAnimationFxSet? fxSet, int entityID = 0, float delay = 0, bool isSkill = false,
        bool isHit = false, EFxType fxType = EFx_Count, int campId = 0, int srcEntityId = 0, int layer = AnyLayer)
    {
        var entities = EntityManager.GetInstance();
        if (entities.GetEntity(entityID) is not { entityDisplay.ActorInstance: { } actor } entity)
            return null;
        if (fxType == EFx_Count)
            fxType = EntityManager.GetFxTypeByEntity(entity, isSkill, isHit, srcEntityId);
        // The effect takes the current layer of the model. Only if the model's transform is gone
        // does this stay AnyLayer, and the called method then chooses by kind.
        if (layer == AnyLayer)
            layer = LayerOf(actor);
        // Entities that aren't characters have no scale of their own and use 1.
        float scale = (entity as CharacterEntity)?.attachFxScale ?? 1;
        return AddFxByAnimFxConf4Actor(fxSet, actor, entity.rotation, fxType, delay, layer, campId, scale, isHit, srcEntityId);
    }

    public int AddFxByEffectID4EntityByID(int effectID, int entityID = 0, float delay = 0, bool isUI = false)
        => AddFxByConfEffect4EntityByID(Row<ConfEffect>(effectID), entityID, delay, isUI);

    /// <summary>
    /// Adds an effect on the ground below a character. If the character is riding or carried, it is added to the model that stands on the ground.
    /// </summary>
    public int AddFxBelowEntity(int effectID, CharacterEntity entity)
        => AddFxByConfEffect4Actor(Row<ConfEffect>(effectID), entity.StandingInstance, entity.rotation,
            EntityManager.GetFxTypeByEntity(entity, isSkill: false, isHit: false, srcEntityId: 0), layer: LayerOf(entity.entityDisplay.ActorInstance));

    public int AddFxByConfEffect4EntityByID(ConfEffect? confEffect, int entityID = 0, float delay = 0, bool isUI = false, bool isSkill = false, int campId = 0)
    {
        var entities = EntityManager.GetInstance();
        if (confEffect == null || entities.GetEntity(entityID) is not { entityDisplay: { } display } entity)
            return 0;
        var fxType = isUI ? EFx_UI : EntityManager.GetFxTypeByEntity(entity, isSkill, isHit: false, srcEntityId: 0);
        // An effect for the mount is placed on the mount's model, but still uses the rotation of
        // the entity and the layer of the entity's own model. If there is no mount, the actor is
        // null and the call below returns 0.
        var actor = confEffect.stick_mount ? (entity as CharacterEntity)?.m_MountModule?.m_MountInstance : display.ActorInstance;
        return AddFxByConfEffect4Actor(confEffect, actor, entity.rotation, fxType, delay, LayerOf(display.ActorInstance), campId);
    }

    /// <summary>Adds a set of effects to the local player, with the given scale.</summary>
    public List<int>? UserAttachScaleFx(int animationID, float scale)
    {
        if (EntityManager.GetInstance().userEntity?.entityDisplay?.ActorInstance is not { } actor)
            return null;
        // The rotation comes from the model's transform here, not from the entity as in the
        // methods above.
        return AddFxByAnimFxConf4Actor(Row<ConfAnimationFxSet>(animationID), actor, RotationOf(actor), EFx_User, layer: LayerOf(actor), effect_scale: scale);
    }
}
