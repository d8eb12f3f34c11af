/*
 * Offers static entry points for analytics, of which only GetTATime computes a result. The
 * reporting and account calls return without effect, and the two lists just hold what is assigned
 * to them.
 */
using System.Globalization;

namespace Client.Platform;

/// <summary>The client's way to the analytics service.</summary>
[Pending("platform")]
public sealed partial class TAManager : ComponentSingleton<TAManager>
{
    /// <summary>
    /// Null until a caller assigns it, so readers have to check.
    /// </summary>
    public static List<string>? realtimeReportPointNameList { get; set; }

    public static List<string>? realtimeReportPointContainNameList { get; set; }

    public static void Init(string appId, string serverUrl, int modeCode) { }

    public static void TATrackEvent(string eventName, Dictionary<string, object> properties, string appId = "") { }

    public static void TAFirstEvent(string eventName, Dictionary<string, object> properties, string appId = "") { }

    public static void TAClearAccount() { }

    public static void TAUserSetOnce(Dictionary<string, object> properties, string appId = "") { }

    public static void TASetSuperProperties(Dictionary<string, object> superProperties, string appId = "") { }

    public static void TAOutTracking() { }

    public static void TAInTracking() { }

    /// <summary>
    /// Local time of the device, with no zone in the text. The invariant culture keeps calendar and
    /// separators the same under any language setting; half a second past nine in the evening ends
    /// in 21:00:00.500.
    /// </summary>
    public static string GetTATime() => DateTime.Now.ToString("yyyy-MM-dd HH:mm:ss.fff", CultureInfo.InvariantCulture);

    public static void T7LoginTrail(string event_name, string param1, string param2, string param3) { }

    public static void T7BaseLog(string process) { }

    public static void T7BaseErrorLog(string process) { }

    public static void UpdateDevice() { }
}
