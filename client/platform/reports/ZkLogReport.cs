/*
 * Sends log lines to a web address. Init stores the address and subscribes LogHandler to Log.Line;
 * from then on each line becomes a small form that SendAsync posts in a coroutine of its own,
 * without waiting for the answer to an earlier one.
 */
using System.Collections;
using Engine.Device;
using Engine.Web;

namespace Client.Platform;

/// <summary>Posts every line of the log to the publisher, once that has switched it on. It logs nothing itself, for that would be posted too.</summary>
public static class ZkLogReport
{
    private const int TimeOutSeconds = 5;

    private static string s_Url = "";

    public static void Init(bool report_client_log, string? client_log_url)
    {
        if (!report_client_log || ApplicationSetting.Trusted(client_log_url) is not { Length: > 0 } url)
            return;
        s_Url = url;
        // Removing the handler first keeps a second Init from subscribing it twice, which would
        // post each line twice.
        Log.Line -= LogHandler;
        Log.Line += LogHandler;
    }

    public static void LogHandler(LogLine line)
    {
        if (s_Url.Length == 0)
            return;
        CoroutineManager.Instance.StartRoutine(SendAsync(new()
        {
            ["devIdentity"] = DeviceFacts.UniqueId,
            ["logInfo"] = $"[{KindOf(line)}] {WithoutStackTrace(line)}",
            ["timestamp"] = $"{DateTimeOffset.UtcNow.ToUnixTimeMilliseconds()}",
        }));
    }

    public static IEnumerator SendAsync(Dictionary<string, string> form)
    {
        using var request = WebRequest.Post(s_Url, form, TimeOutSeconds).Send();
        yield return request;
    }

    /// <summary>
    /// The exception is tested first, so a line that carries one is an Exception whatever its
    /// level.
    /// </summary>
    private static string KindOf(LogLine line) => line switch
    {
        { Exception: not null } => "Exception",
        { Level: LogLevel.Error } => "Error",
        { Level: LogLevel.Warning } => "Warning",
        _ => "Log",
    };

    /// <summary>
    /// Shortens an exception in the text to its type and message, such as
    /// InvalidOperationException: no room; text that doesn't contain the full form stays as it is.
    /// </summary>
    private static string WithoutStackTrace(LogLine line)
        => line.Exception is { } thrown ? line.Text.Replace(thrown.ToString(), $"{thrown.GetType().Name}: {thrown.Message}") : line.Text;
}
