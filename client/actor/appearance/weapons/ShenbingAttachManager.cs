namespace Client.Actor;

/// <summary>Knows how an occupation shows its divine weapon: as a part of the character, or as models of their own on its bones.</summary>
public sealed class ShenbingAttachManager : BaseSingle<ShenbingAttachManager>
{
    private const string ConfigName = "shenbing_attach";
    private const int AnySpec = -1, AnyGender = 0, AnyCamp = -1;

    private CfgShenbingAttachConfig? mConfig;

    public override void ClearConfig() => mConfig = null;

    public CfgShenbingAttachInfo? GetAttachInfo(int occ)
    {
        mConfig ??= XmlCfgManager.GetInstance().GetXmlConfigByName<CfgShenbingAttachConfig>(ConfigName);
        return mConfig?.attach.Find(info => info.occu == occ);
    }

    public bool IsWeaponAttachModel(int occ) => GetAttachInfo(occ) is { is_attach: true };

    /// <summary>The occupation whose figure shows a weapon in panels.</summary>
    public int GetPlayerOccByWeapon(int userOcc, int weaponOcc) => GetAttachInfo(weaponOcc) is { ui_use_default: true } info ? info.default_occ : userOcc;

    public static CfgShenbingSpec? GetShenbingSpec(int shenbingId, int occu, int gender, int camp, int specId)
        => FindSpec(SheetCfgManager.GetInstance().GetSheetConfigByID<CfgShenbing>(shenbingId), occu, gender, camp, specId);

    public CfgShenbingSpecBoneInfo? GetCfgShenbingSpecBoneInfo(CfgShenbingAttachInfo? info, int specId)
        => info?.spec.Find(bones => bones.spec_id == AnySpec || bones.spec_id == specId);

    /// <summary>The mesh of a weapon that is a part of the character; empty for none.</summary>
    public string GetUnAttachPrefabName(CfgShenbing? row, int occu, int gender, int camp, int specId)
        => FindSpec(row, occu, gender, camp, specId)?.prefab.FirstOrDefault() ?? "";

    /// <summary>The models of a weapon that hangs on bones; null if the occupation doesn't show it so.</summary>
    public List<WeaponShowData>? GetWeaponData(CfgShenbing? row, int occu, int gender, int camp, int specId)
    {
        if (GetAttachInfo(occu) is not { is_attach: true } attach || GetCfgShenbingSpecBoneInfo(attach, specId) is not { bone_info.Count: > 0 } bones)
            return null;
        if (FindSpec(row, occu, gender, camp, specId) is not { prefab.Count: > 0 } spec)
            return null;
        return [.. bones.bone_info.Zip(spec.prefab, static (bone, prefab) => new WeaponShowData
        {
            elementData = { actorElementPrefab = prefab },
            str_StickBone = bone.stickbone,
            str_Anchors = bone.anchors,
        })];
    }

    private static CfgShenbingSpec? FindSpec(CfgShenbing? row, int occu, int gender, int camp, int specId)
        => row?.client?.spec.Find(spec => spec.occu == occu && spec.spec_id == specId
            && (spec.gender == gender || spec.gender == AnyGender) && (spec.camp == camp || spec.camp == AnyCamp));
}
