namespace Client.Platform;

/// <summary>The service that collects crashes and errors.</summary>
public interface ICrashReporter
{
    void ConfigDebugMode(bool isOn);
    void ConfigDefault(string? channel, string? version, string? user, long delay);
    void ConfigAutoReport(LogLevel from, bool quitsAfterReport);
    void Init(string appId);
    void EnableExceptionHandler();

    /// <summary>Asked anew for every report.</summary>
    void SetExtrasHandler(Func<Dictionary<string, string>> extras);

    /// <summary>Writes into the reporter's own log.</summary>
    void PrintLog(string text, bool isInfo);
}
