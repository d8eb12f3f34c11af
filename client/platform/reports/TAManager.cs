/*
 * Guards the analytics service and forwards accounts, user properties, super properties, tracking
 * status and clock calibration to it. Init starts the service and stores it in s_Service; until
 * then the ?. calls drop what they are given. An empty appId addresses the default instance, and a
 * token from TACreateLightInstance addresses a second one. OnReConnect and Clear both end in
 * TAClearAccount, which leaves s_Service in place.
 */
using System.Globalization;
using Properties = System.Collections.Generic.Dictionary<string, object?>;

namespace Client.Platform;

/// <summary>The client's only way to the analytics service. Until that is started nothing is sent and questions answer empty.</summary>
public sealed partial class TAManager : ComponentSingleton<TAManager>
{
    public const string TATimeFormat = "{0:yyyy-MM-dd HH:mm:ss.fff}";

    private const int TrackingStopped = 2;
    private const int TrackingNormal = 4;

    private static IAnalyticsService? s_Service;

    public static bool IsInit => s_Service != null;

    /// <summary>
    /// Takes effect once: after a successful start, later calls return at once and their arguments
    /// are ignored. Where the platform offers no service nothing is stored, so a later call may try
    /// again.
    /// </summary>
    public static void Init(string appId, string serverUrl, int modeCode)
    {
        if (IsInit || PlatformServices.Analytics is not { } service)
            return;
        service.Start(appId, serverUrl, modeCode, TimeZoneInfo.Local);
        service.TrackInstallAutomatically();
        // Stored only after Start and TrackInstallAutomatically have returned, so that a throw
        // leaves IsInit false and no event reaches a service that is half started.
        s_Service = service;
        // The place at the start is the base for RenewRolePosition, so role_pos is first set when
        // the player has moved on from it. Without a player the old value stays.
        position = PlayerPosition ?? position;
    }

    public override void OnReConnect() => Clear();

    public override void Clear() => TAClearAccount();

    public static void TASetAccount(string accountId) => s_Service?.Login(accountId, "");

    public static void TAClearAccount()
    {
        s_Service?.Logout();
        TAClearSuperProperties();
    }

    /// <summary>Opens an instance for a second account and answers its id.</summary>
    public static string TACreateLightInstance(string accountId)
    {
        string token = s_Service?.CreateLightInstance() ?? "";
        s_Service?.Login(accountId, token);
        return token;
    }

    public static void TAUserSet(Properties properties, string appId = "") => s_Service?.ChangeUser(EUserChange.Set, properties, appId);

    public static void TAUserSetOnce(Properties properties, string appId = "") => s_Service?.ChangeUser(EUserChange.SetOnce, properties, appId);

    public static void TAUserAdd(Properties properties, string appId = "") => s_Service?.ChangeUser(EUserChange.Add, properties, appId);

    public static void TAUserAppend(Properties properties, string appId = "") => s_Service?.ChangeUser(EUserChange.Append, properties, appId);

    public static void TAUserUnset(string propertyName, string appId = "") => s_Service?.UserUnset([propertyName], appId);

    public static void TAUserUnset(IReadOnlyList<string> propertyNames, string appId = "") => s_Service?.UserUnset(propertyNames, appId);

    public static void TAUserDelete(string appId = "") => s_Service?.UserDelete(appId);

    /// <summary>Sets properties that go with every event.</summary>
    public static void TASetSuperProperties(Properties superProperties, string appId = "") => s_Service?.SetSuperProperties(superProperties, appId);

    public static void TASetDynamicSuperProperties(Func<Properties> provider, string appId = "") => s_Service?.SetDynamicSuperProperties(provider, appId);

    public static void TAUnsetSuperProperty(string name, string appId = "") => s_Service?.UnsetSuperProperty(name, appId);

    public static void TAClearSuperProperties() => s_Service?.ClearSuperProperties();

    /// <summary>
    /// Null before Init, unlike the id queries below, which answer an empty string.
    /// </summary>
    public static Properties? TAGetSuperProperties(string appId = "") => s_Service?.GetSuperProperties(appId);

    public static string getDistinctId(string appId = "") => s_Service?.GetDistinctId(appId) ?? "";

    public static string TAGetDeviceId() => s_Service?.DeviceId ?? "";

    public static void TAEnableTracking(int status) => s_Service?.SetTrackStatus(status);

    public static void TAOutTracking() => TAEnableTracking(TrackingStopped);

    public static void TAInTracking() => TAEnableTracking(TrackingNormal);

    public static void TACalibrateTime(long serverTime) => s_Service?.CalibrateTime(serverTime);

    public static void TACalibrateTimeWithNTP(string url) => s_Service?.CalibrateTimeWithNtp(url);

    /// <summary>
    /// Whole seconds since the Unix epoch, in UTC, whereas GetTATime gives local time.
    /// </summary>
    public static int GetTimeStamp() => (int)DateTimeOffset.UtcNow.ToUnixTimeSeconds();

    /// <summary>
    /// The colon in the format stands for the culture's own time separator, so the invariant
    /// culture is needed to get the same layout on every device.
    /// </summary>
    public static string GetTATime() => string.Format(CultureInfo.InvariantCulture, TATimeFormat, DateTime.Now);

    /// <summary>Without daylight saving. A device that names no zone counts as UTC.</summary>
    public static int getUTCZoneOffsetSeconds() => (int)TimeZoneInfo.Local.BaseUtcOffset.TotalSeconds;
}
