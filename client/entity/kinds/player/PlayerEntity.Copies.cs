using PBProto;

namespace Client.Entity;

// The player a second time: as a model that belongs to the caller, or as an entity for dialogs and the wardrobe.
public partial class PlayerEntity
{
    private const int DialogIdOffset = 50000000;
    private const int WardrobeIdOffset = 60000000;

    /// <summary>A model with the build of the player, dressed as that is now. The caller gives it back to the actor manager.</summary>
    public ActorInstance? GetCloneEntityInstance(int layer, bool is_show_weapon = true, bool in_ui = false, List<string>? pre_anis = null,
        bool show_wing = true)
    {
        List<string>? missing = null;
        if (AssembleOwnLook(NewCopyWishes(layer, is_show_weapon, in_ui, pre_anis), ref missing) is not { } copy)
            return null;

        copy.SetFigureData(m_PBEntityData?.fashion_view?.figure_data);
        ModelAdornments.AddHeaddress(copy, WornHeaddress, Occupation, playerFashionShow, ref missing);

        // The actors of a cutscene wear them on its own layer. All others are looked at by a camera that sees no layer but theirs.
        int dressLayer = layer == PlayerInstanceOtherData.KeepLayer || layer == LayerUtils.UserLayer ? LayerUtils.CinemaLayer : layer;
        foreach (int dressId in WornPartDresses())
            ModelAdornments.AddPartDress(copy, dressId, Gender, dressLayer, ref missing);
        if (show_wing)
            LetSwing(ModelAdornments.AddWing(copy, m_WingModule?.m_WingId ?? 0, Gender, modelGender: 0, isUsers: true, fades: true, ref missing));
        return copy;
    }

    /// <summary>A model of the player's mecha, whether or not it is one now. The caller gives it back to the actor manager.</summary>
    public CharacterInstance? GetCloneEntityMechaInstance(int layer, bool is_show_weapon, bool show_wing, out float centerOffsetY, bool in_ui = false,
        List<string>? pre_anis = null)
    {
        centerOffsetY = 0;
        if (GetPBEntityMecha() is not { } mecha)
            return null;

        var look = DescribeMecha(mecha.mecha_dressed_fashion);
        centerOffsetY = look.CenterOffsetY;
        if (CreateNewMechaInstance(look, mecha.mecha_weapon_id, NewCopyWishes(layer, is_show_weapon, in_ui, pre_anis)) is not { } copy)
            return null;

        if (mecha.mecha_effect_id > 0)
            AttachedFxManager.GetInstance().AddFxByAnimationID4ActorByID(mecha.mecha_effect_id, copy, EFxType.EFx_User);
        if (show_wing)
            LetSwing(AddMechaWing(copy, mecha.mecha_wing_id));
        ShapeMecha(copy, look.Heart?.part_figure_info);
        return copy;
    }

    /// <summary>The copy shares the role's data and fashions, into which what the player wears now is written.</summary>
    public BaseEntity? CloneDialogEntity()
    {
        if (m_PBEntityData is not { } own)
            return null;

        if (own.role_main_data is { } role)
            RecordAdornments(role);

        return AddCopy(EEntityType.Dialog_Player, new PBEntityData
        {
            entity_id = m_EntityID - DialogIdOffset,
            pos = new PBPosition { x = m_Pos.X, y = m_Pos.Y, z = m_Pos.Z },
            angle = Zk_Utils.Vector3ToAngle(forward),
            role_main_data = own.role_main_data,
            fashion_view = own.fashion_view,
            fly_state = m_FlyStatus,
        });
    }

    /// <summary>A copy that wears other fashions; in the wardrobe they have the local player's dyes.</summary>
    public BaseEntity? CloneFakeEntity(EEntityType entityType, int shenbingID, int[]? fashionIDs, int specID, List<PBFigureData>? figureDatas)
    {
        if (m_PBEntityData is not { } own)
            return null;

        var record = NewWardrobeRecord(shenbingID, fashionIDs, (EOccupationType)Occupation, specID);
        (record.role_main_data!.gender_type, record.role_main_data.role_camp) = ((EGenderType)Gender, Camp);
        record.element = own.element;
        record.fashion_view!.figure_data.AddRange((figureDatas ?? []).Distinct());
        if (entityType == EEntityType.Wardrobe_Player)
        {
            foreach (var fashion in record.fashion_view.show_data)
                fashion.color.AddRange(EntityManager.GetInstance().GetUserEntityFashionColors(fashion.id) ?? []);
        }

        return AddCopy(entityType, record);
    }

    public BaseEntity? CloneFakeEntityByOcc(EEntityType entityType, int shenbingID, int[]? fashionIDs, EOccupationType occ, int specID)
        => m_PBEntityData == null ? null : AddCopy(entityType, NewWardrobeRecord(shenbingID, fashionIDs, occ, specID));

    private PBEntityData NewWardrobeRecord(int weaponId, int[]? fashionIDs, EOccupationType occ, int specID) => new()
    {
        entity_id = m_EntityID - WardrobeIdOffset,
        pos = new PBPosition(),
        role_main_data = new PBRoleMainData { shenbing_id = weaponId, occup_type = occ, gender_type = 0, spec_id = specID },
        fashion_view = PlayerInstanceUtils.FashionsOf(fashionIDs),
    };

    private static BaseEntity? AddCopy(EEntityType kind, PBEntityData record)
    {
        record.entity_type = (uint)kind;
        return EntityManager.GetInstance().AddEntity(record.entity_id, kind, record);
    }

    private PlayerInstanceOtherData NewCopyWishes(int layer, bool is_show_weapon, bool in_ui, List<string>? pre_anis)
        => new() { layer = layer, is_show_weapon = is_show_weapon, in_ui = in_ui, pre_anis = pre_anis, priorityType = ModelPriority, specId = GetSpecId() };

    /// <summary>0 also for the local player's own headdress that the settings have switched off.</summary>
    internal int WornHeaddress => IsUser() && !EntityManager.GetInstance().showUserHeadDress ? 0 : m_HeadDressModule?.m_HeadDressID ?? 0;

    /// <summary>All that a copy of the player goes by: the text is another one when a new copy would look different.</summary>
    internal string DescribeLook()
    {
        int[] ids = [GodWeaponId, Occupation, Gender, Camp, GetSpecId(), WornHeaddress, m_WingModule?.m_WingId ?? 0, .. WornPartDresses()];
        return $"{string.Join(' ', ids)} {Convert.ToBase64String(playerFashionShow?.Encode() ?? [])}";
    }

    internal IEnumerable<int> WornPartDresses() => (m_PartDressModules ?? []).Select(static dress => dress?.partDressId ?? 0);

    private void RecordAdornments(PBRoleMainData role)
    {
        role.huoyuedu_id = m_HuoyueduModule?.m_HuoyueduID ?? role.huoyuedu_id;
        role.jianpo_id = m_JianpoModule?.m_JianPoID ?? role.jianpo_id;
        role.headdress = m_HeadDressModule?.m_HeadDressID ?? role.headdress;
        role.wing_id = m_WingModule?.m_WingId ?? role.wing_id;
        role.qibao_skin_id = m_QiBaoModule?.qibaoSkinId ?? role.qibao_skin_id;
        role.part_dress_id.Clear();
        role.part_dress_id.AddRange(WornPartDresses());
    }

    private void LetSwing(CharacterInstance? wing)
    {
        if (MotionBones.s_EnablePlayer || IsUser() || IsWardrobeEntity())
            wing?.changeDynamicBoneRoot = 1;
    }
}
