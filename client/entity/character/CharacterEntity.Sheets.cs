namespace Client.Entity;

// What a character takes from its creature row and that row's art row.
public abstract partial class CharacterEntity
{
    /// <summary>The row of its look, which is that of a stand-in while its own model is being fetched.</summary>
    public CfgCreatureSheet? m_CreatureSheet;

    private CfgCreatureSheet? m_OwnCreatureSheet;

    public virtual int cfgCreatureSheetID => (int?)m_PBEntityData?.sheet_id ?? 0;

    /// <summary>Its own row, read on first use. Most values below answer their default until then.</summary>
    public virtual CfgCreatureSheet? cfgCreatureSheet
    {
        get
        {
            if (m_OwnCreatureSheet == null && m_PBEntityData != null)
                m_CreatureSheet = m_OwnCreatureSheet = SheetCfgManager.GetInstance().GetSheetConfigByID<CfgCreatureSheet>(cfgCreatureSheetID);
            return m_OwnCreatureSheet;
        }
    }

    public int deathAttachFxID => m_CreatureSheet?.client_info is { death_fx_id: not 0 } info ? info.death_fx_id : ArtRow?.death_fx_id ?? 0;

    public int deathReplaceAttachFxID => ArtRow?.death_replace_fx_id ?? 0;

    public float standardScale => ArtRow?.avatar_control is { } control ? control.height - control.fly_height : 1;

    public float artFlyHeight => ArtRow?.avatar_control?.fly_height ?? 1;

    public float attachFxScale => m_ScaleModule.goal ?? ArtRow?.effect_scale ?? 1;

    public float gatherRadius => cfgCreatureSheet?.gather_data?.gather_radius ?? 0;

    public int audioSetMode => ArtRow?.audioSetMode ?? 0;

    /// <summary>Grass and water bend around it.</summary>
    public bool enableInteractPos => cfgCreatureSheet?.client_info?.interact_pos == true;

    public virtual int avatarID => ArtRow?.avatar_id ?? 0;

    public virtual int hitAfxID => cfgCreatureSheet?.client_info is { hit_fx_id: not 0 } info ? info.hit_fx_id : ArtRowOf(cfgCreatureSheet)?.hit_fx_id ?? 0;

    /// <summary>Seconds that a turn takes.</summary>
    public virtual float rotation_time => ArtRow?.rotation_time ?? 0;

    private CfgCreatureArtSheet? ArtRow => ArtRowOf(m_CreatureSheet);

    private int StaticFxID => cfgCreatureSheet?.client_info is { attach_fx_id: not 0 } info ? info.attach_fx_id : ArtRowOf(cfgCreatureSheet)?.attach_fx_id ?? 0;

    /// <summary>Who carries it; 0 for nobody.</summary>
    public int GetAttachedEntityId() => m_PBEntityData?.attached_entity_id ?? 0;

    /// <summary>The body keeps its direction while the entity turns.</summary>
    public bool IsShieldRotate() => ArtRowOf(cfgCreatureSheet)?.shield_rotate == true;

    public virtual float GetSpeedLimit() => ArtRow?.speed_limit ?? 0;

    public virtual int GetDialogCameraID() => ArtRow?.dialog_camera_id ?? 0;

    public void DisposeConfInfo() => m_CreatureSheet = m_OwnCreatureSheet = null;

    public static CfgCreatureArtSheet? ArtRowOf(CfgCreatureSheet? creature)
        => creature?.client_info is { } info ? SheetCfgManager.GetInstance().GetSheetConfigByID<CfgCreatureArtSheet>(info.art_id) : null;

    /// <summary>The record may name other states than the art row.</summary>
    protected int FsmOf(CfgCreatureArtSheet art) => m_PBEntityData is { fsm_id: not 0 } record ? record.fsm_id : art.fsm_id;

    /// <summary>Gives it the set of states that fits it now. In the shape of a creature it has that creature's, whatever else changes.</summary>
    protected void LoadStates()
    {
        if (ShapeArt is { } art)
            LoadFsm(InWater(art) ?? art.fsm_id);
        else
            LoadOwnStates();
    }

    /// <summary>Loads the states that this kind of character has in its own shape.</summary>
    protected virtual void LoadOwnStates() { }

    /// <summary>The states of a creature that swims; null ashore, and for one that has none.</summary>
    protected int? InWater(CfgCreatureArtSheet art) => m_IsSwim && art.swim_fsm_id >= 1 ? art.swim_fsm_id : null;

    /// <summary>An id without a row leaves the states as they are.</summary>
    protected void LoadFsm(int fsmID)
    {
        if (ConfFSMUtils.GetConFsmInfo(fsmID) is { } states)
            mStateManager.InitStateInfo(states);
    }
}
