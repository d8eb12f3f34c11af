namespace Client.UI;

/// <summary>Puts wings, part dresses and headdresses on the models of the role scene and of showcases.</summary>
[Pending("actor/appearance")]
internal static class RoleAdornments
{
    public static void AddPartDress(CharacterInstance model, int id, int gender, int layer, ref List<string>? miniResList) { }

    public static void AddWing(CharacterInstance model, int id, int gender, int layer, bool appears, ref List<string>? miniResList) { }

    public static CharacterInstance? AddHeaddress(CharacterInstance model, int id, int occu) => null;

    public static void AddWeaponSoul(CharacterInstance model, int occu, int weaponSoul, int camp) { }
}
