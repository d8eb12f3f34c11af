/*
 * Shares the local player's target ids through one singleton; the automatic fight looks mTargetId
 * up afresh, so a changed id counts from its next update.
 */
namespace Client.Combat;

/// <summary>The local player's targets.</summary>
[Pending("combat")]
public sealed partial class UserTargetMgr : Singleton<UserTargetMgr>
{
    public int mTargetId;
    public int mFriendTargetId;
    public int m_LookTargetId;

    public void SetTargetForUserEntity(int entityId) { }

    public void SetFriendTarget(int id) { }

    public void OnEntityDie(int targetID) { }

    public void ClearFightBackPlayer(int clear_code, bool cd_cooling) { }

    public float GetTargetDistance() => 10000;
}
