/*
 * Configures the crash reporter in OnInit and supplies the device facts that go with its reports.
 * The reporter comes from PlatformServices and may be absent, in which case nothing is configured.
 * MyLogCallbackExtrasHandler is handed over as a callback and runs later, for each report, so its
 * values describe the device at that moment.
 */
using Engine.Device;
using Engine.UI;

namespace Client.Platform;

/// <summary>Starts the crash reporter, early in the process, and tells it about the device with each report.</summary>
public sealed class BuglyManager : BaseSingle<BuglyManager>
{
    public static string Bugly_AppID => BuildSettings.CrashAppId;

    public override void OnInit()
    {
        // Set before the reporter is looked for, so it is true on a platform that has none as
        // well.
        isInited = true;
        if (PlatformServices.CrashReporter is not { } reporter)
            return;
        reporter.ConfigDebugMode(isOn: false);
        reporter.ConfigDefault(channel: null, version: null, user: null, delay: 0);
        reporter.ConfigAutoReport(LogLevel.Error, quitsAfterReport: false);
        reporter.Init(Bugly_AppID);
        reporter.EnableExceptionHandler();
        reporter.SetExtrasHandler(MyLogCallbackExtrasHandler);
    }

    public static Dictionary<string, string> MyLogCallbackExtrasHandler()
    {
        // This line and the one after the dictionary bracket the gathering: if reading a fact
        // throws, the reporter's log holds only the first.
        PlatformServices.CrashReporter?.PrintLog("extra handler", isInfo: false);
        var graphics = DeviceFacts.Graphics;
        // The screen size is cut to whole numbers: 1080.7 by 1920.2 gives 1080x1920.
        Dictionary<string, string> extras = new()
        {
            ["ScreenSolution"] = $"{(int)Canvases.ScreenSize.X}x{(int)Canvases.ScreenSize.Y}",
            ["deviceModel"] = DeviceFacts.Model,
            ["deviceName"] = DeviceFacts.Name,
            ["deviceType"] = DeviceFacts.Kind,
            ["deviceUId"] = DeviceFacts.UniqueId,
            ["gDId"] = $"{graphics.Id}",
            ["gDName"] = graphics.Name,
            ["gDVdr"] = graphics.Vendor,
            ["gDVer"] = graphics.Version,
            ["gDVdrID"] = $"{graphics.VendorId}",
            ["graphicsMemorySize"] = $"{graphics.Memory}",
            ["systemMemorySize"] = $"{DeviceFacts.Memory}",
            ["EmberVersion"] = Product.EngineVersion,
        };
        PlatformServices.CrashReporter?.PrintLog("Package extra data", isInfo: true);
        return extras;
    }
}
