using PBProto;
using static Client.Actor.EActorElementType;

namespace Client.Entity;

// Turns fashions into the description of a model.
public static partial class PlayerInstanceUtils
{
    public static CharacterData GetActorData(string bone, string animator, List<CfgPreloadAnimationInfo>? animations, List<PBFashionShowData>? fashions,
        int occ, int gender, int camp, int weaponId, bool checkRes, ref List<string>? miniResList, bool use_high = true, int specId = 0,
        bool mesh_use_mat = false, int mesh_mat_type = -1, string materialName = "")
    {
        var resInfo = new CharacterResInfo { actorBone = bone, actorAnimator = animator, actorAnimationList = EntityResCheckManager.ClipNames(animations) };
        var data = new CharacterData { characterResInfo = resInfo };
        foreach (var fashion in fashions ?? [])
        {
            bool usesListedMaterial = mesh_use_mat && string.IsNullOrEmpty(materialName);
            string matName = usesListedMaterial ? FashionShowExtend.GetMatName(fashion, occ, gender, camp, mesh_mat_type) : materialName;
            PutOn(data, fashion, occ, gender, camp, use_high, matName);
        }

        PutOnWeapon(resInfo, WeaponRow(weaponId), occ, gender, camp, specId);
        if (checkRes)
            EntityResCheckManager.CheckPlayerRes(data, ref miniResList, occ, gender, camp, use_high, specId);
        return data;
    }

    /// <summary>Null for a fashion that is no mesh of the model.</summary>
    public static ActorElementInfo? GetActorElementData(PBFashionShowData? fashion, int occ, int gender, int camp, out int attachFxId, bool checkRes,
        ref List<string>? miniResList, bool use_high = true, bool mesh_use_mat = false, int mesh_mat_type = -1)
    {
        attachFxId = 0;
        var element = FashionShowExtend.GetActorElementType(fashion);
        if (fashion == null || element == EActorElement_Weapon)
            return null;

        ActorElementInfo? info = null;
        if (IsMeshElement(element))
        {
            string mesh = FashionShowExtend.GetMeshName(fashion, occ, gender, camp, out int dynamicBone, use_high);
            info = new ActorElementInfo();
            info.SetMeshElementInfo(mesh, dynamicBone, mesh_use_mat ? FashionShowExtend.GetMatName(fashion, occ, gender, camp, mesh_mat_type) : "");
        }

        attachFxId = FashionShowExtend.GetAttachFxID(fashion, occ, gender);
        if (checkRes)
            EntityResCheckManager.CheckPlayerElementRes(element, info, ref attachFxId, ref miniResList, occ, gender, camp, use_high, mesh_use_mat,
                mesh_mat_type);
        return info;
    }

    internal static bool IsMeshElement(EActorElementType element)
        => element is EActorElement_Body or EActorElement_Hair or EActorElement_Head or EActorElement_Shoulder or EActorElement_Heart or EActorElement_Leg;

    /// <summary>Adds one fashion to a look, in place of the one that its slot had.</summary>
    internal static void PutOn(CharacterData data, PBFashionShowData? fashion, int occ, int gender, int camp, bool use_high, string matName)
    {
        var element = FashionShowExtend.GetActorElementType(fashion);
        if (element == EActorElement_Weapon)
            return;

        if (IsMeshElement(element))
        {
            string mesh = FashionShowExtend.GetMeshName(fashion, occ, gender, camp, out int dynamicBone, use_high);
            data.characterResInfo?.SetMeshElementInfo(element, mesh, dynamicBone, matName);
        }

        if (FashionShowExtend.GetAttachFxID(fashion, occ, gender) is > 0 and int fxId)
            data.attachFxIDs.Add((element, fxId));
        if (FashionShowExtend.IsTrunk(element))
            data.enableBonePartScale = FashionShowExtend.EnableBonePartScale(fashion);
    }

    /// <summary>A caller that names no gender gets the meshes of the skeleton that was chosen for it, unless the table has some for just that case.</summary>
    private static int GenderOfMeshes(List<PBFashionShowData>? fashions, int occ, int gender, int camp, CfgPlayerGenderInfo body)
        => gender == body.gender || fashions?.Exists(fashion => HasMesh(fashion, occ, gender, camp)) == true ? gender : body.gender;

    /// <summary>
    /// A fashion that this client's tables lack would leave a hole, and its slot is not known either. So in a look that has one,
    /// the default fashions fill the slots that stay empty.
    /// </summary>
    private static List<PBFashionShowData>? WithStandIns(List<PBFashionShowData>? fashions, int occ, int gender, int camp)
    {
        bool LeavesHole(PBFashionShowData fashion) => FashionShowExtend.GetActorElementType(fashion) is var element
            && (element == EActorElement_Count ? fashion is { id: > 0 } : IsMeshElement(element) && !HasMesh(fashion, occ, gender, camp));

        if (fashions?.Exists(LeavesHole) != true)
            return fashions;

        var worn = fashions.FindAll(fashion => !LeavesHole(fashion));
        return [.. worn, .. DefaultsBeside(worn)];
    }

    /// <summary>The default fashions for the slots that a look leaves empty. A mecha needs none.</summary>
    internal static IEnumerable<PBFashionShowData> DefaultsBeside(List<PBFashionShowData> worn)
    {
        var filled = worn.Select(FashionShowExtend.GetActorElementType).ToHashSet();
        return filled.Contains(EActorElement_Heart)
            ? []
            : FashionShowExtend.GetDefaultFashions().Where(fashion => !filled.Contains(FashionShowExtend.GetActorElementType(fashion)));
    }

    private static bool HasMesh(PBFashionShowData fashion, int occ, int gender, int camp)
        => FashionShowExtend.GetModelInfo(fashion, occ, gender, camp) != null;
}
