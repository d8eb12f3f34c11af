using Engine.Device;

namespace Client.Platform;

/// <summary>Asks the platform's plug-ins about the device.</summary>
[Pending("platform")]
public sealed partial class PluginTool
{
    public static PluginTool instance { get; } = new();

    public string GetMobilePhoneMode() => DeviceFacts.Model;

    public string GetMobileCPUInfo() => DeviceFacts.Processor;

    /// <summary>Memory in MiB.</summary>
    public int GetRomSpace() => DeviceFacts.Memory;
}
