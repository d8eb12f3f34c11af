/*
 * Turns an ornament's sheet row into a model with the prefab, scale, offset and effect that suit
 * its wearer. CreateInstance picks the variant for the gender, has the resources checked, creates
 * the model and hangs the effect on it. The lookups by gender and by occupation read different
 * lists of the row but meet in OffsetOf and AttachOwnOrCommonEffect, where the variant's own value
 * wins over the common one. The methods are static and keep no state, so the caller has to hold on
 * to the model.
 */
using System.Numerics;
using Engine.Animation;

namespace Client.Actor;

// Making an ornament from its row, for players, their copies and the stages of panels.
public sealed partial class PartDressModule
{
    /// <param name="sheet">A micro client may exchange it for its default of that type.</param>
    public static CharacterInstance? CreateInstance(ref CfgPartDressSheet? sheet, EActorPriorityType priorityType, bool useFake,
        EMiniCheckResType miniCheckResType, ref List<string>? miniResList, int gender, bool isUserShadow, int layer, EFxType fxType)
    {
        if (sheet?.client_info is not { gender_prefab.Count: > 0 } info)
            return null;
        var variant = GetCfgPartDressGenderPrefabByGender(info, gender);
        // The variant's scale counts only above 0: with 1.2 on the variant and 1 on the row the
        // model gets 1.2, and with 0 on the variant it gets 1.
        float scale = variant is { scale: > 0 } ? variant.scale : info.scale;
        var resInfo = AppearanceModels.Describe(variant?.prefab_name ?? "", info.animator_name, info.animation_info, closeCastShadows: !isUserShadow);
        // The row and the scale go in by ref and may come back changed, so the model and its
        // effect are made only after this step.
        if (miniCheckResType.Checks())
            EntityResCheckManager.CheckPartDressRes(miniCheckResType.Replaces(), ref sheet, resInfo, ref miniResList, gender, ref scale);

        var model = AppearanceModels.Create(resInfo, CullingMode.CullCompletely, useFake, priorityType, scale);
        // Story priority is what marks a panel's model here, and it selects the ui effect instead
        // of the scene one.
        AttachEffectByGender(model, sheet, ui: priorityType == EActorPriorityType.EActorPriority_Story, layer, fxType, gender);
        return model;
    }

    /// <summary>How the ornament is turned on its bone.</summary>
    public static Quaternion RotationOf(CfgPartDressClientInfo clientInfo) => Rotations.FromEuler(CfgUtils.Str2Vec3(clientInfo.euler));

    public static CfgPartDressPrefabGender? GetCfgPartDressGenderPrefabByGender(CfgPartDressClientInfo? clientInfo, int gender)
        => clientInfo?.gender_prefab.Find(entry => entry.gender == gender);

    public static CfgPartDressPrefabOcc? GetCfgPartDressOccPrefabByOccu(CfgPartDressClientInfo? clientInfo, int occ)
        => clientInfo?.prefab.Find(entry => entry.occ == occ);

    /// <summary>How far the ornament stands from its bone: as its row says, or by default as the scripts say.</summary>
    public static Vector3 GetCfgPartDressGenderOffsetByGender(CfgPartDressSheet? sheet, int gender)
        => OffsetOf(sheet, GetCfgPartDressGenderPrefabByGender(sheet?.client_info, gender)?.offset, CallLuaMethodManager.GetPartDressDefGenderOffset, gender);

    public static Vector3 GetCfgPartDressOccOffsetByOccu(CfgPartDressSheet? sheet, int occ)
        => OffsetOf(sheet, GetCfgPartDressOccPrefabByOccu(sheet?.client_info, occ)?.offset, CallLuaMethodManager.GetPartDressDefOccOffset, occ);

    /// <param name="ui">The model stands on the stage of a panel.</param>
    public static void AttachEffectByGender(CharacterInstance? model, CfgPartDressSheet? sheet, bool ui, int layer, EFxType fxType, int gender)
    {
        // A gender of 0 or less skips the variants, which leaves only the common effect of the
        // row.
        var variant = gender > 0 ? GetCfgPartDressGenderPrefabByGender(sheet?.client_info, gender) : null;
        AttachOwnOrCommonEffect(model, sheet, ui ? variant?.ui_afx_id : variant?.afx_id, ui, layer, fxType);
    }

    public static void AttachEffect(CharacterInstance? model, CfgPartDressSheet? sheet, bool ui, int layer, EFxType fxType, int occ)
    {
        var variant = occ > 0 ? GetCfgPartDressOccPrefabByOccu(sheet?.client_info, occ) : null;
        AttachOwnOrCommonEffect(model, sheet, ui ? variant?.ui_afx_id : variant?.afx_id, ui, layer, fxType);
    }

    private static void AttachOwnOrCommonEffect(CharacterInstance? model, CfgPartDressSheet? sheet, int? ownFxID, bool ui, int layer, EFxType fxType)
    {
        if (!model.IsAlive() || sheet?.client_info is not { } info)
            return;
        // An own effect must be above 0 to count: own 5 and common 7 gives 5, while own 0 or null
        // gives 7.
        AppearanceModels.AttachEffect(model, ownFxID is > 0 ? ownFxID.Value : ui ? info.ui_afx_id : info.afx_id, fxType, layer);
    }

    private static Vector3 OffsetOf(CfgPartDressSheet? sheet, string? ownOffset, Func<int, int, float[]?> defaultOffset, int wearer)
    {
        if (sheet?.client_info == null)
            return Vector3.Zero;
        // Any text counts as an own offset, even one that comes out as zero; only null or empty
        // text asks the scripts.
        if (!string.IsNullOrEmpty(ownOffset))
            return CfgUtils.Str2Vec3(ownOffset);
        // The scripts must give at least three numbers: [0, 1, 2, 9] becomes (0, 1, 2), while [0,
        // 1] or null becomes zero.
        return defaultOffset(sheet.part_type, wearer) is [float x, float y, float z, ..] ? new Vector3(x, y, z) : Vector3.Zero;
    }
}
