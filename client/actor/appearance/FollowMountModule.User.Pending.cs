namespace Client.Actor;

// What the local player needs of it.
public partial class FollowMountModule
{
    [Pending("actor/appearance")] public void OnShowStateChange(bool usefake) { }
}
