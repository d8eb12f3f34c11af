using Engine.Device;

namespace Client.Platform;

/// <summary>Facts about the device.</summary>
[Pending("platform")]
public static partial class DeviceInfo
{
    public static string generation => DeviceFacts.Model;
}
