using System.Numerics;

namespace Client.Entity;

// The divine weapon: a part of the model for some occupations, models of its own on bones for the others.
public static partial class PlayerInstanceUtils
{
    /// <param name="isReplaceRes">
    /// Whether the occupation's default is shown while the weapon is still being fetched. Only for callers that exchange it afterwards; for
    /// others the weapon itself comes late.
    /// </param>
    public static void AttachWeapon(CharacterInstance? instance, CfgShenbing? confShenbing, int occu, int gender, int camp, int specId, EFxType fxType,
        PlayerWeaponData? weaponData, bool isUI, ref List<string>? miniResList, bool isReplaceRes)
    {
        if (!instance.IsAlive() || confShenbing == null)
            return;

        EntityResCheckManager.CheckAttachWeaponRes(isReplaceRes, occu, gender, camp, ref confShenbing, ref miniResList);
        var parts = ShenbingAttachManager.GetInstance().GetWeaponData(confShenbing, occu, gender, camp, specId) ?? [];
        if (isUI && parts.Count == 0)
            return;

        int layer = instance.Owner.Layer;
        int exchange = weaponData?.exchanges ?? 0;
        foreach (int effectId in GetShengbingFxList(confShenbing, occu) ?? [])
            instance.WhenShown(() => AddWeaponEffect(effectId));

        foreach (var part in parts)
        {
            if (AttachingItemSth(instance, part.elementData, part.str_StickBone, part.str_Anchors, Vector3.Zero, layer) is not { } item)
                continue;

            weaponData?.weaponList.Add(item);
            item.PlayAlphaEffect(instance.alpha_val * instance.weapon_alpha_val);
        }

        // Another weapon may have taken its place while the model was hidden.
        void AddWeaponEffect(int effectId)
        {
            if ((weaponData?.exchanges ?? 0) != exchange)
                return;
            int runId = AttachedFxManager.GetInstance().AddFxByEffectID4Actor(effectId, instance, fxType, layer: layer);
            weaponData?.AddWeaponEffect(runId);
        }
    }

    public static List<int>? GetShengbingFxList(CfgShenbing? cfgShenbing, int occ) => cfgShenbing?.client?.spec.Find(spec => spec.occu == occ)?.fx_list;

    /// <summary>Hangs one model of a weapon on a bone. It goes back to the actor manager with its carrier.</summary>
    public static ItemInstance? AttachingItemSth(CharacterInstance? instance, ActorElementShowData? elementShowData, string bone, string anchor,
        Vector3 offset, int layer)
    {
        if (!instance.IsAlive() || elementShowData == null)
            return null;

        var item = ActorManager.GetInstance().GetItemInstance(elementShowData.actorElementPrefab);
        if (layer != PlayerInstanceOtherData.KeepLayer)
            ObjectCommonUtils.SetObjLayer(item.trans, layer, recursively: true);
        instance.AttachActorInstance(item, bone, offset, anchor);
        if (elementShowData.attachFxID > 0)
            PlayAttachFx(item, [elementShowData.attachFxID], layer, EFxType.EFx_Static);
        return item;
    }

    internal static CfgShenbing? WeaponRow(int weaponId)
        => SheetCfgManager.GetInstance().GetSheetConfigByID<CfgShenbing>(weaponId) is { client: not null } row ? row : null;

    /// <summary>Adds the weapon to a description where it is a part of the model.</summary>
    internal static void PutOnWeapon(CharacterResInfo resInfo, CfgShenbing? weapon, int occ, int gender, int camp, int specId)
    {
        var weapons = ShenbingAttachManager.GetInstance();
        if (weapon != null && !weapons.IsWeaponAttachModel(occ))
            resInfo.SetMeshElementInfo(EActorElementType.EActorElement_Weapon, weapons.GetUnAttachPrefabName(weapon, occ, gender, camp, specId));
    }

    /// <summary>Puts a weapon into the hand of a model that has it as a part of its own; null takes it away.</summary>
    internal static void ExchangeWeaponPart(CharacterInstance? model, CfgShenbing? weapon, int occ, int gender, int camp, int specId)
    {
        if (ShenbingAttachManager.GetInstance().IsWeaponAttachModel(occ))
            return;
        var look = new CharacterResInfo();
        PutOnWeapon(look, weapon, occ, gender, camp, specId);
        model?.ChangeElementRes(EActorElementType.EActorElement_Weapon,
            look.GetActorElementInfo(EActorElementType.EActorElement_Weapon) ?? new ActorElementInfo());
    }

    private static CfgShenbing? ShownWeapon(int weaponId, PlayerInstanceOtherData wishes)
    {
        var weapon = wishes.is_show_weapon ? WeaponRow(weaponId) : null;
        wishes.is_show_weapon = weapon != null;
        return weapon;
    }

    private static PlayerWeaponData BindWeaponData(CharacterInstance model, PlayerInstanceOtherData wishes, int occ)
    {
        model.needWeaponInfo = wishes.player_weapon != null;
        var weaponData = model.weapon_data = wishes.player_weapon ??= new PlayerWeaponData();
        weaponData.Clear();
        weaponData.occu = occ;
        return weaponData;
    }
}
