/*
 * Compares a player's meshes and weapons with what is on a micro client's device and swaps default
 * parts in for missing ones. CheckPlayerRes does so for a whole look, CheckPlayerElementRes for
 * one element and CheckAttachWeaponRes for a weapon's row. The answer describes the state before
 * the swap, while the names of the real parts go into the caller's miniResList. MissingBehind
 * later goes through a look's StandIns and asks again which real meshes are absent.
 */
using static Client.Actor.EActorElementType;

namespace Client.Entity;

// The looks of players. A missing mesh is always replaced.
public static partial class EntityResCheckManager
{
    private const int AnyGender = 0, AnyCamp = -1;

    /// <summary>One missing mesh brings the whole default outfit, whose parts are known to fit each other.</summary>
    public static bool CheckPlayerRes(CharacterData? data, ref List<string>? miniResList, int occ, int gender, int camp, bool use_high, int specId)
    {
        if (!isMiniClient || data?.characterResInfo is not { } resInfo)
            return true;

        bool hasMeshes = CheckPlayerDataRes(resInfo, ref miniResList);
        if (!hasMeshes)
        {
            resInfo.PutOnStandIns(() =>
            {
                foreach (var fashion in Defaults.GetDefaultFashions())
                    PlayerInstanceUtils.PutOn(data, fashion, occ, gender, camp, use_high, matName: "");
            }, IsMeshThere);
        }

        bool hasWeapon = CheckPlayerWeaponRes(resInfo, ref miniResList);
        if (!hasWeapon)
            resInfo.PutOnStandIns(() => PlayerInstanceUtils.PutOnWeapon(resInfo, Defaults.GetDefaultWeapon(occ), occ, gender, camp, specId), IsMeshThere);
        return hasMeshes && hasWeapon;
    }

    public static bool CheckPlayerDataRes(CharacterResInfo? resInfo, ref List<string>? miniResList)
    {
        bool isWhole = true;
        // The &= does not short-circuit, so the loop goes on after a first missing mesh and lists
        // the others too.
        for (var element = EActorElement_Body; element < EActorElement_Count; element++)
            isWhole &= IsMeshThere(resInfo?.GetActorElementInfo(element), ref miniResList);
        return isWhole;
    }

    public static bool CheckPlayerWeaponRes(CharacterResInfo? resInfo, ref List<string>? miniResList)
        => IsMeshThere(resInfo?.GetActorElementInfo(EActorElement_Weapon), ref miniResList);

    /// <param name="attachFxId">Changed only when a default takes the element's place.</param>
    public static bool CheckPlayerElementRes(EActorElementType elementType, ActorElementInfo? info, ref int attachFxId, ref List<string>? miniResList,
        int occ, int gender, int camp, bool use_high, bool mesh_use_mat, int mesh_mat_type)
    {
        if (IsMeshThere(info, ref miniResList))
            return true;
        // The check above answers true for null, so info is set here. The copy must come before
        // SetMeshElementInfo overwrites info in place.
        var real = info!.Copy();
        if (Defaults.GetDefaultElementFashion((int)elementType) is not { } fashion)
            return false;

        attachFxId = FashionShowExtend.GetAttachFxID(fashion, occ, gender);
        if (PlayerInstanceUtils.IsMeshElement(elementType))
        {
            string mesh = FashionShowExtend.GetMeshName(fashion, occ, gender, camp, out int dynamicBone, use_high);
            info.SetMeshElementInfo(mesh, dynamicBone, mesh_use_mat ? FashionShowExtend.GetMatName(fashion, occ, gender, camp, mesh_mat_type) : "");
            info.StandsFor = real;
        }

        return false;
    }

    /// <summary>Looks at the models of all specialisations, for the wearer can switch between them at any time.</summary>
    public static bool CheckAttachWeaponRes(bool isReplace, int occu, int gender, int camp, ref CfgShenbing? row, ref List<string>? miniResList)
    {
        if (!isMiniClient || row?.client is not { } client)
            return true;

        bool isWhole = true;
        // A spec with gender 0 and camp -1 fits every wearer of its occupation; one with gender 1
        // does not fit a wearer of gender 2.
        var specs = client.spec.Where(spec => spec.occu == occu && (spec.gender == gender || spec.gender == AnyGender)
            && (spec.camp == camp || spec.camp == AnyCamp));
        foreach (int specId in specs.Select(static spec => spec.spec_id).Distinct())
            isWhole &= CheckAttachWeaponElementDataRes(ShenbingAttachManager.GetInstance().GetWeaponData(row, occu, gender, camp, specId), ref miniResList);

        // Swapped only after the loop, which reads the wearer's own row for each specialisation.
        // Without a default weapon the row stays, and the answer is still false.
        if (!isWhole && isReplace)
            row = Defaults.GetDefaultWeapon(occu) ?? row;
        return isWhole;
    }

    public static bool CheckAttachWeaponElementDataRes(List<WeaponShowData>? parts, ref List<string>? miniResList)
    {
        if (!isMiniClient)
            return true;

        bool isWhole = true;
        foreach (var part in parts ?? [])
            isWhole &= IsThere(part.elementData.actorElementPrefab, EBundleType.EBundle_ItemPrefab, ref miniResList);
        return isWhole;
    }

    /// <summary>The meshes that are still being fetched, while other parts are shown in place of theirs.</summary>
    public static List<string>? MissingBehind(CharacterResInfo look)
    {
        List<string>? missing = null;
        // Only the list matters here, so the answer is dropped. On a full client the list is never
        // touched and the result is null.
        foreach (var (_, real) in look.StandIns)
            IsMeshThere(real, ref missing);
        return missing;
    }

    public static bool IsMeshThere(ActorElementInfo info)
    {
        List<string>? missing = null;
        return IsMeshThere(info, ref missing);
    }

    /// <summary>
    /// An element that is null or names no mesh counts as there, so an empty slot is neither listed
    /// nor replaced.
    /// </summary>
    private static bool IsMeshThere(ActorElementInfo? info, ref List<string>? miniResList)
        => !isMiniClient || IsThere(info?.meshName, EBundleType.EBundle_CharacterMesh, ref miniResList);
}
