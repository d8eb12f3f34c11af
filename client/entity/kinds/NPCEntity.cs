namespace Client.Entity;

/// <summary>A creature that the server places: a townsperson, a monster, a companion.</summary>
[Pending("entity/kinds")]
public partial class NPCEntity : CharacterEntity
{
    public bool rotateAfterDie;

    public override EEntityType entityType => EEntityType.NPC;

    public override int layerMask => LayerUtils.NpcLayer;

    public override int GetSheetID() => cfgCreatureSheet?.id ?? 0;

    public void SetAttachedEntityId(int entityId) { }

    /// <summary>So far only its plain model, which fades in.</summary>
    public override bool BuildEntity()
    {
        m_CurAlpha = 0;
        if (!base.BuildEntity() || ArtRowOf(cfgCreatureSheet) is not { } art)
            return false;

        m_IsUseFake = EntityVisibilityManager.IsUseFake(this);
        var model = CreateNPCInstance(cfgCreatureSheet, m_IsUseFake, entityType);
        m_EntityDisplay.BindInstance(model);
        if (model == null)
            return true;

        model.entityID = m_EntityID;
        model.Owner.Layer = layerMask;
        if (art.control_info is { } bound)
            model.SetControllerBound(bound.Center, bound.radius, bound.height, skinWidth: 0);
        model.AddLoadedCallback(LoadedCallback);
        return true;
    }

    public virtual void LoadedCallback(bool success) => PlayAppearAlpha(forcePlay: false);

    public override void OnShowEntityObj()
    {
        SetObjShowState(m_IsUseFake);
        base.OnShowEntityObj();
    }

    public override void OnHideEntityObj()
    {
        base.OnHideEntityObj();
        SetObjShowState(m_IsUseFake);
    }
}
