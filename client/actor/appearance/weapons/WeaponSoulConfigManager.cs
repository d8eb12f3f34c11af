namespace Client.Actor;

/// <summary>Looks up the effects of weapon souls.</summary>
public sealed class WeaponSoulConfigManager : SingletonBase<WeaponSoulConfigManager>
{
    /// <summary>The effect set, or 0. Only the first entry of an occupation counts.</summary>
    public int GetWeaponSoulFxList(int occ, int weaponSoulId, int camp, int specId)
        => SheetCfgManager.GetInstance().GetSheetConfigByID<CfgWeaponSoulSheet>(weaponSoulId)?.fx_occ
            .Find(entry => entry.occ == occ && entry.spec.Count > 0)?.spec
            .Find(spec => spec.id == specId && spec.camp == camp)?.afx_id ?? 0;
}
