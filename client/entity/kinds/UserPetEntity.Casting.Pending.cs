/*
 * Holds follow distances, flags and a skill list that other code fills; the distances start at 0,
 * while m_MoveSuccess starts true.
 */
namespace Client.Entity;

// What casting and the automatic fight need of it.
public partial class UserPetEntity
{
    [Pending("entity/kinds")] public float m_MaxFollowDis, m_MinFollowDis, m_ForceFollowDis, m_FightForceFollowDis, m_BornLock;
    [Pending("entity/kinds")] public bool m_MoveSuccess = true, m_UpdateRotation;
    /// <summary>
    /// Never null and never replaced; change its contents in place.
    /// </summary>
    [Pending("entity/kinds")] public readonly List<int> m_NormalSkillSequence = [];
    [Pending("entity/kinds")] public int GetAttackTargetID() => -1;
    [Pending("entity/kinds")] public void ForceActionMoveTo() { }
}
