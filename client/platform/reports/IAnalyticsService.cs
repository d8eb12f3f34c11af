/*
 * Sets out what TAManager asks of an analytics service. TAManager.Init calls Start and
 * TrackInstallAutomatically first and forwards the other calls only afterwards. The appId
 * parameter chooses the instance that a call concerns, and CreateLightInstance yields further ids
 * for it.
 */
namespace Client.Platform;

/// <summary>The analytics service. An empty application id means its default instance.</summary>
public interface IAnalyticsService
{
    string DeviceId { get; }
    string DeviceModel { get; }

    void Start(string appId, string serverUrl, int modeCode, TimeZoneInfo zone);
    void TrackInstallAutomatically();
    void SetTrackStatus(int status);
    void CalibrateTime(long serverTime);
    void CalibrateTimeWithNtp(string url);

    /// <summary>
    /// The event's properties hold only during this call, so an implementation that batches events
    /// must copy what it keeps.
    /// </summary>
    void Track(AnalyticsEvent analyticsEvent, string appId);
    void TimeEvent(string eventName, string appId);
    void Flush();

    void Login(string accountId, string appId);
    void Logout();
    string GetDistinctId(string appId);

    /// <summary>Answers the application id of the new instance.</summary>
    string CreateLightInstance();

    void ChangeUser(EUserChange change, Dictionary<string, object?> properties, string appId);
    void UserUnset(IReadOnlyList<string> names, string appId);
    void UserDelete(string appId);

    void SetSuperProperties(Dictionary<string, object?> properties, string appId);
    void SetDynamicSuperProperties(Func<Dictionary<string, object?>> provider, string appId);
    void UnsetSuperProperty(string name, string appId);
    void ClearSuperProperties();
    Dictionary<string, object?> GetSuperProperties(string appId);
}
