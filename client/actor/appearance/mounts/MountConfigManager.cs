/*
 * Answers from a mount's sheet row, which each lookup fetches by id again; only the config with
 * the effect ids is kept here. A stage level picks a stage of the row, and that stage's client_id
 * picks the look from the same row. A missing row or stage ends in null or in walking, so
 * MountModule.BuildMount tests for null.
 */
namespace Client.Actor;

/// <summary>Looks up what a mount looks like and how it moves at each of its stages.</summary>
public sealed class MountConfigManager : SingletonBase<MountConfigManager>
{
    private CfgMountConfig? m_CfgMountConfig;

    /// <summary>
    /// A null result is not kept, so the next read asks again.
    /// </summary>
    public CfgMountConfig? cfgMountConfig => m_CfgMountConfig ??= XmlCfgManager.GetInstance().GetXmlConfigByName<CfgMountConfig>("mount_cfg");

    /// <summary>
    /// Of several stages with the same level the last counts, whereas the move type comes from the
    /// first. Without a match, id 0 is looked up.
    /// </summary>
    public CfgMountClientInfo? GetMountClientInfoByMountId(int mount_id, int stage_lv)
        => GetMountClientInfoByClientID(mount_id, RowOf(mount_id)?.stage.FindLast(stage => stage.stage_lv == stage_lv)?.client_id ?? 0);

    public CfgMountClientInfo? GetMountClientInfoByClientID(int mount_id, int client_id) => RowOf(mount_id)?.client_info_list.Find(info => info.id == client_id);

    /// <summary>An <see cref="EMountMoveType"/>; a mount that is not known walks.</summary>
    public int GetMountMoveTtpe(int mount_id, int stage_lv)
    {
        // A row without any client info counts as unknown, even if its stages name a move type.
        var stage = RowOf(mount_id) is { client_info_list.Count: > 0 } sheet ? GetMountMoveTtpe(sheet, stage_lv) : null;
        return (int)(stage?.move_type ?? EMountMoveType.EMountMove_Walk);
    }

    public CfgMountStage? GetMountMoveTtpe(CfgMountSheet? sheet, int stage_lv)
    {
        // With a null sheet the comparison is false, so the loop is skipped and null returned.
        for (int i = 0; i < sheet?.stage.Count; i++)
            if (sheet.stage[i].stage_lv == stage_lv)
                return sheet.stage[i];
        return null;
    }

    public CfgPetSheet? GetMountPet(int mount_id)
        => RowOf(mount_id)?.pet is { } pet ? SheetCfgManager.GetInstance().GetSheetConfigByID<CfgPetSheet>(pet.pet_id) : null;

    public int GetFollowMountAppearFxID() => cfgMountConfig?.appear_fx_id ?? 0;

    public int GetFollowMountDisappearFxID() => cfgMountConfig?.disappear_fx_id ?? 0;

    public string GetUISceneUserAnim(CfgMountClientInfo? clientInfo, int occ) => clientInfo?.ui_scene_user_ani ?? "";

    private static CfgMountSheet? RowOf(int mount_id) => SheetCfgManager.GetInstance().GetSheetConfigByID<CfgMountSheet>(mount_id);
}
