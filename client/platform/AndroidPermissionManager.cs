namespace Client.Platform;

/// <summary>Asks for permissions.</summary>
[Pending("platform")]
public sealed partial class AndroidPermissionManager : Singleton<AndroidPermissionManager>
{
    protected override void OnInit() { }

    public override void OnUpdate(float deltaTime) { }

    public override void OnReConnect() { }

    public override void Clear() { }

    public void RequestAndroidNotificationPermission() { }
}
