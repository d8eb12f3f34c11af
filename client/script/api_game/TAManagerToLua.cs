/*
 * Forwards analytics calls from scripts to TAManager, replacing most null strings with empty ones.
 * TAReport is the buffered way in: it queues a report and, once open_data_report is set, sends the
 * whole queue through TATrackEvent. The tracking methods that take properties build their map with
 * PropertiesOf and send nothing when it returns null. The only state kept here is the static
 * queue.
 */
using Engine.Scripting;

namespace Client.Script;

/// <summary>
/// The script interface to analytics. Properties are passed as an array of keys and an array of values, each value being a JSON text. All methods are
/// static; an instance only exists because scripts may hold one.
/// </summary>
[ScriptClass("TAManagerToLua")]
public sealed partial class TAManagerToLua : Singleton<TAManagerToLua>
{
    /// <summary>
    /// GetTAOpen returns one of these two numbers, so scripts that compare its result depend on the
    /// exact values.
    /// </summary>
    private const int Open = -1;
    private const int Closed = 65535;

    /// <summary>
    /// Holds the script's arrays themselves and not copies, so they must stay unchanged until the
    /// report is sent.
    /// </summary>
    private sealed record TA_WaitReportInfo(string action, string[]? key, object[]? value);

    /// <summary>
    /// Setting open_data_report doesn't empty this by itself; the reports wait for the next
    /// TAReport call with an action.
    /// </summary>
    private static readonly List<TA_WaitReportInfo> sReportWaiting = [];

    /// <summary>Reports are collected until the channel allows reporting, and are then sent in order.</summary>
    public static void TAReport(string? action, string[]? key, object[]? value)
    {
        if (string.IsNullOrEmpty(action))
            return;
        // The new report is queued even when reporting is allowed, so that it goes out after the
        // older ones.
        sReportWaiting.Add(new(action, key, value));
        if (!ChannelSetting.open_data_report)
            return;
        // Each report still passes the checks in TATrackEvent, which depend on
        // open_all_data_report and not on the flag tested above.
        foreach (var report in sReportWaiting)
            TATrackEvent(report.action, report.key, report.value);
        sReportWaiting.Clear();
    }

    public static void TATrackEvent(string? eventName, string[]? key, object[]? value)
    {
        // The event name goes to PropertiesOf only as the label for its warning when the arrays
        // differ in length.
        if (ChannelSetting.open_all_data_report && PropertiesOf(eventName, key, value) is { } map)
            TAManager.TATrackEvent(eventName ?? "", map);
    }

    public static void TATrackFirstEvent(string? eventName, string[]? key, object[]? value)
    {
        if (ChannelSetting.open_all_data_report && PropertiesOf(eventName, key, value) is { } map)
            TAManager.TAFirstEvent(eventName ?? "", map);
    }

    public static void TATrackFirstEventByAccount(string? eventName, string? account, string[]? key, object[]? value)
    {
        // Doesn't look at open_all_data_report, so only PropertiesOf can hold the event back: when
        // the service isn't started or the array lengths differ.
        if (PropertiesOf(eventName, key, value) is { } map)
            TAManager.TAFirstEventByAccount(eventName ?? "", account ?? "", map);
    }

    public static void TATrackUpdateEvent(string? eventName, string? update_id, string[]? key, object[]? value)
    {
        // The map comes before the update id here, the reverse of this method's own parameter
        // order.
        if (PropertiesOf(eventName, key, value) is { } map)
            TAManager.TAUpdateEvent(eventName ?? "", map, update_id ?? "");
    }

    public static void TATrackOverWriteEvent(string? eventName, string? update_id, string[]? key, object[]? value)
    {
        if (PropertiesOf(eventName, key, value) is { } map)
            TAManager.TAOverWritableEvent(eventName ?? "", map, update_id ?? "");
    }

    /// <summary>
    /// Sends an event without properties. It skips PropertiesOf, and with it the test of IsInit, so
    /// the call reaches TAManager in any case.
    /// </summary>
    public static void TATrackEventNo(string? eventName) => TAManager.TATrackEvent(eventName ?? "");

    public static void TATimeEvent(string? eventName) => TAManager.TATimeEvent(eventName ?? "");

    public static void TALightTrack(string? eventName, string? lightToken) => TAManager.TALightTrack(eventName ?? "", lightToken ?? "");

    /// <summary>
    /// A null message is passed on as null, while the event methods replace null strings with empty
    /// ones.
    /// </summary>
    public static void CheckTATrackEventRealtimeReport(string? message) => TAManager.CheckTATrackEventRealtimeReport(message);

    public static void TAStartupLog(string? message, bool report_back, bool report_third) => StartupLogUtil.Log(message ?? "", report_back, report_third);

    /// <summary>
    /// Reports only whether TAManager is initialised. The channel's reporting flags don't affect
    /// it, so events can still be held back when this returns Open.
    /// </summary>
    public static int GetTAOpen() => TAManager.IsInit ? Open : Closed;

    public static void TAEnableTracking(int status) => TAManager.TAEnableTracking(status);

    public static void TAOutTracking() => TAManager.TAOutTracking();

    public static void TAInTracking() => TAManager.TAInTracking();

    public static string TAGetDeviceId() => TAManager.TAGetDeviceId();

    public static string GetDistinctId() => TAManager.getDistinctId();

    public static void TAUpdateDeviceInfo() => TAManager.UpdateDevice();

    public static void TACalibrateTime(long serverTime) => TAManager.TACalibrateTime(serverTime);

    public static void TACalibrateTimeWithNTP(string? url) => TAManager.TACalibrateTimeWithNTP(url ?? "");

    public static int getUTCZoneOffsetSeconds() => TAManager.getUTCZoneOffsetSeconds();
}
