using Engine.Device;

namespace Client.Platform;

public static partial class DeviceInfo
{
    /// <summary>The model, the kind of network and the system in one text.</summary>
    public static string GetDeviceSystemInfo() => $"{DeviceFacts.Model}###{NetworkName()}###{DeviceFacts.OperatingSystem}";

    public static string GetDeviceIdentifier() => DeviceFacts.UniqueId;

    private static string NetworkName() => Network.Kind switch
    {
        NetworkKind.Local => "WIFI",
        NetworkKind.Carrier => "23G",
        _ => "None",
    };
}
