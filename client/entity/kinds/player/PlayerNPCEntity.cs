using Engine.Animation;

namespace Client.Entity;

/// <summary>A creature that looks like a player: a rival, a mentor, a statue. Its record brings a role and fashions beside its creature row.</summary>
public sealed class PlayerNPCEntity : NPCEntity
{
    private const int NoFsm = -1;

    /// <summary>The material of its camp, which weapons and wings get once they have all loaded; empty for none.</summary>
    private string m_MaterialName = "";
    private bool m_AllLoaded;
    private int m_FsmId = NoFsm;

    public PlayerNPCEntity()
    {
        m_WingModule = new WingModule(this);
        m_PartDressModules = [.. Enumerable.Range(0, s_PartDressCount).Select(slot => new PartDressModule(this, slot))];
        m_WeaponSoulModule = new WeaponSoulModule(this);
        m_WeaponSXShowModule = new WeaponSXShowModule(this);
    }

    public override ActorInstance? CreateNPCInstance(CfgCreatureSheet? cfgCreature, bool use_fake)
        => CreateLookAlike(cfgCreature, use_fake, LayerUtils.PlayerLayer);

    /// <summary>Another model of the same look, for the stage of a dialog.</summary>
    public ActorInstance? clonePlayerNpc(CfgCreatureSheet? cfgCreature, bool use_fake)
        => CreateLookAlike(cfgCreature, use_fake, LayerUtils.DialogLayer);

    public void BuildFsmId(int occ, int specId)
        => m_FsmId = PlayerConfigManager.GetInstance().GetCfgPlayerTemplate(occ)?.fsm.Find(row => row.spec_id == specId)?.fsm_id ?? m_FsmId;

    public override bool BuildEntity()
    {
        bool isBuilt = base.BuildEntity();
        if (m_PBEntityData?.role_main_data is not { } role)
            return isBuilt;

        m_WingModule?.ChangeWing(role.wing_id, force: false);
        LoadStates();
        m_WeaponSoulModule?.ChangeWeaponSoul(role.weapon_soul, changeSpec: false);
        m_WeaponSXShowModule?.ChangeWeaponSXShow(role.weapon_shuxing_show, campChange: false);
        return isBuilt;
    }

    public override void LoadedCallback(bool success)
    {
        base.LoadedCallback(success);
        if (m_EntityDisplay.characterInstance is { } model && m_PBEntityData is { fashion_view: { } look, role_main_data: { } role })
            PlayerInstanceUtils.Dye(model, look.show_data, (int)role.occup_type, (int)role.gender_type);
    }

    public override void OnUpdate(double time, float deltaTime)
    {
        base.OnUpdate(time, deltaTime);
        if (m_IsInPool || m_AllLoaded || IsAnyAttachmentLoading())
            return;

        m_AllLoaded = true;
        ChangeMaterial(m_MaterialName);
    }

    public override void Clear()
    {
        (m_FsmId, m_AllLoaded, m_MaterialName) = (NoFsm, false, "");
        base.Clear();
    }

    /// <summary>The model of its row is never shown, and its view waits for the parts of its look.</summary>
    protected override void AwaitOwnModel() { }

    /// <summary>Loads the states of its occupation, if it has any.</summary>
    protected override void LoadOwnStates()
    {
        if (m_FsmId > 0 && (ArtRowOf(cfgCreatureSheet) is not { } art || InWater(art) == null))
            LoadFsm(m_FsmId);
        else
            base.LoadOwnStates();
    }

    /// <param name="layer">Also for the weapons and effects, which may come to the model later.</param>
    private CharacterInstance? CreateLookAlike(CfgCreatureSheet? cfgCreature, bool use_fake, int layer)
    {
        if (m_PBEntityData is not { fashion_view: { } look, role_main_data: { } role } record)
            return null;
        if (cfgCreature?.client_info is not { } client || ArtRowOf(cfgCreature) is not { } art)
            return null;

        BuildFsmId((int)role.occup_type, role.spec_id);
        m_AllLoaded = false;
        m_MaterialName = client.camp_material.Find(entry => (int)entry.camp_type == role.role_camp)?.material ?? "";
        var wishes = new PlayerInstanceOtherData
        {
            use_fake = use_fake,
            user_high = false,
            layer = layer,
            fx_type = EFxType.EFx_Player,
            mesh_use_mat = true,
            mesh_mat_type = art.mat_type,
            specId = role.spec_id,
            materialName = m_MaterialName,
        };

        List<string>? missing = null;
        var model = PlayerInstanceUtils.CreateInstance(role.shenbing_id, (int)role.occup_type, (int)role.gender_type, role.role_camp, look.show_data,
            wishes, ref missing);
        model?.animatorCullingMode = CullingMode.CullCompletely;
        if (record.scale > 0)
            model?.SetScale(record.scale);
        return model;
    }

    private bool IsAnyAttachmentLoading()
    {
        if (m_EntityDisplay.characterInstance is not { } model)
            return false;

        return m_WingModule?.m_WingInstance.OrNull()?.IsLoadActorResComplete() == false
            || model.weapon_data?.weaponList.Exists(static part => !part.IsLoadActorResComplete()) == true;
    }
}
