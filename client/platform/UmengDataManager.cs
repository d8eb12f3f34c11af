/*
 * Accepts analytics events and exception reports through static methods with empty bodies, so a
 * call returns at once and records nothing.
 */
namespace Client.Platform;

/// <summary>A small front to analytics.</summary>
[Pending("platform")]
public sealed partial class UmengDataManager : Singleton<UmengDataManager>
{
    public static void InitData() { }
    public static void OnEvent(string id, string[] keys, object[] values) { }

    public static void SendException2TalkingDataOrCrasheye(string errorTitle, string stacktrace, string language) { }
}
