using Engine.Device;
using Engine.Window;

namespace Client.Platform;

/// <summary>The texts that describe the device in requests and reports.</summary>
public static class DeviceInfo
{
    private const int IPv4 = 2;

    public static string operatingSystem => DeviceFacts.OperatingSystem;

    public static string deviceModel => DeviceFacts.Model;

    public static string generation => DeviceFacts.Model;

    public static string resolution => $"{GameWindow.Current?.Width ?? Display.Width}_{GameWindow.Current?.Height ?? Display.Height}";

    public static int internetReachability => (int)Network.Kind;

    public static string networkInfo => Network.Kind switch
    {
        NetworkKind.Local => "WIFI",
        NetworkKind.Carrier => "23G",
        _ => "None",
    };

    public static string GetDeviceIdentifier() => DeviceFacts.UniqueId;

    /// <summary>The model, the kind of network and the system in one text.</summary>
    public static string GetDeviceSystemInfo() => $"{deviceModel}###{networkInfo}###{operatingSystem}";

    public static void GetIPType(string serverIP, string serverPorts, out string newServerIP, out int ipType) => (newServerIP, ipType) = (serverIP, IPv4);
}
