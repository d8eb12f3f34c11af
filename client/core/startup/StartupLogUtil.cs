namespace Client.Core;

/// <summary>Writes the steps of the start-up into the log and, when asked, to the report service and to analytics.</summary>
public static class StartupLogUtil
{
    private const int ReportSeconds = 5;

    public static void Log(string message, bool report_back = false, bool report_third = false)
    {
        Engine.Log.Info(Line(message));
        Report(message, report_back);
        if (report_third)
            TAManager.T7BaseLog(message);
    }

    public static void LogError(string message, bool report_back = false, bool report_third = false)
    {
        Engine.Log.Error(Line(message));
        Report(message, report_back);
        if (report_third)
            TAManager.T7BaseErrorLog(message);
    }

    private static string Line(string message) => $"{message} --- time = {(float)Time.RealSinceStart}, frame = {Time.Frame}";

    private static void Report(string message, bool report_back)
    {
        if (report_back)
            Zk_WebRequest.Report2Background(message, ReportSeconds);
    }
}
