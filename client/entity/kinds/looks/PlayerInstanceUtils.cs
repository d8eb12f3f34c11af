using PBProto;

namespace Client.Entity;

/// <summary>
/// Turns a player's look (occupation, gender, camp, fashions and weapon) into a model, or changes a model to another look.
/// It serves all who show a player: the world, the role scenes, panels and cutscenes.
/// </summary>
public static partial class PlayerInstanceUtils
{
    public static CharacterInstance? CreateInstance(int weaponId, int occ, int gender, List<int>? fashions, PlayerInstanceOtherData? other_data)
    {
        List<string>? missing = null;
        return CreateInstance(weaponId, occ, gender, camp: 0, FashionsOf(fashions).show_data, other_data, ref missing);
    }

    /// <summary>Null for an occupation or gender without a row. The caller gives the model back to the actor manager.</summary>
    /// <param name="miniResList">Receives what a micro client has yet to fetch.</param>
    public static CharacterInstance? CreateInstance(int weaponId, int occ, int gender, int camp, List<PBFashionShowData>? fashions,
        PlayerInstanceOtherData? other_data, ref List<string>? miniResList)
    {
        if (PlayerConfigManager.GetInstance().GetCfgPlayerTemplate(occ) is not { } template || BodyOf(template, gender) is not { } body)
            return null;

        var wishes = other_data ?? new PlayerInstanceOtherData();
        var weapon = ShownWeapon(weaponId, wishes);
        gender = GenderOfMeshes(fashions, occ, gender, camp, body);
        fashions = WithStandIns(fashions, occ, gender, camp);
        var clips = wishes.avatar ? [.. template.ani_info.Take(1)] : template.ani_info;
        var data = GetActorData(body.bone, body.animator, clips, fashions, occ, gender, camp, weapon?.id ?? 0, checkRes: true, ref miniResList,
            wishes.user_high, wishes.specId, wishes.mesh_use_mat, wishes.mesh_mat_type, wishes.materialName);

        var resInfo = data.characterResInfo!;
        ChooseClips(resInfo, weapon, wishes);
        resInfo.closeCastShadows = !CastsShadowsOn(wishes.layer);
        var model = ActorManager.GetInstance().GetCharacterInstance(resInfo, wishes.use_fake, wishes.priorityType);
        if (wishes.layer != PlayerInstanceOtherData.KeepLayer)
            ObjectCommonUtils.SetObjLayer(model.trans, wishes.layer, recursively: true);

        model.EnableBonePartScale(data.enableBonePartScale);
        Dye(model, fashions, occ, gender);
        model.AddElementFx(data.attachFxIDs, wishes.layer, wishes.in_ui ? EFxType.EFx_UI : wishes.fx_type);

        var weaponData = BindWeaponData(model, wishes, occ);
        var weaponFxType = wishes.is_ui_weapon ? EFxType.EFx_UI : wishes.fx_type;
        AttachWeapon(model, weapon, occ, gender, camp, wishes.specId, weaponFxType, weaponData, wishes.is_ui_weapon, ref miniResList,
            isReplaceRes: model.needWeaponInfo && !wishes.is_ui_weapon);
        return model;
    }

    /// <summary>Dresses a model anew. All views that hang on it go back to the actor manager, so its owner takes off first what it wants to keep.</summary>
    public static void InstanceChangeRes(CharacterInstance? instance, int weaponId, int occ, int gender, int camp, List<PBFashionShowData>? fashions,
        PlayerInstanceOtherData? other_data, ref List<string>? miniResList)
    {
        if (!instance.IsAlive() || fashions is not { Count: > 0 })
            return;
        if (PlayerConfigManager.GetInstance().GetCfgPlayerTemplate(occ) is not { } template || BodyOf(template, gender) is not { } body)
            return;

        var wishes = other_data ?? new PlayerInstanceOtherData();
        var weapon = ShownWeapon(weaponId, wishes);
        gender = GenderOfMeshes(fashions, occ, gender, camp, body);
        fashions = WithStandIns(fashions, occ, gender, camp);
        var data = GetActorData(body.bone, body.animator, template.ani_info, fashions, occ, gender, camp, weapon?.id ?? 0, checkRes: true, ref miniResList,
            wishes.user_high, wishes.specId);

        data.characterResInfo!.closeCastShadows = !CastsShadowsOn(instance.Owner.Layer);
        instance.ChangeActorRes(data.characterResInfo);
        instance.EnableBonePartScale(data.enableBonePartScale);
        Dye(instance, fashions, occ, gender);
        var weaponData = BindWeaponData(instance, wishes, occ);
        instance.AddElementFx(data.attachFxIDs, wishes.layer, EFxType.EFx_User);

        AttachWeapon(instance, weapon, occ, gender, camp, wishes.specId, wishes.fx_type, weaponData, isUI: false, ref miniResList,
            isReplaceRes: instance.needWeaponInfo);
        weaponData.RefreshWeaponActive(instance);
        if (instance.weapon_alpha_val == 0)
            weaponData.SetWeaponEffectActive(active: false);
    }

    public static void ChangeInstanceElementRes(CharacterInstance? instance, int occ, int gender, int camp, PBFashionShowData? fashion,
        ref List<string>? miniResList, bool user_high, int layer)
    {
        if (!instance.IsAlive())
            return;
        if (GetActorElementData(fashion, occ, gender, camp, out int attachFxId, checkRes: true, ref miniResList, user_high)
            is not { meshName.Length: > 0 } element)
            return;

        var elementType = FashionShowExtend.GetActorElementType(fashion);
        instance.ChangeElementRes(elementType, element, FashionShowExtend.GetActorElementMatColor(fashion, occ, gender));
        instance.RemoveElementFx(elementType);
        if (attachFxId > 0)
            instance.AddElementFx([(elementType, attachFxId)], layer, EFxType.EFx_User);
    }

    /// <summary>On a fake the effects wait until it is shown.</summary>
    public static void PlayAttachFx(ActorInstance? instance, List<int>? attachFxIds, int layer, EFxType fxType)
    {
        foreach (int fxId in attachFxIds ?? [])
            instance?.WhenShown(() => AttachedFxManager.GetInstance().AddFxByAnimationID4ActorByID(fxId, instance, fxType, layer: layer));
    }

    /// <summary>Gives each part the colours of its fashion.</summary>
    public static void Dye(CharacterInstance model, List<PBFashionShowData>? fashions, int occ, int gender)
    {
        foreach (var fashion in fashions ?? [])
        {
            // The slot of an unknown fashion would stand for the whole model.
            var element = FashionShowExtend.GetActorElementType(fashion);
            if (element != EActorElementType.EActorElement_Count)
                model.SetElementMatColorList(element, FashionShowExtend.GetActorElementMatColor(fashion, occ, gender));
        }
    }

    /// <summary>A new record that wears these fashions undyed.</summary>
    public static PBRoleFashionShow FashionsOf(IEnumerable<int>? fashionIds)
    {
        var look = new PBRoleFashionShow();
        look.show_data.AddRange((fashionIds ?? []).Select(static id => new PBFashionShowData { id = id }));
        return look;
    }

    /// <summary>A look that has nothing to see in it is worn over the default fashions.</summary>
    internal static List<PBFashionShowData> FashionsOrDefault(PBRoleFashionShow? look)
        => look?.show_data.Exists(static fashion => IsMeshElement(FashionShowExtend.GetActorElementType(fashion))) == true
            ? look.show_data
            : [.. FashionShowExtend.GetDefaultFashions(), .. look?.show_data ?? []];

    /// <summary>Gender 0 is asked for by those who don't care; without a row of its own it gets the occupation's default.</summary>
    private static CfgPlayerGenderInfo? BodyOf(CfgPlayerTemplete template, int gender)
        => template.GetCfgPlayerGenderInfo(gender) ?? (gender == 0 ? template.GetCfgPlayerGenderInfo(template.default_gender) : null);

    private static bool CastsShadowsOn(int layer) => layer == LayerUtils.UserLayer || layer == LayerUtils.UISceneLayer;

    private static void ChooseClips(CharacterResInfo resInfo, CfgShenbing? weapon, PlayerInstanceOtherData wishes)
    {
        bool IsThere(string clip) => clip.Length > 0 && EntityResCheckManager.CheckActorAnimRes(resInfo.actorAnimator, clip);

        if (wishes.pre_anis is { Count: > 0 } chosen)
            resInfo.actorAnimationList = chosen.FindAll(IsThere);
        else if (wishes.is_ui_weapon && weapon?.client?.spec.Find(spec => spec.spec_id == wishes.specId) is { } spec)
            resInfo.actorAnimationList = [.. resInfo.actorAnimationList!.Union(spec.ui_anim.Select(static shown => shown.anim).Where(IsThere))];
    }
}
