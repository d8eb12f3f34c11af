/*
 * Holds the local player's picked target and search limits; its checks are fixed, so picking is
 * allowed and no entity counts as another's.
 */
namespace Client.Combat;

// What the local player needs of it.
public partial class UserTargetMgr
{
    [Pending("combat")] public int mPickTargetId;
    [Pending("combat")] public bool mIgnoreOtherOwnerShip;
    [Pending("combat")] public readonly SearchNPCUnion mTaskNPCUnion = new();
    [Pending("combat")] public bool IsCanPickTarget => true;
    [Pending("combat")] public bool CheckIsOtherOwnerShip(BaseEntity entity) => false;
    /// <summary>
    /// Returns null even when a list is passed in.
    /// </summary>
    [Pending("combat")] public List<int>? GetTargetEntityList(List<int>? ids) => null;
}
