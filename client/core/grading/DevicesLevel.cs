using Engine.Device;

namespace Client.Core;

/// <summary>The grade of the device that the client runs on, found once at the start.</summary>
public static class DevicesLevel
{
    private static EDeviceLevel mCurrentHardWareLevel = EDeviceLevel.Gao;

    /// <summary>Some devices of a grade have rows of their own in the settings, which this number chooses; 0 for all others.</summary>
    public static int s_speial_id;

    public static EDeviceLevel level => mCurrentHardWareLevel;

    public static void Init()
    {
        Calculate();
        Log.Info($"Calculate {DeviceFacts.Name} {DeviceFacts.Graphics.Name} {DeviceFacts.Model}");
    }

    public static void Calculate()
    {
        Log.Info($"Calculate memSize = {DeviceFacts.Memory}, freq = {DeviceFacts.ProcessorFrequency}, gMemSize = {DeviceFacts.Graphics.Memory}");
        CaculateAndroid();
    }

    public static void CaculateAndroid()
    {
        var plugin = PluginTool.instance;
        AndroidHardware.CalculateLevel(plugin.GetMobilePhoneMode(), plugin.GetMobileCPUInfo(), DeviceFacts.Graphics.Name, plugin.GetRomSpace(), out int found, out s_speial_id);
        mCurrentHardWareLevel = (EDeviceLevel)found;
    }
}
