using static Client.Actor.EActorElementType;

namespace Client.Entity;

// The looks of players. A missing mesh is always replaced.
public static partial class EntityResCheckManager
{
    private const int AnyGender = 0, AnyCamp = -1;

    /// <summary>One missing mesh brings the whole default outfit, whose parts are known to fit each other.</summary>
    public static void CheckPlayerRes(CharacterData? data, int occ, int gender, int camp, bool use_high, int specId)
    {
        if (!isMiniClient || data?.characterResInfo is not { } resInfo)
            return;
        if (!HasAllMeshes(resInfo))
        {
            resInfo.PutOnStandIns(() =>
            {
                foreach (var fashion in Defaults.GetDefaultFashions())
                    PlayerInstanceUtils.PutOn(data, fashion, occ, gender, camp, use_high, matName: "");
            }, IsMeshThere);
        }

        if (resInfo.GetActorElementInfo(EActorElement_Weapon) is { } weapon && !IsMeshThere(weapon))
            resInfo.PutOnStandIns(() => PlayerInstanceUtils.PutOnWeapon(resInfo, Defaults.GetDefaultWeapon(occ), occ, gender, camp, specId), IsMeshThere);
    }

    private static bool HasAllMeshes(CharacterResInfo resInfo)
    {
        for (var element = EActorElement_Body; element < EActorElement_Count; element++)
            if (resInfo.GetActorElementInfo(element) is { } part && !IsMeshThere(part))
                return false;
        return true;
    }

    /// <param name="attachFxId">Changed only when a default takes the element's place.</param>
    public static void CheckPlayerElementRes(EActorElementType elementType, ActorElementInfo? info, ref int attachFxId, int occ, int gender, int camp,
        bool use_high, bool mesh_use_mat, int mesh_mat_type)
    {
        if (info == null || IsMeshThere(info) || Defaults.GetDefaultElementFashion((int)elementType) is not { } fashion)
            return;
        var real = info.Copy();

        attachFxId = FashionShowExtend.GetAttachFxID(fashion, occ, gender);
        if (PlayerInstanceUtils.IsMeshElement(elementType))
        {
            string mesh = FashionShowExtend.GetMeshName(fashion, occ, gender, camp, out int dynamicBone, use_high);
            info.SetMeshElementInfo(mesh, dynamicBone, mesh_use_mat ? FashionShowExtend.GetMatName(fashion, occ, gender, camp, mesh_mat_type) : "");
            info.standsFor = real;
        }
    }

    /// <summary>Looks at the models of all specialisations, for the wearer can switch between them at any time.</summary>
    public static bool CheckAttachWeaponRes(int occu, int gender, int camp, ref CfgShenbing? row, List<string> missing)
    {
        if (!isMiniClient || row?.client is not { } client)
            return true;

        bool isWhole = true;
        var specs = client.spec.Where(spec => spec.occu == occu && (spec.gender == gender || spec.gender == AnyGender)
            && (spec.camp == camp || spec.camp == AnyCamp));
        foreach (int specId in specs.Select(static spec => spec.spec_id).Distinct())
            isWhole &= CheckAttachWeaponElementDataRes(ShenbingAttachManager.GetInstance().GetWeaponData(row, occu, gender, camp, specId), missing);

        if (!isWhole)
            row = Defaults.GetDefaultWeapon(occu) ?? row;
        return isWhole;
    }

    public static bool CheckAttachWeaponElementDataRes(List<WeaponShowData>? parts, List<string> missing)
    {
        if (!isMiniClient)
            return true;

        bool isWhole = true;
        foreach (var part in parts ?? [])
            isWhole &= IsThere(part.elementData.actorElementPrefab, EBundleType.EBundle_ItemPrefab, missing);
        return isWhole;
    }

    /// <summary>The meshes that are still being fetched, of parts that others stand for.</summary>
    public static List<string> MissingBehind(CharacterResInfo look)
    {
        List<string> missing = [];
        foreach (var (_, real) in look.standIns)
            IsThere(real.meshName, EBundleType.EBundle_CharacterMesh, missing);
        return missing;
    }

    public static bool IsMeshThere(ActorElementInfo info) => IsThere(info.meshName, EBundleType.EBundle_CharacterMesh, missing: null);
}
