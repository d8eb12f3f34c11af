/*
 * Answers script questions about the device and screen, and hands settings and photo requests to
 * the classes that deal with them. The answers are read at the time of the call and not cached
 * here. Where a monitor, scaler or configuration row is missing, the methods fall back on the
 * constants below, on the plain screen size, or on modest defaults. Several methods replace a null
 * text by an empty one before passing it on.
 */
using Engine.Device;
using Engine.Rendering;
using Engine.Window;

namespace Client.Script;

// Information about the device and its screen, and performance settings.
public sealed partial class CallHostFromLua
{
    private const int DesignWidth = 1920;
    private const int DesignHeight = 1080;
    /// <summary>
    /// Reported by GetAverageFrame when no measured value is used.
    /// </summary>
    private const int AssumedFrameRate = 30;
    private const int DefaultResolutionLevel = 3;

    public static void GetDeviceIdentifier(out string deviceIdentifier) => deviceIdentifier = DeviceInfo.GetDeviceIdentifier();

    public static void GetDeviceSystemInfo(out string deviceSystemInfo) => deviceSystemInfo = DeviceInfo.GetDeviceSystemInfo();

    public static void GetMobilePhoneMode(out string phoneMode) => phoneMode = PluginTool.instance.GetMobilePhoneMode();

    public static bool IsServiceRunning(string? packageName, bool is_equals) => PluginTool.instance.IsServiceRunning(packageName ?? "", is_equals);

    public static int GetNetState() => PluginTool.instance.GetNetState();

    public static float GetBatteryValue() => Math.Clamp(Battery.Level, 0, 1);

    /// <summary>
    /// Only the Charging state counts; any other state gives false.
    /// </summary>
    public static bool GetBatteryStatus() => Battery.State == BatteryState.Charging;

    public static void TriggerDefaultVibrate() => Vibration.Once();

    /// <summary>
    /// Prefers the source size stored in the scaler and uses the current screen size only when
    /// there is no scaler. GetScreenResolution always gives the latter.
    /// </summary>
    public static void GetScreenSize(out int width, out int height)
        => (width, height) = AutoUIScale.instance.OrNull() is { } scaler ? (scaler.src_screen_width, scaler.src_screen_height) : AutoUIScale.Screen;

    public static void GetScreenResolution(out int width, out int height) => (width, height) = AutoUIScale.Screen;

    /// <summary>The designed size of the interface, made wider or higher so that it has the proportions of the screen.</summary>
    public static void GetScreenRealSize(out int width, out int height)
    {
        var screen = AutoUIScale.Screen;
        // One side keeps its designed size and the other grows. A screen of 2400x1080 gives
        // 2400x1080, because the height would come to 864 and is raised to 1080; a screen of
        // 1024x768 gives 1920x1440. Multiplying before the whole-number division keeps the
        // proportions, and the lower limit of 1 prevents a division by zero, so an empty screen
        // gives 1920x1080.
        width = Math.Max(DesignWidth, DesignHeight * screen.Width / Math.Max(screen.Height, 1));
        height = Math.Max(DesignHeight, DesignWidth * screen.Height / Math.Max(screen.Width, 1));
    }

    public static float GetScreenRate() => AutoUIScale.s_UIScreenScale;

    public static void GetScreenOrientation(out int orientation) => orientation = (int)Display.Orientation;

    /// <summary>
    /// Each entry has the form "1920x1080".
    /// </summary>
    public static void GetAllScreenResolutions(out string[] resolutions)
        => resolutions = Array.ConvertAll(Display.Resolutions(), size => $"{size.Width}x{size.Height}");

    /// <summary>
    /// Always answers 0 for both values.
    /// </summary>
    public static void IsOpenEditorLiuHaiPing(out int openLiuHaiPing, out int orientation) => (openLiuHaiPing, orientation) = (0, 0);

    public static void SetLiuHaiPingOffset(int offset) => ScreenAdapterManager.GetInstance().SetLiuHaiPingInfo(offset);

    public static void QuadrateSetAdapterScaler(float scale, int width, int width_offset) => AutoUIScale.SetAdapterScaler(scale, width, width_offset);

    public static void GetGraphicDefaultParams(int g_level, out int fx_lvl, out bool enable_anti, out bool outline_anti, out bool motion,
        out bool bloom, out bool depth, out float resolution_level, out float resolution_level_login, out int color_g, out bool outline)
    {
        // The row, its basic part and its fx part may each be missing. Then the effect level is 1,
        // the resolution level 3, the colour setting 0, and the switches are off.
        var row = AdapterConfigManager.GetInstance().GetAdapterGrapic(g_level, DevicesLevel.s_speial_id);
        var basic = row?.basic;
        fx_lvl = row?.fx?.fx_level ?? 1;
        enable_anti = basic?.enable_anti ?? false;
        outline_anti = basic?.outline_anti ?? false;
        motion = basic?.motion_blur ?? false;
        bloom = basic?.enable_bloom ?? false;
        depth = basic?.enable_depth ?? false;
        resolution_level = basic?.resolution_level ?? DefaultResolutionLevel;
        // A login level below 1 counts as not set, and the normal level is used: 2 with a login
        // level of 0 gives 2 for both. For this, resolution_level must be assigned first.
        resolution_level_login = basic is { resolution_level_login: >= 1 } ? basic.resolution_level_login : resolution_level;
        color_g = basic?.default_color_g ?? 0;
        outline = basic?.enable_outline ?? false;
    }

    public static void ChangeAsyncUpload(int asyncUploadBufferSize, int asyncUploadTimeSlice)
        => QualitySettings.Uploads = (asyncUploadBufferSize, asyncUploadTimeSlice);

    public static void AddFrameEventInfo(int frame, string? key) => PerformanceMonitor.instance?.AddEventInfo(frame, key ?? "");

    /// <summary>
    /// Without a monitor the values are dropped, not kept for later, so this has to be called once
    /// the monitor exists.
    /// </summary>
    public static void InitFrameParam(int low_threshold, int smooth_threshold, int step_length, int silently_count, int recover_count, bool enable_lowcheck)
        => PerformanceMonitor.instance?.InitParams(low_threshold, smooth_threshold, step_length, silently_count, recover_count, enable_lowcheck);

    /// <summary>
    /// During power saving the measured average is not used, even if there is a monitor; scripts
    /// get 30 instead.
    /// </summary>
    public static int GetAverageFrame()
        => !PowerSaving.IsPowerSaving && PerformanceMonitor.instance is { } monitor ? monitor.TotalAverageFrame : AssumedFrameRate;

    public static void EnterPowerSaving(bool enter)
    {
        if (enter)
            PowerSaving.GetInstance().EnterPowerSaving();
        else
            PowerSaving.GetInstance().LeavePowerSaving();
    }

    public static void CustomHeadTakePhoto() => SDKInterface.Instance.TakePhoto();

    public static void CustomHeadPickFromAlbum() => SDKInterface.Instance.PickFromAlbum();

    public static void CopyUserCustomHead(int role_id, string? portrait_id) => CustomHeadManager.GetInstance().CopyUserCustomHead(role_id, portrait_id ?? "");

    public static void DeleteCustomHead() => CustomHeadManager.GetInstance().DeleteObject();

    public static void SetQCloudServerKey(string? app_id, string? region_enum, string? bucket_name, string? secret_id, string? secret_key)
        => CloudStorageTransfer.Instance.InitCosXml(app_id ?? "", region_enum ?? "", bucket_name ?? "", secret_id ?? "", secret_key ?? "");
}
