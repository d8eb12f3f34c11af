namespace Client.Platform.Desktop;

/// <summary>Stands for the crash reporter: writes each error of the log, with the facts of the device, into "crashes.log" in the cache.</summary>
public sealed class CrashSink : ICrashReporter
{
    /// <summary>An error that comes back in every frame must not fill the disk.</summary>
    private const int MostReports = 100;

    private Func<Dictionary<string, string>>? m_Extras;
    private LogLevel m_From = LogLevel.Error;
    private int m_Reports;

    public ReportFile Lines { get; } = new("crashes.log");

    public void ConfigDebugMode(bool isOn) => Lines.Write($"debug mode {isOn}");

    public void ConfigDefault(string? channel, string? version, string? user, long delay) => Lines.Write("defaults", new { channel, version, user, delay });

    public void ConfigAutoReport(LogLevel from, bool quitsAfterReport) => Lines.Write($"report from {m_From = from}");

    public void Init(string appId) => Lines.Write("start");

    public void EnableExceptionHandler()
    {
        Log.Line -= Report;
        Log.Line += Report;
    }

    public void SetExtrasHandler(Func<Dictionary<string, string>> extras) => m_Extras = extras;

    public void PrintLog(string text, bool isInfo) => Lines.Write(isInfo ? $"info {text}" : $"log {text}");

    private void Report(LogLine line)
    {
        if (line.Level >= m_From && PlatformServices.CrashReporter == this && m_Reports++ < MostReports)
            Lines.Write($"report {line.Text}", m_Extras?.Invoke());
    }
}
