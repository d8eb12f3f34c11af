namespace Client.Entity;

/// <summary>Builds the models of players.</summary>
[Pending("entity/kinds")]
public static partial class PlayerInstanceUtils
{
    public static CharacterInstance? CreateInstance(int weaponId, int occ, int gender, List<int>? fashions, PlayerInstanceOtherData? other_data) => null;
}
