/*
 * Builds a creature's model from the art row of its sheet and shows or hides it. BuildEntity runs
 * the base build, settles m_IsUseFake, requests the instance and binds it to m_EntityDisplay. The
 * show and hide hooks later hand the same m_IsUseFake to SetObjShowState, so the build has to come
 * first.
 */
namespace Client.Entity;

/// <summary>A creature that the server places: a townsperson, a monster, a companion.</summary>
[Pending("entity/kinds")]
public partial class NPCEntity : CharacterEntity
{
    public bool rotateAfterDie;

    public override EEntityType entityType => EEntityType.NPC;

    public override int layerMask => LayerUtils.NpcLayer;

    /// <summary>
    /// Null when the sheet has no art row. Only cfgCreature and use_fake affect the result, and
    /// miniResList comes back as it was passed.
    /// </summary>
    public static ActorInstance? CreateInstance(CfgCreatureSheet cfgCreature, bool use_fake, EActorPriorityType priorityType, EMiniCheckResType miniCheckResType,
        ref List<string>? miniResList, EEntityType entityType, List<string>? pre_anis, bool closeCastShadows)
        => ArtRowOf(cfgCreature) is { } art
            ? ActorManager.GetInstance().GetSimpleCharacterInstance(new SimpleCharacterResInfo(art.prefab_name, art.animator_name, art.controller_name),
                isFake: use_fake)
            : null;

    public override int GetSheetID() => cfgCreatureSheet?.id ?? 0;

    public void SetAttachedEntityId(int entityId) { }

    /// <summary>So far only its plain model, which fades in.</summary>
    public override bool BuildEntity()
    {
        // Starts at 0 so that the fade in the loaded callback has something to rise from.
        m_CurAlpha = 0;
        // A missing art row fails the build even after the base build has succeeded.
        if (!base.BuildEntity() || ArtRowOf(cfgCreatureSheet) is not { } art)
            return false;

        // Settled before the request below, which passes it on as isFake.
        m_IsUseFake = EntityVisibilityManager.IsUseFake(this);
        var description = new SimpleCharacterResInfo(art.prefab_name, art.animator_name, art.controller_name);
        var model = ActorManager.GetInstance().GetSimpleCharacterInstance(description, isFake: m_IsUseFake);
        m_EntityDisplay.BindInstance(model);
        model.entityID = m_EntityID;
        model.Owner.Layer = layerMask;
        if (art.control_info is { } bound)
            model.SetControllerBound(bound.Center, bound.radius, bound.height, skinWidth: 0);
        model.AddLoadedCallback(_ => PlayAppearAlpha(forcePlay: false));
        return true;
    }

    public override void OnShowEntityObj()
    {
        SetObjShowState(m_IsUseFake);
        base.OnShowEntityObj();
    }

    public override void OnHideEntityObj()
    {
        // Reverses the order of showing: the base hides first, then the state is set.
        base.OnHideEntityObj();
        SetObjShowState(m_IsUseFake);
    }
}
