namespace Client.Actor;

// What the local player needs of it.
public partial class WeaponSoulModule
{
    [Pending("actor/appearance")] public int weaponSoulId => 0;
    [Pending("actor/appearance")] public void ChangeWeaponSoul(int id, bool force) { }
}
