namespace Client.Resource;

/// <summary>Asks web servers for texts and reports the client's steps to the publisher.</summary>
[Pending("resource")]
public static partial class Zk_WebRequest
{
    public static string report_url = "";

    public static void Request(string url, Action<Zk_Request_Result, string>? call_back, int timeout, int retry_time = 0, string standby_url = "",
        int standby_time = 1, bool time_ticks = false, bool timeout_retry = false) => call_back?.Invoke(Zk_Request_Result.Failed_None, "");

    public static void Report2Background(string action, int timeout = 5) { }

    public static void OnInited() { }

    public static void Update() { }
}
