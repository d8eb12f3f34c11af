using System.Numerics;
using PBProto;

namespace Client.Actor;

/// <summary>Looks up how a worn fashion appears on a wearer of some occupation, gender and camp. Nothing is cached here.</summary>
public static class FashionShowExtend
{
    private const int AnyOccupation = 0, FallbackCamp = -1;
    private const int FirstLevelWithoutHighMeshes = 3;
    private const int NoDynamicBones = -1;
    private const float Undyed = -1, ChannelMax = 255;

    /// <summary>The slot that a fashion fills; <see cref="EActorElementType.EActorElement_Count"/> for one that is unknown.</summary>
    public static EActorElementType GetActorElementType(PBFashionShowData? fashion)
        => RowOf(fashion?.id)?.base_info is { } info ? GetActorElementType(info.fashion_pos) : EActorElementType.EActorElement_Count;

    public static EActorElementType GetActorElementType(EFashionPosType pos) => (EActorElementType)pos;

    public static bool IsFashionPosType(PBFashionShowData? fashion, EFashionPosType posType) => RowOf(fashion?.id)?.base_info?.fashion_pos == posType;

    /// <summary>The first entry made for this camp, else the last one that serves any camp.</summary>
    public static CfgFashionModelInfo? GetConfFashionModuelInfo(int fashionId, int occ, int gender, int camp)
    {
        if (RowOf(fashionId)?.client_info is not { } client)
            return null;

        CfgFashionModelInfo? fallback = null;
        foreach (var info in client.model_info)
        {
            if (!Fits(info, occ, gender))
                continue;
            if (info.camp == camp)
                return info;
            if (info.camp == FallbackCamp)
                fallback = info;
        }

        return fallback;
    }

    public static CfgModelSheet? GetModelInfo(PBFashionShowData? fashion, int occ, int gender, int camp) => fashion == null
        ? null
        : SheetCfgManager.GetInstance().GetSheetConfigByID<CfgModelSheet>(GetConfFashionModuelInfo(fashion.id, occ, gender, camp)?.model_id ?? 0);

    /// <param name="dynamicBone">The group of swinging bones that the mesh asks for; -1 when this device has them off for other players.</param>
    public static string GetMeshName(PBFashionShowData? fashion, int occ, int gender, int camp, out int dynamicBone, bool use_high)
    {
        dynamicBone = 0;
        if (GetModelInfo(fashion, occ, gender, camp) is not { } model)
            return "";

        dynamicBone = use_high || MotionBones.s_EnablePlayer ? model.enable_dynamic_bone : NoDynamicBones;
        return use_high && (int)SolenAdapterSetting.hard_ware_level < FirstLevelWithoutHighMeshes ? model.mesh : model.mesh_mid;
    }

    public static string GetMatName(PBFashionShowData? fashion, int occ, int gender, int camp, int matType)
        => GetModelInfo(fashion, occ, gender, camp)?.mat_infos.Find(material => material.type == matType)?.mat_name ?? "";

    /// <summary>The wearer's own dyes, else those of the table. A part that stays as it is has all three channels at -1.</summary>
    public static List<Color>? GetActorElementMatColor(PBFashionShowData? fashion, int occ, int gender)
    {
        if (fashion is { color.Count: > 0 })
            return fashion.color.ConvertAll(ColorOf);
        if (RowOf(fashion?.id)?.client_info == null)
            return null;

        var texts = FirstFitting(fashion, occ, gender)?.color ?? [];
        return [.. texts.Where(static text => !string.IsNullOrEmpty(text)).Select(ColorOf)];
    }

    public static int GetAttachFxID(PBFashionShowData? fashion, int occ, int gender) => FirstFitting(fashion, occ, gender)?.attach_fx_id ?? 0;

    public static int GetFashionLinkHeaddress(PBFashionShowData? fashion, int occ, int gender) => FirstFitting(fashion, occ, gender)?.link_headdress ?? 0;

    public static int GetFashionModelLinkHair(PBFashionShowData? fashion, int occ, int gender, int camp)
        => fashion == null ? 0 : GetConfFashionModuelInfo(fashion.id, occ, gender, camp)?.link_hair ?? 0;

    public static bool EnableBonePartScale(PBFashionShowData? fashion) => RowOf(fashion?.id)?.client_info?.enable_bone_part_scale ?? true;

    public static CfgFashionCoupleFx? GetFashionCoupleAfx(PBFashionShowData? fashion) => RowOf(fashion?.id)?.client_info?.couple_fx;

    /// <summary>Only an entry for exactly this occupation, gender and camp counts.</summary>
    public static CfgPlayerSpecFsm? GetCfgPlayerSpecFsm(PBFashionShowData? fashion, int occ, int gender, int camp)
        => RowOf(fashion?.id)?.client_info?.model_info.Find(info => info.occupation == occ && info.gender == gender && info.camp == camp)?.fsm;

    /// <summary>The clip that a figure plays in panels. The first dress or mecha heart among the fashions decides.</summary>
    public static string GetFashionUISceneDefaultAnim(List<PBFashionShowData>? fashions, int occ, int gender, int camp)
        => GetCfgPlayerSpecFsm(fashions?.Find(static fashion => IsTrunk(GetActorElementType(fashion))), occ, gender, camp)?.ui_scene_default_anim ?? "";

    public static PBFashionShowData? GetPbFashionView(int fashionId) => RowOf(fashionId)?.base_info == null ? null : new PBFashionShowData { id = fashionId };

    public static PBFashionShowData? GetPbFashionView(CfgDefFashionInfo? defFashion) => defFashion == null ? null : GetPbFashionView(defFashion.id);

    public static List<PBFashionShowData> GetDefaultFashions()
        => [.. (PlayerConfigManager.GetInstance().cfgDefFashions?.fashion ?? []).Select(GetPbFashionView).OfType<PBFashionShowData>()];

    /// <summary>The dress, or the heart that a mecha has in its place.</summary>
    public static bool IsTrunk(EActorElementType element) => element is EActorElementType.EActorElement_Body or EActorElementType.EActorElement_Heart;

    private static CfgFashionSheet? RowOf(int? fashionId)
        => fashionId is { } id ? SheetCfgManager.GetInstance().GetSheetConfigByID<CfgFashionSheet>(id) : null;

    private static bool Fits(CfgFashionModelInfo info, int occ, int gender)
        => (info.occupation == AnyOccupation || info.occupation == occ) && info.gender == gender;

    private static CfgFashionModelInfo? FirstFitting(PBFashionShowData? fashion, int occ, int gender)
    {
        if (RowOf(fashion?.id)?.client_info is not { } client)
            return null;

        foreach (var info in client.model_info)
        {
            if (Fits(info, occ, gender))
                return info;
        }

        return null;
    }

    private static Color ColorOf(PBFashionColor? dye) => dye is null or { r: Undyed } or { g: Undyed } or { b: Undyed }
        ? new Color(Undyed, Undyed, Undyed, 1)
        : ColorOf(new Vector3(dye.r, dye.g, dye.b));

    private static Color ColorOf(string text) => ColorOf(TypeParser.ParseVector3(text, out Vector3 channels) ? channels : Vector3.Zero);

    private static Color ColorOf(Vector3 channels) => new(channels.X / ChannelMax, channels.Y / ChannelMax, channels.Z / ChannelMax, 1);
}
