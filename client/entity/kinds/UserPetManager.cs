namespace Client.Entity;

/// <summary>Knows the local player's pets.</summary>
[Pending("entity/kinds")]
public sealed partial class UserPetManager : Singleton<UserPetManager>
{
    public int m_UserPetEntityID;
    public int m_UserMountPetEntityID;
}
