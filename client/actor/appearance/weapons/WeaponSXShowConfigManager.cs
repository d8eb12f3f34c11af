namespace Client.Actor;

/// <summary>Looks up the effects of the gems in weapons.</summary>
public sealed class WeaponSXShowConfigManager : SingletonBase<WeaponSXShowConfigManager>
{
    /// <summary>The effect set, or 0. All entries of an occupation count.</summary>
    public int GetWeaponSXFx(int sxShowId, int occ, int camp)
        => SheetCfgManager.GetInstance().GetSheetConfigByID<CfgShuXingGemShowSheet>(sxShowId)?.fx_occ
            .Where(entry => entry.occu == occ)
            .SelectMany(static entry => entry.camp)
            .FirstOrDefault(entry => entry.camp == camp)?.afx_id ?? 0;
}
