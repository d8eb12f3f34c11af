/*
 * Builds a gate's model from its art row, sets it at the position in the entity record and hooks
 * its trigger volume to the base class, which reports the local player's coming and going;
 * BuildEntityEnd then stands it up and starts its effect.
 */
using Engine.Animation;

namespace Client.Entity;

/// <summary>A gate to another place. The scripts decide what follows when the player steps in.</summary>
public sealed class TeleportEntity : TriggerEntity
{
    public override EEntityType entityType => EEntityType.NPC;

    public override int layerMask => LayerUtils.TeleportLayer;

    public override bool BuildEntity()
    {
        base.BuildEntity();
        if (m_PBEntityData is not { } record || ArtRowOf(cfgCreatureSheet) is not { } art)
            return false;

        m_IsUseFake = EntityVisibilityManager.IsUseFake(this);
        var description = new SimpleCharacterResInfo(art.prefab_name, art.animator_name) { closeCastShadows = true };
        var model = ActorManager.GetInstance().GetSimpleCharacterInstance(description, CullingMode.CullCompletely, m_IsUseFake,
            EActorPriorityType.EActorPriority_Character);
        m_EntityDisplay.BindInstance(model);
        model.MoveTo(record.pos.ToVector3());
        // The box is a trigger, so it notices the player without stopping him; an art row without
        // control_info adds no box here.
        if (art.control_info is { } volume)
            model.SetBoxCollider(volume.Center, volume.Size, trigger: true);
        ClaimModel(model, layerMask, $"{m_EntityID}");
        ListenToTrigger(model);
        model.SetScale(art.scale);
        model.SetRotation(rotation);
        return true;
    }

    public override bool BuildEntityEnd()
    {
        m_MoveModule.OnStand();
        // The stand above has already run, so a row without client_info only loses the effect.
        if (cfgCreatureSheet?.client_info == null)
            return false;

        PlayStaticFx(EFxType.EFx_TeleportFx);
        return true;
    }
}
