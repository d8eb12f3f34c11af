/*
 * Answers whether the resources for mounts, head dresses, fabao, wings and part dresses pass. Each
 * check returns true and leaves its ref arguments alone, so the row and the list of missing names
 * stay as the caller passed them, and a null one is still null after a true result.
 */
namespace Client.Entity;

// What the appearance modules need of it.
public sealed partial class EntityResCheckManager
{
    [Pending("entity")]
    public static bool CheckMountRes(bool isReplace, ref CfgMountClientInfo? clientInfo, SimpleCharacterResInfo resInfo, ref List<string>? missing) => true;

    [Pending("entity")]
    public static bool CheckFollowMountRes(bool isReplace, ref CfgMountClientInfo? clientInfo, SimpleCharacterResInfo resInfo, ref List<string>? missing) => true;

    [Pending("entity")]
    public static bool CheckHeadDressRes(bool isReplace, ref CfgHeaddressSheet? row, SimpleCharacterResInfo resInfo, ref List<string>? missing, string prefab) => true;

    [Pending("entity")]
    public static bool CheckFabaoRes(bool isReplace, ref CfgQiBaoSkinSheet? row, SimpleCharacterResInfo resInfo, ref List<string>? missing) => true;

    /// <summary>
    /// The caller must set scale beforehand, as ref demands: 1 passed in is still 1 afterwards.
    /// </summary>
    [Pending("entity")]
    public static bool CheckWingRes(bool isReplace, ref CfgWingSheet? row, SimpleCharacterResInfo resInfo, ref List<string>? missing, int gender,
        ref float scale) => true;

    [Pending("entity")]
    public static bool CheckPartDressRes(bool isReplace, ref CfgPartDressSheet? row, SimpleCharacterResInfo resInfo, ref List<string>? missing, int gender,
        ref float scale) => true;
}
