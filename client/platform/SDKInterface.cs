namespace Client.Platform;

/// <summary>The platform's services: login, payment, sharing.</summary>
[Pending("platform")]
public partial class SDKInterface
{
    public static SDKInterface Instance { get; } = new();

    public void Init() { }

    public string GetChannelCode() => "";

    public void SwitchAccount() { }
}
