/*
 * Turns analytics calls into lines of a local report file. Super properties, dynamic providers and
 * start times are kept per app id, with the empty string as an id of its own. Track merges them
 * into the event it writes, so whatever is set or timed before an event shows up in it. A stopped
 * status holds back Track alone; the other calls go on changing state and writing lines.
 */
using Engine.Device;
using Properties = System.Collections.Generic.Dictionary<string, object?>;

namespace Client.Platform.Desktop;

/// <summary>Stands for the analytics service: writes each call into "analytics.log" in the cache. Nothing leaves the machine.</summary>
public sealed class AnalyticsSink : IAnalyticsService
{
    private const int Stopped = 2;

    private readonly Dictionary<string, Properties> m_SuperProperties = [];
    private readonly Dictionary<string, Func<Properties>> m_Providers = [];
    /// <summary>
    /// Start times wait here under app and event name until a tracked event of the same pair takes
    /// them out.
    /// </summary>
    private readonly Dictionary<(string App, string Name), double> m_TimedSince = [];
    private int m_LightInstances;
    private bool m_IsStopped;

    public ReportFile Lines { get; } = new("analytics.log");

    public string DeviceId => DeviceFacts.UniqueId;

    public string DeviceModel => DeviceFacts.Model;

    public void Start(string appId, string serverUrl, int modeCode, TimeZoneInfo zone) => Lines.Write($"start in mode {modeCode}");

    public void TrackInstallAutomatically() => Lines.Write("watch for the installation");

    public void SetTrackStatus(int status)
    {
        m_IsStopped = status == Stopped;
        Lines.Write($"status {status}");
    }

    public void CalibrateTime(long serverTime) => Lines.Write($"calibrate {serverTime}");

    public void CalibrateTimeWithNtp(string url) => Lines.Write($"calibrate {url}");

    public void Track(AnalyticsEvent analyticsEvent, string appId)
    {
        // Returning before the merge leaves a running timer in place, so an event tracked after a
        // restart still gets its duration, counted from the original start.
        if (m_IsStopped)
            return;
        Properties all = [];
        // Later sources overwrite earlier ones: super properties, then the provider's, then the
        // event's own. With level 1 as super property and level 2 in the event, 2 is written. An
        // app without a provider adds nothing.
        foreach (var source in (Properties?[])[SuperOf(appId), m_Providers.GetValueOrDefault(appId)?.Invoke(), analyticsEvent.Properties])
            foreach (var (key, value) in source ?? [])
                all[key] = value;
        // Removing the start time makes it serve one event; a second event of that name has no
        // duration unless it is timed again.
        if (m_TimedSince.Remove((appId, analyticsEvent.Name), out double since))
            all["#duration"] = Time.RealSinceStart - since;
        if (analyticsEvent.Id.Length > 0)
            all["#id"] = analyticsEvent.Id;
        if (analyticsEvent.Time is { } time)
            all["#time"] = time;
        Write(appId, $"event {analyticsEvent.Name} {analyticsEvent.Kind}", all);
    }

    public void TimeEvent(string eventName, string appId)
    {
        m_TimedSince[(appId, eventName)] = Time.RealSinceStart;
        Write(appId, $"time {eventName}");
    }

    public void Flush() => Lines.Write("flush");

    public void Login(string accountId, string appId) => Write(appId, $"login {accountId}");

    public void Logout() => Lines.Write("logout");

    public string GetDistinctId(string appId) => DeviceId + appId;

    public string CreateLightInstance() => $"light{++m_LightInstances}";

    public void ChangeUser(EUserChange change, Properties properties, string appId) => Write(appId, $"user {change}", properties);

    public void UserUnset(IReadOnlyList<string> names, string appId) => Write(appId, "user Unset", names);

    public void UserDelete(string appId) => Write(appId, "user Delete");

    public void SetSuperProperties(Properties properties, string appId)
    {
        // Merges key by key, so properties set earlier under other names stay.
        foreach (var (key, value) in properties)
            SuperOf(appId)[key] = value;
        Write(appId, "super Set", properties);
    }

    public void SetDynamicSuperProperties(Func<Properties> provider, string appId) => m_Providers[appId] = provider;

    public void UnsetSuperProperty(string name, string appId)
    {
        SuperOf(appId).Remove(name);
        Write(appId, $"super Unset {name}");
    }

    public void ClearSuperProperties()
    {
        // Empties the set of the empty app id; sets held under other ids keep their values.
        SuperOf("").Clear();
        Lines.Write("super Clear");
    }

    /// <summary>
    /// Hands out a copy, so a caller that changes it does not alter what later events carry.
    /// </summary>
    public Properties GetSuperProperties(string appId) => new(SuperOf(appId));

    /// <summary>
    /// Creates and stores an empty set at the first question about an app, so callers can write
    /// into the result directly and never meet null.
    /// </summary>
    private Properties SuperOf(string appId) => m_SuperProperties.TryGetValue(appId, out var known) ? known : m_SuperProperties[appId] = [];

    private void Write(string appId, string what, object? details = null) => Lines.Write(appId.Length == 0 ? what : $"[{appId}] {what}", details);
}
