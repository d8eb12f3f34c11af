/*
 * Completes a panel's row from a shared style sheet, so that the row only has to state what
 * differs. Load calls ApplyPanelInfoStyleSheet for each row before it stores the row under its
 * name. Each field then passes through Fill, which changes the row in place and leaves the sheet
 * as it is.
 */
namespace Client.UI;

public sealed partial class UIPanelConfigManager
{
    /// <summary>
    /// Sets the fields that have default values in a row from the named style sheet. False if there is no such sheet. A row can't keep a default
    /// value on purpose, because that counts as not set.
    /// </summary>
    public static bool ApplyPanelInfoStyleSheet(List<CfgUIPanelInfo>? stylesheetList, string sheetName, CfgUIPanelInfo row)
    {
        // If several sheets have the same name, the first is used.
        if (string.IsNullOrEmpty(sheetName) || stylesheetList?.Find(sheet => sheet.style_sheet_name == sheetName) is not { } sheet)
            return false;

        Fill(ref row.staticUI, sheet.staticUI);
        Fill(ref row.layer, sheet.layer);
        // True counts as not set here, so only a false in the sheet has an effect: row true and
        // sheet false gives false, but a false in the row stays.
        Fill(ref row.enable_exclusion, sheet.enable_exclusion, true);
        Fill(ref row.showMain, sheet.showMain);
        Fill(ref row.canBackspace, sheet.canBackspace);
        Fill(ref row.open_audio, sheet.open_audio);
        Fill(ref row.bg_music_id, sheet.bg_music_id);
        Fill(ref row.dont_close_by_other, sheet.dont_close_by_other);
        Fill(ref row.destroy_type, sheet.destroy_type);
        Fill(ref row.remove_type, sheet.remove_type);
        Fill(ref row.xp_use, sheet.xp_use);
        Fill(ref row.change_scene_close, sheet.change_scene_close, true);
        Fill(ref row.ui_scene_bg, sheet.ui_scene_bg, "");
        Fill(ref row.is_fullScreen, sheet.is_fullScreen);
        Fill(ref row.task_track, sheet.task_track, true);
        Fill(ref row.allow_disblae, sheet.allow_disblae);
        Fill(ref row.depth_offset, sheet.depth_offset);
        Fill(ref row.adapter_liuhaiping, sheet.adapter_liuhaiping);
        Fill(ref row.first_open_audio, sheet.first_open_audio);
        Fill(ref row.sub_Main, sheet.sub_Main);
        Fill(ref row.exclusion_id, sheet.exclusion_id);
        Fill(ref row.waitLoadUIScene, sheet.waitLoadUIScene, true);
        Fill(ref row.enable_unload, sheet.enable_unload);
        Fill(ref row.show_transition, sheet.show_transition);
        Fill(ref row.mainCanvasShow, sheet.mainCanvasShow);
        Fill(ref row.active_notify, sheet.active_notify);
        Fill(ref row.pad_border, sheet.pad_border);
        return true;
    }

    /// <summary>
    /// The value must not be null, because Equals is called on it. A field whose default isn't
    /// default(T) has to pass that default as unset, otherwise its untouched value would count as
    /// set.
    /// </summary>
    private static void Fill<T>(ref T value, T fromSheet, T unset = default!) where T : IEquatable<T>
    {
        if (value.Equals(unset))
            value = fromSheet;
    }
}
