namespace Client.Actor;

/// <summary>The effect of a weapon's soul, by occupation, camp and specialisation.</summary>
public sealed class WeaponSoulModule(CharacterEntity owner) : WeaponAuraModule(owner)
{
    private int m_WeaponSoulId;

    public int weaponSoulId => m_WeaponSoulId;

    /// <param name="changeSpec">The effect is chosen anew also for the same soul.</param>
    public void ChangeWeaponSoul(int id, bool changeSpec = false)
    {
        if (id == m_WeaponSoulId && !changeSpec)
            return;
        m_WeaponSoulId = id;
        ShowOnWeapon(id > 0 ? WeaponSoulConfigManager.GetInstance().GetWeaponSoulFxList(occupation, id, camp, role?.spec_id ?? 0) : 0);
    }

    public override void Clear()
    {
        base.Clear();
        m_WeaponSoulId = 0;
    }
}
