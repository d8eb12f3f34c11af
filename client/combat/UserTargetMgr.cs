namespace Client.Combat;

/// <summary>Knows the player's targets.</summary>
[Pending("combat")]
public sealed partial class UserTargetMgr : Singleton<UserTargetMgr>
{
    public void SetFriendTarget(int id) { }
    public void SetTargetForUserEntity(int entityId) { }
    public void ClearFightBackPlayer(int clear_code, bool cd_cooling) { }
}
