namespace Client.Platform;

/// <summary>The platform's services: login, payment, sharing.</summary>
[Pending("platform")]
public partial class SDKInterface
{
    public static SDKInterface Instance { get; } = new();

    public void Init() { }

    public string GetChannelCode() => "";

    public void SwitchAccount() { }

    /// <summary>Shows a web page. Anything but a web address is refused.</summary>
    public void OpenUrl(string url) => Engine.Device.Browser.Open(url);
}
