using System.Globalization;
using Engine.Device;

namespace Client.Platform;

// Facts about the device.
public sealed partial class PluginTool
{
    private const int BytesPerMegabyte = 1 << 20;

    public string GetMobileCPUInfo()
        => obj_Activity.Call<string?>("GetCpuInfo") is { Length: > 0 } info ? info : r5_Obj_Activity.Call<string?>("GetCpuInfo") ?? "";

    public string GetMobilePhoneMode() => r5_Obj_Activity.Call<string?>("GetMobilePhoneMode") ?? "";

    public string GetBundleId() => obj_Activity.Call<string>("GetBundleId");

    public string GetBundleVersion() => obj_Activity.Call<string>("GetBundleVersion");

    public int GetBundleVersionCode() => Guard(() => obj_Activity.Call<int>("GetBundleVersionCode"), null, 0);

    public string GetSDCardPath() => obj_Activity.Call<string>("GetSDCardPath");

    public string GetSysPath() => obj_Activity.Call<string>("GetSysPath");

    public long GetSDFreeSize()
        => Guard(() => obj_Activity.Call<string?>("GetSDCardPath") is { Length: > 0 } card ? obj_Activity.Call<long>("GetSDFreeSize", card) : 0, LogUnknownSpace, 0L);

    public long GetFreeSize() => Guard(() => obj_Activity.Call<long>("GetFreeSize"), LogUnknownSpace, 0L);

    /// <summary>Free bytes where installed data goes. Below 1 when unknown.</summary>
    public long GetInstallAssetsSDCardSize() => obj_Activity.Call<long>("GetInstallAssetsSDCardSize");

    public int GetNetState() => Guard(() => obj_Activity.Call<int>("GetNetState"), LogError, -1);

    public string GetAvailMemory() => obj_Activity.Call<string>("GetAvailMemory");

    public string GetTotalMemory() => obj_Activity.Call<string>("GetTotalMemory");

    public string GetAllMemoryInfo() => obj_Activity.Call<string>("GetMemInfo");

    /// <summary>The device's size in MiB, by which it is graded.</summary>
    public int GetRomSpace() => Math.Max((int)(r5_Obj_Activity.Call<long>("GetRomSpace") / BytesPerMegabyte), DeviceFacts.Memory);

    public string GetMobileCPUTemp() => r5_Obj_Activity.Call<string?>("GetCpuTemp") ?? "";

    public float GetMobileCPUTempNum()
        => float.TryParse(GetMobileCPUTemp(), NumberStyles.Float, CultureInfo.InvariantCulture, out float degrees) ? degrees : 0;

    private static void LogUnknownSpace(PlatformException exception) => Log.Info($"exception==={exception.Message}");
}
