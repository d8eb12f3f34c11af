namespace Client.Resource;

/// <summary>A report that waits to be sent.</summary>
public sealed record Zk_WaitReportInfo(string action, int timeout, float start_time, long frameCount);
