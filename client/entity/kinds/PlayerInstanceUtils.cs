/*
 * Answers both requests for a player's model with null, so callers must cope with having no
 * instance.
 */
namespace Client.Entity;

/// <summary>Builds the models of players.</summary>
[Pending("entity/kinds")]
public static partial class PlayerInstanceUtils
{
    public static CharacterInstance? CreateInstance(int weaponId, int occ, int gender, List<int>? fashions, PlayerInstanceOtherData? other_data) => null;

    /// <summary>
    /// The list passed as miniResList is left untouched: nothing is added, and null stays null.
    /// </summary>
    public static CharacterInstance? CreateInstance(int weaponId, int occ, int gender, int camp, List<PBProto.PBFashionShowData>? fashions,
        PlayerInstanceOtherData? other_data, ref List<string>? miniResList) => null;

    public static void ChangeInstanceElementRes(CharacterInstance? instance, int occ, int gender, int camp, PBProto.PBFashionShowData? fashion,
        ref List<string>? miniResList, bool user_high, int layer)
    { }
}
