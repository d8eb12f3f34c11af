namespace Client.Platform;

/// <summary>Sends the log to the publisher.</summary>
[Pending("platform")]
public static partial class ZkLogReport
{
    public static void Init(bool report_client_log, string client_log_url) { }
}
