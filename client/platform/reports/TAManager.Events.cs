/*
 * Turns game events into AnalyticsEvent records of the four kinds and passes them to s_Service,
 * which stays null until Init in the other part of the class. The plain overload with properties
 * first lets RenewRolePosition refresh the role_pos super property, and it alone catches
 * exceptions. TAFirstEvent and T7BaseErrorLog then compare a text with the two realtime lists and
 * flush on a match; the other tracking methods leave that check to their caller.
 */
using System.Numerics;
using Properties = System.Collections.Generic.Dictionary<string, object?>;

namespace Client.Platform;

// The kinds of events, and which of them can't wait for the next batch.
public sealed partial class TAManager
{
    // How far the player moves on an axis before the reported place is renewed.
    private const int pos_x_diff = 5;
    private const int pos_y_diff = 5;
    private const int pos_z_diff = 5;

    /// <summary>
    /// The place last reported, or the player's place at Init. One value serves all application
    /// ids, so a renewal for one id also restarts the measuring for the others.
    /// </summary>
    private static Vector3 position;

    /// <summary>Events of these names are sent at once.</summary>
    public static List<string>? realtimeReportPointNameList { get; set; }

    /// <summary>Events whose name contains one of these texts are sent at once too.</summary>
    public static List<string>? realtimeReportPointContainNameList { get; set; }

    private static Vector3? PlayerPosition => EntityManager.GetInstance().userEntity?.position;

    public static void TATrackEvent(string eventName, Properties properties, string appId = "")
    {
        if (s_Service == null)
            return;
        try
        {
            RenewRolePosition(appId);
            s_Service.Track(new(eventName, properties), appId);
        }
        catch (Exception exception)
        {
            Log.Error("track TA event Failed: " + exception.Message);
        }
    }

    public static void TATrackEvent(string eventName, string appId = "") => s_Service?.Track(new(eventName), appId);

    public static void TATrackEvent(string eventName, Properties properties, DateTime date, string appId = "")
        => s_Service?.Track(new(eventName, properties, Time: date), appId);

    public static void TAFirstEvent(string eventName, Properties properties, string appId = "")
    {
        s_Service?.Track(new(eventName, properties, EAnalyticsEventKind.First), appId);
        CheckTATrackEventRealtimeReport(eventName);
    }

    /// <summary>
    /// The account serves as the event's id, so the event counts once for each account instead of
    /// once for each device.
    /// </summary>
    public static void TAFirstEventByAccount(string eventName, string account, Properties properties, string appId = "")
        => s_Service?.Track(new(eventName, properties, EAnalyticsEventKind.First, account), appId);

    public static void TAUpdateEvent(string eventName, Properties properties, string update_id, string appId = "")
        => s_Service?.Track(new(eventName, properties, EAnalyticsEventKind.Updatable, update_id), appId);

    public static void TAOverWritableEvent(string eventName, Properties properties, string update_id, string appId = "")
        => s_Service?.Track(new(eventName, properties, EAnalyticsEventKind.Overwritable, update_id), appId);

    /// <summary>The event will tell how long ago this was.</summary>
    public static void TATimeEvent(string eventName, string appId = "") => s_Service?.TimeEvent(eventName, appId);

    /// <summary>
    /// With two strings the call picks the overload whose second parameter is appId, so the token
    /// selects the light instance.
    /// </summary>
    public static void TALightTrack(string eventName, string lightToken) => TATrackEvent(eventName, lightToken);

    public static void T7LoginTrail(string event_name, string param1, string param2, string param3)
        => TAFirstEvent(event_name, new() { ["login_param1"] = param1, ["login_param2"] = param2, ["login_param3"] = param3 });

    public static void T7BaseLog(string? process)
    {
        if (!string.IsNullOrEmpty(process))
            TATrackEvent("base_log", new Properties { ["base_log_process"] = process });
    }

    public static void T7BaseErrorLog(string? process)
    {
        if (string.IsNullOrEmpty(process))
            return;
        TATrackEvent("error_log", new Properties { ["lerror_log_process"] = process });
        CheckTATrackEventRealtimeReport(process);
    }

    public static void UpdateDevice() => TATrackEvent("device_Info", new Properties { ["device_model"] = s_Service?.DeviceModel });

    /// <summary>
    /// Null lists match nothing. Empty texts are skipped because every name contains them, which
    /// would make every checked event flush. Case counts: the text pay matches pay_done but not
    /// Pay_done.
    /// </summary>
    public static bool IsTATrackEventRealtimeReport(string? eventName)
        => !string.IsNullOrEmpty(eventName)
        && (realtimeReportPointNameList?.Contains(eventName) == true
            || realtimeReportPointContainNameList?.Exists(part => !string.IsNullOrEmpty(part) && eventName.Contains(part, StringComparison.Ordinal)) == true);

    public static void CheckTATrackEventRealtimeReport(string? eventName)
    {
        if (IsTATrackEventRealtimeReport(eventName))
            s_Service?.Flush();
    }

    /// <summary>
    /// Renews role_pos once the player is 5 or more away on at least one axis. From (10, 0, 10), a
    /// step to (14, 0, 14) changes nothing, while (15, 0, 10) reports 15,0,10.
    /// </summary>
    private static void RenewRolePosition(string appId)
    {
        if (PlayerPosition is not { } now || Vector3.Abs(now - position) is { X: < pos_x_diff, Y: < pos_y_diff, Z: < pos_z_diff })
            return;
        // The invariant culture keeps the decimal point apart from the commas between the axes.
        // The place is stored only afterwards, so if this call throws the next event tries again.
        TASetSuperProperties(new() { ["role_pos"] = FormattableString.Invariant($"{now.X},{now.Y},{now.Z}") }, appId);
        position = now;
    }
}
